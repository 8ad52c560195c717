// What the X01 pads accept, and the visit that they make of it.
#pragma once

#include "domain/x01.h"
#include "games/dart.h"

namespace tarnwick
{

/// What the last dart of a leg has to be: any dart, a double, or a double or treble.
enum class X01OutMode { straightOut, doubleOut, masterOut };

/// Master out holds where both flags are set.
X01OutMode outModeOf(const X01GameSettings &settings);

bool isFinishingDart(Dart dart, X01OutMode out);

/// Whether a visit that leaves so many points is a bust; `mayFinish`: it may have ended the leg.
bool isBust(int left, X01OutMode out, bool mayFinish);

/// Completes a visit of which the points thrown, the darts and the label are known.
X01Score buildX01Score(X01Score thrown, int remaining, X01OutMode out, bool mayFinish);

/// The darts of the visit in progress.
QList<Dart> enteredDarts(const X01ScorePerDart &darts);

/// The darts that the checked scores took, none when they are too many for one visit.
std::optional<int> dartsForCheckedScores(const QList<int> &checkedScores);

/// Whether the typed total can be set aside as one of several scores of the visit.
bool canCheckTypedScore(const X01Game &game);

/// Whether the enter key has a visit to submit.
bool canEnterVisit(const X01Game &game);

/// The score that can't have opened the leg with a double, if that is asked for.
std::optional<int> violatesDoubleIn(const X01GameSettings &settings, const X01GameScore &score);

/// What the enter key makes of the input: a visit, a refusal, or nothing while there is none.
struct X01EnteredVisit {
    std::optional<X01Score> visit = {};
    std::optional<int> notAllowed = {}; ///< the score that violates double in
};
X01EnteredVisit enterVisit(const X01Game &game);

} // namespace tarnwick
