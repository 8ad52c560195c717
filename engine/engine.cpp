// The engine on Qt Quick: one application object, one view, and the application library that fills
// the view.
#define ENGINE_BUILD
#include "engine/engine.h"

#include "engine/application.h"

#include <QDir>
#include <QFontDatabase>
#include <QGuiApplication>
#include <QLibrary>
#include <QOpenGLContext>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickView>

#include <thread>

#ifdef _WIN32
#include <QAbstractEventDispatcher>
#include <QTimer>
#include <shellscalingapi.h>
#endif

namespace
{

/// Nothing that a handler throws ends the program: the error is told and the match goes on. Only
/// what QML calls mustn't throw, since an exception can't pass through Qt's JavaScript.
class Application : public QGuiApplication
{
public:
    using QGuiApplication::QGuiApplication;

    bool notify(QObject *receiver, QEvent *event) override
    {
        try {
            return QGuiApplication::notify(receiver, event);
        } catch (const std::exception &error) {
            qCritical("%s", error.what());
        } catch (...) {
            qCritical("An unknown error was thrown");
        }
        return true;
    }
};

#ifdef _WIN32
QString fromPath(const EnginePathChar *path)
{
    return QString::fromWCharArray(path);
}
#else
QString fromPath(const EnginePathChar *path)
{
    return QFile::decodeName(path);
}
#endif

} // namespace

struct EngineView {
    std::unique_ptr<QWindow> parent; // the runner's window on Windows
    QQuickView window;

    explicit EngineView(QQmlEngine &qml)
        : window(&qml, nullptr)
    {
    }
};

struct Engine {
    QString applicationLibrary;
    std::string entryPoint;
    std::vector<std::string> arguments{"tarnwick"};
    std::vector<char *> argumentPointers;
    int argumentCount = 0;
    std::unique_ptr<Application> application;
    std::jthread fontReader;
    std::unique_ptr<QQmlEngine> qml;
    std::unique_ptr<EngineView> view;
};

struct EngineViewController {
    std::unique_ptr<Engine> engine;
};

/// A relative path counts from the program, not from where it was called.
static QString applicationPath(const Engine &engine)
{
    return QDir(QCoreApplication::applicationDirPath()).filePath(engine.applicationLibrary);
}

/// Takes in the fonts that lie beside the application. The system's own are read while the
/// application is loaded.
static void readFonts(Engine &engine)
{
    const QDir folder(QFileInfo(applicationPath(engine)).dir().filePath(QStringLiteral("fonts")));
    for (const QString &font : folder.entryList(QDir::Files))
        QFontDatabase::addApplicationFont(folder.filePath(font));
    engine.fontReader = std::jthread([] { QFontDatabase::families(); });
}

/// Takes half of the time to an empty window. It is done by the first view, unless it was before.
static void loadGraphicsDriver()
{
#ifndef _WIN32 // Qt Quick doesn't draw with OpenGL there
    QOpenGLContext::supportsThreadedOpenGL();
#endif
}

static void startApplication(Engine &engine, QSize size)
{
    std::jthread driverLoader(loadGraphicsDriver);
    engine.qml = std::make_unique<QQmlEngine>();

    const QString path = applicationPath(engine);
    QLibrary library(path);
    if (!library.load())
        throw std::runtime_error(library.errorString().toStdString());
    const auto bootstrap =
        reinterpret_cast<BootstrapApp *>(library.resolve(engine.entryPoint.c_str()));
    if (!bootstrap)
        throw std::runtime_error(path.toStdString() + " has no " + engine.entryPoint);
    bootstrap(*engine.qml, [&]() -> QQuickView & {
        driverLoader.join();
        engine.view = std::make_unique<EngineView>(*engine.qml);
        QQuickView &window = engine.view->window;
        window.resize(size);
        window.setResizeMode(QQuickView::SizeRootObjectToView);
#ifdef _WIN32
        window.setFlag(Qt::FramelessWindowHint); // the runner's window has a frame
#endif
        return window;
    });
}

/// Says in a window of its own why the application doesn't start, and waits until it was read.
static void showFailure(const char *reason)
{
    QQuickView box;
    box.setTitle(QStringLiteral("Tarnwick"));
    box.setInitialProperties({{QStringLiteral("reason"), QString::fromUtf8(reason)}});
    box.setSource(QUrl(QStringLiteral("qrc:/engine/StartFailure.qml")));
    QEventLoop untilClosed;
    QObject::connect(&box, &QWindow::visibleChanged, &untilClosed, [&](bool visible) {
        if (!visible)
            untilClosed.quit();
    });
    QObject::connect(box.engine(), &QQmlEngine::quit, &box, &QWindow::close);
    box.show();
    untilClosed.exec();
}

Engine *engineCreate(const EngineProject *project)
{
    // Warnings and errors can be read in every build, on every system.
    qputenv("QT_FORCE_STDERR_LOGGING", "1");
    qSetMessagePattern(QStringLiteral(
        "%{if-debug}DEBUG   %{endif}%{if-info}INFO    %{endif}%{if-warning}WARNING %{endif}"
        "%{if-critical}ERROR   %{endif}%{if-fatal}FATAL   %{endif}%{message}"));

    auto engine = std::make_unique<Engine>();
    engine->applicationLibrary = fromPath(project->applicationLibraryPath);
    const char *entryPoint = project->entryPointName;
    engine->entryPoint = entryPoint && *entryPoint ? entryPoint : "bootstrapApp";
    engine->arguments.insert(engine->arguments.end(), project->arguments,
                             project->arguments + project->argumentCount);
    for (std::string &argument : engine->arguments)
        engine->argumentPointers.push_back(argument.data());
    engine->argumentPointers.push_back(nullptr);
    engine->argumentCount = int(engine->arguments.size());
    engine->application =
        std::make_unique<Application>(engine->argumentCount, engine->argumentPointers.data());
    readFonts(*engine);
    return engine.release();
}

void engineDestroy(Engine *engine)
{
    delete engine;
}

EngineViewController *engineViewControllerCreate(int width, int height, Engine *engine)
{
    auto controller = std::make_unique<EngineViewController>();
    controller->engine.reset(engine);
    try {
        startApplication(*engine, {width, height});
    } catch (const std::exception &error) {
        qCritical("Tarnwick can't start: %s", error.what());
        engine->view.reset();
        engine->qml.reset();
        showFailure(error.what());
        return nullptr;
    }
    return controller.release();
}

void engineViewControllerDestroy(EngineViewController *controller)
{
    delete controller;
}
Engine *engineViewControllerEngine(EngineViewController *controller)
{
    return controller->engine.get();
}
EngineView *engineViewControllerView(EngineViewController *controller)
{
    return controller->engine->view.get();
}

void *engineViewNativeWindow(EngineView *view)
{
    return reinterpret_cast<void *>(view->window.winId());
}

#ifdef _WIN32

/// Makes the view a child of the runner's window, which has taken it in without Qt's knowledge.
static void enterRunnerWindow(EngineView &view)
{
    // Only a window that Qt moves there itself loses its frame, so it leaves for a moment.
    const HWND window = reinterpret_cast<HWND>(view.window.winId());
    const HWND parent = GetAncestor(window, GA_PARENT);
    SetParent(window, nullptr);
    view.parent.reset(QWindow::fromWinId(reinterpret_cast<WId>(parent)));
    view.window.setParent(view.parent.get());
    view.window.setPosition(0, 0);
}

void engineViewForceRedraw(EngineView *view)
{
    if (!view->parent)
        enterRunnerWindow(*view);
    // The runner's window stays hidden until the view has drawn, and Qt draws in a hidden window
    // only when that was translucent as it was shown.
    view->window.setOpacity(0.99);
    view->window.show();
    view->window.setOpacity(1);
    view->window.requestUpdate();
    // With a driver that refuses, it shows all the same.
    QTimer::singleShot(3000, &view->window, &QQuickWindow::frameSwapped);
}

#else

void engineViewForceRedraw(EngineView *view)
{
    view->window.show();
    view->window.requestUpdate();
}

#endif

void engineNextFrame(Engine *engine, EngineFrameCallback callback, void *context)
{
    QObject::connect(
        &engine->view->window, &QQuickWindow::frameSwapped, engine->application.get(),
        [=] { callback(context); },
        Qt::ConnectionType(Qt::QueuedConnection | Qt::SingleShotConnection));
}

// Qt notices new fonts itself, writes its output unbuffered, and brings its own plug-ins.
void engineReloadSystemFonts(Engine *) {}
void engineResyncOutputStreams() {}
EngineRegistrar *enginePluginRegistrar(Engine *engine, const char *)
{
    return reinterpret_cast<EngineRegistrar *>(engine);
}
EngineMessenger *engineMessenger(Engine *engine)
{
    return reinterpret_cast<EngineMessenger *>(engine);
}

#ifdef _WIN32

bool engineHandleWindowMessage(EngineViewController *, void *window, unsigned message,
                               uintptr_t wparam, intptr_t lparam, intptr_t *result)
{
    MSG native{static_cast<HWND>(window), message, wparam, lparam, 0, {}};
    qintptr answer = 0;
    const bool handled = QAbstractEventDispatcher::instance()->filterNativeEvent(
        QByteArrayLiteral("windows_generic_MSG"), &native, &answer);
    *result = answer;
    return handled;
}

unsigned engineMonitorDpi(void *monitor)
{
    UINT x = USER_DEFAULT_SCREEN_DPI;
    UINT y = USER_DEFAULT_SCREEN_DPI;
    GetDpiForMonitor(static_cast<HMONITOR>(monitor), MDT_EFFECTIVE_DPI, &x, &y);
    return x;
}

#else

int engineRun(EngineViewController *controller, const char *title)
{
    QQuickView &window = controller->engine->view->window;
    window.setTitle(QString::fromUtf8(title));
    // One as large as the screen has no room for its frame: what lies at its edges can't be
    // reached.
    const QSize room = window.screen()->availableSize();
    if (window.width() >= room.width() || window.height() >= room.height())
        window.setWindowStates(Qt::WindowMaximized);
    window.setVisible(true); // show() would take that back
    return QGuiApplication::exec();
}

#endif
