// The saved players of the participants list. What fails throws.
#pragma once

#include "domain/people.h"
#include "storage/app_database.h"
#include "storage/page.h"
#include "storage/participant_name_error.h"

#include <QCoroTask>

namespace tarnwick
{

class PlayersRepository
{
public:
    explicit PlayersRepository(AppDatabase &database)
        : m_database(database)
    {
    }

    QCoro::Task<PageOf<Player>> readPage(PageQuery query);

    /// Over the stored player with this uid, who stays in their teams, or as a new one. Name and
    /// colour go to the player's statistics too. Gives the player as stored; throws a
    /// ParticipantNameError when the name isn't allowed or another player of the user has it.
    QCoro::Task<Player> savePlayer(Player player);

    /// Removes players with all teams that one of them belongs to, at once or not at all. Those who
    /// aren't stored are passed over.
    QCoro::Task<> removePlayers(QStringList uids);

private:
    AppDatabase &m_database;
};

} // namespace tarnwick
