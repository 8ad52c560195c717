#include "games/x01/x01_rules.h"

#include "games/x01/checkout.h"
#include "games/x01/totals.h"
#include "statistics/x01_statistics.h"

#include <stdexcept>

namespace tarnwick
{

X01OutMode outModeOf(const X01GameSettings &settings)
{
    return settings.masterOut   ? X01OutMode::masterOut
           : settings.doubleOut ? X01OutMode::doubleOut
                                : X01OutMode::straightOut;
}

bool isFinishingDart(Dart dart, X01OutMode out)
{
    return out == X01OutMode::straightOut || dart.multiplier == 2 ||
           (out == X01OutMode::masterOut && dart.multiplier == 3);
}

bool isBust(int left, X01OutMode out, bool mayFinish)
{
    return left < 0 || (left == 0 && !mayFinish) || (left == 1 && out != X01OutMode::straightOut);
}

X01Score buildX01Score(X01Score thrown, int remaining, X01OutMode out, bool mayFinish)
{
    const int left = remaining - thrown.number;
    thrown.isBust = isBust(left, out, mayFinish);
    thrown.remainingScoreNum = thrown.isBust ? remaining : left;
    if (thrown.isBust)
        thrown.number = 0;
    // The dart that ended the leg was a hit, so it was an attempt too, whatever the out mode.
    if (thrown.remainingScoreNum == 0)
        thrown.dartsUsedOnDouble = std::max(1, thrown.dartsUsedOnDouble.value_or(0));
    return thrown;
}

static void clearInput(X01GameScore &score)
{
    score.typedScore.number = 0;
    score.typedScorePerDart = {};
    score.checkedScoresLog.clear();
}

static std::optional<X01DartsQuestion> questionAbout(const X01Score &visit, int remaining,
                                                     const X01GameSettings &settings)
{
    const auto fewest = fewestDartsToFinish(remaining, needsDoubleIn(settings, remaining));
    if (settings.scoreInputType == X01ScoreInputType::darts || !fewest ||
        outModeOf(settings) == X01OutMode::straightOut)
        return std::nullopt;
    int most = 4 - *fewest; // darts of a visit that can have gone for a double
    if (visit.remainingScoreNum == 0) {
        if (most == 1)
            return std::nullopt; // it took all three darts
        return X01DartsQuestion{fewest, most};
    }
    // From further up, the total tells how many darts can have come as far as a double.
    if (remaining > 40 && remaining != 50 && !visit.isBust)
        most = std::min(most, mostDartsAtDouble(visit.dartsUsed, visit.number, remaining));
    return most > 0 ? std::optional(X01DartsQuestion{std::nullopt, most}) : std::nullopt;
}

X01VisitOutcome applyX01Visit(X01Game game, const X01Score &visit)
{
    if (!currentParticipant(game))
        throw std::invalid_argument("A visit needs somebody to throw it");
    IX01Participant &thrower = game.participants[game.currentParticipantId];
    const auto question =
        questionAbout(visit, gameScoreOf(thrower).remainingScore.number, game.settings);

    std::visit(
        [&](auto &own) {
            own.gameScore.scoreLog.append(visit);
            clearInput(own.gameScore);
        },
        thrower);
    forEachScorer(thrower, [&](auto &scorer) {
        scorer.gameScore.remainingScore.number = visit.remainingScoreNum;
    });
    if (X01Team *team = teamIn(thrower)) {
        for (X01Player &member : team->players) {
            if (member.uid != team->currentPlayerId)
                continue;
            X01Score own = visit;
            own.team = {member.uid, {{member.uid, int(member.gameScore.scoreLog.size())}}};
            member.gameScore.scoreLog.append(own);
        }
    }

    const VisitWins wins =
        visit.remainingScoreNum == 0 ? winLeg(game, game.currentParticipantId) : VisitWins{};
    return {std::move(game), wins, question};
}

/// The darts of a bust: those that it took to get to a double, then those thrown at it.
static int dartsUsedAfterBust(const X01Score &visit, int atDouble, const X01GameSettings &settings)
{
    if (atDouble < 1)
        return visit.dartsUsed;
    const int left = visit.remainingScoreNum;
    const auto fewest = fewestDartsToFinish(left, needsDoubleIn(settings, left));
    return std::clamp(atDouble + fewest.value_or(1) - 1, 1, 3);
}

X01Game recordX01Darts(X01Game game, const X01Darts &darts)
{
    IX01Participant &thrower = game.participants[game.currentParticipantId];
    X01Score visit = gameScoreOf(thrower).scoreLog.last();
    const bool isFinish = visit.remainingScoreNum == 0;
    visit.dartsUsedOnDouble = std::max(darts.atDouble, int(isFinish));
    if (isFinish)
        visit.dartsUsed = darts.used;
    else if (visit.isBust)
        visit.dartsUsed = dartsUsedAfterBust(visit, darts.atDouble, game.settings);

    forEachScorer(thrower, [&](auto &scorer) {
        auto &log = scorer.gameScore.scoreLog;
        if (log.isEmpty() || log.constLast().uid != visit.uid)
            return;
        log.last().dartsUsed = visit.dartsUsed;
        log.last().dartsUsedOnDouble = visit.dartsUsedOnDouble;
    });
    return game;
}

using Rules = GameRules<X01Game>;

QString Rules::lastMember(const X01Team &team)
{
    const X01Score &visit = team.gameScore.scoreLog.last();
    return visit.team ? visit.team->playerId : QString();
}

void Rules::countScores(X01Game &game)
{
    forEachParticipant(game, [&](IX01Participant &participant) {
        const QList<X01Score> &visits = gameScoreOf(participant).scoreLog;
        const int left = visits.isEmpty() ? game.settings.points : visits.last().remainingScoreNum;
        forEachScorer(participant,
                      [&](auto &scorer) { scorer.gameScore.remainingScore.number = left; });
    });
}

void Rules::countStatistics(X01Game &game)
{
    const X01GameSettings &settings = game.settings;
    forEachParticipant(game, [&](IX01Participant &participant) {
        const VisitWins wins = winsInLeg(game, participant);
        participant = updateX01ParticipantStatistics(std::move(participant), settings.currentSet,
                                                     settings.currentLeg, wins);
    });
}

void Rules::dropLegInPlay(X01Game &game)
{
    forEachParticipant(game, [&](IX01Participant &participant) {
        forEachScorer(participant, [&](auto &scorer) {
            scorer.gameStatistics = trimX01GameStatisticsToCompletedLegs(
                scorer.gameStatistics, game.settings.currentSet, game.settings.currentLeg);
        });
    });
}

void Rules::dropInput(X01Game &game)
{
    forEachParticipant(game, [](IX01Participant &participant) {
        forEachScorer(participant, [](auto &scorer) { clearInput(scorer.gameScore); });
    });
}

X01Score Rules::takeBack(X01Game &game)
{
    IX01Participant &thrower = game.participants[game.currentParticipantId];
    X01Score visit = gameScoreOf(thrower).scoreLog.last();
    forEachScorer(thrower, [&](auto &scorer) {
        auto &log = scorer.gameScore.scoreLog;
        if (!log.isEmpty() && log.constLast().uid == visit.uid)
            log.removeLast();
    });
    if (X01Team *team = teamIn(thrower); team && visit.team)
        team->currentPlayerId = visit.team->playerId;
    visit.uid = newUid(); // thrown again, it's another visit
    return visit;
}

} // namespace tarnwick
