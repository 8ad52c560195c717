/*
 * Checks the figures of the comparison cards: which days a preset covers, which matches fall into
 * a range, and how the matches of several days are put together into one line. Each person is a
 * Compared record with matches by day; comparisonCards() turns these into cards, and written()
 * turns a card into plain strings to compare. Days are fixed and passed in, so the results don't
 * depend on the clock.
 */
#include "screens/statistics/compared_days.h"
#include "screens/statistics/comparison_cards.h"
#include "screens/statistics/series_colors.h"
#include "tests/screens/statistics/written_card.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

// The range includes both of its ends. The thirteenth is the first day outside it, and matches put
// there must not show up in a result.
const QDate tenth(2024, 5, 10), twelfth(2024, 5, 12), thirteenth(2024, 5, 13);
const DayRange days{tenth, twelfth};

// Nine darts are three rounds, so the points are three times the average: 45 gives 135. The points
// and the stated average have to agree, whichever of them is used.
X01Statistics averageOf(double average)
{
    return {.pointsScored = int(average * 3), .dartsThrown = 9, .roundScore = {.avg = average}};
}

} // namespace

class TestComparison : public QObject
{
    Q_OBJECT

    const L10n texts{u"en"};

private Q_SLOTS:
    void presets_data()
    {
        QTest::addColumn<DateRangeType>("type");
        QTest::addColumn<QDate>("today");
        QTest::addColumn<DayRange>("days");
        using enum DateRangeType;
        const QDate wednesday(2024, 5, 15);
        const auto from = [](int year, int month, int day) { return QDate(year, month, day); };
        // Ranges that begin with "this" end today and not with the week, month or year. 15 May
        // 2024 was a Wednesday, so the week runs from Monday the 13th to the 15th.
        QTest::newRow("this week")
            << thisWeek << wednesday << DayRange{from(2024, 5, 13), wednesday};
        QTest::newRow("this month")
            << thisMonth << wednesday << DayRange{from(2024, 5, 1), wednesday};
        QTest::newRow("this year")
            << thisYear << wednesday << DayRange{from(2024, 1, 1), wednesday};
        // Ranges that begin with "last" cover the whole period, here Monday to Sunday, wherever
        // today falls in its own week.
        QTest::newRow("last week")
            << lastWeek << wednesday << DayRange{from(2024, 5, 6), from(2024, 5, 12)};
        QTest::newRow("last month")
            << lastMonth << wednesday << DayRange{from(2024, 4, 1), from(2024, 4, 30)};
        QTest::newRow("last year")
            << lastYear << wednesday << DayRange{from(2023, 1, 1), from(2023, 12, 31)};
        // Weeks begin on Monday, so on a Monday the range is a single day.
        QTest::newRow("a week on its Monday")
            << thisWeek << from(2024, 5, 13) << DayRange{from(2024, 5, 13), from(2024, 5, 13)};
        // A Sunday closes the week that began six days earlier; counting from Sunday would give
        // one day only.
        QTest::newRow("a week on its Sunday")
            << thisWeek << from(2024, 5, 12) << DayRange{from(2024, 5, 6), from(2024, 5, 12)};
        // Subtracting one from the month alone would lead to month 0, so the year has to go back
        // as well.
        QTest::newRow("the month before January")
            << lastMonth << from(2024, 1, 31) << DayRange{from(2023, 12, 1), from(2023, 12, 31)};
        // February has no 31st, so the same day a month earlier doesn't exist. The range must
        // still end on the 29th, as 2024 is a leap year.
        QTest::newRow("a shorter month before")
            << lastMonth << from(2024, 3, 31) << DayRange{from(2024, 2, 1), from(2024, 2, 29)};
        // Summer time began on Sunday, 31 March, and ended on Sunday, 27 October.
        QTest::newRow("a week with 167 hours")
            << lastWeek << from(2024, 4, 1) << DayRange{from(2024, 3, 25), from(2024, 3, 31)};
        // With an hour more or less, steps of 24 hours could land on the wrong date; the ranges
        // have to be counted in days.
        QTest::newRow("a week with 169 hours")
            << thisWeek << from(2024, 10, 27) << DayRange{from(2024, 10, 21), from(2024, 10, 27)};
    }
    void presets()
    {
        QFETCH(const DateRangeType, type);
        QFETCH(const QDate, today);
        QFETCH(const DayRange, days);
        QCOMPARE(presetDateRange(type, today), days);
    }

    void daysInRange()
    {
        // The tenth has two matches, the other days one each, so both the days and the matches
        // within a day can be counted.
        const Compared<AtcStatistics> ann{
            .days = {{tenth, {{}, {}}}, {twelfth, {{}}}, {thirteenth, {{}}}}};
        QCOMPARE(dayEntriesInRange(ann, days).keys(), QList({tenth, twelfth}));
        QCOMPARE(dayEntriesInRange(ann, {tenth, tenth}).value(tenth).size(), 2);
        // A day without matches has no entry at all, not an entry with an empty list.
        QVERIFY(dayEntriesInRange(ann, {tenth.addDays(1), tenth.addDays(1)}).isEmpty());
    }

    void x01Figures()
    {
        // The two matches differ in length, which shows how averages are combined: 600 and 450
        // points with 45 darts are 1050 over 15 rounds, or 70. The mean of 60 and 90 would be 75.
        const X01Statistics first{.rounds = 10,
                                  .pointsScored = 600,
                                  .dartsThrown = 30,
                                  .legsWon = 1,
                                  .matchesWon = 1,
                                  .roundScore = {.min = 20, .avg = 60, .max = 140},
                                  .dartsPerLeg = {.min = 18, .avg = 18, .max = 18},
                                  .hitAttempts = {.hit = 1, .attempts = 2},
                                  .scoreIntervals = {.s140_179 = 1}};
        const X01Statistics second{.rounds = 5,
                                   .pointsScored = 450,
                                   .dartsThrown = 15,
                                   .legsWon = 1,
                                   .roundScore = {.min = 45, .avg = 90, .max = 180},
                                   .dartsPerLeg = {.min = 15, .avg = 15, .max = 15},
                                   .hitAttempts = {.hit = 1, .attempts = 4},
                                   .scoreIntervals = {.s180 = 1}};
        // The second match is there again on the thirteenth. If it were counted, three games would
        // be shown instead of two.
        const QList<Compared<X01Statistics>> people{
            {.days = {{tenth, {first}}, {twelfth, {second}}, {thirteenth, {second}}}}};
        using M = X01StatMetric;
        // Darts per leg are (18 + 15) / 2 = 16.50, and the checkouts 2 of 6. The best value is the
        // lowest for darts per leg but the highest for the round score. Hidden metrics leave no
        // line behind.
        const struct {
            StatsGroup group;
            QSet<M> hidden;
            QStringList card;
        } cases[] = {
            {StatsGroup::overview,
             {},
             {u"Darts/leg 16.50 (Best: 15), *Round score 70 (Best: 180), "
              "Checkout success 33.33% (2/6)"_s,
              u"Games played 2"_s}},
            {StatsGroup::score,
             {M::scoreIntervals, M::oneDartScore, M::first9dartsAvg},
             {u"Round score: Min 20, *Avg 70, Max 180"_s}},
            {StatsGroup::wins,
             {M::breakOfThrow, M::holdOfThrow},
             {u"Legs 2"_s, u"Sets 0"_s, u"Matches 1"_s}},
        };
        for (const auto &[group, hidden, card] : cases) {
            const auto cards = comparisonCards(people, {days, group, hidden}, true, texts);
            QCOMPARE(written(cards.first().content), card);
        }
        // A range without matches yields the same lines with zeros. The best values and the count
        // of attempts are left out, as there is nothing to take them from.
        const DayRange noDays{thirteenth.addDays(1), thirteenth.addDays(9)};
        const auto cards = comparisonCards(people, {noDays}, true, texts);
        QCOMPARE(written(cards.first().content),
                 QStringList(
                     {u"Darts/leg 0, *Round score 0, Checkout success 0%"_s, u"Games played 0"_s}));
    }

    void cricketFigures()
    {
        // Two singles and a treble make 2 + 3 = 5 marks with three darts.
        const CricketTargetNumber twenties{
            .score = 40, .darts = 3, .total = 5, .singles = 2, .trebles = 1};
        const CricketStatistics match{.rounds = 1,
                                      .legsWon = 1,
                                      .singlesDoublesTreblesTotal = twenties,
                                      .singlesDoublesTrebles = {{20, twenties}}};
        // The same match twice on one day doubles the counts, while the marks per round stay at 10
        // / 2 = 5. The second person has no days at all.
        const QList<Compared<CricketStatistics>> people{{.days = {{tenth, {match, match}}}}, {}};
        const auto cards = [&](StatsGroup group) {
            return comparisonCards(people, {days, group}, true, texts);
        };
        QCOMPARE(written(cards(StatsGroup::overview)[0].content),
                 QStringList({u"Marks 10, *MPR 5, Rounds 2 (6 darts)"_s}));
        // The columns are singles, doubles, trebles, marks, darts and points, so two matches give
        // 4 0 2 10 6 80. The lines by number have the number in front.
        QCOMPARE(written(cards(StatsGroup::score)[0].content),
                 QStringList({u"Games played 2, Rounds 2, MPR 5"_s, u"Total 4 0 2 10 6 80"_s,
                              u"20 4 0 2 10 6 80"_s, u"0 0 0 0 0 0 0"_s}));
        QCOMPARE(written(cards(StatsGroup::wins)[0].content),
                 QStringList({u"Legs 2"_s, u"Sets 0"_s, u"Matches 0"_s}));
        // Somebody without a match has the same lines.
        QCOMPARE(written(cards(StatsGroup::overview)[1].content),
                 QStringList({u"Marks 0, *MPR -, Rounds 0"_s}));
        // The line for 20 is there although this person never threw at it, so the cards can be
        // read side by side. Without rounds there is nothing to divide by, and a dash stands for
        // the average.
        QCOMPARE(written(cards(StatsGroup::score)[1].content),
                 QStringList({u"Games played 0, Rounds 0, MPR -"_s, u"Total 0 0 0 0 0 0"_s,
                              u"20 0 0 0 0 0 0"_s, u"0 0 0 0 0 0 0"_s}));
    }

    void clockFigures()
    {
        // Hits aren't given but follow from darts and rate: 20 at 50% and 40 at 25% are 10 each,
        // 20 in all. The combined rate is the mean of the two, 37.50%, and not 20 out of 60.
        const AtcStatistics first{.rounds = 7, .matchesWon = 1, .dartsThrown = 20, .hitRate = 50};
        const AtcStatistics second{.rounds = 14, .legsWon = 2, .dartsThrown = 40, .hitRate = 25};
        const QList<Compared<AtcStatistics>> people{
            {.days = {{tenth, {first}}, {twelfth, {second}}}}};
        const std::pair<StatsGroup, QStringList> cases[] = {
            {StatsGroup::overview, {u"Darts 60, *Hit Rate 37.50%, Hits 20"_s}},
            {StatsGroup::score,
             {u"Games played 2"_s, u"Rounds 21"_s, u"Darts 60"_s, u"Hits 20"_s,
              u"Hit Rate 37.50%"_s}},
            {StatsGroup::wins, {u"Matches 1"_s, u"Legs 2"_s, u"Sets 0"_s}},
        };
        for (const auto &[group, card] : cases) {
            const auto cards = comparisonCards(people, {days, group}, true, texts);
            QCOMPARE(written(cards.first().content), card);
        }
    }

    /// Whatever the order, everybody keeps the colour of their line in the charts.
    void theBestAverageComesFirst()
    {
        // The name serves as the uid too, and everybody gets the same colour, so different colours
        // on the cards can only come from seriesColors().
        const auto person = [](const QString &name, const QList<X01Statistics> &matches) {
            return Compared<X01Statistics>{
                .uid = name, .name = name, .color = 0xff2196f3, .days = {{tenth, matches}}};
        };
        // Cem has 60 and Bob 45, so Cem goes first. Ann and Dee have no matches; they come last
        // and keep their order between them.
        const QList<Compared<X01Statistics>> people{
            person(u"Ann"_s, {}), person(u"Bob"_s, {averageOf(45)}),
            person(u"Cem"_s, {averageOf(60)}), person(u"Dee"_s, {})};
        const auto cards = comparisonCards(people, {days}, true, texts);
        QStringList names;
        for (const StatsCardView &card : cards)
            names.append(card.title);
        QCOMPARE(names, QStringList({u"Cem"_s, u"Bob"_s, u"Ann"_s, u"Dee"_s}));
        // Four equal colours go in, in the order of the people and not of the cards. Cem was third
        // and Ann first, so the first card has colour 2 and the third has colour 0.
        const QList<QColor> colors = seriesColors(QList<QColor>(4, QColor(0xff2196f3)), true);
        QCOMPARE(cards[0].color, colors[2]);
        QCOMPARE(cards[2].color, colors[0]);
    }
};

// The cards are compared as plain data, so no window system is needed to run this.
QTEST_GUILESS_MAIN(TestComparison)
#include "test_comparison.moc"
