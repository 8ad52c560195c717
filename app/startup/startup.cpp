#include "startup/startup.h"

#include "audio/score_caller_settings_store.h"
#include "audio/sound_library.h"
#include "export/opener.h"
#include "games/atc/atc_game_state_holder.h"
#include "games/cricket/cricket_game_state_holder.h"
#include "games/x01/x01_game_state_holder.h"
#include "reports/observer.h"
#include "settings/app_settings_state_holder.h"
#include "storage/current_user.h"
#include "storage/players_repository.h"
#include "storage/preferences.h"
#include "storage/statistics_repository.h"
#include "storage/teams_repository.h"
#include "storage/unfinished_games.h"
#include "ui/held_keys.h"
#include "ui/keyboard_focus.h"
#include "ui/pointer_filter.h"
#include "ui/theme.h"

#include <QFont>
#include <QGuiApplication>
#include <QIcon>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickView>
#include <QStandardPaths>
#include <QTimer>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

// Made by the build for the QML modules.
extern void qml_register_types_Tarnwick_Audio();
extern void qml_register_types_Tarnwick_L10n();
extern void qml_register_types_Tarnwick_Settings();
extern void qml_register_types_Tarnwick_Ui();
extern void qml_register_types_Tarnwick_Shell();
extern void qml_register_types_Tarnwick_Screens();

namespace tarnwick
{

/// The matches of one game type: where they are kept with their figures, and what plays them.
template <class Holder>
static void addMatches(Services &services)
{
    using Game = typename Holder::Game;
    services.addSingleton<GamesRepository<Game>>(
        [&] { return std::make_shared<GamesRepository<Game>>(*services.get<AppDatabase>()); });
    services.addFactory<StatisticsRepository<Game>>(
        [&] { return std::make_shared<StatisticsRepository<Game>>(*services.get<AppDatabase>()); });
    services.addFactory<Holder>([&] {
        const auto botSpeed = [settings = services.get<AppSettingsStateHolder>()] {
            return settings->state().settings.botScoringSpeed;
        };
        return std::make_shared<Holder>(
            MatchServices<Game>{.store = *services.get<GamesRepository<Game>>(),
                                .preferences = *services.get<Preferences>(),
                                .gamesChanged = *services.get<GamesChangedBus>(),
                                .botSpeed = botSpeed});
    });
}

static void registerServices(Services &services)
{
    services.addSingleton<Preferences>([] { return std::make_shared<Preferences>(); });
    services.addSingleton<CrashReports>(
        [&] { return std::make_shared<CrashReports>(*services.get<Preferences>()); });
    services.addSingleton<DiagnosticEventLog>(
        [] { return std::make_shared<DiagnosticEventLog>(); });
    services.addSingleton<AppObserver>([&] {
        return std::make_shared<AppObserver>(services.get<DiagnosticEventLog>(),
                                             services.get<CrashReports>());
    });
    services.addSingleton<AppDatabase>([] {
        return std::make_shared<AppDatabase>(
            QStandardPaths::writableLocation(QStandardPaths::DocumentsLocation));
    });
    services.addSingleton<GamesChangedBus>([] { return std::make_shared<GamesChangedBus>(); });
    services.addSingleton<AppSettingsRepository>(
        [&] { return std::make_shared<AppSettingsRepository>(*services.get<AppDatabase>()); });
    services.addSingleton<PlayersRepository>(
        [&] { return std::make_shared<PlayersRepository>(*services.get<AppDatabase>()); });
    services.addSingleton<TeamsRepository>(
        [&] { return std::make_shared<TeamsRepository>(*services.get<AppDatabase>()); });
    services.addSingleton<CurrentUserStateHolder>(
        [&] { return std::make_shared<CurrentUserStateHolder>(*services.get<AppDatabase>()); },
        [](CurrentUserStateHolder &holder) { holder.close(); });
    services.addSingleton<AppSettingsStateHolder>(
        [&] {
            return std::make_shared<AppSettingsStateHolder>(*services.get<AppSettingsRepository>(),
                                                            *services.get<Preferences>());
        },
        [](AppSettingsStateHolder &holder) { holder.close(); });
    addMatches<X01GameStateHolder>(services);
    addMatches<CricketGameStateHolder>(services);
    addMatches<AtcGameStateHolder>(services);
    services.addFactory<UnfinishedGamesStateHolder>([&] {
        return std::make_shared<UnfinishedGamesStateHolder>(
            *services.get<GamesRepository<X01Game>>(),
            *services.get<GamesRepository<CricketGame>>(),
            *services.get<GamesRepository<AtcGame>>());
    });
    services.addSingleton<ScoreCallerSettingsStore>(
        [&] { return std::make_shared<ScoreCallerSettingsStore>(*services.get<Preferences>()); });
    services.addSingleton<CallPlayer>([] { return std::make_shared<SoundLibrary>(); });
    services.addSingleton<DocumentReceiver>([] { return std::make_shared<DocumentOpener>(); });
    services.addFactory<ExportService>(
        [&] { return std::make_shared<ExportService>(services.get<DocumentReceiver>()); });
}

void prepareUi(QQmlEngine &engine)
{
    qml_register_types_Tarnwick_Audio();
    qml_register_types_Tarnwick_L10n();
    qml_register_types_Tarnwick_Settings();
    qml_register_types_Tarnwick_Ui();
    qml_register_types_Tarnwick_Shell();
    qml_register_types_Tarnwick_Screens();
    engine.addImportPath(u"qrc:/qt/qml"_s);
    // Sooner on the screen than scalable glyphs. A text that scales asks for Text.QtRendering. On a
    // screen with another scale than 1, letters would be missing.
    if (qGuiApp->devicePixelRatio() == 1)
        QQuickWindow::setTextRenderType(QQuickWindow::NativeTextRendering);
    QGuiApplication::setFont(QFont(u"Roboto"_s));
    // The font that Qt finds by itself for Arabic letters has wrong shapes for those of Urdu. The
    // lines of the first are as high as Roboto's, those of the other half as high again.
    QFont::insertSubstitutions(u"Roboto"_s, {u"Noto Sans Arabic UI"_s, u"Noto Sans Arabic"_s});
    // No font has this name: it is Roboto for texts whose other letters are Chinese.
    QFont::insertSubstitutions(u"Roboto Chinese"_s, {u"Roboto"_s, u"Noto Sans Arabic UI"_s,
                                                     u"Noto Sans Arabic"_s, u"Noto Sans CJK SC"_s});
}

/// Waits for them, so that the first frame shows in the user's own colours.
static void loadSettings()
{
    const auto settings = services().get<AppSettingsStateHolder>();
    settings->add(LoadAppSettings{});
    QEventLoop untilLoaded;
    QObject::connect(settings.get(), &StateHolderBase::stateChanged, &untilLoaded,
                     &QEventLoop::quit);
    // Settings that can't be read don't keep anybody from playing.
    QTimer::singleShot(500ms, &untilLoaded, &QEventLoop::quit);
    if (!settings->isLoaded())
        untilLoaded.exec();
}

void startApp(QQmlEngine &engine, const MakeView &makeView,
              const std::function<void(Services &)> &replace)
{
    QCoreApplication::setApplicationName(u"Tarnwick"_s);
    QCoreApplication::setApplicationVersion(QStringLiteral(TARNWICK_VERSION));
    prepareUi(engine);
    // The pages use the services until then.
    QObject::connect(&engine, &QObject::destroyed, [] {
        while (StateHolderBase::isWorkLeft())
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        services().get<AppDatabase>()->answerAll();
        services().reset();
    });

    const QUrl mainPage(u"qrc:/qt/qml/Tarnwick/Shell/Main.qml"_s);
    // Has what the page is made of loaded while the store opens.
    const QQmlComponent ahead(&engine, mainPage, QQmlComponent::Asynchronous);

    registerServices(services());
    if (replace)
        replace(services());
    services().get<AppObserver>(); // watches from here on
    services().get<AppDatabase>()->open();
    services().get<CurrentUserStateHolder>()->add(LoadCurrentUser{});
    loadSettings();

    auto *main = new QQmlComponent(&engine, mainPage, &engine);
    QObject *root = main->create();
    if (!root)
        throw std::runtime_error(main->errorString().trimmed().toStdString());
    QQuickView &view = makeView();
    new KeyboardFocus(&view);
    new PointerFilter(&view);
    new HeldKeys(&view);
    main->setParent(&view);
    view.setContent(main->url(), main, root);

    const auto afterFirstFrame = [&view] {
        const int theme = qmlTypeId("Tarnwick.Ui", 1, 0, "Theme");
        view.engine()->singletonInstance<Theme *>(theme)->startFading();
        QMetaObject::invokeMethod(view.rootObject(), "promoteMobileApps");
        // Decoding it takes longer than reading the settings: whoever else waits for the first
        // frame comes before.
        QTimer::singleShot(0, &view,
                           [&view] { view.setIcon(QIcon(u":/assets/icon/tarnwick.png"_s)); });
    };
    QObject::connect(&view, &QQuickWindow::frameSwapped, view.rootObject(), afterFirstFrame,
                     Qt::ConnectionType(Qt::QueuedConnection | Qt::SingleShotConnection));
}

} // namespace tarnwick
