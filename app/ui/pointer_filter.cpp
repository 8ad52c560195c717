#include "ui/pointer_filter.h"

#include <QCoreApplication>
#include <QQuickItem>
#include <QWheelEvent>

namespace tarnwick
{

PointerFilter::PointerFilter(QQuickWindow *window)
    : QObject(window)
    , m_window(window)
{
    // Before the window's own filters: the one of its popups keeps the wheel to itself.
    QCoreApplication::instance()->installEventFilter(this);
}

bool PointerFilter::eventFilter(QObject *watched, QEvent *event)
{
    const QEvent::Type type = event->type();
    if (type == QEvent::HoverEnter || type == QEvent::HoverMove)
        return m_isFingerDown;
    if (!m_window || watched != m_window)
        return false;

    if (type == QEvent::TouchBegin) {
        m_isFingerDown = true;
    } else if (type == QEvent::TouchEnd || type == QEvent::TouchCancel) {
        m_isFingerDown = false;
        // Else the window takes the finger's last place for the mouse's.
        QCoreApplication::postEvent(m_window, new QEvent(QEvent::Leave));
    } else if (type == QEvent::Wheel &&
               isOverTopPopup(static_cast<QWheelEvent *>(event)->position())) {
        watched->event(event);
        return true;
    }
    return false;
}

bool PointerFilter::isOverTopPopup(QPointF place) const
{
    for (const QQuickItem *layer : m_window->contentItem()->childItems()) {
        if (!layer->inherits("QQuickOverlay") || !layer->isVisible())
            continue;
        // Between two popups lies what darkens the lower one, which takes no focus.
        const QQuickItem *top = layer->childAt(place.x(), place.y());
        return top && top->isFocusScope();
    }
    return false;
}

} // namespace tarnwick
