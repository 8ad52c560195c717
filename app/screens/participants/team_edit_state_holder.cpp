/*
 * Keeps the team form: each event changes a copy of the state through its change() and the copy is
 * emitted. Name and members are edited apart from the team itself and are put into it only in
 * save(). Trouble with the name and trouble with the members have fields of their own, so both can
 * show at once.
 */
#include "screens/participants/team_edit_state_holder.h"

#include <QRandomGenerator>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace tarnwick
{

namespace
{

constexpr NameMessages messages{"teamNameRequired", "onlyLettersAndNumbers", "teamNameTaken"};

// Each change takes back what the form said about the same thing before.

void change(TeamEditState &state, const TeamEditStarted &event)
{
    state.team = event.team;
    state.name = {.value = event.team.name, .pure = false};
    state.members = event.team.players;
}

void change(TeamEditState &state, const TeamNameChanged &event)
{
    state.name = event.input;
    state.nameError = messageFor(state.name.error(), state.name.value, messages);
}

void change(TeamEditState &state, const TeamMemberAdded &event)
{
    state.formError = {};
    // Asked before the limit, so that adding somebody again to a team of six says that they are
    // already in it, not that it is full.
    if (std::ranges::find(state.members, event.player.uid, &Player::uid) != state.members.end())
        state.formError = {u"playerAlreadyAddedMessage"_s, event.player.name};
    else if (state.members.size() >= mostMembers)
        state.formError = {u"maxPlayersMessage"_s};
    else
        state.members.append(event.player);
}

void change(TeamEditState &state, const TeamMemberRemoved &event)
{
    state.formError = {};
    // A uid that isn't in the team removes nobody, but the old message still goes.
    state.members.removeIf([&](const Player &member) { return member.uid == event.uid; });
}

void change(TeamEditState &state, const TeamMembersReordered &event)
{
    state.formError = {};
    state.members = event.members;
}

void change(TeamEditState &state, const TeamMembersShuffled &)
{
    state.formError = {};
    if (state.members.isEmpty())
        state.formError = {u"noPlayersAddedToTeam"_s};
    // An empty list passes through unchanged, so the message above needs no early return.
    std::ranges::shuffle(state.members, *QRandomGenerator::global());
}

/// Tells everything that keeps the team from being saved.
void change(TeamEditState &state, const TeamFormSubmitted &)
{
    state.nameError = messageFor(state.name.error(), state.name.value, messages);
    state.formError = {};
    // None has to be asked first, since 0 is below leastMembers as well: 0 gives the first
    // message, 1 the second, and from 2 on there is none.
    if (state.members.isEmpty())
        state.formError = {u"missingPlayers"_s};
    else if (state.members.size() < leastMembers)
        state.formError = {u"minimumPlayersMessage"_s};
    // Both messages were worked out anew just above, so nothing left from earlier events can block
    // the team.
    const bool isReady = state.nameError == FormMessage{} && state.formError == FormMessage{};
    state.status = isReady ? SubmissionStatus::inProgress : SubmissionStatus::failure;
}

} // namespace

QCoro::Task<> TeamEditStateHolder::handle(TeamEditEvent event)
{
    TeamEditState next = state();
    std::visit([&](const auto &known) { change(next, known); }, event);
    // Emitted before saving, because save() reads state() again and would otherwise miss the
    // messages and status of this submission.
    emitState(nameOf(event), next);
    if (std::holds_alternative<TeamFormSubmitted>(event) &&
        next.status == SubmissionStatus::inProgress)
        co_await save();
}

QCoro::Task<> TeamEditStateHolder::save()
{
    TeamEditState next = state();
    next.status = SubmissionStatus::failure;
    Team team = next.team;
    team.name = next.name.value;
    team.players = next.members;
    try {
        // The stored team replaces the old one only if nothing is thrown; after a failure the form
        // keeps its name and members for another try.
        next.team = co_await m_teams.saveTeam(team);
        next.status = SubmissionStatus::success;
    } catch (const ParticipantNameError &error) {
        next.nameError = messageFor(error.error, team.name, messages);
    } catch (...) {
        next.formError = storeFailedMessage;
        reportFailure(std::current_exception());
    }
    emitState(TeamFormSubmitted::name, next);
}

} // namespace tarnwick
