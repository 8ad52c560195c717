// What the forms of a player and a team show, and what hands do in them. Each opening of a form has
// a state holder of its own.
#pragma once

#include "screens/participants/player_edit_state_holder.h"
#include "screens/participants/team_edit_state_holder.h"

#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

// Holds no form data of its own: name, error and saving are read from the holder's state at each
// call, so they can't drift apart from it.
class PlayerFormModel : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString name READ name WRITE setName NOTIFY changed)
    Q_PROPERTY(QVariantMap nameError READ nameError NOTIFY changed)
    Q_PROPERTY(bool saving READ isSaving NOTIFY changed)

public:
    explicit PlayerFormModel(QObject *parent = nullptr);
    // Closes the holder explicitly, since releasing the shared pointer ends this model's share in
    // it and no more.
    ~PlayerFormModel() override { m_holder->close(); }

    QString name() const { return m_holder->state().name.value; }
    void setName(const QString &name);
    QVariantMap nameError() const { return m_holder->state().errorMessage.toMap(); }
    // True from the moment the state says that a submission is in progress until it says
    // otherwise; submit does nothing meanwhile.
    bool isSaving() const { return m_holder->state().status == SubmissionStatus::inProgress; }

    /// Without it the form makes a new player.
    Q_INVOKABLE void edit(const QVariant &player);
    Q_INVOKABLE void submit();

Q_SIGNALS:
    // Serves all properties of the form, so any state change makes QML read each of them again,
    // even those that stayed the same.
    void changed();
    // Comes after changed, so the properties have already been announced when a page reacts to it,
    // for instance by closing the form.
    void saved(const QVariant &player);

private:
    const std::shared_ptr<PlayerEditStateHolder> m_holder;
};

// Works like PlayerFormModel, with the members added. Errors of the name and of the form as a
// whole are kept apart, so that each can be shown in its own place.
class TeamFormModel : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString name READ name WRITE setName NOTIFY changed)
    Q_PROPERTY(QVariantMap nameError READ nameError NOTIFY changed)
    Q_PROPERTY(QVariantMap formError READ formError NOTIFY changed)
    Q_PROPERTY(bool saving READ isSaving NOTIFY changed)
    Q_PROPERTY(QVariantList members READ members NOTIFY changed) ///< as rows of a ReorderList
    Q_PROPERTY(int mostMembers MEMBER m_mostMembers CONSTANT)

public:
    explicit TeamFormModel(QObject *parent = nullptr);
    ~TeamFormModel() override { m_holder->close(); }

    QString name() const { return m_holder->state().name.value; }
    void setName(const QString &name);
    QVariantMap nameError() const { return m_holder->state().nameError.toMap(); }
    QVariantMap formError() const { return m_holder->state().formError.toMap(); }
    bool isSaving() const { return m_holder->state().status == SubmissionStatus::inProgress; }
    QVariantList members() const;

    /// Without it the form makes a new team.
    Q_INVOKABLE void edit(const QVariant &team);
    // Replaces whatever name is there with the members' names in their current order. Later
    // changes to the members don't repeat it.
    Q_INVOKABLE void nameAfterMembers();
    Q_INVOKABLE void addMember(const QVariant &player);
    // Goes by uid rather than by row, so it doesn't depend on the order of the rows.
    Q_INVOKABLE void removeMember(const QString &uid) { m_holder->add(TeamMemberRemoved{uid}); }
    Q_INVOKABLE void moveMember(int from, int to);
    Q_INVOKABLE void shuffleMembers() { m_holder->add(TeamMembersShuffled{}); }
    Q_INVOKABLE void submit();

Q_SIGNALS:
    void changed();
    void saved(const QVariant &team);

private:
    const std::shared_ptr<TeamEditStateHolder> m_holder;
    // A copy of the constant, because a MEMBER property needs a data member to read. The qualified
    // name tells the two apart for the reader.
    const int m_mostMembers = tarnwick::mostMembers;
};

} // namespace tarnwick
