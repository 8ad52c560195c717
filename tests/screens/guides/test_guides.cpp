/*
 * Opens the guides as a reader would and checks that each one leads to its game. One test walks
 * from the home page through the Cricket guide into a started match and then reads the diagnostic
 * journal. The other opens each guide directly by the value handed to the route. Both rely on the
 * init step, which makes QML warnings fail the test.
 */
#include "games/cricket/cricket_game_state_holder.h"
#include "reports/diagnostic_log.h"
#include "tests/shell/app_window.h"

#include <QRegularExpression>
#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

class TestGuides : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    // A message that a guide names and the catalogue lacks is such a warning.
    void init() { QTest::failOnWarning(QRegularExpression(u"qrc:"_s)); }

    void fromTheHomePageIntoAMatch()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        window.click({u"Guides"_s, u"Cricket Darts"_s});
        QTRY_VERIFY(window.shows(u"1. The Objective of Cricket"_s));
        // The key that leads to the game is at the end of the guide, so the page is scrolled down
        // before the click.
        window.press({Qt::Key_End});
        window.click({u"Play Cricket"_s});
        QCOMPARE(window.router().page()->name(), u"Cricket"_s);

        // The players go straight to the holder of the page, since typing their names isn't what
        // is tested here.
        window.router().page()->holder<CricketGameStateHolder>()->add(
            ParticipantsAdded<CricketGame>{{Player{.name = u"Ann"_s}, Player{.name = u"Bob"_s}}});
        window.click({u"START GAME"_s});
        QTRY_COMPARE(window.router().page()->name(), u"CricketMatch"_s);
        // The journal has to name the game by its own key, "cricket", and not by the title on the
        // screen.
        const QString journal = services().get<DiagnosticEventLog>()->reportText();
        QVERIFY(journal.contains(u"\nGame Type: cricket\n"_s));
    }

    void eachGameHasItsGuide()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        // The first case hands over no value at all and gets the X01 guide.
        const struct {
            QVariant data;
            QString title, lastKey;
        } cases[] = {
            {{}, u"X01 Darts (301, 501, 701)"_s, u"Play X01"_s},
            {u"x01"_s, u"X01 Darts (301, 501, 701)"_s, u"Play X01"_s},
            {u"cricket"_s, u"Cricket Darts"_s, u"Play Cricket"_s},
            {u"aroundTheClock"_s, u"Around The Clock (ATC)"_s, u"Play Around the Clock"_s},
        };
        for (const auto &[type, title, lastKey] : cases) {
            window.router().push(u"GuideDetail"_s, type);
            QTRY_VERIFY2(window.shows(title), qPrintable(title));
            QVERIFY2(window.shows(lastKey), qPrintable(lastKey));
            // The table of checkouts has to be there for X01 and missing in the other two guides.
            QCOMPARE(window.shows(u"Key Checkout Combinations"_s), lastKey == u"Play X01"_s);
        }
    }
};

QTEST_MAIN(TestGuides)
#include "test_guides.moc"
