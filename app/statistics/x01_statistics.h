// The X01 statistics of a match while it runs. Each participant has a record for every leg, made
// from the visits of that leg; those of the sets and of the match are sums of the legs' records.
#pragma once

#include "domain/x01.h"

namespace tarnwick
{

/// The participant with the statistics of this leg made anew from its visits, and all that rests on
/// them. After a visit the one who threw needs it, before the leg's log is put away. After an undo
/// everybody does: what was counted for later legs is dropped.
IX01Participant updateX01ParticipantStatistics(IX01Participant participant, int set, int leg,
                                               VisitWins wins = {});

/// Adds the points and darts of a leg's visits, the first nine darts among them.
void countPointsAndDarts(X01Statistics &leg, const QList<X01Score> &visits);

/// Many records as one: the legs of a set, the sets of a match, the matches of a day.
X01Statistics aggregateX01Statistics(const QList<X01Statistics> &records);

/// Only what was played before this set and leg, for a match that still runs.
X01GameStatistics trimX01GameStatisticsToCompletedLegs(X01GameStatistics statistics, int set,
                                                       int leg);

} // namespace tarnwick
