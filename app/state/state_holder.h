// The base of everything that owns changing state: a match, the settings, a list.
//
// A holder takes events (small structs in a std::variant) and answers each with a coroutine that
// may emit any number of new states. Each event runs in a lane: one at a time, at once, or dropped
// while one of its lane runs. An error in a handler is reported and the lane goes on.
#pragma once

#include <QCoroTask>
#include <QObject>

#include <deque>
#include <exception>
#include <map>
#include <memory>
#include <stdexcept>
#include <variant>

namespace tarnwick
{

class StateHolderBase;

/// Sees every transition and every error of all state holders, and the errors of the lists that
/// pages show. Installed once, at start-up.
class StateObserver
{
public:
    virtual ~StateObserver() = default;
    /// The holder has a new state; `event` names what it was handling.
    virtual void transition(const StateHolderBase &holder, const char *event) = 0;
    /// `where` names the holder, or whatever else waited for an answer.
    virtual void failed(const char *where, std::exception_ptr error) = 0;

    static void install(StateObserver *observer);
    /// Tells the installed one, if any.
    static void reportFailure(const char *where, std::exception_ptr error);
};

class StateHolderBase : public QObject, public std::enable_shared_from_this<StateHolderBase>
{
    Q_OBJECT

public:
    /// The holder's name in reports, such as "X01GameStateHolder".
    virtual const char *name() const = 0;

    bool isClosed() const { return m_closed; }
    /// Ends the holder: events still waiting are dropped, handlers that wait see isClosed().
    virtual void close();

    /// Whether any holder still has events in lanes that outlive closing. The program waits for
    /// them before it ends.
    static bool isWorkLeft() { return s_lastingLanesAtWork > 0; }

Q_SIGNALS:
    void stateChanged();
    void closed();

protected:
    void reportTransition(const char *event);
    void reportFailure(std::exception_ptr error) const
    {
        StateObserver::reportFailure(name(), std::move(error));
    }

    inline static int s_lastingLanesAtWork = 0;

private:
    bool m_closed = false;
};

enum class Scheduling { OneAtATime, AtOnce, DropWhileRunning };

/// Events of a lane share its number.
struct Lane {
    int number = 0;
    Scheduling scheduling = Scheduling::OneAtATime;
    bool outlivesClosing = false; ///< events that wait in it are handled after the holder's end too

    bool operator==(const Lane &) const = default;
};

/// `Event` is a std::variant of structs that each have a `static constexpr const char *name`.
/// Holders are made with std::make_shared: a running handler keeps its holder alive.
template <class State, class Event>
class StateHolder : public StateHolderBase
{
public:
    explicit StateHolder(State initial)
        : m_state(std::move(initial))
    {
    }

    const State &state() const { return m_state; }

    void add(Event event)
    {
        if (isClosed()) {
            reportFailure(std::make_exception_ptr(
                std::logic_error(std::string(nameOf(event)) + " was added to a closed holder")));
            return;
        }
        const Lane lane = laneOf(event);
        if (lane.scheduling == Scheduling::AtOnce) {
            runOne(std::move(event));
            return;
        }
        Queue &queue = m_queues[lane.number];
        if (queue.running && lane.scheduling == Scheduling::DropWhileRunning)
            return;
        queue.events.push_back(std::move(event));
        if (!queue.running)
            drain(queue, lane.outlivesClosing);
    }

protected:
    static const char *nameOf(const Event &event)
    {
        return std::visit([](const auto &e) { return std::decay_t<decltype(e)>::name; }, event);
    }

    virtual Lane laneOf(const Event &) const { return {}; }
    virtual QCoro::Task<> handle(Event event) = 0;

    /// Replaces the state and tells the screens and the observer. Nothing happens once closed.
    void emitState(const char *event, State state)
    {
        if (isClosed())
            return;
        m_state = std::move(state);
        reportTransition(event);
    }

private:
    struct Queue {
        std::deque<Event> events;
        bool running = false;
    };

    QCoro::Task<> runOne(Event event)
    {
        const auto self = shared_from_this();
        try {
            co_await handle(std::move(event));
        } catch (...) {
            reportFailure(std::current_exception());
        }
    }

    QCoro::Task<> drain(Queue &queue, bool outlivesClosing)
    {
        const auto self = shared_from_this();
        queue.running = true;
        s_lastingLanesAtWork += outlivesClosing;
        while (!queue.events.empty() && (outlivesClosing || !isClosed())) {
            Event event = std::move(queue.events.front());
            queue.events.pop_front();
            co_await runOne(std::move(event));
        }
        queue.running = false;
        s_lastingLanesAtWork -= outlivesClosing;
    }

    State m_state;
    std::map<int, Queue> m_queues;
};

} // namespace tarnwick
