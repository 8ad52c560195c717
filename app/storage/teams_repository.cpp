/*
 * Hands plain functions to the store's run, which gives each a Transaction: Read for paging and
 * finding, Write for saving and removing. The work of one call stays within one transaction, and
 * rows become Team records there, since toRecord needs the transaction too.
 */
#include "storage/teams_repository.h"

#include "storage/mapping/people.h"

#include <QCoroFuture>

namespace tarnwick
{

static QList<Team> findTeamsOfPlayers(Transaction &transaction, const QStringList &playerUids)
{
    // Players who share a team bring its id more than once. The ids serve only as a condition on
    // the teams.
    QList<qint64> ids;
    for (const PlayerModel &player :
         transaction.find(boxes::players, {.where = isOneOf(&Entity::uid, playerUids)}))
        ids += player.teamIds;
    QList<Team> teams;
    for (const TeamModel &team :
         transaction.find(boxes::teams, {.where = isOneOf(&Entity::id, ids),
                                        .orderBy = {ascending(&TeamModel::name)}}))
        teams.append(toRecord(transaction, team));
    return teams;
}

static Team save(Transaction &transaction, const Team &team)
{
    // The row comes first, because setMembers and the read at the end need the entity it gives.
    const TeamModel entity = saveParticipant(transaction, boxes::teams, team, 1);
    QStringList members;
    for (const Player &player : team.players)
        members.append(player.uid);
    setMembers(transaction, entity, members);
    // Read again after setMembers, so that the result is what the transaction now holds and not
    // the argument.
    return toRecord(transaction, transaction.get(boxes::teams, entity.id).value());
}

static void remove(Transaction &transaction, const QStringList &uids)
{
    for (const TeamModel &team :
         transaction.find(boxes::teams, {.where = isOneOf(&Entity::uid, uids)}))
        removeTeam(transaction, team);
}

QCoro::Task<PageOf<Team>> TeamsRepository::readPage(PageQuery query)
{
    // The namespace is needed: inside the class, readPage alone means this method.
    co_return co_await m_database.store().run(
        Transaction::Read, tarnwick::readPage<Team, TeamModel>, boxes::teams, query);
}

QCoro::Task<QList<Team>> TeamsRepository::findTeamsOf(QStringList playerUids)
{
    co_return co_await m_database.store().run(Transaction::Read, findTeamsOfPlayers, playerUids);
}

QCoro::Task<Team> TeamsRepository::saveTeam(Team team)
{
    co_return co_await m_database.store().run(Transaction::Write, save, team);
}

QCoro::Task<> TeamsRepository::removeTeams(QStringList uids)
{
    co_await m_database.store().run(Transaction::Write, remove, uids);
}

} // namespace tarnwick
