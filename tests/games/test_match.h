// A match for the tests of the state holders, in a world where everything can be slow and can fail.
#pragma once

#include "games/match_state_holder.h"
#include "games/question.h"

#include <QtTest>

namespace tarnwick
{

using namespace Qt::StringLiterals;

/// Waits that last until the test ends them, the oldest first.
class Waits
{
public:
    // Each waiting coroutine keeps a reference to its own element while suspended. A deque allows
    // this: adding at the back and removing at the front leave references to the other elements
    // valid, which a vector wouldn't.
    QCoro::Task<> wait()
    {
        Question<bool> &wait = m_waits.emplace_back();
        wait.open();
        co_await wait;
    }
    qsizetype count() const { return qsizetype(m_waits.size()); }
    // Needs an open wait, since front() of an empty deque is undefined. The waiter goes on within
    // this call, so a test can look at the outcome right after it. The element is closed before
    // it's removed because the waiter still refers to it.
    void endOne()
    {
        m_waits.front().close();
        m_waits.pop_front();
    }

private:
    std::deque<Question<bool>> m_waits;
};

// Serves as the holder's store, preferences and observer all at once. The bases are private, so
// tests steer the services through the public fields and don't call them.
template <class Holder>
class TestMatch : private MatchStore<typename Holder::Game>,
                  private PreferenceTexts,
                  private StateObserver
{
public:
    using Game = typename Holder::Game;
    using Person = std::variant_alternative_t<0, typename Game::Participant>;

    TestMatch() { StateObserver::install(this); }
    ~TestMatch() override
    {
        // Closes the holder first, so that the turns woken next find it closed. The loop goes on
        // until no wait is left, as an ended one may open another.
        holder->close();
        while (botWaits.count() > 0)
            botWaits.endOne();
        StateObserver::install(nullptr);
    }
    Q_DISABLE_COPY_MOVE(TestMatch)

    /// Starts a match of Ann and, unless told otherwise, Bob.
    void start(typename Game::Settings settings = {},
               typename Game::Participant second = Person{.uid = u"Bob"_s})
    {
        // Ann is at place 0 and the second participant at 1, which is what participants.at(1) in
        // the tests relies on.
        add(SettingsChanged<Game>{settings});
        add(ParticipantsAdded<Game>{{Player{.uid = u"Ann"_s}, second}});
        add(StartRequested{});
    }
    template <class Event>
    void add(Event event)
    {
        holder->add(std::move(event));
    }
    const Game &game() const { return holder->game(); }
    const auto &score(const QString &uid) const
    {
        // The uid has to be that of a participant, because what find() returns is dereferenced
        // unchecked.
        return gameScoreOf(*game().participants.find(uid));
    }

    std::deque<double> chances; ///< what the computer draws; after them it always hits
    int draws = 0;
    // Makes saves wait in saveWaits until the test ends them.
    bool isSlow = false;
    // Makes saves throw and changes of preferences fail.
    bool isBroken = false;
    qint64 finishedId = 7;
    BotScoringAnimationSpeed botSpeed = BotScoringAnimationSpeed::medium;
    Waits saveWaits, botWaits;
    QList<std::chrono::milliseconds> botTimes; ///< of all waits so far
    // Kinds of the completed saves, in step with savedGames: the same index is the same save.
    QStringList saves;
    QList<Game> savedGames;
    QHash<QString, QString> preferences;
    GamesChangedBus bus;
    int errors = 0;
    // Declared after the fields it uses, so they exist when it's made. The speed is asked for
    // through a function, so a test can still change botSpeed once the match exists.
    std::shared_ptr<Holder> holder =
        std::make_shared<Holder>(MatchServices<Game>{.store = *this,
                                                     .preferences = *this,
                                                     .gamesChanged = bus,
                                                     .botSpeed = [this] { return botSpeed; },
                                                     .chance = [this] { return draw(); },
                                                     .wait =
                                                         [this](std::chrono::milliseconds time) {
                                                             // Noted when the wait begins, so botTimes includes
                                                             // one that is still open.
                                                             botTimes.append(time);
                                                             return botWaits.wait();
                                                         }});

private:
    double draw()
    {
        ++draws;
        if (chances.empty())
            return 0;
        const double next = chances.front();
        chances.pop_front();
        return next;
    }

    QCoro::Task<> saveDraftGame(Game game) override { return save(u"draft"_s, game); }
    QCoro::Task<> saveStatistics(Game game) override { return save(u"statistics"_s, game); }
    QCoro::Task<qint64> saveFinishedGame(Game game) override
    {
        // If the save throws, the exception passes through and no id is returned.
        co_await save(u"finished"_s, game);
        co_return finishedId;
    }
    // Takes the game by value: the coroutine can be suspended for long, and a reference might
    // outlive its game.
    QCoro::Task<> save(QString kind, Game game)
    {
        if (isSlow)
            co_await saveWaits.wait();
        // Read after the wait, so a test can let a save begin and break the disk while it's under
        // way. A failed save leaves no trace in the lists.
        if (isBroken)
            throw std::runtime_error("The disk is full");
        saves.append(kind);
        savedGames.append(game);
    }

    QString text(const QString &key) const override { return preferences.value(key); }
    bool setText(const QString &key, const QString &text) override
    {
        if (!isBroken)
            preferences[key] = text;
        return !isBroken;
    }

    void transition(const StateHolderBase &, const char *) override {}
    void failed(const char *, std::exception_ptr) override { ++errors; }
};

} // namespace tarnwick
