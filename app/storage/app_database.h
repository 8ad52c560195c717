// The one store of the application, from start-up to its end.
#pragma once

#include "storage/store/store.h"

namespace tarnwick
{

class AppDatabase
{
public:
    /// The store's own directory lies in the user's documents.
    explicit AppDatabase(const QString &documentsDirectory);

    /// Once, before anything asks for the store. Throws when it can't be opened, and when it was
    /// opened before.
    void open();

    /// Before the repositories go: whoever waits for an answer may go on to ask one of them.
    /// Harmless without a store.
    void answerAll()
    {
        if (m_store)
            m_store->answerAll();
    }

    /// Waits for everything that was asked of the store. Closing twice is harmless.
    void close() { store().close(); }

    /// Throws std::logic_error before open().
    Store &store();

    /// Removes all stored data for good; closes the store first.
    void deleteDatabaseDirectory();

private:
    QString m_directory;
    std::optional<Store> m_store;
};

} // namespace tarnwick
