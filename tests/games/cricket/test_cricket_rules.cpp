/*
 * Checks how Cricket reads darts from their labels, credits them to the members of a team and
 * works out the scores of a loaded match. The last two go through CricketMatch, which sends events
 * to a real state holder and reads the resulting game, while the labels are tested on
 * cricketDart() directly.
 */
#include "games/cricket/cricket_game_state_holder.h"
#include "tests/games/test_match.h"

using namespace tarnwick;

struct CricketMatch : TestMatch<CricketGameStateHolder> {
    // Submitting fewer than three darts doesn't pass the turn: the next call goes on with the same
    // visit. The tests use this to switch members between two darts.
    void enter(const QStringList &darts)
    {
        for (const QString &dart : darts)
            add(CricketDartEntered{cricketDart(dart, game().settings)});
        add(CricketVisitSubmitted{});
    }
};

class TestCricketRules : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void dartsAreReadByTheirLabels()
    {
        // A number that isn't a target, such as 9, keeps its value and its mark and is told apart
        // by the index -1 alone. "Bull" and "D25" are the same dart, but each keeps the label it
        // was entered with.
        const struct {
            QString label;
            int number, marks, value, index;
        } darts[]{{u"T20"_s, 20, 3, 60, 10}, {u"D16"_s, 16, 2, 32, 6},   {u"17"_s, 17, 1, 17, 7},
                  {u"25"_s, 25, 1, 25, 11},  {u"Bull"_s, 25, 2, 50, 11}, {u"D25"_s, 25, 2, 50, 11},
                  {u"0"_s, 0, 0, 0, -1},     {u"MISS"_s, 0, 0, 0, -1},   {u"9"_s, 9, 1, 9, -1}};
        for (const auto &expected : darts) {
            const CricketScore dart = cricketDart(expected.label, {});
            QCOMPARE(dart.label, expected.label);
            QCOMPARE(dart.number, expected.number);
            QCOMPARE(cricketDartMarks(dart), expected.marks);
            QCOMPARE(dart.value, expected.value);
            QCOMPARE(dart.index, expected.index);
        }
    }

    void eachDartCountsForWhoThrewIt()
    {
        CricketMatch match;
        match.start({}, CricketTeam{.currentPlayerId = u"Cem"_s,
                                    .uid = u"Lions"_s,
                                    .players = {CricketPlayer{.uid = u"Cem"_s},
                                                CricketPlayer{.uid = u"Dee"_s}}});
        match.enter({u"0"_s, u"0"_s, u"0"_s});
        match.enter({u"D20"_s});
        match.add(TeamPlayerSelected{u"Lions"_s, u"Dee"_s});
        match.enter({u"T20"_s});
        const auto marksOf = [&](int member) {
            const auto &team = std::get<CricketTeam>(match.game().participants.at(1).second);
            return team.players.at(member).gameScore.typedTargetNumbersStatus.value(20);
        };
        // Members close a number together but are counted apart. Cem's double gives two of the
        // three marks needed, so one mark of Dee's treble closes the 20 and the other two score 2
        // × 20 = 40.
        QCOMPARE(marksOf(0), (CricketTargetNumber{.darts = 1, .total = 2, .doubles = 1}));
        QCOMPARE(marksOf(1),
                 (CricketTargetNumber{
                     .score = 40, .darts = 1, .total = 3, .totalToScore = 2, .trebles = 1}));
        // Takes back Dee's treble with the 40 points it brought the team, and leaves Cem's double
        // from the same visit alone.
        match.add(CricketLastDartRemoved{});
        QCOMPARE(marksOf(0).total, 2);
        QCOMPARE(marksOf(1).total, 0);
        QCOMPARE(match.score(u"Lions"_s).totalScore, 0);

        // With Cem's double these two make three darts and complete the visit. It counts as a
        // round, with three entries in the log, for both members, however few of its darts each of
        // them threw.
        match.enter({u"20"_s, u"19"_s});
        const auto &team = std::get<CricketTeam>(match.game().participants.at(1).second);
        for (const CricketPlayer &member : team.players) {
            QCOMPARE(member.gameScore.scoreLog.size(), 3);
            QCOMPARE(member.gameStatistics.matchStats.rounds, 1);
        }
        QCOMPARE(team.currentPlayerId, u"Cem"_s);
    }

    /// Of the scores the store has only the sums, also those of a visit that was never completed.
    void loadedMatchGoesByItsDarts()
    {
        CricketMatch match;
        // In cutthroat, points go to the opponent. The first T20 closes the 20, the second gives
        // Bob 3 × 20 = 60, and the T19 only closes the 19.
        match.start({.ruleMode = CricketRuleMode::cutthroat});
        match.enter({u"T20"_s, u"T20"_s, u"T19"_s});
        const CricketGame saved = match.game();
        CricketGame stored = saved;
        forEachParticipant(stored, [](ICricketParticipant &participant) {
            CricketGameScore &score = gameScoreOf(participant);
            // Empties the marks and adds 57 points that no dart in the log accounts for. Loading
            // has to rebuild the marks and bring Bob back from 117 to 60.
            score.typedTargetNumbersStatus = score.enteredTargetNumbersStatus = {};
            score.totalScore += 57;
        });
        match.add(GameLoaded<CricketGame>{stored});
        QCOMPARE(match.game(), saved);
        QCOMPARE(match.score(u"Bob"_s).totalScore, 60);
    }
};

QTEST_GUILESS_MAIN(TestCricketRules)
#include "test_cricket_rules.moc"
