// What a card of statistics shows, as lines of text.
#pragma once

#include "screens/statistics/stats_card.h"

#include <QStringList>

namespace tarnwick
{

/// The card as somebody would write it down: a star for the headline, captions in brackets.
inline QStringList written(const StatsContent &content)
{
    const auto figure = [](const StatsFigure &one) {
        return (one.isHeadline ? QStringLiteral("*") : QString()) + one.label + u' ' + one.value +
               one.unit +
               (one.caption.isEmpty() ? QString() : QStringLiteral(" (") + one.caption + u')');
    };
    QStringList lines;
    for (const StatsRow &row : content.rows) {
        QStringList figures;
        for (const StatsFigure &one : row.figures)
            figures.append(figure(one));
        lines.append((row.title.isEmpty() ? QString() : row.title + QStringLiteral(": ")) +
                     figures.join(QStringLiteral(", ")));
    }
    for (const StatsFigure &one : content.counts)
        lines.append(figure(one));
    for (const StatsNumbers &number : content.numbers) {
        QStringList counts{number.label};
        for (const int count : number.counts)
            counts.append(QString::number(count));
        lines.append(counts.join(u' '));
    }
    return lines;
}

} // namespace tarnwick
