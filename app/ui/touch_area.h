// Room for a finger around keys that are smaller than it.
#pragma once

#include <QObject>
#include <QPointF>
#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

/// The `containmentMask` of a key, or of the strip that keys lie in. A press beside a small key
/// counts for it, as long as no other key is nearer. A key next to a corner of the window has that
/// corner, too.
class TouchArea : public QObject
{
    Q_OBJECT
    QML_ELEMENT

public:
    using QObject::QObject;

    /// Qt Quick asks for each press and each move of the mouse.
    Q_INVOKABLE bool contains(const QPointF &point) const;
};

} // namespace tarnwick
