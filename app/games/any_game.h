// The games that can be played.
#pragma once

#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/x01.h"

namespace tarnwick
{

/// In the order of GameType. What else a new game needs is listed in docs/architecture.md.
using AnyGame = std::variant<X01Game, CricketGame, AtcGame>;

template <class>
struct SettingsOfAny;
template <class... Games>
struct SettingsOfAny<std::variant<Games...>> {
    using Type = std::variant<typename Games::Settings...>;
};
using AnySettings = SettingsOfAny<AnyGame>::Type;

} // namespace tarnwick
