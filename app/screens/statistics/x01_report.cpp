/*
 * Writes X01 statistics as a report: a category for each group, in it a section for each person,
 * in that a row for each figure. Both public reports build their people and go through reportOf,
 * then add their titles. Outside the overview the values are read from the cards that statsContent
 * makes, so report and cards agree. Only the labels are made here, and they have to match the
 * figures of a card by position.
 */
#include "screens/statistics/x01_report.h"

#include "screens/statistics/compared_days.h"
#include "screens/statistics/stats_content.h"
#include "statistics/numbers.h"
#include "statistics/x01_statistics.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

using Metric = X01StatMetric;

// Asks whether there is a number of matches, not how large it is. A person summed up over 0
// matches still gets the label for several.
static QString successLabel(const X01ReportPerson &person, const L10n &texts)
{
    return texts.text(person.matches ? u"checkoutSuccessRateLabel"_s : u"checkoutSuccessLabel"_s);
}

static QList<StatisticsReportRow> overviewRows(const X01ReportPerson &person, const L10n &texts)
{
    const X01Statistics &s = person.statistics;
    // The last row counts matches for a sum and rounds for a single match; label and value both
    // depend on whether the number of matches is set.
    const Metric counted = person.matches ? Metric::gamesPlayed : Metric::rounds;
    return {{texts.text(u"averageLabel"_s), formatStatValue(s.roundScore.avg)},
            {successLabel(person, texts), formatHitRatePercent(s.hitAttempts)},
            {labelOf(Metric::dartsPerLeg, texts) + u" avg"_s, formatStatValue(s.dartsPerLeg.avg)},
            {labelOf(counted, texts), QString::number(person.matches.value_or(s.rounds))}};
}

/// Of the figures that a card shows of the metric. There they share a title, here each line has to
/// say all by itself.
static QStringList lineLabels(Metric metric, const X01ReportPerson &person, const L10n &texts)
{
    const QString label = labelOf(metric, texts);
    // As many labels as the card has figures for the metric, in the same order, since rowsOf pairs
    // them by index. A metric that gets three figures in statsContent needs its own case here.
    switch (metric) {
    case Metric::roundScore:
        return {label + u" (min)"_s, texts.text(u"averageLabel"_s), label + u" (max)"_s};
    case Metric::dartsPerLeg:
        return {texts.text(u"bestLegLabel"_s), label + u" avg"_s, texts.text(u"worstLegLabel"_s)};
    case Metric::checkoutScore:
        return {texts.text(u"highest"_s) + u" checkout"_s, texts.text(u"checkoutAverage"_s),
                texts.text(u"lowest"_s) + u" checkout"_s};
    case Metric::checkoutSuccess:
        return {successLabel(person, texts)};
    // Metrics with one figure. Those with intervals come here too, and rowsOf puts each interval
    // behind this label.
    default:
        return {label};
    }
}

static QList<StatisticsReportRow> rowsOf(const X01ReportPerson &person, StatsGroup group,
                                         const QSet<Metric> &hidden, const L10n &texts)
{
    if (group == StatsGroup::overview)
        return overviewRows(person, texts);
    const QList<Metric> metrics = x01MetricsOfGroup(group);
    QList<StatisticsReportRow> rows;
    for (const Metric metric : metrics) {
        if (hidden.contains(metric))
            continue;
        // Hides all but one metric, so that the card holds the figures of this one alone. For
        // dartsPerLeg the other four of the checkout group are hidden, one row with three figures
        // is left, and they take labels 0 to 2.
        QSet<Metric> others(metrics.begin(), metrics.end());
        others.remove(metric);
        const StatsContent card = statsContent(person.statistics, group, others, texts);
        const QStringList labels = lineLabels(metric, person, texts);
        for (const StatsRow &row : card.rows) {
            for (qsizetype i = 0; i < row.figures.size(); ++i)
                rows.append({labels[i], row.figures[i].value});
        }
        // Intervals are in the counts of a card, not in its rows, and repeat the metric's label
        // with the interval in brackets.
        for (const StatsFigure &count : card.counts)
            rows.append({labels[0] + u" ("_s + count.label + u')', count.value});
    }
    return rows;
}

static StatisticsReport reportOf(const QList<X01ReportPerson> &people, const QSet<Metric> &hidden,
                                 const L10n &texts)
{
    StatisticsReport report;
    for (const StatsGroup group :
         {StatsGroup::overview, StatsGroup::score, StatsGroup::checkout, StatsGroup::wins}) {
        StatisticsReportCategory category{.title = labelOf(group, texts)};
        for (const X01ReportPerson &person : people) {
            const auto rows = rowsOf(person, group, hidden, texts);
            // A person without rows gets no section, and a category without sections is left out
            // below, so the report has no empty headings. Without people it has no categories at
            // all.
            if (!rows.isEmpty())
                category.sections.append({person.name, rows});
        }
        if (!category.sections.isEmpty())
            report.categories.append(category);
    }
    return report;
}

StatisticsReport x01MatchReport(const QList<X01ReportPerson> &people, const QString &period,
                                const QSet<Metric> &hidden, const L10n &texts)
{
    StatisticsReport report = reportOf(people, hidden, texts);
    report.title = u"X01 Game Statistics - "_s + period;
    return report;
}

// Picks the matches of the days first and sums up only those. The start score just goes into the
// subtitle; no matches are filtered by it here.
StatisticsReport x01AggregatedReport(const QList<Compared<X01Statistics>> &people, int startScore,
                                     const DayRange &days, const QSet<Metric> &hidden,
                                     const L10n &texts)
{
    QList<X01ReportPerson> summed;
    for (const auto &person : people) {
        const QList<X01Statistics> matches = matchesInRange(person, days);
        // The number of matches is set even when it is 0, which marks the person as summed up for
        // the labels.
        summed.append({person.name, aggregateX01Statistics(matches), int(matches.size())});
    }
    StatisticsReport report = reportOf(summed, hidden, texts);
    report.title = u"X01 Aggregated Statistics"_s;
    report.subtitle = x01ReportSubtitle(startScore, days);
    return report;
}

QString x01ReportSubtitle(int startScore, const DayRange &days)
{
    // One call of arg with three texts fills all places at once. That form takes only strings, so
    // the score is converted first.
    return u"%1 pts | %2 - %3"_s.arg(QString::number(startScore), days.first.toString(Qt::ISODate),
                                     days.last.toString(Qt::ISODate));
}

} // namespace tarnwick
