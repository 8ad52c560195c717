#include "ui/emblem.h"

#include "ui/theme.h"

#include <QPainter>
#include <QPainterPath>

namespace tarnwick
{

namespace
{

/// The twenty fields of a ring, an odd one at the top. Each is a path of its own: all in one take
/// twice as long to fill.
void drawRing(QPainter *painter, qreal inner, qreal outer, const QColor &even, const QColor &odd)
{
    const QRectF outside(-outer, -outer, 2 * outer, 2 * outer);
    const QRectF inside(-inner, -inner, 2 * inner, 2 * inner);
    painter->setPen(Qt::NoPen);
    for (int i = 0; i < 20; ++i) {
        const qreal start = 81 + 18 * i;
        QPainterPath field;
        field.arcMoveTo(outside, start);
        field.arcTo(outside, start, 18);
        field.arcTo(inside, start + 18, -18);
        painter->setBrush(i % 2 ? even : odd);
        painter->drawPath(field);
    }
}

void drawDisc(QPainter *painter, qreal radius, const QBrush &brush)
{
    painter->setPen(Qt::NoPen);
    painter->setBrush(brush);
    painter->drawEllipse(QPointF(), radius, radius);
}

} // namespace

Emblem::Emblem(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &Emblem::changed, this, [this] { update(); });
}

void Emblem::paint(QPainter *painter)
{
    // A square of 500 units around the middle.
    const qreal unit = qMin(width(), height()) / 500;
    painter->translate(width() / 2, height() / 2);
    painter->scale(unit, unit);

    QRadialGradient glow(QPointF(), 250);
    glow.setColorAt(0.8, faded(m_key, 0.35f));
    glow.setColorAt(1, faded(m_key, 0));
    drawDisc(painter, 250, glow);

    drawDisc(painter, 222, m_surface);
    // Mixed beforehand: painting with opaque colours is several times quicker.
    drawRing(painter, 22, 186, mixed(m_surface, m_key, 0.10f), mixed(m_surface, m_key, 0.24f));
    drawRing(painter, 108, 122, mixed(m_surface, m_contrast, 0.85f), m_key);
    drawRing(painter, 172, 186, mixed(m_surface, m_contrast, 0.85f), m_key);
    drawDisc(painter, 22, m_key);
    drawDisc(painter, 10, m_contrast);

    // The dart, its point in the bull, drawn as if it flew to the left.
    painter->rotate(-38);
    painter->setPen(Qt::NoPen);
    painter->setBrush(m_contrast);
    QPainterPath dart;
    dart.setFillRule(Qt::WindingFill);
    dart.moveTo(0, 0);
    dart.lineTo(60, -2.5);
    dart.lineTo(60, 2.5);
    dart.closeSubpath();
    dart.addRoundedRect(56, -8, 84, 16, 6, 6);
    dart.addRect(138, -3.5, 70, 7);
    painter->drawPath(dart);
    painter->setBrush(m_key);
    QPainterPath flight;
    flight.moveTo(176, 0);
    flight.lineTo(206, -34);
    flight.lineTo(250, -34);
    flight.lineTo(236, 0);
    flight.closeSubpath();
    painter->drawPath(flight);
    painter->scale(1, -1);
    painter->setBrush(m_key.darker(130));
    painter->drawPath(flight);
}

} // namespace tarnwick
