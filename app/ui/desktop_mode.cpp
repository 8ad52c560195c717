/*
 * Finds out whether the desktop prefers dark applications and keeps the answer in m_dark, in one
 * way for Windows and another for desktops with D-Bus. Both constructors subscribe to changes
 * before they ask, and a notice only leads to asking again, so ask alone sets m_dark. Windows
 * answers at once from the registry; elsewhere the answer comes later through the event loop, and
 * until then dark() is false.
 */
#include "ui/desktop_mode.h"

#ifdef Q_OS_WIN
#include <QAbstractNativeEventFilter>
#include <QCoreApplication>
#include <QSettings>
#include <functional>
#include <qt_windows.h>
#else
#include <QDBusConnection>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>
#endif

using namespace Qt::StringLiterals;

namespace tarnwick
{

#ifdef Q_OS_WIN

namespace
{

/// Hears what Windows tells every window when a setting of the desktop was changed.
class SettingsListener : public QObject, public QAbstractNativeEventFilter
{
public:
    SettingsListener(std::function<void()> changed, QObject *parent)
        : QObject(parent)
        , m_changed(std::move(changed))
    {
        QCoreApplication::instance()->installNativeEventFilter(this);
    }

    bool nativeEventFilter(const QByteArray &, void *message, qintptr *) override
    {
        if (static_cast<const MSG *>(message)->message == WM_SETTINGCHANGE)
            m_changed();
        // False lets the message go on to Qt and the windows.
        return false;
    }

private:
    std::function<void()> m_changed;
};

} // namespace

DesktopMode::DesktopMode(QObject *parent)
    : QObject(parent)
{
    // Deleted by its parent; its base class then takes it out of the application's filters.
    new SettingsListener([this] { ask(); }, this);
    ask();
}

void DesktopMode::ask()
{
    const QSettings personalize(u"HKEY_CURRENT_USER\\Software\\Microsoft\\Windows\\CurrentVersion\\"
                                "Themes\\Personalize"_s,
                                QSettings::NativeFormat);
    // Without the entry the default 1 counts, which is light.
    const bool dark = personalize.value(u"AppsUseLightTheme"_s, 1).toInt() == 0;
    // The notice comes for many settings, so only a different value is passed on.
    if (std::exchange(m_dark, dark) != dark)
        Q_EMIT changed();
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
    // The slot takes none of the signal's arguments and reads the value anew.
    QDBusConnection::sessionBus().connect(service, path, interface, u"SettingChanged"_s, this,
                                          SLOT(ask()));
    ask();
}

void DesktopMode::ask()
{
    auto question = QDBusMessage::createMethodCall(service, path, interface, u"Read"_s);
    question << u"org.freedesktop.appearance"_s << u"color-scheme"_s;
    // A child of this object, so an answer still awaited at its end is dropped.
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
