/*
 * Works out which totals up to three darts can make, and with how few. A table computed at compile
 * time answers for plain totals, and the search that starts with a double builds on it. A separate
 * recursion goes through the ways to split a visit's score and counts the darts that can have gone
 * for a double.
 */
#include "games/x01/totals.h"

#include <algorithm>
#include <array>

namespace tarnwick
{

static constexpr int highestTotal = 180;

/// For each total the fewest darts that make it; 0 where three darts can't.
static constexpr auto dartsForTotal = [] {
    std::array<int, highestTotal + 1> fewest{};
    for (int total = 0; total <= highestTotal; ++total)
        fewest[total] = isOneDartScore(total);
    // Two has to be done before three, as each round builds on totals that take exactly one dart
    // less. 100 gets 2 through 40 + 60; 179 stays 0.
    for (int darts = 2; darts <= 3; ++darts) {
        for (int total = 0; total <= highestTotal; ++total) {
            for (int first = 0; first <= total && fewest[total] == 0; ++first) {
                if (isOneDartScore(first) && fewest[total - first] == darts - 1)
                    fewest[total] = darts;
            }
        }
    }
    return fewest;
}();

std::optional<int> minDartsForTotal(int total)
{
    // The range is tested before the index is used. A total of 0 takes one dart, a miss.
    if (total < 0 || total > highestTotal || dartsForTotal[total] == 0)
        return std::nullopt;
    return dartsForTotal[total];
}

std::optional<int> minDartsFromDouble(int total)
{
    if (isFinishingDouble(total))
        return 1;
    std::optional<int> fewest;
    // The double leaves room for two more darts: 170 works as 50 + 120, 180 doesn't.
    for (int first = 2; first < total; ++first) {
        const auto others = minDartsForTotal(total - first);
        if (isFinishingDouble(first) && others && *others < fewest.value_or(3))
            fewest = *others + 1;
    }
    return fewest;
}

bool isDartAtDouble(int remaining, int points, bool isLastDart)
{
    if (remaining == 50)
        return isLastDart || points == 0 || points == 25 || points == 50;
    return isFinishingDouble(remaining);
}

/// As mostDartsAtDouble, -1 when the darts can't score the number.
static int dartsAtDoubleIn(int darts, int number, int remaining)
{
    if (darts == 1)
        return isOneDartScore(number) ? isDartAtDouble(remaining, number, true) : -1;
    int most = -1;
    for (int first = 0; first <= std::min(number, 60); ++first) {
        if (!isOneDartScore(first))
            continue;
        const int rest = dartsAtDoubleIn(darts - 1, number - first, remaining - first);
        // For 40 in two darts from 40, a miss and then a double 20 give the most, 2.
        if (rest >= 0)
            most = std::max(most, rest + isDartAtDouble(remaining, first, false));
    }
    return most;
}

int mostDartsAtDouble(int dartsUsed, int number, int remaining)
{
    // The recursion stops at one dart, so fewer must not enter it. An impossible score comes back
    // as -1 and becomes 0.
    return dartsUsed < 1 ? 0 : std::max(0, dartsAtDoubleIn(dartsUsed, number, remaining));
}

} // namespace tarnwick
