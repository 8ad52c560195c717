// Documents as they leave the printer. Safe in any thread.
#pragma once

#include "export/documents.h"

#include <QByteArray>

namespace tarnwick
{

QByteArray renderStatisticsReportPdf(const StatisticsReport &report);
QByteArray renderScoreLogPdf(const ScoreLogDocument &document);
QByteArray renderChartsPdf(const ChartsDocument &document);

} // namespace tarnwick
