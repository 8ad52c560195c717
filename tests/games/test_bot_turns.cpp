/*
 * Follows the computer's turn through the state holder: when it throws, what input is refused
 * meanwhile, how often the match is saved, and how undo, a rematch and loading affect it. The
 * pauses are the waits of TestMatch, which last until a test calls botWaits.endOne(), so a test
 * can stop at any point of a turn and no real time passes. In each test Ann throws first, and the
 * end of her visit starts the computer's.
 */
#include "games/atc/atc_game_state_holder.h"
#include "games/cricket/cricket_game_state_holder.h"
#include "tests/games/test_match.h"

using namespace tarnwick;
using namespace std::chrono_literals;

/// A computer opponent in Cricket throws its visit at once, after a while; in Around the Clock each
/// dart comes after a pause.
class TestBotTurns : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void cricketVisitComesInOneStep()
    {
        TestMatch<CricketGameStateHolder> match;
        match.start({}, newBot<CricketBot>(1));
        const QString botId = match.game().participants.at(1).first;
        const CricketScore dart = cricketDart(u"T20"_s, match.game().settings);
        for (int i = 0; i < 3; ++i)
            match.add(CricketDartEntered{dart});
        match.add(CricketVisitSubmitted{});
        QCOMPARE(match.holder->state().scoringBotName, u"Bot Level 1"_s);
        // A single wait covers the whole visit, 2.2 s at medium speed.
        QCOMPARE(match.botTimes, {4 * 550ms});
        // A start, three darts and a submission make two drafts, so entered darts aren't saved one
        // by one.
        QCOMPARE(match.saves, (QStringList{u"draft"_s, u"draft"_s}));

        // The pads can't reach the computer's visit.
        match.add(CricketDartEntered{dart});
        match.add(CricketVisitSubmitted{});
        QVERIFY(!match.score(botId).typedScore.dart1);
        int states = 0;
        // Connected only now, so that the count covers nothing but the computer's visit: its three
        // darts, the cleared name and the change of turn have to arrive as one state.
        QObject::connect(match.holder.get(), &StateHolderBase::stateChanged, [&] { ++states; });
        match.botWaits.endOne();
        QCOMPARE(states, 1);
        QVERIFY(!match.holder->state().scoringBotName);
        QCOMPARE(match.score(botId).scoreLog.size(), 3);
        QCOMPARE(match.game().currentParticipantId, u"Ann"_s);
        QCOMPARE(match.saves.size(), 3);
    }

    void atcDartsComeOneByOne()
    {
        TestMatch<AtcGameStateHolder> match;
        match.botSpeed = BotScoringAnimationSpeed::slow;
        match.start({.oneDartPerDouble = false}, newBot<AtcBot>(1));
        const QString botId = match.game().participants.at(1).first;
        for (int i = 0; i < 3; ++i)
            match.add(AtcDartMissed{});
        QCOMPARE(match.saves.size(), 4); // each dart of a person

        // Notes at each change of state whether the computer is still shown as throwing.
        QList<bool> isShown;
        QObject::connect(match.holder.get(), &StateHolderBase::stateChanged,
                         [&] { isShown.append(match.holder->state().scoringBotName.has_value()); });
        // Ends the pause that comes before the visit. It brings no dart and no change of state;
        // each dart then has a pause of its own, which makes four waits of a second.
        match.botWaits.endOne();
        for (int darts = 1; darts <= 3; ++darts) {
            match.add(VisitUndone{}); // refused in the middle of the visit
            // Refused as well: if the pads' dart counted, the computer would be ahead of the
            // loop's count.
            match.add(AtcDartHit{});
            match.botWaits.endOne();
            QCOMPARE(match.score(botId).dartsThrown, darts);
        }
        // The name goes in the same state as the third dart, not in one after it.
        QCOMPARE(isShown, (QList{true, true, false}));
        QCOMPARE(match.botTimes, QList<std::chrono::milliseconds>(4, 1s));
        // The computer's visit adds one save to the four from before, not one for each dart.
        QCOMPARE(match.saves.size(), 5);

        // An undo goes back to a person's dart: it drops the computer's whole visit and Ann's
        // third dart with it.
        match.add(VisitUndone{});
        QCOMPARE(match.score(u"Ann"_s).dartsThrown, 2);
        QCOMPARE(match.score(botId).dartsThrown, 0);
    }

    /// The user leaves, or takes up a match that was stored, while the computer throws.
    void atcVisitEndsWithItsTurn()
    {
        TestMatch<AtcGameStateHolder> match;
        match.start({}, newBot<AtcBot>(1));
        for (int i = 0; i < 3; ++i)
            match.add(AtcDartHit{});
        // Ends the opening pause and then the one before the first dart, so the match copied below
        // has one dart of the computer's unfinished visit.
        match.botWaits.endOne();
        match.botWaits.endOne();
        const AtcGame begun = match.game();
        match.add(RematchRequested<AtcGame>{});
        // This wait belongs to the turn of the abandoned match. When it ends, the turn has to
        // stop: it throws no dart into the new match and opens no further wait.
        match.botWaits.endOne();
        QCOMPARE(match.botWaits.count(), 0);
        QCOMPARE(match.score(begun.currentParticipantId).dartsThrown, 0);
        QVERIFY(!match.holder->state().scoringBotName);

        // The computer takes up the loaded visit at its second dart, ends it with three in all and
        // hands over to Ann.
        match.add(GameLoaded<AtcGame>{begun});
        while (match.botWaits.count() > 0)
            match.botWaits.endOne();
        QCOMPARE(match.score(begun.currentParticipantId).dartsThrown, 3);
        QCOMPARE(match.game().currentParticipantId, u"Ann"_s);
    }
};

QTEST_GUILESS_MAIN(TestBotTurns)
#include "test_bot_turns.moc"
