// The charts that compare players or teams day by day.
#pragma once

#include "l10n/catalogue.h"
#include "screens/statistics/compared.h"
#include "ui/chart/chart.h"

namespace tarnwick
{

/// Which of the three a chart shows of a figure that has all of them.
enum class MinAvgMaxType { min, avg, max };

QString labelOf(MinAvgMaxType type, const L10n &texts);

struct ChartedPeople {
    AnyCompared people = {};
    DayRange days = {};
    MinAvgMaxType type = MinAvgMaxType::avg;
    bool isDark = false; ///< the ground that the lines' colours are for
};

/// What there is to know of a chart before anybody opens it.
struct ChartOutline {
    QString title = {};
    bool hasTypes = false; ///< depends on the MinAvgMaxType

    bool operator==(const ChartOutline &) const = default;
};

/// All charts of the game, in their order.
QList<ChartOutline> chartOutlines(const AnyCompared &people, const L10n &texts);

/// The one at this place, with everybody's values of each day in the range.
Chart comparisonChart(const ChartedPeople &charted, qsizetype place, const L10n &texts);

} // namespace tarnwick
