/*
 * Drives the engine through its C interface, with an application that starts and with ones that
 * don't. The good run creates a controller, reads the window the application made, then lets the
 * event loop run until the next frame ends it with code 3. In the failing runs the controller's
 * creation itself waits on a message box, which a timer reads and closes from within. Both the
 * frame callback and the timer have to be set up before the loop starts, because they are what
 * ends it.
 */
#include "engine/engine.h"

#include <QDir>
#include <QFontDatabase>
#include <QQuickItem>
#include <QQuickView>
#include <QTest>
#include <QTimer>

#include <filesystem>

#ifdef _WIN32
#include <windows.h>
#endif

using namespace Qt::StringLiterals;

class TestEngine : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void runsTheApplication_data()
    {
        QTest::addColumn<QSize>("size");
        QTest::addColumn<bool>("fits");
        QTest::newRow("small window") << QSize(640, 480) << true;
        QTest::newRow("wider than the screen") << QSize(4000, 480) << false;
    }
    void runsTheApplication()
    {
        QFETCH(const QSize, size);
        // The library's relative path leads nowhere from here, so the engine has to look it up
        // without the working directory.
        QVERIFY(QDir::setCurrent(u"/"_s));
        // The octal escapes are the two UTF-8 bytes of ö, whatever charset the compiler assumes.
        const char *const arguments[] = {"--flag", "zwei W\303\266rter"};
        // Kept in a variable because the project only points into it; c_str() gives wide
        // characters on Windows and plain ones elsewhere.
        const std::filesystem::path library = "data/application.so";
        const EngineProject project{.assetsPath = nullptr,
                                    .icuDataPath = nullptr,
                                    .applicationLibraryPath = library.c_str(),
                                    .entryPointName = "",
                                    .argumentCount = 2,
                                    .arguments = arguments};
        EngineViewController *controller =
            engineViewControllerCreate(size.width(), size.height(), engineCreate(&project));
        QVERIFY(controller);
        const QWindow *window = QGuiApplication::topLevelWindows().constFirst();
        QCOMPARE(window->objectName(), u"--flag|zwei Wörter"_s);
        QCOMPARE(window->size(), size);
        QVERIFY(QFontDatabase::hasFamily(u"Font Awesome 6 Free"_s));

        // What a handler throws is told, and the program goes on.
        QTest::ignoreMessage(QtCriticalMsg, "a dart fell");
        // Fires only once the loop below runs, so the throw comes out of an event handler and not
        // out of this method.
        QTimer::singleShot(0, [] { throw std::runtime_error("a dart fell"); });

        const auto end = [](void *) { QGuiApplication::exit(3); };
        engineNextFrame(engineViewControllerEngine(controller), end, nullptr);
#ifdef _WIN32
        // The runner takes the view into its window, which is hidden until the first frame.
        const HWND runner = CreateWindowW(L"STATIC", L"", WS_OVERLAPPEDWINDOW, 0, 0, 640, 480,
                                          nullptr, nullptr, nullptr, nullptr);
        EngineView *view = engineViewControllerView(controller);
        const HWND content = static_cast<HWND>(engineViewNativeWindow(view));
        SetParent(content, runner);
        engineViewForceRedraw(view);
        QCOMPARE(QGuiApplication::exec(), 3);
        QVERIFY(!IsWindowVisible(runner));
        QCOMPARE(GetAncestor(content, GA_PARENT), runner);
        // Masked with both styles, equality means that the child bit is set and no caption bit is
        // left.
        QCOMPARE(GetWindowLongW(content, GWL_STYLE) & (WS_CHILD | WS_CAPTION), WS_CHILD);
#else
        QCOMPARE(engineRun(controller, "Tarnwick"), 3);
        QCOMPARE(window->title(), u"Tarnwick"_s);
        QFETCH(const bool, fits);
        // 640 pixels fit the screen and leave the window as it is, 4000 don't and maximize it.
        QCOMPARE(window->windowState(), fits ? Qt::WindowNoState : Qt::WindowMaximized);
#endif
        engineViewControllerDestroy(controller);
    }

    void saysWhyItDoesntStart_data()
    {
        QTest::addColumn<QString>("library");
        QTest::addColumn<QByteArray>("entryPoint");
        QTest::addColumn<QString>("reason");
        QTest::newRow("no library") << u"data/missing.so"_s << ""_ba << u"missing.so"_s;
        QTest::newRow("no entry point")
            << u"data/application.so"_s << "startDarts"_ba << u"startDarts"_s;
        QTest::newRow("failure") << u"data/application.so"_s << "failingApp"_ba
                                 << u"no board on the wall"_s;
    }
    void saysWhyItDoesntStart()
    {
        QFETCH(QString, library);
        QFETCH(QByteArray, entryPoint);
        QFETCH(QString, reason);
        const std::filesystem::path path = library.toStdString();
        const EngineProject project{.assetsPath = nullptr,
                                    .icuDataPath = nullptr,
                                    .applicationLibraryPath = path.c_str(),
                                    .entryPointName = entryPoint,
                                    .argumentCount = 0,
                                    .arguments = nullptr};
        Engine *engine = engineCreate(&project);
        QString shown;
        // Ticks only while an event loop runs, here the one inside engineViewControllerCreate.
        QTimer reader;
        connect(&reader, &QTimer::timeout, this, [&] {
            auto *box = qobject_cast<QQuickView *>(QGuiApplication::focusWindow());
            // No box yet, or its scene isn't loaded: the next tick, 20 ms later, looks again.
            if (!box || !box->rootObject())
                return;
            shown = box->rootObject()->property("reason").toString();
            // Return closes the box; until then engineViewControllerCreate doesn't come back.
            QTest::keyClick(box, Qt::Key_Return);
        });
        reader.start(20);
        const QRegularExpression told(u"Tarnwick can't start: .*"_s + reason);
        QTest::ignoreMessage(QtCriticalMsg, told);
        QVERIFY(!engineViewControllerCreate(640, 480, engine));
        QVERIFY2(shown.contains(reason), qPrintable(shown));
    }
};

// The engine makes the application object itself.
QTEST_APPLESS_MAIN(TestEngine)
#include "test_engine.moc"
