#include "storage/current_user.h"

#include <QCoroFuture>

namespace tarnwick
{

QCoro::Task<User> defaultUser(UserRepository &users)
{
    const QString name = QStringLiteral("default_user");
    if (const auto stored = co_await users.findDefaultUser(name))
        co_return *stored;
    // Made before the wait: GCC 12 destroys a record that is built within it twice.
    const User user{.name = name};
    co_return co_await users.ensureUser(user);
}

QCoro::Task<> CurrentUserStateHolder::handle(std::variant<LoadCurrentUser> event)
{
    const User user = co_await defaultUser(m_users);
    emitState(nameOf(event), {user});
}

} // namespace tarnwick
