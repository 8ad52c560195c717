// How the statistics of a match hang together: the legs' records make the sets', these the match's.
#pragma once

#include "domain/match.h"

namespace tarnwick
{

template <class Value>
void dropAfter(OrderedMap<int, Value> &map, int last)
{
    for (qsizetype i = map.size() - 1; i >= 0; --i) {
        if (const int key = map.at(i).first; key > last)
            map.remove(key);
    }
}

/// Ends the statistics with this leg, and sums up its set and the match again. `aggregate` makes
/// one record of many.
template <class Statistics, class Aggregate>
void endWith(MatchStatistics<Statistics> &statistics, int set, int leg, Aggregate aggregate)
{
    const auto aggregated = [&](const OrderedMap<int, Statistics> &records) {
        QList<Statistics> values;
        for (const auto &[number, record] : records)
            values.append(record);
        return aggregate(values);
    };
    dropAfter(statistics.setsStats, set);
    dropAfter(statistics.legsStats, set);
    auto &legs = statistics.legsStats[set];
    dropAfter(legs, leg);
    if (legs.isEmpty()) {
        statistics.legsStats.remove(set);
        statistics.setsStats.remove(set);
    } else {
        statistics.setsStats[set] = aggregated(legs);
    }
    statistics.matchStats = aggregated(statistics.setsStats);
}

} // namespace tarnwick
