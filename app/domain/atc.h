// The records of an Around-the-Clock match.
#pragma once

#include "domain/match.h"

namespace tarnwick
{

/// One visit.
struct AtcScore {
    qint64 id = 0;
    int targetNum = 1; ///< the target when the visit began
    int hits = 0;
    int dartsUsed = 3;
    QList<int> history = {}; ///< dart by dart
    QString uid = newUid();

    bool operator==(const AtcScore &) const = default;
};

/// Where a participant stands in the match.
struct AtcGameScore {
    qint64 id = 0;
    int currentTarget = 1; ///< 1 to 20, 25 for the bull, 26 when the round is finished
    int dartsThrown = 0;
    QList<AtcScore> scoreLog = {};                ///< the visits of the leg in play, oldest first
    PerLeg<QList<AtcScore>> legsAndSetsLogs = {}; ///< the visits of the legs played before
    QString uid = newUid();
    LegsAndSetsWins legsAndSetsWins = {};

    bool operator==(const AtcGameScore &) const = default;
};

/// The statistics of one leg, one set or a whole match.
struct AtcStatistics {
    qint64 id = 0;
    int rounds = 0;
    int legsWon = 0;
    int setsWon = 0;
    int matchesWon = 0;
    int dartsThrown = 0;
    double hitRate = 0;
    QDateTime date = currentTime();
    QString uid = newUid();

    bool operator==(const AtcStatistics &) const = default;
};
using AtcGameStatistics = MatchStatistics<AtcStatistics>;

using AtcPlayer = MatchPlayer<AtcGameScore, AtcGameStatistics>;
using AtcTeam = MatchTeam<AtcGameScore, AtcGameStatistics, AtcPlayer>;
using AtcBot = MatchBot<AtcGameScore, AtcGameStatistics>;
using IAtcParticipant = std::variant<AtcPlayer, AtcTeam, AtcBot>;

struct AtcGameSettings {
    qint64 id = 0;
    int sets = 1;
    int legs = 1;
    int currentSet = 1;
    int currentLeg = 1;
    X01ScoreInputType scoreInputType = X01ScoreInputType::numbers;
    WinType winType = WinType::firstTo;
    AtcTargetMode targetMode = AtcTargetMode::doubles;
    bool oneDartPerDouble = true;
    bool isExcludedFromStats = false;
    QString uid = newUid();

    bool operator==(const AtcGameSettings &) const = default;
};

using AtcGame = Match<IAtcParticipant, AtcGameSettings>;

} // namespace tarnwick
