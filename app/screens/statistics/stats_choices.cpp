/*
 * Gives each enum of the statistics pages its table of names, one specialization of enumTexts for
 * each. The names stand in the order of the enumerators in the header, so a new enumerator needs
 * its name at the same place. Each table is a static constant, which keeps the returned reference
 * valid for good.
 */
#include "screens/statistics/stats_choices.h"

namespace tarnwick
{

template <>
const EnumTexts &enumTexts<StatsScope>()
{
    static constexpr const char *texts[] = {"match", "sets", "legs"};
    static constexpr EnumTexts result{"StatsScope", texts};
    return result;
}

template <>
const EnumTexts &enumTexts<StatsParticipantScope>()
{
    static constexpr const char *texts[] = {"participants", "players"};
    static constexpr EnumTexts result{"StatsParticipantScope", texts};
    return result;
}

template <>
const EnumTexts &enumTexts<StatsGroup>()
{
    static constexpr const char *texts[] = {"overview", "score", "checkout", "wins"};
    static constexpr EnumTexts result{"StatsGroup", texts};
    return result;
}

template <>
const EnumTexts &enumTexts<DateRangeType>()
{
    static constexpr const char *texts[] = {"thisWeek",  "thisMonth", "thisYear", "lastWeek",
                                            "lastMonth", "lastYear",  "custom"};
    static constexpr EnumTexts result{"DateRangeType", texts};
    return result;
}

template <>
const EnumTexts &enumTexts<X01StatMetric>()
{
    // These names also make up the stored list of hidden metrics, see textOfHidden. After a
    // rename, hiddenOf no longer finds the old name in a stored text and the metric shows again.
    static constexpr const char *texts[] = {
        "rounds",       "gamesPlayed",    "roundScore",        "first9dartsAvg",
        "oneDartScore", "scoreIntervals", "dartsPerLeg",       "checkoutSuccess",
        "hitAttempts",  "checkoutScore",  "checkoutIntervals", "legsWon",
        "setsWon",      "matchesWon",     "breakOfThrow",      "holdOfThrow"};
    static constexpr EnumTexts result{"X01StatMetric", texts};
    return result;
}

} // namespace tarnwick
