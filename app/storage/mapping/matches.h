// Matches as records and as what the store keeps of them.
#pragma once

#include "storage/model/atc.h"
#include "storage/model/cricket.h"
#include "storage/model/x01.h"

#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/x01.h"

#include <array>

namespace tarnwick
{

/// Where the matches of a game type are stored, with their players, their teams and their
/// statistics rows: first those of players, then those of teams.
template <class Game>
struct StoredMatch;

template <>
struct StoredMatch<X01Game> {
    using Model = X01GameModel;
    static constexpr Box games = boxes::x01Games;
    static constexpr Box settings = boxes::x01Settings;
    static constexpr Box players = boxes::x01Players;
    static constexpr Box teams = boxes::x01Teams;
    static constexpr std::array statistics{boxes::x01PlayerAggStats, boxes::x01TeamAggStats};
};

template <>
struct StoredMatch<CricketGame> {
    using Model = CricketGameModel;
    static constexpr Box games = boxes::cricketGames;
    static constexpr Box settings = boxes::cricketSettings;
    static constexpr Box players = boxes::cricketPlayers;
    static constexpr Box teams = boxes::cricketTeams;
    static constexpr std::array statistics{boxes::cricketPlayerAggStats,
                                           boxes::cricketTeamAggStats};
};

template <>
struct StoredMatch<AtcGame> {
    using Model = AtcGameModel;
    static constexpr Box games = boxes::atcGames;
    static constexpr Box settings = boxes::atcSettings;
    static constexpr Box players = boxes::atcPlayers;
    static constexpr Box teams = boxes::atcTeams;
    /// None: its statistics are counted from the matches.
    static constexpr std::array<Box<AggStatsModel<Entity>>, 0> statistics{};
};

/// A new graph of the whole match. It has no owner yet and isn't a draft.
X01GameModel toEntity(const X01Game &game);
CricketGameModel toEntity(const CricketGame &game);
AtcGameModel toEntity(const AtcGame &game);

/// The match from its whole graph. A draft has the id 0: its user hasn't saved it yet. Throws a
/// DamagedObjectError when a text in it names nothing that is known.
X01Game toRecord(const X01GameModel &entity);
CricketGame toRecord(const CricketGameModel &entity);
AtcGame toRecord(const AtcGameModel &entity);

// A participant's figures of one match, as the statistics screens add them up.

X01AggStatsModel toStatisticsRow(const X01Statistics &figures, const X01Game &game);
CricketAggStatsModel toStatisticsRow(const CricketStatistics &figures, const CricketGame &game);
X01Statistics toRecord(const X01AggStatsModel &row);
CricketStatistics toRecord(const CricketAggStatsModel &row);
/// Around the Clock has no rows for them. Nothing else of the participant is read.
AtcStatistics matchStatisticsOf(const AtcParticipantModel &participant);

} // namespace tarnwick
