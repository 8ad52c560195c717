/*
 * Checks the documents and reports that the screens export by turning each into plain text and
 * comparing that with the text expected. For score logs a short script is played into a game, the
 * builder for its kind makes the document, and written() flattens it. The reports are made from
 * fixed figures, or by the statistics page from a played match that reaches it through the router.
 * That last way also needs preferences in the shared services(), which are put there before the
 * page is made and cleared at the end.
 */
#include "match_script.h"
#include "screens/match/log/score_log_document.h"
#include "screens/match/statistics/match_statistics_model.h"
#include "screens/statistics/x01_report.h"
#include "storage/preferences.h"

#include <QTemporaryDir>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// The document as a text with a line for each column: "Lions/Cem 60: 140 (161) [T20 T20 20]".
QString written(const ScoreLogDocument &document)
{
    // Title and date make the first line; a document without sections consists of nothing else.
    QStringList lines{document.title + u" of "_s + document.date};
    for (const ScoreLogSection &section : document.sections) {
        lines.append(section.title);
        for (const ScoreLogTable &table : section.tables) {
            lines.append(table.title + u": "_s + table.roundsLabel + u", "_s + table.summaryLabel);
            for (const ScoreLogPerson &person : table.people) {
                QStringList visits;
                for (const auto &[score, note, darts] : person.visits)
                    visits.append(score + (note.isEmpty() ? QString() : u' ' + note) +
                                  (darts.isEmpty() ? QString() : u" ["_s + darts + u']'));
                // A person without visits still gets a line that ends in a colon and a space, as
                // "Lions/Cem -: " does. The round brackets around what remains belong to the note
                // itself, while the square ones around the darts are added here.
                lines.append((person.team.isEmpty() ? QString() : person.team + u'/') +
                             person.name + u' ' + person.summary + u": "_s + visits.join(u", "_s));
            }
        }
    }
    return lines.join(u'\n');
}

// The scripts begin with a line break and are indented, so play() is also given an empty line and
// lines with leading spaces.
AnyGame played(const QString &text)
{
    MatchScript match;
    for (const QString &line : text.split(u'\n'))
        match.play(line);
    return match.played();
}

/// A section is a line: "Overview, Ann: Average 64.28, Rounds 27".
QString written(const StatisticsReport &report)
{
    // The subtitle gets its line even when it is empty, which is why the match reports below have
    // a blank second line.
    QStringList lines{report.title, report.subtitle};
    for (const StatisticsReportCategory &category : report.categories) {
        for (const StatisticsReportSection &section : category.sections) {
            QStringList rows;
            for (const StatisticsReportRow &row : section.rows)
                rows.append(row.label + u' ' + row.value);
            lines.append(category.title + u", "_s + section.name + u": "_s + rows.join(u", "_s));
        }
    }
    return lines.join(u'\n');
}

// What isn't named here is zero and has to appear as 0 in a full report, as sets, matches and hold
// of throw do. 3 hits in 9 attempts make the checkout success of 33.33 %.
const X01Statistics figures{.rounds = 27,
                            .pointsScored = 1800,
                            .dartsThrown = 81,
                            .legsWon = 2,
                            .breakOfThrow = 1,
                            .roundScore = {.min = 7, .avg = 66.66, .max = 140},
                            .first9dartsAvg = 71.44,
                            .oneDartScore = {.avg = 22.22},
                            .dartsPerLeg = {.min = 18, .avg = 21.5, .max = 25},
                            .checkout = {.min = 32, .avg = 64.33, .max = 121},
                            .hitAttempts = {.hit = 3, .attempts = 9},
                            .scoreIntervals = {.s60_99 = 3, .s140_179 = 2},
                            .checkoutIntervals = {.c39 = 2, .c100_129 = 1}};

} // namespace

class TestDocuments : public QObject
{
    Q_OBJECT

    const L10n texts{u"en"};

private Q_SLOTS:
    // The members of a team share what remains but keep their own averages: in the first leg of
    // the X01 match the scores 60, 26 and 100 of Cem, Dee and Eva take the Lions from 301 to 241,
    // 215 and 115.
    void scoreLogs_data()
    {
        // Ann's bust in the first match scores nothing and counts with the one dart thrown: 301
        // points with 3 + 3 + 1 + 2 = 9 darts make 100.33 for three darts. In the Cricket match
        // Bob's 20, D20 and T20 are six marks, three of which close the number and three score 60
        // points. With one mark for the 19 and two for Bull he has nine in two rounds, hence 4.50.
        QTest::addColumn<QString>("match");
        QTest::addColumn<QString>("document");

        // Cem hasn't thrown in the second leg, and Ann throws more often than each of the lions.
        QTest::newRow("X01 with a bust and a team of three") << uR"(
            x01 301 double-out legs 2 darts
            players Ann, Lions (Cem, Dee, Eva)
            Ann T20 T20 20
            Cem 20 20 20
            Ann T20 T19 19
            Dee 20 5 1
            Ann T19
            Eva T20 20 20
            Ann 5 D10
            Dee 20 20 20
            Ann 20 20 20
            Eva 20 5 0)"_s << uR"(X01 Score log of 2027-01-01
Set 1
Leg 1: Rounds, Average
Ann 100.33: 140 (161) [T20 T20 20], 136 (25) [T20 T19 19], BUST (25) [T19], 25 (0) [5 D10]
Lions/Cem 60: 60 (241) [20 20 20]
Lions/Dee 26: 26 (215) [20 5 1]
Lions/Eva 100: 100 (115) [T20 20 20]
Leg 2: Rounds, Average
Ann 60: 60 (241) [20 20 20]
Lions/Cem -: 
Lions/Dee 60: 60 (241) [20 20 20]
Lions/Eva 25: 25 (216) [20 5 0])"_s;

        // Dee has nothing to do with Cem's nine marks.
        QTest::newRow("Cricket") << uR"(
            cricket
            players Lions (Cem, Dee), Bob
            Cem T19 T18 T17
            Bob 20 D20 T20
            Dee T16 miss miss
            Bob miss 19 Bull)"_s << uR"(Cricket Score log of 2027-01-01
Set 1
Leg 1: Rounds, Average MPR
Lions/Cem 9: T19 | T18 | T17
Lions/Dee 3: T16 | 0 | 0
Bob 4.50: 20 | D20 | T20 [+60 pts], 0 | 19 | Bull)"_s;
        // The average is the share of darts that hit: 3 of 5 for Ann, whose second visit has only
        // two darts, and 0 of 3 for Bob.
        QTest::newRow("Around the Clock, from the first round on") << uR"(
            around-the-clock doubles
            players Ann, Bob
            Ann hit miss hit
            Bob miss miss miss
            Ann miss hit)"_s << uR"(Around the Clock Score log of 2027-01-01
Set 1
Leg 1: Rounds, Average %
Ann 60%: 1 [✓ ✕ ✓], 4 [✕ ✓]
Bob 0%: 1 [✕ ✕ ✕])"_s;
        // Neither a set nor a leg is listed before the first dart, so only the heading is left.
        QTest::newRow("nobody has thrown") << uR"(
            x01 501
            players Ann, Bob)"_s << u"X01 Score log of 2027-01-01"_s;
    }
    void scoreLogs()
    {
        QFETCH(const QString, match);
        QFETCH(const QString, document);
        // Takes the game by value, as its date is changed. The builder is chosen by type at
        // compile time, and a type that is neither X01 nor Cricket goes to the last one.
        const auto documentOf = [&](auto game) {
            // Two hours west of here it is still New Year's Eve.
            game.date = QDateTime({2026, 12, 31}, {23, 30}, Qt::OffsetFromUTC, -2 * 3600);
            // The date set above is 01:30 on New Year's Day in UTC. The documents are expected to
            // carry that day, not the one in the game's own offset.
            if constexpr (std::is_same_v<decltype(game), X01Game>)
                return buildX01ScoreLogDocument(game, texts);
            else if constexpr (std::is_same_v<decltype(game), CricketGame>)
                return buildCricketScoreLogDocument(game, texts);
            else
                return buildAtcScoreLogDocument(game, texts);
        };
        QCOMPARE(written(std::visit(documentOf, played(match))), document);
    }

    void aMatchReport()
    {
        using M = X01StatMetric;
        // Bob has no figures at all: he is listed with zeros, even where a rate would have to be
        // divided by no attempts.
        const QList<X01ReportPerson> people{{u"Ann"_s, figures}, {u"Bob"_s, {}}};
        // Hiding works on the groups below the overview. Checkout success and darts per leg are
        // hidden here and still stand in the overview, while the checkout group, with nothing left
        // to show, has no line at all.
        const QSet<M> hidden{M::roundScore,  M::first9dartsAvg,  M::scoreIntervals,
                             M::dartsPerLeg, M::checkoutScore,   M::checkoutIntervals,
                             M::hitAttempts, M::checkoutSuccess, M::setsWon,
                             M::matchesWon,  M::holdOfThrow};
        QCOMPARE(written(x01MatchReport(people, u"Set 1"_s, hidden, texts)),
                 uR"(X01 Game Statistics - Set 1

Overview, Ann: Average 66.66, Checkout success 33.33 %, Darts/leg avg 21.50, Rounds 27
Overview, Bob: Average 0, Checkout success 0 %, Darts/leg avg 0, Rounds 0
Score, Ann: 1 dart score 22.22
Score, Bob: 1 dart score 0
Wins, Ann: Legs 2, Break of throw 1
Wins, Bob: Legs 0, Break of throw 0)"_s);
        // With nothing hidden, the intervals add up from the top: 2 scores from 140 to 179 and 3
        // from 60 to 99 give 2 for "100+" and 5 for "60+". In the same way 1 checkout from 100 to
        // 129 and 2 in the lowest interval give 3 for "2+".
        QCOMPARE(written(x01MatchReport(people.first(1), u"Match"_s, {}, texts)),
                 uR"(X01 Game Statistics - Match

Overview, Ann: Average 66.66, Checkout success 33.33 %, Darts/leg avg 21.50, Rounds 27
Score, Ann: Round score (min) 7, Average 66.66, Round score (max) 140, First 9 darts average 71.44, 1 dart score 22.22, Score intervals (180) 0, Score intervals (140+) 2, Score intervals (100+) 2, Score intervals (60+) 5, Score intervals (30+) 5, Score intervals (1+) 5, Score intervals (0) 0
Checkout, Ann: Best leg 18, Darts/leg avg 21.50, Worst leg 25, Checkout success 33.33 %, Hit/Attempts 3/9, Highest checkout 121, Checkout average 64.33, Lowest checkout 32, Checkout intervals (170) 0, Checkout intervals (130+) 0, Checkout intervals (100+) 1, Checkout intervals (70+) 1, Checkout intervals (40+) 1, Checkout intervals (2+) 3
Wins, Ann: Legs 2, Sets 0, Matches 0, Break of throw 1, Hold of throw 0)"_s);
    }

    void aPageExportsWhatItShows()
    {
        // The preferences are kept in a folder that is deleted with this object, so the user's own
        // stay as they are.
        const QTemporaryDir data;
        services().addInstance(std::make_shared<Preferences>(data.filePath(u"preferences.ini"_s)));
        Router router;
        // Cem's 180 and Dee's 121 make 301 and win the first leg for the Lions; Dee's 45 belongs
        // to the second, which stays open.
        router.go(u"MatchStats"_s, QVariant::fromValue(played(uR"(
            x01 301 double-out legs 2
            players Bob, Lions (Cem, Dee)
            Bob 60
            Cem 180
            Bob 60
            Dee 121
            Dee 45)"_s)));
        MatchStatisticsModel page;
        page.setPage(router.page());
        // Toggling turns a metric off only if it was on, which holds here because the preferences
        // are new. Of the wins, only the legs stay visible.
        for (const X01StatMetric metric : x01MetricsOfGroup(StatsGroup::wins)) {
            if (metric != X01StatMetric::legsWon)
                page.toggleMetric(textOf(metric));
        }
        // With all set, the report takes in hidden metrics too. The page can export several kinds
        // of documents, and std::get throws if it isn't a statistics report.
        const auto textOfReport = [&](bool all) {
            return written(std::get<StatisticsReport>(page.report(all).make()));
        };
        QVERIFY(textOfReport(false).startsWith(u"X01 Game Statistics - Match\n"));
        // The scope decides the title: the match, then the set, then the set with its leg.
        page.showScope(u"sets"_s);
        QVERIFY(textOfReport(false).startsWith(u"X01 Game Statistics - Set 1\n"));
        page.showScope(u"legs"_s);
        page.showLeg(u"1"_s);
        // Counted by players, the leg that the Lions won goes to Cem and to Dee alike. They are
        // listed before Bob, although the script names him first.
        page.showParticipants(u"players"_s);
        const QString shown = textOfReport(false);
        QVERIFY(shown.startsWith(u"X01 Game Statistics - Set 1 - Leg 1\n"));
        QVERIFY(shown.endsWith(u"Wins, Cem: Legs 1\nWins, Dee: Legs 1\nWins, Bob: Legs 0"));
        QVERIFY(textOfReport(true).endsWith(
            u"Wins, Bob: Legs 0, Sets 0, Matches 0, Break of throw 0, Hold of throw 0"));
        // The services are shared by the whole process, so the preferences of this test mustn't
        // stay behind for the next one.
        services().reset();
    }

    /// Only the days that were asked for count, the first and the last included.
    void aReportOfManyMatches()
    {
        using M = X01StatMetric;
        const QDate first(2026, 12, 1), last(2026, 12, 31);
        Compared<X01Statistics> ann, bob;
        ann.name = u"Ann"_s;
        bob.name = u"Bob"_s;
        // Five matches, of which the one before the first day and the one after the last fall
        // away. The three left give Ann 3 games and 3 * 2 = 6 legs; an error at either end of the
        // period would change both numbers.
        ann.days = {{first.addDays(-1), {figures}},
                    {first, {figures, figures}},
                    {last, {figures}},
                    {last.addDays(1), {figures}}};
        // Built by hiding three whole groups and then taking two metrics out again, so a metric
        // added to one of them later is hidden here too. No metric of the score group is left, and
        // so its lines are gone.
        QSet<M> hidden;
        for (const StatsGroup group : {StatsGroup::score, StatsGroup::checkout, StatsGroup::wins}) {
            for (const M metric : x01MetricsOfGroup(group))
                hidden.insert(metric);
        }
        hidden -= {M::checkoutSuccess, M::legsWon};
        // Bob has no days at all and still appears with zeros, so that both stand side by side in
        // each group.
        QCOMPARE(written(x01AggregatedReport({ann, bob}, 501, {first, last}, hidden, texts)),
                 uR"(X01 Aggregated Statistics
501 pts | 2026-12-01 - 2026-12-31
Overview, Ann: Average 66.66, Checkout success rate 33.33 %, Darts/leg avg 21.50, Games played 3
Overview, Bob: Average 0, Checkout success rate 0 %, Darts/leg avg 0, Games played 0
Checkout, Ann: Checkout success rate 33.33 %
Checkout, Bob: Checkout success rate 0 %
Wins, Ann: Legs 6
Wins, Bob: Legs 0)"_s);
    }
};

QTEST_GUILESS_MAIN(TestDocuments)
#include "test_documents.moc"
