// The X01 match on a page, with everything that a thrower types there.
#pragma once

#include "audio/score_call_announcer.h"
#include "screens/match/shared/match_model.h"
#include "screens/match/x01/x01_input.h"
#include "screens/match/x01/x01_match_view.h"

namespace tarnwick
{

class X01MatchModel : public MatchModelOf<X01GameStateHolder>
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(tarnwick::X01Input *input READ input NOTIFY pageChanged)
    Q_PROPERTY(tarnwick::X01RulesView rules READ rules NOTIFY matchChanged)

public:
    using MatchModelOf::MatchModelOf;

    /// Who is on view stays there.
    void viewParticipant(const QString &uid) override
    {
        match()->add(ViewedParticipantChanged{uid});
    }

    X01Input *input() const { return m_input; }
    X01RulesView rules() const;

Q_SIGNALS:
    void matchChanged();

protected:
    void takeMatch() override;
    void showMatch() override;

private:
    X01Input *m_input = nullptr;
    std::unique_ptr<ScoreCallAnnouncer> m_announcer;
};

} // namespace tarnwick
