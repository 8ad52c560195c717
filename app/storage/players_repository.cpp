/*
 * Runs each call as one transaction of the store, reading for pages and writing for the rest.
 */
#include "storage/players_repository.h"

#include "storage/mapping/people.h"

#include <QCoroFuture>

namespace tarnwick
{

static Player save(Transaction &transaction, const Player &player)
{
    return toRecord(transaction, saveParticipant(transaction, boxes::players, player, 0));
}

static void remove(Transaction &transaction, const QStringList &uids)
{
    const auto players = transaction.find(boxes::players, {.where = isOneOf(&Entity::uid, uids)});
    // Teams are looked up anew for each player, so a team of two listed players goes with the
    // first and isn't found for the second.
    for (const PlayerModel &player : players) {
        const Condition isTheirs = isOneOf(&Entity::id, player.teamIds);
        for (const TeamModel &team : transaction.find(boxes::teams, {.where = isTheirs}))
            removeTeam(transaction, team);
    }
    // Players go last, so the teams are removed while their players are still stored.
    for (const PlayerModel &player : players)
        transaction.remove(boxes::players, player.id);
}

QCoro::Task<PageOf<Player>> PlayersRepository::readPage(PageQuery query)
{
    // Qualified, because the method of the same name hides the function here.
    co_return co_await m_database.store().run(
        Transaction::Read, tarnwick::readPage<Player, PlayerModel>, boxes::players, query);
}

QCoro::Task<Player> PlayersRepository::savePlayer(Player player)
{
    co_return co_await m_database.store().run(Transaction::Write, save, player);
}

QCoro::Task<> PlayersRepository::removePlayers(QStringList uids)
{
    co_await m_database.store().run(Transaction::Write, remove, uids);
}

} // namespace tarnwick
