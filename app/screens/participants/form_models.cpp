/*
 * Connects the player and team forms in QML to state holders that carry the edits. Each setter or
 * action becomes an event for the holder, and the properties read its current state back. Every
 * state change emits changed, and one that finds the status at success then emits saved with the
 * stored player or team.
 */
#include "screens/participants/form_models.h"

#include "state/services.h"

#include <QColor>

using namespace Qt::StringLiterals;

namespace tarnwick
{

PlayerFormModel::PlayerFormModel(QObject *parent)
    : QObject(parent)
    , m_holder(std::make_shared<PlayerEditStateHolder>(*services().get<PlayersRepository>()))
{
    connect(m_holder.get(), &StateHolderBase::stateChanged, this, [this] {
        Q_EMIT changed();
        if (m_holder->state().status == SubmissionStatus::success)
            Q_EMIT saved(QVariant::fromValue(m_holder->state().player));
    });
}

void PlayerFormModel::setName(const QString &name)
{
    // An unchanged name adds no event, so writing the same text back doesn't mark an untouched
    // field as no longer pure.
    if (name != this->name())
        m_holder->add(PlayerNameChanged{{.value = name, .pure = false}});
}

void PlayerFormModel::edit(const QVariant &player)
{
    // A variant that holds no Player, and can't be converted to one, gives a default-constructed
    // Player here.
    m_holder->add(PlayerEditStarted{player.value<Player>()});
}

void PlayerFormModel::submit()
{
    // A second press while the first submission is in progress is dropped.
    if (!isSaving())
        m_holder->add(PlayerFormSubmitted{});
}

TeamFormModel::TeamFormModel(QObject *parent)
    : QObject(parent)
    , m_holder(std::make_shared<TeamEditStateHolder>(*services().get<TeamsRepository>()))
{
    connect(m_holder.get(), &StateHolderBase::stateChanged, this, [this] {
        Q_EMIT changed();
        if (m_holder->state().status == SubmissionStatus::success)
            Q_EMIT saved(QVariant::fromValue(m_holder->state().team));
    });
}

void TeamFormModel::setName(const QString &name)
{
    if (name != this->name())
        m_holder->add(TeamNameChanged{{.value = name, .pure = false}});
}

QVariantList TeamFormModel::members() const
{
    QVariantList rows;
    for (const Player &member : m_holder->state().members)
        rows.append(QVariantMap{{u"uid"_s, member.uid},
                                {u"name"_s, member.name},
                                {u"color"_s, QColor::fromRgba(member.color)}});
    return rows;
}

void TeamFormModel::edit(const QVariant &team)
{
    m_holder->add(TeamEditStarted{team.value<Team>()});
}

void TeamFormModel::nameAfterMembers()
{
    QStringList names;
    for (const Player &member : m_holder->state().members)
        names.append(member.name);
    // Members Ann and Bob give "Ann&Bob", and no members give an empty name. It goes through
    // setName, so it counts as an edit like typed text.
    setName(names.join(u'&'));
}

void TeamFormModel::addMember(const QVariant &player)
{
    m_holder->add(TeamMemberAdded{player.value<Player>()});
}

void TeamFormModel::moveMember(int from, int to)
{
    QList<Player> members = m_holder->state().members;
    // Works on a copy and sends the whole new order: moving 0 to 2 turns A, B, C into B, C, A.
    // Both indexes must lie within the list.
    members.move(from, to);
    m_holder->add(TeamMembersReordered{members});
}

void TeamFormModel::submit()
{
    if (!isSaving())
        m_holder->add(TeamFormSubmitted{});
}

} // namespace tarnwick
