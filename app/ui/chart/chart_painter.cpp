/*
 * Paints a chart, on a page or on paper. One Painting object serves one call: it works out the
 * frame first, then paints the head, the grid and the axis, then the lines or columns clipped to
 * the plot, and the figures on top. The order matters twice: what comes later covers what came
 * before, and the painted lines are kept for placing the figures around them. Paper differs by its
 * style, which brings colours and markers from a table of its own and another way to place
 * figures.
 */
#include "ui/chart/chart_painter.h"

#include "statistics/numbers.h"
#include "ui/chart/chart_figures.h"
#include "ui/theme.h"

#include <QFontMetricsF>
#include <QPainterPath>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace tarnwick
{

namespace
{

/// A polygon, or a star where the corners between lie further in. Without corners it is a circle.
struct Marker {
    int corners;
    // A share of the outer radius. Sides are straight at the cosine of 180 degrees divided by the
    // corners: 0.5 for three, about 0.71 for four. Anything less makes a star.
    double inner;
    double turn; ///< of the first corner, in degrees from the top
};

// Both are picked by the person, so several series of one person look alike.
struct PrintedSeries {
    QRgb color;
    Marker marker;
};

// Without corners the other two numbers are not read.
constexpr Marker circle{0, 1, 0};
/// Told apart by their shapes too, on a printer without colours.
constexpr PrintedSeries printed[] = {{0xff0d47a1, circle},        {0xffe05a10, {4, 0.71, 45}},
                                     {0xff8bc34a, {3, 0.5, 0}},   {0xff8e24aa, {4, 0.71, 0}},
                                     {0xff00838f, {3, 0.5, 180}}, {0xffd81b60, {5, 0.42, 0}},
                                     {0xff6d4c41, {4, 0.4, 45}},  {0xff212121, {4, 0.4, 0}}};

QPainterPath shapeOf(const Marker &marker, QPointF middle, qreal radius)
{
    QPainterPath path;
    if (marker.corners == 0) {
        path.addEllipse(middle, radius, radius);
        return path;
    }
    // A shape with fewer corners looks smaller than a circle around them.
    const qreal outer = radius * (marker.corners == 3 ? 1.35 : 1.25);
    QPolygonF polygon;
    // Outer and inner points take turns, clockwise on a y axis that points down. Three corners
    // make six points, 60 degrees apart, with the outer ones at 0, 120 and 240 degrees from the
    // turn.
    for (int i = 0; i < 2 * marker.corners; ++i) {
        const double angle = (marker.turn + 180.0 * i / marker.corners) * std::numbers::pi / 180;
        const qreal far = i % 2 ? outer * marker.inner : outer;
        polygon.append(middle + far * QPointF(std::sin(angle), -std::cos(angle)));
    }
    path.addPolygon(polygon);
    path.closeSubpath();
    return path;
}

// Holds the painter, the chart and the style by reference, so they have to outlive it. It is meant
// for one paint(), since the collected lines are not cleared.
class Painting
{
public:
    Painting(QPainter &painter, const QRectF &box, const Chart &chart, const ChartStyle &style,
             const ChartWindow &window, std::optional<int> chosen)
        : m_painter(painter)
        , m_box(box)
        , m_chart(chart)
        , m_style(style)
        , m_frame(box, chart, style, window)
        , m_chosen(chosen)
        , m_unit(style.scale * style.sizes.figure / 20)
    {
    }

    void paint()
    {
        // The outer pair gives the caller's painter back as it was. The inner one holds the clip,
        // which must be gone before the figures, as those may stand outside the plot.
        m_painter.save();
        m_painter.setRenderHint(QPainter::Antialiasing);
        paintHead();
        paintGrid();
        paintAxis();
        m_painter.save();
        // Points at the edge keep their roundness.
        const qreal edge = m_style.sizes.marker * m_style.scale;
        // Lines run on to points beyond the view, and this cuts them off at the sides. Above and
        // below there is room for a marker on the edge.
        m_painter.setClipRect(m_frame.plot.adjusted(0, -edge, 0, edge));
        if (m_chart.kind == Chart::columns)
            paintColumns();
        else
            paintLines();
        m_painter.restore();
        paintFigures();
        m_painter.restore();
    }

private:
    QColor colorOf(const ChartSeries &series) const
    {
        // The remainder stays within the table: with its eight entries, person 8 looks like person
        // 0 again.
        return m_style.isPrinted ? QColor(printed[size_t(series.person) % std::size(printed)].color)
                                 : series.color;
    }
    /// Dark on dark ground has to be read too, and light on light.
    QColor inkOf(const ChartSeries &series) const
    {
        return mixed(colorOf(series), m_style.text, 0.35F);
    }
    Marker markerOf(const ChartSeries &series) const
    {
        return m_style.isPrinted ? printed[size_t(series.person) % std::size(printed)].marker
                                 : circle;
    }
    QPen penOf(const ChartSeries &series) const
    {
        QPen pen(colorOf(series), m_style.sizes.line * m_style.scale);
        // The default square caps would add half a line's width to both ends of a dash and eat
        // into the gaps.
        pen.setCapStyle(Qt::FlatCap);
        // Dashes are counted in widths of the pen, so dividing by the line's width makes them 5
        // long whatever the width. On paper the pen is 1.8 * 20 = 36 wide, and 5 / 1.8 of that is
        // 100, or 5 points.
        if (series.isDashed)
            pen.setDashPattern({5 / m_style.sizes.line, 5 / m_style.sizes.line});
        return pen;
    }

    void paintHead()
    {
        const ChartSizes &sizes = m_style.sizes;
        const int start = m_style.isMirrored ? Qt::AlignRight : Qt::AlignLeft;
        m_painter.setPen(m_style.text);
        if (m_style.isComplete) {
            const QFont font = m_style.fontOf(sizes.title, QFont::Bold);
            m_painter.setFont(font);
            // The side is already settled by the mirroring. Without AlignAbsolute, Qt would swap
            // left and right once more for a layout from right to left.
            m_painter.drawText(m_frame.title, start | Qt::AlignVCenter | Qt::AlignAbsolute,
                               QFontMetricsF(font).elidedText(m_chart.title, Qt::ElideRight,
                                                              m_frame.title.width()));
        }
        m_painter.setFont(
            m_style.fontOf(sizes.legend, m_style.isPrinted ? QFont::Normal : QFont::Medium));
        for (const ChartLabel &entry : m_frame.legend) {
            const ChartSeries &series = m_chart.series[entry.place];
            const qreal width = swatchWidth(series, m_style);
            // The swatch stands at the edge where reading starts. The text is aligned to the
            // opposite edge of the same box, so the two don't meet as long as the box has room for
            // both.
            const qreal left = m_style.isMirrored ? entry.box.right() - width : entry.box.left();
            const QPointF middle(left + width / 2, entry.box.center().y());
            if (series.isDashed) {
                m_painter.setPen(penOf(series));
                m_painter.drawLine(middle - QPointF(width / 2, 0), middle + QPointF(width / 2, 0));
            } else {
                m_painter.fillPath(shapeOf(markerOf(series), middle, width / 2), colorOf(series));
            }
            // A dashed entry has left its own pen behind.
            m_painter.setPen(m_style.text);
            m_painter.drawText(entry.box,
                               Qt::AlignVCenter | Qt::AlignAbsolute |
                                   (m_style.isMirrored ? Qt::AlignLeft : Qt::AlignRight),
                               entry.text);
        }
    }

    void paintGrid()
    {
        const auto &[first, last, step] = m_frame.values;
        const qreal size = m_style.sizes.axis * m_style.scale;
        m_painter.setFont(m_style.fontOf(m_style.sizes.axis));
        // Needs a step above zero, or it would not end.
        for (int value = first; value <= last; value += step) {
            // Whole pixels keep the thin line sharp, and its thickness is at least one of them.
            const qreal y = std::round(m_frame.y(value));
            m_painter.fillRect(QRectF(m_frame.plot.left(), y, m_frame.plot.width(),
                                      std::max(1.0, std::round(m_unit))),
                               faded(m_style.text, 0.13F));
            m_painter.setPen(m_style.mutedText);
            // As high above the line as below it, so the number is centred on the line. It ends
            // 0.7 of the text's size before the plot.
            m_painter.drawText(QRectF(m_box.left(), y - size,
                                      m_frame.plot.left() - 0.7 * size - m_box.left(), 2 * size),
                               Qt::AlignRight | Qt::AlignVCenter | Qt::AlignAbsolute |
                                   Qt::TextDontClip,
                               QString::number(value) + m_chart.unit);
        }
    }

    void paintAxis()
    {
        for (const ChartLabel &label : axisLabels(m_box, m_frame, m_chart, m_style, m_chosen)) {
            // Without a choice the optional is empty and equals no place.
            const bool isChosen = label.place == m_chosen;
            m_painter.setFont(
                m_style.fontOf(m_style.sizes.axis, isChosen ? QFont::Bold : QFont::Normal));
            if (isChosen) {
                QRectF pill(0, 0, label.box.width() + 20 * m_unit, 26 * m_unit);
                pill.moveCenter(label.box.center());
                paintGround(pill);
            }
            // Set after the pill, which changes the pen.
            m_painter.setPen(isChosen ? m_style.text : m_style.mutedText);
            m_painter.drawText(label.box, Qt::AlignCenter | Qt::TextDontClip, label.text);
        }
    }

    /// What a text stands on, so that no line runs through it.
    void paintGround(const QRectF &box)
    {
        m_painter.setPen(Qt::NoPen);
        m_painter.setBrush(faded(m_style.ground, 0.85F));
        m_painter.drawRoundedRect(box, 6 * m_unit, 6 * m_unit);
    }

    /// The points on view, and the one beyond on each side. Between names, a missing one leaves a
    /// gap.
    QList<QPolygonF> linesOf(const ChartSeries &series) const
    {
        // The search needs the points sorted by x. It asks for the plot's edges rather than the
        // window's ends, because the inset leaves a strip on view beyond them.
        const auto from = std::ranges::lower_bound(
            series.points, m_frame.placeAt(m_frame.plot.left()), {}, &QPointF::x);
        const auto to = std::ranges::upper_bound(
            series.points, m_frame.placeAt(m_frame.plot.right()), {}, &QPointF::x);
        QList<QPolygonF> lines;
        // With points at each place and 3.5 to 6.2 on view, this runs from 3 to 7: one point
        // before the first on view, and up to the first one past the right edge.
        for (auto point = from == series.points.begin() ? from : from - 1;
             point != series.points.end(); ++point) {
            // The first point taken has no line to join, and the test for that comes first, so the
            // point before the beginning is never read. Between names, the places 0, 1 and 3 give
            // two lines, the second with a single point.
            const bool isJoined =
                !lines.isEmpty() && (m_chart.isOfDays() || point->x() - (point - 1)->x() == 1);
            if (!isJoined)
                lines.append(QPolygonF());
            lines.last().append(m_frame.at(*point));
            if (point == to)
                break;
        }
        return lines;
    }

    void paintLines()
    {
        for (const ChartSeries &series : m_chart.series) {
            const QList<QPolygonF> lines = linesOf(series);
            m_painter.setPen(penOf(series));
            for (const QPolygonF &line : lines)
                paintLine(line);
            paintMarkers(series, lines);
            // Kept in the painter's coordinates for the figures, which come later.
            m_lines.append(lines);
        }
    }

    /// Piece by piece, which is far quicker than all in one. Markers cover the joints.
    void paintLine(const QPolygonF &line)
    {
        QList<QLineF> pieces;
        // A line of one point has no pieces, and its marker alone shows it.
        for (qsizetype i = 1; i < line.size(); ++i)
            pieces.append(QLineF(line[i - 1], line[i]));
        m_painter.drawLines(pieces);
    }

    void paintMarkers(const ChartSeries &series, const QList<QPolygonF> &lines)
    {
        // The ring is a fifth of the marker's width. Its pen is twice as wide because it is
        // centred on the outline, and the filling covers the inner half: a marker of 10 gets a
        // ring of 2 around it.
        const qreal radius = m_style.sizes.marker * m_style.scale / 2, ring = 0.2 * 2 * radius;
        const auto paintOne = [&](QPainter &painter, QPointF middle) {
            const QPainterPath shape = shapeOf(markerOf(series), middle, radius);
            painter.strokePath(shape, QPen(m_style.ground, 2 * ring));
            painter.fillPath(shape, colorOf(series));
        };
        // Paper gets real shapes, which stay sharp at its resolution, where a stamp would show its
        // pixels.
        if (m_style.isPrinted) {
            for (const QPolygonF &line : lines) {
                for (const QPointF &point : line)
                    paintOne(m_painter, point);
            }
            return;
        }
        // Stamped from a small picture: thousands of them have to follow the finger.
        const qreal ratio = m_painter.deviceTransform().m11();
        // Room for a circle with its ring, and one more for the soft edge: a marker of 10 needs 2
        // * (5 + 2) + 1 = 15. Shapes with corners reach further, but they come on paper only.
        const int side = int(std::ceil(2 * (radius + ring))) + 1;
        QImage stamp(QSize(side, side) * ratio, QImage::Format_ARGB32_Premultiplied);
        stamp.setDevicePixelRatio(ratio);
        // A new image holds arbitrary pixels until it is filled.
        stamp.fill(Qt::transparent);
        QPainter stampPainter(&stamp);
        stampPainter.setRenderHint(QPainter::Antialiasing);
        paintOne(stampPainter, QPointF(side, side) / 2);
        stampPainter.end();
        for (const QPolygonF &line : lines) {
            for (const QPointF &point : line)
                m_painter.drawImage(point - QPointF(side, side) / 2, stamp);
        }
    }

    /// That of each series at this place, side by side.
    QRectF columnAt(qsizetype series, QPointF point) const
    {
        // The group is centred on its place and leaves 0.19 of the distance free. With places 100
        // apart, three series and a unit of 1, the group is 81 wide, a pitch 27, the gap 2.7 and a
        // column about 24. A series keeps its spot even where others have no value.
        const qreal group = 0.81 * (m_frame.x(1) - m_frame.x(0));
        const qreal pitch = group / m_chart.series.size();
        const qreal left = m_frame.x(point.x()) - group / 2 + series * pitch;
        const qreal gap = std::min(3 * m_unit, std::max(m_unit, 0.1 * pitch));
        return {QPointF(std::round(left), std::round(m_frame.y(point.y()))),
                QPointF(std::round(left + pitch - gap), m_frame.plot.bottom())};
    }

    void paintColumns()
    {
        m_painter.setPen(Qt::NoPen);
        for (qsizetype i = 0; i < m_chart.series.size(); ++i) {
            m_painter.setBrush(colorOf(m_chart.series[i]));
            for (const QPointF &point : m_chart.series[i].points) {
                const QRectF column = columnAt(i, point);
                // No more than half the width, so the two curves don't cross, and no more than the
                // height, so a low column doesn't reach below its own foot.
                const qreal radius = std::min({3 * m_unit, column.width() / 2, column.height()});
                QPainterPath path; // round at the top only
                path.moveTo(column.bottomLeft());
                path.lineTo(column.left(), column.top() + radius);
                path.quadTo(column.topLeft(), column.topLeft() + QPointF(radius, 0));
                path.lineTo(column.right() - radius, column.top());
                path.quadTo(column.topRight(), column.topRight() + QPointF(0, radius));
                path.lineTo(column.bottomRight());
                // A value of zero has no column, but paintColumnFigures() still writes its figure,
                // in the muted colour.
                if (point.y() > 0)
                    m_painter.drawPath(path);
            }
        }
    }

    QString textOf(double value) const { return formatStatValue(value) + m_chart.unit; }

    void paintFigures()
    {
        // Has to come before areAllNarrow(), which measures with the painter's font.
        m_painter.setFont(m_style.fontOf(m_style.sizes.figure, QFont::Bold));
        const bool hasColumns = m_chart.kind == Chart::columns;
        // Columns with room for their figures show them without a choice, and then the chosen
        // place is marked on the axis alone.
        if (hasColumns && (m_style.isComplete || areAllNarrow()))
            paintColumnFigures();
        else if (m_style.isComplete)
            paintFiguresAtPoints();
        else if (m_chosen)
            paintChosen(*m_chosen);
    }

    /// Whether its figure is no wider than a column.
    bool isNarrow(const QPointF &point) const
    {
        // The distance between two neighbouring columns is the same everywhere, so an empty point
        // will do, and the second index need not be a series that exists.
        const qreal pitch = columnAt(1, {}).left() - columnAt(0, {}).left();
        return QFontMetricsF(m_painter.font()).horizontalAdvance(textOf(point.y())) + 2 * m_unit <=
               pitch;
    }
    bool areAllNarrow() const
    {
        // Points out of view count as well, so a wide figure far off also decides.
        return std::ranges::all_of(m_chart.series, [this](const ChartSeries &series) {
            return std::ranges::all_of(series.points,
                                       [this](const QPointF &point) { return isNarrow(point); });
        });
    }

    /// Over each column, upright where it is too wide.
    void paintColumnFigures()
    {
        const qreal above = 7 * m_unit;
        const qreal height = QFontMetricsF(m_painter.font()).capHeight();
        for (qsizetype i = 0; i < m_chart.series.size(); ++i) {
            for (const QPointF &point : m_chart.series[i].points) {
                const QRectF column = columnAt(i, point);
                // A column cut by the plot's edge gets no figure.
                if (column.left() < m_frame.plot.left() || column.right() > m_frame.plot.right())
                    continue;
                const bool isUpright = !isNarrow(point);
                m_painter.setPen(point.y() > 0 ? inkOf(m_chart.series[i]) : m_style.mutedText);
                m_painter.save();
                // The origin moves to just above the middle of the column. Turned by -90 degrees,
                // the x axis points up, so an upright text starts at the column and runs away from
                // it.
                m_painter.translate(column.center().x(), column.top() - above);
                if (isUpright)
                    m_painter.rotate(-90);
                // The boxes are tiny along the text and give it just a point to stand at, as it
                // isn't clipped. The level one is centred half a capital's height above the
                // origin, which puts the foot of the digits about there.
                const QRectF room = isUpright ? QRectF(0, -height, 1, 2 * height)
                                              : QRectF(-1, -1.5 * height, 2, 2 * height);
                m_painter.drawText(room,
                                   Qt::AlignVCenter | Qt::TextDontClip | Qt::AlignAbsolute |
                                       (isUpright ? Qt::AlignLeft : Qt::AlignHCenter),
                                   textOf(point.y()));
                m_painter.restore();
            }
        }
    }

    ChartFigure figureAt(qsizetype series, QPointF at, double value) const
    {
        const QFontMetricsF metrics(m_painter.font());
        const QString text = textOf(value);
        const QSizeF size(metrics.horizontalAdvance(text) + 4 * m_unit,
                          metrics.capHeight() + 6 * m_unit);
        // The box has its size but no position yet. The callers pass it through one of the placing
        // functions before it is painted.
        return {series, at, text, QRectF(QPointF(), size)};
    }

    void paintFiguresAtPoints()
    {
        QList<ChartFigure> figures;
        // Compared with the plot on screen: one of 600 by 300 has 180000, and 0.4 of that is
        // 72000, so with figures of 40 by 20 more than 90 are too many, and none is shown. Paper
        // has no such limit.
        qreal area = 0;
        for (qsizetype i = 0; i < m_chart.series.size(); ++i) {
            for (const QPointF &point : m_chart.series[i].points) {
                figures.append(figureAt(i, m_frame.at(point), point.y()));
                area += figures.last().box.width() * figures.last().box.height();
            }
        }
        // From left to right; at the same x the order of the series stays.
        std::ranges::stable_sort(figures, {}, [](const ChartFigure &f) { return f.at.x(); });
        if (m_style.isPrinted) {
            // Into the margins, but not to the texts there.
            const QRectF room = m_frame.plot.adjusted(-12 * m_unit, -32 * m_unit, 12 * m_unit, 0);
            figures = placeWhereFree(figures, m_lines, room, m_unit);
        } else if (area > 0.4 * m_frame.plot.width() * m_frame.plot.height()) {
            return; // a thicket in which nobody finds anything
        } else {
            figures = placeAtPoints(figures, m_lines, m_frame.plot, m_unit);
        }
        for (const ChartFigure &figure : figures)
            paintFigure(figure);
    }

    void paintFigure(const ChartFigure &figure)
    {
        m_painter.setPen(inkOf(m_chart.series[figure.series]));
        m_painter.drawText(figure.box, Qt::AlignCenter | Qt::TextDontClip, figure.text);
    }

    /// The values of a day beside a line through their points.
    void paintChosen(int place)
    {
        const qreal x = m_frame.x(place);
        // A chosen place that was moved out of view stays chosen but shows nothing here.
        if (x < m_frame.plot.left() || x > m_frame.plot.right())
            return;
        const bool hasLines = m_chart.kind != Chart::columns;
        if (hasLines) {
            m_painter.setPen(QPen(faded(m_style.text, 0.7F), 1.5 * m_unit, Qt::DashLine));
            m_painter.drawLine(QPointF(x, m_frame.plot.top()), QPointF(x, m_frame.plot.bottom()));
        }
        QList<ChartFigure> figures;
        for (qsizetype i = 0; i < m_chart.series.size(); ++i) {
            const ChartSeries &series = m_chart.series[i];
            const auto point = std::ranges::lower_bound(series.points, place, {}, &QPointF::x);
            // The search stops at the first point not before the place, which may be a later one.
            // Then this series has no value here.
            if (point == series.points.end() || point->x() != place)
                continue;
            const QPointF at = m_frame.at(*point);
            if (hasLines) {
                m_painter.setPen(QPen(m_style.text, 2.5 * m_unit));
                m_painter.setBrush(colorOf(series));
                m_painter.drawEllipse(at, 8 * m_unit, 8 * m_unit);
            }
            ChartFigure figure = figureAt(i, at, point->y());
            // Widens the box to the right and downwards, for the ground around the text.
            figure.box.adjust(0, 0, 8 * m_unit, 5 * m_unit);
            figures.append(figure);
        }
        // Half of the 0.81 that a group of columns takes, so the figures start beside the columns
        // and not on them.
        const qreal columns = 0.405 * (m_frame.x(1) - m_frame.x(0));
        placeBeside(figures, m_frame.plot, hasLines ? 16 * m_unit : columns + 4 * m_unit);
        for (const ChartFigure &figure : figures) {
            // Ground and text go together, figure by figure.
            paintGround(figure.box);
            paintFigure(figure);
        }
    }

    QPainter &m_painter;
    const QRectF m_box;
    const Chart &m_chart;
    const ChartStyle &m_style;
    const ChartFrame m_frame;
    const std::optional<int> m_chosen;
    // On paper this is 20 * 8.5 / 20 = 8.5, in units of a twentieth of a point.
    const qreal m_unit; ///< a pixel, where figures have 20
    // Filled by paintLines() and read by paintFiguresAtPoints(). It stays empty for columns, whose
    // figures don't need it.
    QList<QPolygonF> m_lines;
};

} // namespace

void paintChart(QPainter &painter, const QRectF &box, const Chart &chart, const ChartStyle &style,
                const ChartWindow &window, std::optional<int> chosen)
{
    Painting(painter, box, chart, style, window, chosen).paint();
}

void paintPrintedChart(QPainter &painter, const QRectF &box, const Chart &chart)
{
    // Fonts only come in whole sizes: twenty to a point are fine enough.
    constexpr int fine = 20;
    QFont font = painter.font();
    // Hinting would fit the letters to a grid at the enlarged size, and their widths would no
    // longer be true when shrunk.
    font.setHintingPreference(QFont::PreferNoHinting);
    // The sizes go by their position in ChartSizes: four texts, line and marker, the head's lines,
    // the room above and below, and the steps.
    const ChartStyle style{.font = font,
                           .text = 0xff212121,
                           .mutedText = 0xff616161,
                           .ground = Qt::white,
                           .sizes = {14, 11, 9.5, 8.5, 1.8, 6.5, 20, 19, 24, 6},
                           .scale = fine,
                           .isComplete = true,
                           .isPrinted = true};
    painter.save();
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(QPen(QColor(0xffe0e0e0), 1));
    painter.setBrush(Qt::white);
    // Drawn before the scaling, so its box and corners are in points.
    painter.drawRoundedRect(box, 8, 8);
    painter.scale(1.0 / fine, 1.0 / fine);
    // The margins are taken off in points too, and then the rest is enlarged by as much as the
    // painter shrinks: a box 500 wide leaves 468, which is painted as 9360 and comes out as 468
    // again.
    const QRectF content = box.adjusted(16, 10, -16, -8);
    paintChart(painter, QRectF(content.topLeft() * fine, content.size() * fine), chart, style,
               wholeOf(chart));
    painter.restore();
}

} // namespace tarnwick
