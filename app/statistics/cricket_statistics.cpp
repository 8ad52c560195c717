#include "statistics/cricket_statistics.h"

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
    return truncateToTwoDecimals(double(statistics.singlesDoublesTreblesTotal.total) /
                                 statistics.rounds);
}

} // namespace tarnwick
