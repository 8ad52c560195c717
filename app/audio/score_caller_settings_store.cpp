/*
 * Keeps the settings in memory and mirrors them as texts in the preferences. The constructor and
 * save() go through the same list, forEachSetting(), and read() and written() turn each type from
 * and into text, so a new setting needs an entry there and a type that both can handle. Most
 * setters save at once, while the volume waits for a timer, which the destructor completes if it
 * is still running.
 */
#include "audio/score_caller_settings_store.h"

#include "audio/call_plan.h"
#include "state/services.h"

#include <QDebug>
#include <QQmlEngine>
#include <QVariant>

namespace tarnwick
{

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace
{

/// Calls `act` with every setting and the key under which it is stored.
template <class Settings, class Act>
void forEachSetting(Settings &settings, Act act)
{
    // The keys tie the settings to what is already stored: under a changed key the constructor
    // finds no text and the default stays.
    act("score_caller_enabled"_L1, settings.enabled);
    act("score_caller_pack_id"_L1, settings.packId);
    act("score_caller_locale_id"_L1, settings.localeId);
    act("score_caller_style"_L1, settings.pronunciationStyle);
    act("score_caller_volume"_L1, settings.volume);
    act("score_caller_playback_rate"_L1, settings.playbackRate);
    act("score_caller_mode"_L1, settings.mode);
    act("score_caller_name_voice_gender"_L1, settings.participantNameVoiceGender);
}

// A text that can't be read leaves the value as it is.

void read(const QString &text, QString &value)
{
    value = text;
}
void read(const QString &text, std::optional<QString> &value)
{
    value = text;
}
void read(const QString &text, bool &value)
{
    // QVariant takes an empty text, "0" and "false" for false and any other text for true.
    value = QVariant(text).toBool();
}
void read(const QString &text, double &value)
{
    bool isNumber = false;
    const double number = text.toDouble(&isNumber);
    // A number out of range is brought to the nearest end: "1.7" is read as 1.0.
    if (isNumber)
        value = std::clamp(number, 0.0, 1.0);
}
// Enums are stored by number, so changing the order of their values changes the meaning of what is
// stored. A number without a value leaves the setting alone.
template <class Enum>
void read(const QString &text, Enum &value)
{
    bool isNumber = false;
    const int index = text.toInt(&isNumber);
    if (isNumber)
        value = enumAt<Enum>(index).value_or(value);
}

// The counterpart of read(). A missing optional becomes an empty text, which the constructor
// passes over, so it is missing again after the next start.
template <class Value>
QString written(const Value &value)
{
    if constexpr (std::is_same_v<Value, std::optional<QString>>)
        return value.value_or(QString());
    else if constexpr (std::is_enum_v<Value>)
        return QString::number(int(value));
    else
        return QVariant(value).toString();
}

} // namespace

ScoreCallerSettingsStore::ScoreCallerSettingsStore(PreferenceTexts &preferences)
    : m_preferences(preferences)
{
    forEachSetting(m_settings, [&](QLatin1StringView key, auto &value) {
        if (const QString text = preferences.text(key); !text.isEmpty())
            read(text, value);
    });
    m_volumeRests.setSingleShot(true);
    m_volumeRests.setInterval(400ms);
    connect(&m_volumeRests, &QTimer::timeout, this, &ScoreCallerSettingsStore::save);
}

ScoreCallerSettingsStore::~ScoreCallerSettingsStore()
{
    // Otherwise a volume set less than 400 ms ago would be lost.
    if (m_volumeRests.isActive())
        save();
}

ScoreCallerSettingsStore *ScoreCallerSettingsStore::create(QQmlEngine *, QJSEngine *)
{
    const auto store = services().get<ScoreCallerSettingsStore>();
    // The services own the store. Without this the QML engine would take the object for its own
    // and delete it too.
    QJSEngine::setObjectOwnership(store.get(), QJSEngine::CppOwnership);
    return store.get();
}

QString ScoreCallerSettingsStore::voice() const
{
    return voiceFolder(m_settings);
}

QList<double> ScoreCallerSettingsStore::speeds() const
{
    return {callSpeeds.begin(), callSpeeds.end()};
}

void ScoreCallerSettingsStore::setVolume(double volume)
{
    m_settings.volume = volume;
    // Each start() begins the 400 ms again: steps at 0, 100 and 200 ms lead to one save at 600 ms.
    m_volumeRests.start(); // a slider on its way isn't written at each step
    Q_EMIT changed();
}

void ScoreCallerSettingsStore::save()
{
    bool isSaved = true;
    forEachSetting(std::as_const(m_settings), [&](QLatin1StringView key, const auto &value) {
        const QString text = written(value);
        // Only texts that differ are written. setText() stands before `isSaved` so that after one
        // failure the other settings are still tried.
        if (m_preferences.text(key) != text)
            isSaved = m_preferences.setText(key, text) && isSaved;
    });
    if (!isSaved)
        qWarning("The settings of the score caller could not be stored");
}

} // namespace tarnwick
