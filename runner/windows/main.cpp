// tarnwick.exe: tells the engine where the application lies and what it was started with, and runs
// the message loop until the window is closed.
#include "runner/windows/main_window.h"

#include <io.h>
#include <shellapi.h>
#include <stdio.h>
#include <utility>

using namespace tarnwick;

namespace
{

// A window program has no standard streams of its own, only those that it was redirected to.
void openOnConsole(FILE *stream, int descriptor)
{
    if (_get_osfhandle(descriptor) >= 0)
        return;
    FILE *reopened = nullptr;
    if (freopen_s(&reopened, "CONOUT$", "w", stream) == 0)
        _dup2(_fileno(stream), descriptor);
}

// What the program writes is seen at the command prompt or in the debugger that started it.
void createAndAttachConsole()
{
    if (!AttachConsole(ATTACH_PARENT_PROCESS) && !(IsDebuggerPresent() && AllocConsole()))
        return;
    openOnConsole(stdout, 1);
    openOnConsole(stderr, 2);
    engineResyncOutputStreams();
}

// Empty when the text isn't valid UTF-16.
std::string utf8FromUtf16(std::wstring_view text)
{
    const auto convert = [text](char *buffer, int size) {
        return WideCharToMultiByte(CP_UTF8, WC_ERR_INVALID_CHARS, text.data(),
                                   static_cast<int>(text.size()), buffer, size, nullptr, nullptr);
    };
    std::string utf8(convert(nullptr, 0), '\0');
    convert(utf8.data(), static_cast<int>(utf8.size()));
    return utf8;
}

std::vector<std::string> getCommandLineArguments()
{
    int count = 0;
    wchar_t **const texts = CommandLineToArgvW(GetCommandLineW(), &count);
    std::vector<std::string> arguments;
    for (int i = 1; texts && i < count; ++i)
        arguments.push_back(utf8FromUtf16(texts[i]));
    LocalFree(texts);
    return arguments;
}

std::wstring executableFolder()
{
    std::wstring path(32767, L'\0'); // the longest path there is
    path.resize(GetModuleFileNameW(nullptr, path.data(), static_cast<DWORD>(path.size())));
    return path.substr(0, path.rfind(L'\\'));
}

Project locateBundleFiles(const std::wstring &folder)
{
    return {folder + L"\\assets", folder + L"\\icudtl.dat", folder + L"\\app.so", {}};
}

} // namespace

int WINAPI WinMain(HINSTANCE, HINSTANCE, LPSTR, int)
{
    createAndAttachConsole();
    CoInitializeEx(nullptr, COINIT_APARTMENTTHREADED);

    Project project = locateBundleFiles(executableFolder() + L"\\data");
    project.arguments = getCommandLineArguments();
    MainWindow window(std::move(project));
    if (!window.createRunnerWindow(L"Tarnwick", {10, 10}, {1280, 720}))
        return 1;
    window.setQuitOnClose(true);

    MSG message;
    while (GetMessageW(&message, nullptr, 0, 0) > 0) {
        TranslateMessage(&message);
        DispatchMessageW(&message);
    }
    CoUninitialize();
    return 0;
}
