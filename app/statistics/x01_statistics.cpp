/*
 * Counts the visits of an X01 leg into a record and merges such records into those of sets and the
 * match. An update clears the leg's record, fills it from the score log, adds the finish if there
 * was one, and leaves the sums to endWith(), which calls aggregateX01Statistics() for the set and
 * then the match. Merged averages are weighted by darts or by hits, and rest on summed points
 * where the records have these.
 */
#include "statistics/x01_statistics.h"

#include "statistics/match_statistics.h"
#include "statistics/numbers.h"
#include "statistics/x01_intervals.h"

#include <algorithm>
#include <cmath>

namespace tarnwick
{

/// The points of so many darts; absent when none were thrown.
static std::optional<double> average(int points, int darts, int ofDarts)
{
    if (darts < 1)
        return std::nullopt;
    // With ofDarts 3 this is the average for three darts: 100 points with 7 darts give 42.85.
    return truncateToTwoDecimals(double(points) * ofDarts / darts);
}

static void widen(MinAvgMax &range, const std::optional<double> &value)
{
    if (!value)
        return;
    // The first value becomes both ends, as an empty end falls back on the value itself.
    range.min = std::min(range.min.value_or(*value), *value);
    range.max = std::max(range.max.value_or(*value), *value);
}

template <class Counters, size_t Size>
static void countIn(Counters &counters, const Interval<Counters> (&intervals)[Size], int points)
{
    // Both ends belong to the range. Points outside all ranges, such as a finish of 0, are counted
    // nowhere.
    for (const auto &interval : intervals)
        counters.*interval.count += points >= interval.from && points <= interval.to;
}

template <class Counters, size_t Size>
static void add(Counters &sum, const Counters &counters,
                const Interval<Counters> (&intervals)[Size])
{
    for (const auto &interval : intervals)
        sum.*interval.count += counters.*interval.count;
}

// Adds to the counters that the record already holds and does not reset them.
void countPointsAndDarts(X01Statistics &leg, const QList<X01Score> &visits)
{
    for (qsizetype i = 0; i < visits.size(); ++i) {
        const X01Score &visit = visits.at(i);
        leg.pointsScored += visit.number;
        leg.dartsThrown += visit.dartsUsed;
        // The first nine darts are those of the first three visits, by the darts really used: 3, 3
        // and 2 make 8.
        if (i < 3) {
            leg.first9PointsScored += visit.number;
            leg.first9DartsThrown += visit.dartsUsed;
        }
    }
}

static void countVisits(X01Statistics &leg, const QList<X01Score> &visits)
{
    leg.rounds = int(visits.size());
    countPointsAndDarts(leg, visits);
    for (const X01Score &visit : visits) {
        leg.hitAttempts.attempts += visit.dartsUsedOnDouble.value_or(0);
        widen(leg.roundScore, visit.number);
        // A visit without darts has no average, and widen() then leaves the range as it is.
        widen(leg.oneDartScore, average(visit.number, visit.dartsUsed, 1));
        countIn(leg.scoreIntervals, scoreIntervals, visit.number);
    }
    leg.first9dartsAvg = average(leg.first9PointsScored, leg.first9DartsThrown, 3);
    // Points for three darts and not for a visit: 60 with 3 darts and 40 with 2 give 60, not 50.
    leg.roundScore.avg = average(leg.pointsScored, leg.dartsThrown, 3);
    leg.oneDartScore.avg = average(leg.pointsScored, leg.dartsThrown, 1);
}

static void countFinish(X01Statistics &leg, int points, int darts)
{
    const auto only = [](double value) {
        return MinAvgMax{.min = value, .avg = value, .max = value};
    };
    // One finish for the leg. It is also the weight of dartsPerLeg and checkout when records are
    // merged.
    leg.hitAttempts.hit = 1;
    leg.dartsPerLeg = only(darts);
    leg.checkout = only(points);
    countIn(leg.checkoutIntervals, checkoutIntervals, points);
}

IX01Participant updateX01ParticipantStatistics(IX01Participant participant, int set, int leg,
                                               VisitWins wins)
{
    const auto update = [&](auto &player, auto &thrower, bool threw) {
        X01Statistics &record = player.gameStatistics.legsStats[set][leg];
        // Cleared but for its identity, so that a repeated update of the leg counts nothing twice.
        record = {.id = record.id, .uid = record.uid, .date = record.date};
        const QList<X01Score> &visits = player.gameScore.scoreLog;
        countVisits(record, visits);
        if (wins.leg && threw && !visits.isEmpty()) {
            // For a team this reads the team's own record, so update() has to run for the team
            // before its members. A member who finishes gets the team's 15 darts, say, and not
            // their own 9.
            const int darts = thrower.gameStatistics.legsStats[set][leg].dartsThrown;
            countFinish(record, visits.last().number, darts);
        }
        record.legsWon = wins.leg;
        record.setsWon = wins.set;
        record.matchesWon = wins.match;
        (thrower.startedFirst ? record.holdOfThrow : record.breakOfThrow) = wins.leg;
        // Comes last, since the set and the match are summed from the finished record of the leg.
        endWith(player.gameStatistics, set, leg, aggregateX01Statistics);
    };
    std::visit(
        [&](auto &thrower) {
            update(thrower, thrower, true);
            if constexpr (requires { thrower.players; }) {
                // The team's wins are those of every member. The finish is its thrower's alone, but
                // the darts for the leg are the whole team's.
                for (X01Player &member : thrower.players)
                    update(member, thrower, member.uid == thrower.currentPlayerId);
            }
        },
        participant);
    return participant;
}

X01GameStatistics trimX01GameStatisticsToCompletedLegs(X01GameStatistics statistics, int set,
                                                       int leg)
{
    // For leg 3 this keeps legs 1 and 2 of the set and drops the later ones, along with later
    // sets.
    endWith(statistics, set, leg - 1, aggregateX01Statistics);
    return statistics;
}

namespace
{
/// The mean of averages by their weights; the plain mean when none of them has any.
struct Mean {
    // The first is the sum of averages times their weights, the second the plain sum that serves
    // when all weights are 0.
    double amounts = 0, averages = 0;
    int weights = 0, count = 0;

    /// An average of whole darts or points: one that was cut still tells how many these were.
    void addWhole(double average, int weight)
    {
        const double amount = average * weight;
        // A cut average is less than 0.01 too low, so the amount falls short by less than 0.01
        // times the weight. 50 darts over 3 legs are stored as 16.66, which gives 49.98; 50 is
        // 0.02 above that, within the limit of 0.03, so 50 is used. The 1e-6 keeps a product a
        // hair above a whole number from going up to the next one.
        const double whole = std::ceil(amount - 1e-6);
        add(average, whole - amount < 0.01 * weight ? whole : amount, weight);
    }
    void add(double average, double amount, int weight)
    {
        amounts += amount;
        weights += weight;
        averages += average;
        ++count;
    }
    std::optional<double> value() const
    {
        if (count == 0)
            return std::nullopt;
        // 50 darts over 3 legs and 20 over 1 give 70 / 4 = 17.5, where the plain mean of 16.66 and
        // 20 would give 18.33.
        return truncateToTwoDecimals(weights > 0 ? amounts / weights : averages / count);
    }
};
} // namespace

X01Statistics aggregateX01Statistics(const QList<X01Statistics> &records)
{
    using S = X01Statistics;
    S sum;
    Mean roundScore, oneDartScore, first9darts, dartsPerLeg, checkout;
    for (const S &record : records) {
        for (const auto count : {&S::rounds, &S::pointsScored, &S::dartsThrown,
                                 &S::first9PointsScored, &S::first9DartsThrown, &S::legsWon,
                                 &S::setsWon, &S::matchesWon, &S::breakOfThrow, &S::holdOfThrow})
            sum.*count += record.*count;
        sum.hitAttempts.hit += record.hitAttempts.hit;
        sum.hitAttempts.attempts += record.hitAttempts.attempts;
        add(sum.scoreIntervals, record.scoreIntervals, scoreIntervals);
        add(sum.checkoutIntervals, record.checkoutIntervals, checkoutIntervals);
        for (const auto range : {&S::roundScore, &S::oneDartScore, &S::dartsPerLeg, &S::checkout}) {
            // Both ends of each record go in; an absent one changes nothing.
            widen(sum.*range, (record.*range).min);
            widen(sum.*range, (record.*range).max);
        }

        // The exact points take the place of average times darts, so errors of cut averages do not
        // add up. The factor 3 is there because this average is for three darts.
        if (const auto average = record.roundScore.avg)
            roundScore.add(*average, 3.0 * record.pointsScored, record.dartsThrown);
        if (const auto average = record.oneDartScore.avg)
            oneDartScore.add(*average, record.pointsScored, record.dartsThrown);
        if (const auto average = record.first9dartsAvg)
            first9darts.add(*average, 3.0 * record.first9PointsScored, record.first9DartsThrown);
        // An average of 0 is treated like an absent one, so records without a finish do not pull
        // the mean down.
        if (const double average = record.dartsPerLeg.avg.value_or(0); average > 0)
            dartsPerLeg.addWhole(average, record.hitAttempts.hit);
        if (const double average = record.checkout.avg.value_or(0); average > 0)
            checkout.addWhole(average, record.hitAttempts.hit);
    }
    sum.roundScore.avg = roundScore.value();
    sum.oneDartScore.avg = oneDartScore.value();
    sum.first9dartsAvg = first9darts.value();
    sum.dartsPerLeg.avg = dartsPerLeg.value();
    sum.checkout.avg = checkout.value();
    return sum;
}

} // namespace tarnwick
