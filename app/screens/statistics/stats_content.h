// What the cards of statistics say: a function for each game makes the figures of a group.
#pragma once

#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/x01.h"
#include "screens/statistics/stats_card.h"
#include "screens/statistics/x01_metrics.h"

namespace tarnwick
{

/// Of a match, or of a part of one.
StatsContent statsContent(const X01Statistics &statistics, StatsGroup group,
                          const QSet<X01StatMetric> &hidden, const L10n &texts);
/// A table has a line for each of the numbers, and for the darts that counted for none.
StatsContent statsContent(const CricketStatistics &statistics, StatsGroup group, QList<int> numbers,
                          const L10n &texts);
StatsContent statsContent(const AtcStatistics &statistics, StatsGroup group, const L10n &texts);

/// Of any number of matches together, with that number among the figures.
StatsContent statsContent(const QList<X01Statistics> &matches, StatsGroup group,
                          const QSet<X01StatMetric> &hidden, const L10n &texts);
StatsContent statsContent(const QList<CricketStatistics> &matches, StatsGroup group,
                          const QList<int> &numbers, const L10n &texts);
StatsContent statsContent(const QList<AtcStatistics> &matches, StatsGroup group, const L10n &texts);

} // namespace tarnwick
