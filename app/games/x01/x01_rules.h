// The rules of X01: what a visit does to the match, and how it is taken back.
#pragma once

#include "domain/x01.h"
#include "games/bots/x01_bot.h"

namespace tarnwick
{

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

/// Moves on from the visit just applied: to the next thrower, leg or set, or to the match's end.
X01Game completeX01Turn(X01Game game, const VisitWins &wins);

struct X01UndoOutcome {
    X01Game game;
    bool isLegReopened = false;
};

/// Takes back the last visit, from the leg before if need be. A computer opponent's visit goes into
/// `undone`, to be thrown again, and the visit before it is taken back too.
X01UndoOutcome undoX01Visit(X01Game game, X01BotVisitCache &undone);

} // namespace tarnwick
