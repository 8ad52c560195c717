/*
 * Derives from a Cricket game what its page shows: the rows of the board, the keys that work and
 * the figures of each participant. Rows and participants are both made by going through
 * game.participants in the same order, so the marks of a row match the participants by index. The
 * keys stay off unless a person is to throw.
 */
#include "screens/match/cricket/cricket_match_view.h"

namespace tarnwick
{

static QList<CricketTargetView> targetsOf(const CricketGame &game)
{
    QList<CricketTargetView> targets;
    for (const int number : enabledTargetNumbers(game.settings)) {
        CricketTargetView target{.number = number,
                                 .closed = game.settings.targetNumbers.value(number).closed};
        for (const auto &[uid, participant] : game.participants)
            target.marks.append(
                gameScoreOf(participant).typedTargetNumbersStatus.value(number).total);
        targets.append(target);
    }
    return targets;
}

CricketView cricketView(const CricketGame &game, bool locked)
{
    CricketView view{.targets = targetsOf(game),
                     .twoLegsDifference = game.settings.twoLegsDifference};
    // Also guards the next step, which dereferences the current participant.
    if (!isPersonToThrow(game))
        return view;
    const CricketTypedScore &visit = gameScoreOf(*currentParticipant(game)).typedScore;
    // Set before a locked view returns, so a miss still works there; the other keys don't.
    view.canMiss = !visit.isRoundFinished;
    if (locked)
        return view;
    view.canThrow = !visit.isRoundFinished;
    view.canRemove = visit.dart1.has_value();
    // Throwing and entering exclude each other, as both hang on isRoundFinished.
    view.canEnter = visit.isRoundFinished;
    view.canUndo = previousLeg(game) || !lastThrower(game).isEmpty();
    return view;
}

/// Rounds, doubles and trebles of the leg.
static QStringList figuresOf(const CricketScoreLog &log)
{
    // The log can hold entries without a dart; they are passed over before their marks are asked
    // for.
    const auto dartsWithMarks = [&](int marks) {
        return std::count_if(log.begin(), log.end(), [=](const auto &dart) {
            return dart && cricketDartMarks(*dart) == marks;
        });
    };
    return {QString::number(GameRules<CricketGame>::wholeVisits(log)),
            QString::number(dartsWithMarks(2)), QString::number(dartsWithMarks(3))};
}

QList<ParticipantView> cricketParticipants(const CricketGame &game)
{
    QList<ParticipantView> views;
    for (const auto &[uid, participant] : game.participants) {
        const CricketGameScore &score = gameScoreOf(participant);
        ParticipantView view = participantView(game, participant);
        view.figure = QString::number(score.totalScore);
        view.statistics = figuresOf(score.scoreLog);
        views.append(view);
    }
    return views;
}

bool isJustStarted(const CricketGame &game)
{
    // The darts of a bot don't count, so a match that a bot has opened is still just started for
    // the person.
    return game.status == GameStatus::onGoing && !previousLeg(game) &&
           std::none_of(game.participants.begin(), game.participants.end(), [](const auto &entry) {
               return !isBot(entry.second) && !gameScoreOf(entry.second).scoreLog.isEmpty();
           });
}

} // namespace tarnwick
