/*
 * Gives an X01 page its input and score announcer when it takes a match, and passes the match's
 * state on to both the input and the shared page view.
 */
#include "screens/match/x01/x01_match_model.h"

namespace tarnwick
{

void X01MatchModel::takeMatch()
{
    // showMatch uses m_input unchecked, so it has to exist before that runs.
    if (const auto match = page()->holderIfAny<X01GameStateHolder>()) {
        m_input = new X01Input(match, this);
        m_announcer = std::make_unique<ScoreCallAnnouncer>(match);
    }
    MatchModelOf::takeMatch();
}

X01RulesView X01MatchModel::rules() const
{
    return match() ? x01Rules(match()->game().settings) : X01RulesView{};
}

void X01MatchModel::showMatch()
{
    X01GameState state = match()->state();
    state.game = withLastLeg(state.game);
    const MatchView shown = matchView(state);
    m_input->setProperty("locked", shown.locked);
    show(shown, x01Participants(state.game));
    Q_EMIT matchChanged();
}

} // namespace tarnwick
