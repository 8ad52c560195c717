// Whether the people who were chosen can play a match.
#pragma once

#include "games/match_rules.h"

#include <QSet>

namespace tarnwick
{

/// Whether there is somebody, but no person. A team counts by its members.
template <class Participants>
bool allParticipantsAreBots(const Participants &participants)
{
    const auto hasNoPerson = [](const auto &entry) {
        const auto *team = teamIn(entry.second);
        return team ? team->players.isEmpty() : isBot(entry.second);
    };
    return !participants.isEmpty() &&
           std::all_of(participants.begin(), participants.end(), hasNoPerson);
}

/// Somebody who would play twice.
struct DuplicateMember {
    QString player;
    QString team; ///< the later one, of two

    bool operator==(const DuplicateMember &) const = default;
};

/// The first member of a team who also plays alone or in an earlier team.
template <class Participants>
std::optional<DuplicateMember> findDuplicateTeamMember(const Participants &participants)
{
    QSet<QString> members;
    for (const auto &[uid, participant] : participants) {
        const auto *team = teamIn(participant);
        if (!team)
            continue;
        for (const auto &player : team->players) {
            if (members.contains(player.uid) || participants.contains(player.uid))
                return DuplicateMember{player.name, team->name};
            members.insert(player.uid);
        }
    }
    return std::nullopt;
}

} // namespace tarnwick
