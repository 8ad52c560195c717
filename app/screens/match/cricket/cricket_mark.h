// What stands on a Cricket board for the marks on a number: a slash, a cross, or a circled cross.
#pragma once

#include <QColor>
#include <QQuickPaintedItem>

namespace tarnwick
{

class CricketMark : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int marks MEMBER m_marks NOTIFY changed) ///< from three on the number is closed
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)

public:
    explicit CricketMark(QQuickItem *parent = nullptr);
    void paint(QPainter *painter) override;

Q_SIGNALS:
    void changed();

private:
    int m_marks = 0;
    QColor m_color;
};

} // namespace tarnwick
