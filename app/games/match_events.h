// The events that every match takes, whatever is played. Each names its lane.
#pragma once

#include "games/match_setup.h"
#include "state/state_holder.h"

#include <functional>

namespace tarnwick
{

/// Handled at once, also while play waits for somebody.
inline constexpr Lane atOnce{.scheduling = Scheduling::AtOnce};
/// What people play: one event after the other.
inline constexpr Lane playLane{.number = 0};
/// The computer's turns. They take their time, for which nothing else has to wait.
inline constexpr Lane botLane{.number = 1};
/// Saves, in the order in which they were asked for. Play doesn't wait for them.
inline constexpr Lane saveLane{.number = 2, .outlivesClosing = true};

// Setting up

template <class Game>
struct ParticipantsAdded {
    static constexpr auto name = "ParticipantsAdded";
    static constexpr Lane lane = atOnce;
    QList<Entrant<Game>> entrants;
};

struct ParticipantRemoved {
    static constexpr auto name = "ParticipantRemoved";
    static constexpr Lane lane = atOnce;
    QString uid;
};

struct ParticipantsReordered {
    static constexpr auto name = "ParticipantsReordered";
    static constexpr Lane lane = atOnce;
    QStringList uids;
};

struct TeamPlayerSelected {
    static constexpr auto name = "TeamPlayerSelected";
    static constexpr Lane lane = atOnce;
    QString teamId, playerId;
};

/// Takes the settings that the user wants new matches to start from.
struct SetupInitialised {
    static constexpr auto name = "SetupInitialised";
    static constexpr Lane lane = atOnce;
};

template <class Game>
struct SettingsChanged {
    static constexpr auto name = "SettingsChanged";
    static constexpr Lane lane = atOnce;
    typename Game::Settings settings;
};

// The course of a match

struct StartRequested {
    static constexpr auto name = "StartRequested";
    static constexpr Lane lane = atOnce;
};

/// Goes on with a stored match.
template <class Game>
struct GameLoaded {
    static constexpr auto name = "GameLoaded";
    static constexpr Lane lane = atOnce;
    Game game;
};

/// The same match again, or another one's.
template <class Game>
struct RematchRequested {
    static constexpr auto name = "RematchRequested";
    static constexpr Lane lane = atOnce;
    std::optional<Game> game;
};

struct GameStatusSet {
    static constexpr auto name = "GameStatusSet";
    static constexpr Lane lane = atOnce;
    GameStatus status = GameStatus::notStarted;
};

struct ViewedParticipantChanged {
    static constexpr auto name = "ViewedParticipantChanged";
    static constexpr Lane lane = atOnce;
    QString uid;
};

struct VisitUndone {
    static constexpr auto name = "VisitUndone";
    static constexpr Lane lane = playLane;
};

/// The computer opponent throws, if it is its turn.
struct BotTurnRequested {
    static constexpr auto name = "BotTurnRequested";
    static constexpr Lane lane = botLane;
};

// Saving

/// Saves the match for good; `done` hears once whether it worked.
struct SaveMatchRequested {
    static constexpr auto name = "SaveMatchRequested";
    static constexpr Lane lane = atOnce;
    std::function<void(bool)> done;
};

/// Offers the store again what it has refused of the match.
struct RefusedSaveRepeated {
    static constexpr auto name = "RefusedSaveRepeated";
    static constexpr Lane lane = saveLane;
};

// These come from the holder itself. They carry the match as it was when the save was asked for.

template <class Game>
struct DraftSaveRequested {
    static constexpr auto name = "DraftSaveRequested";
    static constexpr Lane lane = saveLane;
    Game game;
};

template <class Game>
struct StatisticsSaveRequested {
    static constexpr auto name = "StatisticsSaveRequested";
    static constexpr Lane lane = saveLane;
    Game game;
};

template <class Game>
struct FinalSaveRequested {
    static constexpr auto name = "FinalSaveRequested";
    static constexpr Lane lane = saveLane;
    Game game;
    std::function<void(bool)> done = {};
};

/// The events of one game type: these and its own.
template <class Game, class... Own>
using MatchEvent =
    std::variant<ParticipantsAdded<Game>, ParticipantRemoved, ParticipantsReordered,
                 TeamPlayerSelected, SetupInitialised, SettingsChanged<Game>, StartRequested,
                 GameLoaded<Game>, RematchRequested<Game>, GameStatusSet, ViewedParticipantChanged,
                 VisitUndone, BotTurnRequested, SaveMatchRequested, RefusedSaveRepeated,
                 DraftSaveRequested<Game>, StatisticsSaveRequested<Game>, FinalSaveRequested<Game>,
                 Own...>;

} // namespace tarnwick
