/*
 * Shows a chart on a page and turns mouse, wheel and keys into two things: the window of places on
 * view and the chosen place. The handlers build a fresh frame from the present state to get from
 * pixels to places, so there is no stored layout to keep up to date. Zooming and panning both end
 * in show(), which holds the window within the chart. A wheel turn that moves nothing is left to
 * the page. Changed properties run through one signal, which measures the head again and repaints.
 */
#include "ui/chart/chart_item.h"

#include "ui/chart/chart_painter.h"

#include <QGuiApplication>
#include <QStyleHints>

#include <algorithm>
#include <cmath>

namespace tarnwick
{

/// What is on view at least, in places.
static constexpr double leastWindow = 4;

ChartItem::ChartItem(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    // The style properties share this signal as their notifier, so one handler does for them. A
    // complete chart takes no buttons, and presses go on to what lies beneath.
    connect(this, &ChartItem::changed, this, [this] {
        setAcceptedMouseButtons(m_isComplete ? Qt::NoButton : Qt::LeftButton);
        measureHead();
        update();
    });
}

void ChartItem::setChart(const Chart &chart)
{
    if (chart == m_chart)
        return;
    // New values on the same axis leave the window and the chosen place as they are.
    const bool isSameAxis = chart.days == m_chart.days && chart.names == m_chart.names;
    m_chart = chart;
    if (!isSameAxis) {
        m_window = wholeOf(chart);
        m_chosen.reset();
        if (chart.isOfDays() && chart.length() == 1)
            m_chosen = 0; // there is nothing else to look at
    }
    // Comes last, because the handler measures the head with the new chart.
    Q_EMIT changed();
}

ChartStyle ChartItem::style() const
{
    return {.font = m_font,
            .text = m_textColor,
            .mutedText = m_mutedColor,
            .ground = m_groundColor,
            .sizes = m_isComplete ? completeChart : touchedChart,
            .scale = m_textScale,
            .isComplete = m_isComplete,
            .isMirrored = m_isMirrored};
}

ChartFrame ChartItem::frame() const
{
    return ChartFrame(boundingRect(), m_chart, style(), m_window);
}

void ChartItem::paint(QPainter *painter)
{
    if (!m_chart.series.isEmpty())
        paintChart(*painter, boundingRect(), m_chart, style(), m_window, m_chosen);
}

void ChartItem::measureHead()
{
    // The last box of the legend ends the head. An unchanged height sends no signal, so bindings
    // to it come to rest.
    const QList<ChartLabel> legend = frame().legend;
    const qreal height = legend.isEmpty() ? 0 : legend.last().box.bottom();
    if (std::exchange(m_headHeight, height) != height)
        Q_EMIT headHeightChanged();
}

void ChartItem::geometryChange(const QRectF &geometry, const QRectF &before)
{
    QQuickPaintedItem::geometryChange(geometry, before);
    if (geometry.width() != before.width())
        measureHead();
}

// The length must not exceed that of the whole chart, or the bounds of the clamp would cross.
// zoom() sees to that, and pan() keeps the length.
bool ChartItem::show(double first, double length)
{
    const ChartWindow whole = wholeOf(m_chart);
    first = std::clamp(first, whole.first, whole.last - length);
    const ChartWindow before = std::exchange(m_window, {first, first + length});
    if (m_window == before)
        return false;
    update();
    return true;
}

void ChartItem::zoom(qreal factor, qreal x)
{
    const double place = frame().placeAt(x), whole = wholeOf(m_chart).length();
    const double before = m_window.length();
    const double length = std::clamp(before / factor, std::min(leastWindow, whole), whole);
    // With 0 to 30 on view and the finger at 12, a factor of 1.5 gives the length 20 and the start
    // 12 - 12 * 20 / 30 = 4: the finger is still two fifths of the way in.
    show(place - (place - m_window.first) * length / before, length);
}

bool ChartItem::pan(qreal distance)
{
    const ChartFrame now = frame();
    // A drag to the right lowers the start, so the chart follows the finger.
    return show(m_window.first + now.placeAt(0) - now.placeAt(distance), m_window.length());
}

void ChartItem::choose(std::optional<int> place)
{
    if (m_chart.length() == 1 || place == m_chosen)
        return;
    m_chosen = place;
    update();
}

std::optional<int> ChartItem::nearestPlace(double place) const
{
    std::optional<int> nearest;
    for (const ChartSeries &series : m_chart.series) {
        for (const QPointF &point : series.points) {
            // Of two equally near, the first found stays. Without points the result is empty.
            if (!nearest || std::abs(point.x() - place) < std::abs(*nearest - place))
                nearest = int(point.x());
        }
    }
    return nearest;
}

void ChartItem::chooseNext(int direction)
{
    std::optional<int> next;
    // With nothing chosen, the search starts one place outside the window: with 10 to 20 on view,
    // a step to the right counts from 9 and can land on 10.
    const double from = m_chosen        ? *m_chosen
                        : direction > 0 ? m_window.first - 1
                                        : m_window.last + 1;
    for (const ChartSeries &series : m_chart.series) {
        for (const QPointF &point : series.points) {
            const double way = (point.x() - from) * direction;
            if (way > 0 && (!next || way < (*next - from) * direction))
                next = int(point.x());
        }
    }
    if (!next)
        return;
    choose(next);
    // It comes into view if it isn't there.
    const double before = std::max(0.0, m_window.first - *next);
    const double beyond = std::max(0.0, *next - m_window.last);
    // At most one of the two is above zero, so the window moves no further than it must: from 10
    // to 20, the place 23 makes it 13 to 23.
    show(m_window.first - before + beyond, m_window.length());
}

void ChartItem::focusInEvent(QFocusEvent *event)
{
    QQuickPaintedItem::focusInEvent(event);
    m_hasVisualFocus = event->reason() != Qt::MouseFocusReason;
    Q_EMIT visualFocusChanged();
}

void ChartItem::focusOutEvent(QFocusEvent *event)
{
    QQuickPaintedItem::focusOutEvent(event);
    m_hasVisualFocus = false;
    Q_EMIT visualFocusChanged();
}

void ChartItem::mousePressEvent(QMouseEvent *event)
{
    forceActiveFocus(Qt::MouseFocusReason);
    m_pressed = event->position();
    m_isDragged = false;
}

void ChartItem::mouseMoveEvent(QMouseEvent *event)
{
    const qreal distance = event->position().x() - m_pressed.x();
    // Until the drag begins, the pressed point stays, so that small moves add up. From then on it
    // follows the mouse, and each move pans by its own distance.
    if (!m_isDragged && std::abs(distance) < QGuiApplication::styleHints()->startDragDistance())
        return;
    m_isDragged = true;
    // A chart that moves is nobody else's to drag.
    if (pan(distance))
        setKeepMouseGrab(true);
    m_pressed = event->position();
}

void ChartItem::mouseReleaseEvent(QMouseEvent *event)
{
    setKeepMouseGrab(false);
    if (m_isDragged)
        return;
    const std::optional<int> place = nearestPlace(frame().placeAt(event->position().x()));
    // A press on the chosen place takes the choice back.
    choose(place == m_chosen ? std::nullopt : place);
}

void ChartItem::wheelEvent(QWheelEvent *event)
{
    if (m_isComplete)
        return event->ignore();
    const QPoint turned = event->angleDelta();
    const ChartWindow before = m_window;
    // One notch is 120, so it zooms by 1.25, and two by 1.25 * 1.25. Turned back, it divides by
    // the same.
    if (std::abs(turned.x()) > std::abs(turned.y()))
        pan(turned.x());
    else if (m_takesWheel || hasActiveFocus() || event->modifiers() & Qt::ControlModifier)
        zoom(std::pow(1.25, turned.y() / 120.0), event->position().x());
    event->setAccepted(m_window != before);
}

void ChartItem::keyPressEvent(QKeyEvent *event)
{
    switch (event->key()) {
    case Qt::Key_Left:
        return chooseNext(-1);
    case Qt::Key_Right:
        return chooseNext(1);
    case Qt::Key_Plus:
        // Zooms around the chosen place, or around the middle of the window without one.
        return zoom(1.5, frame().x(m_chosen.value_or(m_window.first + m_window.length() / 2)));
    case Qt::Key_Minus:
        return zoom(1 / 1.5, frame().x(m_chosen.value_or(m_window.first + m_window.length() / 2)));
    default:
        event->ignore();
    }
}

} // namespace tarnwick
