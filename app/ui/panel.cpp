#include "ui/panel.h"

#include <QPainter>
#include <QPainterPath>

namespace tarnwick
{

Panel::Panel(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &Panel::changed, this, [this] { update(); });
}

void Panel::paint(QPainter *painter)
{
    // The border lies inside the box, its middle half its width from the edge.
    const qreal inset = m_borderWidth / 2;
    const QRectF box = boundingRect().adjusted(inset, inset, -inset, -inset);
    const qreal radius = qMin(m_radius, qMin(box.width(), box.height()) / 2);

    // Clockwise; the arc of a square corner is a point.
    QPainterPath path;
    const auto round = [&](Corner which, QPointF corner, qreal dx, qreal dy, qreal startAngle) {
        const qreal r = m_corners & which ? radius : 0;
        const QPointF centre = corner + QPointF(dx * r, dy * r);
        if (r > 0)
            path.arcTo(centre.x() - r, centre.y() - r, 2 * r, 2 * r, startAngle, -90);
        else
            path.lineTo(corner);
    };
    path.moveTo(box.center().x(), box.top());
    round(TopRight, box.topRight(), -1, 1, 90);
    round(BottomRight, box.bottomRight(), -1, -1, 0);
    round(BottomLeft, box.bottomLeft(), 1, -1, 270);
    round(TopLeft, box.topLeft(), 1, 1, 180);
    path.closeSubpath();

    QBrush fill(m_color);
    if (m_endColor.isValid()) {
        QLinearGradient gradient(box.topLeft(), box.bottomRight());
        gradient.setStops({{0, m_color}, {1, m_endColor}});
        fill = gradient;
    }
    painter->setPen(m_borderWidth > 0 ? QPen(m_borderColor, m_borderWidth) : QPen(Qt::NoPen));
    painter->setBrush(fill);
    painter->drawPath(path);
}

} // namespace tarnwick
