/*
 * Plays a Cricket visit for the computer. Each dart is aimed by the state of the game, drawn, and
 * applied to a local copy, so the next one is aimed with its marks and points already counted. The
 * caller's game stays as it was.
 */
#include "games/cricket/cricket_bot.h"

#include "games/bots/bot_levels.h"

namespace tarnwick
{

using namespace Qt::StringLiterals;

/// The number to throw at, none when there is nothing left to do.
static std::optional<int> chooseCricketTarget(const CricketGame &game)
{
    const CricketGameScore &own = gameScoreOf(*currentParticipant(game));
    const auto hasClosed = [](const CricketGameScore &score, int number) {
        return score.typedTargetNumbersStatus.value(number).total >= marksToClose;
    };
    // Cut-throat points harm the others, so there are never enough of them.
    bool wantsPoints = game.settings.ruleMode == CricketRuleMode::cutthroat || own.totalScore == 0;
    QList<const CricketGameScore *> others;
    for (const auto &[uid, participant] : game.participants) {
        if (uid == game.currentParticipantId)
            continue;
        others.append(&gameScoreOf(participant));
        // Being level isn't enough: points are wanted until every other total is lower.
        wantsPoints |= others.last()->totalScore >= own.totalScore;
    }

    // The first number found for each purpose, which is the highest: closed here but still open to
    // another, open here but closed by another, and simply open here.
    std::optional<int> toScore, toClose, open;
    const auto keepFirst = [](std::optional<int> &first, int number) {
        first = first.value_or(number);
    };
    // The remainder puts 25 at 0, behind 20 to 1.
    QList<int> numbers = enabledTargetNumbers(game.settings);
    // From the highest down, the bull last.
    std::sort(numbers.begin(), numbers.end(), [](int a, int b) { return a % 25 > b % 25; });
    for (const int number : numbers) {
        const auto closedBy = std::count_if(others.begin(), others.end(), [&](const auto *other) {
            return hasClosed(*other, number);
        });
        if (!hasClosed(own, number)) {
            keepFirst(open, number);
            if (closedBy > 0)
                keepFirst(toClose, number);
        } else if (closedBy < others.size()) {
            keepFirst(toScore, number);
        }
    }
    // Points go first if they are wanted and possible, then numbers on which others can score,
    // then the rest.
    return wantsPoints && toScore ? toScore : toClose ? toClose : open;
}

static QString throwCricketDart(const CricketGame &game, double hitRate, const Chance &chance)
{
    const std::optional<int> target = chooseCricketTarget(game);
    if (!target)
        return u"MISS"_s;
    const QString number = QString::number(*target);
    // The bull has no treble, so a hit there is "D25", and on 20 it is "T20".
    if (chance() < hitRate)
        return (*target == 25 ? u'D' : u'T') + number;
    return chance() < cricketStrayProbability ? u"MISS"_s : number;
}

QStringList cricketBotVisit(CricketGame game, const Chance &chance)
{
    // The participant to throw must be a bot, or std::get throws.
    const int level = std::get<CricketBot>(*currentParticipant(game)).level;
    QStringList darts;
    while (darts.size() < 3) {
        darts.append(throwCricketDart(game, hitProbability(level), chance));
        game = applyCricketDart(game, cricketDart(darts.last(), game.settings));
    }
    return darts;
}

} // namespace tarnwick
