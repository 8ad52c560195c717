#include "storage/store/store.h"

#include "storage/store/table.h"

#include <QDir>
#include <QFileInfo>

namespace tarnwick
{

namespace
{

constexpr size_t largestFile = size_t(4) << 30;
constexpr qint64 format = 1;

/// A file that was cut short must not be read: the system ends a process that touches the missing
/// part of a mapped file.
void requireWholeFile(MDB_env *environment, const QDir &directory)
{
    MDB_envinfo info;
    MDB_stat stat;
    requireSuccess(mdb_env_info(environment, &info));
    requireSuccess(mdb_env_stat(environment, &stat));
    // A sound file can lack its last pages too, when one transaction took and freed them: three at
    // most in thousands of removals.
    constexpr size_t neverWritten = 8;
    const auto size = size_t(QFileInfo(directory.filePath(QStringLiteral("data.mdb"))).size());
    if (size / stat.ms_psize + neverWritten <= info.me_last_pgno)
        throw StoreError("the end of its file is missing");
}

} // namespace

Store::Store(const QString &directory)
{
    m_writer.setMaxThreadCount(1);
    try {
        if (!QDir().mkpath(directory))
            throw StoreError("its directory can't be made");
        requireSuccess(mdb_env_create(&m_environment));
        requireSuccess(mdb_env_set_mapsize(m_environment, largestFile));
        requireSuccess(mdb_env_set_maxdbs(m_environment, 2));
        // MDB_NOTLS: a thread of the pool isn't tied to one read after another.
        requireSuccess(
            mdb_env_open(m_environment, directory.toUtf8().constData(), MDB_NOTLS, 0600));
        requireWholeFile(m_environment, directory);
        openTables();
    } catch (const StoreError &error) {
        close();
        throw StoreError("the store in " + directory.toStdString() +
                         " can't be opened: " + error.what());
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
        throw StoreError("it was written by a later version");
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
