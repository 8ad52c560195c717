/*
 * Turns a preset into days: a current week, month or year ends today, a past one is taken whole.
 */
#include "screens/statistics/compared_days.h"

namespace tarnwick
{

DayRange presetDateRange(DateRangeType type, QDate today)
{
    switch (type) {
    case DateRangeType::thisWeek:
        return {weekOf(today).first, today};
    case DateRangeType::thisMonth:
        return {monthOf(today).first, today};
    case DateRangeType::thisYear:
        return {yearOf(today).first, today};
    case DateRangeType::lastWeek:
        return weekOf(today.addDays(-7));
    case DateRangeType::lastMonth:
        // addMonths() stops at the month's end, so 31 March gives the last day of February, not a
        // day in March.
        return monthOf(today.addMonths(-1));
    case DateRangeType::lastYear:
        return yearOf(today.addYears(-1));
    case DateRangeType::custom:
        break;
    }
    return {};
}

} // namespace tarnwick
