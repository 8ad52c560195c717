#include "games/x01/x01_rules.h"

#include "games/match_rules.h"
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

/// How far the next leg's opener stands from this leg's. The legs of a set are opened in turn; the
/// next set by the participant after the one who opened this set, `leg - 1` places back.
static int openerSteps(int leg, bool isSetWon)
{
    return isSetWon ? 1 - (leg - 1) : 1;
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
    int most = maxDartsAtDouble(remaining);
    if (settings.scoreInputType == X01ScoreInputType::darts || most == 0 ||
        outModeOf(settings) == X01OutMode::straightOut)
        return std::nullopt;
    if (visit.remainingScoreNum == 0) {
        if (most == 1)
            return std::nullopt; // it took all three darts
        return X01DartsQuestion{fewestDartsToFinish(remaining), most};
    }
    // From further up, the total tells how many darts can have come as far as a double.
    if (remaining > 40 && remaining != 50 && !visit.isBust)
        most = std::min(most, countDartsAtDouble(visit.dartsUsed, visit.number, remaining));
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
static int dartsUsedAfterBust(const X01Score &visit, int atDouble)
{
    if (atDouble < 1)
        return visit.dartsUsed;
    return std::clamp(atDouble + fewestDartsToFinish(visit.remainingScoreNum).value_or(1) - 1, 1,
                      3);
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
        visit.dartsUsed = dartsUsedAfterBust(visit, darts.atDouble);

    forEachScorer(thrower, [&](auto &scorer) {
        auto &log = scorer.gameScore.scoreLog;
        if (log.isEmpty() || log.constLast().uid != visit.uid)
            return;
        log.last().dartsUsed = visit.dartsUsed;
        log.last().dartsUsedOnDouble = visit.dartsUsedOnDouble;
    });
    return game;
}

X01Game completeX01Turn(X01Game game, const VisitWins &wins)
{
    const X01GameSettings &settings = game.settings;
    const QString throwerId = game.currentParticipantId;
    IX01Participant &thrower = game.participants[throwerId];
    thrower = updateX01ParticipantStatistics(std::move(thrower), settings.currentSet,
                                             settings.currentLeg, wins);
    if (wins.leg)
        startNextLeg(game, wins, openerSteps(settings.currentLeg, wins.set));
    else
        passTurn(game);
    if (wins.match) {
        game.status = GameStatus::finished;
        game.winner = game.participants.value(throwerId);
    }
    game.viewParticipantId.clear();
    return game;
}

/// Goes back to the end of the leg before. Gives the uid of its winner, empty when there is none.
static QString reopenPreviousLeg(X01Game &game)
{
    const std::optional<LegPlace> place = previousLeg(game);
    const QString winnerId = place ? winnerOf(game, *place) : QString();
    if (winnerId.isEmpty())
        return {};
    reopenLeg(game, *place, openerSteps(place->leg, place->set < game.settings.currentSet));
    forEachParticipant(game, [](IX01Participant &participant) {
        const QList<X01Score> &visits = gameScoreOf(participant).scoreLog;
        X01Team *team = teamIn(participant);
        if (team && !visits.isEmpty() && visits.last().team)
            team->currentPlayerId = memberAfter(*team, visits.last().team->playerId);
    });
    return winnerId;
}

/// Takes the last visit out of the logs; its thrower is to throw again.
static X01Score takeLastVisit(X01Game &game, const QString &throwerId)
{
    IX01Participant &thrower = game.participants[throwerId];
    const X01Score visit = gameScoreOf(thrower).scoreLog.last();
    forEachScorer(thrower, [&](auto &scorer) {
        auto &log = scorer.gameScore.scoreLog;
        if (!log.isEmpty() && log.constLast().uid == visit.uid)
            log.removeLast();
    });
    if (X01Team *team = teamIn(thrower); team && visit.team)
        team->currentPlayerId = visit.team->playerId;
    game.currentParticipantId = throwerId;
    return visit;
}

/// Makes what follows from the visits anew.
static void recount(X01Game &game)
{
    const X01GameSettings &settings = game.settings;
    forEachParticipant(game, [&](IX01Participant &participant) {
        const QList<X01Score> &visits = gameScoreOf(participant).scoreLog;
        const int left = visits.isEmpty() ? settings.points : visits.last().remainingScoreNum;
        forEachScorer(participant, [&](auto &scorer) {
            scorer.gameScore.remainingScore.number = left;
            clearInput(scorer.gameScore);
        });
        participant = updateX01ParticipantStatistics(std::move(participant), settings.currentSet,
                                                     settings.currentLeg);
    });
}

X01UndoOutcome undoX01Visit(X01Game game, X01BotVisitCache &undone)
{
    bool isLegReopened = false;
    while (currentParticipant(game)) {
        QString throwerId = participantFromCurrent(game, -1);
        if (gameScoreOf(*game.participants.find(throwerId)).scoreLog.isEmpty()) {
            // Nobody has thrown in this leg.
            throwerId = reopenPreviousLeg(game);
            if (throwerId.isEmpty())
                break;
            isLegReopened = true;
        }
        const X01Score visit = takeLastVisit(game, throwerId);
        recount(game);
        if (!isBot(*currentParticipant(game)))
            break;
        undone[throwerId].append(visit);
    }
    game.viewParticipantId = game.currentParticipantId;
    return {std::move(game), isLegReopened};
}

} // namespace tarnwick
