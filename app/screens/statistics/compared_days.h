// The days of which the figures are compared, and what was played on them.
#pragma once

#include "domain/day_range.h"
#include "screens/statistics/compared.h"
#include "screens/statistics/stats_choices.h"

namespace tarnwick
{

/// The days that a preset stands for on this day, none of them still to come. A range of the user's
/// own has none.
DayRange presetDateRange(DateRangeType type, QDate today);

/// The days of the range on which somebody played, from the first on.
template <class Statistics>
QMap<QDate, QList<Statistics>> dayEntriesInRange(const Compared<Statistics> &person,
                                                 const DayRange &range)
{
    QMap<QDate, QList<Statistics>> days = person.days;
    days.removeIf([&](const auto &day) { return !range.contains(day.key()); });
    return days;
}

template <class Statistics>
QList<Statistics> matchesInRange(const Compared<Statistics> &person, const DayRange &range)
{
    QList<Statistics> matches;
    for (const QList<Statistics> &day : dayEntriesInRange(person, range))
        matches += day;
    return matches;
}

} // namespace tarnwick
