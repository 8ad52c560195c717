// Whether the user still wants to hear of the phone versions.
#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

class MobileAppPromotionStore : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    Q_INVOKABLE bool isPermanentlyDismissed() const;
    Q_INVOKABLE void setPermanentlyDismissed(bool dismissed);
};

} // namespace tarnwick
