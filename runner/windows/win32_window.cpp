/*
 * Ties a native window to a C++ object and turns its messages into virtual calls.
 * createRunnerWindow hands the object to the system, runnerWindowProc stores it with the window,
 * and later messages go from there to handleRunnerWindowMessage. Both handles are cleared when
 * WM_DESTROY arrives, so a null m_window means that there is no window. The objects share a window
 * class that lives from the first constructor to the last destructor.
 */
#include "runner/windows/win32_window.h"

#include "engine/engine.h"

#include <dwmapi.h>

namespace tarnwick
{

namespace
{

constexpr wchar_t className[] = L"TarnwickWindow";
constexpr int iconResource = 101;
constexpr DWORD immersiveDarkMode = 20; // a window attribute that not every SDK names

// Counts objects, not windows. It has no lock, so the objects must be made and destroyed on one
// thread.
int liveWindowCount = 0;

void updateTitleBarTheme(HWND window)
{
    DWORD light = 0;
    DWORD size = sizeof light;
    if (RegGetValueW(
            HKEY_CURRENT_USER, L"Software\\Microsoft\\Windows\\CurrentVersion\\Themes\\Personalize",
            L"AppsUseLightTheme", RRF_RT_REG_DWORD, nullptr, &light, &size) != ERROR_SUCCESS)
        return;
    // The setting says light, the attribute wants dark: 0 turns into TRUE, 1 into FALSE.
    const BOOL dark = light == 0;
    DwmSetWindowAttribute(window, immersiveDarkMode, &dark, sizeof dark);
}

// Lets the system scale the title bar too; its first versions with DPI by monitor want to be asked.
void scaleTitleBar(HWND window)
{
    // Looked up at run time, since older systems don't export it and a direct import would keep
    // the program from starting there.
    const auto enable = reinterpret_cast<void *>(
        GetProcAddress(GetModuleHandleW(L"User32.dll"), "EnableNonClientDpiScaling"));
    if (enable)
        reinterpret_cast<BOOL(WINAPI *)(HWND)>(enable)(window);
}

// Whether the whole window can be seen when it is shown where it was made.
bool fitsIntoScreen(HWND window)
{
    MONITORINFO monitor = {};
    monitor.cbSize = sizeof monitor;
    GetMonitorInfoW(MonitorFromWindow(window, MONITOR_DEFAULTTONEAREST), &monitor);
    RECT place, both;
    GetWindowRect(window, &place);
    // The union equals the work area just when the window lies inside it. A window from 1000 to
    // 2280 on an area 1920 wide gives a union up to 2280, so it doesn't fit.
    UnionRect(&both, &place, &monitor.rcWork);
    return EqualRect(&both, &monitor.rcWork);
}

} // namespace

Win32Window::Win32Window()
{
    if (liveWindowCount++ > 0)
        return;
    WNDCLASSW windowClass = {};
    windowClass.lpszClassName = className;
    windowClass.style = CS_HREDRAW | CS_VREDRAW;
    windowClass.lpfnWndProc = runnerWindowProc;
    windowClass.hInstance = GetModuleHandleW(nullptr);
    windowClass.hIcon = LoadIconW(windowClass.hInstance, MAKEINTRESOURCEW(iconResource));
    windowClass.hCursor = LoadCursorW(nullptr, IDC_ARROW);
    RegisterClassW(&windowClass);
}

Win32Window::~Win32Window()
{
    // The derived part is already gone here, so WM_DESTROY reaches this class's handler and its
    // empty onDestroy. A derived class that needs its own onDestroy must destroy the window in its
    // destructor.
    destroyRunnerWindow();
    if (--liveWindowCount == 0)
        UnregisterClassW(className, GetModuleHandleW(nullptr));
}

bool Win32Window::createRunnerWindow(const wchar_t *title, POINT origin, SIZE size)
{
    destroyRunnerWindow();
    // At 144 DPI the scale is 1.5, and a width of 1280 becomes 1920 pixels.
    const double scale =
        engineMonitorDpi(MonitorFromPoint(origin, MONITOR_DEFAULTTONEAREST)) / 96.0;
    const auto scaled = [scale](LONG length) { return static_cast<int>(length * scale); };
    const HWND window = CreateWindowW(className, title, WS_OVERLAPPEDWINDOW, scaled(origin.x),
                                      scaled(origin.y), scaled(size.cx), scaled(size.cy), nullptr,
                                      nullptr, GetModuleHandleW(nullptr), this);
    if (!window)
        return false;
    updateTitleBarTheme(window);
    return onCreate();
}

void Win32Window::destroyRunnerWindow()
{
    // WM_DESTROY is handled before DestroyWindow returns and clears m_window, so a second call
    // does nothing.
    if (m_window)
        DestroyWindow(m_window);
}

bool Win32Window::showRunnerWindow()
{
    return ShowWindow(m_window, fitsIntoScreen(m_window) ? SW_SHOWNORMAL : SW_SHOWMAXIMIZED);
}

void Win32Window::setWindowContent(HWND child)
{
    m_content = child;
    SetParent(child, m_window);
    fitContent();
    SetFocus(child);
}

void Win32Window::fitContent()
{
    RECT area;
    GetClientRect(m_window, &area);
    MoveWindow(m_content, 0, 0, area.right, area.bottom, true);
}

LRESULT CALLBACK Win32Window::runnerWindowProc(HWND window, UINT message, WPARAM wparam,
                                               LPARAM lparam)
{
    // Messages that come before WM_NCCREATE find no object with the window and get the default
    // handling.
    if (message == WM_NCCREATE) {
        const auto self = static_cast<Win32Window *>(
            reinterpret_cast<const CREATESTRUCTW *>(lparam)->lpCreateParams);
        SetWindowLongPtrW(window, GWLP_USERDATA, reinterpret_cast<LONG_PTR>(self));
        scaleTitleBar(window);
        self->m_window = window;
    } else if (const auto self =
                   reinterpret_cast<Win32Window *>(GetWindowLongPtrW(window, GWLP_USERDATA))) {
        return self->handleRunnerWindowMessage(window, message, wparam, lparam);
    }
    return DefWindowProcW(window, message, wparam, lparam);
}

LRESULT Win32Window::handleRunnerWindowMessage(HWND window, UINT message, WPARAM wparam,
                                               LPARAM lparam)
{
    switch (message) {
    case WM_DESTROY:
        // onDestroy runs with both handles already null, so windowHandle() gives nothing there.
        m_window = nullptr;
        m_content = nullptr;
        onDestroy();
        if (m_quitOnClose)
            PostQuitMessage(0);
        return 0;
    case WM_DPICHANGED: {
        const RECT &suggested = *reinterpret_cast<const RECT *>(lparam);
        // The new size brings a WM_SIZE, which fits the content.
        SetWindowPos(window, nullptr, suggested.left, suggested.top,
                     suggested.right - suggested.left, suggested.bottom - suggested.top,
                     SWP_NOZORDER | SWP_NOACTIVATE);
        return 0;
    }
    case WM_SIZE:
        if (m_content)
            fitContent();
        return 0;
    case WM_ACTIVATE:
        if (m_content)
            SetFocus(m_content);
        return 0;
    case WM_DWMCOLORIZATIONCOLORCHANGED:
        updateTitleBarTheme(window);
        return 0;
    }
    return DefWindowProcW(window, message, wparam, lparam);
}

} // namespace tarnwick
