/*
 * Derives the whole Cricket board from the darts thrown. The logs and the visit in progress are
 * the source; marks, points and closed numbers are wiped and replayed from them by countScores, so
 * code that changes darts has to run it afterwards. Darts first fill the three slots of the visit
 * in progress, and endCricketVisit then moves them to the log and looks for a won leg. A visit
 * takes three places in the log, and the code that walks through logs relies on this.
 */
#include "games/cricket/cricket_rules.h"

#include "games/dart.h"
#include "statistics/cricket_statistics.h"

namespace tarnwick
{

using namespace Qt::StringLiterals;

QList<int> enabledTargetNumbers(const CricketGameSettings &settings)
{
    QList<int> numbers;
    for (const auto &[number, status] : settings.targetNumbers) {
        if (status.enabled)
            numbers.append(number);
    }
    return numbers;
}

CricketScore cricketDart(const QString &notation, const CricketGameSettings &settings)
{
    const Dart dart = dartOf(notation);
    // The index counts enabled numbers only: with 20, 19 and 18 in play in this order, "T19" gets
    // value 57 and index 1. A number that isn't among them gets -1.
    return {.number = dart.number,
            .label = notation,
            .value = dart.points(),
            .index = int(enabledTargetNumbers(settings).indexOf(dart.number))};
}

int cricketDartMarks(const CricketScore &dart)
{
    if (dart.number == 0)
        return 0;
    if (dart.label.startsWith(u'T'))
        return 3;
    // "Bull" is a double without the prefix, so it is compared as a whole; "25" and plain numbers
    // make one mark.
    return dart.label.startsWith(u'D') || dart.label == u"Bull"_s ? 2 : 1;
}

static std::array<std::optional<CricketScore> *, 3> dartsOf(CricketTypedScore &visit)
{
    // The pointers lead into the visit itself, in throwing order, so they must not outlive it.
    return {&visit.dart1, &visit.dart2, &visit.dart3};
}

static int marksOn(int number, const ICricketParticipant &participant)
{
    return gameScoreOf(participant).typedTargetNumbersStatus.value(number).total;
}

/// Notes what a dart brings, and to whom. Gives the dart with its points in the match.
static CricketScore countDart(CricketGame &game, const QString &throwerId, CricketScore dart)
{
    const int marks = cricketDartMarks(dart);
    if (marks == 0 || !game.settings.targetNumbers.value(dart.number).enabled)
        return dart;

    ICricketParticipant &thrower = game.participants[throwerId];
    const int marksBefore = marksOn(dart.number, thrower);
    // Only marks beyond the closing ones score. After 2 marks a treble leaves 2 + 3 - 3 = 2, so
    // T20 brings 40. After none it leaves 0, and after 5 the upper bound keeps it at the dart's
    // own 3.
    const int marksToScore = std::clamp(marksBefore + marks - marksToClose, 0, marks);
    QStringList open; // those of the others who haven't closed the number
    for (const auto &[uid, other] : game.participants) {
        if (uid != throwerId && marksOn(dart.number, other) < marksToClose)
            open.append(uid);
    }
    // A number that all others have closed brings nothing more. Somebody playing alone has no
    // others, so the list is empty from the start and the size check lets the points count.
    const bool isDead = open.isEmpty() && game.participants.size() > 1;
    const bool isCutthroat = game.settings.ruleMode == CricketRuleMode::cutthroat;
    const int points = isDead ? 0 : dart.number * marksToScore;
    const int ownPoints = isCutthroat ? 0 : points;
    // The dart tells what each recipient gets in cutthroat, although the thrower's own total
    // doesn't grow by it.
    dart.score = points;
    dart.cutthroatRecipients = isCutthroat && points > 0 ? open : QStringList();

    const auto note = [&](CricketGameScore &score) {
        CricketTargetNumber &target = score.typedTargetNumbersStatus[dart.number];
        ++target.darts;
        ++(marks == 1 ? target.singles : marks == 2 ? target.doubles : target.trebles);
        target.total += marks;
        target.totalToScore += marksToScore;
        target.score += ownPoints;
        score.totalScore += ownPoints;
    };
    // The member who threw gets the same marks and points as the team. What scores was worked out
    // from the team's marks, so a member can score on a number that it hasn't closed by itself.
    note(gameScoreOf(thrower));
    if (CricketTeam *team = teamIn(thrower); team && dart.team) {
        for (CricketPlayer &member : team->players) {
            if (member.uid == dart.team->playerId)
                note(member.gameScore);
        }
    }
    for (const QString &uid : dart.cutthroatRecipients)
        gameScoreOf(game.participants[uid]).totalScore += points;
    return dart;
}

/// The visits of the team's log in which the member threw, with its own darts only.
static CricketScoreLog visitsOfMember(const CricketScoreLog &log, const QString &playerId)
{
    CricketScoreLog own;
    // Goes on by whole visits and blanks the darts of other members instead of removing them, so
    // the member's log keeps three places for a visit too.
    for (qsizetype first = 0; first < log.size(); first += 3) {
        CricketScoreLog visit = log.mid(first, 3);
        for (auto &dart : visit) {
            if (dart && (!dart->team || dart->team->playerId != playerId))
                dart.reset();
            if (!dart)
                continue;
            if (!dart->cutthroatRecipients.isEmpty())
                dart->score = 0; // others got the points
            dart->cutthroatRecipients.clear();
            dart->team.reset();
        }
        if (std::any_of(visit.begin(), visit.end(), [](const auto &dart) { return bool(dart); }))
            own += visit;
    }
    return own;
}

CricketGame applyCricketDart(CricketGame game, CricketScore dart)
{
    if (!currentParticipant(game))
        return game;
    ICricketParticipant &thrower = game.participants[game.currentParticipantId];
    // The member is written on the dart itself, because the team's current player changes with the
    // turns, while each recount and undo must still find who threw it.
    if (const CricketTeam *team = teamIn(thrower))
        dart.team = {.playerId = team->currentPlayerId};
    CricketTypedScore &visit = gameScoreOf(thrower).typedScore;
    for (auto *slot : dartsOf(visit)) {
        if (*slot)
            continue;
        *slot = dart;
        // Only the third slot completes the visit; when all slots are taken, the loop ends without
        // a change.
        visit.isRoundFinished = slot == &visit.dart3;
        GameRules<CricketGame>::countScores(game);
        break;
    }
    return game;
}

CricketGame removeLastCricketDart(CricketGame game)
{
    if (!currentParticipant(game))
        return game;
    // With no dart entered this picks the first slot, where the reset does nothing.
    CricketTypedScore &visit = gameScoreOf(game.participants[game.currentParticipantId]).typedScore;
    (visit.dart3 ? visit.dart3 : visit.dart2 ? visit.dart2 : visit.dart1).reset();
    visit.isRoundFinished = false;
    GameRules<CricketGame>::countScores(game);
    return game;
}

/// Whether the participant has closed every number in play, and nobody stands better.
static bool winsLeg(const CricketGame &game, const QString &participantId)
{
    const ICricketParticipant &thrower = *game.participants.find(participantId);
    const QList<int> targets = enabledTargetNumbers(game.settings);
    // std::all_of is true for an empty list, so without the check for targets a leg with no number
    // in play would be won at once.
    const bool isAllClosed =
        !targets.isEmpty() && std::all_of(targets.begin(), targets.end(), [&](int number) {
            return marksOn(number, thrower) >= marksToClose;
        });
    const int own = gameScoreOf(thrower).totalScore;
    const bool isCutthroat = game.settings.ruleMode == CricketRuleMode::cutthroat;
    // Equal points are enough: whoever closes everything at 60 to 60 wins. In cutthroat points are
    // a burden, so nobody may have fewer. The thrower is compared with itself too, which does no
    // harm.
    return isAllClosed &&
           std::all_of(game.participants.begin(), game.participants.end(), [&](const auto &other) {
               const int points = gameScoreOf(other.second).totalScore;
               return isCutthroat ? points >= own : points <= own;
           });
}

CricketVisitOutcome endCricketVisit(CricketGame game)
{
    if (!currentParticipant(game))
        return {std::move(game), {}};
    CricketGameScore &score = gameScoreOf(game.participants[game.currentParticipantId]);
    // Empty slots are logged as well, so that a visit of fewer darts still fills three places.
    for (const auto *dart : dartsOf(score.typedScore))
        score.scoreLog.append(*dart);
    // Cleared before the recount, which would otherwise count these darts twice, from the log and
    // from the slots.
    score.typedScore = {};
    GameRules<CricketGame>::countScores(game);
    const VisitWins wins = winsLeg(game, game.currentParticipantId)
                               ? winLeg(game, game.currentParticipantId)
                               : VisitWins{};
    return {std::move(game), wins};
}

// What the shared rules ask

using Rules = GameRules<CricketGame>;

QString Rules::lastMember(const CricketTeam &team)
{
    const CricketScoreLog &log = team.gameScore.scoreLog;
    // Empty places are passed over, since they don't tell a member. The result is empty when the
    // team has no dart in its log.
    for (auto dart = log.rbegin(); dart != log.rend(); ++dart) {
        if (*dart && (*dart)->team)
            return (*dart)->team->playerId;
    }
    return {};
}

void Rules::countScores(CricketGame &game)
{
    qsizetype longest = 0;
    forEachParticipant(game, [&](ICricketParticipant &participant) {
        longest = std::max(longest, gameScoreOf(participant).scoreLog.size());
        forEachScorer(participant, [](auto &scorer) {
            scorer.gameScore.typedTargetNumbersStatus = {};
            scorer.gameScore.totalScore = 0;
        });
    });

    // What a dart brings depends on those before it, also on the others'.
    const QStringList order = throwingOrder(game);
    // Replays round by round: places 0 to 2 of each participant in throwing order, then 3 to 5,
    // and so on. Going through one whole log after another would give points on numbers that an
    // opponent had already closed by then. Logs may be a visit shorter than the longest, hence the
    // bound below.
    for (qsizetype first = 0; first < longest; first += 3) {
        for (const QString &uid : order) {
            CricketScoreLog &log = gameScoreOf(game.participants[uid]).scoreLog;
            for (qsizetype i = first; i < std::min(first + 3, log.size()); ++i) {
                if (log[i])
                    log[i] = countDart(game, uid, *log[i]);
            }
        }
    }
    // Has to stand between the two replays: the entered status keeps the marks of finished visits
    // only, before the darts in progress add theirs. The members' logs are cut from the team's log
    // once its darts have their new points.
    forEachParticipant(game, [](ICricketParticipant &participant) {
        const CricketScoreLog log = gameScoreOf(participant).scoreLog;
        forEachScorer(participant, [&](auto &scorer) {
            CricketGameScore &score = scorer.gameScore;
            score.enteredTargetNumbersStatus = score.typedTargetNumbersStatus;
        });
        if (CricketTeam *team = teamIn(participant)) {
            for (CricketPlayer &member : team->players)
                member.gameScore.scoreLog = visitsOfMember(log, member.uid);
        }
    });

    for (const QString &uid : order) {
        for (auto *dart : dartsOf(gameScoreOf(game.participants[uid]).typedScore)) {
            if (*dart)
                *dart = countDart(game, uid, **dart);
        }
    }
    // Closed here means by all participants, so one of them with fewer than three marks keeps the
    // number open.
    for (qsizetype i = 0; i < game.settings.targetNumbers.size(); ++i) {
        const int number = game.settings.targetNumbers.at(i).first;
        game.settings.targetNumbers.valueAt(i).closed =
            std::all_of(game.participants.begin(), game.participants.end(),
                        [&](const auto &p) { return marksOn(number, p.second) >= marksToClose; });
    }
}

void Rules::countStatistics(CricketGame &game)
{
    const CricketGameSettings &settings = game.settings;
    forEachParticipant(game, [&](ICricketParticipant &participant) {
        // Worked out before the participant is moved from in the next statement.
        const VisitWins wins = winsInLeg(game, participant);
        participant = updateCricketParticipantStatistics(
            std::move(participant), settings.currentSet, settings.currentLeg, wins);
    });
}

void Rules::dropLegInPlay(CricketGame &game)
{
    forEachParticipant(game, [&](ICricketParticipant &participant) {
        forEachScorer(participant, [&](auto &scorer) {
            scorer.gameStatistics = trimCricketGameStatisticsToCompletedLegs(
                scorer.gameStatistics, game.settings.currentSet, game.settings.currentLeg);
        });
    });
}

void Rules::dropInput(CricketGame &game)
{
    forEachParticipant(
        game, [](ICricketParticipant &participant) { gameScoreOf(participant).typedScore = {}; });
    // The dropped darts had already added marks and points, which only a recount takes away.
    countScores(game);
}

QStringList Rules::takeBack(CricketGame &game)
{
    // The current participant must already be the one whose visit is taken back, as undoVisit sees
    // to. The scores are left for the caller to recount.
    ICricketParticipant &thrower = game.participants[game.currentParticipantId];
    CricketScoreLog &log = gameScoreOf(thrower).scoreLog;
    const CricketScoreLog visit = log.last(std::min<qsizetype>(3, log.size()));
    log.resize(log.size() - visit.size());

    QStringList labels;
    CricketTeam *team = teamIn(thrower);
    for (const auto &dart : visit) {
        if (!dart)
            continue;
        // The labels are still empty only at the first dart found, so that one decides which
        // member throws again.
        if (team && dart->team && labels.isEmpty())
            team->currentPlayerId = dart->team->playerId;
        labels.append(dart->label);
    }
    return labels;
}

} // namespace tarnwick
