// The figures of Cricket.
#pragma once

#include "domain/cricket.h"

namespace tarnwick
{

/// The participant with the statistics of this leg made anew from its score, and all that rests on
/// them. What was counted for later legs is dropped.
ICricketParticipant updateCricketParticipantStatistics(ICricketParticipant participant, int set,
                                                       int leg, const VisitWins &wins);

/// Many records as one: the legs of a set, the sets of a match, the matches of a day.
CricketStatistics aggregateCricketStatistics(const QList<CricketStatistics> &records);

/// Only what was played before this set and leg, for a match that still runs.
CricketGameStatistics trimCricketGameStatisticsToCompletedLegs(CricketGameStatistics statistics,
                                                               int set, int leg);

/// Absent before the first visit.
std::optional<double> cricketMarksPerRound(const CricketStatistics &statistics);

} // namespace tarnwick
