/*
 * Connects a Cricket match with its page. Messages of the match become signals through tell, and
 * its state becomes m_cricket through showMatch. The keys ask the flags in m_cricket before they
 * add an event to the match, so what can be done depends on the view that was made last.
 */
#include "screens/match/cricket/cricket_match_model.h"

#include "games/dart.h"

namespace tarnwick
{

void CricketMatchModel::takeMatch()
{
    MatchModelOf::takeMatch();
    if (!match())
        return;
    m_notices =
        match()->messages.subscribe([this](const CricketMessage &message) { tell(message); });
    if (isJustStarted(match()->game())) // before the page could hear of it
        Q_EMIT started();
}

void CricketMatchModel::tell(const CricketMessage &message)
{
    if (std::holds_alternative<MatchStarted>(message)) {
        Q_EMIT started();
    } else if (const auto *leg = std::get_if<LegWon>(&message)) {
        Q_EMIT legWon(leg->isSetWon);
    } else if (const auto *hit = std::get_if<CricketTargetHitNotice>(&message)) {
        // The board has rows for enabled numbers only, so a hit on another one gives -1 and no
        // signal.
        const auto row = enabledTargetNumbers(match()->game().settings).indexOf(hit->number);
        if (row >= 0)
            Q_EMIT targetHit(int(row));
    }
}

void CricketMatchModel::showMatch()
{
    CricketGameState state = match()->state();
    // Done before the views are made, since all of them read this game.
    state.game = withLastLeg(state.game);
    const MatchView shown = matchView(state);
    m_cricket = cricketView(state.game, shown.locked);
    show(shown, cricketParticipants(state.game));
    Q_EMIT cricketChanged();
}

void CricketMatchModel::enterDart(int number, int multiplier)
{
    const auto isOpen = [&](const CricketTargetView &target) {
        return target.number == number && !target.closed;
    };
    const bool exists = number != bull.number || multiplier < 3;
    // A miss needs no open target and works in a locked view too. Any other dart needs canThrow,
    // an open target and a multiplier that exists: the bull has no treble.
    const bool canEnter = number == 0 ? m_cricket.canMiss
                                      : m_cricket.canThrow && exists &&
                                            std::ranges::any_of(m_cricket.targets, isOpen);
    if (canEnter)
        match()->add(CricketDartEntered{
            cricketDart(dartLabel(number, multiplier), match()->game().settings)});
}

void CricketMatchModel::removeLastDart()
{
    if (m_cricket.canRemove)
        match()->add(CricketLastDartRemoved{});
}

void CricketMatchModel::removeAllDarts()
{
    // removeLastDart checks canRemove each time, so a visit with fewer than three darts needs no
    // count here.
    for (int dart = 0; dart < 3; ++dart)
        removeLastDart();
}

void CricketMatchModel::enterVisit()
{
    if (m_cricket.canEnter)
        match()->add(CricketVisitSubmitted{});
}

void CricketMatchModel::undoVisit()
{
    if (m_cricket.canUndo)
        match()->add(VisitUndone{});
}

QString CricketMatchModel::dartLabel(int number, int multiplier) const
{
    return tarnwick::dartLabel({number, multiplier});
}

} // namespace tarnwick
