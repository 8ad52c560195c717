// One of several values to choose from, as chips and switches show it.
#pragma once

#include <QObject>

namespace tarnwick
{

struct Choice {
    Q_GADGET
    Q_PROPERTY(QString value MEMBER value)
    Q_PROPERTY(QString label MEMBER label)
    Q_PROPERTY(bool chosen MEMBER chosen)

public:
    QString value = {};
    QString label = {};
    bool chosen = false;

    bool operator==(const Choice &) const = default;
};

} // namespace tarnwick
