/*
 * Changes the input of a visit in progress, which the game score holds as darts, a typed total and
 * scores set aside. Nothing here judges whether that input can be a visit.
 */
#include "games/x01/visit_input.h"

namespace tarnwick
{

void editInput(X01GameScore &score, X01InputEdit edit)
{
    X01ScorePerDart &darts = score.typedScorePerDart;
    switch (edit) {
    case X01InputEdit::checkTypedScore:
        score.checkedScoresLog.append(score.typedScore.number);
        score.typedScore.number = 0;
        break;
    case X01InputEdit::removeLastCheckedScore:
        if (!score.checkedScoresLog.isEmpty())
            score.checkedScoresLog.removeLast();
        break;
    case X01InputEdit::clearCheckedScores:
        score.checkedScoresLog.clear();
        break;
    case X01InputEdit::removeLastDigit:
        score.typedScore.number /= 10;
        break;
    case X01InputEdit::clearTypedScore:
        score.typedScore.number = 0;
        break;
    // Empties the last filled slot; with none filled, resetting dart1 changes nothing.
    case X01InputEdit::removeLastDart:
        (darts.dart3 ? darts.dart3 : darts.dart2 ? darts.dart2 : darts.dart1).reset();
        break;
    case X01InputEdit::clearDarts:
        darts = {};
        break;
    }
}

void typeDigit(X01GameScore &score, int digit)
{
    // From 18 a 0 makes 180, and a fourth digit is dropped.
    const int typed = score.typedScore.number * 10 + digit;
    if (digit >= 0 && digit <= 9 && typed <= 999)
        score.typedScore.number = typed;
}

void enterDart(X01GameScore &score, const X01Score &dart)
{
    X01ScorePerDart &darts = score.typedScorePerDart;
    // Pointers, so that the dart lands in the score and not in a copy.
    for (auto *slot : {&darts.dart1, &darts.dart2, &darts.dart3}) {
        if (!*slot) {
            *slot = dart;
            return;
        }
    }
}

} // namespace tarnwick
