// The figures of Cricket.
#pragma once

#include "domain/cricket.h"

namespace tarnwick
{

/// Many records as one: the legs of a set, the sets of a match, the matches of a day.
CricketStatistics aggregateCricketStatistics(const QList<CricketStatistics> &records);

/// Absent before the first visit.
std::optional<double> cricketMarksPerRound(const CricketStatistics &statistics);

} // namespace tarnwick
