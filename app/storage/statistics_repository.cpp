#include "storage/statistics_repository.h"

#include "storage/mapping/matches.h"

#include <QCoroFuture>
#include <QSet>

namespace tarnwick
{

namespace
{

/// The game whose figures these are, and their place among its statistics.
template <class Aggregated>
struct Source;
template <>
struct Source<X01PlayerAggregatedStatistics> {
    using Game = X01Game;
    static constexpr Box rows = boxes::x01PlayerAggStats;
};
template <>
struct Source<X01TeamAggregatedStatistics> {
    using Game = X01Game;
    static constexpr Box rows = boxes::x01TeamAggStats;
};
template <>
struct Source<CricketPlayerAggregatedStatistics> {
    using Game = CricketGame;
    static constexpr Box rows = boxes::cricketPlayerAggStats;
};
template <>
struct Source<CricketTeamAggregatedStatistics> {
    using Game = CricketGame;
    static constexpr Box rows = boxes::cricketTeamAggStats;
};

/// What belongs to a match of the user that is kept for good and not excluded.
template <class Game, class Row>
Condition isOfCountedMatch(Transaction &transaction, Box<Row>, const User &user)
{
    using Model = typename StoredMatch<Game>::Model;
    const Condition isIncluded = is(&GameSettingsModel::isExcludedFromStats, false);
    const Condition counts = is(&Model::isDraft, false) && is(&Model::userId, user.id) &&
                             owns(&Model::settings, isIncluded);
    QStringList uids;
    for (const Model &game : transaction.find(StoredMatch<Game>::games, {.where = counts}))
        uids.append(game.uid);
    return isOneOf(&Row::gameUid, uids);
}

// What only X01 tells apart: the start score

Condition isOfStartScore(Box<X01AggStatsModel>, int gamePoints)
{
    return is(&X01AggStatsModel::gamePoints, gamePoints);
}

Condition isOfStartScore(Box<CricketAggStatsModel>, int)
{
    return {};
}

PerDate<X01Statistics> &figuresByDay(auto &participant, const X01AggStatsModel &row)
{
    participant.gamePoints = int(row.gamePoints);
    return participant.aggregatedStatistics[participant.gamePoints];
}

PerDate<CricketStatistics> &figuresByDay(auto &participant, const CricketAggStatsModel &)
{
    return participant.aggregatedStatistics;
}

template <class Row>
std::vector<Row> findRows(Transaction &transaction, Box<Row> box, const User &user,
                          const PageQuery &query, const Condition &isCounted)
{
    const auto caseSensitivity = query.caseSensitive ? Qt::CaseSensitive : Qt::CaseInsensitive;
    return transaction.find(
        box,
        {.where = is(&Row::userId, user.id) && is(&Row::isExcludedFromStats, false) &&
                  compares(&Row::name, Comparison::Contains, query.searchText, caseSensitivity) &&
                  isCounted,
         .orderBy = {{offsetOf(&Row::date), query.descending}}},
        WholeGraph);
}

template <class Aggregated>
PageOf<Aggregated> readPage(Transaction &transaction, const User &user, const PageQuery &query,
                            int gamePoints)
{
    constexpr Box box = Source<Aggregated>::rows;
    const Condition isCounted =
        isOfStartScore(box, gamePoints) &&
        isOfCountedMatch<typename Source<Aggregated>::Game>(transaction, box, user);

    PageOf<Aggregated> page;
    QHash<QString, qint64> places; // of all participants, in the order in which they come
    for (const auto &row : findRows(transaction, box, user, query, isCounted)) {
        if (!places.contains(row.participantUid))
            places.insert(row.participantUid, places.size());
        const qint64 place = places.value(row.participantUid) - std::max<qint64>(query.offset, 0);
        if (place < 0 || place >= query.limit)
            continue;
        if (place == page.rows.size())
            page.rows.append({.id = row.id,
                              .name = row.name,
                              .uid = row.participantUid,
                              .color = quint32(row.color)});
        figuresByDay(page.rows[place], row)[row.date.date().startOfDay()].append(toRecord(row));
    }
    page.total = places.size();
    return page;
}

template <class Aggregated>
void removeRows(Transaction &transaction, const QList<qint64> &ids)
{
    for (const qint64 id : ids)
        transaction.remove(Source<Aggregated>::rows, id);
}

} // namespace

template <class Aggregated>
QCoro::Task<PageOf<Aggregated>>
StatisticsRepository<Aggregated>::readPage(User user, PageQuery query, int gamePoints)
{
    co_return co_await m_database.store().run(Transaction::Read, tarnwick::readPage<Aggregated>,
                                              user, query, gamePoints);
}

template <class Aggregated>
QCoro::Task<> StatisticsRepository<Aggregated>::removeRows(QList<qint64> ids)
{
    co_await m_database.store().run(Transaction::Write, tarnwick::removeRows<Aggregated>, ids);
}

template class StatisticsRepository<X01PlayerAggregatedStatistics>;
template class StatisticsRepository<X01TeamAggregatedStatistics>;
template class StatisticsRepository<CricketPlayerAggregatedStatistics>;
template class StatisticsRepository<CricketTeamAggregatedStatistics>;

} // namespace tarnwick
