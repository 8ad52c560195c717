// What the stored matches of all three games have in common. One struct serves players, teams and
// computer opponents, and one the settings of every game: members that a type doesn't store keep
// their first value.
#pragma once

#include "domain/fresh_values.h"
#include "storage/bindings/entity_model.h"

#include <QDateTime>
#include <QList>

namespace tarnwick
{

/// A number of a Cricket match: whether it is in play.
struct CricketTargetNumberModel : Entity {
    qint64 number = 0;
    bool enabled = false;
    bool closed = false;
    qint64 settingsId = 0;
};

/// Enumerations are stored as their names.
struct GameSettingsModel : Entity {
    qint64 sets = 0;
    qint64 legs = 0;
    qint64 currentSet = 0;
    qint64 currentLeg = 0;
    QString winType;
    QString scoreInputType;
    bool isExcludedFromStats = false;
    // X01 and Cricket:
    bool doubleIn = false;
    bool doubleOut = false;
    bool twoLegsDifference = false;
    // X01:
    qint64 points = 0;
    bool masterOut = false;
    // Cricket:
    QString ruleMode;
    Children<CricketTargetNumberModel> targetNumbers;
    // Around the Clock:
    QString targetMode;
    bool oneDartPerDouble = false;
};

struct LegsAndSetsWinsModel : Entity {
    QList<int> sets;
    QStringList legs; ///< "<set>-<leg>"
};

/// Who takes part in an X01 or Cricket match.
template <class GameScore, class GameStatistics>
struct ParticipantModel : Entity {
    QString name;
    bool startedFirst = false;
    qint64 participantOrder = 0;
    qint64 gameId = 0; ///< 0 for a member of a team
    qint64 color = randomParticipantColor();
    Owned<GameScore> gameScore;
    Owned<GameStatistics> gameStatistics;
    // Players:
    QStringList teamOrder; ///< of a member: "<uid of the team>_<place in it>"
    qint64 teamId = 0;
    // Computer opponents:
    qint64 level = 0;
    // Teams:
    QString currentPlayerId;
    Children<ParticipantModel> players;
};

template <class Participant>
struct GameModel : Entity {
    QString gameStatus;
    QString currentParticipantId;
    QString viewParticipantId;
    QString winnerParticipantId; ///< empty while nobody has won
    QDateTime date = currentTime();
    qint64 userId = 0;
    bool isDraft = false;
    Owned<GameSettingsModel> settings;
    Children<Participant> players;
    Children<Participant> bots;
    Children<Participant> teams;
};

/// One participant's figures of one match, which the statistics screens add up. They know
/// their match and participant by uid alone.
template <class Statistics>
struct AggStatsModel : Statistics {
    QString name;
    QString participantUid;
    QString gameUid;
    qint64 userId = 0;
    qint64 color = randomParticipantColor();
    bool isExcludedFromStats = false;
};

} // namespace tarnwick
