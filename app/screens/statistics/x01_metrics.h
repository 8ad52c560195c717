// The figures of X01 that can be shown or hidden, each within its group.
#pragma once

#include "l10n/catalogue.h"
#include "screens/statistics/stats_choices.h"

#include <QSet>

namespace tarnwick
{

/// None for the overview, which always shows the same.
QList<X01StatMetric> x01MetricsOfGroup(StatsGroup group);

QString labelOf(X01StatMetric metric, const L10n &texts);
QString labelOf(StatsGroup group, const L10n &texts);

/// Only X01 has checkouts.
QList<Choice> groupChoices(StatsGroup chosen, bool hasCheckouts, const L10n &texts);
/// Those of the group; what shows is chosen.
QList<Choice> metricChoices(StatsGroup group, const QSet<X01StatMetric> &hidden, const L10n &texts);

/// Hides the metric, or shows it again. The last one of its group stays.
QSet<X01StatMetric> toggled(QSet<X01StatMetric> hidden, X01StatMetric metric);

/// Sorted names with commas between them, as they are stored.
QString textOfHidden(const QSet<X01StatMetric> &hidden);
/// Where a group would be left without any, its first metric shows.
QSet<X01StatMetric> hiddenOf(const QString &text);

} // namespace tarnwick
