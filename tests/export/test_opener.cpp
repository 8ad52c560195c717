/*
 * Puts a small shell script in the place of xdg-open and checks whether openElsewhere returns or
 * throws. The script's end is the whole message: it compares its first argument with the expected
 * address, fails, dies or stays.
 */
#include "export/opener.h"
#include "state/await.h"
#include "tests/export/fake_xdg_open.h"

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

    void opens_data()
    {
        QTest::addColumn<QUrl>("url");
        QTest::addColumn<QByteArray>("script");
        QTest::addColumn<bool>("isOpen");
        const QUrl log = QUrl::fromLocalFile(u"/tmp/a log.pdf"_s);
        const QUrl mail = QUrl::fromEncoded("mailto:makers@example.com?subject=%5BBug%5D%20A");
        QTest::newRow("a file") << log << "test \"$1\" = '/tmp/a log.pdf'"_ba << true;
        QTest::newRow("a mail") << mail << "test \"$1\" = '" + mail.toEncoded() + '\'' << true;
        // Sleeps past the 500 ms that opens() allows; a program still running counts as opened.
        // The full path is needed because PATH holds only the script's folder.
        QTest::newRow("the viewer stays open") << log << "exec /bin/sleep 3"_ba << true;
        QTest::newRow("nothing opens it") << log << "exit 3"_ba << false;
        QTest::newRow("crashed") << log << "kill -9 $$"_ba << false;
        QTest::newRow("no xdg-open") << log << ""_ba << false;
    }
    void opens()
    {
        QFETCH(const QUrl, url);
        QFETCH(const QByteArray, script);
        QFETCH(const bool, isOpen);
        // Has to live through the await below, as its destructor restores PATH.
        const FakeXdgOpen program(script);
        bool hasFailed = false;
        try {
            await(openElsewhere(url, std::chrono::milliseconds(500)));
        } catch (const std::runtime_error &) {
            hasFailed = true;
        }
        QCOMPARE(hasFailed, !isOpen);
    }
};

QTEST_GUILESS_MAIN(TestOpener)
#include "test_opener.moc"
