// A long list of what the store has: the rows read so far, how they are searched and sorted, and
// which of them are selected. Every page with such a list shows it in a PagedListView.
#pragma once

#include "storage/page.h"

#include <QAbstractListModel>
#include <QCoroTask>
#include <QQmlParserStatus>
#include <QSet>
#include <QTimer>
#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

/// What a list does whatever its rows are. It has a role for the "uid" of a row, one for whether it
/// is "selected", and "row" for all that it shows.
class PagedList : public QAbstractListModel, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    QML_UNCREATABLE("Each kind of row has a list of its own")
    Q_PROPERTY(qint64 total READ total NOTIFY changed) ///< read or not, without damaged rows
    Q_PROPERTY(bool loading READ isLoading NOTIFY changed)
    Q_PROPERTY(bool canLoadMore READ canLoadMore NOTIFY changed)
    Q_PROPERTY(bool unreadable READ isUnreadable NOTIFY changed) ///< until the next try works
    /// The list follows a moment after the last change of these two.
    Q_PROPERTY(QString searchText READ searchText WRITE setSearchText NOTIFY changed)
    Q_PROPERTY(bool caseSensitive READ isCaseSensitive WRITE setCaseSensitive NOTIFY changed)
    Q_PROPERTY(int searchDelay MEMBER m_searchDelay)
    /// Empty for the column that the list is sorted by at first.
    Q_PROPERTY(QString sortColumn READ sortColumn WRITE setSortColumn NOTIFY changed)
    Q_PROPERTY(bool descending READ isDescending WRITE setDescending NOTIFY changed)
    Q_PROPERTY(tarnwick::DayRange days READ days WRITE setDays NOTIFY changed)
    /// The uids in the order in which they were chosen; also of rows that nobody has read yet.
    Q_PROPERTY(QStringList selected READ selected WRITE setSelected NOTIFY changed)
    Q_PROPERTY(int selectedCount READ selectedCount NOTIFY changed)
    Q_PROPERTY(bool allSelected READ isAllSelected NOTIFY changed) ///< of the rows that are read
    /// Whether a search or another order leaves the selection as it is.
    Q_PROPERTY(bool keepsSelection MEMBER m_keepsSelection)

public:
    /// `start` tells how it is searched and sorted at first.
    explicit PagedList(PageQuery start = {});

    qint64 total() const { return m_total; }
    bool isLoading() const { return m_loading; }
    bool canLoadMore() const { return m_uids.size() < m_total; }
    bool isUnreadable() const { return m_unreadable; }
    const QString &searchText() const { return m_query.searchText; }
    void setSearchText(const QString &text);
    bool isCaseSensitive() const { return m_query.caseSensitive; }
    void setCaseSensitive(bool caseSensitive);
    const QString &sortColumn() const { return m_query.sortColumn; }
    void setSortColumn(const QString &column);
    bool isDescending() const { return m_query.descending; }
    void setDescending(bool descending);
    const DayRange &days() const { return m_query.days; }
    void setDays(const DayRange &days);
    const QStringList &selected() const { return m_selected; }
    void setSelected(const QStringList &uids);
    int selectedCount() const { return int(m_selected.size()); }
    bool isAllSelected() const;

    Q_INVOKABLE void loadMore();
    /// Reads the list anew from its start.
    Q_INVOKABLE void reload();
    Q_INVOKABLE void toggle(const QString &uid);
    /// Selects all rows that are read, or none of them when all are.
    Q_INVOKABLE void toggleAll();
    /// The rows stay until the store has removed them.
    Q_INVOKABLE void removeSelected();

    // QML hands records on without looking into them.

    /// The record of a row that has been read, or nothing.
    Q_INVOKABLE virtual QVariant record(const QString &uid) const = 0;
    /// Shows a record that was just stored: in its place, or as a new row. Gives its uid.
    Q_INVOKABLE virtual QString put(const QVariant &record) = 0;
    /// The records of the selected rows that have been read.
    Q_INVOKABLE QVariantList selectedRecords() const;

    int rowCount(const QModelIndex &parent = {}) const override;
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

    void classBegin() override {}
    void componentComplete() override;

Q_SIGNALS:
    void changed();
    void added(int row);
    void removed();
    /// Something could not be read or removed. What the list shows is as it was.
    void failed();
    /// A page had rows that can't be read. The list goes on without them.
    void damaged();

protected:
    // How the list speaks to the store. The page may have gone when an answer comes: a coroutine
    // leaves the list alone after its first wait.
    virtual QCoro::Task<PageOf<QString>> readUids(PageQuery query) = 0;
    virtual QCoro::Task<> removeFromStore(QStringList uids) = 0;

    virtual QVariant rowOf(const QString &uid) const = 0;
    virtual bool comesBefore(const QString &uid, const QString &other) const = 0;
    void putRow(const QString &uid);
    /// Shows what was changed of records, here and in the store.
    void showChanges();

private:
    enum Role { Uid = Qt::UserRole, Selected, Row };

    QCoro::Task<> read(qint64 offset);
    QCoro::Task<> remove(QStringList uids);
    void take(const PageOf<QString> &page, bool isFirst);
    void removeRows(const QStringList &uids);
    void search();
    void readAgainIfLoading();
    qint64 nextOffset() const { return m_paged.size() + m_damaged; }

    PageQuery m_query;
    bool m_isComplete = false; ///< the first page is asked for once all is set
    int m_searchDelay = 400;
    QTimer m_searchTimer;
    bool m_keepsSelection = false;

    QStringList m_uids;
    /// The rows that pages brought and that have kept their place since. The next page begins
    /// behind them, whoever was added, renamed or removed meanwhile.
    QSet<QString> m_paged;
    qint64 m_damaged = 0; ///< rows of these pages that can't be read
    QStringList m_selected;
    qint64 m_total = 0;
    bool m_loading = false;
    bool m_unreadable = false;
    int m_lastRequest = 0; ///< answers to earlier ones are dropped
};

/// The list of one kind of record, which has a `uid`.
template <class Record>
class PagedListOf : public PagedList
{
public:
    using PagedList::PagedList;

    QVariant record(const QString &uid) const override
    {
        const auto found = m_records->constFind(uid);
        return found == m_records->constEnd() ? QVariant() : QVariant::fromValue(*found);
    }
    QString put(const QVariant &record) override
    {
        const auto stored = record.value<Record>();
        m_records->insert(stored.uid, stored);
        putRow(stored.uid);
        return stored.uid;
    }

protected:
    virtual QCoro::Task<PageOf<Record>> readPage(PageQuery query) = 0;
    /// What its row shows.
    virtual QVariant show(const Record &record) const = 0;
    /// Whether a new record belongs above this one. It is the last row otherwise.
    virtual bool isAbove(const Record &, const Record &) const { return false; }

    QHash<QString, Record> &records() { return *m_records; }

private:
    QCoro::Task<PageOf<QString>> readUids(PageQuery query) override
    {
        const auto records = m_records;
        const PageOf<Record> page = co_await readPage(query);
        PageOf<QString> uids{.total = page.total};
        for (const Record &record : page.rows) {
            records->insert(record.uid, record);
            uids.rows.append(record.uid);
        }
        co_return uids;
    }
    QVariant rowOf(const QString &uid) const override { return show(m_records->value(uid)); }
    bool comesBefore(const QString &uid, const QString &other) const override
    {
        return isAbove(m_records->value(uid), m_records->value(other));
    }

    /// All that were read, by their uids: a selected one may be hidden by a search.
    const std::shared_ptr<QHash<QString, Record>> m_records =
        std::make_shared<QHash<QString, Record>>();
};

} // namespace tarnwick
