// A key that is held down is pressed once, on every system: each press may enter a visit, and
// whoever has darts in the other hand is slow to let go.
#pragma once

#include <QHash>
#include <QObject>
#include <QPointer>

class QWindow;

namespace tarnwick
{

/// Marks each press of a key that wasn't released as a repeat, for all that listens in the window.
class HeldKeys : public QObject
{
    Q_OBJECT

public:
    /// Belongs to the window.
    explicit HeldKeys(QWindow *window);

    bool eventFilter(QObject *watched, QEvent *event) override;

private:
    QHash<quint32, QPointer<QObject>> m_held; ///< with what had the focus when they went down
};

} // namespace tarnwick
