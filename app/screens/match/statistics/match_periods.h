// Whose statistics a page shows, of which set or leg, and how they went from one to the next.
#pragma once

#include "domain/x01.h"
#include "games/match_rules.h"
#include "screens/statistics/period.h"
#include "screens/statistics/stats_choices.h"
#include "ui/chart/chart.h"

namespace tarnwick
{

template <class Participant>
const auto &statisticsOf(const Participant &participant)
{
    return std::visit(
        [](const auto &p) -> const auto & { return p.gameStatistics; }, participant);
}

/// With every team replaced by its members.
template <class Participant>
QList<Participant> membersOf(const QList<Participant> &participants)
{
    QList<Participant> members;
    for (const Participant &participant : participants) {
        if (const auto *team = teamIn(participant))
            std::ranges::copy(team->players, std::back_inserter(members));
        else
            members.append(participant);
    }
    return members;
}

/// The highest average of the match first; those without one last.
void sortByAverage(QList<IX01Participant> &participants);

/// The sets and legs of which anybody has statistics. What isn't picked is the last.
template <class Participant>
Period statisticsPeriod(const QList<Participant> &participants, StatsScope scope,
                        PickedPeriod picked)
{
    const auto listOf = [](const std::set<int> &numbers) {
        return QList<int>(numbers.begin(), numbers.end());
    };
    std::set<int> sets, legs;
    for (const Participant &participant : participants) {
        const auto &statistics = statisticsOf(participant);
        if (scope == StatsScope::sets)
            addNumbers(sets, statistics.setsStats);
        else if (scope == StatsScope::legs)
            addNumbers(sets, statistics.legsStats);
    }
    Period period{.sets = listOf(sets)};
    period.set = numberOf(period.sets, picked.set);
    if (scope == StatsScope::legs) {
        for (const Participant &participant : participants)
            addNumbers(legs, statisticsOf(participant).legsStats.value(period.set));
        period.legs = listOf(legs);
        period.leg = numberOf(period.legs, picked.leg);
    }
    return period;
}

/// The figures of the period; empty ones for whoever has none there.
template <class Participant>
auto selectedPeriodStatistics(const Participant &participant, StatsScope scope,
                              const Period &period)
{
    const auto &statistics = statisticsOf(participant);
    return scope == StatsScope::match  ? statistics.matchStats
           : scope == StatsScope::sets ? statistics.setsStats.value(period.set)
                                       : statistics.legsStats.value(period.set).value(period.leg);
}

/// Everybody's average of each set, or of each leg of the set, in a colour of their own. Who has
/// none there has no line.
Chart averageChart(const QList<IX01Participant> &participants, StatsScope scope, int set,
                   bool dark);

/// Whether averages can be compared from one set, or one leg of a set, to the next.
bool hasAverageChart(const QList<IX01Participant> &participants, StatsScope scope);

} // namespace tarnwick
