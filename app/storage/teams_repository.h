// The saved teams of the participants list. What fails throws.
#pragma once

#include "domain/people.h"
#include "storage/app_database.h"
#include "storage/page.h"
#include "storage/participant_name_error.h"

#include <QCoroTask>

namespace tarnwick
{

class TeamsRepository
{
public:
    explicit TeamsRepository(AppDatabase &database)
        : m_database(database)
    {
    }

    /// Teams come with their members in order.
    QCoro::Task<PageOf<Team>> readPage(PageQuery query);

    /// Those that at least one of the players belongs to, by name.
    QCoro::Task<QList<Team>> findTeamsOf(QStringList playerUids);

    /// Over the stored team with this uid, or as a new one. Its members are saved players, found by
    /// their uids; their order is kept. Name and colour go to the team's statistics too. Gives the
    /// team as stored; throws a ParticipantNameError when the name isn't allowed or another team of
    /// the user has it.
    QCoro::Task<Team> saveTeam(Team team);

    /// Its members stay. Those that aren't stored are passed over.
    QCoro::Task<> removeTeams(QStringList uids);

private:
    AppDatabase &m_database;
};

} // namespace tarnwick
