// The application's picture: a dart in a dartboard, in the colours of the theme.
#pragma once

#include <QColor>
#include <QQuickPaintedItem>

namespace tarnwick
{

class Emblem : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor key MEMBER m_key NOTIFY changed)
    Q_PROPERTY(QColor surface MEMBER m_surface NOTIFY changed)
    Q_PROPERTY(QColor contrast MEMBER m_contrast NOTIFY changed)

public:
    explicit Emblem(QQuickItem *parent = nullptr);
    void paint(QPainter *painter) override;

Q_SIGNALS:
    void changed();

private:
    QColor m_key;
    QColor m_surface;
    QColor m_contrast;
};

} // namespace tarnwick
