/*
 * Plays a visit for the computer opponent, dart by dart. A target is chosen from the score, the
 * darts left and the out mode; then chance decides whether it is hit or where the dart strays to,
 * and the points come off. The visit ends after three darts, at 0 or at a bust, and buildX01Score
 * makes the result. The choice of target uses the plain probabilities of the level, while the
 * throw also depends on the average so far.
 */
#include "games/x01/x01_bot.h"

#include "games/bots/bot_levels.h"
#include "games/x01/checkout.h"

#include <algorithm>
#include <vector>

namespace tarnwick
{

using namespace Qt::StringLiterals;

/// The opponent as it throws now. Below its level's average it throws trebles better, above it
/// worse, so that over a match it comes out at its level.
struct X01Thrower {
    const X01BotLevelRow &level;
    std::optional<double> average; ///< of three darts so far in this leg
    const Chance &chance;
};

static std::optional<double> averageOf(const QList<X01Score> &visits)
{
    int points = 0, darts = 0;
    for (const X01Score &visit : visits) {
        points += visit.number;
        darts += visit.dartsUsed;
    }
    // The 3.0 keeps fractions that integers would cut off; 200 points with 6 darts make 100.
    // Without darts there is no average.
    return darts > 0 ? std::optional(3.0 * points / darts) : std::nullopt;
}

static double x01HitProbability(Dart target, const X01BotLevelRow &level,
                                std::optional<double> average = {})
{
    // Tested before the multipliers, so that the bull keeps its own probability.
    if (target == bull)
        return level.bullHitProbability;
    if (target.multiplier == 2)
        return level.doubleHitProbability;
    if (target.multiplier == 1)
        return level.singleHitProbability;
    // Also keeps an average of 0 out of the division below.
    if (average.value_or(0) <= 0)
        return level.trebleHitProbability;
    // An expected average of 60 gives a factor of 1.5 against 40 so far and 0.5 against 120. The
    // limits keep an extreme average from taking over, and a treble is never certain or
    // impossible.
    const double factor = std::clamp(level.expectedAverage / *average, 0.4, 1.5);
    return std::clamp(level.trebleHitProbability * factor, 0.01, 0.95);
}

/// The one dart that ends the leg where more than a double may do so.
static std::optional<Dart> finishingTarget(int remaining, X01OutMode out)
{
    // Double out is left to the routes.
    if (out == X01OutMode::doubleOut)
        return std::nullopt;
    if (remaining == bull.points())
        return bull;
    if (out == X01OutMode::straightOut) {
        return remaining <= 20 || remaining == 25 ? std::optional(Dart{remaining, 1})
                                                  : std::nullopt;
    }
    // Trebles come first, so 36 is tried as treble 12 and not as double 18.
    if (remaining <= 60 && remaining % 3 == 0)
        return Dart{remaining / 3, 3};
    if (remaining <= 40 && remaining % 2 == 0)
        return Dart{remaining / 2, 2};
    return std::nullopt;
}

/// The first dart of the route that this opponent is most likely to hit throughout.
static std::optional<Dart> routeTarget(int remaining, int dartsLeft, const X01BotLevelRow &level)
{
    std::optional<Dart> target;
    double best = 0;
    for (const CheckoutRoute &route : checkoutRoutes(remaining)) {
        // Drops setup routes and those too long for the darts left. Each route for 60 takes at
        // least two darts, so with one left nothing is found.
        if (route.leaves > 0 || route.darts.size() > dartsLeft)
            continue;
        double probability = 1;
        for (const Dart dart : route.darts)
            probability *= x01HitProbability(dart, level);
        if (probability > best) {
            best = probability;
            target = route.darts.first();
        }
    }
    return target;
}

static Dart chooseX01Target(int remaining, int dartsLeft, X01OutMode out,
                            const X01BotLevelRow &level)
{
    if (const auto target = finishingTarget(remaining, out))
        return *target;
    if (const auto target = routeTarget(remaining, dartsLeft, level))
        return *target;
    // The true lets any dart count as a valid finish, so only the points decide. With 61 and one
    // dart left under double out, treble 20 would leave 1, so treble 19 is taken.
    for (const Dart target : {Dart{20, 3}, Dart{19, 3}, Dart{18, 3}, bull}) {
        if (!isBust(remaining - target.points(), out, true))
            return target;
    }
    return {20, 3};
}

/// Where a dart lands that missed its target: near it, or off the board.
static Dart x01StrayDart(Dart target, const X01Thrower &thrower)
{
    const X01BotStrayWeights &weights = thrower.level.strayWeights;

    std::vector<std::pair<Dart, double>> landings{{{target.number, 1}, weights.sameNumber}};
    if (target.number == bull.number) {
        for (const int number : {20, 3, 17, 2})
            landings.push_back({{number, 1}, weights.neighbourSingle});
    } else {
        const auto place = std::ranges::find(boardNumbers, target.number) - boardNumbers.begin();
        // Adding 19 goes one place back round the board without a negative index: from 0 to 19.
        const int before = boardNumbers[(place + 19) % 20];
        const int after = boardNumbers[(place + 1) % 20];
        if (target.multiplier > 1) {
            landings.push_back({{before, target.multiplier}, weights.neighbourRing});
            landings.push_back({{after, target.multiplier}, weights.neighbourRing});
        }
        landings.push_back({{before, 1}, weights.neighbourSingle});
        landings.push_back({{after, 1}, weights.neighbourSingle});
    }
    landings.push_back({{}, weights.miss});

    // The weights needn't add up to 1, as the draw is scaled by their sum. With weights 5, 3 and
    // 2, a chance of 0.6 gives 6, which falls to 1 and then to -2, so the second landing is taken.
    double total = 0;
    for (const auto &[dart, weight] : landings)
        total += weight;
    double left = thrower.chance() * total;
    for (const auto &[dart, weight] : landings) {
        left -= weight;
        if (left <= 0)
            return dart;
    }
    // Rounding can leave a little above 0 after the last weight; that counts as a miss.
    return {};
}

static Dart throwX01Dart(Dart target, const X01Thrower &thrower)
{
    const bool hit = thrower.chance() < x01HitProbability(target, thrower.level, thrower.average);
    return hit ? target : x01StrayDart(target, thrower);
}

static X01Score playX01BotVisit(const X01GameScore &score, X01OutMode out,
                                const X01Thrower &thrower)
{
    const int start = score.remainingScore.number;
    int remaining = start, dartsAtDouble = 0;
    QStringList landed;
    bool mayFinish = false;
    do {
        const Dart target = chooseX01Target(remaining, 3 - int(landed.size()), out, thrower.level);
        // A dart at a treble is an attempt where only doubles and trebles end the leg.
        const bool isAtDouble =
            target.multiplier == 2 || (target.multiplier == 3 && out == X01OutMode::masterOut);
        // Counts by the aim, before the throw, wherever the dart lands. From 40, a single 20 hit
        // instead of double 20 counts, and so does the next try at double 10.
        dartsAtDouble += isAtDouble && target.points() == remaining;
        const Dart dart = throwX01Dart(target, thrower);
        landed.append(dart.number == 0 ? u"MISS"_s : dartLabel(dart));
        remaining -= dart.points();
        // Tells of the latest dart only, the one by which the loop and buildX01Score judge a
        // finish.
        mayFinish = isFinishingDart(dart, out);
    } while (landed.size() < 3 && remaining > 0 && !isBust(remaining, out, mayFinish));

    return buildX01Score({.number = start - remaining,
                          .dartsUsed = int(landed.size()),
                          .label = landed.join(u", "_s),
                          .dartsUsedOnDouble = dartsAtDouble},
                         start, out, mayFinish);
}

X01Score x01BotVisit(const X01Game &game, const Chance &chance)
{
    // Needs a participant to throw, and that one has to be an X01Bot, since std::get throws for
    // another type.
    const X01Bot &bot = std::get<X01Bot>(*currentParticipant(game));
    return playX01BotVisit(bot.gameScore, outModeOf(game.settings),
                           {x01BotLevel(bot.level), averageOf(bot.gameScore.scoreLog), chance});
}

} // namespace tarnwick
