#include "engine/engine.h"

#include <QDir>
#include <QQuickItem>
#include <QQuickView>
#include <QTest>
#include <QTimer>

using namespace Qt::StringLiterals;

class TestEngine : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void runsTheApplication()
    {
        QVERIFY(QDir::setCurrent(u"/"_s));
        const char *const arguments[] = {"--flag", "zwei W\303\266rter"};
        const EngineProject project{.assetsPath = nullptr,
                                    .icuDataPath = nullptr,
                                    .applicationLibraryPath = "data/application.so",
                                    .entryPointName = "",
                                    .argumentCount = 2,
                                    .arguments = arguments};
        EngineViewController *controller =
            engineViewControllerCreate(640, 480, engineCreate(&project));
        QVERIFY(controller);
        const QWindow *window = QGuiApplication::topLevelWindows().constFirst();
        QCOMPARE(window->objectName(), u"--flag|zwei Wörter"_s);
        QCOMPARE(window->size(), QSize(640, 480));

        // What a handler throws is told, and the program goes on.
        QTest::ignoreMessage(QtCriticalMsg, "a dart fell");
        QTimer::singleShot(0, [] { throw std::runtime_error("a dart fell"); });

        engineNextFrame(
            engineViewControllerEngine(controller), [](void *) { QGuiApplication::exit(3); },
            nullptr);
        QCOMPARE(engineRun(controller, "Tarnwick"), 3);
        QCOMPARE(window->title(), u"Tarnwick"_s);
        engineViewControllerDestroy(controller);
    }

    void saysWhyItDoesntStart_data()
    {
        QTest::addColumn<QByteArray>("library");
        QTest::addColumn<QByteArray>("entryPoint");
        QTest::addColumn<QString>("reason");
        QTest::newRow("no library") << "data/missing.so"_ba
                                    << ""_ba << u"missing.so"_s;
        QTest::newRow("no entry point") << "data/application.so"_ba
                                        << "startDarts"_ba << u"startDarts"_s;
        QTest::newRow("failure") << "data/application.so"_ba
                                 << "failingApp"_ba << u"no board on the wall"_s;
    }
    void saysWhyItDoesntStart()
    {
        QFETCH(QByteArray, library);
        QFETCH(QByteArray, entryPoint);
        QFETCH(QString, reason);
        const EngineProject project{.assetsPath = nullptr,
                                    .icuDataPath = nullptr,
                                    .applicationLibraryPath = library,
                                    .entryPointName = entryPoint,
                                    .argumentCount = 0,
                                    .arguments = nullptr};
        Engine *engine = engineCreate(&project);
        QString shown;
        QTimer reader;
        connect(&reader, &QTimer::timeout, this, [&] {
            auto *box = qobject_cast<QQuickView *>(QGuiApplication::focusWindow());
            if (!box || !box->rootObject())
                return;
            shown = box->rootObject()->property("reason").toString();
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
