/*
 * Checks the cards made for the participants of a match, and how a row list tells a view about new
 * rows. The match tests write a match as text, let MatchScript play it line by line, and pass the
 * record through withLastLeg() to the function that makes the cards. The list test swaps strings
 * of letters and counts the signals that follow.
 */
#include "match_script.h"
#include "screens/match/cricket/cricket_match_view.h"
#include "screens/match/x01/x01_match_view.h"
#include "ui/row_list.h"

#include <QAbstractItemModelTester>
#include <QSignalSpy>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

struct Letter {
    Q_GADGET

public:
    QString uid;

    bool operator==(const Letter &) const = default;
};

QList<Letter> lettersOf(const QString &text)
{
    QList<Letter> letters;
    for (const QChar letter : text)
        letters.append({letter});
    return letters;
}

// One MatchScript takes the lines in order, since a line builds on the state left by those before
// it. The raw texts below start with a line break and are indented, so play() is also handed an
// empty line and leading blanks.
AnyGame played(const QString &text)
{
    MatchScript match;
    for (const QString &line : text.split(u'\n'))
        match.play(line);
    return match.played();
}

/// The cards after an X01 match that is written as a text.
QList<ParticipantView> cardsAfter(const QString &text)
{
    return x01Participants(withLastLeg(std::get<X01Game>(played(text))));
}

} // namespace

class TestMatchView : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void aListTellsOnlyWhatDiffers()
    {
        // The counts belong to the step from before to after: "abc" to "cab" is a single move,
        // while "abc" to "axc" is one removal (b) and one insertion (x). No string repeats a
        // letter, so a uid stands for one row.
        const struct {
            QString before, after;
            int inserted, removed, moved;
        } cases[] = {
            {u""_s, u"abc"_s, 3, 0, 0},    {u"abc"_s, u"abc"_s, 0, 0, 0},
            {u"abc"_s, u"bc"_s, 0, 1, 0},  {u"abc"_s, u"cab"_s, 0, 0, 1},
            {u"abc"_s, u"axc"_s, 1, 1, 0}, {u"abc"_s, u""_s, 0, 3, 0},
        };
        for (const auto &[before, after, inserted, removed, moved] : cases) {
            RowList<Letter> list;
            const QAbstractItemModelTester tester(&list);
            // Filled before the spies are attached, so that the insertions of the first fill are
            // not counted.
            list.setRows(lettersOf(before));
            const QSignalSpy insertions(&list, &QAbstractItemModel::rowsInserted);
            const QSignalSpy removals(&list, &QAbstractItemModel::rowsRemoved);
            const QSignalSpy moves(&list, &QAbstractItemModel::rowsMoved);
            const QSignalSpy changes(&list, &QAbstractItemModel::dataChanged);
            list.setRows(lettersOf(after));
            QCOMPARE(list.rows(), lettersOf(after));
            QCOMPARE(QList({insertions.size(), removals.size(), moves.size(), changes.size()}),
                     QList<qsizetype>({inserted, removed, moved, 0}));
        }
    }

    void initials()
    {
        const std::pair<QString, QString> cases[] = {
            {u""_s, u"?"_s},
            {u"  "_s, u"?"_s},
            {u"anna"_s, u"AN"_s},
            {u"J"_s, u"J"_s},
            {u"anna maria lopez"_s, u"AL"_s},
            {u"e\u0301a"_s, u"E\u0301A"_s},
            {u" jo   kim "_s, u"JK"_s},
        };
        for (const auto &[name, letters] : cases)
            QCOMPARE(participantInitials(name), letters);
    }

    // Ann's 101 wins the first leg, so her card has a dash until she throws in the second. There
    // Dee's 100 leaves 1, which no double can finish, hence the bust.
    void cardsInTheMiddleOfALeg()
    {
        const auto cards = cardsAfter(uR"(
            x01 101 double-out legs 2
            players Ann, Lions (Cem, Dee), Bob
            Ann 101             asks darts 2 double 2, answer darts 3 double 2
            Dee 100             asks double 2, answer double 0
            Bob 0)"_s);
        QCOMPARE(cards[0].lastScore, u"-");
        QCOMPARE(cards[1].lastScore, u"Bust");
        QCOMPARE(cards[2].lastScore, u"0");
        QCOMPARE(cards[0].statistics, QStringList({u"101"_s, u"3"_s, u"50"_s}));
        QCOMPARE(cards[0].legs, 1);
        QVERIFY(cards[0].isCurrent && cards[0].isHighlighted);
        QVERIFY(cards[1].players[0].isNext && cards[1].startedFirst);
    }

    void aWonMatchShowsItsLastLeg()
    {
        // Ann wins the sets with 180 + 121 and 140 + 161. Bob's 180 and 0 in the second leave him
        // 301 - 180 = 121.
        const auto cards = cardsAfter(uR"(
            x01 301 double-out legs 1 sets 2
            players Ann, Bob
            Ann 180
            Bob 60
            Ann 121
            Bob 180
            Ann 140
            Bob 0
            Ann 161)"_s);
        QCOMPARE(cards[0].figure, u"0");
        QCOMPARE(cards[0].lastScore, u"161");
        QCOMPARE(cards[0].sets, 2);
        QCOMPARE(cards[0].legs, 1);
        QVERIFY(cards[0].isCurrent);
        QCOMPARE(cards[1].figure, u"121");
    }

    void whoOpenedTheLastLegDecidesItsPoints()
    {
        // Ann's T20 closes the 20 and her next dart scores 20, as Bob is still open there. Her T19
        // closes the last target while she leads 20 to 0, which ends the match.
        const AnyGame match = played(uR"(
            cricket targets 19 20
            players Ann, Bob
            Ann T20 20 miss
            Bob T20 miss miss
            Ann T19 miss miss)"_s);
        const auto cards = cricketParticipants(withLastLeg(std::get<CricketGame>(match)));
        QCOMPARE(cards[0].figure, u"20"); // none, had Bob closed the number before
        QCOMPARE(cards[0].statistics, QStringList({u"2"_s, u"0"_s, u"2"_s}));
        QVERIFY(cards[0].startedFirst && cards[0].isCurrent && cards[0].sets == 1);
    }
};

QTEST_GUILESS_MAIN(TestMatchView)
#include "test_match_view.moc"
