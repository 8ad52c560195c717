/*
 * Applies each event to a copy of the state, through the change() for its type, and emits the
 * copy. A submitted form with a valid name goes on to save(), which emits a second state with the
 * outcome.
 */
#include "screens/participants/player_edit_state_holder.h"

namespace tarnwick
{

namespace
{

constexpr NameMessages messages{"playerNameRequired", "onlyLettersAndNumbers", "playerNameTaken"};

void change(PlayerEditState &state, const PlayerEditStarted &event)
{
    state.player = event.player;
    state.name = {.value = event.player.name, .pure = false};
}

void change(PlayerEditState &state, const PlayerNameChanged &event)
{
    state.name = event.input;
    state.errorMessage = messageFor(state.name.error(), state.name.value, messages);
}

void change(PlayerEditState &state, const PlayerFormSubmitted &)
{
    state.errorMessage = messageFor(state.name.error(), state.name.value, messages);
    state.status = state.name.isValid() ? SubmissionStatus::inProgress : SubmissionStatus::failure;
}

} // namespace

QCoro::Task<> PlayerEditStateHolder::handle(PlayerEditEvent event)
{
    PlayerEditState next = state();
    std::visit([&](const auto &known) { change(next, known); }, event);
    // Has to come before save(), which starts from state() again.
    emitState(nameOf(event), next);
    if (std::holds_alternative<PlayerFormSubmitted>(event) &&
        next.status == SubmissionStatus::inProgress)
        co_await save();
}

QCoro::Task<> PlayerEditStateHolder::save()
{
    PlayerEditState next = state();
    // Failure is assumed until the store has answered, so the catch blocks only have to add their
    // message.
    next.status = SubmissionStatus::failure;
    Player player = next.player;
    player.name = next.name.value;
    try {
        // If this throws, next.player is still the player from before, while the name typed in
        // stays in next.name.
        next.player = co_await m_players.savePlayer(player);
        next.status = SubmissionStatus::success;
    } catch (const ParticipantNameError &error) {
        next.errorMessage = messageFor(error.error, player.name, messages);
    } catch (...) {
        next.errorMessage = storeFailedMessage;
        reportFailure(std::current_exception());
    }
    emitState(PlayerFormSubmitted::name, next);
}

} // namespace tarnwick
