// The shape that the records of all three games share: who plays, whose turn it is, what was won.
// A game type fills in its own score, statistics and settings.
#pragma once

#include "domain/enums.h"
#include "domain/fresh_values.h"
#include "domain/ordered_map.h"

#include <optional>
#include <variant>

namespace tarnwick
{

/// Something for each leg of each set; both count from 1.
template <class Value>
using PerLeg = OrderedMap<int, OrderedMap<int, Value>>;

/// The sets that a participant has won, and the legs won in each set. Readers count entries.
struct LegsAndSetsWins {
    qint64 id = 0;
    QList<int> sets = {};
    OrderedMap<int, QList<int>> legs = {};
    QString uid = newUid();

    bool operator==(const LegsAndSetsWins &) const = default;
};

/// What a visit won: a set only with a leg, the match only with a set.
struct VisitWins {
    bool leg = false;
    bool set = false;
    bool match = false;

    bool operator==(const VisitWins &) const = default;
};

/// A person who takes part, alone or in a team.
template <class Score, class Statistics>
struct MatchPlayer {
    qint64 id = 0;
    bool startedFirst = false;
    QString name = {};
    QString uid = newUid();
    quint32 color = randomParticipantColor();
    Score gameScore = {};
    Statistics gameStatistics = {};

    bool operator==(const MatchPlayer &) const = default;
};

/// A team whose members throw in turn; `currentPlayerId` is the uid of the one who throws now.
template <class Score, class Statistics, class Member>
struct MatchTeam {
    QString name = {};
    QString currentPlayerId = {};
    qint64 id = 0;
    bool startedFirst = false;
    QString uid = newUid();
    quint32 color = randomParticipantColor();
    Score gameScore = {};
    Statistics gameStatistics = {};
    QList<Member> players = {};

    bool operator==(const MatchTeam &) const = default;
};

/// A computer opponent.
template <class Score, class Statistics>
struct MatchBot {
    int level = 1;
    qint64 id = 0;
    bool startedFirst = false;
    QString name = {};
    QString uid = newUid();
    quint32 color = randomParticipantColor();
    Score gameScore = {};
    Statistics gameStatistics = {};

    bool operator==(const MatchBot &) const = default;
};

/// One participant's statistics of a match, with those of each set and leg.
template <class Statistics>
struct MatchStatistics {
    qint64 id = 0;
    QString uid = newUid();
    Statistics matchStats = {};
    OrderedMap<int, Statistics> setsStats{{1, Statistics{}}};
    PerLeg<Statistics> legsStats{{1, {{1, Statistics{}}}}};

    bool operator==(const MatchStatistics &) const = default;
};

/// A whole match. The participants stand under their uids in the order in which they throw.
template <class Participant_, class Settings_>
struct Match {
    using Participant = Participant_;
    using Settings = Settings_;
    using Participants = OrderedMap<QString, Participant>;

    static QString firstOf(const Participants &participants)
    {
        return participants.isEmpty() ? QString() : participants.at(0).first;
    }

    qint64 id = 0;
    Participants participants = {};
    QString currentParticipantId = firstOf(participants); ///< whose turn it is
    QString viewParticipantId = firstOf(participants);    ///< whose details are on view, if any
    GameStatus status = GameStatus::notStarted;
    std::optional<Participant> winner = {};
    Settings settings = {};
    QDateTime date = currentTime();
    QString uid = newUid();

    bool operator==(const Match &) const = default;
};

// What every kind of participant has, whichever it is.

template <class... Kinds>
const QString &uidOf(const std::variant<Kinds...> &participant)
{
    return std::visit([](const auto &p) -> const QString & { return p.uid; }, participant);
}

template <class... Kinds>
const QString &nameOf(const std::variant<Kinds...> &participant)
{
    return std::visit([](const auto &p) -> const QString & { return p.name; }, participant);
}

/// What a participant's score has in common with a player's.
template <class... Kinds>
const auto &gameScoreOf(const std::variant<Kinds...> &participant)
{
    using Score = decltype(std::get<0>(participant).gameScore);
    return std::visit([](const auto &p) -> const Score & { return p.gameScore; }, participant);
}

template <class... Kinds>
auto &gameScoreOf(std::variant<Kinds...> &participant)
{
    using Score = decltype(std::get<0>(participant).gameScore);
    return std::visit([](auto &p) -> Score & { return p.gameScore; }, participant);
}

} // namespace tarnwick
