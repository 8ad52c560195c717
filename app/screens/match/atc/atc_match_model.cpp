/*
 * Puts an Around-the-Clock match on a page, passing its changes on to the view and the player's
 * darts to the match unless the page is locked.
 */
#include "screens/match/atc/atc_match_model.h"

namespace tarnwick
{

void AtcMatchModel::takeMatch()
{
    MatchModelOf::takeMatch();
    if (!match())
        return;
    m_wins = match()->messages.subscribe([this](const AtcMessage &message) {
        const auto *leg = std::get_if<LegWon>(&message);
        if (leg && leg->isSetWon)
            Q_EMIT setWon();
    });
}

void AtcMatchModel::showMatch()
{
    // A copy, so bringing the winner to the front changes the view alone.
    AtcGameState state = match()->state();
    if (state.game.winner) // comes to the front, whoever threw last
        state.game.currentParticipantId = uidOf(*state.game.winner);
    show(matchView(state), atcParticipants(state.game));
    AtcRoundView round = atcRound(state.game);
    if (round == m_round)
        return;
    m_round = std::move(round);
    Q_EMIT roundChanged();
}

void AtcMatchModel::throwDart(bool isHit)
{
    if (view().locked)
        return;
    if (isHit)
        match()->add(AtcDartHit{});
    else
        match()->add(AtcDartMissed{});
}

void AtcMatchModel::undoDart()
{
    if (!view().locked)
        match()->add(VisitUndone{});
}

void AtcMatchModel::undoAllDarts()
{
    // The count is taken beforehand because m_round can shrink with each undo, when showMatch
    // runs.
    for (qsizetype left = m_round.darts.size(); left > 0; --left)
        undoDart();
}

} // namespace tarnwick
