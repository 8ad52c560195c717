// Colours by which people can be told apart in a chart.
#pragma once

#include <QColor>
#include <QList>

namespace tarnwick
{

/// As many as there are colours.
inline constexpr int mostCompared = 8;

/// One for each participant: the free one that is most like their own colour, the first first.
QList<QColor> seriesColors(const QList<QColor> &own, bool dark);

} // namespace tarnwick
