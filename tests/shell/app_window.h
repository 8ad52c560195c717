// The whole application in a window, for tests. What it keeps lies in a folder of the test's own.
#pragma once

#include "settings/app_settings_state_holder.h"
#include "shell/router.h"
#include "startup/startup.h"
#include "storage/app_database.h"
#include "storage/preferences.h"

#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickView>
#include <QTest>

#include <algorithm>

namespace tarnwick
{

class AppWindow : public QQuickView
{
public:
    explicit AppWindow(const QString &folder)
    {
        setResizeMode(SizeRootObjectToView);
        const auto thisView = [this]() -> QQuickView & { return *this; };
        startApp(*engine(), thisView, [&](Services &services) {
            services.replace(std::make_shared<AppDatabase>(folder));
            services.replace(
                std::make_shared<Preferences>(folder + QStringLiteral("/preferences.ini")));
        });
        // A match page would begin with its tour, which takes all clicks and keys.
        services().get<AppSettingsStateHolder>()->setShowTutorial(false);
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
    void type(const QString &text)
    {
        for (const QChar letter : text)
            QTest::keyClick(this, letter.toLatin1());
    }

    /// Whatever lies on top and is called so: a key, or only a text.
    QQuickItem *item(const QString &label) const
    {
        QQuickItem *key = find(contentItem(), label, true);
        return key ? key : find(contentItem(), label, false);
    }
    bool shows(const QString &label) const { return item(label); }

    /// Presses each of them as soon as it is there.
    void click(std::initializer_list<QString> labels)
    {
        for (const QString &label : labels) {
            QTRY_VERIFY2_WITH_TIMEOUT(shows(label), qPrintable(label), 20000);
            QPointF middle, before;
            do { // popups move into place
                before = middle;
                QTest::qWait(100);
                const QQuickItem *found = item(label);
                QVERIFY2(found, qPrintable(label));
                middle = found->mapRectToScene(found->boundingRect()).center();
            } while (middle != before);
            QTest::mouseClick(this, Qt::LeftButton, {}, middle.toPoint());
        }
    }

    static QQuickItem *find(QQuickItem *item, const QString &label, bool isKey)
    {
        if (!item->isVisible() || item->opacity() == 0)
            return nullptr;
        QList<QQuickItem *> children = item->childItems();
        std::ranges::stable_sort(children, {}, &QQuickItem::z);
        for (auto child = children.crbegin(); child != children.crend(); ++child) {
            if (QQuickItem *found = find(*child, label, isKey))
                return found;
        }
        const auto *type = item->metaObject();
        const bool canBePressed =
            type->indexOfSignal("clicked()") >= 0 || type->indexOfSignal("triggered()") >= 0;
        const auto *content = item->property("contentItem").value<QQuickItem *>();
        const bool isCalledSo = item->property("tip") == label || item->property("text") == label ||
                                (content && content->property("text") == label);
        return isCalledSo && (canBePressed || !isKey) ? item : nullptr;
    }
};

} // namespace tarnwick
