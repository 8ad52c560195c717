#include "games/atc/atc_game_state_holder.h"

#include "games/atc/atc_bot.h"

namespace tarnwick
{

template class StateHolder<AtcGameState, AtcEvent>;
template class MatchStateHolder<AtcGameStateHolder, AtcGameState, AtcEvent>;

void AtcGameStateHolder::on(const AtcDartHit &)
{
    if (isPersonToThrow(game()))
        throwDart(true);
}

void AtcGameStateHolder::on(const AtcDartMissed &)
{
    if (isPersonToThrow(game()))
        throwDart(false);
}

void AtcGameStateHolder::on(const VisitUndone &e)
{
    // The computer's darts are in the log one by one. Its visit is taken back whole or not at all.
    if (!state().scoringBotName)
        MatchStateHolder::on(e);
}

QCoro::Task<> AtcGameStateHolder::throwBotVisit(std::chrono::milliseconds pause)
{
    const Turn turn = turnOf(game());
    const AtcBot &bot = std::get<AtcBot>(*currentParticipant(game()));
    const QList<int> hits = botVisit([&] { return atcBotVisit(bot.level, m_services.chance); });
    co_await waitInTurn(turn, pause);
    while (true) {
        const bool isItsTurn = co_await waitInTurn(turn, pause);
        if (!isItsTurn)
            co_return;
        // A match can have been stored and taken up again in the middle of the visit.
        const AtcScore *begun = openVisit(gameScoreOf(*currentParticipant(game())).scoreLog);
        throwDart(hits.value(begun ? begun->dartsUsed : 0));
    }
}

void AtcGameStateHolder::throwDart(bool isHit)
{
    const bool isPersons = isPersonToThrow(game());
    auto [next, wins, isVisitOver] = applyAtcDart(game(), isHit);
    changeGame(isHit ? AtcDartHit::name : AtcDartMissed::name,
               isVisitOver ? completeTurn(std::move(next), wins) : std::move(next));
    if (isPersons || isVisitOver)
        saveVisit(wins);
    postWins(messages, wins);
    if (isVisitOver)
        letBotThrow();
}

} // namespace tarnwick
