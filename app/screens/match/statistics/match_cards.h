// What the cards of the match statistics say: a function for each game makes the figures of a
// group.
#pragma once

#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/x01.h"
#include "screens/statistics/stats_card.h"
#include "screens/statistics/x01_metrics.h"

namespace tarnwick
{

StatsContent statsContent(const X01Statistics &statistics, StatsGroup group,
                          const QSet<X01StatMetric> &hidden, const L10n &texts);
StatsContent statsContent(const CricketStatistics &statistics, StatsGroup group, const L10n &texts);
StatsContent statsContent(const AtcStatistics &statistics, StatsGroup group, const L10n &texts);

/// The name, and for a computer opponent what can be expected of its level.
QString cardTitle(const IX01Participant &participant, const L10n &texts);
QString cardTitle(const ICricketParticipant &participant, const L10n &texts);
QString cardTitle(const IAtcParticipant &participant, const L10n &texts);

} // namespace tarnwick
