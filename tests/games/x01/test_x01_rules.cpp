/*
 * Checks the rules of a match without a state holder, as functions that take a game and return the
 * next one. A turn goes through applyX01Visit, which enters the points and tells what was won, and
 * then completeTurn, which moves on to the next participant, leg or set. One table follows who
 * opens each leg until the match is won, the other which typed totals raise a question about
 * darts.
 */
#include "games/match_setup.h"
#include "games/x01/x01_rules.h"

#include <QtTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

/// A match of so many players, "A1" and so on, already started.
static X01Game matchOf(int players, X01GameSettings settings)
{
    // The winners and openers below are single digits read from the end of these uids, so a match
    // may have nine players at most.
    X01Game game{.settings = settings};
    for (int i = 1; i <= players; ++i) {
        const QString uid = u"A%1"_s.arg(i);
        game.participants.insert(uid, X01Player{.uid = uid});
    }
    return startMatch(game);
}

static X01Game play(const X01Game &game, int points)
{
    // The visit has to bring the score it leaves; winning 501 at once is 501 points with 0 left.
    const int left = gameScoreOf(*currentParticipant(game)).remainingScore.number - points;
    const auto outcome = applyX01Visit(game, {.number = points, .remainingScoreNum = left});
    return completeTurn(outcome.game, outcome.wins);
}

/// The next participants throw 0 until it is this one's turn, who then wins the leg.
static X01Game winLegBy(X01Game game, const QString &uid)
{
    // The uid has to be one of the match's, or this never ends.
    while (game.currentParticipantId != uid)
        game = play(game, 0);
    // All points are scored in one visit, more than three darts could give; the rules called here
    // don't check that.
    return play(game, game.settings.points);
}

class TestX01Rules : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void legsSetsAndOpeners_data();
    void legsSetsAndOpeners();
    void asksAboutTypedTotals_data();
    void asksAboutTypedTotals();
};

void TestX01Rules::legsSetsAndOpeners_data()
{
    QTest::addColumn<int>("participants");
    QTest::addColumn<WinType>("winType");
    QTest::addColumn<int>("sets");
    QTest::addColumn<int>("legs");
    QTest::addColumn<bool>("twoLegsDifference");
    QTest::addColumn<QString>("winners"); ///< of the legs, by their number
    QTest::addColumn<QString>("openers"); ///< of each leg; a space before each new set

    const auto firstTo = WinType::firstTo, bestOf = WinType::bestOf;
    QTest::newRow("first to 2") << 2 << firstTo << 1 << 2 << false << "121"
                                << "121";
    QTest::newRow("best of 5") << 2 << bestOf << 1 << 5 << false << "12121"
                               << "12121";
    // Half of four is enough: after two legs the other player can at best draw level.
    QTest::newRow("best of 4 needs 2") << 2 << bestOf << 1 << 4 << false << "11"
                                       << "12";
    // Each set takes two legs, won by A1, A2 and A1 in turn. The openers go round within a set,
    // and the sets are opened by 1, 2 and 3.
    QTest::newRow("a set is opened by the next participant after the set's before")
        << 3 << firstTo << 2 << 2 << false
        << "1122"
           "11"
        << "12 23 31";
    // After five legs it is 3-2, enough for a best of 5 but not a lead of two; the sixth makes it
    // 4-2.
    QTest::newRow("3-2 is no lead of two") << 2 << bestOf << 1 << 5 << true << "121211"
                                           << "121212";
    // One leg would do for a first to 1, but 1-0 is no lead of two even without an opponent.
    QTest::newRow("alone, with a lead of two") << 1 << firstTo << 1 << 1 << true << "11"
                                               << "11";
    QTest::newRow("best of 3 sets") << 2 << bestOf << 3 << 1 << false << "121"
                                    << "1 2 1";
}

void TestX01Rules::legsSetsAndOpeners()
{
    QFETCH(int, participants);
    QFETCH(WinType, winType);
    QFETCH(int, sets);
    QFETCH(int, legs);
    QFETCH(bool, twoLegsDifference);
    QFETCH(QString, winners);
    QFETCH(QString, openers);

    X01Game game = matchOf(
        participants,
        {.sets = sets, .legs = legs, .winType = winType, .twoLegsDifference = twoLegsDifference});
    QString seen;
    for (const QChar winner : winners) {
        // Checked before each leg, so a match that ends too early fails here and not only in the
        // comparison of the openers.
        QCOMPARE(game.status, GameStatus::onGoing);
        if (game.settings.currentLeg == 1 && game.settings.currentSet > 1)
            seen += u' ';
        // The opener has to be noted before winLegBy, which moves the turn on.
        seen += game.currentParticipantId.last(1);
        game = winLegBy(game, u"A"_s + winner);
    }
    QCOMPARE(seen, openers);
    QCOMPARE(game.status, GameStatus::finished);
    QCOMPARE(uidOf(*game.winner), u"A"_s + winners.last(1));
}

void TestX01Rules::asksAboutTypedTotals_data()
{
    QTest::addColumn<int>("remaining");
    QTest::addColumn<int>("points");
    QTest::addColumn<bool>("isBust");
    QTest::addColumn<int>("fewestDarts");  ///< 0 when that isn't asked
    QTest::addColumn<int>("mostAtDouble"); ///< 0 when nothing is asked

    QTest::newRow("finish with one dart or more") << 40 << 40 << false << 1 << 3;
    // 61 needs a dart such as T7 before D20, so only two of the three can have been at a double.
    QTest::newRow("finish with two darts or more") << 61 << 61 << false << 2 << 2;
    // T20, T20 and Bull is the only way, so there is nothing left to ask.
    QTest::newRow("finish that took three") << 170 << 170 << false << 0 << 0;
    QTest::newRow("on a double, not hit") << 32 << 0 << false << 0 << 3;
    QTest::newRow("bust on a double") << 32 << 0 << true << 0 << 3;
    QTest::newRow("20 of 60 leaves two darts at D20") << 60 << 20 << false << 0 << 2;
    QTest::newRow("too far away") << 501 << 100 << false << 0 << 0;
    // No three darts end 169 on a double, so none of the visit's darts was thrown at one.
    QTest::newRow("can't be finished") << 169 << 60 << false << 0 << 0;
}

void TestX01Rules::asksAboutTypedTotals()
{
    QFETCH(int, remaining);
    QFETCH(int, points);
    QFETCH(bool, isBust);
    QFETCH(int, fewestDarts);
    QFETCH(int, mostAtDouble);

    const X01Score visit{
        .number = points, .remainingScoreNum = remaining - points, .isBust = isBust};
    const auto ask = [&](X01GameSettings settings) {
        // Both players start with the remaining score of the row, so no visits have to be played
        // first.
        settings.points = remaining;
        return applyX01Visit(matchOf(2, settings), visit).question;
    };
    QCOMPARE(ask({}).has_value(), mostAtDouble > 0);
    if (mostAtDouble > 0) {
        QCOMPARE(ask({})->fewestDarts.value_or(0), fewestDarts);
        QCOMPARE(ask({})->mostAtDouble, mostAtDouble);
    }
    // Without double out there are no darts at double to count, and darts entered one by one
    // already tell how many there were.
    QVERIFY(!ask({.doubleOut = false}));
    QVERIFY(!ask({.scoreInputType = X01ScoreInputType::darts}));
}

// Only plain functions are called, so no application object is needed.
QTEST_APPLESS_MAIN(TestX01Rules)
#include "test_x01_rules.moc"
