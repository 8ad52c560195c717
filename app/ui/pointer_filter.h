// Where Qt errs about the pointers of a window: a finger would leave its light and its tip behind
// as a resting mouse does, and the wheel wouldn't scroll what lies above an open dialog.
#pragma once

#include <QObject>
#include <QQuickWindow>

namespace tarnwick
{

class PointerFilter : public QObject
{
public:
    /// Belongs to the window.
    explicit PointerFilter(QQuickWindow *window);

    bool eventFilter(QObject *watched, QEvent *event) override;

private:
    static bool isOverTopPopup(const QObject *watched, QPointF place);

    bool m_isFingerDown = false;
};

} // namespace tarnwick
