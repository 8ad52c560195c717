/*
 * Drives the statistics exports of the whole application by clicks and keys, with a receiver of
 * its own at the end of the way. Each test builds a window on a fresh folder; the window puts in
 * an export service that hands finished documents to the receiver. The receiver's flags choose how
 * the delivery ends and have to be set before it gets that far. A test then compares the notice on
 * the screen with the name and kind of the newest file.
 */
#include "export/export_service.h"
#include "games/question.h"
#include "games/x01/x01_game_state_holder.h"
#include "screens/statistics/compared.h"
#include "tests/screens/match/match_window.h"

#include <QFileInfo>
#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// Takes documents as the test wants it to.
struct Receiver : DocumentReceiver {
    // The path is noted before anything can hold, fail or dismiss the delivery, so a test can
    // check the file in each of those cases.
    QCoro::Task<bool> take(QString path) override
    {
        files.append(QFileInfo(path));
        // A slow delivery stays suspended here until the test closes the question. The two other
        // flags are read only after that.
        if (isSlow) {
            wait.open();
            co_await wait;
        }
        if (isBroken)
            throw std::runtime_error("Nothing can open it");
        co_return !isDismissed;
    }

    /// The kind of the newest file, if its name begins so.
    QString newest(const QString &name) const
    {
        // An empty result stands for no file yet as well as for a newest file of another name, so
        // it can be polled. The empty list has to be ruled out first, because last() needs an
        // element.
        return !files.isEmpty() && files.last().fileName().startsWith(name) ? files.last().suffix()
                                                                            : QString();
    }

    QList<QFileInfo> files;
    bool isBroken = false, isDismissed = false, isSlow = false;
    Question<bool> wait;
};

/// The application with a match in which Ann has thrown.
struct ExportWindow : MatchWindowOf<X01GameStateHolder> {
    explicit ExportWindow(const QString &folder)
        : MatchWindowOf(folder, u"X01Match"_s, {})
    {
        // The receiver is a member and so is ready before this body runs. It is shared with the
        // service, which lets a test change the flags while an export is under way.
        services().replace(std::make_shared<ExportService>(receiver));
        press({Qt::Key_6, Qt::Key_0, Qt::Key_Return});
    }

    std::shared_ptr<Receiver> receiver = std::make_shared<Receiver>();
};

const QString succeeded = u"Statistics exported successfully"_s;
const QString failed = u"Failed to export statistics"_s;
const QString excel = u"Excel (.xlsx)"_s;
const QString pdf = u"PDF (.pdf)"_s;

} // namespace

class TestExportKeys : public QObject
{
    Q_OBJECT

    const QTemporaryDir documents;

private Q_SLOTS:
    // Qt takes its temporary folder from TMPDIR on Unix. Set before the first test, it sends
    // temporary files into a folder that goes away with the test object.
    void initTestCase() { qputenv("TMPDIR", documents.path().toLocal8Bit()); }
    // QML warnings name their source by such an address. Qt Test forgets the pattern after each
    // test function, so it is set before each one.
    void init() { QTest::failOnWarning(QRegularExpression(u"qrc:"_s)); }

    void theScoreLog()
    {
        const QTemporaryDir data;
        ExportWindow window(data.path());
        window.click({u"Score log"_s, u"Export"_s, pdf});
        QTRY_VERIFY(window.shows(succeeded));
        QCOMPARE(window.receiver->newest(u"x01_score_log"_s), u"pdf");

        // The sheet is still open, and the next notice doesn't wait for the first one to go.
        window.receiver->isBroken = true;
        window.click({u"Export"_s, excel});
        QTRY_VERIFY(window.shows(failed));
        // Even the failed delivery has its file noted, because the receiver throws only after
        // that.
        QCOMPARE(window.receiver->newest(u"x01_score_log"_s), u"xlsx");
    }

    void theStatistics()
    {
        const QTemporaryDir data;
        ExportWindow window(data.path());
        window.click({u"Statistics"_s, u"Export"_s, u"Export all statistics"_s, excel});
        QTRY_VERIFY(window.shows(succeeded));
        QCOMPARE(window.receiver->newest(u"x01_game_stats"_s), u"xlsx");
        // The sheet has to be gone first, or the next wait for it would be met by the old one.
        QTRY_VERIFY(!window.shows(excel));

        window.receiver->isBroken = true;
        window.click({u"Export"_s});
        QTRY_VERIFY(window.shows(excel));
        // One step down leads from Excel to PDF, as the suffix below confirms.
        window.press({Qt::Key_Down, Qt::Key_Return});
        QTRY_VERIFY(window.shows(failed));
        QCOMPARE(window.receiver->newest(u"x01_game_stats"_s), u"pdf");
    }

    void theComparison()
    {
        const QTemporaryDir data;
        ExportWindow window(data.path());
        window.router().page()->staysOpen = false;
        // One person without any games is enough for the page. The lambda captures nothing, so its
        // coroutine can't be left with a dead capture after the call.
        const auto read = [](int) -> QCoro::Task<AnyCompared> {
            co_return QList<Compared<X01Statistics>>{{.uid = u"ann"_s, .name = u"Ann"_s}};
        };
        window.router().go(u"AggStats"_s, QVariant::fromValue(AggStatsRouteExtra{.read = read}));
        window.click({u"Export"_s, excel});
        QTRY_VERIFY(window.shows(succeeded));
        QCOMPARE(window.receiver->newest(u"x01_agg_stats"_s), u"xlsx");

        window.click({u"Chart View"_s, u"Export"_s});
        QTRY_VERIFY(window.shows(u"Open at least one chart to export"_s));
        // Holding the delivery keeps the progress notice up long enough to be seen; closing the
        // question lets it give way to the success.
        window.receiver->isSlow = true;
        window.click({u"Games played"_s, u"Export"_s});
        QTRY_COMPARE(window.receiver->newest(u"x01_charts"_s), u"pdf");
        QTRY_VERIFY(window.shows(u"Exporting charts..."_s));
        window.receiver->wait.close();
        QTRY_VERIFY(window.shows(succeeded));
        QVERIFY(!window.shows(u"Exporting charts..."_s));
    }

    void nothingIsToldWhenNobodyWaits_data()
    {
        QTest::addColumn<bool>("isBroken");
        QTest::addColumn<bool>("leavesPage");
        QTest::newRow("taken after the page has gone") << false << true;
        QTest::newRow("failed after the page has gone") << true << true;
        QTest::newRow("dismissed") << false << false;
    }
    void nothingIsToldWhenNobodyWaits()
    {
        QFETCH(const bool, isBroken);
        QFETCH(const bool, leavesPage);
        const QTemporaryDir data;
        ExportWindow window(data.path());
        Receiver &receiver = *window.receiver;
        receiver.isSlow = true;
        receiver.isBroken = isBroken;
        // The dismissal is tried only on a page that stays, so that each row has a single reason
        // for the silence.
        receiver.isDismissed = !leavesPage;
        window.click({u"Statistics"_s, u"Export"_s, pdf});
        // The page may be left only once the delivery is really waiting, otherwise the export
        // might not have reached the receiver.
        QTRY_VERIFY(receiver.wait.isOpen());
        if (leavesPage) {
            window.click({u"Back"_s});
            QTRY_COMPARE(window.router().page()->name(), u"X01Match");
        }
        receiver.wait.close();
        // A notice that must not come can't be waited for, so it gets a moment in which it could
        // have appeared.
        QTest::qWait(300);
        QVERIFY(!window.shows(succeeded) && !window.shows(failed));
    }
};

QTEST_MAIN(TestExportKeys)
#include "test_export_keys.moc"
