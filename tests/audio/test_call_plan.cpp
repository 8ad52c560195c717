/*
 * Checks planScoreCall by turning its plans into text with textOf: which clips are said, in which
 * order, after which pauses and at which speed. Each row of saysAVisit_data pairs a visit and
 * settings with the expected line, and saysAVisit runs once for each row. A speed of 1 is left out
 * of the text. The voice is tested apart, since textOf shows no folder.
 */
#include "audio/call_plan.h"
#include "tests/audio/call_text.h"

#include <QtTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

static ScoreCallRequest visit(int score, std::optional<int> remaining, VisitWins wins = {},
                              bool isBust = false)
{
    return {{}, score, remaining, wins, isBust};
}

static ScoreCallerSettingsEntity
speaking(ScorePronunciationStyle style,
         ScoreCallerPlaybackRate speed = ScoreCallerPlaybackRate::rate1_0)
{
    ScoreCallerSettingsEntity settings;
    settings.pronunciationStyle = style;
    settings.playbackRate = speed;
    return settings;
}

class TestCallPlan : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void saysAVisit_data()
    {
        QTest::addColumn<ScoreCallRequest>("call");
        QTest::addColumn<ScoreCallerSettingsEntity>("settings");
        QTest::addColumn<bool>("remainingOnly");
        QTest::addColumn<QString>("said");

        using enum ScorePronunciationStyle;
        const ScoreCallerSettingsEntity usual;
        ScoreCallerSettingsEntity scoreOnly;
        scoreOnly.mode = ScoreCallerMode::scoreOnly;
        const VisitWins leg{.leg = true}, set{.leg = true, .set = true}, match{true, true, true};
        const auto row = [](const char *name, const ScoreCallRequest &call,
                            const ScoreCallerSettingsEntity &settings, const QString &said,
                            bool remainingOnly = false) {
            QTest::newRow(name) << call << settings << remainingOnly << said;
        };

        row("visit", visit(60, 40), usual, u"60 (450) 40 remaining"_s);
        // 159 can't be finished with three darts, so it isn't called; 170 further down is the
        // highest score that can.
        row("no finish", visit(60, 159), usual, u"60"_s);
        row("computer next", visit(60, {}), usual, u"60"_s);
        row("score only", visit(60, 40), scoreOnly, u"60"_s);
        row("bust", visit(0, 32, {}, true), usual, u"bust (450) 32 remaining"_s);
        row("leg", visit(40, 101, leg), usual, u"40 (250) game_shot (600) 101 remaining"_s);
        row("set", visit(40, 501, set), usual, u"40 (250) game_shot_and_the_set"_s);
        // A won match leaves nothing to play for, so 32 stays unsaid even though it could be
        // finished.
        row("match", visit(40, 32, match), usual, u"40 (250) game_shot_and_the_match"_s);

        // Here neither the visit nor the won leg is called, and the pause is 150 instead of 450.
        row("remaining only", visit(60, 170, leg), usual, u"(150) 170 remaining"_s, true);
        row("remaining only, no finish", visit(60, 171), usual, u""_s, true);
        row("remaining only, match won", visit(60, 32, match), usual, u""_s, true);

        // The digits of the visit are said faster, with short gaps that fit 30 ms divided by the
        // speed: 30 / 1.45 is about 21, and 30 / 2.5 in the next row is 12. The 450 before the
        // rest doesn't shrink.
        row("digits", visit(100, 7), speaking(digits),
            u"1@1.45 (21) 0@1.45 (21) 0@1.45 (450) 7 remaining"_s);
        row("fast digits", visit(45, {}), speaking(digits, ScoreCallerPlaybackRate::rate2_0),
            u"4@2.5 (12) 5@2.5"_s);
        // In this style the chosen speed holds for each clip, the rest included.
        row("slow", visit(26, 40), speaking(natural, ScoreCallerPlaybackRate::rate0_8),
            u"26@0.8 (450) 40@0.8 remaining@0.8"_s);
    }
    void saysAVisit()
    {
        QFETCH(const ScoreCallRequest, call);
        QFETCH(const ScoreCallerSettingsEntity, settings);
        QFETCH(const bool, remainingOnly);
        QTEST(textOf(planScoreCall(call, settings, remainingOnly)), "said");
    }

    void speaksWithTheChosenVoice()
    {
        // Takes the path of the first clip, which is the number, since nothing is said before it.
        const auto clipWith = [](const std::optional<QString> &voice) {
            ScoreCallerSettingsEntity settings;
            settings.participantNameVoiceGender = voice;
            return *planScoreCall(visit(180, {}), settings).first().clip.assetPath;
        };
        for (const auto &voice : {u"female"_s, u"Female"_s, u"F"_s})
            QCOMPARE(clipWith(voice), u"assets/audio/en/female/numbers/180.mp3"_s);
        QCOMPARE(clipWith(u"male"_s), u"assets/audio/en/male/numbers/180.mp3"_s);
        // No choice falls back to the male voice.
        QCOMPARE(clipWith(std::nullopt), u"assets/audio/en/male/numbers/180.mp3"_s);
    }
};

QTEST_APPLESS_MAIN(TestCallPlan)
#include "test_call_plan.moc"
