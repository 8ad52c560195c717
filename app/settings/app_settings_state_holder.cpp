/*
 * Takes a change into the shown state first and into storage second. A setter in the header adds
 * an event; handle() works on a copy of the state and emits it whole. A change of the settings
 * then adds SaveAppSettings, which stores what the state holds by that time. How new matches start
 * goes another way: straight to the preferences, within the same event.
 */
#include "settings/app_settings_state_holder.h"

#include "games/last_settings.h"
#include "state/services.h"

#include <QCoroFuture>
#include <QQmlEngine>

namespace tarnwick
{

AppSettingsStateHolder::AppSettingsStateHolder(AppSettingsRepository &repository,
                                               PreferenceTexts &preferences)
    : StateHolder(AppSettingsState{})
    , m_repository(repository)
    , m_preferences(preferences)
{
}

AppSettingsStateHolder *AppSettingsStateHolder::create(QQmlEngine *, QJSEngine *)
{
    const auto holder = services().get<AppSettingsStateHolder>();
    // The services own the holder through a shared pointer. Without this the QML engine would take
    // it for its own and delete it too.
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
    AppSettingsState next = state();
    const auto show = [&] { emitState(nameOf(event), next); };

    if (std::holds_alternative<LoadAppSettings>(event)) {
        next.startsFromLastSettings = tarnwick::startsFromLastSettings(m_preferences);
        // When nothing is stored, the settings of the state stay as they are, and loaded is set
        // all the same.
        if (const auto stored = co_await m_repository.readAppSettings())
            next.settings = *stored;
        next.loaded = true;
        show();
    } else if (const auto *changed = std::get_if<AppSettingsChanged>(&event)) {
        changed->change(next.settings);
        show();
        // An event of its own, so that the next change needn't wait for the write.
        add(SaveAppSettings{});
    } else if (const auto *mode = std::get_if<DefaultGameConfigModeChanged>(&event)) {
        next.startsFromLastSettings = mode->startsFromLastSettings;
        show();
        // Comes after show(), so the choice holds for this run even when it can't be stored.
        if (!saveStartsFromLastSettings(m_preferences, next.startsFromLastSettings))
            throw std::runtime_error("How new matches start could not be stored");
    } else {
        co_await m_repository.saveAppSettings(next.settings);
    }
}

} // namespace tarnwick
