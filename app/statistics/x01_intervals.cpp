/*
 * Turns counts per range of points into rows of "so many or more" by summing from the highest
 * range down.
 */
#include "statistics/x01_intervals.h"

#include <ranges>

namespace tarnwick
{

template <class Counters, size_t Size>
static CumulativeCounts cumulative(const Counters &counters,
                                   const Interval<Counters> (&intervals)[Size])
{
    CumulativeCounts rows;
    int orMore = 0;
    for (const auto &interval : intervals | std::views::reverse) {
        const int count = counters.*interval.count;
        orMore += count;
        // The range from 0 shows its own count, as the sum would be that of all visits: 2 visits
        // without points and 5 with some give 2, not 7.
        rows.append({QString::fromLatin1(interval.orMore), interval.from == 0 ? count : orMore});
    }
    return rows;
}

CumulativeCounts cumulativeScoreIntervals(const ScoreIntervals &visits)
{
    return cumulative(visits, scoreIntervals);
}

CumulativeCounts cumulativeCheckoutIntervals(const CheckoutIntervals &finishes)
{
    return cumulative(finishes, checkoutIntervals);
}

} // namespace tarnwick
