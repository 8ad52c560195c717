/*
 * Connects the lists of saved players and teams to their repositories, which are looked up anew
 * for each read or removal. Everything else works on the selection and the records that the paged
 * list holds. Finding the teams of players is the one task here that ends in a signal, either
 * teamsFound() or failed().
 */
#include "screens/participants/people_lists.h"

#include "state/services.h"
#include "state/state_holder.h"
#include "storage/players_repository.h"
#include "storage/teams_repository.h"

#include <QPointer>

using namespace Qt::StringLiterals;

namespace tarnwick
{

QCoro::Task<PageOf<Player>> PlayersList::readPage(PageQuery query)
{
    return services().get<PlayersRepository>()->readPage(query);
}

QCoro::Task<> PlayersList::removeFromStore(QStringList uids)
{
    return services().get<PlayersRepository>()->removePlayers(uids);
}

QVariant PlayersList::show(const Player &player) const
{
    return nameAndColor(player);
}

void PlayersList::findTeams()
{
    findTeamsOf(selected());
}

QCoro::Task<> PlayersList::findTeamsOf(QStringList uids)
{
    // The list can be destroyed while the read is suspended, so no signal is emitted after the
    // co_await without asking this pointer first.
    const QPointer<PlayersList> list(this);
    QStringList names;
    try {
        const QList<Team> teams = co_await services().get<TeamsRepository>()->findTeamsOf(uids);
        for (const Team &team : teams)
            names.append(team.name);
    } catch (...) {
        // Caught here because findTeams() drops the task, so nobody else would see the exception.
        StateObserver::reportFailure("PlayersList", std::current_exception());
        if (list)
            Q_EMIT failed();
        co_return;
    }
    if (list)
        Q_EMIT teamsFound(names);
}

void PlayersList::deselectMembers(const QVariant &team)
{
    // Works on a copy and sets it once. With a, b and c selected, a team of b and d leaves a and
    // c; d isn't there and changes nothing.
    QStringList others = selected();
    for (const Player &member : team.value<Team>().players)
        others.removeAll(member.uid);
    setSelected(others);
}

QCoro::Task<PageOf<Team>> TeamsList::readPage(PageQuery query)
{
    return services().get<TeamsRepository>()->readPage(query);
}

QCoro::Task<> TeamsList::removeFromStore(QStringList uids)
{
    return services().get<TeamsRepository>()->removeTeams(uids);
}

QVariant TeamsList::show(const Team &team) const
{
    return nameAndColor(team);
}

void TeamsList::putMember(const QVariant &player)
{
    const auto changed = player.value<Player>();
    for (Team &team : records()) {
        for (Player &member : team.players) {
            if (member.uid == changed.uid)
                member = changed;
        }
    }
}

QStringList TeamsList::membersAmong(const QStringList &playerUids) const
{
    // A player who is in two of the selected teams is named twice.
    QStringList names;
    for (const QVariant &team : selectedRecords()) {
        for (const Player &member : team.value<Team>().players) {
            if (playerUids.contains(member.uid))
                names.append(member.name);
        }
    }
    return names;
}

} // namespace tarnwick
