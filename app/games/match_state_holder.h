// What the holders of all games do alike: setting up, starting, taking back, saving, the computer's
// turn.
//
// A game type's holder derives from this with itself as `Self` and adds a handler `on(event)` for
// each event of its own. It also has
//     static constexpr int mostParticipants
//     Channel<...> messages                     which takes MatchStarted and what else it tells
//     QCoro::Task<> throwBotVisit(pause)        plays the computer's turn, a pause for each dart
// and its game has GameRules.
#pragma once

#include "games/bots/bot_levels.h"
#include "games/last_settings.h"
#include "games/match_events.h"
#include "games/match_services.h"

#include <QScopeGuard>

#include <limits>

namespace tarnwick
{

/// For games without a limit to the participants.
inline constexpr int anyNumber = std::numeric_limits<int>::max();

template <class Game_>
struct MatchState {
    using Game = Game_;

    Game game;
    bool isSetupLoaded = false; ///< the settings are those that the user wants to start from
    std::optional<QString> scoringBotName; ///< while a computer opponent throws
};

// Messages

/// A match has begun, from the setup or as a rematch.
struct MatchStarted {
};

/// A leg was won, and the match goes on.
struct LegWon {
    bool isSetWon = false;
};

struct MatchFinished {
};

template <class Messages>
void postWins(Messages &messages, const VisitWins &wins)
{
    if (wins.match)
        messages.post(MatchFinished{});
    else if (wins.leg)
        messages.post(LegWon{wins.set});
}

template <class Self, class State, class Event>
class MatchStateHolder : public StateHolder<State, Event>
{
public:
    using Game = typename State::Game;
    using Rules = GameRules<Game>;

    explicit MatchStateHolder(MatchServices<Game> services)
        : StateHolder<State, Event>({})
        , m_services(std::move(services))
    {
    }

    const Game &game() const { return this->state().game; }

    /// Hears after each save whether the store has all of the match now.
    Channel<bool> saveEnded;

protected:
    Lane laneOf(const Event &event) const override
    {
        return std::visit([](const auto &e) { return e.lane; }, event);
    }

    QCoro::Task<> handle(Event event) override
    {
        const auto handler = [this](const auto &e) -> QCoro::Task<> {
            if constexpr (std::is_void_v<decltype(self().on(e))>)
                self().on(e);
            else
                co_await self().on(e);
            co_return;
        };
        co_await std::visit(handler, event);
    }

    /// Emits the state as `edit` changes it. With its turn the computer opponent is off the screen.
    template <class Edit>
    void change(const char *event, Edit edit)
    {
        State next = this->state();
        edit(next);
        if (!isBotToThrow(next.game))
            next.scoringBotName.reset();
        this->emitState(event, std::move(next));
    }

    void changeGame(const char *event, Game game)
    {
        change(event, [&](State &next) { next.game = std::move(game); });
    }

    // Setting up

    void on(const ParticipantsAdded<Game> &e)
    {
        change(e.name, [&](State &next) {
            addParticipants(next.game, e.entrants, Self::mostParticipants);
        });
    }

    void on(const ParticipantRemoved &e)
    {
        change(e.name, [&](State &next) { next.game.participants.remove(e.uid); });
    }

    void on(const ParticipantsReordered &e)
    {
        change(e.name, [&](State &next) { orderParticipants(next.game, e.uids); });
    }

    void on(const TeamPlayerSelected &e)
    {
        change(e.name, [&](State &next) {
            selectTeamPlayer(next.game, e.teamId, e.playerId, m_teamBeginnings);
        });
    }

    void on(const SettingsChanged<Game> &e)
    {
        change(e.name, [&](State &next) { next.game.settings = e.settings; });
    }

    void on(const SetupInitialised &e)
    {
        AnySettings settings = game().settings;
        if (startsFromLastSettings(m_services.preferences))
            loadLastSettings(m_services.preferences, Rules::lastSettingsKey, settings);
        change(e.name, [&](State &next) {
            next.game.settings = std::get<typename Game::Settings>(settings);
            next.isSetupLoaded = true;
        });
    }

    // The course of a match

    void on(const StartRequested &e)
    {
        if (game().participants.isEmpty())
            return;
        keepSettings();
        // A match that was played already stays as it is stored.
        const bool isNew = game().status == GameStatus::notStarted;
        replaceMatch(e.name, startMatch(isNew ? game() : asNewMatch(game())));
        saveDraft(game());
        self().messages.post(MatchStarted{});
        letBotThrow();
    }

    void on(const RematchRequested<Game> &e)
    {
        const Game &played = e.game ? *e.game : game();
        if (played.participants.isEmpty())
            return;
        replaceMatch(e.name, startMatch(asNewMatch(played)));
        self().messages.post(MatchStarted{});
        letBotThrow();
    }

    void on(const GameLoaded<Game> &e)
    {
        Game loaded = e.game;
        if (loaded.status == GameStatus::onGoing) {
            Rules::countScores(loaded);
            loaded.viewParticipantId.clear(); // the match goes on with the one who is to throw
        }
        replaceMatch(e.name, std::move(loaded));
        letBotThrow();
    }

    void on(const GameStatusSet &e)
    {
        Game next = game();
        next.status = e.status;
        replaceMatch(e.name, std::move(next));
    }

    void on(const ViewedParticipantChanged &e)
    {
        change(e.name, [&](State &next) { next.game.viewParticipantId = e.uid; });
    }

    void on(const VisitUndone &e)
    {
        if (game().status != GameStatus::onGoing)
            return;
        UndoOutcome<Game> outcome = undoVisit(game(), m_teamBeginnings);
        for (const auto &[turn, visit] : outcome.botVisits)
            m_undoneBotVisits.insert(turn, visit);
        changeGame(e.name, std::move(outcome.game));
        saveDraft(game());
        if (outcome.isLegReopened)
            saveStatistics();
        letBotThrow();
    }

    // The computer's turn

    void letBotThrow()
    {
        if (isBotToThrow(game()))
            this->add(BotTurnRequested{});
    }

    QCoro::Task<> on(const BotTurnRequested &e)
    {
        if (!isBotToThrow(game()))
            co_return;
        const auto show = [&](std::optional<QString> name) {
            change(e.name, [&](State &next) { next.scoringBotName = name; });
        };
        const auto pause = delayPerDart(m_services.botSpeed());
        if (pause > pause.zero())
            show(nameOf(*currentParticipant(game())));
        const auto hide = qScopeGuard([&] {
            if (this->state().scoringBotName)
                show(std::nullopt);
        });
        co_await self().throwBotVisit(pause);
    }

    /// Lets the computer opponent take its time. False when the turn has ended.
    QCoro::Task<bool> waitInTurn(Turn turn, std::chrono::milliseconds time)
    {
        const auto goesOn = [&] {
            return !this->isClosed() && isBotToThrow(game()) && turnOf(game()) == turn;
        };
        if (goesOn() && time > time.zero())
            co_await m_services.wait(time);
        co_return goesOn();
    }

    /// The visit that undo took back from this very turn, or else a new one.
    template <class Play>
    typename Rules::BotVisit botVisit(Play play) const
    {
        const auto *undone = m_undoneBotVisits.find(turnOf(game()));
        return undone ? *undone : play();
    }

    // Saving

    /// The settings with which the next setup can start. A match doesn't depend on that.
    void keepSettings()
    {
        if (!saveLastSettings(m_services.preferences, Rules::lastSettingsKey, game().settings))
            this->reportFailure(std::make_exception_ptr(
                std::runtime_error("The settings of the match could not be stored")));
    }

    /// Keeps a running match in case it isn't finished now. Of a finished one the draft before its
    /// last visit stays until the final save has worked: only a running match can be taken up.
    void saveDraft(const Game &match)
    {
        if (match.status == GameStatus::onGoing)
            this->add(DraftSaveRequested<Game>{match});
    }

    void saveStatistics() { this->add(StatisticsSaveRequested<Game>{game()}); }

    void saveVisit(const VisitWins &wins)
    {
        saveDraft(game());
        if (wins.leg)
            saveStatistics();
    }

    QCoro::Task<> on(const DraftSaveRequested<Game> &e)
    {
        if (isDiscarded())
            co_return;
        auto save = m_services.store.saveDraftGame(e.game);
        co_await watch(std::move(save), e.game, m_refusedMatch);
    }

    QCoro::Task<> on(const StatisticsSaveRequested<Game> &e)
    {
        if (isDiscarded())
            co_return;
        auto save = m_services.store.saveStatistics(statisticsOf(e.game));
        co_await watch(std::move(save), e.game, m_refusedFigures);
    }

    QCoro::Task<> on(const RefusedSaveRepeated &)
    {
        if (this->isClosed()) // by now the store may have the next match
            co_return;
        if (m_refusedMatch && m_refusedMatch->status == GameStatus::finished) {
            const FinalSaveRequested<Game> again{*m_refusedMatch};
            co_await on(again);
        } else if (m_refusedMatch) {
            const DraftSaveRequested<Game> again{*m_refusedMatch};
            co_await on(again);
        }
        if (m_refusedFigures) {
            const StatisticsSaveRequested<Game> again{*m_refusedFigures};
            co_await on(again);
        }
    }

    void on(const SaveMatchRequested &e) { this->add(FinalSaveRequested<Game>{game(), e.done}); }

    QCoro::Task<> on(const FinalSaveRequested<Game> &e)
    {
        auto save = saveForGood(e);
        const bool isSaved = co_await watch(std::move(save), e.game, m_refusedMatch);
        if (e.done)
            e.done(isSaved);
    }

    MatchServices<Game> m_services;

private:
    Self &self() { return static_cast<Self &>(*this); }

    void replaceMatch(const char *event, Game game)
    {
        State next;
        next.game = std::move(game);
        next.isSetupLoaded = this->state().isSetupLoaded;
        m_undoneBotVisits = {};
        m_teamBeginnings = {};
        m_refusedMatch = m_refusedFigures = {};
        this->emitState(event, std::move(next));
        matchReplaced();
    }
    virtual void matchReplaced() {}

    QCoro::Task<> saveForGood(const FinalSaveRequested<Game> &e)
    {
        Game saved = e.game;
        saved.id = co_await m_services.store.saveFinishedGame(saved);
        if (saved.id == 0)
            throw std::runtime_error("The match could not be stored");
        if (game().uid == saved.uid)
            change(e.name, [&](State &next) { next.game.id = saved.id; });
        m_services.gamesChanged.gameSaved.post(saved);
        co_await m_services.store.saveStatistics(statisticsOf(saved));
        m_refusedFigures = {};
    }

    /// Tells whether the save works, and keeps what the store refuses. Of failures in a row the
    /// first is reported: the others would say the same.
    QCoro::Task<bool> watch(QCoro::Task<> save, const Game &game, std::optional<Game> &refused)
    {
        const bool isFirst = !refused;
        bool isSaved = false;
        try {
            co_await save;
            isSaved = true;
            refused = {};
        } catch (...) {
            if (game.uid == this->game().uid) // else the next match is under way
                refused = game;
            if (isFirst)
                this->reportFailure(std::current_exception());
        }
        saveEnded.post(!m_refusedMatch && !m_refusedFigures);
        co_return isSaved;
    }

    /// The rows of a match that was never saved hold its finished legs.
    static Game statisticsOf(Game game)
    {
        if (game.status == GameStatus::onGoing && game.id == 0)
            Rules::dropLegInPlay(game);
        return game;
    }

    /// The user has left the match without saving it: a save still waiting would bring it back.
    bool isDiscarded() const { return game().status == GameStatus::notStarted; }

    /// What undo took back from the computer opponent. Each visit is thrown again in its own turn.
    OrderedMap<Turn, typename Rules::BotVisit> m_undoneBotVisits;
    TeamBeginnings m_teamBeginnings;

    // What the store should have by now, but has refused.
    std::optional<Game> m_refusedMatch;
    std::optional<Game> m_refusedFigures; ///< of this match, which are saved on their own
};

} // namespace tarnwick
