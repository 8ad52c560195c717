// How a leg of X01 can be ended: with how many darts, and by which routes.
#pragma once

#include "domain/x01.h"
#include "games/dart.h"

namespace tarnwick
{

/// The fewest darts that end a leg on a double, none when three can't. Where the first dart has to
/// be a double too, the leg `opensWithDouble`. Questions about darts ask this under master out too.
std::optional<int> fewestDartsToFinish(int remaining, bool opensWithDouble = false);

inline bool isFinishableScore(int remaining, bool opensWithDouble = false)
{
    return fewestDartsToFinish(remaining, opensWithDouble).has_value();
}

/// Darts that end the leg; for a score too high for that, three darts and the points they leave.
struct CheckoutRoute {
    QList<Dart> darts;
    int leaves = 0;

    bool operator==(const CheckoutRoute &) const = default;
};

/// The routes for a score from 2 to 250, the best first; none for any other.
QList<CheckoutRoute> checkoutRoutes(int remaining);

/// What the match screen shows for the participant to throw: routes, or a text in their place.
struct X01CheckoutSuggestion {
    QList<CheckoutRoute> routes = {};
    QString text = {};
};

/// Follows the darts and checked scores already entered in the visit.
X01CheckoutSuggestion checkoutSuggestion(const X01GameScore &score,
                                         const X01GameSettings &settings);

} // namespace tarnwick
