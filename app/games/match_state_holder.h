// What the holders of all three games do alike: setting up, starting, saving, the computer's turn.
//
// A game type's holder derives from this with itself as `Self` and adds a handler `on(event)` for
// each event that isn't handled here. It also has
//     static constexpr int mostParticipants
//     Channel<...> messages                     which takes MatchStarted and what else it tells
//     void matchReplaced()                      forgets what belonged to the match before
//     static Game statisticsOf(Game)            the match as its statistics are stored
#pragma once

#include "games/last_settings.h"
#include "games/match_events.h"

#include <QScopeGuard>

namespace tarnwick
{

template <class Game_>
struct MatchState {
    using Game = Game_;

    Game game;
    bool isSetupLoaded = false; ///< the settings are those that the user wants to start from
    std::optional<QString> scoringBotName; ///< while a computer opponent throws
};

/// A match has begun, from the setup or as a rematch.
struct MatchStarted {
};

template <class Self, class State, class Event>
class MatchStateHolder : public StateHolder<State, Event>
{
public:
    using Game = typename State::Game;

    explicit MatchStateHolder(MatchServices<Game> services)
        : StateHolder<State, Event>({})
        , m_services(std::move(services))
    {
    }

    const Game &game() const { return this->state().game; }

protected:
    Lane laneOf(const Event &event) const override
    {
        const auto laneOfOne = [](const auto &e) -> Lane {
            if constexpr (requires { e.lane; })
                return e.lane;
            else
                return {.scheduling = Scheduling::AtOnce};
        };
        return std::visit(laneOfOne, event);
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

    /// Emits the state as `edit` changes it.
    template <class Edit>
    void change(const char *event, Edit edit)
    {
        State next = this->state();
        edit(next);
        this->emitState(event, std::move(next));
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
        change(e.name, [&](State &next) { selectTeamPlayer(next.game, e.teamId, e.playerId); });
    }

    void on(const SettingsChanged<Game> &e)
    {
        change(e.name, [&](State &next) { next.game.settings = e.settings; });
    }

    void on(const SetupInitialised &e)
    {
        const PreferenceTexts &preferences = m_services.preferences;
        const auto last = startsFromLastSettings(preferences)
                              ? loadLastSettings<typename Game::Settings>(preferences)
                              : std::nullopt;
        change(e.name, [&](State &next) {
            next.game.settings = last.value_or(next.game.settings);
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
        replaceMatch(e.name, e.game);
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

    void letBotThrow()
    {
        if (isBotToThrow(game()))
            this->add(BotTurnRequested{});
    }

    /// Shows the computer opponent at its visit for a while. False when its turn has ended
    /// meanwhile.
    QCoro::Task<bool> showBotThrowing(std::chrono::milliseconds time)
    {
        const Turn turn = turnOf(game());
        if (time > time.zero()) {
            const auto show = [this](std::optional<QString> name) {
                change(BotTurnRequested::name, [&](State &next) { next.scoringBotName = name; });
            };
            show(nameOf(*currentParticipant(game())));
            const auto hide = qScopeGuard([&] { show(std::nullopt); });
            co_await m_services.wait(time);
        }
        co_return !this->isClosed() && isBotToThrow(game()) && turnOf(game()) == turn;
    }

    // Saving

    /// The settings with which the next setup can start. A match doesn't depend on that.
    void keepSettings()
    {
        if (!saveLastSettings(m_services.preferences, game().settings))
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

    QCoro::Task<> on(const DraftSaveRequested<Game> &e)
    {
        const User user = co_await m_services.store.defaultUser();
        if (!isDiscarded())
            co_await m_services.store.saveDraftGame(e.game, user);
    }

    QCoro::Task<> on(const StatisticsSaveRequested<Game> &e)
    {
        const User user = co_await m_services.store.defaultUser();
        if (!isDiscarded())
            co_await m_services.store.saveStatistics(Self::statisticsOf(e.game), user);
    }

    void on(const SaveMatchRequested &e)
    {
        m_savedBotTurn = isBotToThrow(game()) ? turnOf(game()) : Turn{};
        this->add(FinalSaveRequested<Game>{game(), e.user, e.done});
    }

    QCoro::Task<> on(const FinalSaveRequested<Game> &e)
    {
        try {
            Game saved = e.game;
            saved.id = co_await m_services.store.saveFinishedGame(saved, e.user);
            if (saved.id == 0)
                throw std::runtime_error("The match could not be stored");
            if (game().uid == saved.uid)
                change(e.name, [&](State &next) { next.game.id = saved.id; });
            m_services.gamesChanged.gameSaved.post(saved);
            co_await m_services.store.saveStatistics(Self::statisticsOf(saved), e.user);
        } catch (...) {
            if (!e.done)
                throw;
            e.done(false);
            co_return;
        }
        if (e.done)
            e.done(true);
    }

    MatchServices<Game> m_services;
    /// The computer's turn during which the user saved the match for good. Its visit is no reason
    /// for a draft, which would take the place of the saved match after the user has left.
    Turn m_savedBotTurn;

private:
    Self &self() { return static_cast<Self &>(*this); }

    void replaceMatch(const char *event, Game game)
    {
        State next;
        next.game = std::move(game);
        next.isSetupLoaded = this->state().isSetupLoaded;
        this->emitState(event, std::move(next));
        self().matchReplaced();
    }

    /// The user has left the match without saving it: a save still waiting would bring it back.
    bool isDiscarded() const { return game().status == GameStatus::notStarted; }
};

} // namespace tarnwick
