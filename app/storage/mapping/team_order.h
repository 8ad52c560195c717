// The members of a team are stored without an order. Each of them keeps a text for every team that
// it belongs to: the team's uid, "_" and its place there, which counts from 0.
#pragma once

#include <QStringList>

#include <algorithm>
#include <vector>

namespace tarnwick
{

inline QString teamOrderText(const QString &teamUid, qsizetype place)
{
    return teamUid + u'_' + QString::number(place);
}

/// The place of a member with these texts, 0 when none of them names the team.
inline int placeInTeam(const QStringList &teamOrder, const QString &teamUid)
{
    const QString team = teamUid + u'_';
    int place = 0;
    for (const QString &text : teamOrder) {
        if (text.startsWith(team))
            place = text.sliced(team.size()).toInt();
    }
    return place;
}

template <class Members>
auto inTeamOrder(const Members &members, const QString &teamUid)
{
    std::vector<const typename Members::value_type *> ordered;
    for (const auto &member : members)
        ordered.push_back(&member);
    std::ranges::stable_sort(
        ordered, {}, [&](const auto *member) { return placeInTeam(member->teamOrder, teamUid); });
    return ordered;
}

} // namespace tarnwick
