// The cards on which people are compared.
#pragma once

#include "domain/day_range.h"
#include "screens/statistics/compared.h"
#include "screens/statistics/stats_card.h"
#include "screens/statistics/x01_metrics.h"

namespace tarnwick
{

/// What is to be seen of everybody.
struct ComparisonChoice {
    DayRange days = {};
    StatsGroup group = StatsGroup::overview;
    QSet<X01StatMetric> hidden = {};
};

/// In X01 the highest average comes first. The colours are those of the charts.
QList<StatsCardView> comparisonCards(const AnyCompared &people, const ComparisonChoice &choice,
                                     bool dark, const L10n &texts);

} // namespace tarnwick
