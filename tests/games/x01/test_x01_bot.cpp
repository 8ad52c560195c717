#include "games/bots/bot_levels.h"
#include "games/x01/x01_bot.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

/// A draw that hits every target, and one that misses.
static constexpr double hit = 0, miss = 0.99;

/// A match in which the computer throws next.
static X01Game matchWith(int level, X01OutMode out, int remaining, QList<X01Score> visits = {})
{
    X01Bot bot = newBot<X01Bot>(level);
    bot.gameScore.remainingScore.number = remaining;
    bot.gameScore.scoreLog = visits;
    return {.participants = {{bot.uid, bot}},
            .settings = {.doubleOut = out != X01OutMode::straightOut,
                         .masterOut = out == X01OutMode::masterOut}};
}

/// One visit by these draws, which must be just as many as it takes.
static X01Score visitOf(const X01Game &game, const QList<double> &draws)
{
    int drawn = 0;
    X01Score visit = x01BotVisit(game, [&] { return draws.value(drawn++); });
    if (drawn != draws.size())
        visit.label += u" after %1 draws"_s.arg(drawn);
    return visit;
}

class TestX01Bot : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void visitsFollowTheDraws()
    {
        using enum X01OutMode;
        const struct {
            int level;
            X01OutMode out;
            int remaining;
            QList<double> draws;
            QString darts;
            int points; // -1: bust
            int atDouble;
        } cases[]{
            {10, doubleOut, 501, {hit, hit, hit}, u"T20, T20, T20"_s, 180, 0},
            // A dart that misses T20 lands in 20, T5, T1, 5, 1 or off the board.
            {10, doubleOut, 501, {miss, 0.1, miss, 0.5, miss, 0.56}, u"20, T5, T1"_s, 38, 0},
            {10, doubleOut, 501, {miss, 0.6, miss, 0.7, miss, 0.9}, u"5, 1, MISS"_s, 6, 0},
            // One that misses D1 lands in 1, D20, D18, 20, 18 or off the board.
            {10, doubleOut, 2, {hit}, u"D1"_s, 2, 1},
            {10, doubleOut, 2, {miss, 0.1}, u"1"_s, -1, 1},
            {10, doubleOut, 2, {miss, 0.9, miss, 0.9, miss, 0.5}, u"MISS, MISS, D20"_s, -1, 3},
            // The bull is the best a beginner can hope for; an expert prefers 10 and D20.
            {1, doubleOut, 50, {hit}, u"Bull"_s, 50, 1},
            {20, doubleOut, 50, {hit, hit}, u"10, D20"_s, 50, 1},
            {1, doubleOut, 50, {miss, 0.1, hit, hit}, u"25, 9, D8"_s, 50, 2},
            // 39 with one dart left can't be finished.
            {20, doubleOut, 159, {hit, hit, hit}, u"T20, T20, T20"_s, -1, 0},

            {10, masterOut, 501, {hit, hit, hit}, u"T20, T20, T20"_s, 180, 0},
            {10, masterOut, 36, {hit}, u"T12"_s, 36, 1},
            {10, masterOut, 40, {hit}, u"D20"_s, 40, 1},
            {10, straightOut, 20, {hit}, u"20"_s, 20, 1},
            {10, straightOut, 25, {hit}, u"25"_s, 25, 1},
            {10, straightOut, 2, {miss, 0.7}, u"17"_s, -1, 0},
            // Where any dart ends the leg, T20 at 60 is no attempt at a double.
            {10, straightOut, 60, {miss, 0.9, miss, 0.9, miss, 0.1}, u"MISS, MISS, 20"_s, 20, 0},
            {10, masterOut, 60, {miss, 0.9, miss, 0.9, miss, 0.9}, u"MISS, MISS, MISS"_s, 0, 3},
        };
        for (const auto &c : cases) {
            const X01Score visit = visitOf(matchWith(c.level, c.out, c.remaining), c.draws);
            QCOMPARE(visit.label, c.darts);
            QCOMPARE(visit.isBust ? -1 : visit.number, c.points);
            QCOMPARE(visit.remainingScoreNum, c.remaining - visit.number);
            QCOMPARE(visit.dartsUsed, c.darts.count(u',') + 1);
            QCOMPARE(visit.dartsUsedOnDouble, c.atDouble);
            QVERIFY(visit.history.isEmpty());
        }
    }

    void trebleDependsOnTheAverageSoFar()
    {
        // Level 10 hits 22 % of the trebles at its average of 66, 11 % at twice that, 33 % at half.
        const auto hits = [](QList<X01Score> visits, double draw) {
            const X01Game game = matchWith(10, X01OutMode::doubleOut, 301, visits);
            return visitOf(game, {draw, hit, hit}).label == u"T20, T20, T20"_s;
        };
        QVERIFY(hits({}, 0.21));
        QVERIFY(hits({{.number = 132}}, 0.10));
        QVERIFY(!hits({{.number = 132}}, 0.12));
        QVERIFY(hits({{.number = 33}}, 0.32));
    }

    void onlyKnownLevelsThrow()
    {
        for (const int level : {0, 21}) {
            const X01Game game = matchWith(level, X01OutMode::doubleOut, 501);
            QVERIFY_EXCEPTION_THROWN(x01BotVisit(game, {}), std::out_of_range);
        }
    }

    void levelsAreDescribed()
    {
        const auto valuesOf = [](const QList<BotInfoRow> &rows) {
            QStringList values;
            for (const BotInfoRow &row : rows)
                values.append(row.value);
            return values;
        };
        QCOMPARE(valuesOf(x01BotInfoRows(13)), QStringList({u"80.0"_s, u"29%"_s}));
        QCOMPARE(valuesOf(x01BotInfoRows(1)), QStringList({u"23.0"_s, u"3%"_s}));
        QCOMPARE(valuesOf(cricketBotInfoRows(14)), QStringList{u"58%"_s});
        QCOMPARE(x01BotAverageLabel(18), u"97"_s);
        QCOMPARE(newBot<X01Bot>(12).name, u"Bot Level 12"_s);
    }
};

QTEST_GUILESS_MAIN(TestX01Bot)
#include "test_x01_bot.moc"
