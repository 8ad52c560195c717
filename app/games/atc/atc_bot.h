// The computer opponent of Around the Clock.
#pragma once

#include "games/bots/chance.h"

#include <QList>

namespace tarnwick
{

/// Three darts at whatever the target is: 1 for a hit, 0 for a miss.
QList<int> atcBotVisit(int level, const Chance &chance);

} // namespace tarnwick
