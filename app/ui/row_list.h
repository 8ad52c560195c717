// A list for QML that is handed all its rows anew after each change, and tells only what differs:
// what stays where it is isn't built again, and keeps its place, its scrolling and its animations.
#pragma once

#include <QAbstractListModel>
#include <QSet>

#include <algorithm>

namespace tarnwick
{

/// `Row` is a Q_GADGET with a `uid` of its own. Delegates get it as `row`.
template <class Row>
class RowList : public QAbstractListModel
{
public:
    using QAbstractListModel::QAbstractListModel;

    void setRows(const QList<Row> &rows)
    {
        QSet<QString> uids;
        for (const Row &row : rows)
            uids.insert(row.uid);
        for (int i = int(m_rows.size()) - 1; i >= 0; --i) {
            if (uids.contains(m_rows[i].uid))
                continue;
            beginRemoveRows({}, i, i);
            m_rows.removeAt(i);
            endRemoveRows();
        }
        for (int i = 0; i < int(rows.size()); ++i)
            put(i, rows[i]);
    }
    const QList<Row> &rows() const { return m_rows; }

    int rowCount(const QModelIndex &parent = {}) const override
    {
        return parent.isValid() ? 0 : int(m_rows.size());
    }
    QVariant data(const QModelIndex &index, int role) const override
    {
        return index.isValid() && role == Qt::UserRole ? QVariant::fromValue(m_rows[index.row()])
                                                       : QVariant();
    }
    QHash<int, QByteArray> roleNames() const override
    {
        return {{Qt::UserRole, QByteArrayLiteral("row")}};
    }

private:
    /// The places before this one are right already.
    void put(int place, const Row &row)
    {
        const auto found =
            std::ranges::find(m_rows.cbegin() + place, m_rows.cend(), row.uid, &Row::uid);
        const int before = int(found - m_rows.cbegin());
        if (found == m_rows.cend()) {
            beginInsertRows({}, place, place);
            m_rows.insert(place, row);
            endInsertRows();
            return;
        }
        if (before != place) {
            beginMoveRows({}, before, before, {}, place);
            m_rows.move(before, place);
            endMoveRows();
        }
        if (m_rows[place] != row) {
            m_rows[place] = row;
            Q_EMIT dataChanged(index(place), index(place));
        }
    }

    QList<Row> m_rows;
};

} // namespace tarnwick
