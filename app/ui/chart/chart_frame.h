// Where everything of a chart stands: its head, its axes and its values.
#pragma once

#include "ui/chart/chart.h"

#include <QFont>
#include <QRectF>

#include <optional>

namespace tarnwick
{

/// In pixels of a window 720 high, or in points of paper.
struct ChartSizes {
    qreal title, legend, axis, figure; ///< of texts
    qreal line, marker;
    qreal head, above, below; ///< the head's lines, and the room around the plot
    int mostSteps;            ///< of the numbers on the axis
};

struct ChartStyle {
    QFont font;
    QColor text;
    QColor mutedText;
    QColor ground; ///< what the chart is painted on
    ChartSizes sizes;
    qreal scale = 1;
    bool isComplete = false; ///< has its title, and a figure at each point
    bool isMirrored = false; ///< the head; numbers and days run to the right everywhere
    bool isPrinted = false;  ///< everybody has a marker of their own

    QFont fontOf(qreal size, QFont::Weight weight = QFont::Normal) const;
};

/// The part of the axis that is on view, in places.
struct ChartWindow {
    double first = 0;
    double last = 0;

    double length() const { return last - first; }
    bool operator==(const ChartWindow &) const = default;
};

ChartWindow wholeOf(const Chart &chart);

struct ValueAxis {
    int first = 0;
    int last = 0;
    int step = 1;

    bool operator==(const ValueAxis &) const = default;
};

ValueAxis valueAxis(const Chart &chart, int mostSteps);

struct ChartLabel {
    qsizetype place; ///< on the axis, or among the series
    QString text;
    QRectF box;
};

struct ChartFrame {
    ChartFrame(const QRectF &box, const Chart &chart, const ChartStyle &style,
               const ChartWindow &window);

    qreal x(double place) const;
    qreal y(double value) const;
    QPointF at(QPointF point) const { return {x(point.x()), y(point.y())}; }
    double placeAt(qreal x) const;

    QRectF title;
    QList<ChartLabel> legend; ///< the boxes begin with the swatch
    QRectF plot;
    ValueAxis values;
    ChartWindow window;
    qreal inset[2] = {0, 0}; ///< from the plot's edges to the first and last place on view
};

/// As many as there is room for without one touching another; that of the chosen place is always
/// there.
QList<ChartLabel> axisLabels(const QRectF &box, const ChartFrame &frame, const Chart &chart,
                             const ChartStyle &style, std::optional<int> chosen = {});

/// A dot, or the dashes of a dashed line.
qreal swatchWidth(const ChartSeries &series, const ChartStyle &style);

} // namespace tarnwick
