/*
 * Checks what the statistics of a match show, without opening a window: the contents of the cards,
 * their titles, the choice of set and leg, the order of the players, the chart and the hidden
 * metrics. The functions under test take statistics and return plain values, so each case is input
 * beside expected output. Cards are turned into lines of text by written() and compared as a list,
 * which also fixes the order of their rows. The statistics are made up by hand and need not come
 * from a possible match.
 */
#include "screens/match/statistics/card_title.h"
#include "screens/match/statistics/match_periods.h"
#include "screens/statistics/stats_content.h"
#include "tests/screens/statistics/written_card.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

// Wraps the player in the participant type that the functions under test take. Without a name it
// serves for tests that look at the statistics only.
IX01Participant playerWith(const X01GameStatistics &statistics, const QString &name = {})
{
    return X01Player{.name = name, .gameStatistics = statistics};
}

X01Statistics averageOf(double average)
{
    return {.dartsThrown = 9, .roundScore = {.avg = average}};
}

} // namespace

class TestMatchStatistics : public QObject
{
    Q_OBJECT

    const L10n texts{u"en"};

private Q_SLOTS:
    void x01Cards()
    {
        // The intervals count separately, but the rows with a plus add up from above: 2 visits
        // from 140 make "100+ 2", and the 3 between 60 and 99 make "60+ 5". The row for 0 stands
        // alone and stays at 0. Checkouts work the same way, from "100+ 1" to "2+ 2".
        const X01Statistics s{.rounds = 27,
                              .legsWon = 2,
                              .breakOfThrow = 1,
                              .roundScore = {.min = 7, .avg = 64.28, .max = 140},
                              .first9dartsAvg = 71.44,
                              .dartsPerLeg = {.min = 18, .avg = 21.5, .max = 25},
                              .checkout = {.min = 32, .avg = 64.33, .max = 121},
                              .hitAttempts = {.hit = 3, .attempts = 9},
                              .scoreIntervals = {.s60_99 = 3, .s140_179 = 2},
                              .checkoutIntervals = {.c39 = 1, .c100_129 = 1}};
        // Each case names the metrics to hide and the rows that must remain. In the overview
        // "Rounds 27" stays although rounds is hidden, whereas in the score and wins groups the
        // hidden rows are missing.
        const struct {
            StatsGroup group;
            QSet<X01StatMetric> hidden;
            QStringList card;
        } cases[] = {
            {StatsGroup::overview,
             {X01StatMetric::rounds},
             {u"Darts/leg 21.50 (Best: 18), *Round score 64.28 (Best: 140), "
              "Checkout success 33.33 (3/9)"_s,
              u"Rounds 27"_s}},
            {StatsGroup::score,
             {X01StatMetric::oneDartScore},
             {u"Round score: Min 7, *Avg 64.28, Max 140"_s, u"First 9 darts average 71.44"_s,
              u"180 0"_s, u"140+ 2"_s, u"100+ 2"_s, u"60+ 5"_s, u"30+ 5"_s, u"1+ 5"_s, u"0 0"_s}},
            {StatsGroup::checkout,
             {},
             {u"Darts/leg: Best leg 18, *Average 21.50, Worst leg 25"_s,
              u"Checkout success 33.33 %"_s, u"Hit/Attempts 3/9"_s,
              u"Checkout score: Highest 121, *Average 64.33, Lowest 32"_s, u"170 0"_s, u"130+ 0"_s,
              u"100+ 1"_s, u"70+ 1"_s, u"40+ 1"_s, u"2+ 2"_s}},
            {StatsGroup::wins,
             {X01StatMetric::setsWon, X01StatMetric::matchesWon, X01StatMetric::holdOfThrow},
             {u"Legs 2"_s, u"Break of throw 1"_s}},
        };
        for (const auto &[group, hidden, card] : cases)
            QCOMPARE(written(statsContent(s, group, hidden, texts)), card);
        // Without any data the numbers become 0 and the part in brackets, such as the best value,
        // is dropped.
        QCOMPARE(
            written(statsContent(X01Statistics{}, StatsGroup::overview, {}, texts)),
            QStringList({u"Darts/leg 0, *Round score 0, Checkout success 0"_s, u"Rounds 0"_s}));
    }

    void cricketAndClockCards()
    {
        // Two singles and a treble are 2 + 3 = 5 marks. In a row the order is singles, doubles,
        // trebles, marks, darts, score, hence "20 2 0 1 5 3 40".
        const CricketTargetNumber twenties{
            .score = 40, .darts = 3, .total = 5, .singles = 2, .trebles = 1};
        CricketTargetNumber all = twenties;
        all.darts = 6;
        // Six darts in all are three at 20 and three filed under 0. The average is 5 marks / 2
        // rounds = 2.50.
        const CricketStatistics cricket{
            .rounds = 2,
            .setsWon = 1,
            .singlesDoublesTreblesTotal = all,
            .singlesDoublesTrebles = {{0, {.darts = 3}}, {17, {}}, {20, twenties}}};
        // The rows follow what is in play and not what has data: 19 gets a row of zeros, 17 gets
        // none. The darts under 0 have a row at the end.
        const QList<int> inPlay{19, 20};
        // The hits are worked out from the rate: 50 % of 37 is 18.5, shown as 19.
        const AtcStatistics clock{.rounds = 13, .dartsThrown = 37, .hitRate = 50};
        const std::pair<StatsContent, QStringList> cases[] = {
            {statsContent(cricket, StatsGroup::overview, inPlay, texts),
             {u"Marks 5, *MPR 2.50, Rounds 2 (6 darts)"_s}},
            {statsContent(cricket, StatsGroup::score, inPlay, texts),
             {u"Rounds 2, MPR 2.50"_s, u"Total 2 0 1 5 6 40"_s, u"20 2 0 1 5 3 40"_s,
              u"19 0 0 0 0 0 0"_s, u"0 0 0 0 0 3 0"_s}},
            {statsContent(cricket, StatsGroup::wins, inPlay, texts),
             {u"Legs 0"_s, u"Sets 1"_s, u"Matches 0"_s}},
            {statsContent(CricketStatistics{}, StatsGroup::overview, inPlay, texts),
             {u"Marks 0, *MPR -, Rounds 0"_s}},
            {statsContent(clock, StatsGroup::overview, texts),
             {u"Darts 37, *Hit Rate 50%, Hits 19"_s}},
            {statsContent(clock, StatsGroup::score, texts),
             {u"Rounds 13"_s, u"Darts 37"_s, u"Hits 19"_s, u"Hit Rate 50 %"_s}},
        };
        for (const auto &[content, card] : cases)
            QCOMPARE(written(content), card);
    }

    void computersSayWhatToExpect()
    {
        // A computer's title adds the strength to expect, in the measure of its game, and falls
        // back on the level if it has no name. A person's title is the name alone.
        QCOMPARE(cardTitle(IX01Participant(X01Bot{.level = 1}), texts),
                 u"Bot Level 1 (Average: 23)");
        QCOMPARE(cardTitle(ICricketParticipant(CricketBot{.level = 1, .name = u"Rex"_s}), texts),
                 u"Rex (MPR: 3.06)");
        QCOMPARE(cardTitle(IAtcParticipant(AtcBot{.level = 3}), texts),
                 u"Bot Level 3 (Hit Rate: 17%)");
        QCOMPARE(cardTitle(IX01Participant(X01Player{.name = u"Ann"_s}), texts), u"Ann");
    }

    void periods()
    {
        // The sets offered come from both maps: 2 and 10 have statistics of their own, and 1 is
        // known only through its legs. The second player has no data and must not disturb this.
        const X01GameStatistics twoSets{
            .setsStats = {{2, {}}, {10, {}}},
            .legsStats = {{1, {{1, {}}, {3, {}}}}, {2, {{1, {}}, {2, {}}}}}};
        const QList<IX01Participant> all{playerWith(twoSets), playerWith({})};
        const struct {
            StatsScope scope;
            PickedPeriod picked;
            Period period;
        } cases[] = {
            {StatsScope::match, {}, {}},
            {StatsScope::sets, {}, {{1, 2, 10}, 10}},
            {StatsScope::sets, {2, {}}, {{1, 2, 10}, 2}},
            {StatsScope::legs, {}, {{1, 2}, 2, {1, 2}, 2}},
            {StatsScope::legs, {1, {}}, {{1, 2}, 1, {1, 3}, 3}},
            {StatsScope::legs, {9, 9}, {{1, 2}, 2, {1, 2}, 2}},
        };
        for (const auto &[scope, picked, period] : cases)
            QCOMPARE(statisticsPeriod(all, scope, picked), period);
    }

    void theBestAverageComesFirst()
    {
        QList<IX01Participant> all;
        // Bob and Eva are level at 40, and Ann and Dee have no average. Equal ones must keep their
        // order, and those without a value come last.
        const std::pair<QString, std::optional<double>> averages[] = {
            {u"Ann"_s, {}}, {u"Bob"_s, 40}, {u"Cem"_s, 60}, {u"Dee"_s, {}}, {u"Eva"_s, 40}};
        for (const auto &[name, average] : averages)
            all.append(playerWith({.matchStats = {.roundScore = {.avg = average}}}, name));
        sortByAverage(all);
        QStringList names;
        for (const IX01Participant &one : all)
            names.append(nameOf(one));
        QCOMPARE(names, QStringList({u"Cem"_s, u"Bob"_s, u"Eva"_s, u"Ann"_s, u"Dee"_s}));
    }

    void theChart()
    {
        const X01GameStatistics both{.legsStats = {{1, {{1, averageOf(62.5)}, {2, averageOf(97)}}},
                                                   {2, {{1, averageOf(55)}}}}};
        const X01GameStatistics onlyTheFirst{.legsStats = {{1, {{2, averageOf(41)}}}}};
        const QList<IX01Participant> all{playerWith(both, u"Ann"_s),
                                         playerWith(onlyTheFirst, u"Bob"_s)};
        QVERIFY(hasAverageChart(all, StatsScope::legs));
        // There are legs but no statistics of sets, so nothing could be drawn in that scope.
        QVERIFY(!hasAverageChart(all, StatsScope::sets));

        const Chart first = averageChart(all, StatsScope::legs, 1, true);
        QCOMPARE(first.names, QStringList({u"L1"_s, u"L2"_s}));
        QCOMPARE(first.series.size(), 2);
        // The x value is the index in the names, counted from 0. Bob has no average for L1, so his
        // only point is at 1, for L2.
        QCOMPARE(first.series[1].points, QList<QPointF>({{1, 41}}));
        QVERIFY(first.series[0].color != first.series[1].color); // though the players' are the same

        const Chart second = averageChart(all, StatsScope::legs, 2, true);
        QCOMPARE(second.series.size(), 1); // Bob hasn't thrown there
    }

    void hiddenMetrics()
    {
        using M = X01StatMetric;
        // Toggled in one order and written in another: a QSet has no order of its own, so the text
        // must bring a fixed one to be comparable. Reading it back skips names that are unknown.
        QSet<M> hidden = toggled(toggled({}, M::checkoutScore), M::breakOfThrow);
        QCOMPARE(textOfHidden(hidden), u"breakOfThrow,checkoutScore");
        QCOMPARE(hiddenOf(u"breakOfThrow,checkoutScore,nonsense"_s), hidden);
        // These three leave scoreIntervals as the only visible metric of the score group. Hiding
        // that too is refused and the set comes back unchanged, while showing one again still
        // works.
        for (const M metric : {M::roundScore, M::first9dartsAvg, M::oneDartScore})
            hidden = toggled(hidden, metric);
        QCOMPARE(toggled(hidden, M::scoreIntervals), hidden); // the last one of its group
        QVERIFY(!toggled(hidden, M::roundScore).contains(M::roundScore));

        // The same rule holds for text that names a whole group: reading it keeps dartsPerLeg
        // visible, so that the card can't end up empty.
        QStringList all;
        for (const M metric : x01MetricsOfGroup(StatsGroup::checkout))
            all.append(textOf(metric));
        QVERIFY(!hiddenOf(all.join(u',')).contains(M::dartsPerLeg));
    }
};

// Runs with a core application only, which is enough as no item or window is created here.
QTEST_GUILESS_MAIN(TestMatchStatistics)
#include "test_match_statistics.moc"
