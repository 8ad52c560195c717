/*
 * Gives each source a generator of its own, seeded once from std::random_device.
 */
#include "games/bots/chance.h"

#include <random>

namespace tarnwick
{

Chance randomChance()
{
    return [generator = std::mt19937_64(std::random_device{}())]() mutable {
        return std::uniform_real_distribution(0.0, 1.0)(generator);
    };
}

} // namespace tarnwick
