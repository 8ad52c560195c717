#include "export/opener.h"
#include "state/await.h"

#include <QFile>
#include <QTemporaryDir>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

class TestOpener : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void initTestCase()
    {
#ifndef Q_OS_LINUX
        QSKIP("Only Linux has xdg-open");
#endif
    }

    void isTaken_data()
    {
        QTest::addColumn<QByteArray>("script");
        QTest::addColumn<bool>("isTaken");
        QTest::newRow("opened") << QByteArray("test \"$1\" = '/tmp/a log.pdf'") << true;
        QTest::newRow("the viewer stays open") << QByteArray("exec /bin/sleep 3") << true;
        QTest::newRow("nothing opens it") << QByteArray("exit 3") << false;
        QTest::newRow("crashed") << QByteArray("kill -9 $$") << false;
        QTest::newRow("no xdg-open") << QByteArray() << false;
    }
    void isTaken()
    {
        QFETCH(const QByteArray, script);
        QFETCH(const bool, isTaken);
        const QTemporaryDir programs;
        if (!script.isEmpty()) {
            QFile program(programs.filePath(u"xdg-open"_s));
            QVERIFY(program.open(QIODevice::WriteOnly));
            program.write("#!/bin/sh\n" + script);
            program.setPermissions(QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
        }
        const QByteArray path = qgetenv("PATH");
        qputenv("PATH", programs.path().toLocal8Bit());
        bool hasFailed = false;
        try {
            QVERIFY(
                await(DocumentOpener(std::chrono::milliseconds(500)).take(u"/tmp/a log.pdf"_s)));
        } catch (const std::runtime_error &) {
            hasFailed = true;
        }
        qputenv("PATH", path);
        QCOMPARE(hasFailed, !isTaken);
    }
};

QTEST_GUILESS_MAIN(TestOpener)
#include "test_opener.moc"
