// A top-level window that one child window fills. Its place and size are given in logical units and
// scaled to the monitor; its title bar is dark when the system's apps are.
#pragma once

#include <windows.h>

namespace tarnwick
{

class Win32Window
{
public:
    Win32Window();
    virtual ~Win32Window();
    Win32Window(const Win32Window &) = delete;
    Win32Window &operator=(const Win32Window &) = delete;

    // Makes the window, still hidden. False when it or its content can't be made.
    bool createRunnerWindow(const wchar_t *title, POINT origin, SIZE size);
    void destroyRunnerWindow();

    // Whether it was visible before.
    bool showRunnerWindow();

    void setWindowContent(HWND child);

    // Whether the end of the window ends the thread's message loop.
    void setQuitOnClose(bool quit) { m_quitOnClose = quit; }

protected:
    virtual LRESULT handleRunnerWindowMessage(HWND window, UINT message, WPARAM wparam,
                                              LPARAM lparam);
    virtual bool onCreate() { return true; }
    virtual void onDestroy() {}

    HWND windowHandle() const { return m_window; }

private:
    static LRESULT CALLBACK runnerWindowProc(HWND window, UINT message, WPARAM wparam,
                                             LPARAM lparam);
    void fitContent();

    HWND m_window = nullptr;
    HWND m_content = nullptr;
    bool m_quitOnClose = false;
};

} // namespace tarnwick
