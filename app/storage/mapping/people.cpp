/*
 * Builds players and teams from their rows and changes who belongs to a team. Membership is kept
 * in the rows of the players, so reading a team means finding its players and sorting them by
 * their order texts, and changing one means writing players.
 */
#include "storage/mapping/people.h"

#include "storage/mapping/team_order.h"

namespace tarnwick
{

Player toRecord(Transaction &, const PlayerModel &entity)
{
    return {
        .name = entity.name, .id = entity.id, .uid = entity.uid, .color = quint32(entity.color)};
}

Team toRecord(Transaction &transaction, const TeamModel &entity)
{
    Team team{
        .name = entity.name, .id = entity.id, .uid = entity.uid, .color = quint32(entity.color)};
    const auto members =
        transaction.find(boxes::players, {.where = isOneOf(&Entity::id, entity.playerIds)});
    for (const PlayerModel *member : inTeamOrder(members, entity.uid))
        team.players.append(toRecord(transaction, *member));
    return team;
}

void setMembers(Transaction &transaction, const TeamModel &team, const QStringList &playerUids)
{
    const Condition isConcerned =
        isOneOf(&Entity::id, team.playerIds) || isOneOf(&Entity::uid, playerUids);
    // Former and new members are met in one pass: each loses its entry for the team, and those
    // still listed get a fresh one.
    for (PlayerModel &player : transaction.find(boxes::players, {.where = isConcerned})) {
        player.teamIds.removeAll(team.id);
        // With the "_", uid "a" matches "a_2" but not "ab_0".
        player.teamOrder.removeIf(
            [&](const QString &text) { return text.startsWith(team.uid + u'_'); });
        if (const qsizetype place = playerUids.indexOf(player.uid); place >= 0) {
            player.teamIds.append(team.id);
            player.teamOrder.append(teamOrderText(team.uid, place));
        }
        transaction.put(boxes::players, player);
    }
}

void removeTeam(Transaction &transaction, const TeamModel &team)
{
    // Needs the ids in team.playerIds, so it comes before the row goes.
    setMembers(transaction, team, {});
    transaction.remove(boxes::teams, team.id);
}

} // namespace tarnwick
