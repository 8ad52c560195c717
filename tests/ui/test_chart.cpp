/*
 * Checks how charts are laid out and drawn, mostly by rules and not by comparing pictures: axis
 * steps against a table, boxes of labels and figures for overlap and for staying inside, and a
 * single pixel for whether a line runs through. The tests share one box and one style, and chartOf
 * wraps points in a chart with one series. ChartFrame turns places and values into positions, and
 * both the label tests and the pixel test rely on it.
 */
#include "ui/chart/chart_figures.h"
#include "ui/chart/chart_painter.h"

#include <QImage>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

const QRectF box(0, 0, 550, 300);

ChartStyle style()
{
    return {.font = QFont(u"Roboto"_s),
            .text = Qt::white,
            .mutedText = Qt::gray,
            .ground = Qt::black,
            .sizes = touchedChart};
}

Chart chartOf(Chart::Kind kind, const QList<QPointF> &points, const DayRange &days = {})
{
    return {.kind = kind, .days = days, .language = u"en"_s, .series = {{.points = points}}};
}

} // namespace

class TestChart : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void values()
    {
        // Each axis reads first value, last value and step: 41.2 to 88 becomes 40 to 90 in tens.
        // No row has more than the five steps passed to valueAxis. Counts and columns start at
        // zero, averages near their least value, and equal values still get an axis with some
        // height.
        const struct {
            Chart::Kind kind;
            double least, most;
            ValueAxis axis;
        } cases[] = {
            {Chart::averages, 41.2, 88, {40, 90, 10}},
            {Chart::averages, 78, 85, {70, 90, 5}},
            {Chart::averages, 60, 60, {60, 70, 2}},
            {Chart::averages, 0, 167, {0, 200, 50}},
            {Chart::counts, 0, 0, {0, 1, 1}},
            {Chart::counts, 2, 5, {0, 5, 1}},
            {Chart::counts, 3, 22, {0, 25, 5}},
            {Chart::columns, 1, 30, {0, 40, 10}}, // with room for the figure above
        };
        for (const auto &[kind, least, most, axis] : cases)
            QCOMPARE(valueAxis(chartOf(kind, {{0, least}, {1, most}}), 5), axis);
    }

    /// None touches another, and the chosen day always has one.
    void dates_data()
    {
        QTest::addColumn<int>("length");
        QTest::addColumn<int>("least"); // of labels
        // The first std::pair fixes the element type, so the other rows can be plain braces.
        for (const auto &[length, least] :
             {std::pair(2, 2), {7, 7}, {30, 5}, {31, 5}, {59, 5}, {90, 5}, {365, 5}, {4000, 4}})
            QTest::newRow(qPrintable(QString::number(length))) << length << least;
    }
    void dates()
    {
        QFETCH(int, length);
        QFETCH(int, least);
        const QDate first(2026, 1, 1);
        // Both ends count as days, hence length - 1.
        const Chart chart = chartOf(Chart::counts, {}, {first, first.addDays(length - 1)});
        const ChartWindow whole = wholeOf(chart);
        // The second window doesn't start on a whole day for every length: with 31 days it is
        // {10.33, 27.9}.
        for (const ChartWindow window : {whole, ChartWindow{length / 3.0, length * 0.9}}) {
            const ChartFrame frame(box, chart, style(), window);
            for (const std::optional<int> chosen : {std::optional<int>(), {length / 2}}) {
                const auto labels = axisLabels(box, frame, chart, style(), chosen);
                // The least number is asked only of the whole chart without a chosen day. With one
                // chosen, its label has to come first in the list instead.
                if (window == whole && !chosen)
                    QVERIFY2(labels.size() >= least, qPrintable(QString::number(labels.size())));
                QVERIFY(!chosen || labels.first().place == chosen);
                for (const ChartLabel &label : labels) {
                    QVERIFY(box.contains(label.box));
                    // Labels are told apart by address, so two equal labels in the same place
                    // still fail.
                    for (const ChartLabel &other : labels)
                        QVERIFY(&label == &other || !label.box.intersects(other.box));
                }
            }
        }
    }

    void aSingleDayStandsInTheMiddle()
    {
        const QDate day(2026, 12, 1);
        const Chart chart = chartOf(Chart::counts, {{0, 3}}, {day, day});
        const ChartFrame frame(box, chart, style(), wholeOf(chart));
        // A single day has no width to spread points over, so x(0) has to be the centre.
        QCOMPARE(frame.x(0), frame.plot.center().x());
        const auto labels = axisLabels(box, frame, chart, style());
        QCOMPARE(labels.size(), 1);
        QCOMPARE(labels[0].text, u"1 Dec");
        QCOMPARE(labels[0].box.center().x(), frame.plot.center().x());
    }

    /// However many there are, and wherever their points lie.
    void figuresOfADay()
    {
        // The plot is 216 high and a figure 24, so nine fit above one another. Sixteen therefore
        // need more than one column, also near the left and right edges, where x is 60 and 530.
        const QRectF plot(40, 40, 500, 216);
        for (const qreal x : {60.0, 300.0, 530.0}) {
            for (const int count : {1, 2, 8, 16}) {
                for (const qreal y : {40.0, 150.0, 256.0}) {
                    QList<ChartFigure> figures;
                    // The points lie at most 2 apart in height, so the figures would cover each
                    // other if they stayed level with them.
                    for (int i = 0; i < count; ++i)
                        figures.append({i, {x, y - i % 3}, {}, {0, 0, 50, 24}});
                    placeBeside(figures, plot, 16);
                    for (const ChartFigure &figure : figures) {
                        // A figure may stand out by 12 at the top, half its height, which is what
                        // one centred on a point at the upper edge needs.
                        QVERIFY(plot.adjusted(0, -12, 0, 0).contains(figure.box));
                        QVERIFY(!figure.box.contains(figure.at));
                        for (const ChartFigure &other : figures)
                            QVERIFY(&figure == &other || !figure.box.intersects(other.box));
                    }
                }
            }
        }
    }

    /// Those of neighbouring days neither; what finds no place is left out.
    void figuresAtAllPoints()
    {
        // Days are 12 apart and figures 50 wide, so the 80 figures can't all find a place. The
        // bounds ask that some are left out, but not most of them.
        const QRectF plot(40, 40, 500, 216);
        QList<ChartFigure> figures;
        QList<QPolygonF> lines(2);
        for (int day = 0; day < 40; ++day) {
            for (const int person : {0, 1}) {
                const QPointF at(50 + 12 * day, 60 + (day * 37 + person * 50) % 180);
                figures.append({person, at, {}, {0, 0, 50, 20}});
                lines[person].append(at);
            }
        }
        const auto placed = placeAtPoints(figures, lines, plot, 1);
        QVERIFY(placed.size() > 20 && placed.size() < 80);
        for (const ChartFigure &figure : placed) {
            QVERIFY(figure.box.left() >= plot.left() && figure.box.right() <= plot.right());
            // Figures of the same day, and a figure with itself, are passed over by their equal x.
            // Those of different days may overlap by less than 1 in height.
            for (const ChartFigure &other : placed)
                QVERIFY(figure.at.x() == other.at.x() ||
                        figure.box.intersected(other.box).height() < 1);
        }
    }

    /// On paper, where nobody can tap a day.
    void figuresWhereTheyAreFree()
    {
        const QRectF room(0, 0, 400, 200);
        const auto placed = [&](const QList<QPointF> &points, const QList<QPolygonF> &lines) {
            QList<ChartFigure> figures;
            for (const QPointF &at : points)
                figures.append({figures.size(), at, {}, {0, 0, 50, 20}});
            // A figure that finds no place is missing from the result, so it adds no entry here.
            QList<int> sides; // by figure: -1 above its point, 1 below
            for (const ChartFigure &figure : placeWhereFree(figures, lines, room, 1))
                sides.append(figure.box.center().y() < figure.at.y() ? -1 : 1);
            return sides;
        };
        const QPolygonF level({{0, 80}, {400, 80}});
        // Above is tried first. A line at 80 blocks the figure above a point at 100, and one at
        // 120 blocks the place below as well. Of three points 10 apart, the first goes above, the
        // second below and the third finds no room.
        const struct {
            QList<QPointF> points;
            QList<QPolygonF> lines;
            QList<int> sides;
        } cases[] = {
            {{{100, 100}}, {}, {-1}},
            {{{100, 100}}, {level}, {1}},
            {{{100, 100}}, {level, level.translated(0, 40)}, {}},
            {{{100, 100}, {100, 125}}, {}, {-1, 1}},
            {{{100, 100}, {110, 100}, {120, 100}}, {}, {-1, 1}},
            {{{100, 20}}, {}, {1}}, // above, the room ends
        };
        for (const auto &[points, lines, sides] : cases)
            QCOMPARE(placed(points, lines), sides);
    }

    /// Between names, a missing value leaves a gap; a day without a match doesn't.
    void gaps()
    {
        Chart chart = chartOf(Chart::averages, {{0, 55}, {2, 55}}, {});
        chart.series[0].color = Qt::red;
        // Paints the chart and reads the pixel halfway between the two points, where a joining
        // line would pass. The frame is built from the same arguments as the painting, so both
        // agree on the position.
        const auto middle = [&] {
            QImage image(550, 300, QImage::Format_RGB32);
            image.fill(Qt::black);
            QPainter painter(&image);
            paintChart(painter, box, chart, style(), wholeOf(chart));
            const ChartFrame frame(box, chart, style(), wholeOf(chart));
            return image.pixelColor(frame.at({1, 55}).toPoint());
        };
        chart.names = {u"L1"_s, u"L2"_s, u"L3"_s};
        QVERIFY(middle() != QColor(Qt::red));
        chart.names = {};
        // The same points now stand for 1 and 3 December. The day between had no match, so the
        // line runs across it.
        chart.days = {QDate(2026, 12, 1), QDate(2026, 12, 3)};
        QCOMPARE(middle(), QColor(Qt::red));
    }
};

QTEST_MAIN(TestChart)
#include "test_chart.moc"
