/*
 * Runs PagedListOf against a Shelf in memory, to check its paging, searching, selecting and
 * removing. ShelfList answers through coroutines that sleep first, so a test changes something and
 * then waits in the event loop for the outcome. Setting isBroken or damaged on the shelf makes
 * later answers fail or leave rows out. The shelf is declared before the list in each test,
 * because an answer still under way uses it even after the list is destroyed.
 */
#include "domain/people.h"
#include "ui/paged_list.h"

#include <QCoroTimer>
#include <QSignalSpy>
#include <QTest>

#include <algorithm>

using namespace tarnwick;
using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace
{

/// What is stored, in the order of names.
struct Shelf {
    explicit Shelf(int count)
    {
        // The leading zeros make the order of names that of the numbers: m0999 comes before m1000.
        for (int i = 0; i < count; ++i)
            put(u"m%1"_s.arg(i, 4, 10, QChar(u'0')));
    }

    // Passing the uid of somebody stored renames them, as the old entry goes before the new one is
    // put in its place by name. lower_bound needs the list sorted, which this keeps.
    Player put(const QString &name, const QString &uid = newUid())
    {
        players.removeIf([&](const Player &player) { return player.uid == uid; });
        const Player player{.name = name, .uid = uid};
        players.insert(std::ranges::lower_bound(players, name, {}, &Player::name), player);
        return player;
    }

    QList<Player> players;
    QSet<QString> damaged; ///< the names of those who can't be read
    bool isBroken = false;
};

class ShelfList : public PagedListOf<Player>
{
public:
    explicit ShelfList(Shelf &shelf)
        : m_shelf(shelf)
    {
        // Without QML nobody else calls this; the tests count on the first page being read without
        // a further call.
        componentComplete();
    }

    QStringList names() const
    {
        QStringList names;
        for (int row = 0; row < rowCount(); ++row)
            names.append(data(index(row), roleNames().key("row")).toString());
        return names;
    }
    QString uidAt(int row) const { return data(index(row), roleNames().key("uid")).toString(); }

protected:
    QCoro::Task<PageOf<Player>> readPage(PageQuery query) override
    {
        // Fetched before the first co_await: the list may be destroyed during the sleep, and then
        // m_shelf can't be reached through this.
        Shelf &shelf = m_shelf;
        QList<Player> found = shelf.players; // as they are when the list asks
        // A search is answered sooner than a plain read, so it can overtake one that began
        // earlier.
        co_await QCoro::sleepFor(query.searchText.isEmpty() ? 20ms : 1ms);
        if (shelf.isBroken)
            throw std::runtime_error("broken");
        found.removeIf([&](const Player &it) { return !it.name.contains(query.searchText); });
        // The total counts the damaged rows too; they are taken out of the page only afterwards,
        // so a page of 1000 with two damaged has 998 rows.
        PageOf<Player> page{found.mid(query.offset, query.limit), found.size()};
        page.rows.removeIf([&](const Player &it) { return shelf.damaged.contains(it.name); });
        co_return page;
    }
    QCoro::Task<> removeFromStore(QStringList uids) override
    {
        Shelf &shelf = m_shelf;
        co_await QCoro::sleepFor(1ms);
        if (shelf.isBroken)
            throw std::runtime_error("broken");
        shelf.players.removeIf([&](const Player &player) { return uids.contains(player.uid); });
    }
    QVariant show(const Player &player) const override { return player.name; }

private:
    Shelf &m_shelf;
};

} // namespace

class TestPagedList : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void nobodyIsSkippedOrShownTwice_data()
    {
        QTest::addColumn<std::function<void(Shelf &, ShelfList &)>>("change");
        const auto add = [](const QString &name) {
            return [=](Shelf &shelf, ShelfList &list) {
                list.put(QVariant::fromValue(shelf.put(name)));
            };
        };
        // Row 5 is m0005: z takes it from the rows already read to behind the unread ones, a to
        // the very front.
        const auto rename = [](const QString &name) {
            return [=](Shelf &shelf, ShelfList &list) {
                list.put(QVariant::fromValue(shelf.put(name, list.uidAt(5))));
            };
        };
        using Change = std::function<void(Shelf &, ShelfList &)>;
        QTest::newRow("nothing") << Change([](Shelf &, ShelfList &) {});
        QTest::newRow("added before") << Change(add(u"a"_s));
        QTest::newRow("added behind") << Change(add(u"z"_s));
        QTest::newRow("moved behind") << Change(rename(u"z"_s));
        QTest::newRow("moved before") << Change(rename(u"a"_s));
        QTest::newRow("removed") << Change([](Shelf &, ShelfList &list) {
            list.setSelected({list.uidAt(0), list.uidAt(7)});
            QSignalSpy removed(&list, &PagedList::removed);
            list.removeSelected();
            QVERIFY(removed.wait());
        });
        // The 1000 rows read go, 1500 stay, and the list has to fetch the next 1000 by itself.
        QTest::newRow("all that are read removed") << Change([](Shelf &, ShelfList &list) {
            list.toggleAll();
            list.removeSelected();
            QTRY_COMPARE(list.total(), 1500);
            QTRY_COMPARE(list.rowCount(), 1000);
        });
        QTest::newRow("added while more are read") << Change([=](Shelf &shelf, ShelfList &list) {
            list.loadMore();
            add(u"z"_s)(shelf, list);
            QTRY_VERIFY(!list.isLoading());
        });
    }
    void nobodyIsSkippedOrShownTwice()
    {
        QFETCH(std::function<void(Shelf &, ShelfList &)>, change);
        Shelf shelf(2500);
        ShelfList list(shelf);
        QTRY_COMPARE(list.rowCount(), 1000);
        change(shelf, list);
        while (list.canLoadMore()) {
            const int before = list.rowCount();
            list.loadMore();
            QTRY_VERIFY(!list.isLoading());
            // A load that brings nobody would let this loop run for ever.
            QVERIFY(list.rowCount() > before);
        }
        QStringList shown = list.names();
        // Rows may stand elsewhere than in the store; sorted, the two lists still differ if a name
        // is missing or doubled.
        shown.sort();
        QStringList stored;
        for (const Player &player : shelf.players)
            stored.append(player.name);
        QCOMPARE(shown, stored);
        QCOMPARE(list.total(), stored.size());
    }

    void damagedRowsArePassedOver()
    {
        Shelf shelf(2002);
        shelf.damaged = {u"m0003"_s, u"m0999"_s, u"m1000"_s, u"m2001"_s};
        ShelfList list(shelf);
        QSignalSpy damaged(&list, &PagedList::damaged);
        // m0000 to m0999 less two damaged; 2002 less these two leaves a total of 2000.
        QTRY_COMPARE(list.rowCount(), 998);
        QCOMPARE(list.total(), 2000);
        list.loadMore();
        // m1000 to m1999 less one, so 998 + 999; m2000 and m2001 are still to come.
        QTRY_COMPARE(list.rowCount(), 1997);
        QCOMPARE(list.names().last(), u"m1999"_s);
        QVERIFY(list.canLoadMore());
        list.loadMore();
        QTRY_COMPARE(list.rowCount(), 1998);
        QCOMPARE(list.total(), 1998);
        QVERIFY(!list.canLoadMore());
        // One signal for each page with damaged rows, not for each row.
        QCOMPARE(damaged.size(), 3);

        list.toggleAll();
        list.removeSelected();
        // The four damaged rows stay on the shelf, yet neither the total nor a reload may count
        // them.
        QTRY_COMPARE(list.total(), 0);
        QVERIFY(!list.isLoading());
        list.reload();
        QTRY_VERIFY(!list.isLoading());
        QCOMPARE(list.total(), 0);
    }

    void aSearchWaitsForTheLastLetterAndForItsOwnAnswer()
    {
        Shelf shelf(30);
        ShelfList list(shelf);
        QSignalSpy resets(&list, &PagedList::modelReset);
        list.setProperty("searchDelay", 5);
        list.setSearchText(u"m00"_s); // while the first page, which takes longer, is on its way
        list.setSearchText(u"m002"_s);
        QTRY_COMPARE(list.rowCount(), 10);
        // Long enough for the first page, read in 20 ms, to arrive after the search; its 30 rows
        // must not replace the 10.
        QTest::qWait(30);
        QCOMPARE(list.rowCount(), 10);
        QCOMPARE(resets.size(), 1);
    }

    void onlyAPickerKeepsItsSelection()
    {
        for (const bool keeps : {false, true}) {
            Shelf shelf(30);
            ShelfList list(shelf);
            QTRY_COMPARE(list.rowCount(), 30);
            list.setProperty("keepsSelection", keeps);
            list.setProperty("searchDelay", 0);
            list.toggle(list.uidAt(29));
            list.toggle(list.uidAt(3));
            list.toggle(list.uidAt(4));
            list.toggle(list.uidAt(4));
            list.setSearchText(u"m001"_s);
            QTRY_COMPARE(list.rowCount(), 10);
            QCOMPARE(list.selectedCount(), keeps ? 2 : 0);

            list.toggleAll();
            QVERIFY(list.isAllSelected());
            // The two chosen before and now hidden, m0029 and m0003, count along with the ten
            // found.
            QCOMPARE(list.selectedRecords().size(), keeps ? 12 : 10);
            list.toggleAll();
            // Whom the search hides is neither selected nor deselected.
            QCOMPARE(list.selectedRecords().size(), keeps ? 2 : 0);
            if (keeps)
                QCOMPARE(list.selectedRecords().first().value<Player>().name, u"m0029"_s);
        }
    }

    void aFailureLeavesWhatWasThere()
    {
        Shelf shelf(1200);
        ShelfList list(shelf);
        QTRY_COMPARE(list.rowCount(), 1000);
        QSignalSpy failed(&list, &PagedList::failed);
        shelf.isBroken = true;
        list.toggle(list.uidAt(2));
        list.removeSelected();
        QVERIFY(failed.wait());
        list.loadMore();
        QVERIFY(failed.wait());
        QVERIFY(list.isUnreadable());
        QCOMPARE(list.rowCount(), 1000);
        // The failed removal keeps its selection, so the one below needs no new choice.
        QCOMPARE(list.selectedCount(), 1);

        shelf.isBroken = false;
        list.loadMore();
        QTRY_COMPARE(list.rowCount(), 1200);
        QVERIFY(!list.isUnreadable());
        list.removeSelected();
        QTRY_COMPARE(list.rowCount(), 1199);
        QCOMPARE(list.selectedCount(), 0);
    }

    void anAnswerMayComeAfterTheListHasGone()
    {
        Shelf shelf(30);
        {
            ShelfList list(shelf);
            list.setSelected({shelf.players.first().uid});
            list.removeSelected();
        }
        QTRY_COMPARE(shelf.players.size(), 29);
        // Lets the first page's 20 ms run out as well, with the list already gone.
        QTest::qWait(30);
    }
};

QTEST_GUILESS_MAIN(TestPagedList)
#include "test_paged_list.moc"
