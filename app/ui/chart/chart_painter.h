// Paints charts, on the screen and on paper.
#pragma once

#include "ui/chart/chart_frame.h"

#include <QPainter>

namespace tarnwick
{

/// Beside a title and a figure at each point, or with the figures of one place only.
inline constexpr ChartSizes completeChart{26, 22, 18, 20, 3.5, 13, 34, 32, 40, 7};
inline constexpr ChartSizes touchedChart{18, 17, 16, 18, 3, 10, 26, 16, 42, 5};

void paintChart(QPainter &painter, const QRectF &box, const Chart &chart, const ChartStyle &style,
                const ChartWindow &window, std::optional<int> chosen = {});

/// A card with the whole chart on white paper. Lengths are points.
void paintPrintedChart(QPainter &painter, const QRectF &box, const Chart &chart);

} // namespace tarnwick
