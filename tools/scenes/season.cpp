/*
 * Makes up match statistics for the first few members of a fixed team, as many as the caller asks
 * for. For each person it walks back from lastDay through ninety days, simulates a match on some
 * of them and files the figures under that day. The game type picks the statistics type, and with
 * it the play overload that fills it in. Each person has a generator with a fixed seed, so one
 * draw more or less in any step shifts all that person's later results.
 */
#include "season.h"

#include "statistics/numbers.h"
#include "statistics/x01_intervals.h"

#include <random>

using namespace Qt::StringLiterals;
using namespace tarnwick;

namespace
{

struct Person {
    const char *name;
    quint32 color;
    int visit; ///< points of a usual one
};

// The index here also serves as the uid and, plus one, as the seed, so reordering changes the
// seasons. The length is the upper limit for `people`.
constexpr Person team[] = {{"Ann", 0xff42a5f5, 72},      {"Bob", 0xffff9800, 65},
                           {"Carl", 0xff4caf50, 58},     {"Dora", 0xff26c6da, 54},
                           {"Fay", 0xffec407a, 52},      {"Erik", 0xff7e57c2, 50},
                           {"Hannah_K", 0xffcddc39, 49}, {"Joost", 0xff8d6e63, 47}};

/// Throws the same in every season.
class Thrower
{
public:
    Thrower(int place)
        : m_usual(team[place].visit)
        , m_random(unsigned(place) + 1)
    {
    }
    /// From 0 to `count` - 1.
    int pick(int count) { return int(m_random() % unsigned(count)); }
    bool hits(int numberOf100) { return pick(100) < numberOf100; }
    int usual() const { return m_usual; }
    int visit()
    {
        // Three draws of 0 to 30 add up to 45 on average, so the mean stays at the usual score and
        // extremes are rare. A usual 72 gives 27 to 117.
        const int points = m_usual - 45 + pick(31) + pick(31) + pick(31);
        return pick(60) == 0 ? 180 : std::clamp(points, 0, 140);
    }

private:
    int m_usual;
    std::mt19937 m_random;
};

// An empty range takes the first value as both min and max. The average is left to the caller.
void widen(MinAvgMax &range, double value)
{
    range.min = std::min(range.min.value_or(value), value);
    range.max = std::max(range.max.value_or(value), value);
}

template <class Counters, size_t Size>
void count(Counters &counters, const Interval<Counters> (&intervals)[Size], int points)
{
    // Both ends belong to the interval, and the comparison adds 1 or 0.
    for (const auto &interval : intervals)
        counters.*interval.count += points >= interval.from && points <= interval.to;
}

void play(X01Statistics &match, Thrower &thrower)
{
    double finishes = 0;
    for (int leg = 0; leg < 3; ++leg) {
        int left = 501, darts = 0;
        while (left > 0) {
            int points = thrower.visit();
            if (left <= 100) {
                ++match.hitAttempts.attempts;
                // A miss leaves 40, or changes nothing if less is left: from 90 it scores 50, from
                // 30 it scores 0. That is always short of `left`, so only a hit ends the leg.
                points = thrower.hits(thrower.usual() - 30) ? left : std::max(0, left - 40);
            } else {
                // Leaves at least 32, so no leg ends without a counted attempt: with 141 left, a
                // 180 becomes 109.
                points = std::min(points, left - 32);
            }
            if (darts < 9)
                match.first9PointsScored += points;
            darts += 3;
            ++match.rounds;
            match.pointsScored += points;
            count(match.scoreIntervals, scoreIntervals, points);
            widen(match.roundScore, points);
            if (points == left) {
                ++match.hitAttempts.hit;
                count(match.checkoutIntervals, checkoutIntervals, left);
                widen(match.checkout, left);
                finishes += left;
            }
            left -= points;
        }
        widen(match.dartsPerLeg, darts);
        match.dartsThrown += darts;
        // No leg is over within three visits, as two of 180 still leave 141, so nine darts have
        // always been thrown.
        match.first9DartsThrown += 9;
        match.legsWon += thrower.hits(thrower.usual());
    }
    match.roundScore.avg = truncateToTwoDecimals(3.0 * match.pointsScored / match.dartsThrown);
    match.oneDartScore.avg = truncateToTwoDecimals(1.0 * match.pointsScored / match.dartsThrown);
    match.first9dartsAvg =
        truncateToTwoDecimals(3.0 * match.first9PointsScored / match.first9DartsThrown);
    match.dartsPerLeg.avg = truncateToTwoDecimals(match.dartsThrown / 3.0);
    // Every leg ends with exactly one hit, so the divisor is 3 and never zero.
    match.checkout.avg = truncateToTwoDecimals(finishes / match.hitAttempts.hit);
    // Rounds down: 3 legs won give 1 break and 2 holds.
    match.breakOfThrow = match.legsWon / 2;
    match.holdOfThrow = match.legsWon - match.breakOfThrow;
}

void play(CricketStatistics &match, Thrower &thrower)
{
    for (const int number : {20, 19, 18, 17, 16, 15, 25, 0}) {
        CricketTargetNumber &darts = match.singlesDoublesTrebles[number];
        // At least one dart, because pick() takes a remainder by this count below and must not get
        // zero.
        darts.darts = 1 + thrower.pick(number == 0 ? 12 : 4);
        if (number > 0) {
            darts.trebles = number == 25 ? 0 : thrower.pick(darts.darts);
            darts.doubles = thrower.pick(darts.darts - darts.trebles + 1);
            darts.singles = darts.darts - darts.trebles - darts.doubles;
            darts.total = darts.singles + 2 * darts.doubles + 3 * darts.trebles;
            // Only marks beyond the first three score. On 20, two trebles, a double and a single
            // make 9 marks, so 6 count, for 120 points.
            darts.totalToScore = std::max(0, darts.total - 3);
            darts.score = darts.totalToScore * number;
        }
        CricketTargetNumber &total = match.singlesDoublesTreblesTotal;
        using N = CricketTargetNumber;
        for (const auto member : {&N::score, &N::darts, &N::total, &N::totalToScore, &N::singles,
                                  &N::doubles, &N::trebles})
            total.*member += darts.*member;
    }
    // Rounds up, so 20 darts make 7 rounds.
    match.rounds = (match.singlesDoublesTreblesTotal.darts + 2) / 3;
    match.legsWon = thrower.pick(3);
}

void play(AtcStatistics &match, Thrower &thrower)
{
    match.rounds = 12 + thrower.pick(8);
    match.dartsThrown = 3 * match.rounds;
    match.hitRate = truncateToTwoDecimals(2100.0 / match.dartsThrown);
    match.legsWon = thrower.pick(3);
}

template <class Statistics>
QList<Compared<Statistics>> seasonOf(int people)
{
    QList<Compared<Statistics>> season;
    for (int place = 0; place < people; ++place) {
        const Person &person = team[place];
        Compared<Statistics> compared{.uid = QString::number(place),
                                      .name = QLatin1StringView(person.name),
                                      .color = person.color};
        Thrower thrower(place);
        // Steps of one to three days allow at most one match a day and give 30 to 90 in all.
        for (int daysAgo = thrower.pick(3); daysAgo < 90; daysAgo += 1 + thrower.pick(3)) {
            // Must be new for each match, since the x01 and cricket overloads add to the counters
            // they are given.
            Statistics match;
            play(match, thrower);
            match.matchesWon = thrower.hits(thrower.usual() - 10);
            match.setsWon = match.matchesWon;
            compared.days[lastDay.addDays(-daysAgo)].append(match);
        }
        season.append(compared);
    }
    return season;
}

} // namespace

AnyCompared season(GameType gameType, int people)
{
    if (gameType == GameType::cricket)
        return seasonOf<CricketStatistics>(people);
    if (gameType == GameType::aroundTheClock)
        return seasonOf<AtcStatistics>(people);
    // Any game type not handled above gets x01 figures.
    return seasonOf<X01Statistics>(people);
}
