// The owner of everything that is stored here. Nobody signs in: there is one, made on first use.
#pragma once

#include "domain/people.h"
#include "state/state_holder.h"
#include "storage/app_database.h"

namespace tarnwick
{

/// Whoever writes stores the user first when there is none. Whoever reads then gets one with the
/// id 0, who owns nothing. Two of them fail with a NotUniqueError.
User defaultUser(Transaction &transaction);

struct CurrentUserState {
    std::optional<User> user; ///< none until it is loaded
};

struct LoadCurrentUser {
    static constexpr const char *name = "LoadCurrentUser";
};

class CurrentUserStateHolder : public StateHolder<CurrentUserState, std::variant<LoadCurrentUser>>
{
public:
    explicit CurrentUserStateHolder(AppDatabase &database)
        : StateHolder({})
        , m_database(database)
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
    AppDatabase &m_database;
};

} // namespace tarnwick
