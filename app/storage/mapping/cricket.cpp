/*
 * Pairs the members of the cricket types with the columns of their rows. Each copyMembers serves
 * both directions, since the copy object passed in, ToEntity or ToRecord, decides which side is
 * written. Only the figures per target number need a function for each direction, because a total
 * and a map share one list of rows. The same pairs also fill the separate statistics rows.
 */
#include "storage/mapping/match.h"

namespace tarnwick
{

static void copyMembers(auto copy, Is<CricketScore> auto &dart, auto &row)
{
    copy(dart.number, row.number);
    copy(dart.label, row.label);
    copy(dart.value, row.value);
    copy(dart.index, row.index);
    copy(dart.score, row.score);
    copy(dart.cutthroatRecipients, row.cutthroatRecipients);
    // The team goes into the column playerId, a pair that must stay as it is for stored darts to
    // be read.
    copy(dart.team, row.playerId);
}

static void copyMembers(auto copy, Is<CricketGameScore> auto &score, auto &row)
{
    copy(score.totalScore, row.totalScore);
    copy(score.legsAndSetsWins, row.legsAndSetsWins);
    copy(score.scoreLog, row.scoreLog);
    copy(score.legsAndSetsLogs, row.legsAndSetsLogs);
}

static void copyMembers(auto copy, Is<CricketTargetNumber> auto &darts, auto &row)
{
    copy(darts.score, row.score);
    copy(darts.darts, row.darts);
    copy(darts.total, row.total);
    copy(darts.totalToScore, row.totalToScore);
    copy(darts.singles, row.singles);
    copy(darts.doubles, row.doubles);
    copy(darts.trebles, row.trebles);
}

// The figures of all numbers together stand in the first row, under the number 0. A later row of
// that number has the misses.

static void copyTargets(ToEntity copy, const CricketStatistics &figures,
                        Children<CricketTargetStatsModel> &rows)
{
    // Has to come before the numbers, because the reader takes the first row under 0 for the
    // total.
    copy.fill(figures.singlesDoublesTreblesTotal, rows.emplace_back());
    copy.byKey(figures.singlesDoublesTrebles, rows, &CricketTargetStatsModel::targetNumber);
}

static void copyTargets(ToRecord copy, CricketStatistics &figures,
                        const Children<CricketTargetStatsModel> &rows)
{
    // Tells the two kinds of row under 0 apart. Rows for 0, 20 and 0 give the total, the entry 20
    // and the entry 0, which holds the misses.
    bool isTotalRead = false;
    OrderedMap<int, CricketTargetNumber> numbers;
    for (const CricketTargetStatsModel &row : rows) {
        const bool isTotal = row.targetNumber == 0 && !isTotalRead;
        isTotalRead |= isTotal;
        copy.fill(isTotal ? figures.singlesDoublesTreblesTotal : numbers[int(row.targetNumber)],
                  row);
    }
    // Without rows for single numbers the figures keep the map they had.
    if (!numbers.isEmpty())
        figures.singlesDoublesTrebles = numbers;
}

// toStatisticsRow also calls this with a CricketAggStatsModel, so a column added here has to exist
// there too.
static void copyMembers(auto copy, Is<CricketStatistics> auto &figures, auto &row)
{
    copy(figures.rounds, row.rounds);
    copy(figures.legsWon, row.legsWon);
    copy(figures.setsWon, row.setsWon);
    copy(figures.matchesWon, row.matchesWon);
    copy(figures.date, row.date);
    copyTargets(copy, figures, row.targetNumbers);
}

static void copyMembers(auto copy, Is<CricketGameStatistics> auto &statistics, auto &row)
{
    copyStatistics(copy, statistics, row);
}

static void copyMembers(auto copy, Is<CricketTargetNumberStatus> auto &status, auto &row)
{
    copy(status.enabled, row.enabled);
    copy(status.closed, row.closed);
}

static void copyMembers(auto copy, Is<CricketGameSettings> auto &settings, auto &row)
{
    copyCommonSettings(copy, settings, row);
    copy(settings.doubleIn, row.doubleIn);
    copy(settings.doubleOut, row.doubleOut);
    copy(settings.twoLegsDifference, row.twoLegsDifference);
    copy(settings.ruleMode, row.ruleMode);
    copy.byKey(settings.targetNumbers, row.targetNumbers, &CricketTargetNumberModel::number);
}

CricketGameModel toEntity(const CricketGame &game)
{
    return gameToEntity(game);
}

CricketGame toRecord(const CricketGameModel &entity)
{
    return gameToRecord<CricketGame>(entity);
}

// The match is there only to choose the overload: storeStatistics finds its row type by passing
// empty braces for the figures. Name, participant and owner are left for it to fill in.
CricketAggStatsModel toStatisticsRow(const CricketStatistics &figures, const CricketGame &)
{
    CricketAggStatsModel row;
    copyMembers(ToEntity(), figures, row);
    return row;
}

CricketStatistics toRecord(const CricketAggStatsModel &row)
{
    // The figures get the uid of their match here, not one of the row.
    CricketStatistics figures{.id = row.id, .uid = row.gameUid};
    copyMembers(ToRecord(), figures, row);
    return figures;
}

} // namespace tarnwick
