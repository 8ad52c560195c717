// The owner of everything that is stored here. Nobody signs in: there is one, made on first use.
#pragma once

#include "state/state_holder.h"
#include "storage/user_repository.h"

namespace tarnwick
{

/// The stored default user; stored first when there is none.
QCoro::Task<User> defaultUser(UserRepository &users);

struct CurrentUserState {
    std::optional<User> user; ///< none until it is loaded
};

struct LoadCurrentUser {
    static constexpr const char *name = "LoadCurrentUser";
};

class CurrentUserStateHolder : public StateHolder<CurrentUserState, std::variant<LoadCurrentUser>>
{
public:
    explicit CurrentUserStateHolder(UserRepository &users)
        : StateHolder({})
        , m_users(users)
    {
    }

    const char *name() const override { return "CurrentUserStateHolder"; }

protected:
    // The first start stores the user, which a program that ends at once still waits for.
    Lane laneOf(const std::variant<LoadCurrentUser> &) const override
    {
        return {.outlivesClosing = true};
    }
    QCoro::Task<> handle(std::variant<LoadCurrentUser> event) override;

private:
    UserRepository &m_users;
};

} // namespace tarnwick
