/*
 * Checks how the statistics of compared people become charts, first as plain data and then on
 * screen. A fixed evening of two matches is wrapped as one person's days, comparisonChart turns
 * them into a Chart, and the chart is flattened to short strings that are compared with the
 * expected ones. The last test loads the QML component in a window and drives it with clicks,
 * keys, a drag and two fingers, reading the result back from the ChartItem. Its steps build on
 * each other: the choice and the zoom left by one are where the next begins.
 */
#include "screens/statistics/comparison_charts.h"
#include "tests/shell/app_window.h"
#include "ui/chart/chart_item.h"

#include <QQmlComponent>
#include <QQmlContext>
#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

const QDate first(2026, 12, 1);

/// "Ann 0:2.5 3:4", for each line.
QStringList written(const Chart &chart)
{
    // A series without points still gives its name, so a chart with nothing to draw reads "Ann",
    // while a missing series makes the list shorter.
    QStringList lines;
    for (const ChartSeries &series : chart.series) {
        QString line = series.name;
        for (const QPointF &point : series.points)
            line += u" %1:%2"_s.arg(point.x()).arg(point.y());
        lines.append(line);
    }
    return lines;
}

// The type has to be named at the call, since nothing can be deduced from braced days. It also
// decides which alternative AnyCompared holds, and so which charts there are.
template <class Statistics>
AnyCompared annWith(const QMap<QDate, QList<Statistics>> &days)
{
    return QList<Compared<Statistics>>{{.name = u"Ann"_s, .days = days}};
}

// The matches differ in legs won, 2 against 1, so that a weighted mean can be told from a plain
// one. Fields left out keep their defaults: the second match adds no set, match or break.
QList<X01Statistics> evening()
{
    return {{.pointsScored = 600,
             .dartsThrown = 30,
             .legsWon = 2,
             .setsWon = 1,
             .matchesWon = 1,
             .breakOfThrow = 1,
             .holdOfThrow = 1,
             .roundScore = {.min = 26, .avg = 60, .max = 140},
             .first9dartsAvg = 70,
             .dartsPerLeg = {.min = 15, .avg = 15, .max = 15},
             .checkout = {.min = 40, .avg = 50, .max = 60},
             .hitAttempts = {.hit = 2, .attempts = 5},
             .scoreIntervals = {.s1_29 = 1, .s100_139 = 2},
             .checkoutIntervals = {.c40_69 = 2}},
            {.pointsScored = 400,
             .dartsThrown = 30,
             .legsWon = 1,
             .holdOfThrow = 1,
             .roundScore = {.min = 11, .avg = 40, .max = 100},
             .first9dartsAvg = 50,
             .dartsPerLeg = {.min = 30, .avg = 30, .max = 30},
             .checkout = {.min = 8, .avg = 8, .max = 8},
             .hitAttempts = {.hit = 1, .attempts = 4},
             .scoreIntervals = {.s0 = 3, .s100_139 = 1},
             .checkoutIntervals = {.c39 = 1}}};
}

// Searches depth first, the item itself before its children, and gives null if no chart has the
// title. The title includes the chosen kind, such as "(Highest)".
ChartItem *chartIn(QQuickItem *item, const QString &title)
{
    if (auto *chart = qobject_cast<ChartItem *>(item); chart && chart->chart().title == title)
        return chart;
    for (QQuickItem *child : item->childItems()) {
        if (ChartItem *chart = chartIn(child, title))
            return chart;
    }
    return nullptr;
}

} // namespace

class TestComparisonCharts : public QObject
{
    Q_OBJECT

    const L10n texts{u"en"};
    // Place 0 is the 1st, so place 27 is the 28th.
    const DayRange december{first, QDate(2026, 12, 31)};

private Q_SLOTS:
    /// Of an evening with two matches.
    void allCharts()
    {
        const CricketStatistics cricket{.rounds = 9, .legsWon = 2, .setsWon = 1, .matchesWon = 1};
        // The mean of 40 and 61 is 50.5. Sets and matches are left out, and their charts still get
        // a point at 0.
        const auto clock = [](double hitRate) {
            return AtcStatistics{.rounds = 8, .legsWon = 1, .dartsThrown = 24, .hitRate = hitRate};
        };
        // The expected charts stand in the order of the index that comparisonChart takes. Two
        // averages are weighted 2 to 1, like the legs won: darts per leg (15 * 2 + 30) / 3 = 20,
        // checkout (50 * 2 + 8) / 3 = 36, where plain means would be 22.5 and 29. The first 9
        // darts are a plain mean, (70 + 50) / 2 = 60.
        const struct {
            AnyCompared people;
            QList<std::pair<QString, QStringList>> charts;
        } games[] = {
            {annWith<X01Statistics>({{first, evening()}}),
             {{u"Games played"_s, {u"Ann 0:2"_s}},
              {u"First 9 darts average"_s, {u"Ann 0:60"_s}},
              {u"Round score (Average)"_s, {u"Ann 0:50"_s}},
              {u"Darts/leg (Average)"_s, {u"Ann 0:20"_s}},
              {u"Score intervals"_s, {u"Ann 0:3 1:1 2:0 3:0 4:3 5:0 6:0"_s}},
              {u"Checkout (Average)"_s, {u"Ann 0:36"_s}},
              {u"Hit/Attempts"_s, {u"Ann-hits 0:3"_s, u"Ann-attempts 0:9"_s}},
              {u"Checkout intervals"_s, {u"Ann 0:1 1:2 2:0 3:0 4:0 5:0"_s}},
              {u"Legs"_s, {u"Ann 0:3"_s}},
              {u"Sets"_s, {u"Ann 0:1"_s}},
              {u"Matches"_s, {u"Ann 0:1"_s}},
              {u"Break of throw"_s, {u"Ann 0:1"_s}},
              {u"Hold of throw"_s, {u"Ann 0:2"_s}}}},
            {annWith<CricketStatistics>({{first, {cricket, cricket}}}),
             {{u"ROUNDS"_s, {u"Ann 0:18"_s}},
              {u"LEGSWON"_s, {u"Ann 0:4"_s}},
              {u"SETSWON"_s, {u"Ann 0:2"_s}},
              {u"MATCHESWON"_s, {u"Ann 0:2"_s}}}},
            {annWith<AtcStatistics>({{first, {clock(40), clock(61)}}}),
             {{u"HIT RATE (%)"_s, {u"Ann 0:50.5"_s}},
              {u"ROUNDS"_s, {u"Ann 0:16"_s}},
              {u"DARTS THROWN"_s, {u"Ann 0:48"_s}},
              {u"LEGS WON"_s, {u"Ann 0:2"_s}},
              {u"SETS WON"_s, {u"Ann 0:0"_s}},
              {u"MATCHES WON"_s, {u"Ann 0:0"_s}}}},
        };
        for (const auto &[people, charts] : games) {
            // The loop below sees only the expected charts, so one too many would go unnoticed
            // without this.
            QCOMPARE(chartOutlines(people, texts).size(), charts.size());
            for (qsizetype i = 0; i < charts.size(); ++i) {
                const Chart chart = comparisonChart({people, december}, i, texts);
                QCOMPARE(chart.title, charts[i].first);
                QCOMPARE(written(chart), charts[i].second);
            }
        }
        // The extremes are taken over both matches: the lowest round score of 26 and 11 is 11, the
        // highest checkout of 60 and 8 is 60.
        const AnyCompared &x01 = games[0].people;
        QCOMPARE(written(comparisonChart({x01, december, MinAvgMaxType::min}, 2, texts)),
                 QStringList(u"Ann 0:11"_s));
        QCOMPARE(written(comparisonChart({x01, december, MinAvgMaxType::max}, 5, texts)),
                 QStringList(u"Ann 0:60"_s));
        // The names label the places of an interval chart: the 3 at place 4 above belongs to
        // "100-139".
        QCOMPARE(comparisonChart({x01, december}, 4, texts).names.join(u' '),
                 u"0 1-29 30-59 60-99 100-139 140-179 180");
        QCOMPARE(comparisonChart({x01, december}, 7, texts).names.join(u' '),
                 u"2-39 40-69 70-99 100-129 130-169 170");
    }

    /// Ann plays on the 1st, the 3rd and the 5th, without a finish on the 3rd.
    void days()
    {
        // The inner braces on the 3rd are one match with default figures, not a day without
        // matches, so it counts as a game.
        const AnyCompared people = annWith<X01Statistics>(
            {{first, evening()}, {first.addDays(2), {{}}}, {first.addDays(4), evening()}});
        // These are the indexes of the x01 charts in allCharts; checkout follows scores as 5.
        enum { games, first9darts, scores = 4, checkout, legs = 8 };
        const struct {
            int from, to; // of December
            int chart;
            QString points;
        } cases[] = {
            {1, 5, games, u" 0:2 2:1 4:2"_s},      // both ends belong to it
            {2, 4, games, u" 1:1"_s},              // places count from the range's first day
            {6, 9, games, {}},                     // nothing there
            {3, 3, games, u" 0:1"_s},              // a single day
            {2, 2, games, {}},                     // on which nobody played
            {1, 5, first9darts, u" 0:60 4:60"_s},  // an absent average gives no point
            {1, 5, checkout, u" 0:36 2:0 4:36"_s}, // an absent checkout is 0
            {2, 2, checkout, u" 0:0"_s},           // as is that of a single day without a match
            {1, 5, scores, u" 0:6 1:2 2:0 3:0 4:6 5:0 6:0"_s}, // the days' sum
        };
        for (const auto &[from, to, chart, points] : cases) {
            const DayRange range{QDate(2026, 12, from), QDate(2026, 12, to)};
            QCOMPARE(written(comparisonChart({people, range}, chart, texts)),
                     QStringList(u"Ann"_s + points));
        }
    }

    void byHand()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        window.resize(1280, 720);
        QQmlComponent component(window.engine());
        component.setData("import QtQuick\nimport Tarnwick.Screens\n"
                          "ComparisonCharts { anchors.fill: parent }",
                          {});
        const auto people = annWith<X01Statistics>(
            {{first, evening()}, {first.addDays(2), evening()}, {first.addDays(27), evening()}});
        // The parent given here is only the visual one, so the object belongs to the caller.
        // Declared after the component and the window, it is destroyed before them.
        const std::unique_ptr<QObject> charts(component.createWithInitialProperties(
            {{u"parent"_s, QVariant::fromValue(window.rootObject())},
             {u"people"_s, QVariant::fromValue(people)},
             {u"days"_s, QVariant::fromValue(december)}}));
        QVERIFY2(charts, qPrintable(component.errorString()));
        const auto titles = [&] {
            QVariant chosen;
            QMetaObject::invokeMethod(charts.get(), "chosenCharts", Q_RETURN_ARG(QVariant, chosen));
            QStringList titles;
            for (const QVariant &chart : chosen.toList())
                titles.append(chart.value<Chart>().title);
            return titles;
        };
        QVERIFY(titles().isEmpty());

        // Legs is clicked first but listed last: the order is that of the charts, not of the
        // clicks.
        window.click({u"Legs"_s, u"Round score"_s, u"Highest"_s});
        QCOMPARE(titles(), QStringList({u"Round score (Highest)"_s, u"Legs"_s}));
        QTest::qWait(300); // they unfold

        const ChartItem &chart = *chartIn(window.contentItem(), u"Round score (Highest)"_s);
        // Worked out anew at each call, from the size the chart has at that moment.
        const auto at = [&](double share) {
            return chart.mapToScene({chart.width() * share, chart.height() * 0.6}).toPoint();
        };
        const auto click = [&](double share) {
            QTest::mouseClick(&window, Qt::LeftButton, {}, at(share));
        };
        // Matches lie at places 0, 2 and 27 only. A click at a fifth of the width takes 2, the
        // right arrow skips the empty days to 27, and a click on the chosen day clears it.
        click(0.9);
        QCOMPARE(chart.chosen(), 27);
        click(0.2);
        QCOMPARE(chart.chosen(), 2);
        window.press({Qt::Key_Right});
        QCOMPARE(chart.chosen(), 27);
        click(0.9);
        QVERIFY(!chart.chosen());

        const ChartWindow whole = chart.window();
        window.press({Qt::Key_Plus});
        const ChartWindow nearer = chart.window();
        QVERIFY(nearer.first > whole.first && nearer.last < whole.last);
        // Dragging to the right brings earlier days into view. The length of the window stays, and
        // the release must not count as a click that chooses a day.
        QTest::mousePress(&window, Qt::LeftButton, {}, at(0.5));
        for (const double share : {0.55, 0.6, 0.7})
            QTest::mouseMove(&window, at(share));
        QTest::mouseRelease(&window, Qt::LeftButton, {}, at(0.7));
        QVERIFY(chart.window().first < nearer.first && !chart.chosen());
        QCOMPARE(chart.window().length(), nearer.length());
        // Zooming out ends at the whole range, although the drag had moved the window in between.
        window.press({Qt::Key_Minus});
        QCOMPARE(chart.window(), whole);

        const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
        QTest::touchEvent(&window, screen.get()).press(0, at(0.45)).press(1, at(0.55));
        // The fingers part evenly around the middle, up to 0.2 and 0.8, where they are released. A
        // shorter window means that the chart has zoomed in.
        for (const double way : {0.1, 0.15, 0.2, 0.3}) {
            QTest::touchEvent(&window, screen.get()).move(0, at(0.5 - way)).move(1, at(0.5 + way));
            QTest::qWait(20); // a frame takes only the last one
        }
        QTest::touchEvent(&window, screen.get()).release(0, at(0.2)).release(1, at(0.8));
        QVERIFY(chart.window().length() < whole.length() && !chart.chosen());

        window.click({u"Legs"_s});
        QCOMPARE(titles(), QStringList(u"Round score (Highest)"_s));
        // 13 is the number of x01 charts in allCharts.
        charts->setProperty("allOpen", true);
        QCOMPARE(titles().size(), 13);
        charts->setProperty("allOpen", false);
        QVERIFY(titles().isEmpty());
    }
};

QTEST_MAIN(TestComparisonCharts)
#include "test_comparison_charts.moc"
