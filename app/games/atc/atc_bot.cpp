/*
 * Throws the computer's visit: three independent draws, each a hit when below the level's hit
 * rate.
 */
#include "games/atc/atc_bot.h"

#include "games/bots/bot_levels.h"

namespace tarnwick
{

QList<int> atcBotVisit(int level, const Chance &chance)
{
    const double hitRate = hitProbability(level);
    QList<int> hits;
    while (hits.size() < 3)
        hits.append(chance() < hitRate);
    return hits;
}

} // namespace tarnwick
