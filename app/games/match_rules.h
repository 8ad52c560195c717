// What the rules of all games share: whose turn it is, who opens a leg, how many wins a set and the
// match need, how a leg is put away and taken up again, how visits are taken back.
#pragma once

#include "domain/match.h"

#include <algorithm>

namespace tarnwick
{

/// Where a game type differs from the others. Each has its own in its folder, with all of this:
///
///     lastSettingsKey         the preference with the settings of its last match
///     teamsBeginWithOpener    in each leg; else a team that lost goes on with its next member
///     finishedBoardStays      else a finished match stands at its first leg, with nothing scored
///     needsTwoLegsMore(settings)     than anybody else, to win a set
///     openerSteps(leg, isSetWon)     from who opened this leg to who opens the next
///     wholeVisits(scoreLog)          how many visits of the log are over
///     lastMember(team)               the uid of the member who threw the last dart in its log
///     countScores(game)              makes anew what follows from the darts of the leg in play
///     countStatistics(game)          the same for the figures, those of set and match included
///     dropLegInPlay(game)            from the figures
///     dropInput(game)                what was entered of the visit in progress
///     BotVisit                       a visit of a computer opponent, as it can be thrown again
///     takeBack(game)                 takes the last visit out of the thrower's log and gives it as
///                                    a BotVisit; the member who threw it throws again
template <class Game>
struct GameRules;

// Participants are players, teams or computer opponents, in this order in all games.

/// The participant as a team, null when it is none.
template <class Participant>
auto *teamIn(Participant &participant)
{
    return std::get_if<1>(&participant);
}

template <class Participant>
bool isBot(const Participant &participant)
{
    return participant.index() == 2;
}

/// Calls `act` with everything that keeps a score: each participant, and the members of teams.
template <class Participant, class Act>
void forEachScorer(Participant &participant, Act act)
{
    std::visit(act, participant);
    if (auto *team = teamIn(participant))
        std::for_each(team->players.begin(), team->players.end(), act);
}

template <class Game, class Act>
void forEachParticipant(Game &game, Act act)
{
    for (qsizetype i = 0; i < game.participants.size(); ++i)
        act(game.participants.valueAt(i));
}

template <class Participant>
const LegsAndSetsWins &winsOf(const Participant &participant)
{
    return gameScoreOf(participant).legsAndSetsWins;
}

// Turns

/// The participant to throw, null without one.
template <class Game>
const typename Game::Participant *currentParticipant(const Game &game)
{
    return game.participants.find(game.currentParticipantId);
}

template <class Game>
bool isBotToThrow(const Game &game)
{
    const auto *thrower = currentParticipant(game);
    return game.status == GameStatus::onGoing && thrower && isBot(*thrower);
}

template <class Game>
bool isPersonToThrow(const Game &game)
{
    const auto *thrower = currentParticipant(game);
    return game.status == GameStatus::onGoing && thrower && !isBot(*thrower);
}

/// One turn of one match: what was meant for it must not hit another.
struct Turn {
    QString matchId;
    int set = 0;
    int leg = 0;
    QString participantId;
    qsizetype visits = 0; ///< that the participant has thrown in the leg before this one

    bool operator==(const Turn &) const = default;
};

template <class Game>
Turn turnOf(const Game &game, const QString &participantId)
{
    const auto *thrower = game.participants.find(participantId);
    return {game.uid, game.settings.currentSet, game.settings.currentLeg, participantId,
            thrower ? GameRules<Game>::wholeVisits(gameScoreOf(*thrower).scoreLog) : 0};
}

template <class Game>
Turn turnOf(const Game &game)
{
    return turnOf(game, game.currentParticipantId);
}

/// The place some steps from another in a ring.
inline qsizetype stepInRing(qsizetype place, qsizetype steps, qsizetype size)
{
    return ((place + steps) % size + size) % size;
}

/// The uids of all participants in the order in which they throw in the leg.
template <class Game>
QStringList throwingOrder(const Game &game)
{
    QStringList uids, beforeOpener;
    for (const auto &[uid, participant] : game.participants) {
        const bool opens = std::visit([](const auto &p) { return p.startedFirst; }, participant);
        (opens || !uids.isEmpty() ? uids : beforeOpener).append(uid);
    }
    return uids + beforeOpener;
}

/// The uid of who threw last in the leg, empty when nobody has.
template <class Game>
QString lastThrower(const Game &game)
{
    // Those who have thrown in a round that isn't over are one visit ahead of the others.
    QString last;
    qsizetype most = 1;
    for (const QString &uid : throwingOrder(game)) {
        const qsizetype visits = gameScoreOf(*game.participants.find(uid)).scoreLog.size();
        if (visits >= most) {
            most = visits;
            last = uid;
        }
    }
    return last;
}

/// The uid of the member who throws after this one; the first member's after nobody.
template <class Team>
QString memberAfter(const Team &team, const QString &playerId)
{
    if (team.players.isEmpty())
        return {};
    qsizetype place = team.players.size() - 1;
    while (place >= 0 && team.players.at(place).uid != playerId)
        --place;
    return team.players.at(stepInRing(place, 1, team.players.size())).uid;
}

/// The next participant throws, and the next member when it is the team's turn again.
template <class Game>
void passTurn(Game &game)
{
    auto &participants = game.participants;
    if (auto *team = teamIn(participants[game.currentParticipantId]))
        team->currentPlayerId = memberAfter(*team, team->currentPlayerId);
    const qsizetype place = participants.indexOf(game.currentParticipantId);
    game.currentParticipantId = participants.at(stepInRing(place, 1, participants.size())).first;
}

/// Moves the mark of who opens a leg by some places round the ring. Without a mark the count begins
/// before the first place. Gives the new opener's place.
inline qsizetype moveOpener(const QList<bool *> &marks, int steps)
{
    qsizetype opener = marks.size() - 1;
    while (opener >= 0 && !*marks[opener])
        --opener;
    opener = stepInRing(opener, steps, marks.size());
    for (qsizetype place = 0; place < marks.size(); ++place)
        *marks[place] = place == opener;
    return opener;
}

/// Another participant opens the leg and is to throw; in every team the member `memberSteps`
/// further on is its opener.
template <class Game>
void moveOpeners(Game &game, int steps, int memberSteps)
{
    QList<bool *> marks;
    forEachParticipant(game, [&](auto &participant) {
        marks.append(std::visit([](auto &p) { return &p.startedFirst; }, participant));
        auto *team = teamIn(participant);
        if (!team || team->players.isEmpty())
            return;
        QList<bool *> memberMarks;
        for (auto &player : team->players)
            memberMarks.append(&player.startedFirst);
        moveOpener(memberMarks, memberSteps);
    });
    game.currentParticipantId = game.participants.at(moveOpener(marks, steps)).first;
}

template <class Team>
void beginWithOpener(Team &team)
{
    for (const auto &player : team.players) {
        if (player.startedFirst)
            team.currentPlayerId = player.uid;
    }
}

/// The members who were to open a leg and to throw next before somebody chose another one.
struct TeamBeginning {
    QString openerId = {};
    QString throwerId = {};
};
/// Of the teams for which one was chosen before they threw, by their first turn in the leg.
using TeamBeginnings = OrderedMap<Turn, TeamBeginning>;

/// Forgets who was chosen to open the leg in play.
template <class Game>
void takeBackChoices(Game &game, TeamBeginnings &beginnings)
{
    forEachParticipant(game, [&](auto &participant) {
        auto *team = teamIn(participant);
        const Turn first = turnOf(game, uidOf(participant));
        if (!team || !beginnings.contains(first))
            return;
        const TeamBeginning beginning = beginnings.value(first);
        beginnings.remove(first);
        for (auto &player : team->players)
            player.startedFirst = player.uid == beginning.openerId;
        team->currentPlayerId = beginning.throwerId;
    });
}

// Winning

/// How many of `count` legs or sets have to be won.
constexpr int winsNeeded(WinType type, int count)
{
    return type == WinType::firstTo ? count : (count + 1) / 2;
}

/// Notes the leg in play as won by this participant, and what is won with it.
template <class Game>
VisitWins winLeg(Game &game, const QString &winnerId)
{
    const auto &settings = game.settings;
    auto &winner = game.participants[winnerId];
    forEachScorer(winner, [&](auto &scorer) {
        scorer.gameScore.legsAndSetsWins.legs[settings.currentSet].append(settings.currentLeg);
    });

    const auto legsOf = [&](const auto &participant) {
        return winsOf(participant).legs.value(settings.currentSet).size();
    };
    VisitWins wins{.leg = true};
    wins.set = legsOf(winner) >= winsNeeded(settings.winType, settings.legs);
    if (GameRules<Game>::needsTwoLegsMore(settings)) {
        for (const auto &[uid, participant] : game.participants) {
            const auto others = uid == winnerId ? 0 : legsOf(participant);
            if (legsOf(winner) < others + 2)
                wins.set = false;
        }
    }
    if (wins.set) {
        forEachScorer(winner, [&](auto &scorer) {
            scorer.gameScore.legsAndSetsWins.sets.append(settings.currentSet);
        });
        wins.match = winsOf(winner).sets.size() >= winsNeeded(settings.winType, settings.sets);
    }
    return wins;
}

struct LegPlace {
    int set = 1;
    int leg = 1;
};

/// The uid of who won the leg, empty when nobody did.
template <class Game>
QString winnerOf(const Game &game, LegPlace place)
{
    for (const auto &[uid, participant] : game.participants) {
        if (winsOf(participant).legs.value(place.set).contains(place.leg))
            return uid;
    }
    return {};
}

/// What the participant has won with the leg in play.
template <class Game>
VisitWins winsInLeg(const Game &game, const typename Game::Participant &participant)
{
    const auto &settings = game.settings;
    const LegsAndSetsWins &wins = winsOf(participant);
    const bool leg = wins.legs.value(settings.currentSet).contains(settings.currentLeg);
    return {.leg = leg,
            .set = leg && wins.sets.contains(settings.currentSet),
            .match = leg && game.status == GameStatus::finished};
}

// From leg to leg

/// Puts the visits of the leg away under its set and leg.
template <class Game>
void storeLeg(Game &game)
{
    const auto &settings = game.settings;
    forEachParticipant(game, [&](auto &participant) {
        forEachScorer(participant, [&](auto &scorer) {
            auto &score = scorer.gameScore;
            score.legsAndSetsLogs[settings.currentSet][settings.currentLeg] = score.scoreLog;
        });
    });
}

/// Begins the leg after the one just put away, or the next set.
template <class Game>
void startNextLeg(Game &game, const VisitWins &wins)
{
    using Rules = GameRules<Game>;
    auto &settings = game.settings;
    const QString winnerId = winnerOf(game, {settings.currentSet, settings.currentLeg});
    moveOpeners(game, Rules::openerSteps(settings.currentLeg, wins.set), 1);
    forEachParticipant(game, [&](auto &participant) {
        forEachScorer(participant, [](auto &scorer) { scorer.gameScore.scoreLog = {}; });
        auto *team = teamIn(participant);
        if (team && (Rules::teamsBeginWithOpener || team->uid == winnerId))
            beginWithOpener(*team);
    });
    settings.currentLeg = wins.set ? 1 : settings.currentLeg + 1;
    if (wins.set)
        settings.currentSet = wins.match ? 1 : settings.currentSet + 1;
    Rules::countScores(game);
}

/// Moves on from a visit that is over: to the next thrower, leg or set, or to the match's end.
template <class Game>
Game completeTurn(Game game, const VisitWins &wins)
{
    using Rules = GameRules<Game>;
    const QString winnerId = winnerOf(game, {game.settings.currentSet, game.settings.currentLeg});
    if (wins.match)
        game.status = GameStatus::finished;
    Rules::countStatistics(game);
    if (wins.leg)
        storeLeg(game);
    else
        passTurn(game);
    if (wins.leg && !(wins.match && Rules::finishedBoardStays))
        startNextLeg(game, wins);
    if (wins.match)
        game.winner = game.participants.value(winnerId);
    game.viewParticipantId.clear();
    return game;
}

// Back again

/// The leg before the one in play, none before the first.
template <class Game>
std::optional<LegPlace> previousLeg(const Game &game)
{
    const auto &settings = game.settings;
    if (settings.currentLeg > 1)
        return LegPlace{settings.currentSet, settings.currentLeg - 1};
    if (settings.currentSet == 1)
        return std::nullopt;
    LegPlace last{settings.currentSet - 1, 1};
    for (const auto &[uid, participant] : game.participants) {
        for (const int leg : winsOf(participant).legs.value(last.set))
            last.leg = std::max(last.leg, leg);
    }
    return last;
}

/// Takes an earlier leg up again as it stood after its last visit, and takes back what it won.
template <class Game>
void reopenLeg(Game &game, LegPlace place, TeamBeginnings &beginnings)
{
    using Rules = GameRules<Game>;
    takeBackChoices(game, beginnings);
    const bool isSetReopened = place.set < game.settings.currentSet;
    moveOpeners(game, -Rules::openerSteps(place.leg, isSetReopened), -1);
    forEachParticipant(game, [&](auto &participant) {
        forEachScorer(participant, [&](auto &scorer) {
            auto &score = scorer.gameScore;
            auto &logs = score.legsAndSetsLogs[place.set];
            score.scoreLog = logs.value(place.leg);
            logs.remove(place.leg);
            if (logs.isEmpty())
                score.legsAndSetsLogs.remove(place.set);
            auto &legs = score.legsAndSetsWins.legs[place.set];
            legs.removeAll(place.leg);
            if (legs.isEmpty())
                score.legsAndSetsWins.legs.remove(place.set);
            score.legsAndSetsWins.sets.removeAll(place.set);
        });
        auto *team = teamIn(participant);
        if (team && !team->gameScore.scoreLog.isEmpty())
            team->currentPlayerId = memberAfter(*team, Rules::lastMember(*team));
        else if (team && Rules::teamsBeginWithOpener)
            beginWithOpener(*team);
    });
    game.settings.currentSet = place.set;
    game.settings.currentLeg = place.leg;
}

template <class Game>
struct UndoOutcome {
    Game game;
    bool isLegReopened = false;
    /// What computer opponents had thrown, with the turns in which they are to throw it again.
    QList<std::pair<Turn, typename GameRules<Game>::BotVisit>> botVisits = {};
};

/// Takes back the last visit, from the leg before if need be. After a computer opponent's the visit
/// before it is taken back too, as far as there is one.
template <class Game>
UndoOutcome<Game> undoVisit(Game game, TeamBeginnings &beginnings)
{
    using Rules = GameRules<Game>;
    UndoOutcome<Game> outcome;
    Rules::dropInput(game);
    do {
        QString throwerId = lastThrower(game);
        if (const auto place = previousLeg(game); throwerId.isEmpty() && place) {
            reopenLeg(game, *place, beginnings);
            outcome.isLegReopened = true;
            throwerId = lastThrower(game);
        }
        if (throwerId.isEmpty())
            break;
        game.currentParticipantId = throwerId;
        auto visit = Rules::takeBack(game);
        Rules::countScores(game);
        Rules::countStatistics(game);
        if (isBot(*currentParticipant(game)))
            outcome.botVisits.append({turnOf(game), std::move(visit)});
    } while (isBot(*currentParticipant(game)));
    game.viewParticipantId = game.currentParticipantId;
    outcome.game = std::move(game);
    return outcome;
}

} // namespace tarnwick
