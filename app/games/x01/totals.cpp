#include "games/x01/totals.h"

#include <algorithm>
#include <array>

namespace tarnwick
{

/// For each total up to `highest` the fewest darts that make it, the last one as `canBeLast` asks;
/// 0 where three darts can't.
template <int highest>
static constexpr auto fewestDarts(bool (*canBeLast)(int))
{
    std::array<int, highest + 1> fewest{};
    for (int total = 0; total <= highest; ++total)
        fewest[total] = canBeLast(total);
    for (int darts = 2; darts <= 3; ++darts) {
        for (int total = 0; total <= highest; ++total) {
            for (int first = 0; first <= total && fewest[total] == 0; ++first) {
                if (isOneDartScore(first) && fewest[total - first] == darts - 1)
                    fewest[total] = darts;
            }
        }
    }
    return fewest;
}

static constexpr auto dartsForTotal = fewestDarts<180>(isOneDartScore);
static constexpr auto dartsToFinish = fewestDarts<170>(isFinishingDouble);

template <size_t size>
static std::optional<int> lookUp(const std::array<int, size> &fewest, int total)
{
    if (total < 0 || total >= int(size) || fewest[total] == 0)
        return std::nullopt;
    return fewest[total];
}

std::optional<int> minDartsForTotal(int total)
{
    return lookUp(dartsForTotal, total);
}

std::optional<int> fewestDartsToFinish(int remaining)
{
    return lookUp(dartsToFinish, remaining);
}

int maxDartsAtDouble(int remaining)
{
    return 4 - fewestDartsToFinish(remaining).value_or(4);
}

bool isDartAtDouble(int remaining, int points, bool isLastDart)
{
    if (remaining == 50)
        return isLastDart || points == 0 || points == 25 || points == 50;
    return isFinishingDouble(remaining);
}

/// As countDartsAtDouble, -1 when the darts can't score the number.
static int mostDartsAtDouble(int darts, int number, int remaining)
{
    if (darts == 1)
        return isOneDartScore(number) ? isDartAtDouble(remaining, number, true) : -1;
    int most = -1;
    for (int first = 0; first <= std::min(number, 60); ++first) {
        if (!isOneDartScore(first))
            continue;
        const int rest = mostDartsAtDouble(darts - 1, number - first, remaining - first);
        if (rest >= 0)
            most = std::max(most, rest + isDartAtDouble(remaining, first, false));
    }
    return most;
}

int countDartsAtDouble(int dartsUsed, int number, int remaining)
{
    return dartsUsed < 1 ? 0 : std::max(0, mostDartsAtDouble(dartsUsed, number, remaining));
}

} // namespace tarnwick
