#include "ui/keyboard_focus.h"

#include <QCoreApplication>
#include <QQuickItem>

namespace tarnwick
{

KeyboardFocus::KeyboardFocus(QQuickWindow *window)
    : QObject(window)
    , m_window(window)
{
    // Before the window's own filters: the one of its popups keeps their clicks to itself.
    QCoreApplication::instance()->installEventFilter(this);
    // Queued, since the control itself notes the reason of the change after this signal.
    connect(window, &QQuickWindow::activeFocusItemChanged, this, &KeyboardFocus::mark,
            Qt::QueuedConnection);
}

bool KeyboardFocus::eventFilter(QObject *watched, QEvent *event)
{
    const bool isKey = event->type() == QEvent::KeyPress;
    const bool isPress =
        isKey || event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin;
    if (isPress && watched == m_window) {
        m_keyWasLast = isKey;
        // Queued, since a control may ask whether it was framed when the key went down.
        QMetaObject::invokeMethod(this, &KeyboardFocus::mark, Qt::QueuedConnection);
    }
    return false;
}

void KeyboardFocus::mark()
{
    QQuickItem *item = m_window ? m_window->activeFocusItem() : nullptr;
    if (item && item->metaObject()->indexOfProperty("focusReason") >= 0)
        item->setProperty("focusReason", m_keyWasLast ? Qt::TabFocusReason : Qt::MouseFocusReason);
}

} // namespace tarnwick
