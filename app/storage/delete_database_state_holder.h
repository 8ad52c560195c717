// Removes all stored data on request and has nothing to show for it.
#pragma once

#include "state/state_holder.h"
#include "storage/app_database.h"

namespace tarnwick
{

struct DeleteDatabaseRequested {
    static constexpr const char *name = "DeleteDatabaseRequested";
};

class DeleteDatabaseStateHolder
    : public StateHolder<std::monostate, std::variant<DeleteDatabaseRequested>>
{
public:
    explicit DeleteDatabaseStateHolder(AppDatabase &database)
        : StateHolder({})
        , m_database(database)
    {
    }

    const char *name() const override { return "DeleteDatabaseStateHolder"; }

protected:
    QCoro::Task<> handle(std::variant<DeleteDatabaseRequested>) override
    {
        m_database.deleteDatabaseDirectory();
        co_return;
    }

private:
    AppDatabase &m_database;
};

} // namespace tarnwick
