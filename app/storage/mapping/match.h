// What the three games have in common when they are stored and read.
#pragma once

#include "games/match_rules.h"
#include "storage/mapping/matches.h"
#include "storage/mapping/members.h"
#include "storage/mapping/team_order.h"

namespace tarnwick
{

// Turns a whole match into rows and back for any game type that brings copyMembers for its own
// types. The copy functions take a ToEntity or a ToRecord, which sets the direction, so each pair
// of member and column is written once. gameToEntity spreads the single ordered list of
// participants over players, bots and teams and notes each one's place, by which gameToRecord
// joins them again. Owner and draft flag are left to the code that saves.
void copyMembers(auto copy, Is<LegsAndSetsWins> auto &wins, auto &row)
{
    copy(wins.sets, row.sets);
    copy(wins.legs, row.legs);
}

void copyStatistics(auto copy, auto &statistics, auto &row)
{
    copy(statistics.matchStats, row.matchStats);
    // The type of a set's row differs from game to game, so it is taken from the list. The
    // expression isn't evaluated, so the list may be empty.
    copy.byKey(statistics.setsStats, row.setsStats, &std::decay_t<decltype(row.setsStats[0])>::set);
    copy(statistics.legsStats, row.legsStats);
}

/// The settings that every game has.
void copyCommonSettings(auto copy, auto &settings, auto &row)
{
    copy(settings.sets, row.sets);
    copy(settings.legs, row.legs);
    copy(settings.currentSet, row.currentSet);
    copy(settings.currentLeg, row.currentLeg);
    copy(settings.scoreInputType, row.scoreInputType);
    copy(settings.winType, row.winType);
    copy(settings.isExcludedFromStats, row.isExcludedFromStats);
}

// Leaves out the id, the winner and the participants, which need different steps in each
// direction.
void copyGame(auto copy, auto &game, auto &row)
{
    copy(game.uid, row.uid);
    copy(game.currentParticipantId, row.currentParticipantId);
    copy(game.viewParticipantId, row.viewParticipantId);
    copy(game.status, row.gameStatus);
    copy(game.date, row.date);
    copy(game.settings, row.settings);
}

/// What players, teams and computer opponents have.
void copyParticipant(auto copy, auto &participant, auto &row)
{
    copy(participant.name, row.name);
    copy(participant.color, row.color);
    copy(participant.startedFirst, row.startedFirst);
    copy(participant.gameScore, row.gameScore);
    copy(participant.gameStatistics, row.gameStatistics);
}

// The row's id isn't set here. For a match that is already stored, saveGame takes it from the
// stored row with the same uid.
void addRow(auto &rows, const auto &participant, qint64 place)
{
    auto &row = rows.emplace_back();
    row.uid = participant.uid;
    row.participantOrder = place;
    copyParticipant(ToEntity(), participant, row);
}

template <class Participant>
Participant fromRow(const auto &row)
{
    Participant participant;
    participant.id = row.id;
    participant.uid = row.uid;
    copyParticipant(ToRecord(), participant, row);
    return participant;
}

template <class Game>
typename StoredMatch<Game>::Model gameToEntity(const Game &game)
{
    typename StoredMatch<Game>::Model entity;
    copyGame(ToEntity(), game, entity);
    entity.winnerParticipantId = game.winner ? uidOf(*game.winner) : QString();
    for (qint64 place = 0; place < game.participants.size(); ++place) {
        const auto &participant = game.participants.at(place).second;
        const auto *team = teamIn(participant);
        // Teams are asked for first, then bots, and whoever is left is a player.
        auto &rows = team ? entity.teams : isBot(participant) ? entity.bots : entity.players;
        std::visit([&](const auto &p) { addRow(rows, p, place); }, participant);
        auto &row = rows.back();
        // The index 2 is the bot, as in the aliases of gameToRecord. Only bots have a level.
        if (const auto *bot = std::get_if<2>(&participant))
            row.level = bot->level;
        if (!team)
            continue;
        row.currentPlayerId = team->currentPlayerId;
        for (const auto &member : team->players) {
            addRow(row.players, member, place);
            // The member was added just above, so the size less 1 is its position counted from 0.
            // All members share the team's place, which can't tell them apart.
            row.players.back().teamOrder = {teamOrderText(team->uid, row.players.size() - 1)};
        }
    }
    return entity;
}

template <class Game>
Game gameToRecord(const typename StoredMatch<Game>::Model &entity)
{
    using Participant = typename Game::Participant;
    using Player = std::variant_alternative_t<0, Participant>;
    using Team = std::variant_alternative_t<1, Participant>;
    using Bot = std::variant_alternative_t<2, Participant>;

    std::vector<std::pair<qint64, Participant>> participants;
    for (const auto &row : entity.players)
        participants.emplace_back(row.participantOrder, fromRow<Player>(row));
    for (const auto &row : entity.bots) {
        Bot bot = fromRow<Bot>(row);
        bot.level = int(row.level);
        participants.emplace_back(row.participantOrder, bot);
    }
    for (const auto &row : entity.teams) {
        Team team = fromRow<Team>(row);
        team.currentPlayerId = row.currentPlayerId;
        // Takes the team's uid because the order texts were made with it.
        for (const auto *member : inTeamOrder(row.players, row.uid))
            team.players.append(fromRow<Player>(*member));
        participants.emplace_back(row.participantOrder, team);
    }
    // The list holds players, then bots, then teams until here. A bot at place 1 and a team at
    // place 0 change places, and equal places keep their order.
    std::ranges::stable_sort(participants, {}, &std::pair<qint64, Participant>::first);

    Game game;
    copyGame(ToRecord(), game, entity);
    // saveGame and saveStatistics recognise a match that isn't kept for good by this 0.
    game.id = entity.isDraft ? 0 : entity.id;
    // Sets and legs count from 1, and saveStatistics compares with that, so a stored 0 is raised.
    game.settings.currentSet = std::max(game.settings.currentSet, 1);
    game.settings.currentLeg = std::max(game.settings.currentLeg, 1);
    for (const auto &[place, participant] : participants)
        game.participants.insert(uidOf(participant), participant);
    // An empty or unknown uid finds no participant, and the match then has no winner.
    if (const Participant *winner = game.participants.find(entity.winnerParticipantId))
        game.winner = *winner;
    return game;
}

} // namespace tarnwick
