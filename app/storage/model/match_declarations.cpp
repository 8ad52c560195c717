/*
 * Declares what the games store alike: the first four properties of the settings, handed back so
 * that each game can chain its own after them, and the type for legs and sets won.
 */
#include "storage/model/match_declarations.h"

namespace tarnwick
{

Declaration declareSettings(EntityModels &all, const std::string &prefix)
{
    return declare(all, prefix + "GameSettingsModel")
        .property("sets", &GameSettingsModel::sets)
        .property("legs", &GameSettingsModel::legs)
        .property("currentSet", &GameSettingsModel::currentSet)
        .property("currentLeg", &GameSettingsModel::currentLeg);
}

void declareLegsAndSetsWins(EntityModels &all, const std::string &participant)
{
    declare(all, participant + "LegsAndSetsWinsModel")
        .property("sets", &LegsAndSetsWinsModel::sets)
        .property("legs", &LegsAndSetsWinsModel::legs);
}

} // namespace tarnwick
