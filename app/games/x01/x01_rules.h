// The rules of X01: what may end a leg, what a visit does to the match, and how it is taken back.
#pragma once

#include "domain/x01.h"
#include "games/dart.h"

namespace tarnwick
{

// A visit by itself

/// What the last dart of a leg has to be: any dart, a double, or a double or treble.
enum class X01OutMode { straightOut, doubleOut, masterOut };

/// Master out holds where both flags are set.
X01OutMode outModeOf(const X01GameSettings &settings);

bool isFinishingDart(Dart dart, X01OutMode out);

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

/// Moves on from the visit just applied: to the next thrower, leg or set, or to the match's end.
X01Game completeX01Turn(X01Game game, const VisitWins &wins);

/// The computer opponents' visits that undo took back, by the opponent's uid. The last one is
/// thrown again first.
using X01BotVisitCache = OrderedMap<QString, QList<X01Score>>;

struct X01UndoOutcome {
    X01Game game;
    bool isLegReopened = false;
};

/// Takes back the last visit, from the leg before if need be. A computer opponent's visit goes into
/// `undone`, to be thrown again, and the visit before it is taken back too.
X01UndoOutcome undoX01Visit(X01Game game, X01BotVisitCache &undone);

} // namespace tarnwick
