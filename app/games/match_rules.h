// What the rules of all three games share: whose turn it is, who opens a leg, how many wins a set
// and the match need, how a leg is put away and taken up again. A game type adds what a dart means.
#pragma once

#include "domain/match.h"

#include <algorithm>

namespace tarnwick
{

// Participants are players, teams or computer opponents, in this order in all three games.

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
    return std::visit(
        [](const auto &p) -> const LegsAndSetsWins & { return p.gameScore.legsAndSetsWins; },
        participant);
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
    qsizetype visits = 0; ///< that the participant has thrown in the leg

    bool operator==(const Turn &) const = default;
};

template <class Game>
Turn turnOf(const Game &game)
{
    const auto *thrower = currentParticipant(game);
    const auto visitsOf = [](const auto &p) { return p.gameScore.scoreLog.size(); };
    return {game.uid, game.settings.currentSet, game.settings.currentLeg, game.currentParticipantId,
            thrower ? std::visit(visitsOf, *thrower) : 0};
}

/// The place some steps from another in a ring.
inline qsizetype stepInRing(qsizetype place, qsizetype steps, qsizetype size)
{
    return ((place + steps) % size + size) % size;
}

/// The uid of the participant some steps from the one to throw.
template <class Game>
QString participantFromCurrent(const Game &game, int steps)
{
    const auto &participants = game.participants;
    const qsizetype current = participants.indexOf(game.currentParticipantId);
    return participants.at(stepInRing(current, steps, participants.size())).first;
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
    if (auto *team = teamIn(game.participants[game.currentParticipantId]))
        team->currentPlayerId = memberAfter(*team, team->currentPlayerId);
    game.currentParticipantId = participantFromCurrent(game, 1);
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

/// Another participant opens the leg, and in every team the member `memberSteps` further on. They
/// are the ones to throw.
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
        team->currentPlayerId = team->players.at(moveOpener(memberMarks, memberSteps)).uid;
    });
    game.currentParticipantId = game.participants.at(moveOpener(marks, steps)).first;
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
    if constexpr (requires { settings.twoLegsDifference; }) {
        for (const auto &[uid, participant] : game.participants) {
            const auto others = uid == winnerId ? 0 : legsOf(participant);
            if (settings.twoLegsDifference && legsOf(winner) < others + 2)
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

// From leg to leg

/// A score as a leg starts with it.
template <class Score, class Settings>
Score newScore(const Settings &settings)
{
    Score score;
    if constexpr (requires { score.remainingScore; })
        score.remainingScore.number = settings.points;
    return score;
}

/// Puts the visits of the leg away and starts the next leg or set. Its opener stands `openerSteps`
/// after this leg's.
template <class Game>
void startNextLeg(Game &game, const VisitWins &wins, int openerSteps = 1)
{
    auto &settings = game.settings;
    forEachParticipant(game, [&](auto &participant) {
        forEachScorer(participant, [&](auto &scorer) {
            auto &score = scorer.gameScore;
            auto next = newScore<std::decay_t<decltype(score)>>(settings);
            next.id = score.id;
            next.uid = score.uid;
            next.legsAndSetsWins = score.legsAndSetsWins;
            next.legsAndSetsLogs = score.legsAndSetsLogs;
            next.legsAndSetsLogs[settings.currentSet][settings.currentLeg] = score.scoreLog;
            score = next;
        });
    });
    moveOpeners(game, openerSteps, 1);
    settings.currentLeg = wins.set ? 1 : settings.currentLeg + 1;
    if (wins.set)
        settings.currentSet = wins.match ? 1 : settings.currentSet + 1;
}

// Back to an earlier leg

struct LegPlace {
    int set = 1;
    int leg = 1;
};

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

/// Takes an earlier leg up again as it stood after its last visit, and takes back what it won. The
/// opener of the leg in play stands `openerSteps` after its opener.
template <class Game>
void reopenLeg(Game &game, LegPlace place, int openerSteps = 1)
{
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
    });
    moveOpeners(game, -openerSteps, -1);
    game.settings.currentSet = place.set;
    game.settings.currentLeg = place.leg;
}

} // namespace tarnwick
