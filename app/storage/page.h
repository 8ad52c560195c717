// How a long list is read: piece by piece, as it is searched and sorted.
#pragma once

#include "domain/day_range.h"

#include <QList>
#include <QString>

#include <algorithm>

namespace tarnwick
{

/// Names are searched for a part of them.
struct PageQuery {
    QString searchText = {}; ///< empty for all
    bool caseSensitive = false;
    QString sortColumn = {}; ///< empty for the one that every such list is sorted by at first
    bool descending = false;
    DayRange days = {}; ///< for what has a date
    qint64 offset = 0;
    qint64 limit = 1000;
};

template <class Record>
struct PageOf {
    QList<Record> rows = {}; ///< without those that can't be read
    qint64 total = 0;        ///< of all pages, counted when this one was read, damaged rows too

    /// How many rows of the store stand in the place of this page, damaged ones too.
    qint64 passed(const PageQuery &query) const
    {
        return std::clamp<qint64>(total - query.offset, 0, query.limit);
    }
};

} // namespace tarnwick
