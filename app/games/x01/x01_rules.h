// The rules of X01: what may end a leg, what a visit does to the match, and how it is taken back.
#pragma once

#include "domain/x01.h"
#include "games/dart.h"
#include "games/match_rules.h"

namespace tarnwick
{

/// From which a leg can start.
inline const QList<int> x01StartScores{101, 170, 201, 301, 401, 501, 601, 701, 801, 901, 1001};

// A visit by itself

/// What the last dart of a leg has to be: any dart, a double, or a double or treble.
enum class X01OutMode { straightOut, doubleOut, masterOut };

/// Master out holds where both flags are set.
X01OutMode outModeOf(const X01GameSettings &settings);

bool isFinishingDart(Dart dart, X01OutMode out);

/// Whether the first dart that scores has to be a double.
inline bool needsDoubleIn(const X01GameSettings &settings, int remaining)
{
    return settings.doubleIn && remaining == settings.points;
}

/// Whether a visit that leaves so many points is a bust; `mayFinish`: its last dart may end a leg.
bool isBust(int left, X01OutMode out, bool mayFinish);

/// Completes a visit of which the points thrown, the darts and the label are known.
X01Score buildX01Score(X01Score thrown, int remaining, X01OutMode out, bool mayFinish);

// A visit in the match

/// What only the one who typed a total can tell: how many darts it took, or went for a double.
struct X01DartsQuestion {
    std::optional<int> fewestDarts; ///< that could have ended the leg, when it was ended
    int mostAtDouble = 0;

    bool operator==(const X01DartsQuestion &) const = default;
};

struct X01Darts {
    int atDouble = 0;
    int used = 3; ///< counts only when the leg was ended
};

struct X01VisitOutcome {
    X01Game game; ///< with the visit in the thrower's score; the turn hasn't passed on yet
    VisitWins wins;
    std::optional<X01DartsQuestion> question;
};

/// Throws std::invalid_argument when nobody is to throw.
X01VisitOutcome applyX01Visit(X01Game game, const X01Score &visit);

/// Puts the answer to the question into the visit just applied.
X01Game recordX01Darts(X01Game game, const X01Darts &darts);

template <>
struct GameRules<X01Game> {
    using BotVisit = X01Score;

    static constexpr auto lastSettingsKey = "last_x01_game_settings";
    static constexpr bool teamsBeginWithOpener = true;
    static constexpr bool finishedBoardStays = false;

    static bool needsTwoLegsMore(const X01GameSettings &settings)
    {
        return settings.twoLegsDifference;
    }
    /// The legs of a set are opened in turn; the next set by the participant after the one who
    /// opened this set, `leg - 1` places back.
    static int openerSteps(int leg, bool isSetWon) { return isSetWon ? 1 - (leg - 1) : 1; }
    static qsizetype wholeVisits(const QList<X01Score> &log) { return log.size(); }
    static QString lastMember(const X01Team &team);

    static void countScores(X01Game &game);
    static void countStatistics(X01Game &game);
    static void dropLegInPlay(X01Game &game);

    static void dropInput(X01Game &game);
    static X01Score takeBack(X01Game &game);
};

} // namespace tarnwick
