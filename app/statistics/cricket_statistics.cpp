/*
 * Rebuilds the Cricket record of one leg from the score and sums records up to sets and the match.
 * An update runs for the participant and, in a team, for each player with their own score. It ends
 * in endWith(), which sums the set and then the match through aggregateCricketStatistics().
 */
#include "statistics/cricket_statistics.h"

#include "statistics/match_statistics.h"
#include "statistics/numbers.h"

namespace tarnwick
{

static void add(CricketTargetNumber &sum, const CricketTargetNumber &darts)
{
    using T = CricketTargetNumber;
    for (const auto count :
         {&T::score, &T::darts, &T::total, &T::totalToScore, &T::singles, &T::doubles, &T::trebles})
        sum.*count += darts.*count;
}

ICricketParticipant updateCricketParticipantStatistics(ICricketParticipant participant, int set,
                                                       int leg, const VisitWins &wins)
{
    const auto update = [&](auto &scorer) {
        const CricketGameScore &score = scorer.gameScore;
        CricketStatistics &record = scorer.gameStatistics.legsStats[set][leg];
        // Starts from a fresh record, so that a repeated update of the leg adds nothing to old
        // counts; only id, date and uid stay. Three log entries make a round, and a started one is
        // not counted: 7 entries give 2 rounds.
        record = {.id = record.id,
                  .rounds = int(score.scoreLog.size() / 3),
                  .legsWon = wins.leg,
                  .setsWon = wins.set,
                  .matchesWon = wins.match,
                  .date = record.date,
                  .uid = record.uid};
        for (const auto &[number, darts] : score.enteredTargetNumbersStatus) {
            record.singlesDoublesTrebles[number] = darts;
            add(record.singlesDoublesTreblesTotal, darts);
        }
        // The others counted for no number.
        CricketTargetNumber &total = record.singlesDoublesTreblesTotal;
        // Empty log entries are not thrown darts. With 9 entries, 1 of them empty, and 6 darts on
        // entered numbers, 8 were thrown and 2 go under key 0.
        const int thrown = int(score.scoreLog.size() - score.scoreLog.count(std::nullopt));
        record.singlesDoublesTrebles[0].darts = thrown - total.darts;
        // Must come after the remainder is taken, which needs the sum of the entered numbers
        // alone.
        total.darts = thrown;
        endWith(scorer.gameStatistics, set, leg, aggregateCricketStatistics);
    };
    std::visit(
        [&](auto &scorer) {
            update(scorer);
            if constexpr (requires { scorer.players; })
                std::for_each(scorer.players.begin(), scorer.players.end(), update);
        },
        participant);
    return participant;
}

CricketGameStatistics trimCricketGameStatisticsToCompletedLegs(CricketGameStatistics statistics,
                                                               int set, int leg)
{
    // When no leg of the set is left, endWith() removes the record of the set as well.
    endWith(statistics, set, leg - 1, aggregateCricketStatistics);
    return statistics;
}

CricketStatistics aggregateCricketStatistics(const QList<CricketStatistics> &records)
{
    using S = CricketStatistics;
    S sum;
    for (const S &record : records) {
        for (const auto count : {&S::rounds, &S::legsWon, &S::setsWon, &S::matchesWon})
            sum.*count += record.*count;
        add(sum.singlesDoublesTreblesTotal, record.singlesDoublesTreblesTotal);
        for (const auto &[number, darts] : record.singlesDoublesTrebles)
            add(sum.singlesDoublesTrebles[number], darts);
    }
    return sum;
}

std::optional<double> cricketMarksPerRound(const CricketStatistics &statistics)
{
    if (statistics.rounds < 1)
        return std::nullopt;
    // A total of 19 in 6 rounds gives 3.16.
    return truncateToTwoDecimals(double(statistics.singlesDoublesTreblesTotal.total) /
                                 statistics.rounds);
}

} // namespace tarnwick
