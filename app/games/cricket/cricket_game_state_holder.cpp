/*
 * Takes a Cricket visit from its darts, sent by a screen or thrown by the computer, to its end.
 * The darts go into the game one by one through the rules. A submitted visit and a computer's one
 * then both pass through endVisit, which closes the visit, moves the match on, saves, posts the
 * wins and asks for the computer's next throw.
 */
#include "games/cricket/cricket_game_state_holder.h"

#include "games/cricket/cricket_bot.h"

namespace tarnwick
{

template class StateHolder<CricketGameState, CricketEvent>;
template class MatchStateHolder<CricketGameStateHolder, CricketGameState, CricketEvent>;

static bool isVisitFull(const CricketGame &game)
{
    return gameScoreOf(*currentParticipant(game)).typedScore.isRoundFinished;
}

void CricketGameStateHolder::on(const CricketDartEntered &e)
{
    // The rules would ignore a fourth dart, but without this check its notice would still be
    // posted.
    if (!isPersonToThrow(game()) || isVisitFull(game()))
        return;
    changeGame(e.name, applyCricketDart(game(), e.dart));
    messages.post(CricketTargetHitNotice{e.dart.number});
}

void CricketGameStateHolder::on(const CricketLastDartRemoved &e)
{
    if (isPersonToThrow(game()))
        changeGame(e.name, removeLastCricketDart(game()));
}

void CricketGameStateHolder::on(const CricketVisitSubmitted &)
{
    if (isPersonToThrow(game()) && isVisitFull(game()))
        endVisit(game());
}

QCoro::Task<> CricketGameStateHolder::throwBotVisit(std::chrono::milliseconds pause)
{
    const QStringList darts = botVisit([&] { return cricketBotVisit(game(), m_services.chance); });
    // One for each dart, and one to look at them.
    const bool isItsTurn = co_await waitInTurn(turnOf(game()), pause * 4);
    if (!isItsTurn)
        co_return;
    // Read again after the wait, so that changes made to the game meanwhile are kept.
    CricketGame next = game();
    for (const QString &notation : darts)
        next = applyCricketDart(std::move(next), cricketDart(notation, next.settings));
    endVisit(std::move(next));
}

/// The darts of the visit in progress are complete.
void CricketGameStateHolder::endVisit(CricketGame game)
{
    auto [next, wins] = endCricketVisit(std::move(game));
    changeGame(CricketVisitSubmitted::name, completeTurn(std::move(next), wins));
    saveVisit(wins);
    postWins(messages, wins);
    letBotThrow();
}

} // namespace tarnwick
