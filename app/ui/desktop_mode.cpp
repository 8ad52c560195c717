#include "ui/desktop_mode.h"

#ifdef Q_OS_WIN
#include <QSettings>
#else
#include <QDBusConnection>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>
#endif

using namespace Qt::StringLiterals;

namespace tarnwick
{

#ifdef Q_OS_WIN

DesktopMode::DesktopMode(QObject *parent)
    : QObject(parent)
{
    ask();
}

void DesktopMode::ask()
{
    const QSettings personalize(u"HKEY_CURRENT_USER\\Software\\Microsoft\\Windows\\CurrentVersion\\"
                                "Themes\\Personalize"_s,
                                QSettings::NativeFormat);
    m_dark = personalize.value(u"AppsUseLightTheme"_s, 1).toInt() == 0;
}

#else

// All desktops answer alike on the session bus. Without an answer the application is light.
namespace
{
const QString service = u"org.freedesktop.portal.Desktop"_s;
const QString path = u"/org/freedesktop/portal/desktop"_s;
const QString interface = u"org.freedesktop.portal.Settings"_s;
} // namespace

DesktopMode::DesktopMode(QObject *parent)
    : QObject(parent)
{
    QDBusConnection::sessionBus().connect(service, path, interface, u"SettingChanged"_s, this,
                                          SLOT(ask()));
    ask();
}

void DesktopMode::ask()
{
    auto question = QDBusMessage::createMethodCall(service, path, interface, u"Read"_s);
    question << u"org.freedesktop.appearance"_s << u"color-scheme"_s;
    auto *answer =
        new QDBusPendingCallWatcher(QDBusConnection::sessionBus().asyncCall(question), this);
    connect(answer, &QDBusPendingCallWatcher::finished, this, [this, answer] {
        answer->deleteLater();
        const QDBusPendingReply<QDBusVariant> reply = *answer;
        if (!reply.isValid())
            return;
        // The value comes wrapped twice; 1 stands for dark.
        m_dark = qvariant_cast<QDBusVariant>(reply.value().variant()).variant().toUInt() == 1;
        Q_EMIT changed();
    });
}

#endif

} // namespace tarnwick
