// How a leg of X01 can be ended: the routes that the screens suggest and the computer throws.
#pragma once

#include "domain/x01.h"
#include "games/dart.h"

namespace tarnwick
{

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
X01CheckoutSuggestion checkoutSuggestion(const X01GameScore &score, X01ScoreInputType inputType);

} // namespace tarnwick
