/*
 * Hosts the engine's view in a native window. On creation it starts an engine from the project,
 * puts the view's window in as content, asks for word of the next frame and only then for a
 * redraw; that word is what shows the window. While a controller exists, messages go to the engine
 * first and reach the base class only if it leaves them.
 */
#include "runner/windows/main_window.h"

#include <utility>

namespace tarnwick
{

namespace
{

Engine *createEngine(const Project &project)
{
    // These pointers lead into the project's strings and the list ends with this function, which
    // suffices because engineCreate copies what it gets.
    std::vector<const char *> arguments;
    for (const std::string &argument : project.arguments)
        arguments.push_back(argument.c_str());
    EngineProject start = {};
    start.assetsPath = project.assetsPath.c_str();
    start.icuDataPath = project.icuDataPath.c_str();
    start.applicationLibraryPath = project.applicationLibraryPath.c_str();
    start.argumentCount = static_cast<int>(arguments.size());
    start.arguments = arguments.data();
    return engineCreate(&start);
}

// Announces the native plug-ins to the engine, in this order. They need no more than that: the
// application library brings their functions itself.
void registerPlugins(Engine *engine)
{
    for (const char *name : {"audio_playback", "device_identifier", "object_database", "printing",
                             "share", "url_launcher"})
        enginePluginRegistrar(engine, name);
}

} // namespace

MainWindow::MainWindow(Project project)
    : m_project(std::move(project))
{
}

// Here, where the messages of the window's end still reach this class.
MainWindow::~MainWindow()
{
    destroyRunnerWindow();
}

bool MainWindow::onCreate()
{
    RECT area;
    // A client area starts at 0, 0, so right and bottom are its width and height.
    GetClientRect(windowHandle(), &area);
    Engine *engine = createEngine(m_project);
    if (!engine)
        return false;
    // The controller takes the engine over even when it can't be made, so no path here destroys
    // the engine.
    m_viewController.reset(engineViewControllerCreate(area.right, area.bottom, engine));
    if (!m_viewController)
        return false;
    EngineView *view = engineViewControllerView(m_viewController.get());
    if (!view)
        return false;

    registerPlugins(engine);
    setWindowContent(static_cast<HWND>(engineViewNativeWindow(view)));
    engineNextFrame(
        engine, [](void *self) { static_cast<MainWindow *>(self)->showRunnerWindow(); }, this);
    engineViewForceRedraw(view);
    return true;
}

void MainWindow::onDestroy()
{
    // Ends the engine as well; messages that come later find no controller and skip it.
    m_viewController.reset();
}

LRESULT MainWindow::handleRunnerWindowMessage(HWND window, UINT message, WPARAM wparam,
                                              LPARAM lparam)
{
    if (m_viewController) {
        intptr_t result = 0;
        if (engineHandleWindowMessage(m_viewController.get(), window, message, wparam, lparam,
                                      &result))
            return result;
    }
    if (message == WM_FONTCHANGE && m_viewController)
        engineReloadSystemFonts(engineViewControllerEngine(m_viewController.get()));
    return Win32Window::handleRunnerWindowMessage(window, message, wparam, lparam);
}

} // namespace tarnwick
