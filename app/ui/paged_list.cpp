/*
 * Fills a list model page by page from a store and keeps it in step with rows put, removed or
 * selected meanwhile. Setters write into one query; a search text waits for a timer, a new order
 * or other days search at once. Each read has a number, and its answer counts only while no later
 * read has begun. The total, the paged rows and the damaged ones must change together, since the
 * next offset and whether more can be loaded come from them.
 */
#include "ui/paged_list.h"

#include "state/state_holder.h"

#include <QPointer>

#include <algorithm>

namespace tarnwick
{

static QSet<QString> setOf(const QStringList &uids)
{
    return {uids.begin(), uids.end()};
}

PagedList::PagedList(PageQuery start)
    : m_query(std::move(start))
{
    m_searchTimer.setSingleShot(true);
    connect(&m_searchTimer, &QTimer::timeout, this, &PagedList::search);
}

void PagedList::setSearchText(const QString &text)
{
    if (std::exchange(m_query.searchText, text) == text)
        return;
    // Starting a running timer begins its wait anew, so quick typing ends in one search.
    m_searchTimer.start(m_searchDelay);
    Q_EMIT changed();
}

void PagedList::setCaseSensitive(bool caseSensitive)
{
    if (std::exchange(m_query.caseSensitive, caseSensitive) == caseSensitive)
        return;
    m_searchTimer.start(m_searchDelay);
    Q_EMIT changed();
}

void PagedList::setSortColumn(const QString &column)
{
    if (std::exchange(m_query.sortColumn, column) != column)
        search();
}

void PagedList::setDescending(bool descending)
{
    if (std::exchange(m_query.descending, descending) != descending)
        search();
}

void PagedList::setDays(const DayRange &days)
{
    if (std::exchange(m_query.days, days) != days)
        search();
}

void PagedList::componentComplete()
{
    m_isComplete = true;
    reload();
}

void PagedList::search()
{
    // While QML still sets properties nothing is read and a selection stays; componentComplete()
    // then reads with the finished query.
    if (!m_isComplete)
        return;
    if (!m_keepsSelection)
        setSelected({});
    reload();
}

void PagedList::reload()
{
    read(0);
}

void PagedList::loadMore()
{
    // read() sets m_loading before its first wait, so a second call right after the first asks for
    // nothing.
    if (!m_loading)
        read(nextOffset());
}

QCoro::Task<> PagedList::read(qint64 offset)
{
    // Taken before the wait, as the list may be gone afterwards. The class name is static data and
    // outlives it.
    const QPointer<PagedList> list(this);
    const char *name = metaObject()->className();
    const int request = ++m_lastRequest;
    m_query.offset = offset;
    m_loading = true;
    Q_EMIT changed();

    std::exception_ptr error;
    PageOf<QString> page;
    try {
        page = co_await readUids(m_query);
    } catch (...) {
        error = std::current_exception();
        StateObserver::reportFailure(name, error);
    }
    // A later request has taken over m_loading and will end it, so an outdated answer leaves the
    // list untouched.
    if (!list || request != m_lastRequest)
        co_return;
    m_loading = false;
    m_unreadable = bool(error);
    if (error)
        Q_EMIT failed();
    else
        take(page, offset == 0);
    Q_EMIT changed();
}

void PagedList::take(const PageOf<QString> &page, bool isFirst)
{
    // With 50 rows passed and 48 readable, 2 are damaged: a first page with a total of 120 gives
    // m_total 118, and the next page starts at 48 + 2 = 50.
    const qint64 damagedRows = page.passed(m_query) - page.rows.size();
    m_damaged = damagedRows + (isFirst ? 0 : m_damaged);
    m_total = page.total - m_damaged;
    if (damagedRows > 0)
        Q_EMIT damaged();
    if (isFirst) {
        beginResetModel();
        m_uids = page.rows;
        m_paged = setOf(page.rows);
        endResetModel();
        return;
    }
    m_paged += setOf(page.rows);
    const QSet<QString> held = setOf(m_uids);
    QStringList fresh = page.rows;
    fresh.removeIf([&](const QString &uid) { return held.contains(uid); });
    if (fresh.isEmpty())
        return;
    // Both ends are inclusive: 48 rows held and 50 fresh ones give 48 to 97.
    beginInsertRows({}, int(m_uids.size()), int(m_uids.size() + fresh.size()) - 1);
    m_uids += fresh;
    endInsertRows();
}

void PagedList::putRow(const QString &uid)
{
    // The row may have moved in the store, so it stops counting towards the next offset. After 50
    // paged rows the next page starts at 49: it overlaps rather than skips, and take() drops rows
    // already held.
    m_paged.remove(uid);
    const int row = int(m_uids.indexOf(uid));
    if (row >= 0) {
        Q_EMIT dataChanged(index(row), index(row));
    } else {
        // Without a row to go above, the new one goes to the end. Its record must be stored by
        // now, as put() does, for the comparison.
        const auto next = std::ranges::find_if(
            m_uids, [&](const QString &other) { return comesBefore(uid, other); });
        const int place = int(next - m_uids.begin());
        beginInsertRows({}, place, place);
        m_uids.insert(place, uid);
        endInsertRows();
        ++m_total;
        Q_EMIT changed();
        Q_EMIT added(place);
    }
    readAgainIfLoading();
}

void PagedList::showChanges()
{
    if (!m_uids.isEmpty())
        Q_EMIT dataChanged(index(0), index(int(m_uids.size()) - 1), {Row});
    readAgainIfLoading();
}

/// An answer on its way may be older than what the list was just told.
void PagedList::readAgainIfLoading()
{
    // This makes the request under way outdated. The offset is worked out again because m_paged
    // may have shrunk.
    if (m_loading)
        read(m_query.offset > 0 ? nextOffset() : 0);
}

void PagedList::removeSelected()
{
    remove(m_selected);
}

QCoro::Task<> PagedList::remove(QStringList uids)
{
    const QPointer<PagedList> list(this);
    const char *name = metaObject()->className();
    try {
        co_await removeFromStore(uids);
    } catch (...) {
        StateObserver::reportFailure(name, std::current_exception());
        if (list)
            Q_EMIT failed();
        co_return;
    }
    if (!list)
        co_return;
    removeRows(uids);
    Q_EMIT removed();
}

void PagedList::removeRows(const QStringList &uids)
{
    const QSet<QString> gone = setOf(uids);
    // From the bottom up, so that a removal doesn't shift the rows still to be checked.
    for (int row = int(m_uids.size()) - 1; row >= 0; --row) {
        if (!gone.contains(m_uids[row]))
            continue;
        beginRemoveRows({}, row, row);
        m_uids.removeAt(row);
        endRemoveRows();
        --m_total;
    }
    m_paged -= gone;
    m_selected.removeIf([&](const QString &uid) { return gone.contains(uid); });
    Q_EMIT changed();
    // No row is left though the store has more: start over instead of staying empty.
    if (m_uids.isEmpty() && canLoadMore())
        reload();
    else
        readAgainIfLoading();
}

void PagedList::setSelected(const QStringList &uids)
{
    if (std::exchange(m_selected, uids) == uids)
        return;
    if (!m_uids.isEmpty())
        Q_EMIT dataChanged(index(0), index(int(m_uids.size()) - 1), {Selected});
    Q_EMIT changed();
}

bool PagedList::isAllSelected() const
{
    return !m_uids.isEmpty() && setOf(m_selected).contains(setOf(m_uids));
}

void PagedList::toggle(const QString &uid)
{
    // Changed in a copy, because setSelected() compares with m_selected and would miss a change
    // made in place.
    QStringList selected = m_selected;
    if (!selected.removeOne(uid))
        selected.append(uid);
    setSelected(selected);
}

void PagedList::toggleAll()
{
    QStringList selected = m_selected;
    if (isAllSelected()) {
        // Selected rows that a search hides stay selected.
        selected.removeIf(
            [read = setOf(m_uids)](const QString &uid) { return read.contains(uid); });
    } else {
        // New ones follow in list order: with c selected among a, b, c the result is c, a, b.
        const QSet<QString> before = setOf(m_selected);
        std::ranges::copy_if(m_uids, std::back_inserter(selected),
                             [&](const QString &uid) { return !before.contains(uid); });
    }
    setSelected(selected);
}

QVariantList PagedList::selectedRecords() const
{
    QVariantList records;
    for (const QString &uid : m_selected) {
        if (const QVariant read = record(uid); read.isValid())
            records.append(read);
    }
    return records;
}

int PagedList::rowCount(const QModelIndex &parent) const
{
    return parent.isValid() ? 0 : int(m_uids.size());
}

QVariant PagedList::data(const QModelIndex &index, int role) const
{
    if (!index.isValid())
        return {};
    const QString &uid = m_uids[index.row()];
    switch (role) {
    case Uid:
        return uid;
    case Selected:
        return m_selected.contains(uid);
    case Row:
        return rowOf(uid);
    default:
        return {};
    }
}

QHash<int, QByteArray> PagedList::roleNames() const
{
    return {{Uid, "uid"}, {Selected, "selected"}, {Row, "row"}};
}

} // namespace tarnwick
