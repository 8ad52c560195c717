// The source of chance of the computer opponents; tests bring draws of their own.
#pragma once

#include <functional>

namespace tarnwick
{

/// Gives the next real number in [0, 1).
using Chance = std::function<double()>;

Chance randomChance();

} // namespace tarnwick
