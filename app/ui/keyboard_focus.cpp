#include "ui/keyboard_focus.h"

#include <QQuickItem>

namespace tarnwick
{

KeyboardFocus::KeyboardFocus(QQuickWindow *window)
    : QObject(window)
    , m_window(window)
{
    window->installEventFilter(this);
    // Queued, since the control itself notes the reason of the change after this signal.
    connect(window, &QQuickWindow::activeFocusItemChanged, this, &KeyboardFocus::mark,
            Qt::QueuedConnection);
}

bool KeyboardFocus::eventFilter(QObject *, QEvent *event)
{
    const bool isKey = event->type() == QEvent::KeyPress;
    if (isKey || event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin) {
        m_keyWasLast = isKey;
        mark();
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
