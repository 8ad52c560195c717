/*
 * Holds the tables behind the levels and turns them into chances, delays and the texts shown for a
 * level. The bots and the labels read the same rows, so changing a number changes both the play
 * and what is told about it. Levels count from 1 and the tables from 0.
 */
#include "games/bots/bot_levels.h"

#include <array>

namespace tarnwick
{

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

// Average; hits on a treble, a double, the bull, a single; where the others land.
static constexpr std::array<X01BotLevelRow, 20> x01Levels{{
    {23, 0.04, 0.03, 0.02, 0.50, {15, 2, 8, 35}},
    {27, 0.05, 0.04, 0.03, 0.53, {18, 2.3, 8, 33}},
    {31, 0.06, 0.05, 0.03, 0.55, {21, 2.6, 7.9, 32}},
    {35, 0.08, 0.07, 0.04, 0.57, {23, 3, 7.8, 30}},
    {40, 0.10, 0.09, 0.05, 0.59, {26, 3.3, 7.8, 28}},
    {45, 0.12, 0.11, 0.06, 0.61, {29, 3.6, 7.7, 26}},
    {51, 0.15, 0.13, 0.07, 0.63, {32, 3.9, 7.7, 25}},
    {56, 0.17, 0.15, 0.08, 0.65, {35, 4.2, 7.6, 23}},
    {61, 0.20, 0.17, 0.10, 0.67, {37, 4.5, 7.6, 21}},
    {66, 0.22, 0.20, 0.12, 0.69, {40, 4.8, 7.5, 19}},
    {71, 0.25, 0.23, 0.14, 0.71, {43, 5.2, 7.5, 18}},
    {76, 0.28, 0.26, 0.16, 0.73, {46, 5.5, 7.4, 16}},
    {80, 0.30, 0.29, 0.19, 0.75, {48, 5.8, 7.4, 14}},
    {85, 0.33, 0.32, 0.22, 0.78, {51, 6.1, 7.3, 12}},
    {89, 0.35, 0.35, 0.25, 0.80, {54, 6.4, 7.3, 11}},
    {92, 0.36, 0.37, 0.28, 0.82, {57, 6.7, 7.2, 9}},
    {95, 0.38, 0.39, 0.31, 0.84, {60, 7, 7.2, 7}},
    {97, 0.39, 0.41, 0.34, 0.87, {62, 7.4, 7.1, 5}},
    {99, 0.40, 0.43, 0.37, 0.90, {65, 7.7, 7.1, 4}},
    {101, 0.41, 0.45, 0.40, 0.94, {68, 8, 7, 2}},
}};

static constexpr std::array<double, 20> hitProbabilities{0.10, 0.14, 0.17, 0.21, 0.25, 0.28, 0.32,
                                                         0.36, 0.39, 0.43, 0.47, 0.51, 0.54, 0.58,
                                                         0.62, 0.65, 0.69, 0.73, 0.76, 0.80};

const X01BotLevelRow &x01BotLevel(int level)
{
    // Level 0 wraps round to a huge index, so at() throws for it just as it does for 21.
    return x01Levels.at(size_t(level - 1));
}

double hitProbability(int level)
{
    return hitProbabilities.at(size_t(level - 1));
}

static QString percent(double part)
{
    // Rounded, not cut: 100 * 0.29 comes out just below 29 as a double.
    return QString::number(qRound(100 * part)) + u'%';
}

QList<BotInfoRow> x01BotInfoRows(int level)
{
    const X01BotLevelRow &row = x01BotLevel(level);
    return {{u"averageLabel"_s, QString::number(row.expectedAverage, 'f', 1), u"bullseye"_s},
            {u"checkoutPercentLabel"_s, percent(row.doubleHitProbability), u"check"_s}};
}

QList<BotInfoRow> cricketBotInfoRows(int level)
{
    return {{u"hitRateLabel"_s, percent(hitProbability(level)), u"bullseye"_s}};
}

QString x01BotAverageLabel(int level)
{
    // Cuts off decimals, while the info rows show one.
    return QString::number(int(x01BotLevel(level).expectedAverage));
}

QString cricketBotAverageLabel(int level)
{
    const double hit = hitProbability(level);
    // Marks expected of three darts. A hit counts as three marks, a miss as one unless it leaves
    // the board. Level 20 hits 0.8 of the time: 3 * (2.4 + 0.8 * 0.2) = 7.68.
    return QString::number(3 * (3 * hit + (1 - cricketStrayProbability) * (1 - hit)), 'f', 2);
}

std::chrono::milliseconds delayPerDart(BotScoringAnimationSpeed speed)
{
    switch (speed) {
    case BotScoringAnimationSpeed::instant:
        return 0ms;
    case BotScoringAnimationSpeed::fast:
        return 250ms;
    case BotScoringAnimationSpeed::medium:
        return 550ms;
    case BotScoringAnimationSpeed::slow:
        return 1000ms;
    case BotScoringAnimationSpeed::snail:
        return 2500ms;
    }
    // Reached only by a value outside the enumeration, which then means no delay.
    return {};
}

} // namespace tarnwick
