/*
 * Answers each request with two states: one at once that keeps the drafts known so far, then one
 * with the outcome. load and discard work on the next state that handle owns, and an exception
 * from either ends up in handle, which emits the failure before it throws it on.
 */
#include "storage/unfinished_games.h"

namespace tarnwick
{

using Status = UnfinishedGamesState::Status;

QCoro::Task<> UnfinishedGamesStateHolder::handle(UnfinishedGamesEvent event)
{
    // What is known already stays until this has worked.
    UnfinishedGamesState next{.drafts = state().drafts};
    emitState(nameOf(event), next);
    std::exception_ptr error;
    try {
        if (const auto *discarded = std::get_if<UnfinishedGameDiscardRequested>(&event))
            co_await discard(discarded->type, next);
        else
            co_await load(next);
        next.status = Status::ready;
    } catch (...) {
        error = std::current_exception();
        // A load that broke off at the second game has already emptied and partly refilled next,
        // so the drafts come from the state emitted before.
        next = {.drafts = state().drafts, .status = Status::failure};
    }
    emitState(nameOf(event), next);
    if (error)
        std::rethrow_exception(error);
}

QCoro::Task<> UnfinishedGamesStateHolder::load(UnfinishedGamesState &next)
{
    // Starts from nothing, so that a game without a draft loses its entry.
    next.drafts = {};
    if (const auto draft = co_await m_x01.findDraftGame())
        next.drafts.insert(GameType::x01, *draft);
    if (const auto draft = co_await m_cricket.findDraftGame())
        next.drafts.insert(GameType::cricket, *draft);
    if (const auto draft = co_await m_aroundTheClock.findDraftGame())
        next.drafts.insert(GameType::aroundTheClock, *draft);
}

QCoro::Task<> UnfinishedGamesStateHolder::discard(GameType type, UnfinishedGamesState &next)
{
    switch (type) {
    case GameType::x01:
        co_await m_x01.removeDraftGames();
        break;
    case GameType::cricket:
        co_await m_cricket.removeDraftGames();
        break;
    case GameType::aroundTheClock:
        co_await m_aroundTheClock.removeDraftGames();
        break;
    }
    // Reached only if the removal didn't throw. The drafts of the other games stay without another
    // read.
    next.drafts.remove(type);
    next.discardedType = type;
}

} // namespace tarnwick
