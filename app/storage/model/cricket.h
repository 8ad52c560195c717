// The stored form of a Cricket match and of the statistics rows made from it.
#pragma once

#include "storage/model/match.h"

namespace tarnwick
{

/// A dart.
struct CricketScoreModel : Entity {
    qint64 number = 0;
    QString label;
    qint64 value = 0;
    std::optional<qint64> index;
    std::optional<qint64> score;
    QStringList cutthroatRecipients;
    QString playerId; ///< in a team's logs: who threw
    qint64 leg = 0;   ///< in the log of completed legs
    qint64 set = 0;
    qint64 gameScoreId = 0;
};

struct CricketGameScoreModel : Entity {
    qint64 totalScore = 0;
    Owned<LegsAndSetsWinsModel> legsAndSetsWins;
    Children<CricketScoreModel> scoreLog;
    Children<CricketScoreModel> legsAndSetsLogs;
};

/// What was thrown at one number; the first row with number 0 has the totals.
struct CricketTargetStatsModel : Entity {
    qint64 targetNumber = 0;
    qint64 score = 0;
    qint64 darts = 0;
    qint64 total = 0;
    qint64 totalToScore = 0;
    qint64 singles = 0;
    qint64 doubles = 0;
    qint64 trebles = 0;
    qint64 statisticsId = 0;
};

/// The statistics of a leg, a set or the match.
struct CricketStatisticsModel : Entity {
    qint64 rounds = 0;
    qint64 legsWon = 0;
    qint64 setsWon = 0;
    qint64 matchesWon = 0;
    QDateTime date;
    qint64 set = 0;
    qint64 leg = 0;
    qint64 gameStatisticsId = 0;
    Children<CricketTargetStatsModel> targetNumbers;
};

struct CricketGameStatisticsModel : Entity {
    Owned<CricketStatisticsModel> matchStats;
    Children<CricketStatisticsModel> setsStats;
    Children<CricketStatisticsModel> legsStats;
};

using CricketAggStatsModel = AggStatsModel<CricketStatisticsModel>;
using CricketParticipantModel = ParticipantModel<CricketGameScoreModel, CricketGameStatisticsModel>;
using CricketGameModel = GameModel<CricketParticipantModel>;

void declareCricket(EntityModels &all);

namespace boxes
{
inline constexpr Box<CricketGameModel> cricketGames{"CricketGameModel"};
inline constexpr Box<GameSettingsModel> cricketSettings{"CricketGameSettingsModel"};
inline constexpr Box<CricketParticipantModel> cricketPlayers{"CricketPlayerModel"};
inline constexpr Box<CricketParticipantModel> cricketTeams{"CricketTeamModel"};
inline constexpr Box<CricketAggStatsModel> cricketPlayerAggStats{"CricketPlayerAggStatsModel"};
inline constexpr Box<CricketAggStatsModel> cricketTeamAggStats{"CricketTeamAggStatsModel"};
} // namespace boxes

} // namespace tarnwick
