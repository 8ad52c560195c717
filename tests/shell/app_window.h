// The whole application in a window, for tests. What it keeps lies in a folder of the test's own.
#pragma once

#include "shell/router.h"
#include "startup/startup.h"
#include "storage/app_database.h"
#include "storage/preferences.h"

#include <QQmlEngine>
#include <QQuickView>
#include <QTest>

namespace tarnwick
{

class AppWindow : public QQuickView
{
public:
    explicit AppWindow(const QString &folder)
    {
        setResizeMode(SizeRootObjectToView);
        startApp(*this, [&](Services &services) {
            services.replace(std::make_shared<AppDatabase>(folder));
            services.replace(
                std::make_shared<Preferences>(folder + QStringLiteral("/preferences.ini")));
        });
        resize(800, 600);
        show();
    }

    /// One of the C++ objects that QML knows by name.
    template <class T>
    T &singleton(const char *module, const char *name) const
    {
        return *engine()->singletonInstance<T *>(qmlTypeId(module, 1, 0, name));
    }
    Router &router() const { return singleton<Router>("Tarnwick.Shell", "Router"); }

    /// Presses each of the keys, once the window has the keyboard.
    void press(std::initializer_list<Qt::Key> keys)
    {
        QVERIFY(QTest::qWaitForWindowActive(this));
        for (const Qt::Key key : keys)
            QTest::keyClick(this, key);
    }
};

} // namespace tarnwick
