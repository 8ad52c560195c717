// Documents as workbooks. Safe in any thread.
#pragma once

#include "export/documents.h"

#include <QByteArray>

namespace tarnwick
{

QByteArray renderStatisticsReportXlsx(const StatisticsReport &report);
QByteArray renderScoreLogXlsx(const ScoreLogDocument &document);

} // namespace tarnwick
