// How long the application takes to show its home page, against a Qt Quick window with nothing in
// it. Both are started in turn as processes of their own and end with their first frame.
#include "shell/startup.h"
#include "storage/app_database.h"
#include "storage/preferences.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QProcess>
#include <QQuickItem>
#include <QQuickView>
#include <QTemporaryDir>

#include <cstdio>

using namespace Qt::StringLiterals;
using namespace tarnwick;

static int showWindow(const QString &data)
{
    QQuickView view;
    view.resize(1280, 720);
    view.setResizeMode(QQuickView::SizeRootObjectToView);
    if (!data.isEmpty()) {
        startApp(view, [&](Services &services) {
            services.replace(std::make_shared<Preferences>(data + u"/preferences.ini"_s));
            services.replace(std::make_shared<AppDatabase>(data));
        });
    }
    QObject::connect(&view, &QQuickWindow::frameSwapped, [] { std::_Exit(0); });
    view.show();
    return QGuiApplication::exec();
}

/// The quickest of some starts: what is slower was disturbed by something else.
static void time(const QStringList &arguments, double &best)
{
    QElapsedTimer timer;
    timer.start();
    QProcess::execute(QCoreApplication::applicationFilePath(), arguments);
    best = std::min(best, timer.nsecsElapsed() / 1e6);
}

int main(int argc, char **argv)
{
    QGuiApplication application(argc, argv);
    const QStringList arguments = application.arguments().mid(1);
    if (!arguments.isEmpty())
        return showWindow(arguments.value(1));

    const QTemporaryDir data;
    double empty = 1e9, home = 1e9;
    for (int i = 0; i < 15; ++i) {
        time({u"empty"_s}, empty);
        time({u"home"_s, data.path()}, home);
    }
    std::printf("empty window %.0f ms, home page %.0f ms, ratio %.2f (at most 1.5)\n", empty, home,
                home / empty);
}
