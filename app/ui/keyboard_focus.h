// Which control has the keyboard shows whenever a key was used last, also when the focus came there
// by itself: from a page, a sheet or a drawer that closed.
#pragma once

#include <QObject>
#include <QPointer>
#include <QQuickWindow>

namespace tarnwick
{

/// Tells it to the control with the focus, whose `visualFocus` follows.
class KeyboardFocus : public QObject
{
    Q_OBJECT

public:
    /// Belongs to the window.
    explicit KeyboardFocus(QQuickWindow *window);

    bool eventFilter(QObject *watched, QEvent *event) override;

private:
    void mark();

    QPointer<QQuickWindow> m_window; ///< its end can wait for saves, with events going on
    bool m_keyWasLast = false;
};

} // namespace tarnwick
