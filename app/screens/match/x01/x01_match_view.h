// What the X01 page shows beyond what all match pages do.
#pragma once

#include "games/x01/x01_game_state_holder.h"
#include "screens/match/shared/match_view.h"

namespace tarnwick
{

/// The rules that only X01 has.
struct X01RulesView {
    Q_GADGET
    Q_PROPERTY(int points MEMBER points)
    Q_PROPERTY(bool doubleIn MEMBER doubleIn)
    Q_PROPERTY(bool doubleOut MEMBER doubleOut)
    Q_PROPERTY(bool masterOut MEMBER masterOut)
    Q_PROPERTY(bool dartByDart MEMBER dartByDart)
    Q_PROPERTY(bool twoLegsDifference MEMBER twoLegsDifference)

public:
    int points = 0;
    bool doubleIn = false;
    bool doubleOut = false;
    bool masterOut = false;  ///< goes before double out
    bool dartByDart = false; ///< else visits are typed as totals
    bool twoLegsDifference = false;
};

X01RulesView x01Rules(const X01GameSettings &settings);

QList<ParticipantView> x01Participants(const X01Game &game);

} // namespace tarnwick
