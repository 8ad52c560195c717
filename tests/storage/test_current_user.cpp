/*
 * Checks with a real database in a temporary directory that there is one default user, that a
 * coroutine waiting for the store resumes in the thread it came from, and that deleting the
 * database first finishes what was asked of it. Each case declares the directory before the
 * database, so the database is destroyed first. It must be opened once before its store can be
 * used.
 */
#include "storage/current_user.h"
#include "storage/delete_database_state_holder.h"
#include "storage/model/people.h"

#include <QCoroFuture>
#include <QTemporaryDir>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

// An id of 0 stores a new user; the id of a stored one replaces that user.
static void storeUser(Transaction &transaction, const QString &name, qint64 id)
{
    UserModel user;
    user.id = id;
    user.name = name;
    transaction.put(boxes::users, user);
}

class TestCurrentUser : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void thereIsOneDefaultUser()
    {
        QTemporaryDir documents;
        AppDatabase database(documents.path());
        QVERIFY_EXCEPTION_THROWN(database.store(), std::logic_error);
        database.open();
        QVERIFY_EXCEPTION_THROWN(database.open(), std::logic_error);

        // Somebody else isn't taken for them.
        database.store().run(Transaction::Write, storeUser, u"Bea"_s, 0).waitForFinished();
        QCOMPARE(database.store().run(Transaction::Read, defaultUser).result().id, 0);

        // Two that start at the same time get the same user.
        auto first = database.store().run(Transaction::Write, defaultUser);
        // Asked for before the first answer is awaited. The later transaction must find the user
        // that the earlier one has stored instead of adding another.
        auto second = database.store().run(Transaction::Write, defaultUser);
        const User user = first.result();
        QVERIFY(user.id > 0);
        QCOMPARE(user.name, u"default_user"_s);
        QCOMPARE(second.result(), user);
        QCOMPARE(database.store().run(Transaction::Read, defaultUser).result(), user);

        // Only the case of the letters changes, so the lookup after the next start must still find
        // this user and not store a second one.
        database.store().run(Transaction::Write, storeUser, u"Default_User"_s, user.id);
        database.close();
        database.close();
        AppDatabase nextStart(documents.path());
        nextStart.open();
        QCOMPARE(nextStart.store().run(Transaction::Write, defaultUser).result().id, user.id);
    }

    void waitingGoesOnInTheCallersThread()
    {
        QTemporaryDir documents;
        AppDatabase database(documents.path());
        database.open();
        bool isDone = false;
        const auto wait = [&]() -> QCoro::Task<> {
            co_await database.store().run(Transaction::Write, defaultUser);
            // Stays false when the coroutine resumes in another thread, and the check below then
            // runs into its timeout.
            isDone = QThread::currentThread() == thread();
        };
        wait();
        // Runs the event loop while it waits; blocking this thread would keep the coroutine from
        // resuming in it.
        QTRY_VERIFY(isDone);
    }

    void deletingClosesTheStoreFirst()
    {
        QTemporaryDir documents;
        AppDatabase database(documents.path());
        database.open();
        // Not waited for here: the write must be finished and the folder empty by the time add
        // returns.
        auto asked = database.store().run(Transaction::Write, defaultUser);
        std::make_shared<DeleteDatabaseStateHolder>(database)->add(DeleteDatabaseRequested());
        QVERIFY(asked.isFinished());
        QVERIFY(QDir(documents.path()).isEmpty());
    }
};

// Creates a QCoreApplication, whose event loop the coroutine case needs.
QTEST_GUILESS_MAIN(TestCurrentUser)
#include "test_current_user.moc"
