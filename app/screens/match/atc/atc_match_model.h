// The Around-the-Clock match on a page.
#pragma once

#include "screens/match/atc/atc_match_view.h"
#include "screens/match/shared/match_model.h"

namespace tarnwick
{

class AtcMatchModel : public MatchModelOf<AtcGameStateHolder>
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(tarnwick::AtcRoundView round READ round NOTIFY roundChanged)

public:
    using MatchModelOf::MatchModelOf;

    const AtcRoundView &round() const { return m_round; }

    // While the page is locked, these do nothing.
    Q_INVOKABLE void throwDart(bool isHit);
    Q_INVOKABLE void undoDart();
    Q_INVOKABLE void undoAllDarts(); ///< of the visit in progress

Q_SIGNALS:
    void roundChanged();
    void setWon(); ///< and the match goes on

protected:
    void takeMatch() override;
    void showMatch() override;

private:
    AtcRoundView m_round;
    Subscription m_wins;
};

} // namespace tarnwick
