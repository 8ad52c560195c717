/*
 * Passes the transitions and failures of state holders to the one installed observer, if there is
 * one.
 */
#include "state/state_holder.h"

namespace tarnwick
{

static StateObserver *s_observer = nullptr;

void StateObserver::install(StateObserver *observer)
{
    s_observer = observer;
}

void StateObserver::reportFailure(const char *where, std::exception_ptr error)
{
    if (s_observer)
        s_observer->failed(where, std::move(error));
}

void StateHolderBase::close()
{
    if (m_closed)
        return;
    // Set before the signal goes out, so that a slot that calls close() again returns at once.
    m_closed = true;
    Q_EMIT closed();
}

void StateHolderBase::reportTransition(const char *event)
{
    if (s_observer)
        s_observer->transition(*this, event);
    Q_EMIT stateChanged();
}

} // namespace tarnwick
