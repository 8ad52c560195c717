/*
 * Looks a user up by name and, for ensureUser, stores one when none is found. That search and the
 * put share one write transaction.
 */
#include "storage/user_repository.h"

#include "storage/model/people.h"

namespace tarnwick
{

namespace
{

User toRecord(const UserModel &entity)
{
    return {.name = entity.name, .id = entity.id, .uid = entity.uid};
}

UserModel toEntity(const User &user)
{
    UserModel entity;
    entity.id = user.id;
    entity.uid = user.uid;
    entity.name = user.name;
    return entity;
}

std::optional<User> findUser(Transaction &transaction, const QString &name)
{
    const auto found = transaction.findUnique(boxes::users, is(&UserModel::name, name));
    return found ? std::optional(toRecord(*found)) : std::nullopt;
}

User findOrStoreUser(Transaction &transaction, const User &user)
{
    // The name alone decides: the stored user comes back with its own id and uid, and those of the
    // argument are dropped.
    if (const auto stored = findUser(transaction, user.name))
        return *stored;
    UserModel entity = toEntity(user);
    entity.id = 0; // always a new one: an id that came along may be another user's
    transaction.put(boxes::users, entity);
    // Made from the entity that was put, not from the argument, whose id was set aside.
    return toRecord(entity);
}

} // namespace

QFuture<std::optional<User>> UserRepository::findDefaultUser(const QString &name)
{
    return m_database.store().run(Transaction::Read, findUser, name);
}

QFuture<User> UserRepository::ensureUser(const User &user)
{
    return m_database.store().run(Transaction::Write, findOrStoreUser, user);
}

} // namespace tarnwick
