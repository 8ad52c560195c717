// A glyph of Font Awesome, any of them, by the name that the font gives it.
#pragma once

#include <QColor>
#include <QPainterPath>
#include <QQuickPaintedItem>

namespace tarnwick
{

/// Drawn from the font's outlines. As a text it would have to be a font of the application, and
/// taking one in makes Qt lay out everything again: a quarter of the time to the first page.
class Glyph : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString name MEMBER m_name NOTIFY nameChanged)
    Q_PROPERTY(qreal size MEMBER m_size NOTIFY changed)
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)

public:
    explicit Glyph(QQuickItem *parent = nullptr);
    void paint(QPainter *painter) override;

Q_SIGNALS:
    void nameChanged();
    void changed();

private:
    QString m_name;
    QPainterPath m_outline;
    qreal m_size = 18;
    QColor m_color;
};

/// The glyph of a player (0), a team or a computer opponent, as matches tell them apart.
QString glyphOfParticipant(size_t kind);

} // namespace tarnwick
