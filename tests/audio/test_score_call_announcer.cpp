/*
 * Plays matches with a ScoreCallAnnouncer listening and compares what it sends to the player as
 * text. An action added to the match changes the holder's state, the announcer follows it and
 * calls TestPlayer, which writes down calls, volumes and stops. Opening a page makes the
 * announcer, and resetting it closes the page. The remaining score that is called belongs to
 * whoever throws next.
 */
#include "audio/score_call_announcer.h"
#include "games/x01/score_input.h"
#include "tests/audio/call_text.h"
#include "tests/games/test_match.h"

using namespace tarnwick;

struct NoPreferences : PreferenceTexts {
    // An empty text for each key lets the settings start with their defaults.
    QString text(const QString &) const override { return {}; }
    bool setText(const QString &, const QString &) override { return true; }
};

struct TestPlayer : CallPlayer {
    void play(const CallPlan &call, double) override { calls.append(textOf(call)); }
    void setVolume(double volume) override { calls.append(u"volume %1"_s.arg(volume)); }
    void stop() override { calls.append(u"stop"_s); }

    QStringList calls;
};

/// A match and what is heard of it.
struct HeardMatch : TestMatch<X01GameStateHolder> {
    // The computer's visit is then played before type() returns, so its call is in the same list.
    HeardMatch() { botSpeed = BotScoringAnimationSpeed::instant; }

    void openPage() { announcer = std::make_unique<ScoreCallAnnouncer>(holder, player, settings); }
    /// Plays a visit and gives what was called.
    QStringList type(int total, std::optional<X01Darts> answer = {})
    {
        player->calls.clear();
        for (const QChar digit : QString::number(total))
            add(X01DigitTyped{digit.digitValue()});
        // The total must be one that enterVisit accepts, as its visit is taken without a test.
        add(X01VisitSubmitted{*enterVisit(game()).visit, turnOf(game())});
        if (answer)
            add(X01DartsGiven{*answer});
        return player->calls;
    }

    NoPreferences noPreferences;
    std::shared_ptr<TestPlayer> player = std::make_shared<TestPlayer>();
    std::shared_ptr<ScoreCallerSettingsStore> settings =
        std::make_shared<ScoreCallerSettingsStore>(noPreferences);
    // Stands last, so that it is destroyed first, while the player and the settings still exist.
    std::unique_ptr<ScoreCallAnnouncer> announcer;
};

class TestScoreCallAnnouncer : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void callsAWholeMatch()
    {
        HeardMatch match;
        match.start({.legs = 2, .points = 170});
        match.openPage();
        QCOMPARE(match.player->calls, QStringList(u"(150) 170 remaining"_s));

        QCOMPARE(match.type(110), QStringList(u"110 (450) 170 remaining"_s));
        // 41 leaves this player 129, but the 60 of the first one is called: 170 - 110.
        QCOMPARE(match.type(41), QStringList(u"41 (450) 60 remaining"_s));
        // The visit is called before the question about its darts, the rest after it.
        QCOMPARE(match.type(60, X01Darts{1, 2}),
                 QStringList({u"60 (250) game_shot"_s, u"(150) 170 remaining"_s}));
        QCOMPARE(match.type(100), QStringList(u"100 (450) 170 remaining"_s));
        QCOMPARE(match.type(110), QStringList(u"110 (450) 70 remaining"_s));
        // 70 - 69 leaves 1, which is a bust, and the turn goes to the player with 60.
        QCOMPARE(match.type(69, X01Darts{}), QStringList({u"bust"_s, u"(150) 60 remaining"_s}));
        QCOMPARE(match.type(60, X01Darts{1, 2}),
                 QStringList(u"60 (250) game_shot_and_the_match"_s));

        match.player->calls.clear();
        match.add(RematchRequested<X01Game>{});
        QCOMPARE(match.player->calls, QStringList(u"(150) 170 remaining"_s));
    }

    void computerKnowsWhatIsLeft()
    {
        HeardMatch match;
        match.start({.legs = 1, .points = 170}, newBot<X01Bot>(20));
        match.openPage();
        // The computer finishes its 170 in one visit. Its rest isn't called after the 10.
        QCOMPARE(match.type(10), QStringList({u"10"_s, u"170 (250) game_shot_and_the_match"_s}));
    }

    void endsWithThePage()
    {
        HeardMatch match;
        match.start({.legs = 1, .points = 170});
        match.openPage();
        match.settings->setVolume(0.5);
        match.announcer.reset();
        // Without an announcer the change no longer reaches the player.
        match.settings->setVolume(1);
        QCOMPARE(match.player->calls,
                 QStringList({u"(150) 170 remaining"_s, u"volume 0.5"_s, u"stop"_s}));
        QCOMPARE(match.type(20), QStringList());

        // The page of the next match opens before the old one goes, which ends no call of it.
        match.openPage();
        match.player->calls.clear();
        HeardMatch next;
        next.player = match.player;
        next.start({.legs = 1, .points = 101});
        next.openPage();
        // The only stop comes before the new call; the end of the old announcer adds none that
        // would cut it off.
        match.announcer.reset();
        QCOMPARE(match.player->calls, QStringList({u"stop"_s, u"(150) 101 remaining"_s}));
        next.announcer.reset();

        match.settings->setEnabled(false);
        match.openPage();
        QCOMPARE(match.type(20), QStringList());
        match.settings->setEnabled(true);
        // Each side has scored 20 unheard by now, so the next player has 150 left.
        QCOMPARE(match.type(20), QStringList(u"20 (450) 150 remaining"_s));
    }
};

QTEST_GUILESS_MAIN(TestScoreCallAnnouncer)
#include "test_score_call_announcer.moc"
