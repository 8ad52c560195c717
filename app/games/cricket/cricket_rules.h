// The rules of Cricket: what a dart marks and scores, and when a visit wins the leg.
#pragma once

#include "domain/cricket.h"
#include "games/match_rules.h"

namespace tarnwick
{

/// What a participant needs on a number.
inline constexpr int marksToClose = 3;

/// The numbers in play, in the order of the settings.
QList<int> enabledTargetNumbers(const CricketGameSettings &settings);

/// The dart that a notation tells, such as "T20", "Bull" or "25"; "0" and "MISS" are misses.
CricketScore cricketDart(const QString &notation, const CricketGameSettings &settings);

/// The marks that a dart makes on its number, by its label.
int cricketDartMarks(const CricketScore &dart);

/// Adds a dart to the visit in progress. A fourth one changes nothing.
CricketGame applyCricketDart(CricketGame game, CricketScore dart);

/// Takes the last dart of the visit in progress back, if there is one.
CricketGame removeLastCricketDart(CricketGame game);

struct CricketVisitOutcome {
    CricketGame game; ///< with the visit in the thrower's log; the turn hasn't passed on yet
    VisitWins wins;
};

/// Makes a visit of the darts in progress. Only here a leg is won.
CricketVisitOutcome endCricketVisit(CricketGame game);

template <>
struct GameRules<CricketGame> {
    using BotVisit = QStringList; ///< the darts' labels

    static constexpr auto lastSettingsKey = "last_cricket_game_settings";
    static constexpr bool teamsBeginWithOpener = false;
    static constexpr bool finishedBoardStays = false;

    static bool needsTwoLegsMore(const CricketGameSettings &settings)
    {
        return settings.twoLegsDifference;
    }
    static int openerSteps(int, bool) { return 1; }
    static qsizetype wholeVisits(const CricketScoreLog &log) { return log.size() / 3; }
    static QString lastMember(const CricketTeam &team);

    /// Marks, points, closed numbers and the members' logs all follow from the darts.
    static void countScores(CricketGame &game);
    static void countStatistics(CricketGame &game);
    static void dropLegInPlay(CricketGame &game);

    static void dropInput(CricketGame &game);
    static QStringList takeBack(CricketGame &game);
};

} // namespace tarnwick
