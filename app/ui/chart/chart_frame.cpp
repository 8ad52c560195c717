/*
 * Works out where the parts of a chart go within a box: value axis, title, legend, plot and the
 * labels below it. The ChartFrame constructor goes from the top down, because the plot begins
 * where the head ends. After that, x and y turn places and values into positions and placeAt turns
 * a position back into a place. axisLabels needs the finished frame, as it asks it for positions
 * to choose labels that don't run into each other.
 */
#include "ui/chart/chart_frame.h"

#include "l10n/dates.h"

#include <QFontMetricsF>

#include <algorithm>
#include <cmath>

using namespace Qt::StringLiterals;

namespace tarnwick
{

QFont ChartStyle::fontOf(qreal size, QFont::Weight weight) const
{
    QFont result = font;
    // QFont takes only pixel sizes above 0, so a small scale stops at 1.
    result.setPixelSize(std::max(1, qRound(size * scale)));
    result.setWeight(weight);
    return result;
}

ChartWindow wholeOf(const Chart &chart)
{
    // Ten days give 0 to 9, four names -0.5 to 3.5 and a single day -0.5 to 0.5. The window is
    // never empty, which matters because x divides by its length.
    const int length = chart.length();
    // From the first day to the last. Names have a stretch of their own each, and so has a single
    // day: it stands in the middle.
    return chart.isOfDays() && length > 1 ? ChartWindow{0, length - 1.0}
                                          : ChartWindow{-0.5, std::max(1, length) - 0.5};
}

ValueAxis valueAxis(const Chart &chart, int mostSteps)
{
    // Without any point these stay the wrong way round, which is how isEmpty is told.
    double least = INFINITY, most = -INFINITY;
    for (const ChartSeries &series : chart.series) {
        for (const QPointF &point : series.points) {
            least = std::min(least, point.y());
            most = std::max(most, point.y());
        }
    }
    const bool isEmpty = least > most;
    if (chart.kind == Chart::averages) {
        // Values from 43 to 58 give 40 to 60. If all are 40, the 10 added makes it 40 to 50, since
        // y divides by the range.
        least = isEmpty ? 0 : std::floor(least / 10) * 10;
        most = isEmpty ? 50 : std::max(least + 10, std::ceil(most / 10) * 10);
    } else {
        least = 0;
        most = isEmpty ? 5 : std::max(1.0, most);
        if (chart.kind == Chart::columns)
            most *= 1.08; // for the figure on the highest one
    }
    // Steps of 1, 2, 3, 5, 10, 20 and so on, with the ends rounded outwards to whole steps. For 40
    // to 60 in at most 5 steps, 1, 2 and 3 make 20, 10 and 7, and 5 makes 4. mostSteps must be at
    // least 1, as there are never fewer.
    for (int power = 1;; power *= 10) {
        for (const int digit : {1, 2, 3, 5}) {
            const int step = digit * power;
            const int from = int(std::floor(least / step)), to = int(std::ceil(most / step));
            if (to - from <= mostSteps)
                return {from * step, to * step, step};
        }
    }
}

qreal swatchWidth(const ChartSeries &series, const ChartStyle &style)
{
    return style.sizes.legend * style.scale * (series.isDashed ? 1.4 : 0.75);
}

/// The names in rows that are no longer than the room, each row as far to the left as it goes.
static QList<ChartLabel> legendRows(const Chart &chart, const ChartStyle &style, const QRectF &room)
{
    const QFontMetricsF metrics(
        style.fontOf(style.sizes.legend, style.isPrinted ? QFont::Normal : QFont::Medium));
    const qreal size = style.sizes.legend * style.scale;
    const qreal line = style.sizes.head * style.scale;
    QList<ChartLabel> entries;
    // The width of all entries without gaps; what is left of the room is shared among the gaps. If
    // three entries take 270 of 300 and size is 20, each gap is 15, between the limits of 11 and
    // 22.
    qreal sum = 0;
    for (qsizetype i = 0; i < chart.series.size(); ++i) {
        const qreal before = swatchWidth(chart.series[i], style) + 0.4 * size;
        // A long name is cut so that its entry fits a row by itself. The 1 makes up for the
        // rounding up of the width.
        const QString name =
            metrics.elidedText(chart.series[i].name, Qt::ElideRight, room.width() - before - 1);
        const qreal width = std::ceil(before + metrics.horizontalAdvance(name));
        entries.append({i, name, QRectF(0, 0, width, line)});
        sum += width;
    }
    // They move closer together if that makes one row of them.
    const qreal gap = std::clamp((room.width() - sum) / std::max(1.0, entries.size() - 1.0),
                                 0.55 * size, 1.1 * size);
    QPointF next = room.topLeft();
    for (ChartLabel &entry : entries) {
        // The first entry of a row stays, however wide it is. The 0.5 keeps a row that the gap has
        // made just as long as the room from breaking over a rounding error.
        if (next.x() > room.left() && next.x() + entry.box.width() > room.right() + 0.5)
            next = {room.left(), next.y() + line};
        entry.box.moveTopLeft(next);
        next.rx() += entry.box.width() + gap;
    }
    return entries;
}

/// Moves each row to the end of the room.
static void alignToEnd(QList<ChartLabel> &entries, const QRectF &room)
{
    for (qsizetype i = 0; i < entries.size();) {
        // The row that begins at i ends before the first entry that lies lower. One shift for the
        // whole row keeps its gaps.
        const auto rowEnd =
            std::find_if(entries.begin() + i, entries.end(), [&](const ChartLabel &entry) {
                return entry.box.top() > entries[i].box.top();
            });
        const qreal shift = room.right() - (rowEnd - 1)->box.right();
        for (; entries.begin() + i != rowEnd; ++i)
            entries[i].box.translate(shift, 0);
    }
}

ChartFrame::ChartFrame(const QRectF &box, const Chart &chart, const ChartStyle &style,
                       const ChartWindow &window)
    : values(valueAxis(chart, style.sizes.mostSteps))
    , window(window)
{
    const ChartSizes &sizes = style.sizes;
    const qreal unit = style.scale, line = sizes.head * unit;
    legend = legendRows(chart, style, box);
    if (style.isComplete) {
        const QFontMetricsF metrics(style.fontOf(sizes.title, QFont::Bold));
        const qreal width = std::ceil(metrics.horizontalAdvance(chart.title)) + 1;
        title = QRectF(box.left(), box.top(), std::min(width, box.width()), line);
        // The rows still begin at the left here, so the last entry's right edge gives the length
        // of a single row. Moving them to the end has to wait until this is read.
        const qreal legendWidth = legend.isEmpty() ? 0 : legend.last().box.right() - box.left();
        const bool isOneRow = legend.isEmpty() || legend.last().box.top() == box.top();
        // Title and legend share a line only with two legend sizes between them. At a size of 20,
        // a title of 300 and a legend of 270 need 610, so in a box of 600 the whole legend goes
        // down a line.
        if (!isOneRow || title.width() + legendWidth + 2 * sizes.legend * unit > box.width()) {
            for (ChartLabel &entry : legend)
                entry.box.translate(0, line);
        }
        alignToEnd(legend, box);
    }
    const auto mirror = [&](QRectF &rect) {
        // Swaps the distances to the two sides: in a box from 0 to 100, 10 to 30 becomes 70 to 90.
        // The plot is set later and isn't mirrored.
        rect.moveLeft(box.left() + box.right() - rect.right());
    };
    if (style.isMirrored) {
        mirror(title);
        for (ChartLabel &entry : legend)
            mirror(entry.box);
    }

    // The last entry is in the lowest row. Without a legend, one line is kept free all the same.
    const qreal headEnd = legend.isEmpty() ? box.top() + line : legend.last().box.bottom();
    qreal numbers = 0;
    // The two ends are enough: no whole number between them has more characters than the longer
    // one.
    for (const int value : {values.first, values.last}) {
        numbers = std::max(numbers, QFontMetricsF(style.fontOf(sizes.axis))
                                        .horizontalAdvance(QString::number(value) + chart.unit));
    }
    plot = QRectF(QPointF(std::round(box.left() + numbers + 0.75 * sizes.axis * unit),
                          std::round(headEnd + sizes.above * unit)),
                  QPointF(box.right(), std::round(box.bottom() - sizes.below * unit)));
    // Names and a single day need no inset, as wholeOf leaves half a place on either side of them.
    if (chart.isOfDays() && chart.length() > 1) {
        inset[0] = 0.8 * sizes.axis * unit;
        inset[1] = 1.6 * sizes.axis * unit; // half of the last date
    }
}

qreal ChartFrame::x(double place) const
{
    // The window's ends lie at the insets, not at the plot's edges. With a plot from 50 to 350,
    // insets of 10 and 20 and a window from 0 to 9, place 3 is at 60 + 270 * 3 / 9 = 150.
    const qreal width = plot.width() - inset[0] - inset[1];
    return plot.left() + inset[0] + width * (place - window.first) / window.length();
}

double ChartFrame::placeAt(qreal x) const
{
    // The reverse of x, so the two must change together. Within the insets it gives places outside
    // the window: in the example of x, 51 gives -0.3.
    const qreal width = plot.width() - inset[0] - inset[1];
    return window.first + (x - plot.left() - inset[0]) * window.length() / width;
}

qreal ChartFrame::y(double value) const
{
    // Positions grow downwards, so values are counted up from the bottom. The divisor is at least
    // one step of valueAxis.
    return plot.bottom() - plot.height() * (value - values.first) / (values.last - values.first);
}

namespace
{

/// Gives the dates that stand at even distances: every so many days, or the first of months.
class DateSteps
{
public:
    DateSteps(QDate first, double leastDays)
        : m_first(first)
    {
        // Both lists must ascend, as the search takes the first entry that is large enough: 7 days
        // give steps of 10. Just one of m_days and m_months ends up above 0, and has tells by
        // m_days which it is.
        constexpr int days[] = {1, 2, 5, 10, 15}, months[] = {1, 2, 3, 6, 12, 24, 36, 60, 120};
        const auto step = std::ranges::lower_bound(days, leastDays);
        if (step != std::end(days)) {
            m_days = *step;
            return;
        }
        // Divided by the shortest month, so that the step is long enough in February too: 40 days
        // make 1.43 and so 2 months.
        const auto monthStep = std::ranges::lower_bound(months, leastDays / 28);
        m_months = monthStep == std::end(months) ? 1200 : *monthStep;
    }
    bool has(int place) const
    {
        if (m_days)
            return place % m_days == 0;
        const QDate day = m_first.addDays(place);
        // Months are counted through the years, not from the first day, so steps of 3 fall on
        // January, April, July and October. Steps of days start at the chart's first day.
        return day.day() == 1 && (12 * day.year() + day.month() - 1) % m_months == 0;
    }

private:
    QDate m_first;
    int m_days = 0;
    int m_months = 0;
};

} // namespace

QList<ChartLabel> axisLabels(const QRectF &box, const ChartFrame &frame, const Chart &chart,
                             const ChartStyle &style, std::optional<int> chosen)
{
    const QFont font = style.fontOf(style.sizes.axis);
    const QFontMetricsF metrics(font), boldMetrics(style.fontOf(style.sizes.axis, QFont::Bold));
    const qreal gap = 0.7 * style.sizes.axis * style.scale;
    const bool isOneYear = chart.days.first.year() == chart.days.last.year();
    const DateForm form = isOneYear ? DateForm::dayOfYear : DateForm::day;

    QList<ChartLabel> labels;
    // A label too close to an earlier one is dropped, so the order of calls is the order of
    // importance and the list isn't sorted by place. A place offered twice meets its own label and
    // isn't added again.
    const auto add = [&](int place) {
        const qreal middle = frame.x(place);
        if (middle < frame.plot.left() || middle > frame.plot.right())
            return;
        const QString text = chart.isOfDays()
                                 ? textOf(chart.days.first.addDays(place), form, chart.language)
                                 : chart.names[place];
        const qreal width = (place == chosen ? boldMetrics : metrics).horizontalAdvance(text);
        // The inner max is for a text wider than the box: clamp must not get an upper limit below
        // the lower one.
        const qreal left =
            std::clamp(middle - width / 2, box.left(), std::max(box.left(), box.right() - width));
        const QRectF label(left, frame.plot.bottom(), width, box.bottom() - frame.plot.bottom());
        const bool isFree = std::ranges::none_of(labels, [&](const ChartLabel &other) {
            return label.adjusted(-gap, 0, gap, 0).intersects(other.box);
        });
        if (isFree)
            labels.append({place, text, label});
    };

    // What matters most comes first: the chosen place, and where the axis begins and ends.
    if (chosen)
        add(*chosen);
    const int last = chart.length() - 1;
    if (chart.isOfDays()) {
        add(0);
        add(last);
    }
    // The text of one late December day stands for the width of all dates.
    const qreal widest =
        metrics.horizontalAdvance(textOf(QDate(2000, 12, 30), form, chart.language)) + gap;
    // The number of days that this width covers, the same anywhere on the axis. At 30 pixels a
    // day, a width of 70 needs 2.33 days, so the steps are 5 days.
    const DateSteps steps(chart.days.first, frame.placeAt(widest) - frame.placeAt(0));
    // Rounded outwards and then held to the places there are; add passes over those outside the
    // plot.
    const int from = std::max(0, int(std::floor(frame.placeAt(frame.plot.left()))));
    const int to = std::min(last, int(std::ceil(frame.placeAt(frame.plot.right()))));
    for (int place = from; place <= to; ++place) {
        if (!chart.isOfDays() || steps.has(place))
            add(place);
    }
    return labels;
}

} // namespace tarnwick
