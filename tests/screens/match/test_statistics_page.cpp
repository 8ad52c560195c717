/*
 * Drives the statistics pages in a real window by clicking on their texts and looking at which
 * texts are shown afterwards. A match is played from text by MatchScript and handed to the router
 * together with the name of the page. The tests follow the choices of period, group and players
 * across pages, and across two windows that share a data folder.
 */
#include "match_script.h"
#include "tests/shell/app_window.h"

#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// The application with the statistics of a match between a team and a player, two legs of which
/// are over.
struct StatisticsWindow : AppWindow {
    StatisticsWindow(const QString &folder, const AnyGame &game, const QString &page)
        : AppWindow(folder)
    {
        resize(1280, 720);
        router().go(page, QVariant::fromValue(game));
    }
};

AnyGame played(const QString &text)
{
    MatchScript match;
    for (const QString &line : text.split(u'\n'))
        match.play(line);
    return match.played();
}

} // namespace

class TestStatisticsPage : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void x01()
    {
        // The Lions win leg 1 with 180 + 121 in two visits, which gives 301 / 2 = 150.50. Bob wins
        // leg 2 with 140 + 161, and Cem's 77 opens the third.
        const AnyGame game = played(uR"(
            x01 301 double-out legs 3
            players Lions (Cem, Dee), Bob
            Cem 180
            Bob 60
            Dee 121
            Bob 140
            Dee 41
            Bob 161
            Cem 77)"_s);
        // Declared before the windows, so that the folder outlives them; it is deleted with this
        // object.
        const QTemporaryDir data;
        {
            // The block destroys this window before the next one opens on the same folder. The
            // second gets the same game and page, so the choice of Players, under which Dee
            // appears, cannot come from its arguments.
            StatisticsWindow window(data.path(), game, u"MatchStats"_s);
            window.click({u"Legs"_s, u"1"_s});
            QVERIFY(window.shows(u"150.50"_s)); // the lions' average there
            window.click({u"Chart View"_s});
            QVERIFY(!window.shows(u"Overview"_s));
            window.click({u"Match"_s, u"Score"_s, u"Score intervals"_s, u"Players"_s});
            QVERIFY(!window.shows(u"140+"_s));
            QVERIFY(window.shows(u"Dee"_s) && !window.shows(u"Lions"_s));

            window.click({u"Participants"_s, u"Team players stats"_s});
            QCOMPARE(window.router().page()->name(), u"X01Team");
            QVERIFY(window.shows(u"First 9 darts average"_s) && !window.shows(u"Bob"_s));
            window.click({u"Checkout"_s, u"Darts/leg"_s, u"Back"_s});
            // The page changes over time, so the text is waited for. The checks after it can then
            // look just once.
            QTRY_VERIFY(window.shows(u"Bob"_s));
            QVERIFY(window.shows(u"Checkout score"_s) && !window.shows(u"Best leg"_s));
            window.click({u"Players"_s});
        }
        const StatisticsWindow next(data.path(), game, u"MatchStats"_s);
        QTRY_VERIFY(next.shows(u"Hit/Attempts"_s));
        QVERIFY(!next.shows(u"Best leg"_s) && next.shows(u"Dee"_s));
    }

    /// Each period keeps its group, and the page of a team begins afresh.
    void cricket()
    {
        const QTemporaryDir data;
        StatisticsWindow window(data.path(), played(uR"(
            cricket targets 18 19 20
            players Lions (Cem, Dee), Bob
            Cem T20 T19 miss)"_s),
                                u"CricketMatchStats"_s);
        window.click({u"Score"_s});
        QTRY_VERIFY(window.shows(u"Total"_s));
        window.click({u"Sets"_s});
        // Marks appears although Score was chosen a moment ago, because that choice was made for
        // the match and not for the sets. Going back to the match brings Total again.
        QTRY_VERIFY(window.shows(u"Marks"_s));
        window.click({u"Match"_s});
        QTRY_VERIFY(window.shows(u"Total"_s));
        window.click({u"Team players stats"_s});
        QTRY_VERIFY(window.shows(u"Marks"_s));
        QVERIFY(window.shows(u"Dee"_s));
        window.click({u"Score"_s});
        // Nobody has hit the 18 yet, but it is one of the three targets and so has its row.
        QTRY_VERIFY(window.shows(u"18"_s));
        QVERIFY(!window.shows(u"17"_s)); // not in play
    }
};

QTEST_MAIN(TestStatisticsPage)
#include "test_statistics_page.moc"
