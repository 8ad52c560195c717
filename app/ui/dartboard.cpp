/*
 * Draws a dartboard coloured by how far a player has come, and wraps it as an item for QML. A
 * changed property asks for a repaint; paint then packs the item's fields into a DartboardPicture
 * for paintDartboard, which knows nothing of the item. The board is laid out around the origin in
 * shares of one radius, with angles in degrees against the clock. Disc, wedges, rings, numbers and
 * bull are painted in this order, and the wires last, over all of them.
 */
#include "ui/dartboard.h"

#include "games/dart.h"
#include "ui/theme.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>
#include <numbers>

namespace tarnwick
{

namespace
{

// Shares of the radius.
constexpr qreal innerBull = 0.07;
constexpr qreal outerBull = 0.15;
constexpr qreal trebles[] = {0.52, 0.58};
constexpr qreal doubles[] = {0.82, 0.88};
constexpr qreal edge = doubles[1];
constexpr qreal numbers = 0.96;

constexpr qreal sweep = 18; // degrees of a number

QRectF square(qreal radius)
{
    return {-radius, -radius, 2 * radius, 2 * radius};
}

QPointF onCircle(qreal radius, qreal degrees)
{
    // Screen y grows downwards, so the sine is negated: 90 degrees gives (0, -radius), the top.
    const qreal angle = degrees * std::numbers::pi / 180;
    return {radius * std::cos(angle), -radius * std::sin(angle)};
}

/// What lies between two circles; from the middle on, a wedge.
QPainterPath field(qreal inner, qreal outer, qreal start)
{
    QPainterPath path;
    // Starts on the arc itself; otherwise a line from the origin would lead to it. The inner arc
    // runs back with a negative sweep, so arcTo draws one straight side by itself and closeSubpath
    // the other.
    path.arcMoveTo(square(outer), start);
    path.arcTo(square(outer), start, sweep);
    if (inner > 0)
        path.arcTo(square(inner), start + sweep, -sweep);
    else
        path.lineTo(0, 0);
    path.closeSubpath();
    return path;
}

/// Centred by its digits, not by its line.
void drawNumber(QPainter *painter, int number, QPointF middle, qreal size, QFont::Weight weight,
                const QColor &colour)
{
    QFont font = painter->font();
    // Qt refuses a pixel size of 0, to which a tiny board would round.
    font.setPixelSize(std::max(1, qRound(size)));
    font.setWeight(weight);
    font.setHintingPreference(QFont::PreferNoHinting);
    QPainterPath digits;
    digits.addText({}, font, QString::number(number));
    painter->fillPath(digits.translated(middle - digits.boundingRect().center()), colour);
}

} // namespace

void paintDartboard(QPainter *painter, const QSizeF &size, const DartboardPicture &picture)
{
    // The 0.97 leaves room for the mark around the next number, which reaches 0.96 + 0.066 = 1.026
    // radii, or 0.995 of the half size.
    const qreal radius = 0.97 * std::min(size.width(), size.height()) / 2;
    // Places that a short or empty list lacks count as Ahead.
    const auto targetAt = [&](int place) { return picture.targets.value(place, Dartboard::Ahead); };
    const auto colourOf = [&](int target, const QColor &otherwise) {
        return target == Dartboard::Current  ? picture.targetColor
               : target == Dartboard::Hit    ? picture.hitColor
               : target == Dartboard::Missed ? picture.missedColor
                                             : otherwise;
    };
    // Singles share the outer ring with doubles, but fainter once the dart is thrown.
    const auto &ring = picture.mode == AtcTargetMode::trebles ? trebles : doubles;
    const float ringOpacity = picture.mode == AtcTargetMode::singles ? 0.45f : 0.75f;

    painter->save();
    painter->setRenderHint(QPainter::Antialiasing);
    painter->translate(size.width() / 2, size.height() / 2);
    painter->setPen(Qt::NoPen);
    painter->setBrush(faded(picture.surface, 0.15f));
    painter->drawEllipse(square(edge * radius));

    QPainterPath wires;
    for (int i = 0; i < 20; ++i) {
        const int number = boardNumbers[i];
        // Targets are sorted by number, not by place on the board: 20 is found at index 19.
        const int target = targetAt(number - 1);
        const bool isNext = target == Dartboard::Current;
        // The first number is centred at the top, from 81 to 99 degrees; the second runs from 63
        // to 81, so the order goes with the clock.
        const qreal start = 90 - sweep / 2 - i * sweep; // counted against the clock
        const QColor colour = colourOf(target, faded(picture.numberColor, 0.7f));
        if (target != Dartboard::Ahead) {
            painter->fillPath(field(0, edge * radius, start), faded(colour, isNext ? 0.3f : 0.1f));
            painter->fillPath(field(ring[0] * radius, ring[1] * radius, start),
                              faded(colour, isNext ? 1 : ringOpacity));
        }
        wires.moveTo(onCircle(outerBull * radius, start));
        wires.lineTo(onCircle(edge * radius, start));

        const QPointF middle = onCircle(numbers * radius, start + sweep / 2);
        if (isNext) {
            // Not in the player's colour, which can be too dark to be read from afar.
            painter->setBrush(mixed(picture.surface, colour, 0.4f));
            painter->setPen(QPen(colour, 0.01 * radius));
            painter->drawEllipse(middle, 0.066 * radius, 0.066 * radius);
        }
        drawNumber(painter, number, middle, radius * (isNext ? 0.096 : 0.087),
                   isNext ? QFont::Black : QFont::Bold, isNext ? picture.numberColor : colour);
    }

    const int bull = targetAt(20);
    // The mark of the next number leaves its pen set, which would outline the bull.
    painter->setPen(Qt::NoPen);
    // The outer bull only tells whether the bull is next; a hit or a miss shows in the inner one.
    painter->setBrush(bull == Dartboard::Current ? faded(picture.targetColor, 0.3f)
                                                 : faded(picture.surface, 0.25f));
    painter->drawEllipse(square(outerBull * radius));
    painter->setBrush(colourOf(bull, faded(picture.surface, 0.45f)));
    painter->drawEllipse(square(innerBull * radius));

    // All in one: where two lines met, their colour would be stronger.
    for (const qreal circle : {innerBull, outerBull, trebles[0], trebles[1], doubles[0], edge})
        wires.addEllipse(square(circle * radius));
    painter->strokePath(wires, QPen(faded(picture.wireColor, 0.3f), 1.2));
    painter->restore();
}

Dartboard::Dartboard(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &Dartboard::changed, this, [this] { update(); });
}

void Dartboard::paint(QPainter *painter)
{
    // A mode that gives no value of the enum is painted as singles.
    paintDartboard(painter, size(),
                   {.targets = m_targets,
                    .mode = enumOf<AtcTargetMode>(m_mode).value_or(AtcTargetMode::singles),
                    .targetColor = m_targetColor,
                    .hitColor = m_hitColor,
                    .missedColor = m_missedColor,
                    .numberColor = m_numberColor,
                    .wireColor = m_wireColor,
                    .surface = m_surface});
}

} // namespace tarnwick
