/*
 * Holds the app's settings for QML and keeps the store up to date. A change goes into the state
 * first and then queues a SaveAppSettings, which writes whatever the state holds by then. How new
 * matches start is kept apart from this, in the preferences.
 */
#include "screens/settings/app_settings_state_holder.h"

#include "games/last_settings.h"
#include "shell/services.h"

#include <QCoroFuture>
#include <QQmlEngine>

namespace tarnwick
{

AppSettingsStateHolder::AppSettingsStateHolder(AppSettingsRepository &repository,
                                               PreferenceTexts &preferences,
                                               GamesChangedBus &gamesChanged)
    : StateHolder(AppSettingsState{})
    , m_repository(repository)
    , m_preferences(preferences)
    , m_gamesChanged(gamesChanged)
{
}

AppSettingsStateHolder *AppSettingsStateHolder::create(QQmlEngine *, QJSEngine *)
{
    const auto holder = services().get<AppSettingsStateHolder>();
    // Without this the QML engine would take the singleton for its own and delete it, although the
    // services hold it.
    QJSEngine::setObjectOwnership(holder.get(), QJSEngine::CppOwnership);
    return holder.get();
}

QStringList AppSettingsStateHolder::themePalettes() const
{
    const auto names = enumTexts<ThemePalette>().texts;
    return {names.begin(), names.end()};
}

Lane AppSettingsStateHolder::laneOf(const AppSettingsEvent &event) const
{
    // The screen doesn't wait for the store, which keeps the order in which it is asked.
    if (std::holds_alternative<SaveAppSettings>(event))
        return {.scheduling = Scheduling::AtOnce};
    return {};
}

QCoro::Task<> AppSettingsStateHolder::handle(AppSettingsEvent event)
{
    if (std::holds_alternative<SaveAppSettings>(event)) {
        // Takes the settings from the state and not from the event, so after several quick changes
        // the last save writes the newest ones.
        co_await m_repository.saveAppSettings(state().settings);
        co_return;
    }

    AppSettingsState next = state();
    const auto *changed = std::get_if<AppSettingsChanged>(&event);
    const auto *modeChanged = std::get_if<DefaultGameConfigModeChanged>(&event);
    if (changed) {
        changed->change(next.settings);
    } else if (modeChanged) {
        next.startsFromLastSettings = modeChanged->startsFromLastSettings;
    } else {
        next.startsFromLastSettings = tarnwick::startsFromLastSettings(m_preferences);
        // With nothing stored the settings stay as they are. If the read throws, loaded isn't set
        // either, since next hasn't been emitted.
        if (const auto stored = co_await m_repository.readAppSettings())
            next.settings = *stored;
        next.loaded = true;
    }
    m_gamesChanged.botSpeed = next.settings.botScoringSpeed;
    emitState(nameOf(event), next);

    // Only after emitState(), because the save reads the state.
    if (changed)
        add(SaveAppSettings{});
    // The new mode has been emitted by now, so it stays in the state even if this throws.
    if (modeChanged && !saveStartsFromLastSettings(m_preferences, next.startsFromLastSettings))
        throw std::runtime_error("How new matches start could not be stored");
}

} // namespace tarnwick
