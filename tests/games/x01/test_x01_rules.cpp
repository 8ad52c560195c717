#include "domain/record.h"
#include "games/match_setup.h"
#include "games/x01/x01_rules.h"

#include <QtTest>

#include <random>

using namespace tarnwick;
using namespace Qt::StringLiterals;

/// A match of players ("A"), teams of two ("T") and a computer opponent ("B"), already started.
static X01Game matchOf(const QString &kinds, X01GameSettings settings)
{
    X01Game game;
    game.settings = settings;
    QList<Entrant<X01Game>> entrants;
    for (const QChar kind : kinds) {
        const QString uid = kind + QString::number(entrants.size() + 1);
        if (kind == u'T')
            entrants.append(Team{.players = {Player{.uid = uid + u'a'}, Player{.uid = uid + u'b'}},
                                 .uid = uid});
        else if (kind == u'B')
            entrants.append(X01Bot{.uid = uid});
        else
            entrants.append(Player{.uid = uid});
    }
    addParticipants(game, entrants, 6);
    return startMatch(game);
}

static X01Game play(const X01Game &game, int points)
{
    const IX01Participant &thrower = *currentParticipant(game);
    X01Score visit{.number = points,
                   .remainingScoreNum = gameScoreOf(thrower).remainingScore.number - points};
    if (const X01Team *team = teamIn(thrower))
        visit.team = X01Score::TeamPart{.playerId = team->currentPlayerId};
    const X01VisitOutcome outcome = applyX01Visit(game, visit);
    return completeX01Turn(outcome.game, outcome.wins);
}

/// The next participants throw 0 until it is this one's turn, who then wins the leg.
static X01Game winLegBy(X01Game game, const QString &uid)
{
    while (game.currentParticipantId != uid)
        game = play(game, 0);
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
    void undoRestoresEveryState_data();
    void undoRestoresEveryState();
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
    QTest::newRow("best of 4 needs 2") << 2 << bestOf << 1 << 4 << false << "11"
                                       << "12";
    QTest::newRow("a set is opened by the next participant after the set's before")
        << 3 << firstTo << 2 << 2 << false
        << "1122"
           "11"
        << "12 23 31";
    QTest::newRow("3-2 is no lead of two") << 2 << bestOf << 1 << 5 << true << "121211"
                                           << "121212";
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
        QString(participants, u'A'),
        {.sets = sets, .legs = legs, .winType = winType, .twoLegsDifference = twoLegsDifference});
    QString seen;
    for (const QChar winner : winners) {
        QCOMPARE(game.status, GameStatus::onGoing);
        if (game.settings.currentLeg == 1 && game.settings.currentSet > 1)
            seen += u' ';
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
    QTest::newRow("finish with two darts or more") << 61 << 61 << false << 2 << 2;
    QTest::newRow("finish that took three") << 170 << 170 << false << 0 << 0;
    QTest::newRow("on a double, not hit") << 32 << 0 << false << 0 << 3;
    QTest::newRow("bust on a double") << 32 << 0 << true << 0 << 3;
    QTest::newRow("20 of 60 leaves two darts at D20") << 60 << 20 << false << 0 << 2;
    QTest::newRow("too far away") << 501 << 100 << false << 0 << 0;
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
        settings.points = remaining;
        return applyX01Visit(matchOf(u"AA"_s, settings), visit).question;
    };
    QCOMPARE(ask({}).has_value(), mostAtDouble > 0);
    if (mostAtDouble > 0) {
        QCOMPARE(ask({})->fewestDarts.value_or(0), fewestDarts);
        QCOMPARE(ask({})->mostAtDouble, mostAtDouble);
    }
    QVERIFY(!ask({.doubleOut = false}));
    QVERIFY(!ask({.scoreInputType = X01ScoreInputType::darts}));
}

void TestX01Rules::undoRestoresEveryState_data()
{
    QTest::addColumn<QString>("kinds");
    QTest::newRow("players") << u"AAA"_s;
    QTest::newRow("teams") << u"TTT"_s;
    QTest::newRow("a team, a player and the computer") << u"TAB"_s;
    QTest::newRow("the computer opens") << u"BA"_s;
}

/// What the match amounts to: no identities, times, zeros or empty records.
static Json essence(const Json &json)
{
    if (!json.is_structured())
        return json;
    Json result = json;
    result.clear();
    for (const auto &[key, value] : json.items()) {
        const Json part = essence(value);
        if (json.is_array())
            result.push_back(part);
        else if (key != "id" && key != "uid" && key != "date" && part != 0 && !part.empty())
            result[key] = part;
    }
    return result;
}

/// Plays matches of chance and takes every visit back again.
void TestX01Rules::undoRestoresEveryState()
{
    QFETCH(QString, kinds);
    std::mt19937 chance(7);
    X01Game game =
        matchOf(kinds, {.sets = 3, .legs = 3, .winType = WinType::bestOf, .points = 101});
    QList<X01Game> before; ///< the states in which a person threw
    while (game.status == GameStatus::onGoing) {
        if (!isBotToThrow(game))
            before.append(game);
        const int left = gameScoreOf(*currentParticipant(game)).remainingScore.number;
        game = play(game, chance() % 3 == 0 ? left : int(chance() % std::min(left, 60)));
    }
    QVERIFY(before.size() >= 8);

    game = before.takeLast();
    X01BotVisitCache undone;
    while (!before.isEmpty()) {
        game = undoX01Visit(game, undone).game;
        X01Game expected = before.takeLast();
        expected.viewParticipantId = expected.currentParticipantId;
        QCOMPARE(essence(toMap(game)).dump(1), essence(toMap(expected)).dump(1));
    }
}

QTEST_APPLESS_MAIN(TestX01Rules)
#include "test_x01_rules.moc"
