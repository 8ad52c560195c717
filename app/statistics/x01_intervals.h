// The ranges of points in which X01 statistics count visits and finishes.
#pragma once

#include "domain/x01.h"

namespace tarnwick
{

template <class Counters>
struct Interval {
    int Counters::*count;
    int from, to;
    const char *orMore; ///< heads the sum of this range and all above it
};

inline constexpr Interval<ScoreIntervals> scoreIntervals[] = {
    {&ScoreIntervals::s0, 0, 0, "0"},
    {&ScoreIntervals::s1_29, 1, 29, "1+"},
    {&ScoreIntervals::s30_59, 30, 59, "30+"},
    {&ScoreIntervals::s60_99, 60, 99, "60+"},
    {&ScoreIntervals::s100_139, 100, 139, "100+"},
    {&ScoreIntervals::s140_179, 140, 179, "140+"},
    {&ScoreIntervals::s180, 180, 180, "180"},
};

inline constexpr Interval<CheckoutIntervals> checkoutIntervals[] = {
    {&CheckoutIntervals::c39, 1, 39, "2+"},
    {&CheckoutIntervals::c40_69, 40, 69, "40+"},
    {&CheckoutIntervals::c70_99, 70, 99, "70+"},
    {&CheckoutIntervals::c100_129, 100, 129, "100+"},
    {&CheckoutIntervals::c130_169, 130, 169, "130+"},
    {&CheckoutIntervals::c170, 170, 170, "170"},
};

/// Rows as screens and files show them: how many visits brought so many points or more.
using CumulativeCounts = QList<std::pair<QString, int>>;

/// From "180" to "1+", and last the visits without points.
CumulativeCounts cumulativeScoreIntervals(const ScoreIntervals &visits);
/// From "170" to "2+".
CumulativeCounts cumulativeCheckoutIntervals(const CheckoutIntervals &finishes);

} // namespace tarnwick
