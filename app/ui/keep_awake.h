// Keeps the screen from going dark: nobody touches the computer while a dart is in the air.
#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

class KeepAwake : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool active READ isActive WRITE setActive NOTIFY activeChanged)

public:
    using QObject::QObject;
    ~KeepAwake() override { setActive(false); }

    bool isActive() const { return m_active; }
    void setActive(bool active);

Q_SIGNALS:
    void activeChanged();

private:
    void keepScreenAwake();
    void releaseScreenAwake();

    bool m_active = false;
};

} // namespace tarnwick
