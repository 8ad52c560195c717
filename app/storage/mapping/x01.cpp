/*
 * Pairs the members of an X01 match with those of its rows, so that the same copyMembers()
 * functions serve ToEntity and ToRecord. Reading a match takes a second pass: its rows lack the
 * points and darts, so recount() takes them from the visits of each leg and adds them up for set
 * and match. The separate statistics rows do keep these four counts, and their two conversions
 * copy them with copyPointsAndDarts().
 */
#include "statistics/x01_statistics.h"
#include "storage/mapping/match.h"

namespace tarnwick
{

// With ToEntity the record is const, with ToRecord the row is. Is ignores the const of the record,
// so one function fits both directions.
static void copyMembers(auto copy, Is<X01Score> auto &visit, auto &row)
{
    copy(visit.number, row.number);
    // Where a log holds optional visits, a row with an empty label is read back as an empty place.
    copy(visit.label, row.label);
    copy(visit.history, row.history);
    copy(visit.dartsUsedOnDouble, row.dartsUsedOnDouble);
    copy(visit.remainingScoreNum, row.remainingScoreNum);
    copy(visit.dartsUsed, row.dartsUsed);
    copy(visit.isBust, row.isBust);
    // Just the uid of the member who threw is kept. Without a team part the text is empty, and
    // reading an empty text leaves the part unset.
    copy(visit.team, row.playerId);
}

static void copyMembers(auto copy, Is<X01GameScore> auto &score, auto &row)
{
    copy(score.remainingScore, row.remainingScore);
    copy(score.legsAndSetsWins, row.legsAndSetsWins);
    // The visits of the leg in play are kept apart from those of finished legs, which are stored
    // with their set and leg. recount() relies on this split.
    copy(score.scoreLog, row.scoreLog);
    copy(score.legsAndSetsLogs, row.legsAndSetsLogs);
}

static void copyMembers(auto copy, Is<MinAvgMax> auto &range, auto &row)
{
    copy(range.min, row.min);
    copy(range.avg, row.avg);
    copy(range.max, row.max);
}

static void copyMembers(auto copy, Is<HitAttempts> auto &darts, auto &row)
{
    copy(darts.hit, row.hit);
    copy(darts.attempts, row.attempts);
}

static void copyMembers(auto copy, Is<ScoreIntervals> auto &visits, auto &row)
{
    copy(visits.s0, row.s0);
    copy(visits.s1_29, row.s1_29);
    copy(visits.s30_59, row.s30_59);
    copy(visits.s60_99, row.s60_99);
    copy(visits.s100_139, row.s100_139);
    copy(visits.s140_179, row.s140_179);
    copy(visits.s180, row.s180);
}

static void copyMembers(auto copy, Is<CheckoutIntervals> auto &legs, auto &row)
{
    copy(legs.c39, row.c39);
    copy(legs.c40_69, row.c40_69);
    copy(legs.c70_99, row.c70_99);
    copy(legs.c100_129, row.c100_129);
    copy(legs.c130_169, row.c130_169);
    copy(legs.c170, row.c170);
}

/// All but the points and darts, which only a match's row among the statistics of its participants
/// has. For the match itself they are counted from its visits.
static void copyMembers(auto copy, Is<X01Statistics> auto &figures, auto &row)
{
    copy(figures.rounds, row.rounds);
    copy(figures.legsWon, row.legsWon);
    copy(figures.setsWon, row.setsWon);
    copy(figures.matchesWon, row.matchesWon);
    copy(figures.breakOfThrow, row.breakOfThrow);
    copy(figures.holdOfThrow, row.holdOfThrow);
    copy(figures.first9dartsAvg, row.first9dartsAvg);
    copy(figures.date, row.date);
    // For parts kept as owned rows, ToEntity creates the row, while ToRecord leaves the part at
    // its first value when there is no row.
    copy(figures.roundScore, row.roundScore);
    copy(figures.oneDartScore, row.oneDartScore);
    copy(figures.dartsPerLeg, row.dartsPerLeg);
    copy(figures.checkout, row.checkout);
    copy(figures.hitAttempts, row.hitAttempts);
    copy(figures.scoreIntervals, row.scoreIntervals);
    copy(figures.checkoutIntervals, row.checkoutIntervals);
}

// Goes together with copyMembers() for a statistics row, with the same kind of `copy`, or the row
// would lose its counts.
static void copyPointsAndDarts(auto copy, auto &figures, auto &row)
{
    copy(figures.pointsScored, row.pointsScored);
    copy(figures.dartsThrown, row.dartsThrown);
    copy(figures.first9PointsScored, row.first9PointsScored);
    copy(figures.first9DartsThrown, row.first9DartsThrown);
}

static void copyMembers(auto copy, Is<X01GameStatistics> auto &statistics, auto &row)
{
    copyStatistics(copy, statistics, row);
}

static void copyMembers(auto copy, Is<X01GameSettings> auto &settings, auto &row)
{
    copyCommonSettings(copy, settings, row);
    copy(settings.points, row.points);
    copy(settings.doubleIn, row.doubleIn);
    copy(settings.doubleOut, row.doubleOut);
    copy(settings.masterOut, row.masterOut);
    copy(settings.twoLegsDifference, row.twoLegsDifference);
}

// Points and darts

static void add(X01Statistics &sum, const X01Statistics &part)
{
    using S = X01Statistics;
    // Just these four are summed. The other figures of a set or match are stored for that level
    // and stay as they were read.
    for (const auto count :
         {&S::pointsScored, &S::dartsThrown, &S::first9PointsScored, &S::first9DartsThrown})
        sum.*count += part.*count;
}

/// Counts the points and darts of all legs, sets and the match from their visits.
static void recount(X01GameStatistics &statistics, const X01GameScore &score,
                    const X01GameSettings &settings)
{
    for (qsizetype s = 0; s < statistics.legsStats.size(); ++s) {
        const int set = statistics.legsStats.at(s).first;
        auto &legs = statistics.legsStats.valueAt(s);
        const auto logs = score.legsAndSetsLogs.value(set);
        X01Statistics ofSet;
        for (qsizetype l = 0; l < legs.size(); ++l) {
            const int leg = legs.at(l).first;
            // With set 1, leg 3 current and logs for legs 1 and 2, leg 3 is counted from scoreLog.
            // Once leg 3 has a log of its own, that log is used, even if the settings still name
            // the leg as current.
            const bool isInPlay =
                set == settings.currentSet && leg == settings.currentLeg && !logs.contains(leg);
            countPointsAndDarts(legs.valueAt(l), isInPlay ? score.scoreLog : logs.value(leg));
            // Reads the counts that the line above has just filled in, so the order matters.
            add(ofSet, legs.at(l).second);
        }
        // Indexing a set that isn't there would add an entry for it. Its legs still count for the
        // match.
        if (statistics.setsStats.contains(set))
            add(statistics.setsStats[set], ofSet);
        // Adds to what is there: sets of 27 and 18 darts give the match 45. Running recount()
        // again on the same record would add them a second time.
        add(statistics.matchStats, ofSet);
    }
}

// Whole matches

X01GameModel toEntity(const X01Game &game)
{
    return gameToEntity(game);
}

X01Game toRecord(const X01GameModel &entity)
{
    X01Game game = gameToRecord<X01Game>(entity);
    // Comes after the settings are read, since they tell which leg is in play.
    forEachParticipant(game, [&](IX01Participant &participant) {
        forEachScorer(participant, [&](auto &scorer) {
            recount(scorer.gameStatistics, scorer.gameScore, game.settings);
        });
    });
    // Taken again from the participants by its uid, after the recount, so that the winner has the
    // counted figures too.
    if (game.winner)
        game.winner = *game.participants.find(uidOf(*game.winner));
    return game;
}

// Sets neither a uid nor the participant's uid, name and color, because copyMembers() is called
// directly and not through fill().
X01AggStatsModel toStatisticsRow(const X01Statistics &figures, const X01Game &game)
{
    X01AggStatsModel row;
    copyMembers(ToEntity(), figures, row);
    copyPointsAndDarts(ToEntity(), figures, row);
    // Comes from the match's settings, not from the figures, and toRecord() doesn't read it back.
    row.gamePoints = game.settings.points;
    return row;
}

X01Statistics toRecord(const X01AggStatsModel &row)
{
    // ToRecord::fill() would set both, but the outermost row doesn't pass through it.
    X01Statistics figures{.id = row.id, .uid = row.uid};
    copyMembers(ToRecord(), figures, row);
    copyPointsAndDarts(ToRecord(), figures, row);
    return figures;
}

} // namespace tarnwick
