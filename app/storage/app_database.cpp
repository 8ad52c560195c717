/*
 * The application's single store sits in an optional that is empty until open(), so using it too
 * early ends in std::logic_error.
 */
#include "storage/app_database.h"

#include <QDir>

namespace tarnwick
{

AppDatabase::AppDatabase(const QString &documentsDirectory)
    : m_directory(QDir(documentsDirectory).filePath(QStringLiteral("obx_db")))
{
}

void AppDatabase::open()
{
    // m_store stays set after close(), so a closed database can't be opened again either.
    if (m_store)
        throw std::logic_error("the database was opened before");
    m_store.emplace(m_directory);
}

Store &AppDatabase::store()
{
    if (!m_store)
        throw std::logic_error("the database isn't open yet");
    return *m_store;
}

void AppDatabase::deleteDatabaseDirectory()
{
    if (m_store)
        m_store->close();
    if (!QDir(m_directory).removeRecursively())
        throw StoreError("the database's directory can't be removed");
}

} // namespace tarnwick
