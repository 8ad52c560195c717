// The outline that joins a chosen chip to what belongs to it below.
#pragma once

#include <QColor>
#include <QQuickPaintedItem>

namespace tarnwick
{

/// A box with a tab on it, drawn as one shape. A tab near an end of the box runs straight into its
/// side.
class SelectionTabPainter : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QRectF tab MEMBER m_tab NOTIFY changed)
    Q_PROPERTY(QRectF box MEMBER m_box NOTIFY changed)
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)
    Q_PROPERTY(QColor borderColor MEMBER m_borderColor NOTIFY changed)

public:
    explicit SelectionTabPainter(QQuickItem *parent = nullptr);
    void paint(QPainter *painter) override;

Q_SIGNALS:
    void changed();

private:
    QRectF m_tab;
    QRectF m_box;
    QColor m_color;
    QColor m_borderColor;
};

} // namespace tarnwick
