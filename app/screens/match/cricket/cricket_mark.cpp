/*
 * Draws the marks on a number in units of a 24th of the item's shorter side, from its middle, so
 * that the sign grows with the item.
 */
#include "screens/match/cricket/cricket_mark.h"

#include "games/cricket/cricket_rules.h"

#include <QPainter>

namespace tarnwick
{

CricketMark::CricketMark(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &CricketMark::changed, this, [this] { update(); });
}

void CricketMark::paint(QPainter *painter)
{
    // A square of 24 units around the middle.
    constexpr qreal stroke = 3.1;
    const qreal unit = qMin(width(), height()) / 24;
    painter->translate(width() / 2, height() / 2);
    painter->scale(unit, unit);
    painter->setPen(QPen(m_color, stroke, Qt::SolidLine, Qt::RoundCap));

    const bool isClosed = m_marks >= marksToClose;
    // y grows downwards, so the first stroke rises to the right. Within the circle it ends about
    // 8.2 from the middle, clear of the ring.
    const QPointF end = isClosed       ? QPointF(5.8, -5.8)
                        : m_marks == 2 ? QPointF(8.6, -9.4)
                                       : QPointF(5.6, -9.4);
    if (m_marks >= 1)
        painter->drawLine(-end, end);
    if (m_marks >= 2)
        painter->drawLine(QPointF(-end.x(), end.y()), QPointF(end.x(), -end.y()));
    // A radius of 12 - 1.55 = 10.45 puts the outer edge of the stroke at 12, the rim of the
    // square.
    if (isClosed)
        painter->drawEllipse(QPointF(), 12 - stroke / 2, 12 - stroke / 2);
}

} // namespace tarnwick
