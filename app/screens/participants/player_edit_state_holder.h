// A player in the form, new or renamed, until they are saved.
#pragma once

#include "domain/people.h"
#include "screens/participants/form_message.h"
#include "state/state_holder.h"
#include "storage/players_repository.h"

namespace tarnwick
{

struct PlayerEditState {
    Player player; ///< as stored, once it is saved
    // Edited apart from player.name, which stays as it was until a save has succeeded.
    ParticipantNameInput name;
    // A submission sets it to inProgress or failure, and save() then turns inProgress into success
    // or failure. Changing the name leaves it alone.
    SubmissionStatus status = SubmissionStatus::initial;
    FormMessage errorMessage;
};

struct PlayerEditStarted {
    static constexpr const char *name = "PlayerEditStarted";
    Player player;
};
struct PlayerNameChanged {
    static constexpr const char *name = "PlayerNameChanged";
    ParticipantNameInput input;
};
struct PlayerFormSubmitted {
    // save() emits its outcome under this name, too.
    static constexpr const char *name = "PlayerFormSubmitted";
};
using PlayerEditEvent = std::variant<PlayerEditStarted, PlayerNameChanged, PlayerFormSubmitted>;

class PlayerEditStateHolder : public StateHolder<PlayerEditState, PlayerEditEvent>
{
public:
    explicit PlayerEditStateHolder(PlayersRepository &players)
        : StateHolder({})
        , m_players(players)
    {
    }

    const char *name() const override { return "PlayerEditStateHolder"; }

protected:
    QCoro::Task<> handle(PlayerEditEvent event) override;

private:
    QCoro::Task<> save();

    // Not owned; it has to outlive this holder and any save that is still running.
    PlayersRepository &m_players;
};

} // namespace tarnwick
