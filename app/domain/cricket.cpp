/*
 * Fills the maps of the statistics and of the settings from one list, so both know the same
 * targets. The statistics have 0 for a miss as well: 13 entries against 12.
 */
#include "domain/cricket.h"

namespace tarnwick
{

static constexpr int cricketTargets[] = {10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 25};

OrderedMap<int, CricketTargetNumber> CricketStatistics::noDarts()
{
    OrderedMap<int, CricketTargetNumber> numbers{{0, {}}};
    for (const int target : cricketTargets)
        numbers.insert(target, {});
    return numbers;
}

OrderedMap<int, CricketTargetNumberStatus> CricketGameSettings::allTargets()
{
    OrderedMap<int, CricketTargetNumberStatus> targets;
    for (const int target : cricketTargets)
        targets.insert(target, {.enabled = true, .closed = false});
    return targets;
}

} // namespace tarnwick
