#include "ui/pointer_filter.h"

#include <QCoreApplication>
#include <QQuickItem>
#include <QWheelEvent>

namespace tarnwick
{

PointerFilter::PointerFilter(QQuickWindow *window)
    : QObject(window)
{
    // Before the window's own filters: the one of its popups keeps the wheel to itself.
    QCoreApplication::instance()->installEventFilter(this);
}

bool PointerFilter::eventFilter(QObject *watched, QEvent *event)
{
    const QEvent::Type type = event->type();
    if (type == QEvent::HoverEnter || type == QEvent::HoverMove)
        return m_isFingerDown;
    if (watched != parent())
        return false;

    if (type == QEvent::TouchBegin) {
        m_isFingerDown = true;
    } else if (type == QEvent::TouchEnd || type == QEvent::TouchCancel) {
        m_isFingerDown = false;
        // Else the window takes the finger's last place for the mouse's.
        QCoreApplication::postEvent(watched, new QEvent(QEvent::Leave));
    } else if (type == QEvent::Wheel &&
               isOverTopPopup(watched, static_cast<QWheelEvent *>(event)->position())) {
        watched->event(event);
        return true;
    }
    return false;
}

bool PointerFilter::isOverTopPopup(const QObject *watched, QPointF place)
{
    // Its end can wait for saves, with events going on: by then it is another kind of window.
    const auto *window = qobject_cast<const QQuickWindow *>(watched);
    if (!window)
        return false;
    for (const QQuickItem *layer : window->contentItem()->childItems()) {
        if (!layer->inherits("QQuickOverlay") || !layer->isVisible())
            continue;
        // Between two popups lies what darkens the lower one, which takes no focus.
        const QQuickItem *top = layer->childAt(place.x(), place.y());
        return top && top->isFocusScope();
    }
    return false;
}

} // namespace tarnwick
