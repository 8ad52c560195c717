#include "screens/statistics/comparison_cards.h"

#include "screens/statistics/compared_days.h"
#include "screens/statistics/series_colors.h"
#include "screens/statistics/stats_content.h"
#include "statistics/x01_statistics.h"

namespace tarnwick
{

QList<StatsCardView> comparisonCards(const AnyCompared &people, const ComparisonChoice &choice,
                                     bool dark, const L10n &texts)
{
    const auto cardsOf = [&]<class Statistics>(const QList<Compared<Statistics>> &all) {
        constexpr bool isX01 = std::is_same_v<Statistics, X01Statistics>;
        QList<QColor> own;
        for (const auto &person : all)
            own.append(QColor::fromRgba(person.color));
        const QList<QColor> colors = seriesColors(own, dark);

        QList<std::pair<double, StatsCardView>> cards; // behind what they are sorted by
        for (qsizetype i = 0; i < all.size(); ++i) {
            const QList<Statistics> matches = matchesInRange(all[i], choice.days);
            StatsCardView card{.uid = all[i].uid, .title = all[i].name, .color = colors[i]};
            double average = 0;
            if constexpr (isX01) {
                card.content = statsContent(matches, choice.group, choice.hidden, texts);
                average = aggregateX01Statistics(matches).roundScore.avg.value_or(-1);
            } else {
                card.content = statsContent(matches, choice.group, texts);
            }
            cards.append({average, card});
        }
        std::ranges::stable_sort(cards, std::greater(), &std::pair<double, StatsCardView>::first);

        QList<StatsCardView> sorted;
        for (const auto &[average, card] : cards)
            sorted.append(card);
        return sorted;
    };
    return std::visit(cardsOf, people);
}

} // namespace tarnwick
