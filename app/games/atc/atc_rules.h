// The rules of Around the Clock: where a dart leads, and who wins the leg.
#pragma once

#include "domain/atc.h"
#include "games/match_rules.h"

namespace tarnwick
{

/// The target of those who are through with all others.
inline constexpr int atcRoundFinished = 26;

/// The visit that isn't over yet, null between visits.
const AtcScore *openVisit(const QList<AtcScore> &log);

struct AtcDartOutcome {
    AtcGame game; ///< with the dart in the thrower's log; the turn hasn't passed on yet
    VisitWins wins;
    bool isVisitOver = false;
};

AtcDartOutcome applyAtcDart(AtcGame game, bool isHit);

template <>
struct GameRules<AtcGame> {
    using BotVisit = QList<int>; ///< dart by dart, 1 for a hit

    static constexpr auto lastSettingsKey = "last_atc_game_settings";
    static constexpr bool teamsBeginWithOpener = true;
    static constexpr bool finishedBoardStays = true;

    static bool needsTwoLegsMore(const AtcGameSettings &) { return false; }
    static int openerSteps(int, bool) { return 1; }
    static qsizetype wholeVisits(const QList<AtcScore> &log)
    {
        return log.size() - (openVisit(log) ? 1 : 0);
    }
    static QString lastMember(const AtcTeam &team);

    static void countScores(AtcGame &game);
    static void countStatistics(AtcGame &game);
    static void dropLegInPlay(AtcGame &) {} // Matches have no rows of their own in the statistics.

    static void dropInput(AtcGame &) {} // Each dart counts at once.
    /// From a person only the last dart.
    static QList<int> takeBack(AtcGame &game);
};

} // namespace tarnwick
