// What a participant threw in a leg as a table: a column for each member of a team, a row for each
// round. Screens show it, and documents print it.
#pragma once

#include "games/any_game.h"
#include "games/match_rules.h"
#include "screens/statistics/period.h"

namespace tarnwick
{

struct ScoreLogDart {
    Q_GADGET
    Q_PROPERTY(QString label MEMBER label)
    Q_PROPERTY(int multiplier MEMBER multiplier)
    Q_PROPERTY(bool isMiss MEMBER isMiss)
    Q_PROPERTY(int points MEMBER points)
    Q_PROPERTY(bool hasClosed MEMBER hasClosed)

public:
    QString label = {};
    int multiplier = 1;
    bool isMiss = false;
    int points = 0;         ///< that it brought in Cricket
    bool hasClosed = false; ///< its number

    bool operator==(const ScoreLogDart &) const = default;
};

/// A visit. Each game fills in what it has.
struct ScoreLogCell {
    Q_GADGET
    Q_PROPERTY(bool isThrown MEMBER isThrown)
    Q_PROPERTY(QString score MEMBER score)
    Q_PROPERTY(bool isBust MEMBER isBust)
    Q_PROPERTY(QString left MEMBER left)
    Q_PROPERTY(QList<tarnwick::ScoreLogDart> darts MEMBER darts)
    Q_PROPERTY(QStringList history MEMBER history)

public:
    bool isThrown = false;
    QString score = {}; ///< "140", "BUST"; "+20 pts" in Cricket, the target in Around the Clock
    bool isBust = false;
    QString left = {}; ///< after the visit
    QList<ScoreLogDart> darts = {};
    QStringList history = {}; ///< the scores that were typed before, if the visit was edited

    bool operator==(const ScoreLogCell &) const = default;
};

struct ScoreLogRow {
    Q_GADGET
    Q_PROPERTY(QString uid MEMBER uid)
    Q_PROPERTY(QList<tarnwick::ScoreLogCell> cells MEMBER cells)

public:
    QString uid = {}; ///< the round: "R1"
    QList<ScoreLogCell> cells = {};

    bool operator==(const ScoreLogRow &) const = default;
};

struct ScoreLogColumn {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(bool hasBegun MEMBER hasBegun)
    Q_PROPERTY(QString average MEMBER average)

public:
    QString name = {};
    bool hasBegun = false; ///< threw first for the team in this leg
    QString average = {};  ///< of three darts, in X01
    int total = 0;         ///< of the leg: points, marks in Cricket, hits in Around the Clock
    int darts = 0;         ///< that made it

    bool operator==(const ScoreLogColumn &) const = default;
};

struct ScoreLog {
    QList<ScoreLogColumn> columns = {};
    QList<ScoreLogRow> rounds = {}; ///< from the first on, in Around the Clock from the last

    bool operator==(const ScoreLog &) const = default;
};

ScoreLog scoreLog(const X01Game &game, const IX01Participant &participant, LegPlace place);
ScoreLog scoreLog(const CricketGame &game, const ICricketParticipant &participant, LegPlace place);
ScoreLog scoreLog(const AtcGame &game, const IAtcParticipant &participant, LegPlace place);

/// The legs of a participant's log. One that isn't picked is the leg in play; an earlier set opens
/// at the leg with the same number.
template <class Game>
Period scoreLogPeriod(const Game &game, const typename Game::Participant &participant,
                      PickedPeriod picked)
{
    const auto &settings = game.settings;
    const auto &logs = gameScoreOf(participant).legsAndSetsLogs;
    const auto listOf = [](std::set<int> numbers) {
        numbers.insert(1);
        return QList<int>(numbers.begin(), numbers.end());
    };
    Period period;
    std::set<int> sets{std::max(1, settings.currentSet)}, legs;
    addNumbers(sets, logs);
    period.sets = listOf(sets);
    period.set = numberOf(period.sets, picked.set, settings.currentSet);
    if (period.set == settings.currentSet)
        legs.insert(std::max(1, settings.currentLeg));
    addNumbers(legs, logs.value(period.set));
    period.legs = listOf(legs);
    period.leg = numberOf(period.legs, picked.leg, settings.currentLeg);
    return period;
}

} // namespace tarnwick
