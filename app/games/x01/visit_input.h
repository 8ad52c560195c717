// The visit in progress: what the pads change before it is submitted.
#pragma once

#include "domain/x01.h"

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

} // namespace tarnwick
