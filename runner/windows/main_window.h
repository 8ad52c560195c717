// The program's one window: makes the engine and lets its view fill the window.
#pragma once

#include "engine/engine.h"
#include "runner/windows/win32_window.h"

#include <memory>
#include <string>
#include <vector>

namespace tarnwick
{

struct Project {
    std::wstring assetsPath;
    std::wstring icuDataPath;
    std::wstring applicationLibraryPath;
    std::vector<std::string> arguments; // UTF-8, without the program name
};

class MainWindow : public Win32Window
{
public:
    explicit MainWindow(Project project);
    ~MainWindow() override;

protected:
    LRESULT handleRunnerWindowMessage(HWND window, UINT message, WPARAM wparam,
                                      LPARAM lparam) override;
    bool onCreate() override;
    void onDestroy() override;

private:
    struct Destroy {
        void operator()(EngineViewController *c) const { engineViewControllerDestroy(c); }
    };

    Project m_project;
    std::unique_ptr<EngineViewController, Destroy> m_viewController; // owns the engine
};

} // namespace tarnwick
