// How long Tarnwick takes to show its home page, against a Qt Quick window with nothing in it. Both
// are started in turn as processes of their own and end with their first frame.
#include "engine/engine.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QProcess>
#include <QQuickView>
#include <QTemporaryDir>

#include <algorithm>
#include <cstdio>

static int showEmptyWindow(int argc, char **argv)
{
    const QGuiApplication application(argc, argv);
    QQuickView view;
    view.resize(1280, 720);
    QObject::connect(&view, &QQuickWindow::frameSwapped, [] { std::_Exit(0); });
    view.show();
    return QGuiApplication::exec();
}

/// Does what the program does, and ends.
static int showHomePage()
{
    EngineProject project = {};
    project.applicationLibraryPath = "data/app.so";
    EngineViewController *window = engineViewControllerCreate(1280, 720, engineCreate(&project));
    if (!window)
        return 1;
    engineNextFrame(
        engineViewControllerEngine(window), [](void *) { std::_Exit(0); }, nullptr);
    return engineRun(window, "Tarnwick");
}

static double timeToFrame(const char *program, const char *window)
{
    QElapsedTimer timer;
    timer.start();
    if (QProcess::execute(QString::fromLocal8Bit(program), {QString::fromLatin1(window)}) != 0)
        std::exit(1);
    return timer.nsecsElapsed() / 1e6;
}

static double median(std::vector<double> times)
{
    std::ranges::sort(times);
    return times[times.size() / 2];
}

int main(int argc, char **argv)
{
    if (argc > 1)
        return argv[1][0] == 'e' ? showEmptyWindow(argc, argv) : showHomePage();

    const QTemporaryDir home; // what the program keeps lies there
    qputenv("HOME", home.path().toLocal8Bit());
    std::vector<double> empty, full;
    for (int i = 0; i < 31; ++i) {
        empty.push_back(timeToFrame(argv[0], "empty"));
        full.push_back(timeToFrame(argv[0], "home"));
    }
    std::printf("empty window %.0f ms, home page %.0f ms, ratio %.2f (at most 1.4)\n",
                median(empty), median(full), median(full) / median(empty));
}
