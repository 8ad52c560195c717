/*
 * Checks the arithmetic of the X01 and cricket statistics on games small enough to work out by
 * hand. Some cases put visits into a score log and pass the participant to
 * updateX01ParticipantStatistics; others give ready figures straight to the aggregating and
 * formatting functions. An update returns a participant that carries the statistics of the legs
 * before it, so a case with several legs must pass the result of one call to the next. Averages
 * are cut after two decimals, not rounded, and the expected numbers rely on that.
 */
#include "statistics/cricket_statistics.h"
#include "statistics/numbers.h"
#include "statistics/x01_intervals.h"
#include "statistics/x01_statistics.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

using Figures = std::array<std::optional<double>, 3>;

static Figures figures(const MinAvgMax &range)
{
    return {range.min, range.avg, range.max};
}

static X01Score visit(int points, int darts = 3, int atDouble = 0)
{
    return {.number = points, .dartsUsed = darts, .dartsUsedOnDouble = atDouble};
}

// The reference points into the participant, so a caller that passes a temporary must copy the
// statistics in the same statement. The lambda spells out its reference return type because it
// would otherwise return a copy that is gone at once.
static const X01GameStatistics &statisticsOf(const IX01Participant &participant)
{
    return std::visit(
        [](const auto &p) -> const auto & { return p.gameStatistics; }, participant);
}

class TestStatistics : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void truncates();
    void formats();
    void cumulatesIntervals();
    void countsWonLeg();
    void sharesTeamWins();
    void forgetsUndoneLegs();
    void weighsLegsByDarts();
    void averagesRowsWithoutDarts();
    void keepsCompletedLegs();
    void addsCricketDarts();
};

void TestStatistics::truncates()
{
    // Cutting goes towards zero: -1.239 becomes -1.23. Values a hair below a step count as having
    // reached it, so 1.999999999 gives 2 and not 1.99.
    const std::pair<double, double> cases[] = {
        {75.375, 75.37}, {100.0 / 3, 33.33}, {-1.239, -1.23}, {1.999999999, 2},
        {2, 2},          {0.005, 0},         {0.125, 0.12},   {1.1 * 3, 3.3},
    };
    for (const auto &[value, truncated] : cases)
        QCOMPARE(truncateToTwoDecimals(value), truncated);
}

void TestStatistics::formats()
{
    // A missing value reads as 0, whole numbers have no decimals and others have two. A rate
    // without attempts gives 0 % instead of dividing by zero.
    QCOMPARE(formatStatValue(std::nullopt), u"0"_s);
    QCOMPARE(formatStatValue(12), u"12"_s);
    QCOMPARE(formatStatValue(12.5), u"12.50"_s);
    QCOMPARE(formatStatValue(99.999), u"99.99"_s);
    QCOMPARE(formatHitAttempts({.hit = 3, .attempts = 12}), u"3/12"_s);
    QCOMPARE(formatHitRatePercent({.hit = 1, .attempts = 3}), u"33.33 %"_s);
    QCOMPARE(formatHitRatePercent({.hit = 1, .attempts = 4}), u"25 %"_s);
    QCOMPARE(formatHitRatePercent({}), u"0 %"_s);
}

void TestStatistics::cumulatesIntervals()
{
    // Each row counts its own interval and those above it: the two visits from 60 to 99 join the
    // 180 from 60+ downwards, which makes 3. The row 0 stands apart and holds just the 4 visits
    // without points.
    QCOMPARE(cumulativeScoreIntervals({.s0 = 4, .s60_99 = 2, .s180 = 1}),
             (CumulativeCounts{{u"180"_s, 1},
                               {u"140+"_s, 1},
                               {u"100+"_s, 1},
                               {u"60+"_s, 3},
                               {u"30+"_s, 3},
                               {u"1+"_s, 3},
                               {u"0"_s, 4}}));
    QCOMPARE(cumulativeCheckoutIntervals({.c39 = 2, .c170 = 1}), (CumulativeCounts{{u"170"_s, 1},
                                                                                   {u"130+"_s, 1},
                                                                                   {u"100+"_s, 1},
                                                                                   {u"70+"_s, 1},
                                                                                   {u"40+"_s, 1},
                                                                                   {u"2+"_s, 3}}));
}

void TestStatistics::countsWonLeg()
{
    X01Player ann;
    // 201 points with 8 darts make 201 / 8 * 3 = 75.375, cut to 75.37; dividing by the 3 rounds
    // would give 67. The lowest score per dart is 60 / 3 = 20, not the finish with 41 / 2 = 20.5.
    // As ann isn't marked as having started, the won leg is a break of throw.
    ann.gameScore.scoreLog = {visit(60), visit(100), visit(41, 2, 1)};
    const auto statistics = statisticsOf(updateX01ParticipantStatistics(ann, 1, 1, {.leg = true}));
    for (const X01Statistics &all : {statistics.legsStats.value(1).value(1),
                                     statistics.setsStats.value(1), statistics.matchStats}) {
        QCOMPARE(all.rounds, 3);
        QCOMPARE(all.pointsScored, 201);
        QCOMPARE(all.dartsThrown, 8);
        QCOMPARE(all.first9PointsScored, 201);
        QCOMPARE(all.first9DartsThrown, 8);
        QCOMPARE(all.first9dartsAvg, 75.37);
        QCOMPARE(figures(all.roundScore), (Figures{41, 75.37, 100}));
        QCOMPARE(figures(all.oneDartScore), (Figures{20, 25.12, 33.33}));
        QCOMPARE(figures(all.dartsPerLeg), (Figures{8, 8, 8}));
        QCOMPARE(figures(all.checkout), (Figures{41, 41, 41}));
        QCOMPARE(formatHitAttempts(all.hitAttempts), u"1/1"_s);
        QCOMPARE(all.checkoutIntervals.c40_69, 1);
        QCOMPARE(all.legsWon, 1);
        QCOMPARE(all.setsWon, 0);
        QCOMPARE(all.breakOfThrow, 1);
        QCOMPARE(all.holdOfThrow, 0);
    }
}

void TestStatistics::sharesTeamWins()
{
    X01Player ann{.uid = u"ann"_s}, bob{.uid = u"bob"_s};
    // Both members share the win and the held throw, but the finish of 121 belongs to bob alone.
    // The team's own log has the visits of both and so 301 points.
    ann.gameScore.scoreLog = {visit(180)};
    bob.gameScore.scoreLog = {visit(121)};
    X01Team team{.currentPlayerId = u"bob"_s, .startedFirst = true, .players = {ann, bob}};
    team.gameScore.scoreLog = {visit(180), visit(121)};

    const auto won = std::get<X01Team>(
        updateX01ParticipantStatistics(team, 1, 1, {.leg = true, .set = true, .match = true}));
    const auto expect = [](const X01GameStatistics &statistics, int points, int finishes) {
        const X01Statistics &match = statistics.matchStats;
        QCOMPARE(match.matchesWon, 1);
        QCOMPARE(match.holdOfThrow, 1);
        QCOMPARE(match.pointsScored, points);
        QCOMPARE(match.hitAttempts.hit, finishes);
        QCOMPARE(match.checkoutIntervals.c100_129, finishes);
    };
    expect(won.gameStatistics, 301, 1);
    expect(won.players[0].gameStatistics, 180, 0);
    expect(won.players[1].gameStatistics, 121, 1);
}

void TestStatistics::forgetsUndoneLegs()
{
    X01Player ann{.startedFirst = true};
    ann.gameScore.scoreLog = {visit(180), visit(121)};
    IX01Participant participant =
        updateX01ParticipantStatistics(ann, 1, 2, {.leg = true, .set = true});
    std::get<X01Player>(participant).gameScore.scoreLog = {visit(60)};
    participant = updateX01ParticipantStatistics(participant, 2, 1);

    // Going back from set 2 to leg 2 of set 1 must drop the later set and replace the old figures
    // of this leg. 180 points remain, not 301 or more, and the win, the finish and the held throw
    // are gone.
    std::get<X01Player>(participant).gameScore.scoreLog = {visit(180)};
    const auto undone = statisticsOf(updateX01ParticipantStatistics(participant, 1, 2));
    QCOMPARE(undone.setsStats.size(), 1);
    QCOMPARE(undone.legsStats.size(), 1);
    QCOMPARE(undone.matchStats.pointsScored, 180);
    QCOMPARE(undone.matchStats.legsWon + undone.matchStats.setsWon, 0);
    QCOMPARE(undone.matchStats.holdOfThrow, 0);
    QCOMPARE(undone.matchStats.hitAttempts.hit, 0);
    QCOMPARE(figures(undone.matchStats.checkout), Figures{});
}

void TestStatistics::weighsLegsByDarts()
{
    const auto only = [](double value) {
        return MinAvgMax{.min = value, .avg = value, .max = value};
    };
    const X01Statistics won15{.pointsScored = 180,
                              .dartsThrown = 9,
                              .roundScore = only(60),
                              .dartsPerLeg = only(15),
                              .hitAttempts = {.hit = 1}};
    const X01Statistics won18{.dartsPerLeg = only(18), .hitAttempts = {.hit = 1}};
    const X01Statistics lost{.pointsScored = 60, .dartsThrown = 6, .roundScore = only(30)};

    const X01Statistics set = aggregateX01Statistics({won15, won18, lost});
    // Weighted by darts thrown, the average is (60 * 9 + 30 * 6) / 15 = 48, where a plain mean
    // would be 45. The lost leg has no darts per leg and doesn't pull down (15 + 18) / 2 = 16.5.
    QCOMPARE(figures(set.roundScore), (Figures{30, 48, 60}));
    QCOMPARE(figures(set.dartsPerLeg), (Figures{15, 16.5, 18}));
    QCOMPARE(figures(set.checkout), Figures{});
    QCOMPARE(set.first9dartsAvg, std::nullopt);

    // Six legs with 33 darts. What was cut from the averages of their sets isn't missing.
    const X01Statistics with16{.dartsPerLeg = {.avg = 5.33}, .hitAttempts = {.hit = 3}};
    const X01Statistics with17{.dartsPerLeg = {.avg = 5.66}, .hitAttempts = {.hit = 3}};
    // 5.33 * 3 = 15.99 stands for 16 darts and 5.66 * 3 = 16.98 for 17, so the result is 33 / 6 =
    // 5.5. Without going back to whole darts it would be 32.97 / 6, cut to 5.49.
    QCOMPARE(aggregateX01Statistics({with16, with17}).dartsPerLeg.avg, 5.5);

    // What others of the team finished doesn't count.
    const X01Statistics finishedOne{
        .legsWon = 3, .dartsPerLeg = only(9), .hitAttempts = {.hit = 1}};
    const X01Statistics finishedAll{
        .legsWon = 3, .dartsPerLeg = only(13), .hitAttempts = {.hit = 3}};
    // Weighted by hits, this is (9 * 1 + 13 * 3) / 4 = 12; weighted by legs won it would be 11.
    QCOMPARE(aggregateX01Statistics({finishedOne, finishedAll}).dartsPerLeg.avg, 12);
}

void TestStatistics::averagesRowsWithoutDarts()
{
    // Without darts there are no weights, so the plain mean (50 + 60.25) / 2 = 55.125 is taken and
    // cut.
    const X01Statistics first{.roundScore = {.avg = 50}}, second{.roundScore = {.avg = 60.25}};
    QCOMPARE(aggregateX01Statistics({first, second}).roundScore.avg, 55.12);
}

void TestStatistics::keepsCompletedLegs()
{
    IX01Participant participant = X01Player{};
    const std::tuple<int, int, VisitWins> legs[] = {{1, 1, {.leg = true}},
                                                    {1, 2, {.leg = true, .set = true}},
                                                    {2, 1, {.leg = true}},
                                                    {2, 2, {}}};
    // One visit per leg makes the number of rounds equal to the number of legs kept.
    for (const auto &[set, leg, wins] : legs) {
        std::get<X01Player>(participant).gameScore.scoreLog = {visit(100)};
        participant = updateX01ParticipantStatistics(participant, set, leg, wins);
    }
    const X01GameStatistics &all = statisticsOf(participant);

    struct Case {
        int set, leg, rounds, setsWon;
        qsizetype sets;
    };
    // The leg asked for counts as not completed and goes with all after it. At set 2, leg 2, three
    // legs remain; at set 1, leg 2, one remains, and the set won in that leg is no longer counted.
    // A set with no leg left has no entry at all.
    for (const Case &at :
         {Case{2, 2, 3, 1, 2}, {2, 1, 2, 1, 1}, {1, 2, 1, 0, 1}, {1, 1, 0, 0, 0}}) {
        const auto trimmed = trimX01GameStatisticsToCompletedLegs(all, at.set, at.leg);
        QCOMPARE(trimmed.matchStats.rounds, at.rounds);
        QCOMPARE(trimmed.matchStats.setsWon, at.setsWon);
        QCOMPARE(trimmed.setsStats.size(), at.sets);
        QCOMPARE(trimmed.legsStats.size(), at.sets);
    }
}

void TestStatistics::addsCricketDarts()
{
    const CricketTargetNumber treble{.score = 60, .darts = 1, .total = 3, .trebles = 1};
    CricketStatistics leg{.rounds = 2, .legsWon = 1, .singlesDoublesTreblesTotal = treble};
    leg.singlesDoublesTrebles[20] = treble;
    // The third leg has no marks, but its rounds count: 6 marks in 2 + 2 + 3 = 7 rounds are 0.857,
    // cut to 0.85. Without rounds there is no average.
    const CricketStatistics match = aggregateCricketStatistics({leg, leg, {.rounds = 3}});
    QCOMPARE(match.rounds, 7);
    QCOMPARE(match.legsWon, 2);
    QCOMPARE(match.singlesDoublesTreblesTotal.total, 6);
    QCOMPARE(match.singlesDoublesTrebles.value(20).score, 120);
    QCOMPARE(match.singlesDoublesTrebles.value(19).score, 0);
    QCOMPARE(cricketMarksPerRound(match), 0.85);
    QCOMPARE(cricketMarksPerRound({}), std::nullopt);
}

QTEST_APPLESS_MAIN(TestStatistics)
#include "test_statistics.moc"
