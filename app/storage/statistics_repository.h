// The figures that matches left behind, gathered for each player or team. What fails throws.
//
// `Aggregated` is what one of them gets: X01PlayerAggregatedStatistics, X01TeamAggregatedStatistics
// or the same of Cricket. Around the Clock has none; its figures are counted from the matches.
#pragma once

#include "domain/aggregated_statistics.h"
#include "storage/app_database.h"
#include "storage/page.h"

#include <QCoroTask>

namespace tarnwick
{

template <class Aggregated>
class StatisticsRepository
{
public:
    explicit StatisticsRepository(AppDatabase &database)
        : m_database(database)
    {
    }

    /// A page of players or teams with all their figures, whoever played last first when it is
    /// descending. Drafts and what was excluded don't count. X01 has figures for each start score.
    QCoro::Task<PageOf<Aggregated>> readPage(User user, PageQuery query,
                                             int gamePoints = defaultX01Points);

    /// Removes figures by the ids that they have in their records.
    QCoro::Task<> removeRows(QList<qint64> ids);

private:
    AppDatabase &m_database;
};

extern template class StatisticsRepository<X01PlayerAggregatedStatistics>;
extern template class StatisticsRepository<X01TeamAggregatedStatistics>;
extern template class StatisticsRepository<CricketPlayerAggregatedStatistics>;
extern template class StatisticsRepository<CricketTeamAggregatedStatistics>;

} // namespace tarnwick
