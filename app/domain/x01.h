// The records of an X01 match.
#pragma once

#include "domain/match.h"

namespace tarnwick
{

/// The score from which a leg starts when nobody chose another.
inline constexpr int defaultX01Points = 501;

/// A visit. The same record also carries the points left, a typed total, or a single dart: then
/// only `number` and `label` count.
struct X01Score {
    /// What a visit thrown for a team adds.
    struct TeamPart {
        QString playerId;                            ///< the uid of the member who threw
        OrderedMap<QString, int> indexByPlayer = {}; ///< its place in that member's own log

        bool operator==(const TeamPart &) const = default;
    };

    qint64 id = 0;
    int number = 0; ///< the points scored, 0 for a bust
    int dartsUsed = 3;
    int remainingScoreNum = 0; ///< the points left after the visit
    QString label = {};
    std::optional<int> dartsUsedOnDouble = 0;
    QList<int> history = {};
    bool isBust = false;
    std::optional<TeamPart> team = {};
    QString uid = newUid();

    bool operator==(const X01Score &) const = default;
};
using X01TeamScore = X01Score; ///< one with its team part

/// The darts of the visit in progress, when they are entered one by one.
struct X01ScorePerDart {
    std::optional<X01Score> dart1 = {}, dart2 = {}, dart3 = {};

    bool operator==(const X01ScorePerDart &) const = default;
};

/// Where a participant stands in the match.
struct X01GameScore {
    qint64 id = 0;
    QList<X01Score> scoreLog = {};                ///< the visits of the leg in play, oldest first
    PerLeg<QList<X01Score>> legsAndSetsLogs = {}; ///< the visits of the legs played before
    X01ScorePerDart typedScorePerDart = {};
    QList<int> checkedScoresLog = {};
    QString uid = newUid();
    X01Score remainingScore{.number = defaultX01Points};
    LegsAndSetsWins legsAndSetsWins = {};
    X01Score typedScore = {};

    bool operator==(const X01GameScore &) const = default;
};
/// A team's: its visits have their team part.
struct X01TeamGameScore : X01GameScore {
    bool operator==(const X01TeamGameScore &) const = default;
};

/// The least, mean and greatest of something; absent while nothing was measured.
struct MinAvgMax {
    qint64 id = 0;
    std::optional<double> min = {}, avg = {}, max = {};
    QString uid = newUid();

    bool operator==(const MinAvgMax &) const = default;
};

/// Darts at a double: how many hit, of how many thrown.
struct HitAttempts {
    qint64 id = 0;
    int hit = 0;
    int attempts = 0;
    QString uid = newUid();

    bool operator==(const HitAttempts &) const = default;
};

/// How many visits scored within each range.
struct ScoreIntervals {
    qint64 id = 0;
    int s0 = 0, s1_29 = 0, s30_59 = 0, s60_99 = 0, s100_139 = 0, s140_179 = 0, s180 = 0;
    QString uid = newUid();

    bool operator==(const ScoreIntervals &) const = default;
};

/// How many legs were finished from within each range.
struct CheckoutIntervals {
    qint64 id = 0;
    int c39 = 0, c40_69 = 0, c70_99 = 0, c100_129 = 0, c130_169 = 0, c170 = 0;
    QString uid = newUid();

    bool operator==(const CheckoutIntervals &) const = default;
};

/// The statistics of one leg, one set or a whole match.
struct X01Statistics {
    qint64 id = 0;
    int rounds = 0;
    int pointsScored = 0;
    int dartsThrown = 0;
    int first9PointsScored = 0;
    int first9DartsThrown = 0;
    int legsWon = 0;
    int setsWon = 0;
    int matchesWon = 0;
    int breakOfThrow = 0;
    int holdOfThrow = 0;
    QString uid = newUid();
    QDateTime date = currentTime();
    MinAvgMax roundScore = {};
    std::optional<double> first9dartsAvg = {};
    MinAvgMax oneDartScore = {};
    MinAvgMax dartsPerLeg = {};
    MinAvgMax checkout = {};
    HitAttempts hitAttempts = {};
    ScoreIntervals scoreIntervals = {};
    CheckoutIntervals checkoutIntervals = {};

    bool operator==(const X01Statistics &) const = default;
};
using X01GameStatistics = MatchStatistics<X01Statistics>;

using X01Player = MatchPlayer<X01GameScore, X01GameStatistics>;
using X01Team = MatchTeam<X01TeamGameScore, X01GameStatistics, X01Player>;
using X01Bot = MatchBot<X01GameScore, X01GameStatistics>;
using IX01Participant = std::variant<X01Player, X01Team, X01Bot>;

struct X01GameSettings {
    qint64 id = 0;
    int sets = 1;
    int legs = 5;
    int currentSet = 1;
    int currentLeg = 1;
    X01ScoreInputType scoreInputType = X01ScoreInputType::numbers;
    WinType winType = WinType::firstTo;
    bool doubleIn = false;
    bool doubleOut = true;
    bool masterOut = false;
    bool twoLegsDifference = false;
    bool isExcludedFromStats = false;
    QString uid = newUid();
    int points = defaultX01Points;

    bool operator==(const X01GameSettings &) const = default;
};

using X01Game = Match<IX01Participant, X01GameSettings>;

} // namespace tarnwick
