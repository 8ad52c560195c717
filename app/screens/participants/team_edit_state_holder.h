// A team in the form, new or changed, until it is saved.
#pragma once

#include "domain/people.h"
#include "screens/participants/form_message.h"
#include "state/state_holder.h"
#include "storage/teams_repository.h"

namespace tarnwick
{

// Asked only when the form is submitted, so a team may have fewer members while it is edited.
inline constexpr int leastMembers = 2;
// Asked only when a member is added; the sixth is accepted, a seventh refused.
inline constexpr int mostMembers = 6;

struct TeamEditState {
    Team team; ///< as stored, once it is saved
    ParticipantNameInput name;
    // Starts as a copy of the team's players and becomes the team's players in save().
    QList<Player> members; ///< in their order
    SubmissionStatus status = SubmissionStatus::initial;
    // Taken back by each event about the members and by a submission, but not by a change of the
    // name.
    FormMessage formError; ///< about the members or the store
    // Follows the name as it is typed, and can also come from the store when saving.
    FormMessage nameError;
};

struct TeamEditStarted {
    static constexpr const char *name = "TeamEditStarted";
    Team team;
};
struct TeamNameChanged {
    static constexpr const char *name = "TeamNameChanged";
    ParticipantNameInput input;
};
struct TeamMemberAdded {
    static constexpr const char *name = "TeamMemberAdded";
    Player player;
};
struct TeamMemberRemoved {
    static constexpr const char *name = "TeamMemberRemoved";
    QString uid;
};
struct TeamMembersReordered {
    static constexpr const char *name = "TeamMembersReordered";
    // Replaces the members as a whole, so it has to hold all of them and not just those that
    // moved.
    QList<Player> members;
};
struct TeamMembersShuffled {
    static constexpr const char *name = "TeamMembersShuffled";
};
struct TeamFormSubmitted {
    static constexpr const char *name = "TeamFormSubmitted";
};
using TeamEditEvent =
    std::variant<TeamEditStarted, TeamNameChanged, TeamMemberAdded, TeamMemberRemoved,
                 TeamMembersReordered, TeamMembersShuffled, TeamFormSubmitted>;

class TeamEditStateHolder : public StateHolder<TeamEditState, TeamEditEvent>
{
public:
    explicit TeamEditStateHolder(TeamsRepository &teams)
        : StateHolder({})
        , m_teams(teams)
    {
    }

    const char *name() const override { return "TeamEditStateHolder"; }

protected:
    QCoro::Task<> handle(TeamEditEvent event) override;

private:
    QCoro::Task<> save();

    // Not owned; it has to outlive this holder and any save that is still running.
    TeamsRepository &m_teams;
};

} // namespace tarnwick
