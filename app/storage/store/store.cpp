#include "storage/store/store.h"

#include "storage/store/table.h"

#include <QDir>

namespace tarnwick
{

namespace
{

constexpr size_t largestFile = size_t(4) << 30;
constexpr qint64 format = 1;

} // namespace

Store::Store(const QString &directory)
{
    m_writer.setMaxThreadCount(1);
    if (!QDir().mkpath(directory))
        throw StoreError("the store's directory can't be made");
    requireSuccess(mdb_env_create(&m_environment));
    try {
        requireSuccess(mdb_env_set_mapsize(m_environment, largestFile));
        requireSuccess(mdb_env_set_maxdbs(m_environment, 2));
        // MDB_NOTLS: a thread of the pool isn't tied to one read after another.
        requireSuccess(
            mdb_env_open(m_environment, directory.toUtf8().constData(), MDB_NOTLS, 0600));
        openTables();
    } catch (...) {
        close();
        throw;
    }
}

void Store::openTables()
{
    MDB_txn *begun = nullptr;
    requireSuccess(mdb_txn_begin(m_environment, nullptr, 0, &begun));
    std::unique_ptr<MDB_txn, decltype(&mdb_txn_abort)> transaction(begun, mdb_txn_abort);
    requireSuccess(mdb_dbi_open(begun, "objects", MDB_CREATE, &m_objects));
    requireSuccess(mdb_dbi_open(begun, "lookups", MDB_CREATE, &m_lookups));
    // The table that names the others changes with every save anyway.
    requireSuccess(mdb_dbi_open(begun, nullptr, 0, &m_numbers));

    StoreTable numbers(begun, m_numbers);
    const auto stored = numbers.get("format");
    if (!stored)
        numbers.put("format", StoreKey(format));
    else if (*stored != std::string_view(StoreKey(format)))
        throw StoreError("the store was written by a later version");
    requireSuccess(mdb_txn_commit(transaction.release()));
}

void Store::close()
{
    m_readers.waitForDone();
    m_writer.waitForDone();
    if (m_environment)
        mdb_env_close(std::exchange(m_environment, nullptr));
}

void Store::start(Transaction::Mode mode, std::function<void()> work)
{
    (mode == Transaction::Write ? m_writer : m_readers).start(std::move(work));
}

} // namespace tarnwick
