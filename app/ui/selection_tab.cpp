/*
 * Draws a tab and the box below it as one closed outline. half() traces the right side from top to
 * bottom, and paint() uses it twice: once as it is, and once on a mirrored box for the left side.
 * Any change of a property asks for a new painting.
 */
#include "ui/selection_tab.h"

#include <QPainter>
#include <QPainterPath>

namespace tarnwick
{

static constexpr qreal stroke = 2;
static constexpr qreal radius = 9;

SelectionTabPainter::SelectionTabPainter(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &SelectionTabPainter::changed, this, [this] { update(); });
}

/// The shape from the middle of the tab's upper edge to the middle of the box's lower one, on the
/// side where x grows.
static QPainterPath half(const QRectF &tab, const QRectF &box)
{
    const qreal step = box.right() - tab.right();
    QPainterPath path(QPointF(tab.center().x(), tab.top()));
    path.lineTo(tab.right() - radius, tab.top());
    path.quadTo(tab.right(), tab.top(), tab.right(), tab.top() + radius);
    if (step > 0.5) {
        // Both curves of the step share its width. A step of 10 gives bends of 5, so the first
        // ends where the second begins.
        const qreal bend = qMin(radius, step / 2);
        path.lineTo(tab.right(), box.top() - bend);
        path.quadTo(tab.right(), box.top(), tab.right() + bend, box.top());
        path.lineTo(box.right() - bend, box.top());
        path.quadTo(box.right(), box.top(), box.right(), box.top() + bend);
    }
    path.lineTo(box.right(), box.bottom() - radius);
    path.quadTo(box.right(), box.bottom(), box.right() - radius, box.bottom());
    path.lineTo(tab.center().x(), box.bottom());
    return path;
}

void SelectionTabPainter::paint(QPainter *painter)
{
    const auto inset = [](const QRectF &rect) {
        return rect.adjusted(stroke / 2, stroke / 2, -stroke / 2, -stroke / 2);
    };
    const QRectF tab = inset(m_tab), box = inset(m_box);
    const QTransform mirrored(-1, 0, 0, 1, 2 * tab.center().x(), 0);
    QPainterPath path = half(tab, box);
    // The mirror keeps the tab in place and swaps the ends of the box. The left half is mapped
    // back and reversed, so it runs on upwards from the lower edge, where the right half ended.
    path.connectPath(mirrored.map(half(tab, mirrored.mapRect(box))).toReversed());
    path.closeSubpath();
    painter->setPen(QPen(m_borderColor, stroke));
    painter->setBrush(m_color);
    painter->drawPath(path);
}

} // namespace tarnwick
