/*
 * Declares how an Around the Clock match is stored: its game, its settings and one type for each
 * kind of participant. The kinds share a single struct, so the loop declares the level and the
 * team's members just where they apply. Score and statistics are one JSON text each and need no
 * types of their own.
 */
#include "storage/model/atc.h"

#include "storage/model/match_declarations.h"

namespace tarnwick
{

void declareAtc(EntityModels &all)
{
    declareGame<AtcGameModel>(all, "Atc");
    declareSettings(all, "Atc")
        .property("winType", &GameSettingsModel::winType)
        .property("scoreInputType", &GameSettingsModel::scoreInputType)
        .property("targetMode", &GameSettingsModel::targetMode)
        .property("oneDartPerDouble", &GameSettingsModel::oneDartPerDouble)
        .property("isExcludedFromStats", &GameSettingsModel::isExcludedFromStats);

    // The kind "Team" gives "AtcTeamModel", the name in boxes::atcTeams, so the two must agree.
    for (const std::string kind : participantKinds) {
        Declaration type = declare(all, "Atc" + kind + "Model");
        type.property("name", &AtcParticipantModel::name)
            .property("colorValue", &AtcParticipantModel::color)
            .property("startedFirst", &AtcParticipantModel::startedFirst)
            .property("participantOrder", &AtcParticipantModel::participantOrder);
        if (kind == "BotPlayer")
            type.property("level", &AtcParticipantModel::level);
        if (kind == "Team")
            type.property("currentPlayerId", &AtcParticipantModel::currentPlayerId);
        type.property("scoreJson", &AtcParticipantModel::gameScore)
            .property("statsJson", &AtcParticipantModel::gameStatistics)
            .pointsTo("game", &AtcParticipantModel::gameId, "AtcGameModel");
        // Members are stored in the same type as single players.
        if (kind == "Team")
            type.owns("players", &AtcParticipantModel::players, "AtcPlayerModel", 2);
    }
}

} // namespace tarnwick
