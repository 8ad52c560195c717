#include "shell/router.h"

#include <QSignalSpy>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

struct Event {
    static constexpr const char *name = "Event";
};

class Match : public StateHolder<int, std::variant<Event>>
{
public:
    Match()
        : StateHolder(0)
    {
    }
    const char *name() const override { return "Match"; }

protected:
    QCoro::Task<> handle(std::variant<Event>) override { co_return; }
};

QString stack(const Router &router)
{
    QStringList names;
    for (int row = 0; row < router.rowCount(); ++row)
        names << router.data(router.index(row), Qt::UserRole).value<Page *>()->name();
    return names.join(u' ');
}

} // namespace

class TestRouter : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void initTestCase()
    {
        services().addFactory<Match>([] { return std::make_shared<Match>(); });
    }

    void theWayThroughThePages()
    {
        Router router;
        QCOMPARE(stack(router), u"Root");
        QVERIFY(!router.canPop());
        router.back();
        QCOMPARE(stack(router), u"Root");

        router.push(u"NewGame"_s);
        router.go(u"X01Match"_s);
        QVERIFY(router.page()->settingsRoute().isEmpty()); // there is no match
        router.go(u"X01Match"_s, {}, std::make_shared<Match>());
        QCOMPARE(stack(router), u"Root NewGame X01 X01Match");
        router.push(router.page()->settingsRoute());
        QCOMPARE(stack(router), u"Root NewGame X01 X01Match X01MatchSettings");
        router.back();
        QCOMPARE(router.page()->name(), u"X01Match");
        router.go(u"ParticipantsAggStats"_s);
        QCOMPARE(stack(router), u"Root ParticipantsAggStats");

        QTest::ignoreMessage(QtCriticalMsg, "No page is called \"Darts\"");
        router.go(u"Darts"_s);
        QCOMPARE(stack(router), u"Root ParticipantsAggStats");
    }

    void pagesOnTheWayStayAsTheyAre()
    {
        Router router;
        router.go(u"Guides"_s);
        const Page *guides = router.page();
        router.go(u"GuideDetail"_s, u"cricket"_s);
        const QPointer<Page> cricket = router.page();
        router.go(u"GuideDetail"_s, u"x01"_s);
        QCOMPARE(router.page()->data(), u"x01"_s);
        QTRY_VERIFY(!cricket);
        router.go(u"Guides"_s);
        QCOMPARE(router.page(), guides);
    }

    void aMatchEndsWithItsLastPage()
    {
        Router router;
        router.go(u"X01"_s);
        const auto match = router.page()->holder<Match>();
        QCOMPARE(router.page()->holder<Match>(), match);

        router.go(u"X01Match"_s, {}, match);
        router.push(u"X01MatchSettings"_s);
        router.back();
        router.go(u"X01Match"_s, {}, match); // a rematch
        router.back();
        QVERIFY(!match->isClosed());
        router.go(u"Root"_s);
        QVERIFY(match->isClosed());

        // A match opened from the list; the setup page below it is covered and makes none.
        const auto reopened = std::make_shared<Match>();
        router.go(u"X01Match"_s, u"Games"_s, reopened);
        router.go(router.page()->data().toString());
        QVERIFY(reopened->isClosed());
        QCOMPARE(stack(router), u"Root Games");
    }

    void aPageThatStaysOpenHearsWhoWantsToLeave()
    {
        Router router;
        router.go(u"X01Match"_s);
        Page *match = router.page();
        const QSignalSpy asked(match, &Page::closeRequested);
        match->staysOpen = true;
        router.push(u"MatchStats"_s);
        QVERIFY(!match->isOnTop());
        router.back();
        QVERIFY(asked.isEmpty() && match->isOnTop());

        router.back();
        QCOMPARE(asked.size(), 1);
        router.push(u"MatchStats"_s);
        router.go(u"Root"_s); // the question stands on the page that asks it
        QCOMPARE(asked.size(), 2);
        QCOMPARE(router.page(), match);

        match->staysOpen = false;
        router.go(u"NewGame"_s);
        QCOMPARE(stack(router), u"Root NewGame");
    }

    void theLastPageIsTheWindow()
    {
        const auto match = std::make_shared<Match>();
        {
            Router router;
            router.push(u"AtcMatch"_s, {}, match);
        }
        QVERIFY(match->isClosed());
    }
};

QTEST_GUILESS_MAIN(TestRouter)
#include "test_router.moc"
