// What up to three darts can make: totals, finishes, and darts at a double on the way.
//
// The questions about darts at a double follow double out under master out too.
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

/// The fewest darts that end a leg on a double, none when three can't.
std::optional<int> fewestDartsToFinish(int remaining);

inline bool isFinishableScore(int remaining)
{
    return fewestDartsToFinish(remaining).has_value();
}

/// How many of the next three darts can go for a double.
int maxDartsAtDouble(int remaining);

/// Whether a dart that scored `points` went for a double. At 50 it may have been laid up instead,
/// unless it was the last one of the visit.
bool isDartAtDouble(int remaining, int points, bool isLastDart);

/// The most darts at a double among all ways to score `number` with this many darts.
int countDartsAtDouble(int dartsUsed, int number, int remaining);

} // namespace tarnwick
