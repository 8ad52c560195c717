// Figures of X01 as a report: of a match, or of many matches that are compared.
#pragma once

#include "domain/day_range.h"
#include "export/documents.h"
#include "screens/statistics/compared.h"
#include "screens/statistics/x01_metrics.h"

namespace tarnwick
{

/// Whose figures a section of the report tells.
struct X01ReportPerson {
    QString name = {};
    X01Statistics statistics = {};
    std::optional<int> matches = {}; ///< that were summed up; none: a single match or a part of it
};

/// `period` names the part of the match: "Match", "Set 1 - Leg 2". The overview has the same lines
/// whatever is hidden.
StatisticsReport x01MatchReport(const QList<X01ReportPerson> &people, const QString &period,
                                const QSet<X01StatMetric> &hidden, const L10n &texts);

/// Of the matches that began with `startScore`, on these days only.
StatisticsReport x01AggregatedReport(const QList<Compared<X01Statistics>> &people, int startScore,
                                     const DayRange &days, const QSet<X01StatMetric> &hidden,
                                     const L10n &texts);

/// "501 pts | 2026-12-01 - 2026-12-31"
QString x01ReportSubtitle(int startScore, const DayRange &days);

} // namespace tarnwick
