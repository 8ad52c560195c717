// How statistics round their figures, and how screens and files write them.
#pragma once

#include "domain/x01.h"

namespace tarnwick
{

/// Cuts after the second decimal: 75.378 becomes 75.37. What is a hair below the next number by
/// the error of a division counts as that number. All averages and rates pass through here.
double truncateToTwoDecimals(double value);

/// "12", "75.37"; "0" for a figure that nothing was measured for.
QString formatStatValue(std::optional<double> value);

/// The share of hits, 25 for 3/12; 0 when none were thrown.
double hitRateOf(const HitAttempts &darts);

/// "3/12"
QString formatHitAttempts(const HitAttempts &darts);

/// "25 %"
QString formatHitRatePercent(const HitAttempts &darts);

} // namespace tarnwick
