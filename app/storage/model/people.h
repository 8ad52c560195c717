// Stored objects that belong to no match: the settings, the user, the saved players and teams.
#pragma once

#include "domain/fresh_values.h"
#include "storage/bindings/entity_model.h"

#include <QList>

namespace tarnwick
{

struct AppSettingsModel : Entity {
    qint64 botScoringSpeedIndex = 0;
    qint64 themeModeIndex = 0;
    QString languageCode;
    qint64 themePaletteIndex = 0;
    bool showTutorial = false;
    qint64 inputPadLayoutIndex = 0; ///< a code of its own, not the place in the enumeration
};

struct UserModel : Entity {
    QString name;
    QString currentGameId; ///< always empty
};

struct PlayerModel : Entity {
    QString name;
    QStringList teamOrder; ///< for each of its teams "<uid of the team>_<place in it>"
    qint64 userId = 0;
    qint64 color = randomParticipantColor();
    QList<qint64> teamIds;
};

struct TeamModel : Entity {
    QString name;
    qint64 userId = 0;
    qint64 color = randomParticipantColor();
    QList<qint64> playerIds; ///< as the players' teamIds tell; storing a team doesn't change it
};

void declarePeople(EntityModels &all);

namespace boxes
{
inline constexpr Box<AppSettingsModel> appSettings{"AppSettingsModel"};
inline constexpr Box<UserModel> users{"UserModel"};
inline constexpr Box<PlayerModel> players{"PlayerModel"};
inline constexpr Box<TeamModel> teams{"TeamModel"};
} // namespace boxes

} // namespace tarnwick
