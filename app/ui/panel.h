// Boxes that Qt Quick's Rectangle can't draw.
#pragma once

#include <QColor>
#include <QQuickPaintedItem>

namespace tarnwick
{

/// A box with a diagonal gradient (top left to bottom right) and corners rounded one by one.
class Panel : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)
    Q_PROPERTY(QColor endColor MEMBER m_endColor NOTIFY changed)
    Q_PROPERTY(QColor borderColor MEMBER m_borderColor NOTIFY changed)
    Q_PROPERTY(qreal borderWidth MEMBER m_borderWidth NOTIFY changed)
    Q_PROPERTY(qreal radius MEMBER m_radius NOTIFY changed)
    Q_PROPERTY(int corners MEMBER m_corners NOTIFY changed)

public:
    enum Corner {
        TopLeft = 1,
        TopRight = 2,
        BottomRight = 4,
        BottomLeft = 8,
        Left = TopLeft | BottomLeft,
        Right = TopRight | BottomRight,
        Top = TopLeft | TopRight,
        All = Left | Right,
    };
    Q_ENUM(Corner)

    explicit Panel(QQuickItem *parent = nullptr);
    void paint(QPainter *painter) override;

Q_SIGNALS:
    void changed();

private:
    QColor m_color = Qt::transparent;
    QColor m_endColor; ///< none: no gradient
    QColor m_borderColor;
    qreal m_borderWidth = 0;
    qreal m_radius = 0;
    int m_corners = All;
};

/// A box whose edge is `blur` wide: it begins to show at the item's own edge.
class BlurredBox : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)
    Q_PROPERTY(qreal radius MEMBER m_radius NOTIFY changed)
    Q_PROPERTY(qreal blur MEMBER m_blur NOTIFY changed)

public:
    explicit BlurredBox(QQuickItem *parent = nullptr);
    void paint(QPainter *painter) override;

Q_SIGNALS:
    void changed();

protected:
    void geometryChange(const QRectF &geometry, const QRectF &oldGeometry) override;

private:
    QColor m_color;
    qreal m_radius = 0;
    qreal m_blur = 12;
};

} // namespace tarnwick
