// Takes the pictures for tools/shots: every scene in every variant, from one start of the
// application.
#include "startup/startup.h"
#include "storage/app_database.h"
#include "storage/preferences.h"

#include <QDir>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlExpression>
#include <QQuickItem>
#include <QQuickView>
#include <QTemporaryDir>
#include <QTimer>

#include <iostream>

using namespace Qt::StringLiterals;
using namespace tarnwick;

namespace
{

/// What stands on the screen when the picture is taken.
struct Scene {
    QString name;
    QString script;     ///< leads to the page, in the words of Main.qml
    QString cover = {}; ///< QML of what lies over the page
};

const Scene scenes[] = {
    {u"home"_s, u"Router.go('Root')"_s},
    {u"settings"_s, u"Router.go('Settings')"_s},
    {u"unbuilt"_s, u"Router.go('Games')"_s},
    {u"drawer"_s, u"Router.go('Root')"_s, u"NavigationShell { visible: true }"_s},
    {u"palettes"_s, u"Router.go('Root')"_s, u"ThemePalettePickerSheet { visible: true }"_s},
    {u"dialog"_s, u"Router.go('Root')"_s, u"LeaveMatchDialog { visible: true }"_s},
    {u"bot-turn"_s, u"Router.go('Root')"_s, u"BotTurnOverlay { name: 'Ann' }"_s},
    {u"gallery"_s, u"Router.go('Root')"_s,
     u"Loader { anchors.fill: parent; source: 'qrc:/Gallery.qml' }"_s},
};

struct Variant {
    QSize size;
    QString mode;
    QString language = u"en"_s;

    QString name() const
    {
        const QString mirrored = language == u"en"_s ? QString() : u'-' + language;
        return u"%1x%2-%3%4"_s.arg(size.width()).arg(size.height()).arg(mode, mirrored);
    }
};

const Variant variants[] = {
    {{1280, 720}, u"dark"_s},  {{1280, 720}, u"light"_s},         {{800, 1280}, u"dark"_s},
    {{800, 1280}, u"light"_s}, {{1280, 720}, u"dark"_s, u"ar"_s},
};

int s_warnings = 0;

void countWarnings(QtMsgType type, const QMessageLogContext &, const QString &message)
{
    if (type != QtDebugMsg && type != QtInfoMsg)
        ++s_warnings;
    std::cerr << message.toStdString() << std::endl;
}

/// Long enough for a page to be laid out and for a change of theme or a drawer to end.
void settle()
{
    QEventLoop wait;
    QTimer::singleShot(350, &wait, &QEventLoop::quit);
    wait.exec();
}

void run(const QQuickView &view, const QString &script)
{
    QQuickItem *root = view.rootObject();
    QQmlExpression expression(qmlContext(root), root, script);
    expression.evaluate();
    if (expression.hasError())
        qWarning().noquote() << expression.error().toString();
}

std::unique_ptr<QObject> coverPage(const QQuickView &view, const QString &qml)
{
    if (qml.isEmpty())
        return nullptr;
    QQmlComponent component(view.engine());
    component.setData("import QtQuick\nimport Tarnwick.Screens\n" + qml.toUtf8(), {});
    QObject *cover = component.createWithInitialProperties(
        {{u"parent"_s, QVariant::fromValue(view.rootObject())}});
    for (const QQmlError &error : component.errors())
        qWarning().noquote() << error.toString();
    return std::unique_ptr<QObject>(cover);
}

} // namespace

int main(int argc, char **argv)
{
    QGuiApplication application(argc, argv);
    QStringList names = application.arguments().mid(1);
    if (names.isEmpty()) {
        std::cerr << "Usage: tools/shots DIR [SCENE ...]\n";
        return 2;
    }
    const QDir pictures(names.takeFirst());
    pictures.mkpath(u"."_s);

    qInstallMessageHandler(countWarnings);
    const QTemporaryDir data;
    QQuickView view;
    view.setResizeMode(QQuickView::SizeRootObjectToView);
    startApp(view, [&](Services &services) {
        services.replace(std::make_shared<Preferences>(data.filePath(u"preferences.ini"_s)));
        services.replace(std::make_shared<AppDatabase>(data.path()));
    });
    view.show();

    for (const Variant &variant : variants) {
        view.resize(variant.size);
        run(view, u"Settings.themeMode = '%1'; Settings.language = '%2'"_s.arg(variant.mode,
                                                                               variant.language));
        settle();
        for (const Scene &scene : scenes) {
            if (!names.isEmpty() && !names.contains(scene.name))
                continue;
            run(view, scene.script);
            const auto cover = coverPage(view, scene.cover);
            settle();
            const QString file = pictures.filePath(scene.name + u'-' + variant.name() + u".png"_s);
            if (!view.grabWindow().save(file))
                qWarning().noquote() << "Can't write" << file;
        }
    }
    return s_warnings ? 1 : 0;
}
