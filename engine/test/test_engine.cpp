// An engine for the tests of the Windows runner: it writes to standard output what it is asked to
// do, and its view is an empty window. The environment's TEST_ENGINE_DPI is the DPI of all
// monitors.
#include "engine/engine.h"

#include <windows.h>

#include <cstdio>
#include <cstdlib>
#include <memory>
#include <string>

// The callback is null until engineNextFrame sets it, and drawFrame calls it without a check, so a
// frame must be asked for before the timer of engineViewForceRedraw fires.
struct Engine {
    std::wstring applicationLibraryPath;
    EngineFrameCallback frameCallback = nullptr;
    void *frameContext = nullptr;
};

struct EngineView {
    Engine *engine;
    HWND window;
};

struct EngineViewController {
    // Owns the engine, while the view holds a plain pointer to the same one.
    std::unique_ptr<Engine> engine;
    EngineView view;
};

Engine *engineCreate(const EngineProject *project)
{
    std::printf("assets %ls\nICU data %ls\napplication %ls\n", project->assetsPath,
                project->icuDataPath, project->applicationLibraryPath);
    for (int i = 0; i < project->argumentCount; ++i)
        std::printf("argument <%s>\n", project->arguments[i]);
    // The path is copied into the engine, so the project needn't outlive this call; the callback
    // and its context keep their null defaults.
    return new Engine{project->applicationLibraryPath};
}

void engineDestroy(Engine *engine)
{
    delete engine;
}

EngineViewController *engineViewControllerCreate(int width, int height, Engine *engine)
{
    // Taken over at once, so that the early return below ends the engine too.
    std::unique_ptr<Engine> owned(engine);
    if (GetFileAttributesW(engine->applicationLibraryPath.c_str()) == INVALID_FILE_ATTRIBUTES) {
        std::fputs("The application library is missing\n", stderr);
        return nullptr;
    }
    // A child window can't be made without a parent, so a message-only one stands in at first.
    const HWND window = CreateWindowW(L"STATIC", L"", WS_CHILD | WS_VISIBLE, 0, 0, width, height,
                                      HWND_MESSAGE, nullptr, nullptr, nullptr);
    // Moving the owner leaves the engine at its address, so the plain pointer stays good for the
    // view.
    return new EngineViewController{std::move(owned), {engine, window}};
}

void engineViewControllerDestroy(EngineViewController *controller)
{
    std::puts("ended");
    DestroyWindow(controller->view.window);
    delete controller;
}

Engine *engineViewControllerEngine(EngineViewController *controller)
{
    return controller->engine.get();
}

EngineView *engineViewControllerView(EngineViewController *controller)
{
    // The view is part of the controller: the pointer is valid only as long as that lives.
    return &controller->view;
}

void *engineViewNativeWindow(EngineView *view)
{
    return view->window;
}

static void CALLBACK drawFrame(HWND window, UINT, UINT_PTR engineAddress, DWORD)
{
    // A timer repeats until it is killed. Its id is the engine's address, which is also how this
    // function finds the engine.
    KillTimer(window, engineAddress);
    Engine *engine = reinterpret_cast<Engine *>(engineAddress);
    std::printf("first frame, window %s\n", IsWindowVisible(window) ? "visible" : "hidden");
    engine->frameCallback(engine->frameContext);
}

// A hidden window is never asked to paint itself: without this there is no first frame.
void engineViewForceRedraw(EngineView *view)
{
    // Even with a delay of 0 the frame comes later, from the message loop, not from within this
    // call.
    SetTimer(view->window, reinterpret_cast<UINT_PTR>(view->engine), 0, drawFrame);
}

void engineNextFrame(Engine *engine, EngineFrameCallback callback, void *context)
{
    engine->frameCallback = callback;
    engine->frameContext = context;
}

void engineReloadSystemFonts(Engine *)
{
    std::puts("fonts reloaded");
}

EngineRegistrar *enginePluginRegistrar(Engine *, const char *name)
{
    std::printf("plug-in %s\n", name);
    return nullptr;
}

EngineMessenger *engineMessenger(Engine *)
{
    return nullptr;
}

void engineResyncOutputStreams() {}

bool engineHandleWindowMessage(EngineViewController *, void *, unsigned message, uintptr_t,
                               intptr_t, intptr_t *result)
{
    *result = 42;
    // The answer 42 is written for every message but counts only for WM_APP, so a caller that
    // ignores the return value shows itself.
    return message == WM_APP;
}

unsigned engineMonitorDpi(void *)
{
    const char *dpi = std::getenv("TEST_ENGINE_DPI");
    // Unset gives 96, the DPI of 100 % scaling; text that doesn't start with a number gives 0.
    return dpi ? std::atoi(dpi) : 96;
}
