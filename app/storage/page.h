// How a long list is read: piece by piece, as it is searched and sorted.
#pragma once

#include <QList>
#include <QString>

namespace tarnwick
{

/// Names are searched for a part of them and come in their order.
struct PageQuery {
    QString searchText = {}; ///< empty for all
    bool caseSensitive = false;
    bool descending = false;
    qint64 offset = 0;
    qint64 limit = 1000;
};

template <class Record>
struct PageOf {
    QList<Record> rows = {};
    qint64 total = 0; ///< of all pages, counted when this one was read
};

} // namespace tarnwick
