/*
 * Checks the reading and writing of darts, the routes that finish a score or prepare a finish, the
 * suggestions made from them for a score in play, and the counts of darts needed and of darts at a
 * double. textOf() and shown() turn routes and suggestions into one line of text, so that a test
 * can compare their darts and their order at once. The functions under test are called directly,
 * without a match.
 */
#include "games/x01/checkout.h"
#include "games/x01/totals.h"
#include "games/x01/x01_rules.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

// What a route leaves comes after its darts, and only if it's above 0: "T20 T20 T20 70" is 180
// thrown from 250 with 70 to go, while "T20 T20 Bull" finishes 170.
static QString textOf(const QList<CheckoutRoute> &routes)
{
    QStringList texts;
    for (const CheckoutRoute &route : routes) {
        QStringList parts;
        for (const Dart dart : route.darts)
            parts.append(dartLabel(dart));
        if (route.leaves > 0)
            parts.append(QString::number(route.leaves));
        texts.append(parts.join(u' '));
    }
    return texts.join(u", "_s);
}

// A suggestion without routes is shown by its text, such as "-".
static QString shown(const X01CheckoutSuggestion &suggestion)
{
    return suggestion.routes.isEmpty() ? suggestion.text : textOf(suggestion.routes);
}

class TestCheckout : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void dartsAreReadAndWritten()
    {
        // Notation that can't be read counts 0 and isn't an error. This includes "bull", as case
        // matters, and a "T" without a number.
        const std::pair<const char *, int> points[]{
            {"T20", 60}, {"D25", 50}, {"S5", 5},    {"17", 17},  {"Bull", 50}, {"25", 25},
            {"0", 0},    {"MISS", 0}, {"DBull", 0}, {"bull", 0}, {"T", 0},     {"", 0}};
        for (const auto &[notation, expected] : points)
            QCOMPARE(dartNotationPoints(QString::fromLatin1(notation)), expected);

        for (const char *label : {"T20", "D1", "7", "25", "Bull", "0"})
            QCOMPARE(dartLabel(dartOf(QString::fromLatin1(label))), QString::fromLatin1(label));
        // Impossible darts get a plain label: a miss has no double, and the bull has no treble.
        QCOMPARE(dartLabel({0, 2}), u"0"_s);
        QCOMPARE(dartLabel({25, 3}), u"25"_s);
    }

    void everyRouteLeadsWhereItShould()
    {
        for (int remaining = 2; remaining <= 250; ++remaining) {
            const QList<CheckoutRoute> routes = checkoutRoutes(remaining);
            QVERIFY(!routes.isEmpty());
            for (const CheckoutRoute &route : routes) {
                const QByteArray where = "from " + QByteArray::number(remaining);
                // A score that can be finished has to end on a double within three darts. From any
                // other, all three darts are thrown and have to leave one that can be finished.
                if (isFinishableScore(remaining)) {
                    QVERIFY2(route.leaves == 0 && route.darts.size() <= 3, where);
                    QVERIFY2(isFinishingDart(route.darts.last(), X01OutMode::doubleOut), where);
                } else {
                    QVERIFY2(route.darts.size() == 3 && isFinishableScore(route.leaves), where);
                }
            }
        }
        // The scores on either side of the range. 1 can't be finished, as the lowest double is 2.
        for (const int remaining : {-1, 0, 1, 251})
            QVERIFY(checkoutRoutes(remaining).isEmpty());
    }

    void suggestionFollowsTheInput()
    {
        using enum X01ScoreInputType;
        const X01Score t20{.number = 60, .label = u"T20"_s};
        const auto suggestion = [](int remaining, X01ScoreInputType type, X01GameScore score) {
            score.remainingScore.number = remaining;
            return shown(checkoutSuggestion(score, {.scoreInputType = type}));
        };
        QCOMPARE(suggestion(251, numbers, {}), u"No outshot available"_s);
        // With 250 left, three T20 leave 70; a T19 as the last dart leaves 73.
        QCOMPARE(suggestion(250, numbers, {}), u"T20 T20 T20 70, T20 T20 T19 73"_s);
        QCOMPARE(suggestion(170, darts, {}), u"T20 T20 Bull"_s);
        // The T20 already typed brings 164 down to 104. T18 Bull comes first as it needs just the
        // two darts left in this visit; the others take three.
        QCOMPARE(suggestion(164, darts, {.typedScorePerDart = {.dart1 = t20}}),
                 u"T18 Bull, T20 12 D16, T18 18 D16, T19 15 D16, T18 10 D20, T16 16 D20"_s);
        // Scores entered in this visit are taken off before the routes are looked up: 100 - 20 -
        // 40 leaves D20, and 40 - 39 leaves 1, for which there is no route.
        QCOMPARE(suggestion(100, numbers, {.checkedScoresLog = {20, 40}}), u"D20"_s);
        QCOMPARE(suggestion(40, numbers, {.checkedScoresLog = {39}}), u"-"_s);
    }

    void suggestionBeginsWithTheDoubleThatOpensTheLeg()
    {
        const auto dart = [](const QString &label) {
            return X01Score{.number = dartNotationPoints(label), .label = label};
        };
        // A miss and then D20: the second dart opens the leg, and 61 is left.
        const X01ScorePerDart d20{.dart1 = dart(u"0"_s), .dart2 = dart(u"D20"_s)};
        const X01ScorePerDart s1{.dart1 = dart(u"1"_s)};
        const QString from61 = textOf(checkoutRoutes(61));
        // With double in, a remaining score equal to the points means that the leg isn't open yet,
        // and a route has to begin with a double; the Bull counts as one. A leg of 501 that stands
        // at 61 has been opened already. An entered 40 can have been D20, so it opens the leg,
        // while 1 can't have been a double.
        const struct {
            int points, remaining;
            X01GameScore entered;
            QString routes;
        } cases[]{
            {101, 101, {}, u"-"_s},
            {132, 132, {}, u"Bull Bull D16, Bull T14 D20"_s},
            {101, 101, {.checkedScoresLog = {0, 40}}, from61},
            {101, 101, {.checkedScoresLog = {1}}, u"-"_s}, // from 100, Bull Bull would be too late
            {101, 101, {.typedScorePerDart = d20}, from61},
            {101, 101, {.typedScorePerDart = s1}, u"-"_s},
            {501, 61, {}, from61},
        };
        for (const auto &c : cases) {
            X01GameScore score = c.entered;
            score.remainingScore.number = c.remaining;
            // A case gives either darts or totals, and the input type has to match, as it decides
            // which of them is read.
            const auto type = score.typedScorePerDart.dart1 ? X01ScoreInputType::darts
                                                            : X01ScoreInputType::numbers;
            QCOMPARE(shown(checkoutSuggestion(
                         score, {.scoreInputType = type, .doubleIn = true, .points = c.points})),
                     c.routes);
        }
    }

    void dartsNeededAndDartsAtDouble()
    {
        QList<int> impossibleTotals, unfinishable;
        for (int total = 0; total <= 180; ++total) {
            // No value means that three darts can't make the total; 180 is the most they can.
            if (!minDartsForTotal(total))
                impossibleTotals.append(total);
            if (total >= 2 && total <= 170 && !isFinishableScore(total))
                unfinishable.append(total);
        }
        QCOMPARE(impossibleTotals, QList<int>({163, 166, 169, 172, 173, 175, 176, 178, 179}));
        QCOMPARE(unfinishable, QList<int>({159, 162, 163, 165, 166, 168, 169}));
        QVERIFY(!isFinishableScore(1) && !isFinishableScore(171) && !minDartsForTotal(181));

        // 0 stands for no finish in three darts. With double in, 40 still takes one dart, as D20
        // opens and closes the leg. 39 takes three, since two doubles make an even sum. 170 is out
        // of reach, because a double first gives at most Bull T20 Bull, which is 160.
        const struct {
            int remaining, fewest, fewestWithDoubleIn;
        } finishes[]{{2, 1, 1},   {40, 1, 1}, {50, 1, 1},  {39, 2, 3},  {98, 2, 3},
                     {101, 2, 3}, {99, 3, 3}, {111, 3, 3}, {160, 3, 3}, {170, 3, 0}};
        for (const auto &finish : finishes) {
            QCOMPARE(fewestDartsToFinish(finish.remaining), finish.fewest);
            QCOMPARE(fewestDartsToFinish(finish.remaining, true).value_or(0),
                     finish.fewestWithDoubleIn);
        }

        QCOMPARE(mostDartsAtDouble(3, 20, 60), 2); // 20, then two at the double
        // Three T20 leave 241, 181 and 121, so no dart was thrown with a double in reach.
        QCOMPARE(mostDartsAtDouble(3, 180, 301), 0);
        QCOMPARE(mostDartsAtDouble(3, 10, 60), 2); // 10 leaves the bull: missed twice
        // 179 is one of the totals that three darts can't make.
        QCOMPARE(mostDartsAtDouble(3, 179, 200), 0);
    }
};

QTEST_GUILESS_MAIN(TestCheckout)
#include "test_checkout.moc"
