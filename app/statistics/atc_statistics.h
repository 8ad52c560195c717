// The figures of Around the Clock.
#pragma once

#include "domain/atc.h"

namespace tarnwick
{

/// All statistics of a participant, or of a member of a team, from its visits and wins.
AtcGameStatistics computeAtcGameStatistics(const AtcGameScore &score,
                                           const AtcGameSettings &settings, bool isMatchWon);

} // namespace tarnwick
