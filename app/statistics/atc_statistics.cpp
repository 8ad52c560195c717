/*
 * Computes the Around the Clock figures anew from the logged visits and the recorded wins. Visits
 * are gathered from legs to sets to the match, and each level takes its hit rate from its own
 * darts, not from the rates below it.
 */
#include "statistics/atc_statistics.h"

namespace tarnwick
{

static AtcStatistics buildAtcStatistics(const QList<AtcScore> &visits)
{
    AtcStatistics statistics{.rounds = int(visits.size())};
    int hits = 0;
    for (const AtcScore &visit : visits) {
        hits += visit.hits;
        statistics.dartsThrown += visit.dartsUsed;
    }
    // Avoids a division by zero; 3 hits with 12 darts give 25.
    if (statistics.dartsThrown > 0)
        statistics.hitRate = 100.0 * hits / statistics.dartsThrown;
    return statistics;
}

AtcGameStatistics computeAtcGameStatistics(const AtcGameScore &score,
                                           const AtcGameSettings &settings, bool isMatchWon)
{
    // The last leg of a finished match stands in both logs.
    auto logs = score.legsAndSetsLogs;
    // Assigned and not appended, or a leg that is already in legsAndSetsLogs would count twice.
    if (!score.scoreLog.isEmpty())
        logs[settings.currentSet][settings.currentLeg] = score.scoreLog;

    const LegsAndSetsWins &wins = score.legsAndSetsWins;
    AtcGameStatistics statistics{.setsStats = {}, .legsStats = {}};
    QList<AtcScore> visitsOfMatch;
    for (const auto &[set, legs] : logs) {
        const QList<int> legsWon = wins.legs.value(set);
        QList<AtcScore> visitsOfSet;
        for (const auto &[leg, visits] : legs) {
            AtcStatistics &ofLeg = statistics.legsStats[set][leg] = buildAtcStatistics(visits);
            ofLeg.legsWon = legsWon.contains(leg);
            visitsOfSet += visits;
        }
        AtcStatistics &ofSet = statistics.setsStats[set] = buildAtcStatistics(visitsOfSet);
        ofSet.legsWon = int(legsWon.size());
        ofSet.setsWon = wins.sets.contains(set);
        visitsOfMatch += visitsOfSet;
    }
    AtcStatistics &ofMatch = statistics.matchStats = buildAtcStatistics(visitsOfMatch);
    // Goes through the wins and not the logs, so a won leg without logged visits counts here too.
    for (const auto &[set, legs] : wins.legs)
        ofMatch.legsWon += int(legs.size());
    ofMatch.setsWon = int(wins.sets.size());
    ofMatch.matchesWon = isMatchWon;
    return statistics;
}

} // namespace tarnwick
