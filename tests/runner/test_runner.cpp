// Tests of the Windows runner: its window in this process, and tarnwick.exe as a whole with the
// test engine, which tells on standard output what it was asked to do.
#include "runner/windows/win32_window.h"

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <string>

using tarnwick::Win32Window;

namespace
{

// Counted over the whole run: it decides the exit code, and any failure up to then makes the last
// test print the engine's output.
int failures = 0;

// A failed check is noted and the test goes on, so one run can report several.
void check(bool holds, const char *what)
{
    if (!holds) {
        std::printf("FAILED: %s\n", what);
        ++failures;
    }
}

int titleBarDark = -1; // as last asked of the desktop window manager; -1: never

// Notes only attribute 20 with a value of the size of BOOL. Other requests succeed without a
// trace, so that the window behaves as usual.
HRESULT WINAPI setWindowAttribute(HWND, DWORD attribute, const void *value, DWORD size)
{
    if (attribute == 20 && size == sizeof(BOOL))
        titleBarDark = *static_cast<const BOOL *>(value);
    return S_OK;
}

// Stands in for the user's own settings as long as it lives.
class UserSettings
{
public:
    // The key is opened while HKEY_CURRENT_USER still means the user's own settings. From the
    // second call on, what this process reads or writes there lands beneath the test's key; other
    // processes notice nothing.
    UserSettings()
    {
        RegCreateKeyW(HKEY_CURRENT_USER, name, &m_key);
        RegOverridePredefKey(HKEY_CURRENT_USER, m_key);
    }
    // The redirection has to end first. With it in place, the deletion would look for the key's
    // name beneath the key itself and leave the real one behind.
    ~UserSettings()
    {
        RegOverridePredefKey(HKEY_CURRENT_USER, nullptr);
        RegCloseKey(m_key);
        RegDeleteTreeW(HKEY_CURRENT_USER, name);
    }
    // 0 stands for the dark theme. The path is created if it isn't there yet, and because of the
    // redirection it lies beneath the test's key.
    void setLightTheme(DWORD light)
    {
        RegSetKeyValueW(HKEY_CURRENT_USER,
                        L"Software\\Microsoft\\Windows\\CurrentVersion\\Themes\\Personalize",
                        L"AppsUseLightTheme", REG_DWORD, &light, sizeof light);
    }

private:
    static constexpr wchar_t name[] = L"Software\\Tarnwick runner test";
    HKEY m_key;
};

// Makes the window's handle public, so that the tests can send it messages and ask for its place.
struct TestWindow : Win32Window {
    using Win32Window::windowHandle;
    bool create() { return createRunnerWindow(L"Test", {10, 10}, {400, 300}); }
};

bool classRegistered()
{
    WNDCLASSW windowClass;
    return GetClassInfoW(GetModuleHandleW(nullptr), L"TarnwickWindow", &windowClass);
}

// Compares in screen coordinates, for child windows as well. On a mismatch the real place is
// printed, since the failed check alone wouldn't tell it.
bool hasRect(HWND window, RECT expected)
{
    RECT rect;
    GetWindowRect(window, &rect);
    if (EqualRect(&rect, &expected))
        return true;
    std::printf("the window is at (%ld, %ld) to (%ld, %ld)\n", rect.left, rect.top, rect.right,
                rect.bottom);
    return false;
}

void testClassLivesAsLongAsWindows()
{
    // The second round shows that the class can be registered again after it has gone.
    for (int round = 0; round < 2; ++round) {
        {
            TestWindow first;
            check(first.create(), "a window is created");
            {
                TestWindow second;
                check(second.create(), "a second window is created");
            }
            check(classRegistered(), "the class outlives one of two windows");
            // Called on an object that already has a window: replacing the only one left mustn't
            // end in a failure for want of the class.
            check(first.create(), "a window is created anew");
        }
        check(!classRegistered(), "the class goes with the last window");
    }
}

void testTitleBarFollowsTheme()
{
    // Declared before the window and thus destroyed after it, so the window lives wholly under the
    // test's settings.
    UserSettings settings;
    // Windows of earlier tests may have set this by the user's real theme.
    titleBarDark = -1;
    TestWindow window;
    window.create();
    check(titleBarDark == -1, "without a theme value the title bar is left alone");
    settings.setLightTheme(0);
    window.create();
    check(titleBarDark == 1, "a new window's title bar is dark in the dark theme");
    settings.setLightTheme(1);
    // Writing the value doesn't tell the window anything by itself, so the message is sent by
    // hand. SendMessageW returns only when it has been handled, and the check can follow at once.
    SendMessageW(window.windowHandle(), WM_DWMCOLORIZATIONCOLORCHANGED, 0, 0);
    check(titleBarDark == 0, "the title bar follows a change of theme");
}

void testContentFillsWindow()
{
    TestWindow window;
    window.create();
    // The content starts as a child of the message-only parent with a size of 1 by 1, so neither
    // its later parent nor its size can be right by chance.
    const HWND content = CreateWindowW(L"STATIC", L"", WS_CHILD | WS_VISIBLE, 0, 0, 1, 1,
                                       HWND_MESSAGE, nullptr, nullptr, nullptr);
    window.setWindowContent(content);
    // The result tells whether the window was visible before the call: false the first time, true
    // the second. The && keeps the calls in this order.
    check(!window.showRunnerWindow() && window.showRunnerWindow(), "it was hidden, then shown");

    // 800 by 600 on purpose. Scaling 400 by 300 from 96 to 144 DPI would give 600 by 450, so a
    // window that works out its own size instead of taking the suggested one is found out.
    RECT suggested = {50, 60, 850, 660};
    SendMessageW(window.windowHandle(), WM_DPICHANGED, MAKEWPARAM(144, 144),
                 reinterpret_cast<LPARAM>(&suggested));
    check(hasRect(window.windowHandle(), suggested), "at another DPI it takes the suggested place");
    RECT area;
    GetClientRect(window.windowHandle(), &area);
    // The client area starts at (0, 0) of its own window. Taken as two points, its corners are
    // moved to screen coordinates, which hasRect() compares.
    MapWindowPoints(window.windowHandle(), nullptr, reinterpret_cast<POINT *>(&area), 2);
    check(hasRect(content, area), "the content fills the window");
    check(GetFocus() == content, "the content has the keyboard");
}

void testWindowFitsIntoScreen()
{
    const struct {
        SIZE size;
        bool fits;
    } windows[] = {{{400, 300}, true}, {{400, 9000}, false}};
    for (const auto &[size, fits] : windows) {
        TestWindow window;
        window.createRunnerWindow(L"Test", {10, 10}, size);
        window.showRunnerWindow();
        check(IsZoomed(window.windowHandle()) != fits, "only a window too large is maximised");
    }
}

// The folder of this test program, where tarnwick.exe is expected and where the data and the
// output are put. It doesn't depend on the current folder.
std::filesystem::path folder()
{
    wchar_t path[MAX_PATH];
    GetModuleFileNameW(nullptr, path, MAX_PATH);
    return std::filesystem::path(path).parent_path();
}

// tarnwick.exe, started in another folder than its own and, as all window programs, without a
// console.
class Program
{
public:
    // Without an output handle the program gets none for its standard output and inherits nothing;
    // with one, inheritance is turned on and the handle itself has to be inheritable.
    explicit Program(const wchar_t *arguments = L"", HANDLE output = nullptr)
    {
        STARTUPINFOW startup = {};
        startup.cb = sizeof startup;
        startup.dwFlags = STARTF_USESTDHANDLES;
        startup.hStdOutput = startup.hStdError = output;
        // CreateProcessW may write into the command line, so it has to be a buffer of its own and
        // not a literal. The quotes keep a path with spaces in one piece.
        std::wstring commandLine =
            L"\"" + (folder() / "tarnwick.exe").wstring() + L"\" " + arguments;
        check(CreateProcessW(nullptr, commandLine.data(), nullptr, nullptr, output != nullptr,
                             DETACHED_PROCESS, nullptr, L"C:\\", &startup, &m_process),
              "tarnwick.exe starts");
    }

    // The window, once it is visible; null when the program ends without one.
    HWND window() const
    {
        // The wait serves as a pause of 20 ms between two looks and ends the loop once the program
        // has ended. The search covers the whole desktop by class and title, so two programs
        // running at once could be mixed up.
        while (WaitForSingleObject(m_process.hProcess, 20) == WAIT_TIMEOUT) {
            const HWND window = FindWindowW(L"TarnwickWindow", L"Tarnwick");
            if (window && IsWindowVisible(window))
                return window;
        }
        return nullptr;
    }

    // Waits for the end first, as the code of a running process is only STILL_ACTIVE.
    DWORD exitCode() const
    {
        DWORD code;
        WaitForSingleObject(m_process.hProcess, INFINITE);
        GetExitCodeProcess(m_process.hProcess, &code);
        return code;
    }

    // Waits until the window is visible, so a program just started can be closed right away. The
    // message is posted, and the wait for the end follows in exitCode().
    DWORD close() const
    {
        PostMessageW(window(), WM_CLOSE, 0, 0);
        return exitCode();
    }

private:
    PROCESS_INFORMATION m_process;
};

void testPlaceAtEveryDpi()
{
    // Place and size are given for 96 DPI and scaled, with fractions cut off: at 120 DPI 10
    // becomes 12.5 and so 12, and 1280 becomes 1600; at 168 DPI 10 becomes 17.5 and so 17.
    const struct {
        const wchar_t *dpi;
        RECT place;
    } monitors[] = {
        {L"96", {10, 10, 10 + 1280, 10 + 720}},
        {L"120", {12, 12, 12 + 1600, 12 + 900}},
        {L"168", {17, 17, 17 + 2240, 17 + 1260}},
    };
    for (const auto &[dpi, place] : monitors) {
        // The program inherits the environment as it is when it starts, so this has to come before
        // it.
        SetEnvironmentVariableW(L"TEST_ENGINE_DPI", dpi);
        const Program program;
        check(hasRect(program.window(), place), "place and size follow the DPI");
        check(program.close() == 0, "a closed window ends the program with 0");
    }
}

void testWhatTheEngineIsAsked()
{
    const std::filesystem::path outputPath = folder() / "output.txt";
    // The third member makes the handle inheritable, without which the program couldn't write to
    // the file.
    SECURITY_ATTRIBUTES inherited = {sizeof inherited, nullptr, true};
    const HANDLE outputFile = CreateFileW(outputPath.c_str(), GENERIC_WRITE, FILE_SHARE_READ,
                                          &inherited, CREATE_ALWAYS, 0, nullptr);
    // The last argument isn't valid UTF-16.
    const Program program(L"--flag \"zwei Wörter\" \xd800", outputFile);
    // The answer crosses from the other process, and SendMessageW waits for it. The default
    // handling of such a message would give 0.
    check(SendMessageW(program.window(), WM_APP, 0, 0) == 42, "the engine answers first");
    SendMessageW(program.window(), WM_FONTCHANGE, 0, 0);
    // Returns only after the program has ended, so its output is complete when the file is read
    // below.
    program.close();
    CloseHandle(outputFile);

    std::stringstream text;
    text << std::ifstream(outputPath).rdbuf();
    std::string output = text.str();
    // The folder differs from machine to machine, so its path is replaced by a fixed word before
    // the comparison.
    const std::string data = (folder() / "data").string();
    for (size_t at; (at = output.find(data)) != output.npos;)
        output.replace(at, data.size(), "DATA");
    // The whole text has to match, so the order counts as well. The lone surrogate in the last
    // argument can't be converted and arrives as an empty argument instead of being dropped.
    check(output == R"(assets DATA\assets
ICU data DATA\icudtl.dat
application DATA\app.so
argument <--flag>
argument <zwei Wörter>
argument <>
plug-in audio_playback
plug-in device_identifier
plug-in object_database
plug-in printing
plug-in share
plug-in url_launcher
first frame, window hidden
fonts reloaded
ended
)",
          "the engine is asked for the right things in order");
    if (failures)
        std::puts(output.c_str());
}

} // namespace

// Takes the place of the system's function in this program.
extern "C" {
// Calls to an imported function go through a pointer of this name. Defining it here makes the
// linker use it instead of the one from the import library; extern "C" keeps the name undecorated.
decltype(&setWindowAttribute) __imp_DwmSetWindowAttribute = setWindowAttribute;
}

int main()
{
    testClassLivesAsLongAsWindows();
    testTitleBarFollowsTheme();
    testContentFillsWindow();
    testWindowFitsIntoScreen();

    // A process can have only one console, so the old one has to go before a new one can be made.
    FreeConsole();
    AllocConsole(); // which redirected output mustn't go to
    const std::filesystem::path data = folder() / "data";
    // Leftovers of an earlier run would let the program start, and the next check needs it to find
    // no application.
    std::filesystem::remove_all(data);
    check(Program().exitCode() == 1, "without the application the program ends with 1");
    std::filesystem::create_directory(data);
    // Creates an empty file and closes it at once. With the test engine it is enough that it
    // exists.
    std::ofstream(data / "app.so");
    testPlaceAtEveryDpi();
    testWhatTheEngineIsAsked();

    std::puts(failures ? "The Windows runner fails" : "The Windows runner passes");
    return failures != 0;
}
