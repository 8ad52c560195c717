// The computer opponent of Cricket.
#pragma once

#include "games/bots/chance.h"
#include "games/cricket/cricket_rules.h"

namespace tarnwick
{

/// Three darts of the computer opponent, which must be the one to throw; see cricketDart().
QStringList cricketBotVisit(CricketGame game, const Chance &chance);

} // namespace tarnwick
