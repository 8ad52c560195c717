// The visit in progress: what the X01 pads change in it, what they accept, and the visit that they
// make of it.
#pragma once

#include "domain/x01.h"
#include "games/dart.h"

namespace tarnwick
{

enum class X01InputEdit {
    checkTypedScore, ///< sets the typed total aside as one of several scores
    removeLastCheckedScore,
    clearCheckedScores,
    removeLastDigit,
    clearTypedScore,
    removeLastDart,
    clearDarts,
};

void editInput(X01GameScore &score, X01InputEdit edit);

/// A total has three digits at most; a digit more changes nothing, and so does a fourth dart.
void typeDigit(X01GameScore &score, int digit);
void enterDart(X01GameScore &score, const X01Score &dart);

/// The darts of the visit in progress.
QList<Dart> enteredDarts(const X01ScorePerDart &darts);

/// Whether the leg takes no double to open it, or the darts or checked scores of the visit hold
/// one.
bool isLegOpened(const X01GameSettings &settings, const X01GameScore &score);

/// Whether the typed total can be set aside as one of several scores of the visit.
bool canCheckTypedScore(const X01Game &game);

/// Whether the enter key has a visit to submit.
bool canEnterVisit(const X01Game &game);

/// What the enter key makes of the input: a visit, a refusal, or nothing while there is none.
struct X01EnteredVisit {
    std::optional<X01Score> visit = {};
    std::optional<int> notAllowed = {}; ///< the score that violates double in
};
X01EnteredVisit enterVisit(const X01Game &game);

} // namespace tarnwick
