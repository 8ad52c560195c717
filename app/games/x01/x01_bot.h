// The computer opponent of X01: plays one visit, dart by dart.
#pragma once

#include "games/bots/chance.h"
#include "games/x01/x01_rules.h"

namespace tarnwick
{

/// A visit of the computer opponent, which must be the one to throw.
X01Score x01BotVisit(const X01Game &game, const Chance &chance);

} // namespace tarnwick
