// What a match needs of the world around it. The store, the preferences and the clock stand behind
// these; a test puts its own in their place.
#pragma once

#include "domain/preference_texts.h"
#include "games/any_game.h"
#include "games/bots/chance.h"
#include "state/channel.h"

#include <QCoroTask>
#include <QCoroTimer>

#include <chrono>

namespace tarnwick
{

/// Where matches are kept. Everything may take its time, and fails with an exception.
template <class Game>
class MatchStore
{
public:
    virtual ~MatchStore() = default;

    /// Keeps a match that may go on later; there is one of each game type. One that was kept for
    /// good stays so, as it stands now.
    virtual QCoro::Task<> saveDraftGame(Game game) = 0;
    /// Keeps a match for good. Gives its id.
    virtual QCoro::Task<qint64> saveFinishedGame(Game game) = 0;
    /// Replaces the match's rows among the statistics of its players and teams, if its game type
    /// has such rows.
    virtual QCoro::Task<> saveStatistics(Game game) = 0;
};

/// What the parts of the program that deal with matches tell each other.
struct GamesChangedBus {
    Channel<AnyGame> gameSaved;
};

/// What it refers to outlives every match.
template <class Game>
struct MatchServices {
    MatchStore<Game> &store;
    PreferenceTexts &preferences;
    GamesChangedBus &gamesChanged;
    std::function<BotScoringAnimationSpeed()> botSpeed; ///< as the settings have it at the moment
    Chance chance = randomChance();
    std::function<QCoro::Task<>(std::chrono::milliseconds)> wait =
        [](std::chrono::milliseconds time) { return QCoro::sleepFor(time); };
};

} // namespace tarnwick
