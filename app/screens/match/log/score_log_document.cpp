/*
 * Lays out all that was thrown in a match as nested titles, tables and strings. Each public
 * function hands documentOf() its game and a Wording, which carries the words, figures and visit
 * layout of that game. documentOf() takes the legs from playedLegs() and lets peopleOf() fill each
 * table; that works out the score log of each participant anew and passes its columns to
 * averageOf() and entriesOf(). Nothing is kept between calls.
 */
#include "screens/match/log/score_log_document.h"

#include "games/dart.h"
#include "screens/match/log/score_log.h"
#include "statistics/numbers.h"

#include <map>

using namespace Qt::StringLiterals;

namespace tarnwick
{

namespace
{

/// Where the games differ.
struct Wording {
    QString title;                                       ///< comes before that of the log
    // With 3 the average is that of a three-dart visit, with 100 it is a percentage of darts.
    int averageDarts;                                    ///< an average is what so many darts bring
    QString unit;                                        ///< of the average, behind its label
    QString sign;                                        ///< the same, behind the figure
    ScoreLogEntry (*entryOf)(const ScoreLogCell &visit); ///< only for a visit that was thrown
};

template <class Part>
QString joined(const QList<ScoreLogDart> &darts, const QString &separator, Part partOf)
{
    QStringList parts;
    for (const ScoreLogDart &dart : darts)
        parts.append(partOf(dart));
    return parts.join(separator);
}

QString labelOf(const ScoreLogDart &dart)
{
    return dart.label;
}

ScoreLogEntry x01Entry(const ScoreLogCell &visit)
{
    return {visit.score, u'(' + visit.left + u')', joined(visit.darts, u" "_s, labelOf)};
}

// The other way round than in X01: the darts take the place of the score, and the visit's score,
// such as "+20 pts", that of the darts.
ScoreLogEntry cricketEntry(const ScoreLogCell &visit)
{
    return {.score = joined(visit.darts, u" | "_s, labelOf), .darts = visit.score};
}

ScoreLogEntry clockEntry(const ScoreLogCell &visit)
{
    const auto mark = [](const ScoreLogDart &dart) { return dart.isMiss ? u"✕"_s : u"✓"_s; };
    return {.score = QString::number(dartOf(visit.score).number),
            .darts = joined(visit.darts, u" "_s, mark)};
}

/// The legs that anybody has thrown in, by their sets.
template <class Game>
std::map<int, std::set<int>> playedLegs(const Game &game)
{
    // Both containers sort, so sections and tables ascend however the participants are arranged,
    // and a leg that several threw in counts once. A set is entered only along with a leg, so no
    // section stays empty.
    std::map<int, std::set<int>> played;
    for (const auto &[uid, participant] : game.participants) {
        const auto &score = gameScoreOf(participant);
        if (!score.scoreLog.isEmpty())
            played[game.settings.currentSet].insert(game.settings.currentLeg);
        for (const auto &[set, legs] : score.legsAndSetsLogs) {
            for (const auto &[leg, visits] : legs) {
                if (!visits.isEmpty())
                    played[set].insert(leg);
            }
        }
    }
    return played;
}

QString averageOf(const ScoreLogColumn &column, const Wording &wording)
{
    if (column.darts == 0)
        return u"-"_s;
    // Starting from a double avoids integer division: 180 points with 9 darts give 3 * 180 / 9 =
    // 60, and 7 hits with 20 darts give 100 * 7 / 20 = 35.
    const double average = double(wording.averageDarts) * column.total / column.darts;
    return formatStatValue(truncateToTwoDecimals(average)) + wording.sign;
}

/// The visits of a column from the first on.
QList<ScoreLogEntry> entriesOf(const QList<ScoreLogRow> &rounds, qsizetype column,
                               const Wording &wording)
{
    QList<ScoreLogEntry> entries;
    qsizetype thrown = 0; // others may go on for longer
    for (const ScoreLogRow &round : rounds) {
        const ScoreLogCell &visit = round.cells[column];
        entries.append(visit.isThrown ? wording.entryOf(visit) : ScoreLogEntry{.score = u"-"_s});
        // Keeps the length up to the last visit thrown. For thrown, missing, thrown, missing it
        // ends at 3: the gap stays as "-", the tail is cut off.
        if (visit.isThrown)
            thrown = entries.size();
    }
    return entries.first(thrown);
}

template <class Game>
QList<ScoreLogPerson> peopleOf(const Game &game, LegPlace place, const Wording &wording)
{
    QList<ScoreLogPerson> people;
    for (const auto &[uid, participant] : game.participants) {
        ScoreLog log = scoreLog(game, participant, place);
        // This log has its latest round first. Left so, the visits would read backwards, and
        // rounds still to be thrown would stand in front as dashes, where entriesOf() doesn't cut
        // them.
        if constexpr (std::is_same_v<Game, AtcGame>)
            std::ranges::reverse(log.rounds);
        for (qsizetype i = 0; i < log.columns.size(); ++i)
            people.append({.team = teamIn(participant) ? nameOf(participant) : QString(),
                           .name = log.columns[i].name,
                           .summary = averageOf(log.columns[i], wording),
                           .visits = entriesOf(log.rounds, i, wording)});
    }
    return people;
}

template <class Game>
ScoreLogDocument documentOf(const Game &game, const Wording &wording, const L10n &texts)
{
    const auto numbered = [&](const QString &label, int number) {
        return texts.text(label) + u' ' + QString::number(number);
    };
    // Converted to local time before the date is taken: 23:30 UTC is already the next day where
    // clocks are two hours ahead.
    ScoreLogDocument document{.title = wording.title + u' ' + texts.text(u"scoreLogTitle"_s),
                              .date = game.date.toLocalTime().date().toString(Qt::ISODate)};
    for (const auto &[set, legs] : playedLegs(game)) {
        ScoreLogSection section{.title = numbered(u"setLabel"_s, set)};
        for (const int leg : legs)
            section.tables.append({.title = numbered(u"legLabel"_s, leg),
                                   .roundsLabel = texts.text(u"roundsLabel"_s),
                                   .summaryLabel = texts.text(u"averageLabel"_s) + wording.unit,
                                   .people = peopleOf(game, {set, leg}, wording)});
        document.sections.append(section);
    }
    return document;
}

} // namespace

ScoreLogDocument buildX01ScoreLogDocument(const X01Game &game, const L10n &texts)
{
    return documentOf(game, {u"X01"_s, 3, {}, {}, x01Entry}, texts);
}

ScoreLogDocument buildCricketScoreLogDocument(const CricketGame &game, const L10n &texts)
{
    return documentOf(game, {u"Cricket"_s, 3, u" MPR"_s, {}, cricketEntry}, texts);
}

// The braces fill Wording by position, so a change to the order of its fields must be followed
// here and in the two functions above.
ScoreLogDocument buildAtcScoreLogDocument(const AtcGame &game, const L10n &texts)
{
    return documentOf(game, {u"Around the Clock"_s, 100, u" %"_s, u"%"_s, clockEntry}, texts);
}

} // namespace tarnwick
