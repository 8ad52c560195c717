// How strong and how fast the computer opponents play: all that a level from 1 to 20 means.
#pragma once

#include "domain/enums.h"

#include <QList>

#include <chrono>

namespace tarnwick
{

/// Where a missed dart lands, as relative weights.
struct X01BotStrayWeights {
    double sameNumber = 0;      ///< the single of the aimed number; the outer bull for a bull
    double neighbourRing = 0;   ///< the aimed ring of each neighbour on the board
    double neighbourSingle = 0; ///< the single of each neighbour
    double miss = 0;
};

struct X01BotLevelRow {
    double expectedAverage; ///< of three darts
    double trebleHitProbability;
    double doubleHitProbability;
    double bullHitProbability;
    double singleHitProbability;
    X01BotStrayWeights strayWeights;
};

// Both throw std::out_of_range for a level that there isn't.
const X01BotLevelRow &x01BotLevel(int level);
/// How often a dart hits its target in Cricket and Around the Clock.
double hitProbability(int level);
/// How often a missed dart leaves the board in Cricket. Otherwise it lands in the single of its
/// number.
inline constexpr double cricketStrayProbability = 0.2;

/// A line of what the setup tells about a level.
struct BotInfoRow {
    QString message; ///< the name of its label in the catalogue
    QString value;
    QString icon;
};
QList<BotInfoRow> x01BotInfoRows(int level);
QList<BotInfoRow> cricketBotInfoRows(int level);
/// What stands beside an opponent's name in the statistics: the average of three darts, or the
/// marks in a round.
QString x01BotAverageLabel(int level);
QString cricketBotAverageLabel(int level);

template <class Bot>
Bot newBot(int level)
{
    return {.level = level, .name = QStringLiteral("Bot Level %1").arg(level)};
}

std::chrono::milliseconds delayPerDart(BotScoringAnimationSpeed speed);

} // namespace tarnwick
