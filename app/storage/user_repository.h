// The stored owner of all games, players and teams. The application has one, "default_user".
#pragma once

#include "domain/people.h"
#include "storage/app_database.h"

namespace tarnwick
{

/// Names are compared without regard to letter case. Two users of one name fail both operations
/// with a NotUniqueError.
class UserRepository
{
public:
    explicit UserRepository(AppDatabase &database)
        : m_database(database)
    {
    }

    QFuture<std::optional<User>> findDefaultUser(const QString &name);

    /// The stored user of this name, who is stored first when there is none.
    QFuture<User> ensureUser(const User &user);

private:
    AppDatabase &m_database;
};

} // namespace tarnwick
