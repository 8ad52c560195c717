// What the declarations of the three games share.
#pragma once

#include "storage/bindings/declaration.h"
#include "storage/model/match.h"

namespace tarnwick
{

/// The three kinds of participants, as the names of the stored types have them.
inline constexpr const char *participantKinds[] = {"Player", "Team", "BotPlayer"};

// Type names grow from the prefix: "X01" gives X01GameModel, X01PlayerModel and so on. The three
// lists of participants are found through the relation "game", which declareParticipants has to
// declare under that very name. Targets are given by name and may be declared later, as
// entityModels resolves relations at the end.
template <class Game>
void declareGame(EntityModels &all, const std::string &prefix)
{
    declare(all, prefix + "GameModel")
        .lookup() // by the uid
        .property("gameStatus", &Game::gameStatus)
        .property("currentParticipantId", &Game::currentParticipantId)
        .property("viewParticipantId", &Game::viewParticipantId)
        .property("winnerParticipantId", &Game::winnerParticipantId)
        .property("date", &Game::date)
        .lookup()
        .pointsTo("user", &Game::userId, "UserModel")
        .owns("settings", &Game::settings, prefix + "GameSettingsModel")
        .property("isDraft", &Game::isDraft)
        .owns("players", &Game::players, prefix + "PlayerModel", "game")
        .owns("bots", &Game::bots, prefix + "BotPlayerModel", "game")
        .owns("teams", &Game::teams, prefix + "TeamModel", "game");
}

/// The settings' first four properties, which are the same in every game.
Declaration declareSettings(EntityModels &all, const std::string &prefix);

// One struct serves the three kinds, and each type leaves out the properties that its kind doesn't
// store. gameStatistics is the end of a type name: "GameStatsModel" makes X01PlayerGameStatsModel
// for an X01 player.
template <class Participant>
void declareParticipants(EntityModels &all, const std::string &prefix,
                         const std::string &gameStatistics)
{
    // Made into std::string, so that == below compares the text and not pointers.
    for (const std::string kind : participantKinds) {
        const bool isTeam = kind == "Team";
        const bool isBot = kind == "BotPlayer";
        Declaration type = declare(all, prefix + kind + "Model");
        type.property("name", &Participant::name);
        if (isTeam)
            type.property("currentPlayerId", &Participant::currentPlayerId);
        else
            type.property("teamOrder", &Participant::teamOrder);
        type.property("startedFirst", &Participant::startedFirst)
            .property("participantOrder", &Participant::participantOrder);
        if (isBot)
            type.property("level", &Participant::level);
        type.pointsTo("game", &Participant::gameId, prefix + "GameModel");
        // A team's list of players, declared below, is found through this relation and must name
        // it the same way.
        if (!isTeam)
            type.pointsTo("team", &Participant::teamId, prefix + "TeamModel");
        type.owns("gameScore", &Participant::gameScore, prefix + kind + "GameScoreModel")
            .owns("gameStatistics", &Participant::gameStatistics, prefix + kind + gameStatistics)
            .property("dbColor", &Participant::color);
        if (prefix + kind == "X01Player")
            type.retired(2);
        if (isTeam)
            type.owns("players", &Participant::players, prefix + "PlayerModel", "team");
    }
}

// Takes prefix and kind together, such as "X01Team", not the prefix alone.
void declareLegsAndSetsWins(EntityModels &all, const std::string &participant);

} // namespace tarnwick
