// What a runner asks of the UI engine. Plain C, so that a runner can be built by another compiler
// than the engine. All calls come from the thread that made the engine.
#pragma once

#include <stdbool.h>
#include <stdint.h>

#ifdef _WIN32
#include <wchar.h>
typedef wchar_t EnginePathChar;
#ifdef ENGINE_BUILD
#define ENGINE_API __declspec(dllexport)
#else
#define ENGINE_API __declspec(dllimport)
#endif
#else
typedef char EnginePathChar;
#define ENGINE_API __attribute__((visibility("default")))
#endif

#ifdef __cplusplus
extern "C" {
#endif

typedef struct Engine Engine;
typedef struct EngineViewController EngineViewController;
typedef struct EngineView EngineView;
typedef struct EngineRegistrar EngineRegistrar;
typedef struct EngineMessenger EngineMessenger;

// What an engine starts with. Everything is copied by engineCreate.
typedef struct EngineProject {
    const EnginePathChar *assetsPath;
    const EnginePathChar *icuDataPath;
    const EnginePathChar *applicationLibraryPath;
    const char *entryPointName; // NULL or "": the library's bootstrapApp
    int argumentCount;
    const char *const *arguments; // UTF-8, without the program name
} EngineProject;

// Loads nothing yet; the application starts with the engine's first view. NULL on failure.
ENGINE_API Engine *engineCreate(const EngineProject *project);
ENGINE_API void engineDestroy(Engine *engine);

// The controller owns its engine and ends it. NULL when the application can't be started, with a
// sentence about it on standard error.
ENGINE_API EngineViewController *engineViewControllerCreate(int width, int height, Engine *engine);
ENGINE_API void engineViewControllerDestroy(EngineViewController *controller);
ENGINE_API Engine *engineViewControllerEngine(EngineViewController *controller);
ENGINE_API EngineView *engineViewControllerView(EngineViewController *controller);

// The view's native window: an HWND on Windows, the window id elsewhere.
ENGINE_API void *engineViewNativeWindow(EngineView *view);
ENGINE_API void engineViewForceRedraw(EngineView *view);

// Calls back once, after the next frame has been drawn.
typedef void (*EngineFrameCallback)(void *context);
ENGINE_API void engineNextFrame(Engine *engine, EngineFrameCallback callback, void *context);

ENGINE_API void engineReloadSystemFonts(Engine *engine);
ENGINE_API EngineRegistrar *enginePluginRegistrar(Engine *engine, const char *name);
ENGINE_API EngineMessenger *engineMessenger(Engine *engine);
ENGINE_API void engineResyncOutputStreams(void);

#ifdef _WIN32
// Offers a message of the top-level window. True when it was handled: *result is then the answer.
ENGINE_API bool engineHandleWindowMessage(EngineViewController *controller, void *window,
                                          unsigned message, uintptr_t wparam, intptr_t lparam,
                                          intptr_t *result);
ENGINE_API unsigned engineMonitorDpi(void *monitor);
#else
// Shows the view as a window of its own and runs until it is closed; the program's exit code.
ENGINE_API int engineRun(EngineViewController *controller, const char *title);
#endif

#ifdef __cplusplus
}
#endif
