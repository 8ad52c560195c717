// The stored form of an Around-the-Clock match.
#pragma once

#include "storage/model/match.h"

namespace tarnwick
{

struct AtcParticipantModel : Entity {
    QString name;
    qint64 color = 0;
    bool startedFirst = false;
    qint64 participantOrder = 0;
    // The JSON texts of their records:
    QString gameScore;
    QString gameStatistics;
    QStringList teamOrder;   ///< not stored: members come in their order
    qint64 gameId = 0;       ///< 0 for a member of a team
    qint64 level = 0;        ///< of a computer opponent
    QString currentPlayerId; ///< of a team
    Children<AtcParticipantModel> players;
};

using AtcGameModel = GameModel<AtcParticipantModel>;

void declareAtc(EntityModels &all);

namespace boxes
{
inline constexpr Box<AtcGameModel> atcGames{"AtcGameModel"};
inline constexpr Box<GameSettingsModel> atcSettings{"AtcGameSettingsModel"};
inline constexpr Box<AtcParticipantModel> atcPlayers{"AtcPlayerModel"};
inline constexpr Box<AtcParticipantModel> atcTeams{"AtcTeamModel"};
} // namespace boxes

} // namespace tarnwick
