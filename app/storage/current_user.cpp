/*
 * Finds the one stored user within the caller's transaction, storing it first where that
 * transaction may write, and publishes it as state after a write transaction.
 */
#include "storage/current_user.h"

#include "storage/model/people.h"

#include <QCoroFuture>

namespace tarnwick
{

User defaultUser(Transaction &transaction)
{
    const QString name = QStringLiteral("default_user");
    UserModel user;
    if (auto stored = transaction.findUnique(boxes::users, is(&UserModel::name, name))) {
        user = std::move(*stored);
    } else if (transaction.mode() == Transaction::Write) {
        user.name = name;
        transaction.put(boxes::users, user);
    }
    // Without a stored user a reading transaction leaves the name unset too.
    return {.name = user.name, .id = user.id, .uid = user.uid};
}

QCoro::Task<> CurrentUserStateHolder::handle(std::variant<LoadCurrentUser> event)
{
    const User user = co_await m_database.store().run(Transaction::Write, defaultUser);
    emitState(nameOf(event), {user});
}

} // namespace tarnwick
