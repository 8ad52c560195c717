// The window of the application on Linux.
#include "engine/engine.h"

int main(int argc, char **argv)
{
    // Fields left out are null, so the entry point is the default one. Called with two arguments,
    // argc is 3 and argumentCount 2.
    const EngineProject project = {
        .applicationLibraryPath = "data/app.so",
        .argumentCount = argc - 1,
        .arguments = (const char *const *)argv + 1,
    };
    EngineViewController *window = engineViewControllerCreate(1280, 720, engineCreate(&project));
    if (!window)
        return 1;
    const int exitCode = engineRun(window, "Tarnwick");
    engineViewControllerDestroy(window);
    return exitCode;
}
