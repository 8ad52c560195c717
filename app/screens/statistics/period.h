// The sets and legs that can be looked at, and the ones that are.
#pragma once

#include "domain/match.h"
#include "ui/choice.h"

#include <algorithm>
#include <set>

namespace tarnwick
{

struct Period {
    QList<int> sets = {};
    int set = 1;
    QList<int> legs = {};
    int leg = 1;

    bool operator==(const Period &) const = default;
};

/// What somebody has picked of a period, if anything.
struct PickedPeriod {
    std::optional<int> set = {};
    std::optional<int> leg = {};

    void pickSet(int number) { *this = {number, {}}; }
};

/// Adds the keys of a map that is sorted by set or leg.
template <class Value>
void addNumbers(std::set<int> &numbers, const OrderedMap<int, Value> &map)
{
    for (const auto &[number, value] : map) {
        if (number > 0)
            numbers.insert(number);
    }
}

/// The picked number if there is one of that kind, or else the usual one, or the last.
inline int numberOf(const QList<int> &numbers, std::optional<int> picked, int usual = 0)
{
    if (picked && numbers.contains(*picked))
        return *picked;
    return numbers.contains(usual) || numbers.isEmpty() ? std::max(1, usual) : numbers.last();
}

inline QList<Choice> choicesOf(const QList<int> &numbers, int chosen)
{
    QList<Choice> choices;
    for (const int number : numbers)
        choices.append({QString::number(number), QString::number(number), number == chosen});
    return choices;
}

} // namespace tarnwick
