/*
 * Declares the stored types for the settings, the user and the saved players and teams, binding
 * each property name to a member. Players and teams point to their user by id, and a link joins
 * players with teams.
 */
#include "storage/model/people.h"

#include "storage/bindings/declaration.h"

namespace tarnwick
{

void declarePeople(EntityModels &all)
{
    declare(all, "AppSettingsModel")
        .property("botScoringSpeedIndex", &AppSettingsModel::botScoringSpeedIndex)
        .property("themeModeIndex", &AppSettingsModel::themeModeIndex)
        .property("languageCode", &AppSettingsModel::languageCode)
        .property("themePaletteIndex", &AppSettingsModel::themePaletteIndex)
        .retired(3)
        .property("showTutorial", &AppSettingsModel::showTutorial)
        .property("inputPadLayoutIndex", &AppSettingsModel::inputPadLayoutIndex);

    // The user has no members for these two: the ids are kept in userId on the other side.
    declare(all, "UserModel")
        .property("name", &UserModel::name)
        .property("currentGameId", &UserModel::currentGameId)
        .pointedToBy("players", "PlayerModel", "user")
        .pointedToBy("teams", "TeamModel", "user");

    declare(all, "PlayerModel")
        .property("name", &PlayerModel::name)
        .property("teamOrder", &PlayerModel::teamOrder)
        .pointsTo("user", &PlayerModel::userId, "UserModel")
        .property("dbColor", &PlayerModel::color)
        .linksTo("team", &PlayerModel::teamIds, "TeamModel", 1);

    // The link belongs to the player. This side names it "team" again, and both names must agree.
    declare(all, "TeamModel")
        .property("name", &TeamModel::name)
        .pointsTo("user", &TeamModel::userId, "UserModel")
        .property("dbColor", &TeamModel::color)
        .linkedFrom("players", &TeamModel::playerIds, "PlayerModel", "team");
}

} // namespace tarnwick
