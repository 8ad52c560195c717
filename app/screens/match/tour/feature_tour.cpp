/*
 * Works out where a tour's card fits, keeps a map from names to the controls a tour can point at,
 * and paints the darkness with a window in it. Each attached Tour enters its parent control in the
 * TourControls singleton of its QML engine, and takes it out again when renamed or destroyed. The
 * card and the window both depend on the control's rectangle, and an empty one means that there is
 * no control.
 */
#include "screens/match/tour/feature_tour.h"

#include <QPainter>
#include <QQmlEngine>

#include <algorithm>

namespace tarnwick
{

QRectF tourCardSpace(QSizeF layer, const QRectF &control)
{
    constexpr qreal margin = 16; // to the edges of the layer
    constexpr qreal gap = 14;    // to the control
    constexpr qreal leastWidth = 260;
    const qreal width = std::clamp(layer.width() - 2 * margin, 0.0, 380.0);

    // On a layer of 1000 by 600 with a control from x 700 to 900, left is 670 and right is 70. The
    // card is then 380 wide and starts at 306, which leaves the gap of 14 before the control.
    const qreal left = control.left() - gap - margin;
    const qreal right = layer.width() - control.right() - gap - margin;
    const qreal widest = std::max(left, right);
    const bool isLayerWide = layer.width() > layer.height();
    const bool isControlHigh = control.height() > layer.height() * 0.55;
    if (!control.isEmpty() && (isLayerWide || isControlHigh) && widest >= leastWidth) {
        const qreal besideWidth = std::min(width, widest);
        const qreal x = left >= right ? control.left() - gap - besideWidth : control.right() + gap;
        return {x, margin, besideWidth, layer.height() - 2 * margin};
    }

    const qreal middle = control.center().x() - width / 2;
    // The inner max keeps the upper bound from falling below the lower one on a very narrow layer,
    // which std::clamp doesn't allow.
    const qreal x =
        control.isEmpty()
            ? margin
            : std::clamp(middle, margin, std::max(margin, layer.width() - width - margin));
    const bool isBelow = control.isEmpty() || control.center().y() < layer.height() * 0.42;
    const qreal top = control.isEmpty() ? margin + gap : control.bottom() + gap;
    const qreal room = isBelow ? layer.height() - top : control.top() - gap;
    const qreal height = std::min(layer.height() * 0.62, std::max(120.0, room - margin));
    // Above the control, the height is taken off the room, so that the card's lower edge stays at
    // the gap however short the card is.
    return {x, isBelow ? top : room - height, width, height};
}

void TourControls::insert(const QString &name, QObject *control)
{
    m_all[name] = QVariant::fromValue(control);
    Q_EMIT changed();
}

void TourControls::remove(const QString &name, QObject *control)
{
    // Another page, or another pad, may have given the name to a control of its own since.
    if (m_all.value(name).value<QObject *>() != control)
        return;
    m_all.remove(name);
    Q_EMIT changed();
}

Tour::Tour(QObject *control)
    : QObject(control)
    , m_controls(qmlEngine(control)->singletonInstance<TourControls *>(
          qmlTypeId("Tarnwick.Screens", 1, 0, "TourControls")))
{
}

// The QPointer is null if the singleton went first.
Tour::~Tour()
{
    if (m_controls)
        m_controls->remove(m_name, parent());
}

void Tour::setControl(const QString &name)
{
    if (name == m_name)
        return;
    // The old name has to go before m_name is overwritten, or its entry would stay in the map.
    m_controls->remove(m_name, parent());
    m_name = name;
    m_controls->insert(m_name, parent());
    Q_EMIT controlChanged();
}

TourBackdrop::TourBackdrop(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &TourBackdrop::changed, this, [this] { update(); });
}

void TourBackdrop::paint(QPainter *painter)
{
    painter->fillRect(boundingRect(), QColor(0, 0, 0, qRound(0.68 * 255)));
    if (m_control.isEmpty())
        return;
    // Clear wipes the darkness already painted, so the fill must come first. The brush's colour
    // doesn't matter, but without a brush nothing would be cleared.
    painter->setCompositionMode(QPainter::CompositionMode_Clear);
    painter->setPen(Qt::NoPen);
    painter->setBrush(Qt::black);
    painter->drawRoundedRect(m_control.adjusted(-6, -6, 6, 6), 12, 12);
}

} // namespace tarnwick
