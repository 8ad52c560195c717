// Places for the figures of a chart, where they can be read.
#pragma once

#include <QList>
#include <QPolygonF>
#include <QRectF>
#include <QString>

namespace tarnwick
{

struct ChartFigure {
    qsizetype series;
    QPointF at; ///< the value's point
    QString text;
    QRectF box = {}; ///< as large as the text, wherever it is at first
};

/// Above or below their points, off other points and lines as far as that can be had. Figures come
/// from left to right; what would cover another one is left out. A `unit` is a pixel of a window
/// 720 high.
QList<ChartFigure> placeAtPoints(QList<ChartFigure> figures, const QList<QPolygonF> &lines,
                                 const QRectF &plot, qreal unit);

/// As those above, but only where a figure touches neither a line nor a point nor another figure.
/// The others are left out.
QList<ChartFigure> placeWhereFree(QList<ChartFigure> figures, const QList<QPolygonF> &lines,
                                  const QRectF &room, qreal unit);

/// All in one column of the axis: beside their points, in as many stacks as needed.
void placeBeside(QList<ChartFigure> &figures, const QRectF &plot, qreal distance);

} // namespace tarnwick
