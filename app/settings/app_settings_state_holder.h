// The settings that the whole application follows: its look, its language, how it plays. Every
// change shows at once and is stored. QML knows the holder as Settings.
#pragma once

#include "domain/preference_texts.h"
#include "state/state_holder.h"
#include "storage/app_settings_repository.h"

#include <QtQml/qqmlregistration.h>

class QJSEngine;
class QQmlEngine;

namespace tarnwick
{

// The handler emits it as a whole, so the getters read either the old values or the new ones, not
// a mixture.
struct AppSettingsState {
    AppSettings settings;
    bool startsFromLastSettings = false; ///< a new match, rather than from the standard settings
    // Set once LoadAppSettings is handled, even if nothing was stored. The startup waits for it,
    // but for no longer than 500 ms.
    bool loaded = false;
};

struct LoadAppSettings {
    static constexpr const char *name = "LoadAppSettings";
};
// One event serves every field of AppSettings. The function is applied when the event is handled,
// not when it is added, so it builds on the settings of that moment and leaves the other fields
// alone.
struct AppSettingsChanged {
    static constexpr const char *name = "AppSettingsChanged";
    std::function<void(AppSettings &)> change;
};
// Apart from AppSettingsChanged because this value is kept in the preferences and is no field of
// AppSettings.
struct DefaultGameConfigModeChanged {
    static constexpr const char *name = "DefaultGameConfigModeChanged";
    bool startsFromLastSettings;
};
// Carries no settings: the handler writes those that the state holds when it begins.
struct SaveAppSettings {
    static constexpr const char *name = "SaveAppSettings";
};
using AppSettingsEvent = std::variant<LoadAppSettings, AppSettingsChanged,
                                      DefaultGameConfigModeChanged, SaveAppSettings>;

// A write from QML only adds an event; the property has its new value when the handler has emitted
// the state. The properties that can change share the signal stateChanged, so one change makes the
// bindings to all of them read again.
class AppSettingsStateHolder : public StateHolder<AppSettingsState, AppSettingsEvent>
{
    Q_OBJECT
    QML_NAMED_ELEMENT(Settings)
    QML_SINGLETON
    // Enumerations go by the names of their values, as "ruby".
    Q_PROPERTY(QString themeMode READ themeMode WRITE setThemeMode NOTIFY stateChanged)
    Q_PROPERTY(QString themePalette READ themePalette WRITE setThemePalette NOTIFY stateChanged)
    Q_PROPERTY(QString language READ language WRITE setLanguage NOTIFY stateChanged)
    Q_PROPERTY(
        QString botScoringSpeed READ botScoringSpeed WRITE setBotScoringSpeed NOTIFY stateChanged)
    Q_PROPERTY(bool showTutorial READ showTutorial WRITE setShowTutorial NOTIFY stateChanged)
    Q_PROPERTY(
        QString inputPadLayout READ inputPadLayout WRITE setInputPadLayout NOTIFY stateChanged)
    Q_PROPERTY(bool startsFromLastSettings READ startsFromLastSettings WRITE
                   setStartsFromLastSettings NOTIFY stateChanged)
    Q_PROPERTY(bool loaded READ isLoaded NOTIFY stateChanged)
    Q_PROPERTY(QStringList themePalettes READ themePalettes CONSTANT)

public:
    /// What is given must outlive the holder.
    AppSettingsStateHolder(AppSettingsRepository &repository, PreferenceTexts &preferences);
    // QML calls this for its singleton and gets the instance of the services, so that both sides
    // share one state. The holder has to be registered there before QML first uses Settings.
    static AppSettingsStateHolder *create(QQmlEngine *, QJSEngine *);

    const char *name() const override { return "AppSettingsStateHolder"; }

    QString themeMode() const { return textOf(settings().themeMode); }
    QString themePalette() const { return textOf(settings().themePalette); }
    QString language() const { return settings().languageCode; }
    QString botScoringSpeed() const { return textOf(settings().botScoringSpeed); }
    bool showTutorial() const { return settings().showTutorial; }
    QString inputPadLayout() const { return textOf(settings().inputPadLayout); }
    bool startsFromLastSettings() const { return state().startsFromLastSettings; }
    QStringList themePalettes() const;
    bool isLoaded() const { return state().loaded; }

    /// The text that the preferences have under a key.
    Q_INVOKABLE QString preference(const QString &key) const { return m_preferences.text(key); }

    // A text that names no value changes nothing.
    void setThemeMode(const QString &mode)
    {
        change(&AppSettings::themeMode, enumOf<ThemeMode>(mode));
    }
    void setThemePalette(const QString &palette)
    {
        change(&AppSettings::themePalette, enumOf<ThemePalette>(palette));
    }
    // A code is no enumeration, so there is no lookup that could turn it away.
    void setLanguage(const QString &code) { change(&AppSettings::languageCode, code); }
    void setBotScoringSpeed(const QString &speed)
    {
        change(&AppSettings::botScoringSpeed, enumOf<BotScoringAnimationSpeed>(speed));
    }
    void setShowTutorial(bool show) { change(&AppSettings::showTutorial, show); }
    void setInputPadLayout(const QString &layout)
    {
        change(&AppSettings::inputPadLayout, enumOf<InputPadLayout>(layout));
    }
    void setStartsFromLastSettings(bool starts) { add(DefaultGameConfigModeChanged{starts}); }

protected:
    // Lets SaveAppSettings run at once; the other events take the default lane.
    Lane laneOf(const AppSettingsEvent &event) const override;
    QCoro::Task<> handle(AppSettingsEvent event) override;

private:
    const AppSettings &settings() const { return state().settings; }

    // T is deduced from the field alone: std::type_identity_t keeps the value out of it, so that a
    // plain bool or QString converts to the optional. An empty optional, from a text that names no
    // value, adds no event. A false from setShowTutorial(false) is still a value and goes through.
    template <class T>
    void change(T AppSettings::*field, std::type_identity_t<std::optional<T>> value)
    {
        // Captures field and value by copy, since the function may run after the setter has
        // returned.
        if (value)
            add(AppSettingsChanged{[=](AppSettings &settings) { settings.*field = *value; }});
    }

    // Reads and writes the AppSettings as a whole; startsFromLastSettings goes to m_preferences
    // instead.
    AppSettingsRepository &m_repository;
    PreferenceTexts &m_preferences;
};

} // namespace tarnwick
