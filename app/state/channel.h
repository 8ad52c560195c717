// A broadcast channel: what happened, told to whoever listens at that moment. Nothing is kept.
#pragma once

#include <functional>
#include <list>
#include <memory>

namespace tarnwick
{

/// Ends when it is destroyed; may outlive its channel.
using Subscription = std::shared_ptr<void>;

template <class Message>
class Channel
{
public:
    using Listener = std::function<void(const Message &)>;

    [[nodiscard]] Subscription subscribe(Listener listener)
    {
        auto entry = std::make_shared<Listener>(std::move(listener));
        m_listeners.push_back(entry);
        return entry;
    }

    /// Listeners may subscribe and unsubscribe while a message goes round.
    void post(const Message &message)
    {
        m_listeners.remove_if([](const auto &entry) { return entry.expired(); });
        const auto listeners = m_listeners;
        for (const auto &entry : listeners) {
            if (const auto listener = entry.lock())
                (*listener)(message);
        }
    }

private:
    std::list<std::weak_ptr<Listener>> m_listeners;
};

} // namespace tarnwick
