// The stored form of an X01 match and of the statistics rows made from it.
#pragma once

#include "storage/model/match.h"

namespace tarnwick
{

/// A visit, or the points left.
struct X01ScoreModel : Entity {
    qint64 number = 0;
    QString label;
    QList<int> history;
    // Empty is stored apart from 0, so "not known" and "none" stay different.
    std::optional<qint64> dartsUsedOnDouble;
    qint64 remainingScoreNum = 0;
    qint64 dartsUsed = 0;
    bool isBust = false;
    QString playerId; ///< in a team's logs: who threw
    qint64 leg = 0;   ///< in the log of completed legs
    qint64 set = 0;
    // Ties an entry to its score; the two logs below are gathered by it.
    qint64 gameScoreId = 0;
};

// The points left are a single owned object, the logs are lists. All three use X01ScoreModel but
// are stored as different types.
struct X01GameScoreModel : Entity {
    Owned<X01ScoreModel> remainingScore;
    Owned<LegsAndSetsWinsModel> legsAndSetsWins;
    Children<X01ScoreModel> scoreLog;
    Children<X01ScoreModel> legsAndSetsLogs;
};

// Serves four parts of each statistics row. A figure that is missing stays empty and can't be
// taken for a real 0.
struct MinAvgMaxModel : Entity {
    std::optional<double> min, avg, max;
};

struct HitAttemptsModel : Entity {
    qint64 hit = 0;
    qint64 attempts = 0;
};

// By the names both ends count: 59 belongs to s30_59 and 60 to s60_99.
struct ScoreIntervalsModel : Entity {
    qint64 s0 = 0, s1_29 = 0, s30_59 = 0, s60_99 = 0, s100_139 = 0, s140_179 = 0, s180 = 0;
};

struct CheckoutIntervalsModel : Entity {
    qint64 c39 = 0, c40_69 = 0, c70_99 = 0, c100_129 = 0, c130_169 = 0, c170 = 0;
};

/// The statistics of a leg, a set or the match.
struct X01StatsModel : Entity {
    qint64 rounds = 0;
    qint64 legsWon = 0;
    qint64 setsWon = 0;
    qint64 matchesWon = 0;
    qint64 breakOfThrow = 0;
    qint64 holdOfThrow = 0;
    std::optional<double> first9dartsAvg;
    QDateTime date;
    // Stored for sets and legs, and leg for legs alone; in a match row both stay 0.
    qint64 set = 0;
    qint64 leg = 0;
    qint64 gameStatisticsId = 0;
    // Each part is an object of its own, whose stored type is named after the row that owns it.
    Owned<MinAvgMaxModel> roundScore;
    Owned<MinAvgMaxModel> oneDartScore;
    Owned<MinAvgMaxModel> dartsPerLeg;
    Owned<MinAvgMaxModel> checkout;
    Owned<HitAttemptsModel> hitAttempts;
    Owned<ScoreIntervalsModel> scoreIntervals;
    Owned<CheckoutIntervalsModel> checkoutIntervals;
};

struct X01GameStatsModel : Entity {
    Owned<X01StatsModel> matchStats;
    Children<X01StatsModel> setsStats;
    Children<X01StatsModel> legsStats;
};

// Sums can be added over matches where averages can't: 180 points with 9 darts and 60 with 6 make
// 240 with 15, or 48 per three darts, not 45, the mean of 60 and 30.
struct X01AggStatsModel : AggStatsModel<X01StatsModel> {
    qint64 gamePoints = 0;
    qint64 pointsScored = 0;
    qint64 dartsThrown = 0;
    qint64 first9PointsScored = 0;
    qint64 first9DartsThrown = 0;
};

using X01ParticipantModel = ParticipantModel<X01GameScoreModel, X01GameStatsModel>;
using X01GameModel = GameModel<X01ParticipantModel>;

void declareX01(EntityModels &all);

namespace boxes
{
// Players and teams share a struct, so the name alone picks the stored type. It must be one that
// declareX01 builds.
inline constexpr Box<X01GameModel> x01Games{"X01GameModel"};
inline constexpr Box<GameSettingsModel> x01Settings{"X01GameSettingsModel"};
inline constexpr Box<X01ParticipantModel> x01Players{"X01PlayerModel"};
inline constexpr Box<X01ParticipantModel> x01Teams{"X01TeamModel"};
inline constexpr Box<X01AggStatsModel> x01PlayerAggStats{"X01PlayerAggStatsModel"};
inline constexpr Box<X01AggStatsModel> x01TeamAggStats{"X01TeamAggStatsModel"};
} // namespace boxes

} // namespace tarnwick
