/*
 * Checks the tour that explains the match page: where its card goes, which control it leaves
 * visible, and that input given during the tour doesn't reach the match. The placement is tested
 * as a plain function with a table of sizes, the rest in a window with a running match. There
 * shown() and placeOf() agree when the opening in the backdrop lies on the expected key. The
 * showTutorial setting works both ways: the tests set it to start the tour and read it later to
 * see whether the tour has cleared it.
 */
#include "games/cricket/cricket_game_state_holder.h"
#include "games/x01/x01_game_state_holder.h"
#include "screens/match/tour/feature_tour.h"
#include "tests/screens/match/match_window.h"

#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

AppSettingsStateHolder &settings()
{
    return *services().get<AppSettingsStateHolder>();
}

/// What lies in the window of the darkness.
QRectF shown(const AppWindow &window)
{
    // Looks exactly two levels deep, at the children of each layer of the window. Without a tour
    // the result is an empty rectangle.
    for (const QQuickItem *layer : window.contentItem()->childItems()) {
        for (const QQuickItem *item : layer->childItems()) {
            if (qobject_cast<const TourBackdrop *>(item))
                return item->property("control").toRectF();
        }
    }
    return {};
}

/// A key of the page, as the tour rounds it.
QRectF placeOf(const AppWindow &window, const QString &label)
{
    const QQuickItem *key = window.item(label);
    const QRectF place = key ? key->mapRectToScene(key->boundingRect()) : QRectF();
    // Only the position is rounded, the size stays as it is; the comparison with shown() depends
    // on that.
    return {QPointF(qRound(place.x()), qRound(place.y())), place.size()};
}

} // namespace

class TestFeatureTour : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void theCardStandsWhereThereIsRoom_data()
    {
        QTest::addColumn<QSizeF>("layer");
        QTest::addColumn<QRectF>("control");
        QTest::addColumn<QRectF>("space");

        QTest::newRow("without a control")
            << QSizeF(800, 1280) << QRectF() << QRectF(16, 30, 380, 793.6);
        // The card keeps 16 from the edges of the layer and 14 from the control, and is at most
        // 380 wide. Here the top is 100 + 50 + 14 = 164, the left is 350 - 190 = 160 to centre it,
        // and the height is limited to 62 % of 1280, which is 793.6.
        QTest::newRow("below") << QSizeF(800, 1280) << QRectF(300, 100, 100, 50)
                               << QRectF(160, 164, 380, 793.6);
        // Centred it would start at 745 - 190 = 555 and stick out, so it moves left to 800 - 16 -
        // 380 = 404. Above the control there are 700 - 14 - 16 = 670 left.
        QTest::newRow("above, at the right edge")
            << QSizeF(800, 1280) << QRectF(700, 700, 90, 50) << QRectF(404, 16, 380, 670);
        QTest::newRow("left of it")
            << QSizeF(1000, 600) << QRectF(700, 50, 60, 60) << QRectF(306, 16, 380, 568);
        // What remains beside the control is less than the full width: 1000 - 16 - 624 = 360.
        QTest::newRow("right of it")
            << QSizeF(1000, 600) << QRectF(10, 50, 600, 200) << QRectF(624, 16, 360, 568);
        QTest::newRow("beside what is high")
            << QSizeF(800, 1280) << QRectF(400, 100, 390, 1000) << QRectF(16, 16, 370, 1248);
        QTest::newRow("small window")
            << QSizeF(300, 500) << QRectF(10, 10, 280, 40) << QRectF(16, 64, 268, 310);
    }
    void theCardStandsWhereThereIsRoom()
    {
        QFETCH(const QSizeF, layer);
        QFETCH(const QRectF, control);
        QTEST(tourCardSpace(layer, control), "space");
    }

    void nobodyScoresByReading()
    {
        const QTemporaryDir data;
        MatchWindowOf<X01GameStateHolder> window(data.path(), u"X01Match"_s, X01GameSettings());
        settings().setShowTutorial(true);
        QTRY_VERIFY(window.shows(u"1/7"_s));
        // Neither the digits nor the check key may count, and they may not turn a page either:
        // after Next the tour must be at its second step. Five times Return then leads from 2 to
        // 7.
        window.type(u"60"_s);
        window.click({u"Enter score"_s, u"Next"_s});
        QTRY_COMPARE(shown(window), placeOf(window, u"Check score"_s));
        window.press(
            {Qt::Key_Return, Qt::Key_Return, Qt::Key_Return, Qt::Key_Return, Qt::Key_Return});
        QVERIFY(window.shows(u"7/7"_s));
        window.click({u"Back"_s, u"Next"_s, u"Done"_s});
        QTRY_VERIFY(!window.shows(u"7/7"_s));
        QVERIFY(!settings().showTutorial());

        // The keyboard is the match's again, which has heard nothing so far.
        window.press({Qt::Key_4, Qt::Key_5, Qt::Key_Return});
        // 501 - 45 = 456 shows that the 60 typed during the tour has left no trace.
        auto players = window.match->game().participants;
        QCOMPARE(gameScoreOf(players.valueAt(0)).remainingScore.number, 456);
        QCOMPARE(gameScoreOf(players.valueAt(1)).remainingScore.number, 501);
    }

    void itComesAgainWhenAskedFor()
    {
        const QTemporaryDir data;
        MatchWindowOf<CricketGameStateHolder> window(data.path(), u"CricketMatch"_s,
                                                     CricketGameSettings());
        settings().setShowTutorial(true);
        // Finishing the tour normally clears the setting. A click on this box before skipping
        // keeps it set, so the next match starts with the tour again.
        window.click({u"Do not show this tutorial again"_s, u"Skip"_s});
        QTRY_VERIFY(!window.shows(u"1/5"_s));
        QVERIFY(settings().showTutorial());
        window.router().page()->setProperty("staysOpen", false);
        window.router().go(u"Root"_s);
        const auto next = services().get<CricketGameStateHolder>();
        // The participants must be there before the start is requested, and the match must be
        // running before the page gets it.
        next->add(ParticipantsAdded<CricketGame>{{Player{.name = u"Ann"_s}}});
        next->add(StartRequested{});
        window.router().go(u"CricketMatch"_s, {}, next);
        QTRY_VERIFY(window.shows(u"1/5"_s));

        // Another shape of window has other keys.
        window.press({Qt::Key_Return});
        window.resize(800, 1280);
        // The window takes its new size with a delay, and the opening can only be compared once
        // the keys have been laid out again.
        QTRY_VERIFY(window.height() == 1280 && shown(window) == placeOf(window, u"Enter score"_s));
        window.press({Qt::Key_Escape});
        QTRY_VERIFY(!settings().showTutorial());
    }
};

QTEST_MAIN(TestFeatureTour)
#include "test_feature_tour.moc"
