/*
 * Paints two kinds of box: a path with chosen round corners, a border and an optional gradient,
 * and a soft-edged box worked out pixel by pixel. Both repaint when their changed signal comes.
 * The soft one is drawn at a third of its size, set on each change of geometry, and stretched over
 * the item.
 */
#include "ui/panel.h"

#include <QPainter>
#include <QPainterPath>

#include <algorithm>
#include <cmath>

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
    // At most half the shorter side, so that arcs don't overlap: 100 by 40 with a border of 2
    // leaves 98 by 38, and a radius of 30 becomes 19.
    const qreal radius = qMin(m_radius, qMin(box.width(), box.height()) / 2);

    // Clockwise; the arc of a square corner is a point.
    QPainterPath path;
    // dx and dy point from the corner into the box. arcTo() also draws the straight edge up to its
    // arc, and -90 turns clockwise.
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
    // A pen of width 0 would still draw a line one pixel wide.
    painter->setPen(m_borderWidth > 0 ? QPen(m_borderColor, m_borderWidth) : QPen(Qt::NoPen));
    painter->setBrush(fill);
    painter->drawPath(path);
}

BlurredBox::BlurredBox(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    connect(this, &BlurredBox::changed, this, [this] { update(); });
}

void BlurredBox::geometryChange(const QRectF &geometry, const QRectF &oldGeometry)
{
    QQuickPaintedItem::geometryChange(geometry, oldGeometry);
    // What is blurred loses nothing when it is painted small.
    setTextureSize((geometry.size() / 3).toSize().expandedTo({1, 1}));
}

void BlurredBox::paint(QPainter *painter)
{
    QImage image(textureSize(), QImage::Format_ARGB32_Premultiplied);
    const qreal scaleX = width() / image.width();
    const qreal scaleY = height() / image.height();
    const qreal halfWidth = width() / 2 - m_blur / 2;
    const qreal halfHeight = height() / 2 - m_blur / 2;
    // The inner max keeps the bounds in order, as std::clamp needs, when the blur is wider than
    // the item.
    const qreal radius = std::clamp(m_radius, 0.0, std::max(0.0, std::min(halfWidth, halfHeight)));
    for (int y = 0; y < image.height(); ++y) {
        QRgb *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        const qreal dy = std::abs((y + 0.5) * scaleY - height() / 2) - halfHeight + radius;
        for (int x = 0; x < image.width(); ++x) {
            const qreal dx = std::abs((x + 0.5) * scaleX - width() / 2) - halfWidth + radius;
            // How far outside the box this is; negative inside.
            const qreal distance = std::hypot(std::max(dx, 0.0), std::max(dy, 0.0)) +
                                   std::min(std::max(dx, dy), 0.0) - radius;
            // The fade reaches half the blur to each side of the edge. At width 120 and blur 12
            // the edge is 54 from the centre: the share is 1 at 48, 0.5 at 54 and 0 at 60, where
            // the item ends.
            const qreal share = std::clamp(0.5 - distance / m_blur, 0.0, 1.0);
            line[x] = qPremultiply(qRgba(m_color.red(), m_color.green(), m_color.blue(),
                                         qRound(m_color.alpha() * share)));
        }
    }
    painter->drawImage(boundingRect(), image);
}

} // namespace tarnwick
