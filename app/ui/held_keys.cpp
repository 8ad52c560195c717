#include "ui/held_keys.h"

#include <QGuiApplication>
#include <QKeyEvent>
#include <QWindow>

#if QT_CONFIG(xcb)
#include <X11/XKBlib.h>
#undef FocusOut // of X11, as the next two
#undef KeyPress
#undef KeyRelease
#endif

namespace tarnwick
{

HeldKeys::HeldKeys(QWindow *window)
    : QObject(window)
{
#if QT_CONFIG(xcb)
    // By itself, X11 tells of a release before each repeat, which Qt can't always tell from a real
    // one. Under Wayland there is no such display, and no need.
    const auto *x11 = qGuiApp->nativeInterface<QNativeInterface::QX11Application>();
    if (x11 && x11->display())
        XkbSetDetectableAutoRepeat(x11->display(), True, nullptr);
#endif
    // Before the window's own filters, such as those of its popups.
    QCoreApplication::instance()->installEventFilter(this);
}

bool HeldKeys::eventFilter(QObject *watched, QEvent *event)
{
    if (watched != parent())
        return false;
    if (event->type() == QEvent::FocusOut)
        m_held.clear(); // another window hears of their release
    if (event->type() != QEvent::KeyPress && event->type() != QEvent::KeyRelease)
        return false;

    const auto *key = static_cast<const QKeyEvent *>(event);
    const quint32 code = key->nativeScanCode() ? key->nativeScanCode() : quint32(key->key());
    if (event->type() == QEvent::KeyRelease) {
        if (key->isAutoRepeat())
            return true; // some systems put one before each repeat
        m_held.remove(code);
        return false;
    }
    QObject *focus = QGuiApplication::focusObject();
    const auto held = m_held.constFind(code);
    if (held == m_held.cend()) {
        m_held.insert(code, focus);
        return false;
    }
    // What a press has opened isn't pressed or closed by the same.
    const bool presses = key->key() == Qt::Key_Space || key->key() == Qt::Key_Return ||
                         key->key() == Qt::Key_Enter || key->key() == Qt::Key_Escape;
    if (presses && *held != focus)
        return true;
    if (key->isAutoRepeat())
        return false;
    QKeyEvent repeat(QEvent::KeyPress, key->key(), key->modifiers(), key->nativeScanCode(),
                     key->nativeVirtualKey(), key->nativeModifiers(), key->text(), true,
                     quint16(key->count()));
    QCoreApplication::sendEvent(watched, &repeat);
    event->setAccepted(repeat.isAccepted());
    return true;
}

} // namespace tarnwick
