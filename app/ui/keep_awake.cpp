#include "ui/keep_awake.h"

#ifdef Q_OS_WIN
#include <windows.h>
#else
#include <QCoreApplication>
#include <QDBusConnection>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>
#endif

using namespace Qt::StringLiterals;

namespace tarnwick
{

/// How many want the screen on. When one match follows another, its page comes before the old one
/// has gone.
static int s_wishes = 0;

void KeepAwake::setActive(bool active)
{
    if (m_active == active)
        return;
    m_active = active;
    if (active && ++s_wishes == 1)
        keepScreenAwake();
    else if (!active && --s_wishes == 0)
        releaseScreenAwake();
    Q_EMIT activeChanged();
}

#ifdef Q_OS_WIN

void KeepAwake::keepScreenAwake()
{
    SetThreadExecutionState(ES_CONTINUOUS | ES_DISPLAY_REQUIRED);
}

void KeepAwake::releaseScreenAwake()
{
    SetThreadExecutionState(ES_CONTINUOUS);
}

#else

// The desktop keeps the screen on for as long as the one who asked is connected, so this has a
// connection of its own, which ends with the wish.
static const QString connectionName = u"keep-awake"_s;

void KeepAwake::keepScreenAwake()
{
    const auto bus = QDBusConnection::connectToBus(QDBusConnection::SessionBus, connectionName);
    auto wish = QDBusMessage::createMethodCall(u"org.freedesktop.ScreenSaver"_s,
                                               u"/org/freedesktop/ScreenSaver"_s,
                                               u"org.freedesktop.ScreenSaver"_s, u"Inhibit"_s);
    wish << QCoreApplication::applicationName() << u"A match of darts is being played"_s;
    auto *answer = new QDBusPendingCallWatcher(bus.asyncCall(wish), this);
    connect(answer, &QDBusPendingCallWatcher::finished, this, [this, answer] {
        answer->deleteLater();
        if (m_active && answer->isError())
            qInfo().noquote() << "The screen may go dark during a match:"
                              << answer->error().message();
    });
}

void KeepAwake::releaseScreenAwake()
{
    QDBusConnection::disconnectFromBus(connectionName);
}

#endif

} // namespace tarnwick
