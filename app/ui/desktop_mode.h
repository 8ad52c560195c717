// Whether the desktop asks its applications to be dark; Qt 6.4 doesn't tell by itself.
#pragma once

#include <QObject>

namespace tarnwick
{

class DesktopMode : public QObject
{
    Q_OBJECT

public:
    explicit DesktopMode(QObject *parent = nullptr);
    bool dark() const { return m_dark; }

Q_SIGNALS:
    void changed();

private Q_SLOTS:
    void ask();

private:
    bool m_dark = false;
};

} // namespace tarnwick
