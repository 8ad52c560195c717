/*
 * Declares how a Cricket match is stored, from its game and settings down to the figures for each
 * target number, and the separate statistics rows of players and teams. Few structs serve many
 * stored types, so the helpers put the type names together from the participant, the level and a
 * suffix, and declare just the members that a type has. Types refer to each other by these names,
 * and a relation with a link back is named at both ends, so the texts must agree throughout.
 */
#include "storage/model/cricket.h"

#include "storage/model/match_declarations.h"

namespace tarnwick
{

namespace
{

// Both logs share one struct. "CricketTeam" with true gives "CricketTeamLegsAndSetsLogsModel" with
// playerId, leg and set; "CricketPlayer" with false gives "CricketPlayerScoreLogScoreModel" with
// none of the three.
void declareLog(EntityModels &all, const std::string &participant, bool ofCompletedLegs)
{
    Declaration type = declare(
        all, participant + (ofCompletedLegs ? "LegsAndSetsLogsModel" : "ScoreLogScoreModel"));
    type.property("number", &CricketScoreModel::number)
        .property("label", &CricketScoreModel::label)
        .property("value", &CricketScoreModel::value)
        .property("index", &CricketScoreModel::index)
        .property("score", &CricketScoreModel::score);
    // Who threw needs saying only for a team, where several members share the log.
    if (participant == "CricketTeam")
        type.property("playerId", &CricketScoreModel::playerId);
    // The log of completed legs mixes visits of several legs, and these two numbers sort them
    // again on reading.
    if (ofCompletedLegs)
        type.property("leg", &CricketScoreModel::leg).property("set", &CricketScoreModel::set);
    // Both logs use the relation name "gameScore", which owns() repeats in declareCricket(). They
    // are told apart by their types.
    type.pointsTo("gameScore", &CricketScoreModel::gameScoreId, participant + "GameScoreModel")
        .property("cutthroatRecipients", &CricketScoreModel::cutthroatRecipients);
}

// Shared by the rows within a match and the separate statistics rows. It returns the row so that a
// caller can go on with the chain.
Declaration &declareCounts(Declaration &row)
{
    return row.property("rounds", &CricketStatisticsModel::rounds)
        .property("legsWon", &CricketStatisticsModel::legsWon)
        .property("setsWon", &CricketStatisticsModel::setsWon)
        .property("matchesWon", &CricketStatisticsModel::matchesWon)
        .property("date", &CricketStatisticsModel::date);
}

/// The rows for each number, whose relation to `owner` has a name of its own at every level.
void declareTargets(EntityModels &all, Declaration &owner, const std::string &ownerName,
                    const std::string &name, const char *relation)
{
    // The owner and the target rows must name the same relation. For a player's match figures,
    // "CricketPlayerMatchStatsTargetNumbersModel" points back through "matchStats" to
    // "CricketPlayerMatchStatisticsModel". The link is kept in statisticsId at every level.
    owner.owns("targetNumbers", &CricketStatisticsModel::targetNumbers, name, relation);
    declare(all, name)
        .property("targetNumber", &CricketTargetStatsModel::targetNumber)
        .property("score", &CricketTargetStatsModel::score)
        .property("darts", &CricketTargetStatsModel::darts)
        .property("total", &CricketTargetStatsModel::total)
        .property("totalToScore", &CricketTargetStatsModel::totalToScore)
        .property("singles", &CricketTargetStatsModel::singles)
        .property("doubles", &CricketTargetStatsModel::doubles)
        .property("trebles", &CricketTargetStatsModel::trebles)
        .pointsTo(relation, &CricketTargetStatsModel::statisticsId, ownerName);
}

// The level decides which numbers a row needs to be found again: "Legs" has set and leg, "Sets"
// has the set, and "Match" has neither.
void declareStatistics(EntityModels &all, const std::string &participant, const std::string &level,
                       const char *relation)
{
    const std::string name = participant + level + "StatisticsModel";
    const std::string parent = participant + "GameStatisticsModel";
    Declaration row = declare(all, name);
    declareCounts(row);
    if (level == "Match") {
        // The game's statistics own this row through matchStats, so no member holds the link back.
        row.unusedRelation("gameStatistics", parent);
    } else {
        row.property("set", &CricketStatisticsModel::set);
        if (level == "Legs")
            row.property("leg", &CricketStatisticsModel::leg);
        // Sets and legs have many rows for one parent, and each holds the id of that parent. The
        // name is the one given to owns() for setsStats and legsStats.
        row.pointsTo("gameStatistics", &CricketStatisticsModel::gameStatisticsId, parent);
    }
    declareTargets(all, row, name, participant + level + "StatsTargetNumbersModel", relation);
}

// These rows stand outside the match's graph: they belong to a user and know their match by
// gameUid. The property is called "playerUid" or "teamUid", but both are kept in participantUid.
void declareAggStats(EntityModels &all, const std::string &participant, const char *participantUid)
{
    using Row = CricketAggStatsModel;
    const std::string name = participant + "AggStatsModel";
    Declaration row = declare(all, name);
    // lookup() applies to the property before it, so its place in the chain matters.
    // saveParticipant() searches by this uid.
    row.property("name", &Row::name).property(participantUid, &Row::participantUid).lookup();
    declareCounts(row)
        .property("gameUid", &Row::gameUid)
        .lookup()
        .pointsTo("user", &Row::userId, "UserModel")
        .property("dbColor", &Row::color)
        .property("isExcludedFromStats", &Row::isExcludedFromStats);
    declareTargets(all, row, name, participant + "AggStatsTargetNumbersModel",
                   "aggregatedStatistics");
}

} // namespace

void declareCricket(EntityModels &all)
{
    declareGame<CricketGameModel>(all, "Cricket");
    // The settings struct is shared between game types, and each declares its own choice of
    // members. Cricket adds ruleMode and the target numbers, which Around the Clock doesn't
    // declare.
    declareSettings(all, "Cricket")
        .property("doubleIn", &GameSettingsModel::doubleIn)
        .property("doubleOut", &GameSettingsModel::doubleOut)
        .property("twoLegsDifference", &GameSettingsModel::twoLegsDifference)
        .property("winType", &GameSettingsModel::winType)
        .property("scoreInputType", &GameSettingsModel::scoreInputType)
        .unusedRelation("game", "CricketGameModel")
        .property("isExcludedFromStats", &GameSettingsModel::isExcludedFromStats)
        .property("ruleMode", &GameSettingsModel::ruleMode)
        .owns("targetNumbers", &GameSettingsModel::targetNumbers, "CricketTargetNumberModel",
              "settings");
    // "settings" is the relation named by owns() just above, and settingsId holds its target.
    declare(all, "CricketTargetNumberModel")
        .property("number", &CricketTargetNumberModel::number)
        .property("enabled", &CricketTargetNumberModel::enabled)
        .property("closed", &CricketTargetNumberModel::closed)
        .pointsTo("settings", &CricketTargetNumberModel::settingsId, "CricketGameSettingsModel");
    declareParticipants<CricketParticipantModel>(all, "Cricket", "GameStatisticsModel");

    // Each kind gets a full set of types of its own, although the structs behind them are the
    // same.
    for (const std::string kind : participantKinds) {
        const std::string participant = "Cricket" + kind;
        // Any kind but "Team" calls its unused link back "player".
        const char *owner = kind == "Team" ? "team" : "player";

        declare(all, participant + "GameScoreModel")
            .property("totalScore", &CricketGameScoreModel::totalScore)
            .unusedRelation(owner, participant + "Model")
            .owns("legsAndSetsWins", &CricketGameScoreModel::legsAndSetsWins,
                  participant + "LegsAndSetsWinsModel")
            .owns("scoreLog", &CricketGameScoreModel::scoreLog, participant + "ScoreLogScoreModel",
                  "gameScore")
            .owns("legsAndSetsLogs", &CricketGameScoreModel::legsAndSetsLogs,
                  participant + "LegsAndSetsLogsModel", "gameScore");
        declareLog(all, participant, false);
        declareLog(all, participant, true);
        declareLegsAndSetsWins(all, participant);

        // matchStats is a single row and is owned without a named relation. The rows for sets and
        // legs point back through "gameStatistics".
        declare(all, participant + "GameStatisticsModel")
            .unusedRelation(owner, participant + "Model")
            .owns("matchStats", &CricketGameStatisticsModel::matchStats,
                  participant + "MatchStatisticsModel")
            .owns("setsStats", &CricketGameStatisticsModel::setsStats,
                  participant + "SetsStatisticsModel", "gameStatistics")
            .owns("legsStats", &CricketGameStatisticsModel::legsStats,
                  participant + "LegsStatisticsModel", "gameStatistics");
        // The levels must give the type names used by owns() above: "Sets" makes
        // "SetsStatisticsModel". The last text names the link from the target rows to their
        // figures.
        declareStatistics(all, participant, "Match", "matchStats");
        declareStatistics(all, participant, "Sets", "setsStats");
        declareStatistics(all, participant, "Legs", "legsStats");
    }
    // Outside the loop, as there are just two such types, one for each box in
    // StoredMatch<CricketGame>::statistics.
    declareAggStats(all, "CricketPlayer", "playerUid");
    declareAggStats(all, "CricketTeam", "teamUid");

    // Two types that no match has stored since scores went to the participants.
    declare(all, "CricketGameScoreModel")
        .unused("checkedScoresLog", PropertyType::Integers)
        .unused("totalScore", PropertyType::Integer)
        .unusedRelation("typedScore", "CricketScoreModel")
        .unusedRelation("player", "CricketPlayerModel")
        .unusedRelation("team", "CricketTeamModel");
    // This is the stored type of that name, not the struct CricketScoreModel, whose rows
    // declareLog() describes. No member stands behind these properties.
    declare(all, "CricketScoreModel")
        .unused("number", PropertyType::Integer)
        .unused("label", PropertyType::Text)
        .unused("value", PropertyType::Integer)
        .unused("index", PropertyType::Integer)
        .unused("score", PropertyType::Integer)
        .unused("cutthroatRecipients", PropertyType::Texts);
}

} // namespace tarnwick
