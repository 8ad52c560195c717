/*
 * Decides which X01 metrics belong to which group, how they are called and which of them are
 * hidden. x01MetricsOfGroup is the base for the choices, the cards and the reports. The hidden
 * metrics travel as a set that toggled changes, textOfHidden writes and hiddenOf reads back. Both
 * toggled and hiddenOf see to it that score, checkout and wins keep at least one metric that
 * shows.
 */
#include "screens/statistics/x01_metrics.h"

#include <QStringList>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace tarnwick
{

using Metric = X01StatMetric;

// The order counts: cards, reports and choices follow it, and the first metric is the one hiddenOf
// brings back. The metrics rounds and gamesPlayed are in no group, so they cannot be hidden.
QList<Metric> x01MetricsOfGroup(StatsGroup group)
{
    switch (group) {
    case StatsGroup::overview:
        return {};
    case StatsGroup::score:
        return {Metric::roundScore, Metric::first9dartsAvg, Metric::oneDartScore,
                Metric::scoreIntervals};
    case StatsGroup::checkout:
        return {Metric::dartsPerLeg, Metric::checkoutSuccess, Metric::hitAttempts,
                Metric::checkoutScore, Metric::checkoutIntervals};
    case StatsGroup::wins:
        return {Metric::legsWon, Metric::setsWon, Metric::matchesWon, Metric::breakOfThrow,
                Metric::holdOfThrow};
    }
    return {};
}

QString labelOf(Metric metric, const L10n &texts)
{
    switch (metric) {
    case Metric::rounds:
        return texts.text(u"roundsLabel"_s);
    case Metric::gamesPlayed:
        return texts.text(u"gamesPlayedLabel"_s);
    case Metric::roundScore:
        return texts.text(u"roundScoreLabel"_s);
    case Metric::first9dartsAvg:
        return texts.text(u"first9DartsAverageLabel"_s);
    case Metric::oneDartScore:
        return texts.text(u"oneDartScoreLabel"_s);
    case Metric::scoreIntervals:
        return texts.text(u"scoreIntervals"_s);
    case Metric::dartsPerLeg:
        return texts.text(u"dartsPerLegLabel"_s);
    case Metric::checkoutSuccess:
        return texts.text(u"checkoutSuccessLabel"_s);
    case Metric::hitAttempts:
        return texts.text(u"hitAttemptsLabel"_s);
    case Metric::checkoutScore:
        return texts.text(u"checkoutScore"_s);
    case Metric::checkoutIntervals:
        return texts.text(u"checkoutIntervals"_s);
    case Metric::legsWon:
        return texts.text(u"legsLabel"_s);
    case Metric::setsWon:
        return texts.text(u"setsLabel"_s);
    case Metric::matchesWon:
        return texts.text(u"matchesLabel"_s);
    case Metric::breakOfThrow:
        return texts.text(u"breakOfThrowLabel"_s);
    case Metric::holdOfThrow:
        return texts.text(u"holdOfThrowLabel"_s);
    }
    return {};
}

QString labelOf(StatsGroup group, const L10n &texts)
{
    switch (group) {
    case StatsGroup::overview:
        return texts.text(u"overviewLabel"_s);
    case StatsGroup::score:
        return texts.text(u"scoreLabel"_s);
    case StatsGroup::checkout:
        return u"Checkout"_s; // in all languages
    case StatsGroup::wins:
        return texts.text(u"winsLabel"_s);
    }
    return {};
}

QList<Choice> groupChoices(StatsGroup chosen, bool hasCheckouts, const L10n &texts)
{
    QList<Choice> groups;
    for (const StatsGroup group :
         {StatsGroup::overview, StatsGroup::score, StatsGroup::checkout, StatsGroup::wins}) {
        if (group != StatsGroup::checkout || hasCheckouts)
            groups.append({textOf(group), labelOf(group, texts), group == chosen});
    }
    return groups;
}

// The set holds what is hidden while a choice tells what shows, hence the negation.
QList<Choice> metricChoices(StatsGroup group, const QSet<Metric> &hidden, const L10n &texts)
{
    QList<Choice> metrics;
    for (const Metric metric : x01MetricsOfGroup(group))
        metrics.append({textOf(metric), labelOf(metric, texts), !hidden.contains(metric)});
    return metrics;
}

// The overview must stay out. It has no metrics, and a test of all in an empty list is true, so it
// would count as hidden: toggled would refuse to hide anything, and hiddenOf would ask an empty
// list for its first metric.
static constexpr StatsGroup groupsWithMetrics[] = {StatsGroup::score, StatsGroup::checkout,
                                                   StatsGroup::wins};

static bool isGroupHidden(const QSet<Metric> &hidden, const QList<Metric> &metrics)
{
    return std::ranges::all_of(metrics, [&](Metric metric) { return hidden.contains(metric); });
}

QSet<Metric> toggled(QSet<Metric> hidden, Metric metric)
{
    // Removing succeeds only if the metric was hidden. Showing one more cannot empty a group, so
    // no check is needed.
    if (hidden.remove(metric))
        return hidden;
    const QSet<Metric> before = hidden;
    hidden.insert(metric);
    for (const StatsGroup group : groupsWithMetrics) {
        // Gives back the set as it was. With four of the five checkout metrics hidden, a try to
        // hide the fifth changes nothing.
        if (isGroupHidden(hidden, x01MetricsOfGroup(group)))
            return before;
    }
    return hidden;
}

QString textOfHidden(const QSet<Metric> &hidden)
{
    QStringList names;
    for (const Metric metric : hidden)
        names.append(textOf(metric));
    // A QSet has no fixed order; sorted, equal sets give equal texts.
    names.sort();
    return names.join(u',');
}

QSet<Metric> hiddenOf(const QString &text)
{
    QSet<Metric> hidden;
    for (const QString &name : text.split(u',')) {
        // Names that belong to no metric are skipped.
        if (const auto metric = enumOf<Metric>(name))
            hidden.insert(*metric);
    }
    for (const StatsGroup group : groupsWithMetrics) {
        const QList<Metric> metrics = x01MetricsOfGroup(group);
        // A stored text may name a whole group. If it lists all five metrics of the wins, legsWon
        // shows again. Without this, toggled would find that group hidden and refuse to hide any
        // other metric.
        if (isGroupHidden(hidden, metrics))
            hidden.remove(metrics.first());
    }
    return hidden;
}

} // namespace tarnwick
