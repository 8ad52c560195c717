// What a tour over a match page is made of besides its card: the controls that it explains, the
// darkness around them, and where the card has room.
#pragma once

#include <QPointer>
#include <QQuickPaintedItem>
#include <QVariantMap>

namespace tarnwick
{

/// Where the card may stand on a layer of this size, its top left corner and width included. It
/// goes beside the control where the layer is wide, else below or above it. The control may be
/// missing.
QRectF tourCardSpace(QSizeF layer, const QRectF &control);

/// The controls of the open pages, by the names that Tour gives them.
class TourControls : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QVariantMap all READ all NOTIFY changed)

public:
    QVariantMap all() const { return m_all; }
    void insert(const QString &name, QObject *control);
    void remove(const QString &name, QObject *control);

    Q_INVOKABLE QRectF cardSpace(QSizeF layer, const QRectF &control) const
    {
        return tourCardSpace(layer, control);
    }

Q_SIGNALS:
    void changed();

private:
    QVariantMap m_all;
};

/// Makes a control known to the tours: `Tour.control: "checkScore"`.
class Tour : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("It is attached to a control.")
    QML_ATTACHED(Tour)
    Q_PROPERTY(QString control READ control WRITE setControl NOTIFY controlChanged)

public:
    explicit Tour(QObject *control);
    ~Tour() override;
    static Tour *qmlAttachedProperties(QObject *control) { return new Tour(control); }

    QString control() const { return m_name; }
    void setControl(const QString &name);

Q_SIGNALS:
    void controlChanged();

private:
    QPointer<TourControls> m_controls;
    QString m_name;
};

/// Darkens the page but for a rounded window around one control.
class TourBackdrop : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QRectF control MEMBER m_control NOTIFY changed)

public:
    explicit TourBackdrop(QQuickItem *parent = nullptr);
    void paint(QPainter *painter) override;

Q_SIGNALS:
    void changed();

private:
    QRectF m_control; ///< empty: all is dark
};

} // namespace tarnwick
