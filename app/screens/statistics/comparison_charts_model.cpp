/*
 * Keeps the sections of charts and which of them are open. The setters store an input and call
 * update(), which takes the titles from chartOutlines(), makes charts for the open sections only
 * and emits changed(). A closed section keeps the chart it last had until toggle() opens it and
 * makes a new one.
 */
#include "screens/statistics/comparison_charts_model.h"

namespace tarnwick
{

void ComparisonChartsModel::setPeople(const QVariant &people)
{
    m_charted.people = people.value<AnyCompared>();
    update();
}

void ComparisonChartsModel::setDays(const DayRange &days)
{
    m_charted.days = days;
    update();
}

void ComparisonChartsModel::setDark(bool isDark)
{
    m_charted.isDark = isDark;
    update();
}

void ComparisonChartsModel::setLanguage(const QString &language)
{
    m_texts = L10n(language);
    update();
}

void ComparisonChartsModel::setAllOpen(bool areOpen)
{
    // Setting the same value again must not undo what toggle() has done to single sections.
    if (areOpen == m_areAllOpen)
        return;
    m_areAllOpen = areOpen;
    for (ChartSection &section : m_sections)
        section.isOpen = areOpen;
    update();
}

void ComparisonChartsModel::setType(int type)
{
    m_charted.type = MinAvgMaxType(type);
    update();
}

QStringList ComparisonChartsModel::types() const
{
    QStringList labels;
    // In the order of the enum, so an index in this list is the int that setType() takes.
    for (const auto type : {MinAvgMaxType::min, MinAvgMaxType::avg, MinAvgMaxType::max})
        labels.append(labelOf(type, m_texts));
    return labels;
}

void ComparisonChartsModel::toggle(int section)
{
    ChartSection &toggled = m_sections[section];
    toggled.isOpen = !toggled.isOpen;
    if (toggled.isOpen)
        toggled.chart = comparisonChart(m_charted, section, m_texts);
    Q_EMIT changed();
}

QVariantList ComparisonChartsModel::chosenCharts() const
{
    QVariantList charts;
    for (qsizetype i = 0; i < m_sections.size(); ++i) {
        // Once all were opened, sections closed singly since then are included as well.
        if (m_areAllOpen || m_sections[i].isOpen)
            charts.append(QVariant::fromValue(comparisonChart(m_charted, i, m_texts)));
    }
    return charts;
}

void ComparisonChartsModel::update()
{
    const QList<ChartOutline> outlines = chartOutlines(m_charted.people, m_texts);
    // Sections already there stay open or closed by their place; only added ones follow
    // m_areAllOpen.
    m_sections.resize(outlines.size(), {.isOpen = m_areAllOpen});
    for (qsizetype i = 0; i < outlines.size(); ++i) {
        ChartSection &section = m_sections[i];
        section.title = outlines[i].title;
        section.hasTypes = outlines[i].hasTypes;
        if (section.isOpen)
            section.chart = comparisonChart(m_charted, i, m_texts);
    }
    Q_EMIT changed();
}

} // namespace tarnwick
