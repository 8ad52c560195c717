/*
 * Exports small score logs through the service and looks at what reaches the receiver, which notes
 * the path of a finished document. TMPDIR decides where the files land, so the tests steer the
 * service by changing it and put it back before they check anything. A file size limit plays the
 * full disk in the same way. Each test starts with a new receiver, so its list of paths holds that
 * test's documents alone.
 */
#include "export/export_service.h"
#include "state/await.h"
#include "tests/export/samples.h"

#include <QDateTime>
#include <QDir>
#include <QFileInfo>
#include <QTemporaryDir>

#ifdef Q_OS_UNIX
#include <csignal>
#include <sys/resource.h>
#endif

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

struct Receiver : DocumentReceiver {
    // Notes the path even when it refuses, so a test can look at the file either way.
    QCoro::Task<bool> take(QString path) override
    {
        paths.append(path);
        co_return isTaken;
    }

    QStringList paths;
    bool isTaken = true;
};

} // namespace

class TestExportService : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void initTestCase() { qputenv("TMPDIR", m_folder.path().toLocal8Bit()); }
    void init() { m_receiver = std::make_shared<Receiver>(); }

    void written()
    {
        const qint64 before = QDateTime::currentMSecsSinceEpoch();
        QVERIFY(exported(u"my report/2024.final"_s, ExportFormat::pdf));
        m_receiver->isTaken = false;
        QVERIFY(!exported(u"x01_score_log"_s, ExportFormat::excel));

        QCOMPARE(m_receiver->paths.size(), 2);
        const QFileInfo pdf(m_receiver->paths[0]), workbook(m_receiver->paths[1]);
        QCOMPARE(pdf.path(), m_folder.path());
        // Space, slash and dot all become underscores; what follows the last one is the time in
        // milliseconds, no earlier than the start of the test.
        QVERIFY(pdf.baseName().startsWith(u"my_report_2024_final_"_s));
        QVERIFY(pdf.baseName().section(u'_', -1).toLongLong() >= before);
        QCOMPARE(pdf.suffix(), u"pdf");
        QVERIFY(workbook.fileName().startsWith(u"x01_score_log_"_s));
        QCOMPARE(workbook.suffix(), u"xlsx");
        QCOMPARE(startOf(pdf), "%PDF");
        QCOMPARE(startOf(workbook), "PK\3\4");
    }

    void whatFailsIsNotHandedOver_data()
    {
        QTest::addColumn<ExportFormat>("format");
        QTest::addColumn<int>("visits");
        QTest::addColumn<int>("room");
        QTest::newRow("PDF") << ExportFormat::pdf << 900 << 20'000;
        QTest::newRow("small PDF") << ExportFormat::pdf << 1 << 0;
        // It needs less in the end than on the way.
        QTest::newRow("workbook") << ExportFormat::excel << 900 << 20'000;
    }
    void whatFailsIsNotHandedOver()
    {
        QFETCH(const ExportFormat, format);
        QFETCH(const int, visits);
        QFETCH(const int, room);
        // The first folder doesn't exist, the second does but takes no new files.
        for (const QByteArray folder : {"/missing", "/proc"}) {
            qputenv("TMPDIR", folder);
            const QString error = errorOf(format, visits);
            qputenv("TMPDIR", m_folder.path().toLocal8Bit());
            QVERIFY2(isReason(error), qPrintable(folder + ": " + error));
        }

#ifdef Q_OS_UNIX
        // No file may be longer, as on a disk with so much left.
        std::signal(SIGXFSZ, SIG_IGN);
        rlimit limit;
        getrlimit(RLIMIT_FSIZE, &limit);
        // Only the soft limit drops; the hard one stays, or the old limit couldn't be set again.
        const rlimit full{rlim_t(room), limit.rlim_max};
        setrlimit(RLIMIT_FSIZE, &full);
        const QString error = errorOf(format, visits);
        // Back before the check, which leaves the method when it fails.
        setrlimit(RLIMIT_FSIZE, &limit);
        QVERIFY2(isReason(error), qPrintable("full disk: " + error));
#endif
        QCOMPARE(m_receiver->paths, QStringList());
    }

private:
    bool exported(const QString &name, ExportFormat format, int visits = 1)
    {
        const ScoreLogDocument log{
            .title = u"Log"_s, .sections = {{u"Set 1"_s, {leg(1, {thrower(u"Ann"_s, visits)})}}}};
        // The receiver's answer comes back as the result, and errors come out of await as
        // exceptions.
        return await(ExportService(m_receiver).exportDocument(name, format, log));
    }

    /// Empty when the document was written.
    QString errorOf(ExportFormat format, int visits)
    {
        try {
            exported(u"log"_s, format, visits);
        } catch (const std::exception &error) {
            return QString::fromUtf8(error.what());
        }
        return {};
    }

    /// Whoever reads the log learns something from it.
    static bool isReason(const QString &error)
    {
        // "std::exception" is the usual what() of an exception without a text of its own.
        return !error.isEmpty() && error != u"std::exception";
    }

    static QByteArray startOf(const QFileInfo &info)
    {
        QFile file(info.filePath());
        // Empty when the file can't be opened, which matches neither signature.
        return file.open(QIODevice::ReadOnly) ? file.read(4) : QByteArray();
    }

    const QTemporaryDir m_folder;
    std::shared_ptr<Receiver> m_receiver;
};

QTEST_MAIN(TestExportService)
#include "test_export_service.moc"
