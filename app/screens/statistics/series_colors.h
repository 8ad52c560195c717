// Colours by which up to eight people can be told apart in a chart.
#pragma once

#include <QColor>
#include <QList>

namespace tarnwick
{

/// One for each participant: the free one that is most like their own colour, the first first.
QList<QColor> seriesColors(const QList<QColor> &own, bool dark);

} // namespace tarnwick
