/*
 * Makes a card for each person from their matches in the chosen days. One generic lambda serves
 * all games, and std::visit picks its version by the type of the list. X01 cards are sorted by
 * average, the others stay in the order in which the people were chosen.
 */
#include "screens/statistics/comparison_cards.h"

#include "screens/statistics/compared_days.h"
#include "screens/statistics/series_colors.h"
#include "screens/statistics/stats_content.h"
#include "statistics/cricket_statistics.h"
#include "statistics/x01_statistics.h"

namespace tarnwick
{

/// The numbers that anybody has hit, so that all cards have the same lines.
static QList<int> numbersHit(const QList<Compared<CricketStatistics>> &people, const DayRange &days)
{
    // Everybody's matches are put together first, so a number that a single person has hit gets a
    // line on all cards.
    QList<CricketStatistics> matches;
    for (const auto &person : people)
        matches += matchesInRange(person, days);
    QList<int> numbers;
    for (const auto &[number, darts] : aggregateCricketStatistics(matches).singlesDoublesTrebles) {
        if (darts.total > 0)
            numbers.append(number);
    }
    return numbers;
}

QList<StatsCardView> comparisonCards(const AnyCompared &people, const ComparisonChoice &choice,
                                     bool dark, const L10n &texts)
{
    const auto cardsOf = [&]<class Statistics>(const QList<Compared<Statistics>> &all) {
        constexpr bool isX01 = std::is_same_v<Statistics, X01Statistics>;
        constexpr bool isCricket = std::is_same_v<Statistics, CricketStatistics>;
        QList<int> numbers;
        if constexpr (isCricket)
            numbers = numbersHit(all, choice.days);
        QList<QColor> own;
        for (const auto &person : all)
            own.append(QColor::fromRgba(person.color));
        // Worked out for all people at once and before sorting, so colors[i] belongs to all[i] and
        // moves with the card.
        const QList<QColor> colors = seriesColors(own, dark);

        QList<std::pair<double, StatsCardView>> cards; // behind what they are sorted by
        for (qsizetype i = 0; i < all.size(); ++i) {
            const QList<Statistics> matches = matchesInRange(all[i], choice.days);
            StatsCardView card{.uid = all[i].uid, .title = all[i].name, .color = colors[i]};
            // Stays 0 for the other games, which makes all their cards equal when sorting.
            double average = 0;
            if constexpr (isX01) {
                card.content = statsContent(matches, choice.group, choice.hidden, texts);
                // No average counts as -1 and so comes after a real 0: 45, none and 60 are shown
                // as 60, 45, none.
                average = aggregateX01Statistics(matches).roundScore.avg.value_or(-1);
            } else if constexpr (isCricket) {
                card.content = statsContent(matches, choice.group, numbers, texts);
            } else {
                card.content = statsContent(matches, choice.group, texts);
            }
            cards.append({average, card});
        }
        // Highest first. It has to be stable, or people with equal averages could change places.
        std::ranges::stable_sort(cards, std::greater(), &std::pair<double, StatsCardView>::first);

        QList<StatsCardView> sorted;
        for (const auto &[average, card] : cards)
            sorted.append(card);
        return sorted;
    };
    return std::visit(cardsOf, people);
}

} // namespace tarnwick
