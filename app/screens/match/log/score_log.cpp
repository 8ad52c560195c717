/*
 * Builds the table of visits of one leg, for X01, Cricket and Around-the-Clock. Each scoreLog
 * takes the darts from thrownIn, makes one column for a single player or one for each member of a
 * team, and has roundsOf lay the columns side by side. Column heads and cell lists are appended in
 * the same pass, so an index means the same player in both. X01 and Around-the-Clock read each
 * member's own log, whereas Cricket divides the team's log by thrower.
 */
#include "screens/match/log/score_log.h"

#include "games/cricket/cricket_rules.h"
#include "games/dart.h"
#include "screens/match/atc/atc_match_view.h"
#include "statistics/numbers.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

namespace tarnwick
{

/// The leg in play isn't put away yet.
template <class Score, class Settings>
static auto thrownIn(LegPlace place, const Score &score, const Settings &settings)
{
    // While the current leg's log is empty, the stored legs are asked as well; value() gives an
    // empty log for a place that has none.
    const bool isInPlay = place.set == settings.currentSet && place.leg == settings.currentLeg;
    return isInPlay && !score.scoreLog.isEmpty()
               ? score.scoreLog
               : score.legsAndSetsLogs.value(place.set).value(place.leg);
}

/// Calls `add` with everybody who has a column.
template <class Participant, class Add>
static void forEachColumn(const Participant &participant, Add add)
{
    if (const auto *team = teamIn(participant))
        std::for_each(team->players.begin(), team->players.end(), add);
    else
        std::visit([&](const auto &alone) { add(alone); }, participant);
}

/// Whether a member threw first for the team. Before anybody has, it is whoever is to.
template <class Participant, class Scorer>
static bool hasBegun(const Participant &participant, const Scorer &scorer, const QString &firstId)
{
    return teamIn(participant) && (firstId.isEmpty() ? scorer.startedFirst : scorer.uid == firstId);
}

/// Puts the visits of each column under each other: everybody's first one is in the first round.
static QList<ScoreLogRow> roundsOf(const QList<QList<ScoreLogCell>> &columns)
{
    qsizetype most = 0;
    for (const auto &visits : columns)
        most = std::max(most, visits.size());
    QList<ScoreLogRow> rounds;
    for (qsizetype round = 0; round < most; ++round) {
        ScoreLogRow row{.uid = u'R' + QString::number(round + 1)};
        // A shorter column is filled up with default cells: for 5 and 4 visits, row R5 has an
        // empty second cell.
        for (const auto &visits : columns)
            row.cells.append(visits.value(round));
        rounds.append(row);
    }
    return rounds;
}

static ScoreLogCell cellOf(const X01Score &visit)
{
    // Labels are cut at blanks, commas, bars and pluses, so "T20, 5 | D10" gives three darts.
    static const QRegularExpression gap(u"[\\s,|+]+"_s);
    ScoreLogCell cell{.isThrown = true,
                      .score = visit.isBust ? u"BUST"_s : QString::number(visit.number),
                      .isBust = visit.isBust,
                      .left = QString::number(visit.remainingScoreNum)};
    for (const QString &dart : visit.label.split(gap, Qt::SkipEmptyParts))
        cell.darts.append({.label = dart});
    if (visit.history.size() > 1) {
        for (const int score : visit.history)
            cell.history.append(QString::number(score));
    }
    return cell;
}

static QString averageOf(const ScoreLogColumn &column)
{
    // Points per three darts: 140 points with 6 darts give 70. Without darts it is 0, not a
    // division by zero.
    const double average = column.darts ? 3.0 * column.total / column.darts : 0;
    return formatStatValue(truncateToTwoDecimals(average));
}

ScoreLog scoreLog(const X01Game &game, const IX01Participant &participant, LegPlace place)
{
    const auto all = thrownIn(place, gameScoreOf(participant), game.settings);
    // The first visit names the member who threw it. Without visits or a team the id stays empty,
    // and hasBegun goes by startedFirst.
    const QString firstId =
        all.isEmpty() || !all.first().team ? QString() : all.first().team->playerId;
    ScoreLog log;
    QList<QList<ScoreLogCell>> columns;
    forEachColumn(participant, [&](const auto &scorer) {
        ScoreLogColumn column{scorer.name, hasBegun(participant, scorer, firstId)};
        auto &cells = columns.emplace_back();
        for (const X01Score &visit : thrownIn(place, scorer.gameScore, game.settings)) {
            cells.append(cellOf(visit));
            column.total += visit.number;
            column.darts += visit.dartsUsed;
        }
        column.average = averageOf(column);
        log.columns.append(column);
    });
    log.rounds = roundsOf(columns);
    return log;
}

/// Which darts of a log closed their numbers. The members of a team close them together.
static QList<bool> closingDarts(const CricketScoreLog &darts)
{
    QHash<int, int> marks;
    QList<bool> closing;
    for (const auto &dart : darts) {
        const int before = dart ? marks.value(dart->number) : 0;
        const int after = before + (dart && dart->number > 0 ? cricketDartMarks(*dart) : 0);
        if (dart)
            marks[dart->number] = after;
        // Only the dart that crosses the line closes: with marksToClose at 3, marks of 2, 2 and 1
        // on one number add up to 2, 4 and 5, and the second dart closes it. An entry without a
        // dart gets false, so the list keeps the indexes of the log.
        closing.append(before < marksToClose && after >= marksToClose);
    }
    return closing;
}

ScoreLog scoreLog(const CricketGame &game, const ICricketParticipant &participant, LegPlace place)
{
    const CricketScoreLog darts = thrownIn(place, gameScoreOf(participant), game.settings);
    const QList<bool> closing = closingDarts(darts);
    const bool isTeam = teamIn(participant);
    const auto throwerOf = [](const std::optional<CricketScore> &dart) {
        return dart && dart->team ? dart->team->playerId : QString();
    };
    const auto first = std::ranges::find_if(darts, [](const auto &dart) { return bool(dart); });
    const QString firstId = first == darts.end() ? QString() : throwerOf(*first);

    ScoreLog log;
    QList<QList<ScoreLogCell>> columns;
    forEachColumn(participant, [&](const auto &scorer) {
        ScoreLogColumn column{scorer.name, hasBegun(participant, scorer, firstId)};
        auto &cells = columns.emplace_back();
        // Three entries make a visit. Of 7, the visits begin at 0, 3 and 6, and the bound on i
        // lets the last have one.
        for (qsizetype start = 0; start < darts.size(); start += 3) {
            ScoreLogCell cell;
            int points = 0;
            for (qsizetype i = start; i < std::min(start + 3, darts.size()); ++i) {
                const auto &dart = darts[i];
                // The log holds the darts of the whole team, so each column leaves out those of
                // the other members.
                if (!dart || (isTeam && throwerOf(dart) != scorer.uid))
                    continue;
                const Dart thrown = dartOf(dart->label);
                cell.isThrown = true;
                // The total counts marks, and only on enabled numbers; points go to the cell.
                if (game.settings.targetNumbers.value(dart->number).enabled)
                    column.total += cricketDartMarks(*dart);
                cell.darts.append(
                    {.label = dart->label.isEmpty() ? QString::number(dart->number) : dart->label,
                     .multiplier = thrown.multiplier,
                     .isMiss = thrown.number == 0,
                     .points = dart->score.value_or(0),
                     .hasClosed = closing[i]});
                points += dart->score.value_or(0);
            }
            if (points > 0)
                cell.score = u"+%1 pts"_s.arg(points);
            // A single player gets a cell even for a visit without darts, which keeps the rounds
            // in step. A member gets one only for a visit with a dart of theirs.
            if (cell.isThrown || !isTeam) { // two members can share a visit
                cells.append(cell);
                column.darts += 3; // also of the visit that ended the leg
            }
        }
        log.columns.append(column);
    });
    log.rounds = roundsOf(columns);
    return log;
}

ScoreLog scoreLog(const AtcGame &game, const IAtcParticipant &participant, LegPlace place)
{
    const auto all = thrownIn(place, gameScoreOf(participant), game.settings);
    QString firstId;
    forEachColumn(participant, [&](const auto &scorer) {
        const auto visits = thrownIn(place, scorer.gameScore, game.settings);
        // The member whose own log starts with the team's first visit, by its uid, is the one who
        // began.
        if (!all.isEmpty() && !visits.isEmpty() && visits.first().uid == all.first().uid)
            firstId = scorer.uid;
    });
    ScoreLog log;
    QList<QList<ScoreLogCell>> columns;
    forEachColumn(participant, [&](const auto &scorer) {
        ScoreLogColumn column{scorer.name, hasBegun(participant, scorer, firstId)};
        auto &cells = columns.emplace_back();
        for (const AtcScore &visit : thrownIn(place, scorer.gameScore, game.settings)) {
            column.total += visit.hits;
            column.darts += visit.dartsUsed;
            ScoreLogCell cell{.isThrown = true,
                              .score = atcTargetLabel(game.settings.targetMode, visit.targetNum)};
            // value() gives 0 beyond the end of history, so a dart that isn't recorded there shows
            // as a miss.
            for (int i = 0; i < visit.dartsUsed; ++i)
                cell.darts.append(ScoreLogDart{.isMiss = visit.history.value(i) != 1});
            cells.append(cell);
        }
        log.columns.append(column);
    });
    log.rounds = roundsOf(columns);
    // The newest round goes on top. The ids R1, R2 and so on were given before, so they still
    // count from the first.
    std::ranges::reverse(log.rounds);
    return log;
}

} // namespace tarnwick
