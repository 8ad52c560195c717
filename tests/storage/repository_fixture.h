// A database for one test.
#pragma once

#include "state/await.h"
#include "storage/app_database.h"

#include <QTemporaryDir>

namespace tarnwick
{

class TemporaryDatabase
{
public:
    TemporaryDatabase() { open(); }

    /// As after the next start of the program; repositories can be used on.
    void open()
    {
        m_database.emplace(m_documents.path());
        m_database->open();
    }
    AppDatabase &operator*() { return *m_database; }
    AppDatabase *operator->() { return &*m_database; }

    /// How many objects of all types are stored.
    qint64 size()
    {
        const auto count = [](Transaction &transaction) {
            qint64 objects = 0;
            for (const EntityModel &entity : entityModels())
                objects += transaction.findIds(entity, {}).size();
            return objects;
        };
        return m_database->store().run(Transaction::Read, count).result();
    }

private:
    QTemporaryDir m_documents;
    std::optional<AppDatabase> m_database;
};

} // namespace tarnwick
