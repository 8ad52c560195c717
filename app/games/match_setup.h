// Setting a match up: who takes part, in which order, and the start.
#pragma once

#include "domain/people.h"
#include "games/match_rules.h"

namespace tarnwick
{

/// Somebody from the participants list, or a ready participant such as a computer opponent.
template <class Game>
using Entrant = std::variant<Player, Team, typename Game::Participant>;

template <class Record>
Record participantOf(const Player &player)
{
    return {.id = player.id, .name = player.name, .uid = player.uid, .color = player.color};
}

template <class Record>
Record participantOf(const Team &team)
{
    using Member = typename decltype(Record::players)::value_type;
    Record record{.name = team.name, .id = team.id, .uid = team.uid, .color = team.color};
    for (const Player &player : team.players)
        record.players.append(participantOf<Member>(player));
    record.currentPlayerId = memberAfter(record, {});
    return record;
}

template <class Participant>
Participant participantOf(const std::variant<Player, Team, Participant> &entrant)
{
    if (const auto *player = std::get_if<Player>(&entrant))
        return participantOf<std::variant_alternative_t<0, Participant>>(*player);
    if (const auto *team = std::get_if<Team>(&entrant))
        return participantOf<std::variant_alternative_t<1, Participant>>(*team);
    return std::get<Participant>(entrant);
}

/// Adds them at the end of the turn order while there is room for `most`. One who takes part
/// already is replaced; so is the computer opponent, since a match has one at most.
template <class Game>
void addParticipants(Game &game, const QList<Entrant<Game>> &entrants, qsizetype most)
{
    auto &participants = game.participants;
    for (const Entrant<Game> &entrant : entrants) {
        const auto participant = participantOf(entrant);
        if (isBot(participant)) {
            const auto before = participants;
            for (const auto &[uid, other] : before) {
                if (isBot(other))
                    participants.remove(uid);
            }
        }
        if (participants.size() < most || participants.contains(uidOf(participant)))
            participants.insert(uidOf(participant), participant);
    }
}

/// Those named throw in this order; nobody else takes part any more.
template <class Game>
void orderParticipants(Game &game, const QStringList &uids)
{
    typename Game::Participants ordered;
    for (const QString &uid : uids) {
        if (const auto *participant = game.participants.find(uid))
            ordered.insert(uid, *participant);
    }
    game.participants = ordered;
}

/// The member throws next for the team, and opens the leg for it when it hasn't thrown yet.
template <class Game>
void selectTeamPlayer(Game &game, const QString &teamId, const QString &playerId,
                      TeamBeginnings &beginnings)
{
    if (!game.participants.contains(teamId))
        return;
    auto *team = teamIn(game.participants[teamId]);
    if (!team)
        return;
    if (team->gameScore.scoreLog.isEmpty()) {
        TeamBeginning beginning{.throwerId = team->currentPlayerId};
        for (auto &player : team->players) {
            if (player.startedFirst)
                beginning.openerId = player.uid;
            player.startedFirst = player.uid == playerId;
        }
        if (const Turn first = turnOf(game, teamId); !beginnings.contains(first))
            beginnings.insert(first, beginning);
    }
    team->currentPlayerId = playerId;
}

/// The match at its start: nothing scored, the first participant to throw.
template <class Game>
Game startMatch(Game game)
{
    game.settings.currentSet = game.settings.currentLeg = 1;
    forEachParticipant(game, [&](auto &participant) {
        forEachScorer(participant, [&](auto &scorer) {
            scorer.startedFirst = false;
            scorer.gameScore = {};
            scorer.gameStatistics = {};
        });
    });
    moveOpeners(game, 1, 1);
    forEachParticipant(game, [](auto &participant) {
        if (auto *team = teamIn(participant))
            beginWithOpener(*team);
    });
    GameRules<Game>::countScores(game);
    game.viewParticipantId = game.currentParticipantId;
    game.status = GameStatus::onGoing;
    game.winner.reset();
    return game;
}

/// The same people under the same settings in a match of its own, which nobody has stored yet.
template <class Game>
Game asNewMatch(Game game)
{
    game.id = game.settings.id = 0;
    game.uid = newUid();
    game.settings.uid = newUid();
    game.date = currentTime();
    forEachParticipant(game, [](auto &participant) {
        forEachScorer(participant, [](auto &scorer) { scorer.id = 0; });
    });
    return game;
}

} // namespace tarnwick
