// A stretch of the calendar, as lists and statistics are narrowed to one.
#pragma once

#include <QDate>

namespace tarnwick
{

/// Both days belong to it. Without a first day it is all time.
struct DayRange {
    QDate first = {};
    QDate last = {};

    bool isAllTime() const { return first.isNull(); }
    bool operator==(const DayRange &) const = default;
};

} // namespace tarnwick
