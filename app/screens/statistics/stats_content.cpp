/*
 * Turns the statistics of a match, or of several, into finished texts in rows, tiles, counts and
 * tables. The overloads for one match choose by group what to show. Those for lists first sum the
 * matches up, let the code for one match build the content, and then change it to bring in the
 * number of matches. They find what to change by its position, so the order of rows and figures
 * built here is a contract between the two.
 */
#include "screens/statistics/stats_content.h"

#include "statistics/cricket_statistics.h"
#include "statistics/numbers.h"
#include "statistics/x01_intervals.h"
#include "statistics/x01_statistics.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace tarnwick
{

// A row without a title that holds a single figure behind its label.
static StatsRow pair(const QString &label, const QString &value)
{
    return {.figures = {{.label = label, .value = value}}};
}

static StatsRow pair(const QString &label, int value)
{
    return pair(label, QString::number(value));
}

// The caller picks which end is the best: the minimum for darts per leg, the maximum for the score
// of a round. Without a value the caption stays empty.
static QString best(std::optional<double> value)
{
    return value ? u"Best: "_s + formatStatValue(value) : QString();
}

static QList<StatsFigure> figuresOf(const CumulativeCounts &counts)
{
    QList<StatsFigure> figures;
    for (const auto &[label, count] : counts)
        figures.append({.label = label, .value = QString::number(count)});
    return figures;
}

static StatsRow gamesPlayed(qsizetype count, const L10n &texts)
{
    return pair(texts.text(u"gamesPlayedLabel"_s), int(count));
}

static StatsContent x01Overview(const X01Statistics &s, const L10n &texts)
{
    using M = X01StatMetric;
    const HitAttempts &darts = s.hitAttempts;
    // The checkout rate has to stay the last tile, and the rounds the last row. The overload for
    // several matches finds both by position, adds the unit to the one and replaces the other by
    // the number of matches.
    const StatsRow tiles{
        .isTiles = true,
        .figures = {{.label = labelOf(M::dartsPerLeg, texts),
                     .value = formatStatValue(s.dartsPerLeg.avg),
                     .caption = best(s.dartsPerLeg.min)},
                    {.label = labelOf(M::roundScore, texts),
                     .value = formatStatValue(s.roundScore.avg),
                     .caption = best(s.roundScore.max),
                     .isHeadline = true},
                    {.label = labelOf(M::checkoutSuccess, texts),
                     .value = formatStatValue(hitRateOf(darts)),
                     .caption = darts.attempts ? formatHitAttempts(darts) : QString()}}};
    return {.rows = {tiles, pair(labelOf(M::rounds, texts), s.rounds)}};
}

// The overview is fixed and ignores what is hidden. In the other groups the rows follow the order
// of x01MetricsOfGroup, and x01_report.cpp calls this with all metrics but one hidden to get the
// figures of just that one.
StatsContent statsContent(const X01Statistics &s, StatsGroup group,
                          const QSet<X01StatMetric> &hidden, const L10n &texts)
{
    using M = X01StatMetric;
    if (group == StatsGroup::overview)
        return x01Overview(s, texts);

    const QString average = texts.text(u"averageLabel"_s);
    // The metric names the row and the middle figure is the headline, so callers have to pass the
    // average as the second one.
    const auto three = [&](M metric, const StatsFigure &first, const StatsFigure &middle,
                           const StatsFigure &last) {
        StatsRow row{labelOf(metric, texts), true, {first, middle, last}};
        row.figures[1].isHeadline = true;
        return row;
    };
    const auto figure = [](const QString &label, std::optional<double> value) {
        return StatsFigure{.label = label, .value = formatStatValue(value)};
    };
    StatsContent content;
    for (const M metric : x01MetricsOfGroup(group)) {
        if (hidden.contains(metric))
            continue;
        // Takes texts as well as whole numbers; the type of the value selects the overload of
        // pair.
        const auto add = [&](const auto &value) {
            content.rows.append(pair(labelOf(metric, texts), value));
        };
        switch (metric) {
        case M::roundScore:
            content.rows.append(three(metric, figure(u"Min"_s, s.roundScore.min),
                                      figure(u"Avg"_s, s.roundScore.avg),
                                      figure(u"Max"_s, s.roundScore.max)));
            break;
        case M::first9dartsAvg:
            add(formatStatValue(s.first9dartsAvg));
            break;
        case M::oneDartScore:
            add(formatStatValue(s.oneDartScore.avg));
            break;
        case M::scoreIntervals:
            // Assigned, not appended: score and checkout have one metric with intervals each, so a
            // call fills the counts once at most.
            content.counts = figuresOf(cumulativeScoreIntervals(s.scoreIntervals));
            break;
        case M::dartsPerLeg:
            // Fewer darts are better, so the minimum is the best leg and the maximum the worst.
            content.rows.append(three(metric,
                                      figure(texts.text(u"bestLegLabel"_s), s.dartsPerLeg.min),
                                      figure(average, s.dartsPerLeg.avg),
                                      figure(texts.text(u"worstLegLabel"_s), s.dartsPerLeg.max)));
            break;
        case M::checkoutSuccess:
            add(formatHitRatePercent(s.hitAttempts));
            break;
        case M::hitAttempts:
            add(formatHitAttempts(s.hitAttempts));
            break;
        case M::checkoutScore:
            // Runs from high to low, unlike the score of a round. The labels in lineLabels of
            // x01_report.cpp follow the same order and have to change along with it.
            content.rows.append(three(metric, figure(texts.text(u"highest"_s), s.checkout.max),
                                      figure(average, s.checkout.avg),
                                      figure(texts.text(u"lowest"_s), s.checkout.min)));
            break;
        case M::checkoutIntervals:
            content.counts = figuresOf(cumulativeCheckoutIntervals(s.checkoutIntervals));
            break;
        case M::legsWon:
            add(s.legsWon);
            break;
        case M::setsWon:
            add(s.setsWon);
            break;
        case M::matchesWon:
            add(s.matchesWon);
            break;
        case M::breakOfThrow:
            add(s.breakOfThrow);
            break;
        case M::holdOfThrow:
            add(s.holdOfThrow);
            break;
        // In none of the groups, so the loop does not get here. They are named instead of using a
        // default, which lets the compiler warn when a new metric has no case.
        case M::rounds:
        case M::gamesPlayed:
            break;
        }
    }
    return content;
}

// Serves Cricket and Around the Clock, which name these three fields alike. The matches have to
// stay third, as the overload for several matches of Around the Clock moves them from there to the
// front.
template <class Statistics>
static StatsContent wins(const Statistics &s, const L10n &texts)
{
    return {.rows = {pair(texts.text(u"legsLabel"_s), s.legsWon),
                     pair(texts.text(u"setsLabel"_s), s.setsWon),
                     pair(texts.text(u"matchesLabel"_s), s.matchesWon)}};
}

// Wins and the overview return early; what follows them is the table. The numbers come by value
// because they are extended and sorted here.
StatsContent statsContent(const CricketStatistics &s, StatsGroup group, QList<int> numbers,
                          const L10n &texts)
{
    if (group == StatsGroup::wins)
        return wins(s, texts);
    const CricketTargetNumber &total = s.singlesDoublesTreblesTotal;
    const auto marks = cricketMarksPerRound(s);
    // A dash where there are no marks per round to show.
    const QString mpr = marks ? formatStatValue(marks) : u"-"_s;
    const QString darts = texts.text(u"dartsLabel"_s);
    const StatsFigure rounds{
        .label = texts.text(u"roundsLabel"_s),
        .value = QString::number(s.rounds),
        .caption =
            total.darts ? texts.text(u"dartCount"_s, {{u"count"_s, total.darts}}) : QString()};
    const StatsFigure average{.label = texts.text(u"mprLabel"_s), .value = mpr, .isHeadline = true};
    if (group == StatsGroup::overview) {
        const StatsFigure all{.label = texts.text(u"marksLabel"_s),
                              .value = QString::number(total.total)};
        return {.rows = {{.isTiles = true, .figures = {all, average, rounds}}}};
    }

    const auto lineOf = [](const QString &label, const CricketTargetNumber &number) {
        return StatsNumbers{label,
                            {number.singles, number.doubles, number.trebles, number.total,
                             number.darts, number.score}};
    };
    const QString totalLabel = texts.text(u"totalLabel"_s);
    // Rounds and average share one row, because the overload for several matches puts its count in
    // front of the first row's figures. The heads match the six counts of lineOf one by one, and
    // the total is the first line.
    StatsContent content{
        .rows = {{.figures = {{.label = rounds.label, .value = rounds.value},
                              {.label = average.label, .value = average.value}}}},
        .heads = {u"S"_s, u"D"_s, u"T"_s, totalLabel, darts, texts.text(u"scoreLabel"_s)},
        .numbers = {lineOf(totalLabel, total)}};
    // The entry 0 holds the darts that counted for none of the numbers. Sorting downwards puts it
    // at the end: 15, 20, 17 become 20, 17, 15, 0.
    numbers.append(0);
    std::ranges::sort(numbers, std::greater());
    for (const int number : numbers)
        content.numbers.append(
            lineOf(QString::number(number), s.singlesDoublesTrebles.value(number)));
    return content;
}

// The statistics hold a rate in percent, so the hits are worked out backwards. Rounding makes up
// for decimals the rate has lost: 33.33 % of 9 darts is 2.9997, which gives 3 where a plain cast
// would give 2.
static int hitsOf(const AtcStatistics &s)
{
    return int(std::lround(s.hitRate / 100 * s.dartsThrown));
}

// The hits come separately because they cannot be derived from the rate of several matches. With 5
// of 10 darts (50 %) and 2 of 2 (100 %) the mean rate is 75 %, which would make 9 hits of 12 darts
// instead of 7.
static StatsContent atcContent(const AtcStatistics &s, int hitCount, StatsGroup group,
                               const L10n &texts)
{
    if (group == StatsGroup::wins)
        return wins(s, texts);
    const QString rate = formatStatValue(s.hitRate);
    const StatsFigure darts{.label = texts.text(u"dartsLabel"_s),
                            .value = QString::number(s.dartsThrown)};
    const StatsFigure hits{.label = texts.text(u"hitsLabel"_s), .value = QString::number(hitCount)};
    const QString rateLabel = texts.text(u"hitRateLabel"_s);
    if (group == StatsGroup::overview) {
        const StatsFigure hitRate{
            .label = rateLabel, .value = rate, .unit = u"%"_s, .isHeadline = true};
        return {.rows = {{.isTiles = true, .figures = {darts, hitRate, hits}}}};
    }
    // The rate has to stay the last row, where the overload for several matches looks for it. Its
    // percent sign is part of the value here.
    return {.rows = {pair(texts.text(u"roundsLabel"_s), s.rounds), pair(darts.label, darts.value),
                     pair(hits.label, hits.value), pair(rateLabel, rate + u" %"_s)}};
}

StatsContent statsContent(const AtcStatistics &s, StatsGroup group, const L10n &texts)
{
    return atcContent(s, hitsOf(s), group, texts);
}

StatsContent statsContent(const QList<X01Statistics> &matches, StatsGroup group,
                          const QSet<X01StatMetric> &hidden, const L10n &texts)
{
    StatsContent content = statsContent(aggregateX01Statistics(matches), group, hidden, texts);
    if (group == StatsGroup::overview) {
        // Works on the last tile and the last row of x01Overview: the checkout rate gets its unit,
        // and the number of matches takes the place of the rounds.
        content.rows.first().figures.last().unit = u"%"_s;
        content.rows.last() = gamesPlayed(matches.size(), texts);
    }
    return content;
}

StatsContent statsContent(const QList<CricketStatistics> &matches, StatsGroup group,
                          const QList<int> &numbers, const L10n &texts)
{
    StatsContent content = statsContent(aggregateCricketStatistics(matches), group, numbers, texts);
    // Only the table gets the number of matches, in front of the rounds; the overview and the wins
    // stay as they are.
    if (group == StatsGroup::score)
        content.rows.first().figures.prepend(gamesPlayed(matches.size(), texts).figures.first());
    return content;
}

StatsContent statsContent(const QList<AtcStatistics> &matches, StatsGroup group, const L10n &texts)
{
    AtcStatistics sum;
    int hits = 0;
    for (const AtcStatistics &match : matches) {
        using S = AtcStatistics;
        // Pointers to members spare a line for each field, but all of them need the same type.
        for (const auto count :
             {&S::rounds, &S::legsWon, &S::setsWon, &S::matchesWon, &S::dartsThrown})
            sum.*count += match.*count;
        // Each match weighs the same, however many darts it had. An empty list never gets here, so
        // nothing is divided by zero.
        sum.hitRate += match.hitRate / double(matches.size());
        hits += hitsOf(match);
    }
    // Cut after adding up, not for each match: 33.33 and 50 make 41.665, which shows as 41.66.
    sum.hitRate = truncateToTwoDecimals(sum.hitRate);

    StatsContent content = atcContent(sum, hits, group, texts);
    if (group == StatsGroup::score) {
        content.rows.prepend(gamesPlayed(matches.size(), texts));
        // Still the last row after the prepend. The value is written anew because it already ends
        // in a percent sign, which moves to the unit here.
        StatsFigure &rate = content.rows.last().figures.first();
        rate.value = formatStatValue(sum.hitRate);
        rate.unit = u"%"_s;
    } else if (group == StatsGroup::wins) {
        content.rows.move(2, 0); // the matches first
    }
    return content;
}

} // namespace tarnwick
