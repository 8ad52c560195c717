// The players and the teams that the user has saved.
#pragma once

#include "domain/people.h"
#include "ui/paged_list.h"

#include <QColor>

namespace tarnwick
{

/// What a PersonCard shows.
QVariantMap nameAndColor(const auto &person)
{
    return {{QStringLiteral("name"), person.name},
            {QStringLiteral("color"), QColor::fromRgba(person.color)}};
}

class PlayersList : public PagedListOf<Player>
{
    Q_OBJECT
    QML_ELEMENT

public:
    /// Asks for the names of the teams that go with the selected players; teamsFound() has them.
    Q_INVOKABLE void findTeams();
    /// Takes the members of a team out of the selection.
    Q_INVOKABLE void deselectMembers(const QVariant &team);

Q_SIGNALS:
    void teamsFound(const QStringList &names);

protected:
    QCoro::Task<PageOf<Player>> readPage(PageQuery query) override;
    QCoro::Task<> removeFromStore(QStringList uids) override;
    QVariant show(const Player &player) const override;

private:
    QCoro::Task<> findTeamsOf(QStringList uids);
};

class TeamsList : public PagedListOf<Team>
{
    Q_OBJECT
    QML_ELEMENT

public:
    /// Shows a changed player in all their teams.
    Q_INVOKABLE void putMember(const QVariant &player);
    /// The names of those players who are in a selected team, too.
    Q_INVOKABLE QStringList membersAmong(const QStringList &playerUids) const;

protected:
    QCoro::Task<PageOf<Team>> readPage(PageQuery query) override;
    QCoro::Task<> removeFromStore(QStringList uids) override;
    QVariant show(const Team &team) const override;
};

} // namespace tarnwick
