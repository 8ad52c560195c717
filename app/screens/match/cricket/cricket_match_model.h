// The Cricket match on a page, with its keys.
#pragma once

#include "screens/match/cricket/cricket_match_view.h"
#include "screens/match/shared/match_model.h"

namespace tarnwick
{

/// A key that can't be used does nothing, so whoever calls these methods needn't ask first.
class CricketMatchModel : public MatchModelOf<CricketGameStateHolder>
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(tarnwick::CricketView cricket READ cricket NOTIFY cricketChanged)

public:
    using MatchModelOf::MatchModelOf;

    const CricketView &cricket() const { return m_cricket; }

    /// The number is 0 for a miss; the multiplier is 2 for a double, 3 for a treble.
    Q_INVOKABLE void enterDart(int number, int multiplier);
    Q_INVOKABLE void removeLastDart();
    Q_INVOKABLE void removeAllDarts(); ///< of the visit in progress
    Q_INVOKABLE void enterVisit();
    Q_INVOKABLE void undoVisit();

    /// "D20", "Bull", "7"
    Q_INVOKABLE QString dartLabel(int number, int multiplier) const;

Q_SIGNALS:
    void cricketChanged();
    void started();
    void legWon(bool isSetWon);
    void targetHit(int row); ///< of the board

protected:
    void takeMatch() override;
    void showMatch() override;

private:
    void tell(const CricketMessage &message);

    CricketView m_cricket;
    Subscription m_notices;
};

} // namespace tarnwick
