/*
 * Turns the daily records of compared people into charts, one for each figure of the game.
 * metricsOf() has an overload for each kind of statistics that lists its figures as Metric values,
 * whose functions reduce one day's records to numbers. comparisonChart() takes the metric at the
 * wanted place and lets chartOf() and linesOf() run it over each person's days. chartOutlines()
 * goes through the same list without computing a value, so a place in the outlines is the place to
 * ask comparisonChart() for.
 */
#include "screens/statistics/comparison_charts.h"

#include "screens/statistics/compared_days.h"
#include "screens/statistics/series_colors.h"
#include "statistics/numbers.h"
#include "statistics/x01_intervals.h"
#include "statistics/x01_statistics.h"

#include <numeric>

using namespace Qt::StringLiterals;

namespace tarnwick
{

namespace
{

/// A chart, by what it makes of a day's records: a value for each of a person's lines or for each
/// column, or none where there is nothing to be shown.
template <class Statistics>
struct Metric {
    QString title;
    // linesOf() calls it only for days with at least one match, so a function may divide by the
    // size of the day. An empty result leaves the day without a point.
    std::function<QList<double>(const QList<Statistics> &day)> values = {};
    Chart::Kind kind = Chart::counts;
    QString unit = {};
    QStringList names = {}; ///< of the columns
    // Unless the kind is columns, values must not give more numbers than there are lines, counting
    // one where this is empty: add() takes the index of a number as that of its line, unchecked.
    QStringList lines = {}; ///< what follows the name, for two lines each
    bool hasTypes = false;
};

template <class Statistics>
double sum(const QList<Statistics> &day, int Statistics::*count)
{
    return std::accumulate(day.begin(), day.end(), 0, [count](int sum, const Statistics &record) {
        return sum + record.*count;
    });
}

template <class Statistics>
Metric<Statistics> counted(const QString &title, int Statistics::*count)
{
    return {title, [count](const auto &day) { return QList<double>{sum(day, count)}; }};
}

// The type is settled when the metric is made, so another type needs a new list from metricsOf().
Metric<X01Statistics> measured(const QString &title, MinAvgMax X01Statistics::*range,
                               MinAvgMaxType type)
{
    const auto part = type == MinAvgMaxType::min   ? &MinAvgMax::min
                      : type == MinAvgMaxType::avg ? &MinAvgMax::avg
                                                   : &MinAvgMax::max;
    // All matches of the day are put together first and the figure is read from the result. Where
    // it has no value the day counts as 0, unlike the average of the first nine darts in
    // metricsOf(), which leaves such a day out.
    const auto values = [=](const QList<X01Statistics> &day) {
        return QList<double>{(aggregateX01Statistics(day).*range.*part).value_or(0)};
    };
    return {.title = title, .values = values, .kind = Chart::averages, .hasTypes = true};
}

// A column for each interval. The function keeps a reference to the intervals, so the array has to
// outlive the metric.
template <class Counters, size_t Size>
Metric<X01Statistics> counted(const QString &title, Counters X01Statistics::*counters,
                              const Interval<Counters> (&intervals)[Size])
{
    Metric<X01Statistics> metric{.title = title, .kind = Chart::columns};
    for (const auto &interval : intervals) {
        // An interval with orMore "40+" and to 59 is named "40-59"; one that starts and ends at
        // the same number is named by that number alone.
        const QString first = QString::fromLatin1(interval.orMore).remove(u'+');
        metric.names.append(
            interval.from == interval.to ? first : first + u'-' + QString::number(interval.to));
    }
    metric.values = [counters, &intervals](const QList<X01Statistics> &day) {
        QList<double> counts(Size);
        for (const X01Statistics &record : day) {
            for (size_t i = 0; i < Size; ++i)
                counts[i] += record.*counters.*intervals[i].count;
        }
        return counts;
    };
    return metric;
}

// The first parameter only picks the overload for the game. The order of the list is that of the
// outlines, and of the places given to comparisonChart().
QList<Metric<X01Statistics>> metricsOf(const QList<Compared<X01Statistics>> &, MinAvgMaxType type,
                                       const L10n &texts)
{
    using S = X01Statistics;
    const auto text = [&](const QString &key) { return texts.text(key); };
    const auto games = [](const QList<S> &day) { return QList<double>{double(day.size())}; };
    const auto first9darts = [](const QList<S> &day) {
        const auto average = aggregateX01Statistics(day).first9dartsAvg;
        return average ? QList<double>{*average} : QList<double>();
    };
    const auto darts = [](const QList<S> &day) {
        QList<double> values{0, 0};
        for (const S &record : day) {
            values[0] += record.hitAttempts.hit;
            values[1] += record.hitAttempts.attempts;
        }
        return values;
    };
    return {
        {text(u"gamesPlayedLabel"_s), games},
        {text(u"first9DartsAverageLabel"_s), first9darts, Chart::averages},
        measured(text(u"roundScoreLabel"_s), &S::roundScore, type),
        measured(text(u"dartsPerLegLabel"_s), &S::dartsPerLeg, type),
        counted(text(u"scoreIntervals"_s), &S::scoreIntervals, scoreIntervals),
        measured(u"Checkout"_s, &S::checkout, type), // so called in all languages
        {.title = text(u"hitAttemptsLabel"_s),
         .values = darts,
         .lines = {u"-hits"_s, u"-attempts"_s}},
        counted(text(u"checkoutIntervals"_s), &S::checkoutIntervals, checkoutIntervals),
        counted(text(u"legsLabel"_s), &S::legsWon),
        counted(text(u"setsLabel"_s), &S::setsWon),
        counted(text(u"matchesLabel"_s), &S::matchesWon),
        counted(text(u"breakOfThrowLabel"_s), &S::breakOfThrow),
        counted(text(u"holdOfThrowLabel"_s), &S::holdOfThrow),
    };
}

// The titles of the other games are the same in all languages.

QList<Metric<CricketStatistics>> metricsOf(const QList<Compared<CricketStatistics>> &,
                                           MinAvgMaxType, const L10n &)
{
    using S = CricketStatistics;
    return {counted(u"ROUNDS"_s, &S::rounds), counted(u"LEGSWON"_s, &S::legsWon),
            counted(u"SETSWON"_s, &S::setsWon), counted(u"MATCHESWON"_s, &S::matchesWon)};
}

QList<Metric<AtcStatistics>> metricsOf(const QList<Compared<AtcStatistics>> &, MinAvgMaxType,
                                       const L10n &)
{
    using S = AtcStatistics;
    // The plain mean of the matches' rates, so a short match weighs as much as a long one: 40 and
    // 60 give 50.
    const auto hitRate = [](const QList<S> &day) {
        double sum = 0;
        for (const S &record : day)
            sum += record.hitRate;
        return QList<double>{truncateToTwoDecimals(sum / double(day.size()))};
    };
    return {{u"HIT RATE (%)"_s, hitRate, Chart::averages, u"%"_s},
            counted(u"ROUNDS"_s, &S::rounds),
            counted(u"DARTS THROWN"_s, &S::dartsThrown),
            counted(u"LEGS WON"_s, &S::legsWon),
            counted(u"SETS WON"_s, &S::setsWon),
            counted(u"MATCHES WON"_s, &S::matchesWon)};
}

/// Adds a day to a person's lines, or to the sums of the columns.
void add(QList<ChartSeries> &lines, Chart::Kind kind, int day, const QList<double> &values)
{
    // For counts and averages each value becomes a point of its own line at x = day. For columns
    // the day is dropped and x is the column: {2, 0} and then {1, 3} leave the points (0, 3) and
    // (1, 3).
    for (qsizetype i = 0; i < values.size(); ++i) {
        if (kind != Chart::columns)
            lines[i].points.append(QPointF(day, values[i]));
        else if (i < lines[0].points.size())
            lines[0].points[i].ry() += values[i];
        else
            lines[0].points.append(QPointF(double(i), values[i]));
    }
}

template <class Statistics>
QList<ChartSeries> linesOf(const Compared<Statistics> &person, const Metric<Statistics> &metric,
                           const DayRange &range)
{
    QList<ChartSeries> lines(std::max(qsizetype(1), metric.lines.size()));
    // x is the distance from the first day of the range: if that is the 1st, matches on the 4th
    // stand at 3. Days without matches get no point here.
    for (const auto &[day, matches] : dayEntriesInRange(person, range).asKeyValueRange()) {
        if (!matches.isEmpty())
            add(lines, metric.kind, int(range.first.daysTo(day)), metric.values(matches));
    }
    // Nobody is missing from a single day.
    if (metric.hasTypes && range.first == range.last && lines[0].points.isEmpty())
        lines[0].points.append(QPointF(0, 0));
    // value(i) gives an empty string where there are no suffixes, so a single line bears the plain
    // name. A second line is dashed to tell it from the first, as both have the person's colour.
    for (qsizetype i = 0; i < lines.size(); ++i) {
        lines[i].name = person.name + metric.lines.value(i);
        lines[i].isDashed = i > 0;
    }
    return lines;
}

template <class Statistics>
Chart chartOf(const Metric<Statistics> &metric, const QList<Compared<Statistics>> &people,
              const ChartedPeople &charted)
{
    Chart chart{.title = metric.title,
                .kind = metric.kind,
                .unit = metric.unit,
                .names = metric.names,
                .days = charted.days};
    QList<QColor> own;
    for (const auto &person : people)
        own.append(QColor::fromRgba(person.color));
    // Each person in turn takes the nearest of the colours still free, so colors[i] belongs to
    // people[i], and another order of people can change the colours. A ninth person starts on the
    // eight anew.
    const QList<QColor> colors = seriesColors(own, charted.isDark);
    for (qsizetype i = 0; i < people.size(); ++i) {
        for (ChartSeries line : linesOf(people[i], metric, charted.days)) {
            line.person = int(i);
            line.color = colors[i];
            chart.series.append(line);
        }
    }
    return chart;
}

} // namespace

QString labelOf(MinAvgMaxType type, const L10n &texts)
{
    return texts.text(type == MinAvgMaxType::min   ? u"lowest"_s
                      : type == MinAvgMaxType::avg ? u"averageLabel"_s
                                                   : u"highest"_s);
}

QList<ChartOutline> chartOutlines(const AnyCompared &people, const L10n &texts)
{
    QList<ChartOutline> outlines;
    std::visit(
        [&](const auto &all) {
            // The type passed here is of no account: it changes neither the titles nor hasTypes.
            for (const auto &metric : metricsOf(all, MinAvgMaxType::avg, texts))
                outlines.append({metric.title, metric.hasTypes});
        },
        people);
    return outlines;
}

Chart comparisonChart(const ChartedPeople &charted, qsizetype place, const L10n &texts)
{
    return std::visit(
        [&](const auto &people) {
            // The place isn't checked; it has to be below the number of outlines for the same
            // people.
            const auto metric = metricsOf(people, charted.type, texts)[place];
            Chart chart = chartOf(metric, people, charted);
            chart.language = texts.localeName();
            if (metric.hasTypes)
                chart.title += u" ("_s + labelOf(charted.type, texts) + u')';
            return chart;
        },
        charted.people);
}

} // namespace tarnwick
