// What up to three darts can score, and how many of them can have gone for a double.
#pragma once

#include <optional>

namespace tarnwick
{

/// Whether one dart can score this; 0 is a miss.
constexpr bool isOneDartScore(int points)
{
    return points >= 0 && (points <= 20 || points == 25 || points == 50 ||
                           (points <= 40 && points % 2 == 0) || (points <= 60 && points % 3 == 0));
}

constexpr bool isFinishingDouble(int points)
{
    return points == 50 || (points >= 2 && points <= 40 && points % 2 == 0);
}

/// The fewest darts that score this total, none when three can't.
std::optional<int> minDartsForTotal(int total);
/// The same where the first dart has to be a double.
std::optional<int> minDartsFromDouble(int total);

/// Whether a dart that scored `points` went for a double. At 50 it may have been laid up instead,
/// unless it was the last one of the visit.
bool isDartAtDouble(int remaining, int points, bool isLastDart);

/// The most darts at a double among all ways to score `number` with this many darts.
int mostDartsAtDouble(int dartsUsed, int number, int remaining);

} // namespace tarnwick
