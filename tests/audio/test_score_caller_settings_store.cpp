/*
 * Checks that ScoreCallerSettingsStore reads its settings from text preferences and writes changes
 * back. TestPreferences keeps the texts in a map and counts the writes. A second store made on the
 * same preferences shows what has been stored so far.
 */
#include "audio/score_caller_settings_store.h"

#include <QtTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

struct TestPreferences : PreferenceTexts {
    // A missing key gives an empty text.
    QString text(const QString &key) const override { return texts.value(key); }
    bool setText(const QString &key, const QString &text) override
    {
        ++writes;
        texts[key] = text;
        return true;
    }

    QMap<QString, QString> texts;
    int writes = 0;
};

class TestScoreCallerSettingsStore : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void startsFromWhatIsStored()
    {
        TestPreferences preferences;
        QCOMPARE(ScoreCallerSettingsStore(preferences).settings(), ScoreCallerSettingsEntity());

        // Style and mode are stored as numbers, 0 being digits and scoreOnly; the voice f becomes
        // female.
        preferences.texts = {{u"score_caller_enabled"_s, u"false"_s},
                             {u"score_caller_style"_s, u"0"_s},
                             {u"score_caller_playback_rate"_s, u"6"_s},
                             {u"score_caller_mode"_s, u"0"_s},
                             {u"score_caller_volume"_s, u"0.3"_s},
                             {u"score_caller_name_voice_gender"_s, u"f"_s}};
        const ScoreCallerSettingsStore stored(preferences);
        QVERIFY(!stored.isEnabled());
        QCOMPARE(stored.numberStyle(), u"digits"_s);
        // speed() is an index into speeds(): the stored 6 stands for 2.0.
        QCOMPARE(stored.speeds().at(stored.speed()), 2.0);
        QCOMPARE(stored.mode(), u"scoreOnly"_s);
        QCOMPARE(stored.volume(), 0.3);
        QCOMPARE(stored.voice(), u"female"_s);

        // What can't be is as if it were missing.
        preferences.texts = {{u"score_caller_style"_s, u"-1"_s},
                             {u"score_caller_playback_rate"_s, u"9"_s},
                             {u"score_caller_mode"_s, u"loud"_s},
                             {u"score_caller_volume"_s, u"loud"_s}};
        // Neither -1 nor 9 is an index, and loud is neither a mode nor a volume, so each falls
        // back to its default.
        QCOMPARE(ScoreCallerSettingsStore(preferences).settings(), ScoreCallerSettingsEntity());
    }

    void everyChangeIsStored()
    {
        TestPreferences preferences;
        ScoreCallerSettingsEntity chosen;
        {
            ScoreCallerSettingsStore store(preferences);
            store.setEnabled(false);
            store.setVoice(u"female"_s);
            store.setNumberStyle(u"digits"_s);
            store.setSpeed(3);
            store.setSpeed(7);
            store.setMode(u"scoreOnly"_s);
            chosen = store.settings();
            // Read while the first store still lives, so these changes must be written at once.
            QCOMPARE(ScoreCallerSettingsStore(preferences).settings(), chosen);

            // A slider on its way is heard, but not written at each step.
            const int writes = preferences.writes;
            for (const double volume : {0.9, 0.8, 0.7})
                store.setVolume(volume);
            QCOMPARE(store.volume(), 0.7);
            QCOMPARE(preferences.writes, writes);
            // The three steps end in a single write, which comes later while the event loop runs.
            QTRY_COMPARE(preferences.writes, writes + 1);
            // No time is left for the delayed write here; it is made when the store is destroyed
            // at the end of the block.
            store.setVolume(0.2);
        }
        chosen.volume = 0.2; // also when the program ends before the slider rests
        QCOMPARE(ScoreCallerSettingsStore(preferences).settings(), chosen);
    }
};

QTEST_GUILESS_MAIN(TestScoreCallerSettingsStore)
#include "test_score_caller_settings_store.moc"
