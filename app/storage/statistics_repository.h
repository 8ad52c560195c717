// Who has figures in the statistics of a game, and what these are, match by match. Drafts and what
// was excluded don't count. What fails throws.
//
// X01 and Cricket keep a row for each match and participant. Around the Clock has none: its figures
// are counted from the matches.
#pragma once

#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/x01.h"
#include "storage/app_database.h"
#include "storage/page.h"

#include <QCoroTask>
#include <QDate>
#include <QMap>
#include <QSet>

#include <array>

namespace tarnwick
{

enum StatisticsKind { StatisticsOfPlayers, StatisticsOfTeams };

/// A player or a team with statistics.
struct StatisticsOwner {
    QString uid = {};
    QString name = {};
    quint32 color = 0;

    bool operator==(const StatisticsOwner &) const = default;
};

/// By the uids of their owners and the days of the matches.
template <class Statistics>
using Figures = QHash<QString, QMap<QDate, QList<Statistics>>>;

/// Of X01 or Cricket.
template <class Game>
class StatisticsRepository
{
public:
    using Statistics =
        std::conditional_t<std::is_same_v<Game, X01Game>, X01Statistics, CricketStatistics>;

    explicit StatisticsRepository(AppDatabase &database)
        : m_database(database)
    {
    }

    /// By name.
    QCoro::Task<PageOf<StatisticsOwner>> readPage(StatisticsKind kind, PageQuery query);
    /// Removes their figures for good.
    QCoro::Task<> remove(StatisticsKind kind, QStringList uids);
    /// Only X01 has start scores.
    QCoro::Task<Figures<Statistics>> readFigures(StatisticsKind kind, QStringList uids,
                                                 int startScore);

private:
    AppDatabase &m_database;
};

extern template class StatisticsRepository<X01Game>;
extern template class StatisticsRepository<CricketGame>;

/// Reads the matches once, when it is first asked: make a new one to see later matches.
template <>
class StatisticsRepository<AtcGame>
{
public:
    using Statistics = AtcStatistics;
    struct Counted {
        QList<StatisticsOwner> owners;
        Figures<AtcStatistics> figures;
    };

    explicit StatisticsRepository(AppDatabase &database)
        : m_database(database)
    {
    }

    QCoro::Task<PageOf<StatisticsOwner>> readPage(StatisticsKind kind, PageQuery query);
    /// Hides them from here on. The matches stay.
    QCoro::Task<> remove(StatisticsKind kind, QStringList uids);
    QCoro::Task<Figures<Statistics>> readFigures(StatisticsKind kind, QStringList uids,
                                                 int startScore);

private:
    using CountedKinds = std::array<Counted, 2>;
    QFuture<CountedKinds> count();

    AppDatabase &m_database;
    QFuture<CountedKinds> m_counted;
    QSet<QString> m_hidden;
};

} // namespace tarnwick
