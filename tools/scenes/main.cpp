// Takes the pictures for tools/shots: every scene in every variant, each variant from one start of
// the application. `scenes --show SCENE` opens the scene in a window instead, to be used by hand.
#include "charts.h"
#include "games/atc/atc_game_state_holder.h"
#include "games/cricket/cricket_game_state_holder.h"
#include "games/x01/x01_game_state_holder.h"
#include "l10n/catalogue.h"
#include "match_script.h"
#include "reports/feedback.h"
#include "saved_data.h"
#include "scene_list.h"
#include "screens/match/shared/unfinished_games_model.h"
#include "season.h"
#include "startup/startup.h"
#include "storage/app_database.h"
#include "storage/preferences.h"

#include <QDir>
#include <QGuiApplication>
#include <QProcess>
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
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

// A size, theme and language to take pictures in. Its name is both the argument that a child
// process gets and the end of each picture's file name.
struct Variant {
    QSize size;
    QString mode;
    QString language = u"en"_s;

    QString name() const
    {
        // English adds nothing, so the names are like "1280x720-dark" and "1280x720-dark-ar".
        const QString mirrored = language == u"en"_s ? QString() : u'-' + language;
        return u"%1x%2-%3%4"_s.arg(size.width()).arg(size.height()).arg(mode, mirrored);
    }
};

// The first one is also what --show opens.
const Variant variants[] = {
    {{1280, 720}, u"dark"_s},  {{1280, 720}, u"light"_s},         {{800, 1280}, u"dark"_s},
    {{800, 1280}, u"light"_s}, {{1280, 720}, u"dark"_s, u"ar"_s},
};

// Decides the exit code: one warning in any scene makes the whole variant fail.
int s_warnings = 0;

void countWarnings(QtMsgType type, const QMessageLogContext &, const QString &message)
{
    if (message.contains("OpenType support missing"_L1))
        return; // of Roboto, for letters that the next font has
    if (type != QtDebugMsg && type != QtInfoMsg)
        ++s_warnings;
    std::cerr << message.toStdString() << std::endl;
}

/// Long enough for a page to be laid out and for a change of theme or a drawer to end.
void settle()
{
    // An event loop of its own keeps timers and animations going during the wait, which a plain
    // sleep would stop.
    QEventLoop wait;
    QTimer::singleShot(350, &wait, &QEventLoop::quit);
    wait.exec();
}

void run(const QQuickView &view, const QString &script)
{
    QQuickItem *root = view.rootObject();
    // The root item is both context and scope, so a script can use the names that the root's QML
    // knows and reach the item as "this". An error becomes a warning and so counts towards the
    // exit code.
    QQmlExpression expression(qmlContext(root), root, script);
    expression.evaluate();
    if (expression.hasError())
        qWarning().noquote() << expression.error().toString();
}

AnyGame played(const Scene &scene)
{
    MatchScript match;
    for (const QString &line : scene.match.split(u'\n'))
        match.play(line);
    AnyGame any = match.played();
    const auto dress = [&](auto &game) {
        // Colours go by position and the index is not checked, so a match may have eight
        // participants at most.
        const quint32 colours[] = {0xff2196f3, 0xffff9800, 0xffe91e63, 0xff4caf50,
                                   0xff9c27b0, 0xff795548, 0xff00bcd4, 0xfff44336};
        for (qsizetype i = 0; i < game.participants.size(); ++i) {
            const auto give = [&](auto &participant) {
                participant.color = colours[i];
                // The uid is known only once the match has been played, so a scene gives the name
                // of the one to view.
                if (participant.name == scene.viewed)
                    game.viewParticipantId = participant.uid;
            };
            std::visit(give, game.participants.valueAt(i));
        }
    };
    std::visit(dress, any);
    return any;
}

/// Begins the match on the page if it is one that `Holder` plays and nobody has begun it.
template <class Holder>
void startMatch(Page &page)
{
    // There is no holder if the page plays another game. That lets the caller try all three games
    // in a row, and just the fitting one acts.
    const auto match = page.holderIfAny<Holder>();
    if (match && match->game().status == GameStatus::notStarted)
        match->add(StartRequested{});
}

/// Lets the first of six take part, if the page sets up a match of this game.
template <class Holder>
void seat(const Page &page, int count)
{
    using Game = typename Holder::Game;
    using Bot = std::variant_alternative_t<2, typename Game::Participant>;
    const Team club{.name = u"TheBullseyeClub"_s,
                    .players = {{.name = u"Dora"_s}, {.name = u"Emil"_s}},
                    .color = 0xffe91e63};
    // The order matters, as a count of 1 seats Ann alone and 6 seats everybody, the team and the
    // bot included. A count above six would reach past the list.
    const QList<Entrant<Game>> entrants{
        Player{.name = u"Ann"_s, .color = 0xff42a5f5},
        Player{.name = u"Bob"_s, .color = 0xffffca28},
        club,
        typename Game::Participant(newBot<Bot>(7)),
        Player{.name = u"Maximilian-Alexander"_s, .color = 0xff66bb6a},
        Player{.name = u"Cem"_s, .color = 0xffab47bc}};
    if (const auto match = page.holderIfAny<Holder>(); match && count)
        match->add(ParticipantsAdded<Game>{entrants.first(count)});
}

// Types into the window: "." stands for Return and ">" for End. Other signs use their character
// code as the key code, which is right for digits, space and capitals but not for small letters.
void typeKeys(QQuickView &view, const QString &keys)
{
    for (const QChar sign : keys) {
        const int key = sign == u'.'   ? int(Qt::Key_Return)
                        : sign == u'>' ? int(Qt::Key_End)
                                       : sign.unicode();
        for (const auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent event(type, key, Qt::NoModifier, sign);
            QCoreApplication::sendEvent(&view, &event);
        }
    }
}

/// An English text as the page says it, in each way that it may.
QStringList translated(const QString &english, const QString &language)
{
    const QVariantHash from = L10n(u"en").messages();
    const QVariantHash to = L10n(language).messages();
    QStringList translations{english}; // a name perhaps
    // Looks the text up by its message, not its key. If two keys share one English text, both
    // translations are given, since the page may use either.
    for (const auto &[key, message] : from.asKeyValueRange()) {
        if (message == english)
            translations << to.value(key).toString();
    }
    return translations;
}

/// Whether there is a key with one of these tips or texts, or a card with such a uid. What lies on
/// top comes first.
bool pressKey(QQuickItem *item, const QStringList &tips)
{
    // A key that has both signals is pressed through "triggered".
    const bool isPadKey = item->metaObject()->indexOfSignal("triggered()") >= 0;
    const bool isKey = isPadKey || item->metaObject()->indexOfSignal("clicked()") >= 0;
    // A hidden item is passed over, but its children are still searched.
    if (item->isVisible() && isKey &&
        (tips.contains(item->property("tip").toString()) ||
         tips.contains(item->property("text").toString()) ||
         tips.contains(item->property("uid").toString()))) {
        // Emits the signal directly, so the key need not be within the window or free of other
        // items.
        return QMetaObject::invokeMethod(item, isPadKey ? "triggered" : "clicked");
    }
    const QList<QQuickItem *> children = item->childItems();
    // Later siblings are drawn over earlier ones, hence the reverse order. The search ends with
    // the first key that is pressed.
    return std::any_of(children.crbegin(), children.crend(),
                       [&](QQuickItem *child) { return pressKey(child, tips); });
}

// Lays extra QML over the root item. The caller owns the result and must keep it until the picture
// is taken, as the cover goes when the pointer does.
std::unique_ptr<QObject> coverPage(const QQuickView &view, const QString &qml)
{
    if (qml.isEmpty())
        return nullptr;
    QQmlComponent component(view.engine());
    component.setData("import QtQuick\nimport Tarnwick.Screens\n" + qml.toUtf8(), {});
    // The parent is given at creation, so that anchors to it hold from the start.
    QObject *cover = component.createWithInitialProperties(
        {{u"parent"_s, QVariant::fromValue(view.rootObject())}});
    for (const QQmlError &error : component.errors())
        qWarning().noquote() << error.toString();
    return std::unique_ptr<QObject>(cover);
}

/// All variants at once, each in a process of its own. Gives their exit code.
int takeAllVariants(const QStringList &arguments)
{
    std::vector<std::unique_ptr<QProcess>> processes;
    for (const Variant &variant : variants) {
        // A given language replaces that of each variant. The Arabic one would then have the same
        // name as the first, and two processes would write the same files.
        if (arguments.contains(u"--language"_s) && variant.language != u"en")
            continue;
        auto &process = processes.emplace_back(new QProcess);
        process->setProcessChannelMode(QProcess::ForwardedChannels);
        process->start(QCoreApplication::applicationFilePath(),
                       QStringList{u"--variant"_s, variant.name()} + arguments);
    }
    int code = 0;
    // Waiting starts only after all processes have been started, so they run side by side. A crash
    // counts as a failure just like an exit code other than 0.
    for (const auto &process : processes) {
        process->waitForFinished(-1);
        if (process->exitStatus() != QProcess::NormalExit || process->exitCode() != 0)
            code = 1;
    }
    return code;
}

} // namespace

int main(int argc, char **argv)
{
    QGuiApplication application(argc, argv);
    QStringList names = application.arguments().mid(1);
    if (names.isEmpty()) {
        std::cerr << "Usage: tools/shots DIR [--language CODE] [SCENE ...]\n";
        return 2;
    }
    const bool isShown = names.first() == u"--show"_s;
    if (!isShown && names.first() != u"--variant"_s)
        return takeAllVariants(names);
    // Takes the variant's name from behind "--variant"; the flag itself goes next, which leaves
    // the directory in front.
    const QString variantName = isShown ? variants[0].name() : names.takeAt(1);
    if (!isShown)
        names.removeFirst();
    // The name has to be one from the table, as takeAllVariants() passes it; the result of the
    // search is used unchecked.
    Variant variant = *std::ranges::find(variants, variantName, &Variant::name);
    // With --show this takes off the flag itself, which leaves the scene's name in front, and the
    // directory is not used.
    const QDir pictures(names.takeFirst());
    if (!isShown)
        pictures.mkpath(u"."_s);
    // The language has to come straight after the directory. It changes the variant's name too, so
    // German pictures end in "-de".
    if (names.value(0) == u"--language") {
        variant.language = names.value(1);
        names.remove(0, 2);
    }
    QHash<QString, AnyGame> matches; // the observer of the texts makes way for the application's
    const QList<Scene> scenes = allScenes();
    for (const Scene &scene : scenes) {
        if (!scene.match.isEmpty())
            matches[scene.name] = played(scene);
    }

    qInstallMessageHandler(countWarnings);
    // Declared before the view, so the directory is removed only after the view is gone.
    const QTemporaryDir data;
    QQuickView view;
    view.setResizeMode(QQuickView::SizeRootObjectToView);
    const auto thisView = [&]() -> QQuickView & { return view; };
    // Preferences and database are put into the temporary directory, so each run starts without
    // data.
    startApp(*view.engine(), thisView, [&](Services &services) {
        const auto preferences = std::make_shared<Preferences>(data.filePath(u"preferences.ini"_s));
        preferences->setText(u"score_caller_enabled"_s, u"false"_s); // there may be no sound device
        preferences->setText(QString::fromLatin1(contactAddressKey), u"makers@example.com"_s);
        preferences->setText(u"mobile_app_promotion_permanently_dismissed"_s, u"true"_s);
        preferences->setText(u"google_play_address"_s, u"https://example.com/android"_s);
        preferences->setText(u"app_store_address"_s, u"https://example.com/apple"_s);
        services.replace(preferences);
        services.replace(std::make_shared<AppDatabase>(data.path()));
    });
    view.show();
    offerSeasons(*view.rootContext());

    Router &router =
        *view.engine()->singletonInstance<Router *>(qmlTypeId("Tarnwick.Shell", 1, 0, "Router"));
    // Brings the application into the state of one scene. The order counts: the match or reader
    // comes first, then saved data, the script, seats and cover, and last the keys, presses and
    // taps, which need all of that in place. Gives the cover for the caller to hold.
    const auto open = [&](const Scene &scene) {
        // All scenes of a variant share one application, so this undoes the settings and the page
        // that the last one left behind.
        run(view, u"Toasts.close(); Router.page.staysOpen = false; Router.go('Root');"
                  "Settings.inputPadLayout = 'standard'; Settings.botScoringSpeed = 'snail';"
                  "Settings.showTutorial = false"_s);
        if (!scene.reader.isEmpty()) {
            router.go(scene.reader, QVariant::fromValue(matches[scene.name]));
        } else if (matches.contains(scene.name)) {
            openSavedGame(router, matches[scene.name]);
            startMatch<X01GameStateHolder>(*router.page());
            startMatch<CricketGameStateHolder>(*router.page());
            startMatch<AtcGameStateHolder>(*router.page());
        }
        if (scene.compared) {
            // Holds the scene by reference, which works because the list of scenes lives until the
            // end of main().
            const auto read = [&scene](int) -> QCoro::Task<AnyCompared> {
                co_return season(scene.game, scene.compared);
            };
            router.push(u"AggStats"_s,
                        QVariant::fromValue(AggStatsRouteExtra{
                            .gameType = scene.game, .read = read, .today = lastDay}));
        }
        Store &store = services().get<AppDatabase>()->store();
        // Also runs for scenes with no people, as a count of 0 clears out those of the scene
        // before. Waiting makes sure that the script finds the data written.
        store.run(Transaction::Write, savePeople, scene.people).waitForFinished();
        store.run(Transaction::Write, saveMatches, scene.matches).waitForFinished();
        if (scene.played)
            playMatch();
        run(view, scene.script);
        // Comes after the script, because it is the script that opens the setup page.
        seat<X01GameStateHolder>(*router.page(), scene.seated);
        seat<CricketGameStateHolder>(*router.page(), scene.seated);
        seat<AtcGameStateHolder>(*router.page(), scene.seated);
        auto cover = scene.printed ? printedCharts(view.rootObject(), scene.printed)
                                   : coverPage(view, scene.cover);
        if (!scene.keys.isEmpty() || !scene.press.isEmpty())
            settle();
        typeKeys(view, scene.keys);
        for (const QString &key : scene.press.split(u" > "_s, Qt::SkipEmptyParts)) {
            // Starts at the content item, not the root object, so that open popups are searched as
            // well.
            if (!pressKey(view.contentItem(), translated(key, variant.language)))
                qWarning() << "No key has the tip" << key;
        }
        if (scene.taps) {
            settle();
            tapCharts(view.rootObject());
        }
        return cover;
    };
    view.resize(variant.size);
    run(view, u"Settings.themeMode = '%1'; Settings.language = '%2'"_s.arg(variant.mode,
                                                                           variant.language));
    if (isShown) {
        const auto scene = std::ranges::find(scenes, names.value(0), &Scene::name);
        // An unknown name just opens the start page. The cover has to live as long as the event
        // loop, hence the variable.
        const auto cover = scene == scenes.end() ? nullptr : open(*scene);
        return QGuiApplication::exec();
    }

    for (const Scene &scene : scenes) {
        if (!names.isEmpty() && !names.contains(scene.name))
            continue;
        // Goes at the end of each round, so no cover is left when the next scene opens.
        const auto cover = open(scene);
        settle();
        if (scene.isSlow)
            settle();
        const QString file = pictures.filePath(scene.name + u'-' + variant.name() + u".png"_s);
        // A picture that can't be written counts as a warning, so the run ends with 1.
        if (!view.grabWindow().save(file))
            qWarning().noquote() << "Can't write" << file;
    }
    return s_warnings ? 1 : 0;
}
