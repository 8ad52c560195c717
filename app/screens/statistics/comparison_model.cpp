/*
 * Holds what a page comparing people shows and turns the choices made on it into new cards.
 * setPage() has to come first, since it takes over the game, the reading function and perhaps the
 * date of today; it sets the days and then starts read(). Reading fills m_people asynchronously,
 * while a choice of days, group or metrics only changes m_choice and calls show(), which makes the
 * cards from the people already there. Days and people are notified by figuresChanged(), so a
 * change of language or colours doesn't announce them anew.
 */
#include "screens/statistics/comparison_model.h"

#include "games/x01/x01_rules.h"
#include "screens/statistics/compared_days.h"
#include "screens/statistics/x01_report.h"
#include "storage/preferences.h"
#include "ui/chart/chart_painter.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

// Read in setPage() and written in showGroup(). Under another key the stored choice would no
// longer be found.
static const QString groupKey = u"agg_stats_selected_x01_group"_s;

void ComparisonModel::setPage(Page *page)
{
    // A null page is ignored, and so is a second one while the first still exists.
    if (!page || m_page)
        return;
    m_page = page;
    m_opened = page->data().value<AggStatsRouteExtra>();
    if (isX01())
        m_choice.group = enumOf<StatsGroup>(services().get<Preferences>()->text(groupKey))
                             .value_or(StatsGroup::overview);
    showRange(textOf(m_rangeType));
    if (m_opened.read) // nobody was chosen otherwise
        read();
}

void ComparisonModel::setLanguage(const QString &language)
{
    m_texts = L10n(language);
    show();
}

void ComparisonModel::setDark(bool dark)
{
    m_dark = dark;
    show();
}

QList<Choice> ComparisonModel::ranges() const
{
    using T = DateRangeType;
    return choicesOf<T>({{T::thisWeek, m_texts.text(u"thisWeekLabel"_s)},
                         {T::thisMonth, m_texts.text(u"thisMonthLabel"_s)},
                         {T::thisYear, m_texts.text(u"thisYear"_s)},
                         {T::lastWeek, m_texts.text(u"lastWeek"_s)},
                         {T::lastMonth, m_texts.text(u"lastMonth"_s)},
                         {T::lastYear, m_texts.text(u"lastYear"_s)},
                         {T::custom, m_texts.text(u"customLabel"_s)}},
                        m_rangeType);
}

QList<int> ComparisonModel::startScores() const
{
    return isX01() ? x01StartScores : QList<int>();
}

QList<Choice> ComparisonModel::groups() const
{
    return groupChoices(m_choice.group, isX01(), m_texts);
}

QList<Choice> ComparisonModel::metrics() const
{
    return isX01() ? metricChoices(m_choice.group, m_choice.hidden, m_texts) : QList<Choice>();
}

bool ComparisonModel::isBrief() const
{
    const StatsGroup group = m_choice.group;
    return group == StatsGroup::overview || group == StatsGroup::wins ||
           m_opened.gameType == GameType::aroundTheClock;
}

void ComparisonModel::showRange(const QString &preset)
{
    // Unknown names and custom are ignored. Custom has no days of its own; they come through
    // showDays().
    const auto type = enumOf<DateRangeType>(preset);
    if (type && type != DateRangeType::custom)
        setDays(*type, presetDateRange(*type, m_opened.today.value_or(QDate::currentDate())));
}

void ComparisonModel::showDays(const DayRange &days)
{
    setDays(DateRangeType::custom, days);
}

void ComparisonModel::setDays(DateRangeType type, const DayRange &days)
{
    m_rangeType = type;
    m_choice.days = days;
    show();
    Q_EMIT figuresChanged();
}

void ComparisonModel::showGroup(const QString &name)
{
    const auto group = enumOf<StatsGroup>(name);
    if (!group || group == m_choice.group)
        return;
    m_choice.group = *group;
    if (isX01())
        services().get<Preferences>()->setText(groupKey, name);
    show();
}

void ComparisonModel::toggleMetric(const QString &name)
{
    if (const auto metric = enumOf<X01StatMetric>(name)) {
        m_choice.hidden = toggled(m_choice.hidden, *metric);
        show();
    }
}

void ComparisonModel::toggleView()
{
    m_showsCharts = !m_showsCharts;
    if (!isX01())
        m_choice.group = StatsGroup::overview;
    show();
}

Exportable ComparisonModel::report(bool all) const
{
    // Everything is copied into the function, so what is chosen or read later doesn't change the
    // export. The start score is that of the people shown, as m_startScore may belong to figures
    // still on their way. std::get throws for other games, so canExport() has to be true.
    const auto make = [people = std::get<QList<Compared<X01Statistics>>>(m_people),
                       startScore = m_peopleStartScore, days = m_choice.days,
                       hidden = all ? QSet<X01StatMetric>() : m_choice.hidden, texts = m_texts] {
        return x01AggregatedReport(people, startScore, days, hidden, texts);
    };
    return {u"x01_agg_stats"_s, make};
}

Exportable ComparisonModel::printed(const QVariantList &charts) const
{
    ChartsDocument document{.title = u"X01 Charts"_s,
                            .subtitle = x01ReportSubtitle(m_peopleStartScore, m_choice.days)};
    for (const QVariant &chart : charts)
        document.charts.append(
            [chart = chart.value<Chart>()](QPainter &painter, const QRectF &box) {
                paintPrintedChart(painter, box, chart);
            });
    return {u"x01_charts"_s, [document] { return document; }};
}

/// How many darts they have thrown in X01.
static int dartsOf(const AnyCompared &people)
{
    // Counts all days that were read, not just the chosen range. std::get needs X01 people, which
    // read() ensures by mayTakeAnother.
    int darts = 0;
    for (const auto &person : std::get<QList<Compared<X01Statistics>>>(people)) {
        for (const QList<X01Statistics> &day : person.days) {
            for (const X01Statistics &match : day)
                darts += match.dartsThrown;
        }
    }
    return darts;
}

QCoro::Task<> ComparisonModel::read(std::optional<int> chosenStartScore)
{
    const QPointer<ComparisonModel> model(this);
    const auto readPeople = m_opened.read; // has to last until it has answered
    const bool mayTakeAnother = isX01() && !chosenStartScore;
    // A later call makes this one outdated: only the request with the newest number may store its
    // result.
    const int request = ++m_lastRequest;
    int startScore = chosenStartScore.value_or(m_startScore);
    m_startScore = startScore;
    m_loading = true;
    Q_EMIT changed();

    std::exception_ptr error;
    AnyCompared people;
    try {
        people = co_await readPeople(startScore);
        // The other start scores are read, one after another, only if nobody has thrown a dart at
        // the first. The strict comparison keeps the earlier one at a tie: with 0, 120, 300 and
        // 300 darts the first 300 wins.
        if (mayTakeAnother && dartsOf(people) == 0) {
            for (const int other : x01StartScores) {
                const AnyCompared played = co_await readPeople(other);
                if (dartsOf(played) > dartsOf(people)) {
                    people = played;
                    startScore = other;
                }
            }
        }
    } catch (...) {
        error = std::current_exception();
        StateObserver::reportFailure("ComparisonModel", error);
    }
    // During a co_await the model may be destroyed or a newer request started, so no member is
    // touched between the first one and this check. An outdated request leaves m_loading to the
    // newer one.
    if (!model || request != m_lastRequest)
        co_return;
    m_loading = false;
    m_unreadable = error && m_cards.rows().isEmpty();
    if (error) {
        // The cards of an earlier reading stay, so the start score goes back to the one they were
        // made for.
        m_startScore = m_peopleStartScore;
        Q_EMIT changed();
        Q_EMIT failed();
        co_return;
    }
    m_people = people;
    m_startScore = m_peopleStartScore = startScore;
    show();
    Q_EMIT figuresChanged();
}

void ComparisonModel::show()
{
    m_cards.setRows(comparisonCards(m_people, m_choice, m_dark, m_texts));
    Q_EMIT changed();
}

} // namespace tarnwick
