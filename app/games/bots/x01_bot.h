// The computer opponent of X01: plays one visit, dart by dart.
#pragma once

#include "games/bots/chance.h"
#include "games/x01/x01_rules.h"

namespace tarnwick
{

/// The visit of the participant to throw, none when that is a person. A visit that was taken back
/// leaves the cache and is thrown again if it was thrown at this same score.
std::optional<X01Score> x01BotTurn(const X01Game &game, X01BotVisitCache &undone,
                                   const Chance &chance);

} // namespace tarnwick
