// One saved player or team in the statistics over many games, with its records grouped by date.
#pragma once

#include "domain/cricket.h"
#include "domain/people.h"
#include "domain/x01.h"

namespace tarnwick
{

// A list for each date, so that several records of the same moment can stand side by side.
template <class Statistics>
using PerDate = OrderedMap<QDateTime, QList<Statistics>>;

// The comparison covers each member, `uid` and `color` included: two records with the same
// statistics but different uids are not equal.
struct CricketPlayerAggregatedStatistics {
    qint64 id = 0;
    QString name = {};
    QString uid = newUid();
    quint32 color = randomParticipantColor();
    PerDate<CricketStatistics> aggregatedStatistics = {};

    bool operator==(const CricketPlayerAggregatedStatistics &) const = default;
};

// An aggregate is filled in the order of its members, and here `uid` and `color` come after the
// statistics, unlike in the player's record.
struct CricketTeamAggregatedStatistics {
    qint64 id = 0;
    QString name = {};
    QString currentPlayerId = {};
    // The members as in a match, each with a game score and statistics of their own.
    QList<CricketPlayer> players = {};
    PerDate<CricketStatistics> aggregatedStatistics = {};
    QString uid = newUid();
    quint32 color = randomParticipantColor();

    bool operator==(const CricketTeamAggregatedStatistics &) const = default;
};

struct X01PlayerAggregatedStatistics {
    int gamePoints = defaultX01Points;
    qint64 id = 0;
    QString name = {};
    QString uid = newUid();
    quint32 color = randomParticipantColor();
    // Takes two keys, a number and then the date, where the Cricket records need the date alone.
    OrderedMap<int, PerDate<X01Statistics>> aggregatedStatistics = {};

    bool operator==(const X01PlayerAggregatedStatistics &) const = default;
};

struct X01TeamAggregatedStatistics {
    int gamePoints = defaultX01Points;
    qint64 id = 0;
    QString name = {};
    QList<Player> players = {};
    // Nested like the player's, so both can be read in the same way.
    OrderedMap<int, PerDate<X01Statistics>> aggregatedStatistics = {};
    QString uid = newUid();
    quint32 color = randomParticipantColor();

    bool operator==(const X01TeamAggregatedStatistics &) const = default;
};

} // namespace tarnwick
