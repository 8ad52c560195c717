/*
 * Runs the comparison page in the whole application, with a reader that makes up its figures
 * instead of a store. The average shown is derived from the start score, so the text on screen
 * tells which start score and which month were read. The window's fields make that reader fail or
 * wait, and the tests set them before the click that causes the next reading. Answers and
 * animations come late, so what should appear is polled for, while a fixed wait is used where
 * nothing should change.
 */
#include "domain/day_range.h"
#include "screens/statistics/compared.h"
#include "tests/shell/app_window.h"

#include <QPromise>
#include <QTemporaryDir>

#include <QCoroFuture>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// Ann played on the first of this month, and of the one before. Her average is a tenth of the
/// start score, and one more in the month before.
AnyCompared ann(int startScore)
{
    // For 501 this month shows 501 / 10 = 50.10 and the last one 51.10. The first of the month is
    // never in the future, whatever day the test runs.
    const QDate first = monthOf(QDate::currentDate()).first;
    const auto match = [](double average) {
        return X01Statistics{.roundScore = {.avg = average}, .scoreIntervals = {.s140_179 = 3}};
    };
    return QList<Compared<X01Statistics>>{
        {.uid = u"ann"_s,
         .name = u"Ann"_s,
         .days = {{first, {match(startScore / 10.0)}},
                  {first.addMonths(-1), {match(startScore / 10.0 + 1)}}}}};
}

/// The application in front of the page that compares Ann with nobody.
struct ComparisonWindow : AppWindow {
    explicit ComparisonWindow(const QString &folder)
        : AppWindow(folder)
    {
        resize(1280, 720);
        // What follows the co_await uses only the parameter, which lives in the coroutine's frame.
        // The captured window belongs to the lambda object and could be gone by then, so it is
        // read only before the wait.
        const auto read = [this](int startScore) -> QCoro::Task<AnyCompared> {
            // The exception travels in the task and comes out where the page awaits it.
            if (isStoreBroken)
                throw std::runtime_error("The store can't be read");
            if (slowStartScore == startScore) {
                const QFuture<void> future = answer.future();
                co_await future;
            }
            co_return ann(startScore);
        };
        // Kept as a member so that a test can open the page again with the same reader, which goes
        // on obeying the flags of this window.
        extra = QVariant::fromValue(AggStatsRouteExtra{GameType::x01, read});
        router().go(u"AggStats"_s, extra);
    }

    QVariant extra; ///< what the page is opened with
    bool isStoreBroken = false;
    int slowStartScore = 0; ///< whose figures come with the answer
    // Can be finished only once, so a window has one late answer to give.
    QPromise<void> answer;
};

const QString unreachable = u"The saved data could not be reached. Please try again."_s;

} // namespace

class TestComparisonPage : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    // Runs before each test, as Qt forgets the pattern after each. It makes a test fail on
    // warnings that name a QML file from the resources.
    void init() { QTest::failOnWarning(QRegularExpression(u"qrc:"_s)); }

    void daysAndGroups()
    {
        const QTemporaryDir data;
        {
            ComparisonWindow window(data.path());
            QTRY_VERIFY(window.shows(u"50.10"_s));
            window.click({u"This Month"_s, u"Last Month"_s});
            QTRY_VERIFY(window.shows(u"51.10"_s));
            // The open picker has the keyboard, also once the menu has faded out.
            window.click({u"Last Month"_s, u"Custom"_s});
            QTRY_VERIFY(window.shows(u"Confirm"_s) && !window.shows(u"This Week"_s));
            // Escape drops the picker and leaves the earlier choice, Last Month, in force.
            window.press({Qt::Key_Escape});
            QTRY_VERIFY(!window.shows(u"Confirm"_s));
            QVERIFY(window.shows(u"Last Month"_s));
            // A single day is enough for a range. The 50.10 shows that it is the first of this
            // month.
            window.click({u"Last Month"_s, u"Custom"_s, u"1"_s, u"Confirm"_s});
            QTRY_VERIFY(window.shows(u"50.10"_s));
            QVERIFY(window.shows(u"Custom"_s));

            window.click({u"Score"_s});
            QTRY_VERIFY(window.shows(u"140+"_s));
            window.click({u"Score intervals"_s});
            QTRY_VERIFY(!window.shows(u"140+"_s));

            window.click({u"Chart View"_s, u"Expand all"_s, u"Collapse all"_s, u"Expand all"_s});
            QVERIFY(!window.shows(u"Overview"_s));
            window.click({u"Table View"_s});
            QTRY_VERIFY(window.shows(u"First 9 darts average"_s) &&
                        !window.shows(u"Collapse all"_s));
            // The charts were left expanded, but come back folded, with the button offering to
            // expand them again.
            window.click({u"Chart View"_s});
            QTRY_VERIFY(window.shows(u"Expand all"_s));
        }
        // The first window is gone with its scope, so this one knows only what was saved in the
        // shared folder.
        ComparisonWindow next(data.path());
        QTRY_VERIFY(next.shows(u"140+"_s)); // the group is kept, what was hidden isn't
    }

    void startScores()
    {
        const QTemporaryDir data;
        ComparisonWindow window(data.path());
        window.click({u"501"_s, u"301"_s});
        QTRY_VERIFY(window.shows(u"30.10"_s));

        window.isStoreBroken = true;
        window.click({u"301"_s, u"701"_s});
        QTRY_VERIFY(window.shows(unreachable));
        // After a failed reading both the old figures and the old start score stay, so that they
        // still match.
        QVERIFY(window.shows(u"30.10"_s) && window.shows(u"301"_s));
        window.isStoreBroken = false;
        window.click({u"Close"_s, u"301"_s, u"701"_s});
        QTRY_VERIFY(window.shows(u"70.10"_s));

        // The last choice holds, whenever the answers come.
        window.slowStartScore = 101;
        // Reading 101 hangs and 901 is answered at once. The late answer for 101 must not replace
        // 90.10.
        window.click({u"701"_s, u"101"_s, u"101"_s, u"901"_s});
        QTRY_VERIFY(window.shows(u"90.10"_s));
        window.answer.finish();
        // The right text is on screen already, so polling would succeed before the late answer
        // could do harm.
        QTest::qWait(50);
        QVERIFY(window.shows(u"90.10"_s) && window.shows(u"901"_s));
    }

    void theStoreCannotBeReadAtFirst()
    {
        const QTemporaryDir data;
        ComparisonWindow window(data.path());
        window.router().back();
        QTRY_VERIFY(!window.shows(u"Ann"_s));
        window.isStoreBroken = true;
        window.router().push(u"AggStats"_s, window.extra);
        QTRY_VERIFY(window.shows(unreachable));
        window.isStoreBroken = false;
        window.click({u"Try Again"_s});
        QTRY_VERIFY(window.shows(u"50.10"_s) && !window.shows(unreachable));

        // Nobody is there any more to hear the answer.
        window.slowStartScore = 101;
        window.click({u"501"_s, u"101"_s, u"Back"_s});
        QTRY_VERIFY(!window.shows(u"Ann"_s));
        // The page is closed while 101 is still being read. The test passes if resuming the reader
        // neither crashes nor logs a QML warning.
        window.answer.finish();
        QTest::qWait(50);
    }

    /// Without start scores, and with a group that lasts as long as the cards.
    void otherGames()
    {
        const QTemporaryDir data;
        ComparisonWindow window(data.path());
        const auto read = [](int) -> QCoro::Task<AnyCompared> {
            // Ann has no days at all, yet the page still shows its rows.
            co_return QList<Compared<CricketStatistics>>{{.uid = u"ann"_s, .name = u"Ann"_s}};
        };
        window.router().go(u"AggStats"_s,
                           QVariant::fromValue(AggStatsRouteExtra{GameType::cricket, read}));
        QTRY_VERIFY(window.shows(u"Marks"_s));
        QVERIFY(!window.shows(u"501"_s) && !window.shows(u"Checkout"_s));
        window.click({u"Score"_s});
        QTRY_VERIFY(window.shows(u"Games played"_s));
        window.click({u"Chart View"_s, u"Table View"_s});
        QTRY_VERIFY(window.shows(u"Marks"_s));
    }
};

QTEST_MAIN(TestComparisonPage)
#include "test_comparison_page.moc"
