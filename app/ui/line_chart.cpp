/*
 * Draws a chart of several lines over named columns, with a figure beside each point.
 * paintLineChart turns away a chart without lines or columns and lets a short-lived Painting do
 * the work: its constructor divides the box into head and plot, with chartRange for the scale,
 * then paint draws head, grid, lines and last the figures, over everything else. Each line needs
 * an entry for each column, an empty one where there is no value, since figures are looked up by
 * column. LineChartItem makes it an item for QML.
 */
#include "ui/line_chart.h"

#include "ui/theme.h"

#include <QFontMetricsF>
#include <QPainter>

#include <algorithm>
#include <cmath>

namespace tarnwick
{

namespace
{

/// A value in its column, with the place of its figure.
struct Point {
    qsizetype line;
    QPointF at;
    QString text;
    QRectF figure = {};
};

/// Texts, points and lines in the sizes of a 720 high window, and where everything stands.
class Painting
{
public:
    // Keeps references, so painter, chart and style must outlive the object.
    Painting(QPainter &painter, const QRectF &box, const LineChart &chart, const ChartStyle &style)
        : m_painter(painter)
        , m_chart(chart)
        , m_style(style)
        , m_range(chartRange(chart))
    {
        const qreal unit = style.scale;
        const qreal left =
            QFontMetricsF(font(18)).horizontalAdvance(QString::number(m_range.second));
        m_head = QRectF(box.left(), box.top(), box.width(), 34 * unit);
        // The head is 34 units high and the plot starts at 66; the 32 between are for figures
        // above the highest points. The 34 below hold the column names.
        m_plot = box.adjusted(left + 16 * unit, 66 * unit, 0, -34 * unit);
    }

    void paint()
    {
        m_painter.setRenderHint(QPainter::Antialiasing);
        paintHead();
        paintGrid();
        for (qsizetype i = 0; i < m_chart.lines.size(); ++i)
            paintLine(i);
        for (qsizetype column = 0; column < m_chart.columns.size(); ++column)
            paintFigures(column);
    }

private:
    QFont font(int size, QFont::Weight weight = QFont::Normal) const
    {
        QFont font = m_style.font;
        font.setPixelSize(qMax(1, qRound(size * m_style.scale)));
        font.setWeight(weight);
        return font;
    }

    QPointF place(qsizetype column, double value) const
    {
        const auto [least, most] = m_range;
        // Points stand in the middle of their column's share: 4 columns on 400 pixels put them at
        // 50, 150, 250 and 350. Neither divisor is zero, as paintLineChart wants a column and
        // chartRange spans at least 10.
        return {m_plot.left() + m_plot.width() * (column + 0.5) / m_chart.columns.size(),
                m_plot.bottom() - m_plot.height() * (value - least) / (most - least)};
    }

    /// The names from the right, as far as they fit beside the title, which is cut before them.
    void paintHead()
    {
        const qreal unit = m_style.scale;
        const QFont names = font(22, QFont::Bold);
        const QFontMetricsF metrics(names);
        const qreal dot = 16 * unit, gap = 10 * unit, space = 28 * unit;
        // The names share 70% of the head evenly: at scale 1, two lines in 1000 pixels get 350
        // each, less 54 for dot and gaps, so 296 for the text. With many lines this can fall below
        // zero, hence the minimum of three dots below.
        const qreal most = m_head.width() * 0.7 / m_chart.lines.size() - dot - gap - space;
        qreal right = m_head.right();
        m_painter.setFont(names);
        // Backwards from the right edge, so the names read in the order of the lines.
        for (qsizetype i = m_chart.lines.size() - 1; i >= 0; --i) {
            const LineSeries &line = m_chart.lines[i];
            const QString name = metrics.elidedText(line.name, Qt::ElideRight, qMax(most, 3 * dot));
            const qreal width = metrics.horizontalAdvance(name);
            m_painter.setPen(m_style.text);
            m_painter.drawText(QRectF(right - width, m_head.top(), width + 1, m_head.height()),
                               Qt::AlignVCenter | Qt::AlignLeft, name);
            right -= width + gap + dot;
            m_painter.setPen(Qt::NoPen);
            m_painter.setBrush(line.color);
            m_painter.drawEllipse(QRectF(right, m_head.center().y() - dot / 2, dot, dot));
            right -= space;
        }
        const QFont titleFont = font(26, QFont::Bold);
        m_painter.setFont(titleFont);
        m_painter.setPen(m_style.text);
        const QRectF room(m_head.left(), m_head.top(), right - m_head.left(), m_head.height());
        m_painter.drawText(
            room, Qt::AlignVCenter | Qt::AlignLeft,
            QFontMetricsF(titleFont).elidedText(m_chart.title, Qt::ElideRight, room.width()));
    }

    void paintGrid()
    {
        const qreal unit = m_style.scale;
        const auto [least, most] = m_range;
        // Grows in tens to keep to nine lines at most: a range of 80 gives steps of 10, one of 90
        // steps of 20.
        const int step = 10 * int(std::ceil((most - least) / 80.0));
        m_painter.setFont(font(18));
        for (int value = least; value <= most; value += step) {
            const qreal y = std::round(place(0, value).y());
            m_painter.setPen(QPen(faded(m_style.text, 0.13F), qMax(0.5, unit)));
            m_painter.drawLine(QPointF(m_plot.left(), y), QPointF(m_plot.right(), y));
            m_painter.setPen(m_style.mutedText);
            m_painter.drawText(
                QRectF(m_plot.left() - 100 * unit, y - 20 * unit, 86 * unit, 40 * unit),
                Qt::AlignRight | Qt::AlignVCenter, QString::number(value));
        }
        // The names use the font and the muted pen left by the loop above, which runs at least
        // once.
        for (qsizetype column = 0; column < m_chart.columns.size(); ++column) {
            const QPointF at(place(column, least).x(), m_plot.bottom() + 22 * unit);
            m_painter.drawText(QRectF(at - QPointF(100, 20) * unit, QSizeF(200, 40) * unit),
                               Qt::AlignCenter, m_chart.columns[column]);
        }
    }

    /// Two neighbours are joined; a column without a value leaves a gap.
    void paintLine(qsizetype index)
    {
        const qreal unit = m_style.scale;
        const LineSeries &line = m_chart.lines[index];
        m_painter.setPen(QPen(line.color, 3.5 * unit, Qt::SolidLine, Qt::RoundCap));
        for (qsizetype column = 1; column < line.values.size(); ++column) {
            if (line.values[column - 1] && line.values[column])
                m_painter.drawLine(place(column - 1, *line.values[column - 1]),
                                   place(column, *line.values[column]));
        }
        // The dots come after the strokes, with a rim in the ground's colour to set them off. A
        // value without neighbours shows as a dot alone.
        m_painter.setPen(QPen(m_style.ground, 3 * unit));
        m_painter.setBrush(line.color);
        for (qsizetype column = 0; column < line.values.size(); ++column) {
            if (line.values[column])
                m_painter.drawEllipse(place(column, *line.values[column]), 8 * unit, 8 * unit);
        }
    }

    /// How much of the figure's height lines cross in its column.
    qreal crossed(const QRectF &figure, qsizetype column) const
    {
        qreal sum = 0;
        for (const LineSeries &line : m_chart.lines) {
            if (!line.values[column])
                continue;
            const QPointF here = place(column, *line.values[column]);
            for (const qsizetype next : {column - 1, column + 1}) {
                if (next < 0 || next >= line.values.size() || !line.values[next])
                    continue;
                const QPointF there = place(next, *line.values[next]);
                const qreal share = figure.width() / 2 / std::abs(there.x() - here.x());
                const qreal end = here.y() + (there.y() - here.y()) * share;
                sum += qMax(0.0, qMin(figure.bottom(), qMax(here.y(), end)) -
                                     qMax(figure.top(), qMin(here.y(), end)));
            }
        }
        return sum;
    }

    /// What is wrong with this place for a figure: the less, the better.
    qreal faults(const QRectF &figure, const Point &own, const QList<Point> &all,
                 qsizetype column) const
    {
        const qreal dot = 9 * m_style.scale;
        // Costs count pixels: 1 for each of distance from the own point, 6 for each crossed by a
        // line, and below 50 for each over a dot and 100 for each over another figure.
        qreal sum = 6 * crossed(figure, column) + std::abs(figure.center().y() - own.at.y());
        sum += figure.center().y() > own.at.y() ? m_style.scale : 0; // above, if all else is equal
        // The limits keep figures out of the head and off the column names. Passing them costs as
        // much as 100 pixels of overlap with another figure.
        if (figure.top() < m_plot.top() - 32 * m_style.scale ||
            figure.bottom() > m_plot.bottom() + 10 * m_style.scale)
            sum += 1e4;
        for (const Point &other : all) {
            const QRectF point(other.at - QPointF(dot, dot), QSizeF(2 * dot, 2 * dot));
            sum += 50 * figure.intersected(point).height();
            // The own dot counts above too, but the own figure is left out, or it would weigh
            // against places near where it stands.
            if (other.line != own.line)
                sum += 100 * figure.intersected(other.figure).height();
        }
        return sum;
    }

    /// All figures of a column look for their places together.
    void paintFigures(qsizetype column)
    {
        const QFont figures = font(20, QFont::Bold);
        const QFontMetricsF metrics(figures);
        // Digits need only the height of capitals and a margin; the full line height would push
        // figures further apart.
        const qreal height = metrics.capHeight() + 6 * m_style.scale;
        QList<Point> points;
        for (qsizetype i = 0; i < m_chart.lines.size(); ++i) {
            if (const auto value = m_chart.lines[i].values[column])
                points.append({i, place(column, *value), QString::number(*value, 'f', 2)});
        }
        const auto figureAt = [&](const Point &point, qreal shift) {
            const qreal width = metrics.horizontalAdvance(point.text) + 4 * m_style.scale;
            return QRectF(point.at.x() - width / 2, point.at.y() + shift - height / 2, width,
                          height);
        };
        for (Point &point : points)
            point.figure = figureAt(point, -21 * m_style.scale);
        bool isSettled = false;
        // Each figure takes its cheapest place while the others stand still, which can change what
        // is best for them, so this repeats until none moves, for six rounds at most.
        for (int round = 0; round < 6 && !isSettled; ++round) {
            isSettled = true;
            for (Point &point : points) {
                qreal least = faults(point.figure, point, points, column);
                for (int shift = 20; shift <= 110; shift += 3) {
                    for (const int side : {-1, 1}) {
                        const QRectF figure = figureAt(point, side * shift * m_style.scale);
                        const qreal sum = faults(figure, point, points, column);
                        // Only a smaller sum moves a figure, so equally good places don't keep the
                        // rounds going.
                        if (sum < least) {
                            isSettled = false;
                            least = sum;
                            point.figure = figure;
                        }
                    }
                }
            }
        }
        m_painter.setFont(figures);
        for (const Point &point : points) {
            // A dark colour on dark ground has to be read too.
            m_painter.setPen(mixed(m_chart.lines[point.line].color, m_style.text, 0.35F));
            // Enlarged alike on all sides, the rectangle keeps its centre and has room for the
            // whole line of text, which is higher than the figure.
            m_painter.drawText(point.figure.adjusted(-20, -20, 20, 20), Qt::AlignCenter,
                               point.text);
        }
    }

    QPainter &m_painter;
    const LineChart &m_chart;
    const ChartStyle &m_style;
    const std::pair<int, int> m_range;
    QRectF m_head;
    QRectF m_plot;
};

} // namespace

std::pair<int, int> chartRange(const LineChart &chart)
{
    double least = INFINITY, most = -INFINITY;
    for (const LineSeries &line : chart.lines) {
        for (const auto &value : line.values) {
            // An empty entry gives back the bound itself and changes nothing; without any value
            // the bounds stay crossed, which the test below notices.
            least = std::min(least, value.value_or(least));
            most = std::max(most, value.value_or(most));
        }
    }
    if (least > most)
        return {0, 10};
    // Widened to tens: 43.2 to 67.5 gives 40 to 70. If all values are 50, both ends round to 50,
    // and the minimum span makes it 50 to 60.
    const int from = int(std::floor(least / 10)) * 10;
    return {from, std::max(from + 10, int(std::ceil(most / 10)) * 10)};
}

void paintLineChart(QPainter &painter, const QRectF &box, const LineChart &chart,
                    const ChartStyle &style)
{
    if (!chart.lines.isEmpty() && !chart.columns.isEmpty())
        Painting(painter, box, chart, style).paint();
}

LineChartItem::LineChartItem(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &LineChartItem::changed, this, [this] { update(); });
}

void LineChartItem::paint(QPainter *painter)
{
    paintLineChart(*painter, boundingRect(), m_chart,
                   {m_font, m_textColor, m_mutedColor, m_groundColor, m_textScale});
}

} // namespace tarnwick
