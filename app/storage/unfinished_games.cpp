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
        next = {.drafts = state().drafts, .status = Status::failure};
    }
    emitState(nameOf(event), next);
    if (error)
        std::rethrow_exception(error);
}

QCoro::Task<> UnfinishedGamesStateHolder::load(UnfinishedGamesState &next)
{
    next.drafts = {};
    const User user = co_await m_x01.defaultUser();
    if (const auto draft = co_await m_x01.findDraftGame(user))
        next.drafts.insert(GameType::x01, *draft);
    if (const auto draft = co_await m_cricket.findDraftGame(user))
        next.drafts.insert(GameType::cricket, *draft);
    if (const auto draft = co_await m_aroundTheClock.findDraftGame(user))
        next.drafts.insert(GameType::aroundTheClock, *draft);
}

QCoro::Task<> UnfinishedGamesStateHolder::discard(GameType type, UnfinishedGamesState &next)
{
    const User user = co_await m_x01.defaultUser();
    if (type == GameType::x01)
        co_await m_x01.removeDraftGames(user);
    else if (type == GameType::cricket)
        co_await m_cricket.removeDraftGames(user);
    else
        co_await m_aroundTheClock.removeDraftGames(user);
    next.drafts.remove(type);
    next.discardedType = type;
}

} // namespace tarnwick
