// What a match needs of the world around it. The store, the preferences and the clock stand behind
// these; a test puts its own in their place.
#pragma once

#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/people.h"
#include "domain/x01.h"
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

    /// The owner of matches that nobody else claims.
    virtual QCoro::Task<User> defaultUser() = 0;
    /// Keeps a match that may go on later; a user has one of each game type.
    virtual QCoro::Task<> saveDraftGame(Game game, User user) = 0;
    /// Keeps a match for good and drops the user's drafts. Gives its id.
    virtual QCoro::Task<qint64> saveFinishedGame(Game game, User user) = 0;
    /// Replaces the match's rows among the statistics of its players and teams.
    virtual QCoro::Task<> saveStatistics(Game game, User user) = 0;
};

/// Small texts that outlast the program, each under its key.
class PreferenceTexts
{
public:
    virtual ~PreferenceTexts() = default;
    virtual QString text(const QString &key) const = 0; ///< empty without one
    virtual bool setText(const QString &key, const QString &text) = 0;
};

using AnyGame = std::variant<X01Game, CricketGame, AtcGame>;

/// What the parts of the program that deal with matches tell each other.
struct GamesChangedBus {
    Channel<AnyGame> gameSaved;
    BotScoringAnimationSpeed botSpeed =
        BotScoringAnimationSpeed::medium; ///< the settings keep it current
};

/// What it refers to outlives every match.
template <class Game>
struct MatchServices {
    MatchStore<Game> &store;
    PreferenceTexts &preferences;
    GamesChangedBus &gamesChanged;
    Chance chance = randomChance();
    std::function<QCoro::Task<>(std::chrono::milliseconds)> wait =
        [](std::chrono::milliseconds time) { return QCoro::sleepFor(time); };
};

} // namespace tarnwick
