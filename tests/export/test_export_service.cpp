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
        QTest::newRow("PDF") << ExportFormat::pdf;
        QTest::newRow("workbook") << ExportFormat::excel;
    }
    void whatFailsIsNotHandedOver()
    {
        QFETCH(const ExportFormat, format);
        for (const QByteArray folder : {"/missing", "/proc"}) {
            qputenv("TMPDIR", folder);
            const bool isWritten = !fails(format);
            qputenv("TMPDIR", m_folder.path().toLocal8Bit());
            QVERIFY2(!isWritten, folder);
        }

#ifdef Q_OS_UNIX
        // No file may be longer, as on a disk with so much left. A workbook needs less in the end
        // than on the way.
        std::signal(SIGXFSZ, SIG_IGN);
        rlimit limit;
        getrlimit(RLIMIT_FSIZE, &limit);
        const rlimit full{20'000, limit.rlim_max};
        setrlimit(RLIMIT_FSIZE, &full);
        const bool fitsOnFullDisk = !fails(format);
        setrlimit(RLIMIT_FSIZE, &limit);
        QVERIFY(!fitsOnFullDisk);
#endif
        QCOMPARE(m_receiver->paths, QStringList());
    }

private:
    bool exported(const QString &name, ExportFormat format)
    {
        const ScoreLogDocument log{
            .title = u"Log"_s,
            .sections = {{u"Set 1"_s, {leg(1, {thrower(u"Ann"_s, 900), thrower(u"Bob"_s, 900)})}}}};
        return await(ExportService(m_receiver).exportDocument(name, format, log));
    }

    bool fails(ExportFormat format)
    {
        try {
            exported(u"log"_s, format);
        } catch (const std::exception &) {
            return true;
        }
        return false;
    }

    static QByteArray startOf(const QFileInfo &info)
    {
        QFile file(info.filePath());
        return file.open(QIODevice::ReadOnly) ? file.read(4) : QByteArray();
    }

    const QTemporaryDir m_folder;
    std::shared_ptr<Receiver> m_receiver;
};

QTEST_MAIN(TestExportService)
#include "test_export_service.moc"
