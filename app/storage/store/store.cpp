/*
 * Runs work in two thread pools, one for reads and one with a single thread for writes, and lends
 * connections to transactions from a list for each mode. The constructor makes the directory and
 * the tables through a first connection, which then waits as the first idle reader. start() counts
 * what is asked for, so that answerAll() can tell whether an answer has asked for more.
 */
#include "storage/store/store.h"

#include "storage/store/tables.h"

#include <QCoreApplication>
#include <QDir>

namespace tarnwick
{

Store::Store(const QString &directory)
    : m_path(QDir(directory).filePath(QStringLiteral("objects.db")).toStdString())
{
    m_writer.setMaxThreadCount(1);
    try {
        if (!QDir().mkpath(directory))
            throw StoreError("its directory can't be made");
        auto connection = std::make_unique<Connection>(m_path);
        openTables(*connection);
        // What follows at every start are readers.
        connection->execute("PRAGMA query_only = ON");
        m_idle[Transaction::Read].push_back(std::move(connection));
        m_isOpen = true;
    } catch (const StoreError &error) {
        std::string reason =
            "the store in " + directory.toStdString() + " can't be opened: " + error.what();
        // The error thrown below is a plain StoreError, so the advice has to go into its text:
        // callers can't tell the kind of failure by type.
        if (dynamic_cast<const DamagedFileError *>(&error)) {
            reason += ".\n\nTo play on, move this folder elsewhere. "
                      "Keep it: somebody may be able to repair it.";
        }
        throw StoreError(reason);
    }
}

Store::~Store()
{
    close();
}

void Store::answerAll()
{
    int answered;
    do {
        // With 3 asked before the wait and a fourth asked by an answer, 3 differs from 4 and the
        // loop goes round again.
        answered = m_asked;
        m_readers.waitForDone();
        m_writer.waitForDone();
        // Only answers: other events may be for a window that is half gone.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::FutureCallOut);
    } while (m_asked != answered);
}

void Store::close()
{
    // The waits come first: running transactions still give their connections back, and these must
    // be in the lists when they are cleared.
    m_readers.waitForDone();
    m_writer.waitForDone();
    m_isOpen = false;
    for (auto &connections : m_idle)
        connections.clear();
}

void Store::start(Transaction::Mode mode, std::function<void()> work)
{
    ++m_asked;
    (mode == Transaction::Write ? m_writer : m_readers).start(std::move(work));
}

std::unique_ptr<Connection> Store::takeConnection(Transaction::Mode mode)
{
    // Thrown within the try block of run(), so it reaches whoever holds the future.
    if (!m_isOpen)
        throw StoreError("the store is closed");
    {
        const QMutexLocker lock(&m_mutex);
        auto &idle = m_idle[mode];
        if (!idle.empty()) {
            auto connection = std::move(idle.back());
            idle.pop_back();
            return connection;
        }
    }
    // Opened outside the lock, so that others can take and return connections meanwhile.
    auto connection = std::make_unique<Connection>(m_path);
    if (mode == Transaction::Read)
        connection->execute("PRAGMA query_only = ON");
    return connection;
}

void Store::giveBack(Transaction::Mode mode, std::unique_ptr<Connection> connection)
{
    const QMutexLocker lock(&m_mutex);
    m_idle[mode].push_back(std::move(connection));
}

} // namespace tarnwick
