/*
 * Changes the input of the current visit, judges it and turns it into a score. The input lives in
 * the thrower's game score, either as up to three darts or as a typed total with scores set aside,
 * and the input type in the settings decides which is read. The edits don't ask whether the input
 * can be a visit; separate checks do, and enterVisit runs one of them before it builds anything.
 * enterVisit leaves the game as it is, so recording the visit and clearing the input are up to the
 * caller.
 */
#include "games/x01/score_input.h"

#include "games/x01/checkout.h"
#include "games/x01/totals.h"
#include "games/x01/x01_rules.h"

#include <algorithm>
#include <numeric>

namespace tarnwick
{

void editInput(X01GameScore &score, X01InputEdit edit)
{
    X01ScorePerDart &darts = score.typedScorePerDart;
    switch (edit) {
    case X01InputEdit::checkTypedScore:
        // Appends without a check, so canCheckTypedScore has to be asked first. The typed total
        // must then go back to 0, because canEnterVisit refuses a total left beside checked
        // scores.
        score.checkedScoresLog.append(score.typedScore.number);
        score.typedScore.number = 0;
        break;
    case X01InputEdit::removeLastCheckedScore:
        // removeLast needs a list that isn't empty.
        if (!score.checkedScoresLog.isEmpty())
            score.checkedScoresLog.removeLast();
        break;
    case X01InputEdit::clearCheckedScores:
        score.checkedScoresLog.clear();
        break;
    case X01InputEdit::removeLastDigit:
        // Integer division drops the last digit: 140 becomes 14, then 1, then 0, where it stays.
        score.typedScore.number /= 10;
        break;
    case X01InputEdit::clearTypedScore:
        score.typedScore.number = 0;
        break;
    // Slots fill from the first, so the last filled one is emptied. With no dart entered this
    // resets dart1, which is empty already.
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
    // An 18 and then a 0 make 180; one more digit would make 1800 or above and is dropped. Totals
    // up to 999 pass here, and canEnterVisit turns down those that three darts can't score.
    const int typed = score.typedScore.number * 10 + digit;
    if (digit >= 0 && digit <= 9 && typed <= 999)
        score.typedScore.number = typed;
}

void enterDart(X01GameScore &score, const X01Score &dart)
{
    X01ScorePerDart &darts = score.typedScorePerDart;
    // The list holds pointers, since one of the slots themselves would hold copies and the dart
    // would be lost.
    for (auto *slot : {&darts.dart1, &darts.dart2, &darts.dart3}) {
        if (!*slot) {
            *slot = dart;
            return;
        }
    }
}

QList<Dart> enteredDarts(const X01ScorePerDart &darts)
{
    // Empty slots are left out, so the size of the list is the number of darts entered.
    QList<Dart> entered;
    for (const auto &dart : {darts.dart1, darts.dart2, darts.dart3}) {
        if (dart)
            entered.append(dartOf(dart->label));
    }
    return entered;
}

/// The darts that the checked scores took, none when they are too many for one visit.
static std::optional<int> dartsForCheckedScores(const QList<int> &checkedScores)
{
    // A score of 0 takes one dart, a miss, and the 4 makes an impossible score too many by itself.
    // So 100 and 60 take 2 + 1 = 3 darts and pass, while 100 and 100 take 4 and fail. An empty
    // list takes 0 and passes.
    int darts = 0;
    for (const int score : checkedScores)
        darts += minDartsForTotal(score).value_or(4);
    return darts <= 3 ? std::optional(darts) : std::nullopt;
}

/// Whether these scores, in this order, can be one visit.
static bool isVisit(const QList<int> &scores)
{
    return dartsForCheckedScores(scores).has_value();
}

// Null when nobody is to throw. The pointer leads into the game, so it must not be kept beyond a
// change to it.
static const X01GameScore *throwersScore(const X01Game &game)
{
    const IX01Participant *thrower = currentParticipant(game);
    return thrower ? &gameScoreOf(*thrower) : nullptr;
}

bool canCheckTypedScore(const X01Game &game)
{
    const X01GameScore *score = throwersScore(game);
    // Tests the list as it would be afterwards. With 60 and 60 set aside, a typed 57 fits as the
    // third dart and a typed 100 doesn't.
    return score && game.settings.scoreInputType == X01ScoreInputType::numbers &&
           isVisit(score->checkedScoresLog + QList{score->typedScore.number});
}

bool canEnterVisit(const X01Game &game)
{
    const X01GameScore *score = throwersScore(game);
    if (!score)
        return false;
    if (game.settings.scoreInputType == X01ScoreInputType::numbers) {
        const QList<int> &checked = score->checkedScoresLog;
        const int typed = score->typedScore.number;
        // Beside checked scores the typed total has to be 0, or it would be left out of the visit
        // unnoticed. Without them it is the visit itself: 0 passes, 179 fails because no three
        // darts make it.
        return checked.isEmpty() ? isVisit({typed}) : typed == 0 && isVisit(checked);
    }
    const QList<Dart> darts = enteredDarts(score->typedScorePerDart);
    // Sizes 0 and 3 need no look at the score: no darts are no visit, and three are a full one.
    if (darts.size() % 3 == 0)
        return !darts.isEmpty();
    const X01OutMode out = outModeOf(game.settings);
    const int left = score->remainingScore.number - pointsOf(darts);
    // One or two darts are a visit only if they end it. At 40 a double 20 does; a single 20 leaves
    // 20, and more darts have to follow.
    return left == 0 || isBust(left, out, isFinishingDart(darts.last(), out));
}

static int sumOf(const QList<int> &scores)
{
    return std::accumulate(scores.begin(), scores.end(), 0);
}

// Scores carry no multiplier, so this asks what they could have been. Each has to be the score of
// one dart, and the first above 0 one that a double makes. 0, 20, 60 passes, as 20 can be double
// 10; 60, 20 fails. Zeros alone pass too, which is why isLegOpened also wants a sum above 0.
static bool checkedScoresOpenWithDouble(const QList<int> &scores)
{
    const auto first = std::find_if(scores.begin(), scores.end(), [](int s) { return s != 0; });
    return std::all_of(scores.begin(), scores.end(), isOneDartScore) &&
           (first == scores.end() || isFinishingDouble(*first));
}

/// The first dart that scored, a miss when none did.
static Dart firstHit(const X01ScorePerDart &darts)
{
    for (const Dart dart : enteredDarts(darts)) {
        if (dart.points() > 0)
            return dart;
    }
    return {};
}

bool isLegOpened(const X01GameSettings &settings, const X01GameScore &score)
{
    if (!needsDoubleIn(settings, score.remainingScore.number))
        return true;
    // Misses before the double don't matter, but a single or treble before it does.
    if (settings.scoreInputType == X01ScoreInputType::darts)
        return firstHit(score.typedScorePerDart).multiplier == 2;
    // A typed total doesn't count here; scoreWithoutDoubleIn judges it by itself.
    const QList<int> &checked = score.checkedScoresLog;
    return sumOf(checked) > 0 && checkedScoresOpenWithDouble(checked);
}

/// The score entered, if it can't have opened the leg with a double as it has to.
static std::optional<int> scoreWithoutDoubleIn(const X01GameSettings &settings,
                                               const X01GameScore &score)
{
    if (isLegOpened(settings, score))
        return std::nullopt;
    // Stays 0 for a visit without points, which is allowed and leaves the leg unopened. A typed 41
    // passes as double 20 and 1; a typed 180 is refused, as no three darts make it from a double.
    int points = 0;
    if (settings.scoreInputType == X01ScoreInputType::darts)
        points = firstHit(score.typedScorePerDart).points();
    else if (!score.checkedScoresLog.isEmpty())
        points = sumOf(score.checkedScoresLog);
    else if (!minDartsFromDouble(score.typedScore.number))
        points = score.typedScore.number;
    return points > 0 ? std::optional(points) : std::nullopt;
}

/// How many of the darts went for one that ends the leg.
static int dartsAtDouble(const QList<Dart> &darts, int remaining, X01OutMode out)
{
    // Each dart is judged by what was left before it, so its points come off last. From 40, a
    // single 20 and a double 10 count as two. Straight out matches neither branch and counts none.
    int count = 0;
    for (int i = 0; i < darts.size() && remaining >= 2; ++i) {
        const int points = darts[i].points();
        if (out == X01OutMode::doubleOut)
            count += isDartAtDouble(remaining, points, i == 2);
        else if (out == X01OutMode::masterOut)
            count += isFinishingDouble(remaining) || (remaining <= 60 && remaining % 3 == 0);
        remaining -= points;
    }
    return count;
}

static X01Score visitOfDarts(const QList<Dart> &darts, int remaining, X01OutMode out)
{
    QStringList labels;
    for (const Dart dart : darts)
        labels.append(dartLabel(dart));
    return {.number = pointsOf(darts),
            .dartsUsed = int(darts.size()),
            .label = labels.join(u' '),
            .dartsUsedOnDouble = dartsAtDouble(darts, remaining, out)};
}

static X01Score visitOfTotals(const X01GameScore &score)
{
    const QList<int> &checked = score.checkedScoresLog;
    // A lone total says nothing about its darts, so only the number is set.
    if (checked.isEmpty())
        return {.number = score.typedScore.number};
    QStringList labels;
    for (const int points : checked)
        labels.append(QString::number(points));
    // The dereference relies on canEnterVisit having found that the scores fit into three darts.
    // 60 and 41 become 101 with 1 + 2 darts.
    return {.number = sumOf(checked),
            .dartsUsed = *dartsForCheckedScores(checked),
            .label = labels.join(u' ')};
}

X01EnteredVisit enterVisit(const X01Game &game)
{
    // The code below depends on this: it fails without a thrower and for an empty list of darts,
    // so the thrower and the last dart exist further down.
    if (!canEnterVisit(game))
        return {};
    const IX01Participant &thrower = *currentParticipant(game);
    const X01GameScore &score = gameScoreOf(thrower);
    if (const auto refused = scoreWithoutDoubleIn(game.settings, score))
        return {.notAllowed = refused};

    const X01OutMode out = outModeOf(game.settings);
    const int remaining = score.remainingScore.number;
    X01Score visit;
    if (game.settings.scoreInputType == X01ScoreInputType::darts) {
        const QList<Dart> darts = enteredDarts(score.typedScorePerDart);
        visit = buildX01Score(visitOfDarts(darts, remaining, out), remaining, out,
                              isFinishingDart(darts.last(), out));
    } else {
        // Nobody knows the last dart of a total. It's taken for a double where it can be one.
        const bool mayFinish =
            out != X01OutMode::doubleOut ||
            isFinishableScore(remaining, needsDoubleIn(game.settings, remaining));
        visit = buildX01Score(visitOfTotals(score), remaining, out, mayFinish);
        // Scores can be checked without the misses; only a bust or the leg's end spares darts.
        if (!visit.isBust && visit.remainingScoreNum > 0)
            visit.dartsUsed = 3;
    }
    // Set after buildX01Score, so it holds the number from the finished visit.
    visit.history = {visit.number};
    // For a team the visit also notes which member threw it.
    if (const X01Team *team = teamIn(thrower))
        visit.team = X01Score::TeamPart{.playerId = team->currentPlayerId};
    return {.visit = visit};
}

} // namespace tarnwick
