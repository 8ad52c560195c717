/*
 * Starts a D-Bus daemon of its own and checks that the connection named keep-awake stays open as
 * long as one KeepAwake is active, and is gone once the last has been switched off.
 */
#include "ui/keep_awake.h"

#include <QDBusConnection>
#include <QProcess>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

class TestKeepAwake : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    /// The desktop keeps the screen on for as long as the connection lasts over which it was asked.
    void lastsAsLongAsSomebodyWantsIt()
    {
        QProcess desktop;
        desktop.start(u"dbus-daemon"_s, {u"--session"_s, u"--nofork"_s, u"--print-address"_s});
        if (!desktop.waitForStarted())
            QSKIP("dbus-daemon is missing");
        QVERIFY(desktop.waitForReadyRead());
        qputenv("DBUS_SESSION_BUS_ADDRESS", desktop.readLine().trimmed());
        const auto isAsked = [] { return QDBusConnection(u"keep-awake"_s).isConnected(); };

        KeepAwake next;
        {
            KeepAwake match;
            match.setActive(true);
            QVERIFY(isAsked());
            // Becomes active before match is destroyed, so the end of the block must not close a
            // connection that next still needs.
            next.setActive(true);
        }
        QVERIFY(isAsked());
        next.setActive(false);
        QVERIFY(!isAsked());

        desktop.kill();
        desktop.waitForFinished();
    }
};

QTEST_GUILESS_MAIN(TestKeepAwake)
#include "test_keep_awake.moc"
