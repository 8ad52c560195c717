// How the score caller speaks, as the user has set it. Every change holds from the next call on and
// is stored. QML knows the store as ScoreCaller.
#pragma once

#include "domain/preference_texts.h"
#include "domain/score_caller.h"

#include <QObject>
#include <QTimer>
#include <QtQml/qqmlregistration.h>

class QJSEngine;
class QQmlEngine;

namespace tarnwick
{

// All properties but `speeds` share the signal changed(), so one change makes QML read each of
// them again.
class ScoreCallerSettingsStore : public QObject
{
    Q_OBJECT
    QML_NAMED_ELEMENT(ScoreCaller)
    QML_SINGLETON
    Q_PROPERTY(bool enabled READ isEnabled WRITE setEnabled NOTIFY changed)
    Q_PROPERTY(QString voice READ voice WRITE setVoice NOTIFY changed) ///< "male" or "female"
    Q_PROPERTY(QString numberStyle READ numberStyle WRITE setNumberStyle NOTIFY changed)
    Q_PROPERTY(QString mode READ mode WRITE setMode NOTIFY changed)
    Q_PROPERTY(int speed READ speed WRITE setSpeed NOTIFY changed) ///< its place among the speeds
    Q_PROPERTY(QList<double> speeds READ speeds CONSTANT)
    Q_PROPERTY(double volume READ volume WRITE setVolume NOTIFY changed)

public:
    /// The preferences must outlive the store.
    explicit ScoreCallerSettingsStore(PreferenceTexts &preferences);
    ~ScoreCallerSettingsStore() override;
    // Called by the QML engine for its singleton; it hands out the store of the services, so that
    // QML and the announcer work on the same object.
    static ScoreCallerSettingsStore *create(QQmlEngine *, QJSEngine *);

    // A reference to the live settings, not a snapshot: later changes show through it.
    const ScoreCallerSettingsEntity &settings() const { return m_settings; }

    bool isEnabled() const { return m_settings.enabled; }
    QString voice() const;
    QString numberStyle() const { return textOf(m_settings.pronunciationStyle); }
    QString mode() const { return textOf(m_settings.mode); }
    // The number of the rate is also its place in callSpeeds: 2 means 1.2.
    int speed() const { return int(m_settings.playbackRate); }
    QList<double> speeds() const;
    double volume() const { return m_settings.volume; }

    // A value that doesn't exist changes nothing.
    void setEnabled(bool enabled) { change(&ScoreCallerSettingsEntity::enabled, enabled); }
    // The text is kept as given, and voice() tells the folder made from it: after "F" it reads
    // "female".
    void setVoice(const QString &voice)
    {
        change(&ScoreCallerSettingsEntity::participantNameVoiceGender, voice);
    }
    void setNumberStyle(const QString &style)
    {
        change(&ScoreCallerSettingsEntity::pronunciationStyle,
               enumOf<ScorePronunciationStyle>(style));
    }
    void setMode(const QString &mode)
    {
        change(&ScoreCallerSettingsEntity::mode, enumOf<ScoreCallerMode>(mode));
    }
    void setSpeed(int speed)
    {
        change(&ScoreCallerSettingsEntity::playbackRate, enumAt<ScoreCallerPlaybackRate>(speed));
    }
    // Goes past change(): it signals even for an equal value, and it is stored with a delay.
    void setVolume(double volume);

Q_SIGNALS:
    void changed();

private:
    // `T` is deduced from the field alone, so a setter can pass a plain value as well as the
    // optional that a lookup by text or number gives.
    template <class T>
    void change(T ScoreCallerSettingsEntity::*field, std::type_identity_t<std::optional<T>> value)
    {
        // An equal value is neither stored nor signalled, which also keeps a control bound both
        // ways from going round in circles.
        if (!value || m_settings.*field == *value)
            return;
        m_settings.*field = *value;
        // A failure is only logged; the new value holds in memory all the same, and changed()
        // follows. A volume still waiting for its timer is written along with it.
        save();
        Q_EMIT changed();
    }
    void save();

    // Used up to the end: the destructor may still write the volume through it.
    PreferenceTexts &m_preferences;
    ScoreCallerSettingsEntity m_settings;
    // Active as long as a new volume waits to be stored.
    QTimer m_volumeRests;
};

} // namespace tarnwick
