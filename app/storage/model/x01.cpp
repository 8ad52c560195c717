/*
 * Declares how an X01 match and its statistics are stored. declareX01 is the way in: it declares
 * the game and the settings, then for each kind of participant the score with its logs and the
 * statistics rows, and last the rows that are added up over matches. The same structs serve all
 * kinds, so the type names, put together from game, kind and part, keep the stored types apart.
 * Types may be declared in another order, as their ids go by name, but within a type relations are
 * numbered in the order of its properties.
 */
#include "storage/model/x01.h"

#include "storage/model/match_declarations.h"

namespace tarnwick
{

namespace
{

// The values are indexes into the names in declareScore, so both must keep the same order.
enum class Log { RemainingScore, ScoreLog, LegsAndSets };

void declareScore(EntityModels &all, const std::string &participant, Log log)
{
    // "X01Team" with Log::ScoreLog, which is 1, gives X01TeamScoreLogScoreModel.
    static constexpr const char *names[] = {"RemainingScoreModel", "ScoreLogScoreModel",
                                            "LegsAndSetsLogsModel"};
    Declaration type = declare(all, participant + names[int(log)]);
    type.property("number", &X01ScoreModel::number)
        .property("label", &X01ScoreModel::label)
        .property("history", &X01ScoreModel::history)
        .property("dartsUsedOnDouble", &X01ScoreModel::dartsUsedOnDouble)
        .property("remainingScoreNum", &X01ScoreModel::remainingScoreNum)
        .property("dartsUsed", &X01ScoreModel::dartsUsed);
    // In the log of a single participant the thrower is known from the owner, and a team's points
    // left belong to the team as a whole.
    if (participant == "X01Team" && log != Log::RemainingScore)
        type.property("playerId", &X01ScoreModel::playerId);
    if (log == Log::LegsAndSets)
        type.property("leg", &X01ScoreModel::leg).property("set", &X01ScoreModel::set);
    // The lists scoreLog and legsAndSetsLogs find their rows through this relation, so its name
    // must stay the one passed to owns in declareX01.
    type.pointsTo("gameScore", &X01ScoreModel::gameScoreId, participant + "GameScoreModel")
        .property("isBust", &X01ScoreModel::isBust);
}

/// The seven parts of a statistics row, and their types.
void declareParts(EntityModels &all, Declaration &row, const std::string &rowName)
{
    using Row = X01StatsModel;
    // These names must come out the same as those built in the declare calls below: the row
    // "X01PlayerSetsStats" leads to X01PlayerSetsStatsCheckoutMinAvgMaxModel, for example.
    row.owns("roundScore", &Row::roundScore, rowName + "RoundScoreMinAvgMaxModel")
        .owns("oneDartScore", &Row::oneDartScore, rowName + "OneDartScoreMinAvgMaxModel")
        .owns("dartsPerLeg", &Row::dartsPerLeg, rowName + "DartsPerLegMinAvgMaxModel")
        .owns("checkout", &Row::checkout, rowName + "CheckoutMinAvgMaxModel")
        .owns("hitAttempts", &Row::hitAttempts, rowName + "HitAttemptsModel")
        .owns("scoreIntervals", &Row::scoreIntervals, rowName + "ScoreIntervalsModel")
        .owns("checkoutIntervals", &Row::checkoutIntervals, rowName + "CheckoutIntervalsModel");

    for (const std::string part : {"RoundScore", "OneDartScore", "DartsPerLeg", "Checkout"}) {
        declare(all, rowName + part + "MinAvgMaxModel")
            .property("min", &MinAvgMaxModel::min)
            .property("avg", &MinAvgMaxModel::avg)
            .property("max", &MinAvgMaxModel::max);
    }
    declare(all, rowName + "HitAttemptsModel")
        .property("hit", &HitAttemptsModel::hit)
        .property("attempts", &HitAttemptsModel::attempts);
    declare(all, rowName + "ScoreIntervalsModel")
        .property("s0", &ScoreIntervalsModel::s0)
        .property("s1_29", &ScoreIntervalsModel::s1_29)
        .property("s30_59", &ScoreIntervalsModel::s30_59)
        .property("s60_99", &ScoreIntervalsModel::s60_99)
        .property("s100_139", &ScoreIntervalsModel::s100_139)
        .property("s140_179", &ScoreIntervalsModel::s140_179)
        .property("s180", &ScoreIntervalsModel::s180);
    declare(all, rowName + "CheckoutIntervalsModel")
        .property("c39", &CheckoutIntervalsModel::c39)
        .property("c40_69", &CheckoutIntervalsModel::c40_69)
        .property("c70_99", &CheckoutIntervalsModel::c70_99)
        .property("c100_129", &CheckoutIntervalsModel::c100_129)
        .property("c130_169", &CheckoutIntervalsModel::c130_169)
        .property("c170", &CheckoutIntervalsModel::c170);
}

// Gives the row back for further chaining. Match, set, leg and aggregated rows all get the six
// counts from here, in one order.
Declaration &declareCounts(Declaration &row)
{
    return row.property("rounds", &X01StatsModel::rounds)
        .property("legsWon", &X01StatsModel::legsWon)
        .property("setsWon", &X01StatsModel::setsWon)
        .property("matchesWon", &X01StatsModel::matchesWon)
        .property("breakOfThrow", &X01StatsModel::breakOfThrow)
        .property("holdOfThrow", &X01StatsModel::holdOfThrow);
}

// The level is "Match", "Sets" or "Legs". It becomes part of the type name and decides which
// numbers the row stores and how it hangs on the game's statistics.
void declareStats(EntityModels &all, const std::string &participant, const std::string &level)
{
    // Computer opponents came later, and their rows got first9dartsAvg among the other figures.
    const bool isBot = participant == "X01BotPlayer";
    const std::string rowName = participant + level + "Stats";
    const std::string parent = participant + "GameStatsModel";
    Declaration row = declare(all, rowName + "Model");
    declareCounts(row);
    if (isBot)
        row.property("first9dartsAvg", &X01StatsModel::first9dartsAvg);
    row.property("date", &X01StatsModel::date);
    // The game's statistics hold their one match row directly, through matchStats, so the row's
    // own relation back has no member. Set and leg rows are many and are found by the id they
    // store.
    if (level == "Match") {
        // Computer opponents have no aggregated type, so for them this relation would name a type
        // that is never declared.
        if (!isBot)
            row.unusedRelation("aggregatedStatistics", participant + "AggStatsModel");
        row.unusedRelation("gameStatistics", parent);
    } else {
        row.property("set", &X01StatsModel::set);
        // A leg is told by set and leg together, while the row of a set stores no leg.
        if (level == "Legs")
            row.property("leg", &X01StatsModel::leg);
        row.pointsTo("gameStatistics", &X01StatsModel::gameStatisticsId, parent);
    }
    // Other types join the list while this row is still being declared, so a Declaration must stay
    // usable as the list grows.
    declareParts(all, row, rowName);
    // Moving this up to where the computer opponents' rows have it would change the order of the
    // stored properties.
    if (!isBot)
        row.retired().property("first9dartsAvg", &X01StatsModel::first9dartsAvg);
}

// The row points to a user but not to a match or participant; both uids are looked up instead. The
// members set, leg and gameStatisticsId come with the base struct and aren't declared here, so
// they aren't stored.
void declareAggStats(EntityModels &all, const std::string &participant, const char *participantUid)
{
    using Row = X01AggStatsModel;
    Declaration row = declare(all, participant + "AggStatsModel");
    // The property is called "playerUid" or "teamUid" in the store, yet both names fill the same
    // member.
    row.property("name", &Row::name).property(participantUid, &Row::participantUid).lookup();
    declareCounts(row)
        .property("date", &Row::date)
        .property("gamePoints", &Row::gamePoints)
        .property("gameUid", &Row::gameUid)
        .lookup()
        .pointsTo("user", &Row::userId, "UserModel");
    // The prefix goes without "Model", which the parts add themselves, as in
    // X01TeamAggStatsHitAttemptsModel.
    declareParts(all, row, participant + "AggStats");
    row.property("dbColor", &Row::color)
        .retired()
        .property("first9dartsAvg", &Row::first9dartsAvg)
        .property("pointsScored", &Row::pointsScored)
        .property("dartsThrown", &Row::dartsThrown)
        .property("first9PointsScored", &Row::first9PointsScored)
        .property("first9DartsThrown", &Row::first9DartsThrown)
        .property("isExcludedFromStats", &Row::isExcludedFromStats);
}

} // namespace

// Makes 111 types: the game, the settings, three participants, 30 for each of these and two
// aggregated rows with seven parts each. The 30 are the score, its three kinds of entries, the
// wins, the statistics and three rows of eight types.
void declareX01(EntityModels &all)
{
    declareGame<X01GameModel>(all, "X01");
    declareSettings(all, "X01")
        .property("points", &GameSettingsModel::points)
        .property("doubleIn", &GameSettingsModel::doubleIn)
        .property("doubleOut", &GameSettingsModel::doubleOut)
        .property("twoLegsDifference", &GameSettingsModel::twoLegsDifference)
        .property("winType", &GameSettingsModel::winType)
        .property("scoreInputType", &GameSettingsModel::scoreInputType)
        .unusedRelation("game", "X01GameModel")
        .property("isExcludedFromStats", &GameSettingsModel::isExcludedFromStats)
        .property("masterOut", &GameSettingsModel::masterOut);
    declareParticipants<X01ParticipantModel>(all, "X01", "GameStatsModel");

    for (const std::string kind : participantKinds) {
        const std::string participant = "X01" + kind;
        // A team's score and statistics once pointed to a player of it.
        const std::string player = kind == "Team" ? "X01PlayerModel" : participant + "Model";

        Declaration score = declare(all, participant + "GameScoreModel");
        if (kind == "Team")
            score.unused("checkedScoresLog", PropertyType::Integers);
        // Relations without a member stay declared because giveIds counts them: without one, the
        // index ids of all later relations would move down, in the types that follow too.
        score.unusedRelation("player", player)
            .unusedRelation("team", "X01TeamModel")
            .owns("remainingScore", &X01GameScoreModel::remainingScore,
                  participant + "RemainingScoreModel")
            .owns("legsAndSetsWins", &X01GameScoreModel::legsAndSetsWins,
                  participant + "LegsAndSetsWinsModel")
            .owns("scoreLog", &X01GameScoreModel::scoreLog, participant + "ScoreLogScoreModel",
                  "gameScore")
            .owns("legsAndSetsLogs", &X01GameScoreModel::legsAndSetsLogs,
                  participant + "LegsAndSetsLogsModel", "gameScore");
        for (const Log log : {Log::RemainingScore, Log::ScoreLog, Log::LegsAndSets})
            declareScore(all, participant, log);
        declareLegsAndSetsWins(all, participant);

        declare(all, participant + "GameStatsModel")
            .unusedRelation("player", player)
            .unusedRelation("team", "X01TeamModel")
            .owns("matchStats", &X01GameStatsModel::matchStats, participant + "MatchStatsModel")
            .owns("setsStats", &X01GameStatsModel::setsStats, participant + "SetsStatsModel",
                  "gameStatistics")
            .owns("legsStats", &X01GameStatsModel::legsStats, participant + "LegsStatsModel",
                  "gameStatistics");
        for (const char *level : {"Match", "Sets", "Legs"})
            declareStats(all, participant, level);
    }
    declareAggStats(all, "X01Player", "playerUid");
    declareAggStats(all, "X01Team", "teamUid");
}

} // namespace tarnwick
