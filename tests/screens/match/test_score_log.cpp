/*
 * Checks the score log of a participant: its columns, rounds, averages and darts, and the set and
 * leg it is shown for. Matches are played from text by MatchScript or put together by hand where a
 * special order of throws is needed. The log is then flattened by the written() functions into
 * short lines, so that an expected log can be read and compared as a list of strings. The last
 * tests cover the model that keeps a log open while the match goes on, and the choice of periods.
 */
#include "match_script.h"
#include "screens/match/log/score_log_model.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

AnyGame played(const QString &text)
{
    MatchScript match;
    for (const QString &line : text.split(u'\n'))
        match.play(line);
    return match.played();
}

// A cell without a visit becomes a dash. Otherwise the parts are the score, what is left in round
// brackets, and the darts; a dart without a label is written as x for a miss or as hit. Empty
// parts are dropped before joining, so a Cricket visit without points starts with its first dart
// and no stray blank.
QString written(const ScoreLogCell &cell)
{
    if (!cell.isThrown)
        return u"-"_s;
    QStringList parts{cell.score, cell.left.isEmpty() ? QString() : u'(' + cell.left + u')'};
    for (const ScoreLogDart &dart : cell.darts) {
        const QString label = !dart.label.isEmpty() ? dart.label : dart.isMiss ? u"x"_s : u"hit"_s;
        parts.append(dart.hasClosed ? u'[' + label + u']' : label);
    }
    parts.removeAll(QString());
    return parts.join(u' ');
}

/// The log as somebody would write it down: a star for the starter, brackets round the darts that
/// closed a number.
QStringList written(const ScoreLog &log)
{
    // The first line holds the column names, and the trimming removes the blank that an empty
    // average would leave behind. The lines after it follow the order of log.rounds, so a log that
    // puts the newest round first is compared in that order too.
    QStringList names, lines;
    for (const ScoreLogColumn &column : log.columns) {
        const QString name = (column.hasBegun ? u"*"_s : QString()) + column.name;
        names.append((name + u' ' + column.average).trimmed());
    }
    lines.append(names.join(u" | "_s));
    for (const ScoreLogRow &round : log.rounds) {
        QStringList cells;
        for (const ScoreLogCell &cell : round.cells)
            cells.append(written(cell));
        lines.append(round.uid + u": "_s + cells.join(u" | "_s));
    }
    return lines;
}

/// Of the first participant.
QStringList logOf(const AnyGame &any, int leg)
{
    // The variant is visited because scoreLog() takes the concrete game and participant. The
    // period is a leg of set 1, so the matches in the table have to stay within their first set.
    return std::visit(
        [&](const auto &game) {
            return written(scoreLog(game, game.participants.at(0).second, {1, leg}));
        },
        any);
}

} // namespace

class TestScoreLog : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void everyGame_data()
    {
        QTest::addColumn<QString>("match");
        QTest::addColumn<int>("leg");
        QTest::addColumn<QStringList>("log");

        // Ann's leg: 301 - 140 = 161, 161 - 136 = 25, then T19 is 57 and busts, so 25 stays until
        // 5 D10. The bust ended after one dart, which makes 3 + 3 + 1 + 2 = 9 darts and an average
        // of 301 * 3 / 9 = 100.33. Bob's last visit already belongs to leg 2, where Ann's log has
        // a header and no rounds.
        const QString x01 = uR"(
            x01 301 double-out legs 2 darts
            players Ann, Bob
            Ann T20 T20 20
            Bob 20 20 20
            Ann T20 T19 19
            Bob 20 20 20
            Ann T19
            Bob 20 20 20
            Ann 5 D10
            Bob 20 20 20)"_s;
        QTest::newRow("a leg that was won, with a bust")
            << x01 << 1
            << QStringList{u"Ann 100.33"_s, u"R1: 140 (161) T20 T20 20"_s,
                           u"R2: 136 (25) T20 T19 19"_s, u"R3: BUST (25) T19"_s,
                           u"R4: 25 (0) 5 D10"_s};
        QTest::newRow("a leg in which nobody has thrown") << x01 << 2 << QStringList{u"Ann 0"_s};

        // What is left is the team's: 501 - 140 = 361 after Cem, 361 - 26 = 335 after Dee, 335 -
        // 60 = 275. The averages are personal, so Cem has (140 + 60) / 2 = 100. Dee has no second
        // visit yet, hence the dash.
        QTest::newRow("a team at X01")
            << uR"(
            x01 501 double-out darts
            players Lions (Cem, Dee), Bob
            Cem T20 T20 20
            Bob 20 20 20
            Dee 20 5 1
            Bob 20 20 20
            Cem 20 20 20)"_s
            << 1
            << QStringList{u"*Cem 100 | Dee 26"_s, u"R1: 140 (361) T20 T20 20 | 26 (335) 20 5 1"_s,
                           u"R2: 60 (275) 20 20 20 | -"_s};

        // 20 is closed by both together.
        QTest::newRow("a team at Cricket") << uR"(
            cricket
            players Lions (Cem, Dee), Bob
            Cem 20 D19 miss
            Bob miss miss miss
            Dee D20 20 19
            Bob miss miss miss
            Cem Bull 25 T20)"_s << 1
                                           << QStringList{u"*Cem | Dee"_s,
                                                          u"R1: 20 D19 0 | +20 pts [D20] 20 [19]"_s,
                                                          u"R2: +60 pts Bull [25] T20 | -"_s};

        QTest::newRow("Around the Clock, the newest first")
            << uR"(
            around-the-clock doubles
            players Ann, Bob
            Ann hit miss hit
            Bob hit hit hit
            Ann miss hit)"_s
            << 1 << QStringList{u"Ann"_s, u"R2: D4 x hit"_s, u"R1: D1 hit x hit"_s};
    }
    void everyGame()
    {
        QFETCH(const QString, match);
        QFETCH(const int, leg);
        QFETCH(const QStringList, log);
        QCOMPARE(logOf(played(match), leg), log);
    }

    /// The user can let the same member throw again, also in the middle of a Cricket visit.
    void nobodysVisitIsMissing()
    {
        X01Player cem{.name = u"Cem"_s}, dee{.name = u"Dee"_s};
        X01Team lions;
        // Cem throws twice running before Dee. Rounds are filled column by column, so Cem's 45
        // goes to R2 and Dee's 26 moves up beside the 60; pairing the visits strictly by turn
        // would lose one.
        for (const auto &[thrower, points] : {std::pair{&cem, 60}, {&cem, 45}, {&dee, 26}}) {
            const X01Score visit{.number = points, .team = X01Score::TeamPart{thrower->uid}};
            lions.gameScore.scoreLog.append(visit);
            thrower->gameScore.scoreLog.append(visit);
        }
        // Assigned after the loop because the list takes copies: players put in earlier would lack
        // the visits.
        lions.players = {cem, dee};
        QCOMPARE(
            written(scoreLog(X01Game{}, lions, {1, 1})),
            QStringList({u"*Cem 52.50 | Dee 26"_s, u"R1: 60 (0) | 26 (0)"_s, u"R2: 45 (0) | -"_s}));

        CricketTeam tigers{.players = {{.name = u"Eva"_s}, {.name = u"Fay"_s}}};
        // Eva throws one dart and Fay the other two of the first visit, then Eva throws a visit
        // alone. The third 7 closes the number for the team, so the bracket is on Fay's second
        // dart. Eva threw four darts, but took part in two visits, which count as 2 * 3 = 6.
        for (const int thrower : {0, 1, 1, 0, 0, 0}) {
            const CricketScore::TeamPart team{tigers.players[thrower].uid};
            tigers.gameScore.scoreLog.append(
                CricketScore{.number = 7, .label = u"7"_s, .team = team});
        }
        const ScoreLog log = scoreLog(CricketGame{}, tigers, {1, 1});
        QCOMPARE(written(log),
                 QStringList({u"*Eva | Fay"_s, u"R1: 7 | 7 [7]"_s, u"R2: 7 7 7 | -"_s}));
        // For the marks per round a shared visit counts as a whole one, as in the statistics.
        QCOMPARE(log.columns[0].darts, 6);
        QCOMPARE(log.columns[1].darts, 3);
    }

    void anEditedVisitTellsItsHistory()
    {
        X01Player ann;
        // A history with a single value means that the visit was never changed, so the log shows
        // none for it.
        ann.gameScore.scoreLog = {{.history = {60}}, {.history = {60, 45}}};
        const ScoreLog log = scoreLog(X01Game{}, ann, {1, 1});
        QCOMPARE(log.rounds[0].cells[0].history, QStringList());
        QCOMPARE(log.rounds[1].cells[0].history, QStringList({u"60"_s, u"45"_s}));
    }

    void anOpenLogFollowsTheMatch()
    {
        MatchScript match;
        ScoreLogModel log;
        const auto play = [&](const QStringList &lines) {
            for (const QString &line : lines)
                match.play(line);
            log.setRecord(QVariant::fromValue(match.played()));
        };
        play({u"x01 301 double-out"_s, u"players Ann, Bob"_s, u"Ann 60"_s, u"Bob 45"_s});
        const auto participants = log.property("participants").value<QList<Choice>>();
        QVERIFY(participants[0].chosen); // is to throw
        // Bob is picked by hand while Ann is to throw. After two more visits it is Ann's turn
        // again, so a log that went back to whoever throws next would lose the choice when
        // setRecord() brings the new state.
        log.showParticipant(participants[1].value);
        play({u"Ann 100"_s, u"Bob 26"_s});
        QCOMPARE(log.rounds()->rowCount(), 2);
        QVERIFY(log.property("participants").value<QList<Choice>>()[1].chosen);
    }

    void legsToChooseFrom()
    {
        X01Player ann;
        // Set 1 has three finished legs; set 2 has one, and another is in play there.
        ann.gameScore.legsAndSetsLogs = {{1, {{1, {}}, {2, {}}, {3, {}}}}, {2, {{1, {}}}}};
        X01Game game;
        game.settings.currentSet = 2;
        const QList<int> both{1, 2}, three{1, 2, 3};
        // A period lists the sets, the set shown, its legs and the leg shown. Without a pick it is
        // the set and leg in play. With set 1 picked and no leg, the number of the leg in play is
        // kept if that set has it: 2 stays 2, but 4 becomes 3, the last one there. A pick that
        // does not exist, such as {7, 7}, counts as none.
        const struct {
            int legInPlay;
            PickedPeriod picked;
            Period period;
        } cases[] = {
            {2, {}, {both, 2, both, 2}},       {2, {1, {}}, {both, 1, three, 2}},
            {4, {1, {}}, {both, 1, three, 3}}, {2, {1, 1}, {both, 1, three, 1}},
            {2, {7, 7}, {both, 2, both, 2}},
        };
        for (const auto &[legInPlay, picked, period] : cases) {
            game.settings.currentLeg = legInPlay;
            QCOMPARE(scoreLogPeriod(game, ann, picked), period);
        }
    }
};

QTEST_GUILESS_MAIN(TestScoreLog)
#include "test_score_log.moc"
