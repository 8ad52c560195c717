/*
 * Checks how typed input becomes a visit. The first two table tests and the last one hand a match
 * to enterVisit and compare the visit it returns, or the score it refuses, with what is expected;
 * another asks canCheckTypedScore whether a total may still be checked. The matches are put
 * together by matchWith instead of being played, so each case begins with exactly the remaining
 * score and typed input it names.
 */
#include "games/x01/score_input.h"
#include "games/x01/x01_rules.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

/// A match in which one player has this much left and has typed this: a total ("140"), checked
/// scores ("60+60", "60+60 5" with a total still typed), or darts ("T20 5 D16").
static X01Game matchWith(X01OutMode out, int remaining, const QString &input,
                         X01ScoreInputType type = X01ScoreInputType::numbers)
{
    // ann is copied into the participants at the end, so everything has to be written through
    // score before that return.
    X01Player ann{.name = u"Ann"_s};
    X01GameScore &score = ann.gameScore;
    score.remainingScore.number = remaining;
    if (type == X01ScoreInputType::darts) {
        // The darts are filled in the order they were thrown. The index isn't checked, so an input
        // may name three darts at most; an empty one leaves all three unset.
        std::optional<X01Score> *slot[]{&score.typedScorePerDart.dart1,
                                        &score.typedScorePerDart.dart2,
                                        &score.typedScorePerDart.dart3};
        for (int i = 0; const QString &dart : input.split(u' ', Qt::SkipEmptyParts))
            *slot[i++] = X01Score{.number = dartNotationPoints(dart), .label = dart};
    } else {
        // "57+ 5" splits into "57+" and "5": 57 goes to the checked scores, and 5 is still being
        // typed.
        const QStringList parts = input.split(u' ');
        if (parts.first().contains(u'+')) {
            for (const QString &checked : parts.first().split(u'+', Qt::SkipEmptyParts))
                score.checkedScoresLog.append(checked.toInt());
        }
        // "60+60" has no total being typed, so typedScore keeps its default, while a lone "0" is a
        // typed total although nothing was checked.
        if (parts.size() > 1 || score.checkedScoresLog.isEmpty())
            score.typedScore.number = parts.last().toInt();
    }
    return {.participants = {{ann.uid, ann}},
            .settings = {.scoreInputType = type,
                         .doubleOut = out == X01OutMode::doubleOut,
                         .masterOut = out == X01OutMode::masterOut}};
}

class TestScoreInput : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void visitEndsAsItWasThrown_data()
    {
        QTest::addColumn<X01OutMode>("out");
        QTest::addColumn<X01ScoreInputType>("type");
        QTest::addColumn<int>("remaining");
        QTest::addColumn<QString>("input");
        QTest::addColumn<QString>("result"); // points, "bust", or "" when there is no visit yet
        QTest::addColumn<int>("darts");
        QTest::addColumn<int>("atDouble");

        using enum X01OutMode;
        using enum X01ScoreInputType;
        // A typed total counts as three darts, even when fewer could have scored it, as with 32 of
        // 32. Checked scores that end the leg count one dart each: "60+40" of 100 takes two. In
        // darts, at 50 left, "0 0 Bull" has three darts at a double but "20 20 D5" only two.
        const struct {
            X01OutMode out;
            X01ScoreInputType type;
            int remaining;
            const char *input, *result;
            int darts, atDouble;
        } cases[]{
            {doubleOut, numbers, 501, "0", "0", 3, 0},
            {doubleOut, numbers, 501, "180", "180", 3, 0},
            {doubleOut, numbers, 501, "179", "", 0, 0},
            {doubleOut, numbers, 32, "32", "32", 3, 1},
            {doubleOut, numbers, 32, "31", "bust", 3, 0},
            {doubleOut, numbers, 32, "40", "bust", 3, 0},
            {straightOut, numbers, 10, "9", "9", 3, 0},
            {straightOut, numbers, 10, "10", "10", 3, 1},
            // No three darts end 180 or 159 on a double, but they do on a treble.
            {doubleOut, numbers, 180, "180", "bust", 3, 0},
            {doubleOut, numbers, 159, "159", "bust", 3, 0},
            {doubleOut, numbers, 171, "60+60+51", "bust", 3, 0},
            {masterOut, numbers, 180, "180", "180", 3, 1},
            {straightOut, numbers, 159, "159", "159", 3, 1},

            {doubleOut, numbers, 501, "60+60+60", "180", 3, 0},
            {doubleOut, numbers, 501, "60+60+60+0", "", 0, 0},
            {doubleOut, numbers, 501, "57+ 5", "", 0, 0},
            {doubleOut, numbers, 100, "60+40", "100", 2, 1},
            {doubleOut, numbers, 501, "20+6", "26", 3, 0}, // and a miss that wasn't checked

            {doubleOut, darts, 501, "", "", 0, 0},
            {doubleOut, darts, 501, "T20 T20", "", 0, 0},
            {doubleOut, darts, 501, "T20 T20 5", "125", 3, 0},
            {doubleOut, darts, 40, "20 D10", "40", 2, 2},
            {doubleOut, darts, 40, "20 20", "bust", 2, 2},
            {doubleOut, darts, 41, "D20", "bust", 1, 0},
            {doubleOut, darts, 50, "0 0 Bull", "50", 3, 3},
            {doubleOut, darts, 50, "25 25", "bust", 2, 1},
            {doubleOut, darts, 50, "20 20 D5", "50", 3, 2},
            {doubleOut, darts, 60, "T20", "bust", 1, 0},
            {masterOut, darts, 60, "T20", "60", 1, 1},
            {masterOut, darts, 25, "25", "bust", 1, 0},
            {straightOut, darts, 20, "19 1", "20", 2, 1},
        };
        for (const auto &c : cases) {
            // The mode keeps the names apart, as "180 of 180" and "T20 of 60" are each listed for
            // two modes.
            QTest::addRow("%s of %d, mode %d", c.input, c.remaining, int(c.out))
                << c.out << c.type << c.remaining << QString::fromLatin1(c.input)
                << QString::fromLatin1(c.result) << c.darts << c.atDouble;
        }
    }

    void visitEndsAsItWasThrown()
    {
        QFETCH(X01OutMode, out);
        QFETCH(X01ScoreInputType, type);
        QFETCH(int, remaining);
        QFETCH(QString, input);
        QFETCH(QString, result);
        QFETCH(int, darts);
        QFETCH(int, atDouble);

        const X01Game game = matchWith(out, remaining, input, type);
        const auto visit = enterVisit(game).visit;
        // An empty result stands for input that makes no visit, such as 179 or two darts of three.
        // canEnterVisit has to give the same answer as enterVisit.
        QCOMPARE(visit.has_value(), !result.isEmpty());
        QCOMPARE(canEnterVisit(game), !result.isEmpty());
        if (!visit)
            return;
        QCOMPARE(visit->isBust ? u"bust"_s : QString::number(visit->number), result);
        // This holds for a bust too, whose points aren't compared with a number of their own.
        QCOMPARE(visit->remainingScoreNum, remaining - visit->number);
        QCOMPARE(visit->dartsUsed, darts);
        QCOMPARE(visit->dartsUsedOnDouble, atDouble);
        QCOMPARE(visit->history, QList{visit->number});
        // The label joins the darts with single spaces, so the inputs in the table have to be
        // spaced in the same way.
        if (type == X01ScoreInputType::darts)
            QCOMPARE(visit->label, input);
    }

    void doubleInOpensWithADouble()
    {
        using enum X01ScoreInputType;
        // Misses before the opening double are allowed: "0 D10 20" is accepted, and "5 D10 1" is
        // refused because of the 5. For checked scores the refused number is their sum, 59 for
        // "19+40".
        const struct {
            X01ScoreInputType type;
            const char *input;
            int refused; // 0: accepted
        } cases[]{{numbers, "40", 0},       {numbers, "100", 0},    {numbers, "0", 0},
                  {numbers, "1", 1},        {numbers, "171", 171},  {numbers, "0+20+60", 0},
                  {numbers, "0+0", 0},      {numbers, "19+40", 59}, {numbers, "100+", 100},
                  {darts, "0 D10 20", 0},   {darts, "5 D10 1", 5},  {darts, "0 0 0", 0},
                  {darts, "Bull T20 1", 0}, {darts, "0 25 D20", 25}};
        for (const auto &c : cases) {
            X01Game game =
                matchWith(X01OutMode::doubleOut, 501, QString::fromLatin1(c.input), c.type);
            game.settings.doubleIn = true;
            const X01EnteredVisit entered = enterVisit(game);
            QVERIFY2(entered.notAllowed.value_or(0) == c.refused, c.input);
            QVERIFY2(entered.visit.has_value() == (c.refused == 0), c.input);

            // The opening rule holds only while the remaining score equals the points of the
            // match. With 501 left of 701 even the inputs refused above make a visit.
            game.settings.points = 701; // as if something had been scored already
            QVERIFY2(enterVisit(game).visit, c.input);
        }
    }

    void scoresAreCheckedWhileDartsAreLeft()
    {
        const auto canCheck = [](const char *input) {
            return canCheckTypedScore(
                matchWith(X01OutMode::doubleOut, 501, QString::fromLatin1(input)));
        };
        // A total can be checked if three darts can score it and enough of them are left. After a
        // checked 100, which takes at least two darts, another 100 no longer fits; after three
        // checked scores not even 0 does. A match without participants has nothing to check.
        QVERIFY(canCheck("0"));
        QVERIFY(canCheck("180"));
        QVERIFY(canCheck("60+60 60"));
        QVERIFY(!canCheck("179"));
        QVERIFY(!canCheck("60+60+60 0"));
        QVERIFY(!canCheck("100+ 100"));
        QVERIFY(!canCheckTypedScore({}));
    }

    void teamVisitNamesItsThrower()
    {
        X01Game game = matchWith(X01OutMode::doubleOut, 501, u"60"_s);
        // A team keeps one score for all its players, so the visit has to say who threw it, which
        // comes from currentPlayerId. Only the settings of matchWith's match are still used here.
        X01Team team{.name = u"Owls"_s, .currentPlayerId = u"bob"_s};
        team.gameScore.typedScore.number = 60;
        game.participants = {{team.uid, team}};
        game.currentParticipantId = team.uid;
        const auto visit = enterVisit(game).visit;
        QVERIFY(visit && visit->team);
        QCOMPARE(visit->team->playerId, u"bob"_s);
    }
};

// These tests need an event loop's application object at most, and no display.
QTEST_GUILESS_MAIN(TestScoreInput)
#include "test_score_input.moc"
