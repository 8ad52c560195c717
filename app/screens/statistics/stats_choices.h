// What people choose on pages of statistics. Choices are stored by name.
#pragma once

#include "domain/enums.h"
#include "ui/choice.h"

namespace tarnwick
{

enum class StatsScope { match, sets, legs };
/// Whether a team counts as one or as its members.
enum class StatsParticipantScope { participants, players };
/// Only X01 has checkouts.
enum class StatsGroup { overview, score, checkout, wins };

/// The days that are compared.
enum class DateRangeType { thisWeek, thisMonth, thisYear, lastWeek, lastMonth, lastYear, custom };

enum class X01StatMetric {
    rounds,
    gamesPlayed,
    roundScore,
    first9dartsAvg,
    oneDartScore,
    scoreIntervals,
    dartsPerLeg,
    checkoutSuccess,
    hitAttempts,
    checkoutScore,
    checkoutIntervals,
    legsWon,
    setsWon,
    matchesWon,
    breakOfThrow,
    holdOfThrow
};

template <>
const EnumTexts &enumTexts<StatsScope>();
template <>
const EnumTexts &enumTexts<StatsParticipantScope>();
template <>
const EnumTexts &enumTexts<StatsGroup>();
template <>
const EnumTexts &enumTexts<DateRangeType>();
template <>
const EnumTexts &enumTexts<X01StatMetric>();

template <class Enum>
QList<Choice> choicesOf(std::initializer_list<std::pair<Enum, QString>> labels, Enum chosen)
{
    QList<Choice> choices;
    for (const auto &[value, label] : labels)
        choices.append({textOf(value), label, value == chosen});
    return choices;
}

} // namespace tarnwick
