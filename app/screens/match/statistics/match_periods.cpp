/*
 * Ranks X01 participants by average and draws how their averages went from set to set or leg to
 * leg. `averagesOf` reduces the records to those with a usable average, and `numbersOf` joins
 * their numbers over the participants. That union is the axis shared by the lines of
 * `averageChart`. `hasAverageChart` applies the same filter, so records without an average don't
 * count towards a comparison.
 */
#include "screens/match/statistics/match_periods.h"

#include "screens/match/shared/match_view.h"
#include "screens/statistics/series_colors.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

void sortByAverage(QList<IX01Participant> &participants)
{
    const auto averageOf = [](const IX01Participant &participant) {
        // -1 puts those without an average behind even a 0. Averages of 45, none and 60 come out
        // as 60, 45, none; equal ones keep their order.
        return statisticsOf(participant).matchStats.roundScore.avg.value_or(-1);
    };
    std::ranges::stable_sort(participants, std::greater(), averageOf);
}

/// The averages of sets or legs under their numbers, where there are any.
static OrderedMap<int, double> averagesOf(const OrderedMap<int, X01Statistics> &records)
{
    OrderedMap<int, double> averages;
    for (const auto &[number, record] : records) {
        const double average = record.roundScore.avg.value_or(0);
        // A set or leg without darts, or with an average of 0, becomes a gap in the line instead
        // of a point at 0.
        if (record.dartsThrown > 0 && average > 0)
            averages.insert(number, average);
    }
    return averages;
}

static OrderedMap<int, double> averagesOf(const IX01Participant &participant, StatsScope scope,
                                          int set)
{
    const X01GameStatistics &statistics = statisticsOf(participant);
    return scope == StatsScope::sets ? averagesOf(statistics.setsStats)
                                     : averagesOf(statistics.legsStats.value(set));
}

/// The sets or legs of which anybody has an average.
static std::set<int> numbersOf(const QList<IX01Participant> &participants, StatsScope scope,
                               int set)
{
    std::set<int> numbers;
    for (const IX01Participant &participant : participants)
        addNumbers(numbers, averagesOf(participant, scope, set));
    return numbers;
}

Chart averageChart(const QList<IX01Participant> &participants, StatsScope scope, int set, bool dark)
{
    const std::set<int> numbers = numbersOf(participants, scope, set);
    QList<QColor> own;
    for (const IX01Participant &participant : participants)
        own.append(colorOf(participant));
    // Worked out for the whole list, including those who get no line, so that `colors[i]` belongs
    // to `participants[i]`.
    const QList<QColor> colors = seriesColors(own, dark);
    Chart chart;
    for (const int number : numbers)
        chart.names.append((scope == StatsScope::sets ? u'S' : u'L') + QString::number(number));
    for (qsizetype i = 0; i < participants.size(); ++i) {
        const auto averages = averagesOf(participants[i], scope, set);
        if (averages.isEmpty())
            continue;
        ChartSeries line{.name = nameOf(participants[i]), .color = colors[i]};
        int place = 0;
        // The x of a point is the place of its number on the axis, not the number, so `place` also
        // advances past a gap. With S1 and S3 on the axis, an average in set 3 alone gives one
        // point at x = 1.
        for (const int number : numbers) {
            if (const double *average = averages.find(number))
                line.points.append(QPointF(place, *average));
            ++place;
        }
        chart.series.append(line);
    }
    return chart;
}

bool hasAverageChart(const QList<IX01Participant> &participants, StatsScope scope)
{
    if (scope == StatsScope::match)
        return false;
    // Numbers count across participants here: one with an average in set 1 and another in set 2
    // suffice. The 0 is ignored for this scope.
    if (scope == StatsScope::sets)
        return numbersOf(participants, scope, 0).size() > 1;
    // For legs, one person needs averages in two legs of the same set, whichever set is on show.
    return std::ranges::any_of(participants, [](const IX01Participant &participant) {
        const auto &sets = statisticsOf(participant).legsStats;
        return std::any_of(sets.begin(), sets.end(),
                           [](const auto &set) { return averagesOf(set.second).size() > 1; });
    });
}

} // namespace tarnwick
