// A stretch of the calendar, as lists and statistics are narrowed to one.
#pragma once

#include <QDateTime>

namespace tarnwick
{

/// Both days belong to it. Without a first day it is all time.
struct DayRange {
    QDate first = {};
    QDate last = {};

    bool isAllTime() const { return first.isNull(); }
    bool contains(QDate day) const { return isAllTime() || (first <= day && day <= last); }
    bool operator==(const DayRange &) const = default;
};

/// The first moment whose date is this day. Some clocks go back by an hour to midnight: the day
/// begins at the first of its two midnights.
inline QDateTime beginningOf(QDate day)
{
    const QDateTime midnight = day.startOfDay();
    const QDateTime hourBefore = midnight.addSecs(-3600);
    return hourBefore.date() == day ? hourBefore : midnight;
}

/// From Monday to Sunday.
inline DayRange weekOf(QDate day)
{
    const QDate monday = day.addDays(Qt::Monday - day.dayOfWeek());
    return {monday, monday.addDays(6)};
}

inline DayRange monthOf(QDate day)
{
    return {{day.year(), day.month(), 1}, {day.year(), day.month(), day.daysInMonth()}};
}

inline DayRange yearOf(QDate day)
{
    return {{day.year(), 1, 1}, {day.year(), 12, 31}};
}

} // namespace tarnwick
