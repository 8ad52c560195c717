/*
 * Applies and takes back darts of Around the Clock. The log of visits is what counts: targets and
 * numbers of darts are worked out anew from it after each dart. A dart goes into the thrower's log
 * first, then the scores are counted, then the winner is looked for, and the statistics come last,
 * since they depend on a match being won. Taking back changes only the log and who of a team is to
 * throw, and leaves the counting to the caller.
 */
#include "games/atc/atc_rules.h"

#include "statistics/atc_statistics.h"

#include <numeric>

namespace tarnwick
{

using Rules = GameRules<AtcGame>;

// Points into the log, so it must not be used once the log has changed.
const AtcScore *openVisit(const QList<AtcScore> &log)
{
    return !log.isEmpty() && log.last().dartsUsed < 3 ? &log.last() : nullptr;
}

// From 1 to 20, then the bull as 25, whose successor 26 is atcRoundFinished.
static int targetAfter(int target)
{
    return target == 20 ? 25 : target + 1;
}

/// Puts the visit in place of the one that it continues. Of a team's members only the one who threw
/// its last dart has it too.
static void logVisit(IAtcParticipant &thrower, const AtcScore &visit)
{
    const AtcTeam *team = teamIn(thrower);
    const QString memberId = team ? team->currentPlayerId : QString();
    const QString throwerId = uidOf(thrower);
    forEachScorer(thrower, [&](auto &scorer) {
        QList<AtcScore> &log = scorer.gameScore.scoreLog;
        // The uid marks a visit as the same one grown or shortened. One with no darts left is
        // removed and not put back.
        if (!log.isEmpty() && log.constLast().uid == visit.uid)
            log.removeLast();
        if (!visit.history.isEmpty() && (scorer.uid == throwerId || scorer.uid == memberId))
            log.append(visit);
    });
}

// Keeps the uid and the target of the visit begun, and derives both counts from the darts: 1, 0, 1
// gives three darts and two hits.
static AtcScore visitOf(const AtcScore &begun, const QList<int> &history)
{
    AtcScore visit = begun;
    visit.history = history;
    visit.dartsUsed = int(history.size());
    visit.hits = std::accumulate(history.begin(), history.end(), 0);
    return visit;
}

/// The uid of who has won the leg with the visit just thrown, empty when nobody has.
static QString winnerOfLeg(const AtcGame &game)
{
    const QString &throwerId = game.currentParticipantId;
    if (!game.settings.oneDartPerDouble) {
        const bool isFinished =
            gameScoreOf(*currentParticipant(game)).currentTarget == atcRoundFinished;
        return isFinished ? throwerId : QString();
    }
    // All have thrown the same number of darts at the end of a round; the most hits win.
    QString winnerId;
    // Below any count, so that somebody wins even when nobody has hit. In a tie the first one met
    // stays the winner.
    int most = -1;
    for (const auto &[uid, participant] : game.participants) {
        const AtcGameScore &score = gameScoreOf(participant);
        int hits = 0;
        for (const AtcScore &visit : score.scoreLog)
            hits += visit.hits;
        if (score.currentTarget == atcRoundFinished && hits > most) {
            most = hits;
            winnerId = uid;
        }
    }
    // Until the last in order has thrown, the others' hits aren't comparable and nobody wins.
    return throwingOrder(game).last() == throwerId ? winnerId : QString();
}

AtcDartOutcome applyAtcDart(AtcGame game, bool isHit)
{
    if (!currentParticipant(game))
        return {std::move(game), {}, false};
    // Both references lead into the game, so the target read through them after countScores() is
    // the new one.
    IAtcParticipant &thrower = game.participants[game.currentParticipantId];
    const AtcGameScore &score = gameScoreOf(thrower);
    const AtcScore *open = openVisit(score.scoreLog);
    // A copy, because logVisit() removes the original from the log.
    const AtcScore begun = open ? *open : AtcScore{.targetNum = score.currentTarget};
    const AtcScore visit = visitOf(begun, begun.history + QList{int(isHit)});
    logVisit(thrower, visit);
    Rules::countScores(game);

    // A visit ends early when its thrower is through, even after one dart.
    const bool isOver = visit.dartsUsed == 3 || score.currentTarget == atcRoundFinished;
    const QString winnerId = isOver ? winnerOfLeg(game) : QString();
    const VisitWins wins = winnerId.isEmpty() ? VisitWins{} : winLeg(game, winnerId);
    Rules::countStatistics(game);
    return {std::move(game), wins, isOver};
}

// The team's log must not be empty. The member is known by having the same visit at the end of
// their own log.
QString Rules::lastMember(const AtcTeam &team)
{
    const QString visitId = team.gameScore.scoreLog.last().uid;
    for (const AtcPlayer &player : team.players) {
        const QList<AtcScore> &log = player.gameScore.scoreLog;
        if (!log.isEmpty() && log.last().uid == visitId)
            return player.uid;
    }
    return {};
}

void Rules::countScores(AtcGame &game)
{
    forEachParticipant(game, [&](IAtcParticipant &participant) {
        int target = 1;
        for (const AtcScore &visit : gameScoreOf(participant).scoreLog) {
            for (const int hit : visit.history) {
                // With one dart for each target a miss moves on too, so 21 darts lead from 1 to
                // the end. Otherwise only hits do: two hits at 20 and 25 reach 26.
                if ((hit || game.settings.oneDartPerDouble) && target < atcRoundFinished)
                    target = targetAfter(target);
            }
        }
        // Members share the target of their team, but count only the darts in their own logs.
        forEachScorer(participant, [&](auto &scorer) {
            AtcGameScore &score = scorer.gameScore;
            score.currentTarget = target;
            score.dartsThrown = 0;
            for (const AtcScore &visit : score.scoreLog)
                score.dartsThrown += visit.dartsUsed;
        });
    });
}

void Rules::countStatistics(AtcGame &game)
{
    forEachParticipant(game, [&](IAtcParticipant &participant) {
        const bool isMatchWon = winsInLeg(game, participant).match;
        forEachScorer(participant, [&](auto &scorer) {
            scorer.gameStatistics =
                computeAtcGameStatistics(scorer.gameScore, game.settings, isMatchWon);
        });
    });
}

QList<int> Rules::takeBack(AtcGame &game)
{
    IAtcParticipant &thrower = game.participants[game.currentParticipantId];
    // Must come before logVisit(), which changes the log of the current member only.
    if (AtcTeam *team = teamIn(thrower))
        team->currentPlayerId = lastMember(*team);
    const AtcScore visit = gameScoreOf(thrower).scoreLog.last();
    // A bot's visit goes whole. A person's 1, 0, 1 becomes 1, 0, and a single dart leaves no
    // visit.
    logVisit(thrower,
             visitOf(visit, isBot(thrower) ? QList<int>()
                                           : visit.history.first(visit.history.size() - 1)));
    return visit.history;
}

} // namespace tarnwick
