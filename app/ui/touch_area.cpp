/*
 * Decides whether a press belongs to a key that may be smaller than a finger. Inside the key the
 * answer is yes at once. Beside it, the point has to lie in the widened area, and then the item
 * tree is searched from the key upwards for another item that takes presses and is nearer.
 */
#include "ui/touch_area.h"

#include <QQuickItem>
#include <QQuickWindow>

#include <algorithm>
#include <cmath>

namespace tarnwick
{

namespace
{

constexpr qreal leastSide = 48;
constexpr qreal mostToCorner = 24;

QRectF boxOf(const QQuickItem *item)
{
    return item->mapRectToScene({0, 0, item->width(), item->height()});
}

/// Where a press can be meant for the item.
QRectF areaOf(const QQuickItem *item)
{
    const QRectF box = boxOf(item);
    // A key 20 wide gets 14 more on either side, which makes 48; one that is 48 or wider gets
    // nothing.
    const qreal beside = std::max(0.0, (leastSide - box.width()) / 2);
    const qreal above = std::max(0.0, (leastSide - box.height()) / 2);
    if ((!beside && !above) || !qobject_cast<TouchArea *>(item->containmentMask()))
        return box;
    QRectF area = box.adjusted(-beside, -above, beside, above);
    const QRectF nearby = box.adjusted(-mostToCorner, -mostToCorner, mostToCorner, mostToCorner);
    const QRectF window = boxOf(item->window()->contentItem());
    for (const QPointF corner :
         {window.topLeft(), window.topRight(), window.bottomLeft(), window.bottomRight()}) {
        // A corner within 24 of the box stretches the area up to it, so that a press in the very
        // corner counts.
        if (nearby.contains(corner))
            area |= QRectF(corner, box.center()).normalized();
    }
    return area;
}

qreal distance(const QRectF &box, QPointF point)
{
    return std::hypot(std::max({0.0, box.left() - point.x(), point.x() - box.right()}),
                      std::max({0.0, box.top() - point.y(), point.y() - box.bottom()}));
}

/// Whether `item`, or something in it, takes presses at `point` and is nearer to it than the key.
bool isNearer(const QQuickItem *item, const QRectF &key, QPointF point)
{
    if (!item->isVisible())
        return false;
    const bool takesPresses = item->acceptedMouseButtons();
    const bool isThere = (takesPresses || item->clip()) && areaOf(item).contains(point);
    // What a clipping item holds can't be seen or pressed outside it, so its children needn't be
    // searched.
    if (item->clip() && !isThere)
        return false;
    if (takesPresses && isThere) {
        const QRectF box = boxOf(item);
        const bool isBelowKey = box.contains(key.center()); // as a card is, with keys on it
        // On a tie nothing is nearer, and the key keeps the press.
        if (!isBelowKey && distance(box, point) < distance(key, point))
            return true;
    }
    return std::ranges::any_of(
        item->childItems(), [&](const QQuickItem *child) { return isNearer(child, key, point); });
}

} // namespace

bool TouchArea::contains(const QPointF &point) const
{
    const auto *key = qobject_cast<const QQuickItem *>(parent());
    if (QRectF(0, 0, key->width(), key->height()).contains(point))
        return true;
    const QPointF scenePoint = key->mapToScene(point);
    // The window is checked first because areaOf() uses it without asking.
    if (!key->window() || !areaOf(key).contains(scenePoint))
        return false;
    const QRectF box = boxOf(key);
    // Compares the siblings at each level. The branch the climb came from is skipped, as it has
    // been searched already.
    for (const QQuickItem *item = key; const QQuickItem *around = item->parentItem();
         item = around) {
        for (const QQuickItem *other : around->childItems()) {
            if (other != item && isNearer(other, box, scenePoint))
                return false;
        }
        // Whatever lies below this can't be pressed here.
        if (around->acceptedMouseButtons() && boxOf(around).contains(scenePoint))
            break;
    }
    return true;
}

} // namespace tarnwick
