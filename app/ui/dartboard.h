// A dartboard that shows how far somebody has come around its numbers.
#pragma once

#include "domain/enums.h"

#include <QColor>
#include <QQuickPaintedItem>

namespace tarnwick
{

class Dartboard : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<int> targets MEMBER m_targets NOTIFY changed) ///< see DartboardPicture
    Q_PROPERTY(QString mode MEMBER m_mode NOTIFY changed)          ///< a name of AtcTargetMode
    Q_PROPERTY(QColor targetColor MEMBER m_targetColor NOTIFY changed)
    Q_PROPERTY(QColor hitColor MEMBER m_hitColor NOTIFY changed)
    Q_PROPERTY(QColor missedColor MEMBER m_missedColor NOTIFY changed)
    Q_PROPERTY(QColor numberColor MEMBER m_numberColor NOTIFY changed)
    Q_PROPERTY(QColor wireColor MEMBER m_wireColor NOTIFY changed)
    Q_PROPERTY(QColor surface MEMBER m_surface NOTIFY changed)

public:
    /// How it stands with a number.
    enum Target {
        Ahead,   ///< nobody has thrown at it yet
        Current, ///< the next dart is for it
        Hit,
        Missed,
    };
    Q_ENUM(Target)

    explicit Dartboard(QQuickItem *parent = nullptr);
    void paint(QPainter *painter) override;

Q_SIGNALS:
    void changed();

private:
    QList<int> m_targets;
    QString m_mode;
    QColor m_targetColor;
    QColor m_hitColor;
    QColor m_missedColor;
    QColor m_numberColor;
    QColor m_wireColor;
    QColor m_surface;
};

struct DartboardPicture {
    QList<int> targets = {}; ///< Dartboard::Target of 1 to 20 and the bull, in this order
    AtcTargetMode mode = AtcTargetMode::singles; ///< says which ring shows the colours
    QColor targetColor = {};
    QColor hitColor = {};
    QColor missedColor = {};
    QColor numberColor = {};
    QColor wireColor = {};
    QColor surface = {}; ///< of the disc and the bull, which let the page shine through
};

/// Paints it as large as the size allows, in its middle.
void paintDartboard(QPainter *painter, const QSizeF &size, const DartboardPicture &picture);

} // namespace tarnwick
