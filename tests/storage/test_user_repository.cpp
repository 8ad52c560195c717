/*
 * Runs UserRepository against real databases in temporary folders. An AppDatabase has to be opened
 * once before its store can be used, while a repository can be made earlier. Calls on the
 * repository answer with futures, which the tests wait for, await in a coroutine or leave pending
 * while the database is deleted.
 */
#include "storage/delete_database_state_holder.h"
#include "storage/user_repository.h"

#include <QCoroFuture>
#include <QTemporaryDir>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

class TestUserRepository : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void thereIsOneDefaultUser()
    {
        QTemporaryDir documents;
        AppDatabase database(documents.path());
        UserRepository users(database);
        QVERIFY_EXCEPTION_THROWN(database.store(), std::logic_error);
        database.open();
        QVERIFY_EXCEPTION_THROWN(database.open(), std::logic_error);
        QVERIFY(!users.findDefaultUser(u"default_user"_s).result());

        // Two that start at the same time get the same user.
        const User asked{.name = u"default_user"_s, .email = u"not stored"_s};
        auto first = users.ensureUser(asked);
        // Asked before the first result is waited for, and in other letters: names are matched
        // without regard to case.
        auto second = users.ensureUser({.name = u"Default_User"_s});
        QVERIFY(first.result().id > 0);
        QCOMPARE(first.result().uid, asked.uid);
        QVERIFY(first.result().email.isEmpty());
        QCOMPARE(second.result(), first.result());
        QCOMPARE(users.findDefaultUser(u"DEFAULT_USER"_s).result(), first.result());

        // The id of another user mustn't cost that one its name.
        const User bea = users.ensureUser({.name = u"Bea"_s, .id = first.result().id}).result();
        QVERIFY(bea.id != first.result().id);
        QCOMPARE(users.findDefaultUser(u"default_user"_s).result(), first.result());

        // Closing twice is allowed, unlike opening twice.
        database.close();
        database.close();
        AppDatabase nextStart(documents.path());
        nextStart.open();
        QCOMPARE(UserRepository(nextStart).ensureUser(asked).result(), first.result());
    }

    void waitingGoesOnInTheCallersThread()
    {
        QTemporaryDir documents;
        AppDatabase database(documents.path());
        database.open();
        bool isDone = false;
        // The coroutine reaches its captures through this lambda object, so it needs a name that
        // outlives the suspension; a temporary would be gone on resuming.
        const auto wait = [&]() -> QCoro::Task<> {
            const User ann{
                .name = u"Ann"_s}; // GCC 12 destroys a braced temporary beside co_await twice
            co_await UserRepository(database).ensureUser(ann);
            isDone = QThread::currentThread() == thread();
        };
        wait();
        // Runs the event loop, which the coroutine needs to resume. Resuming in another thread
        // leaves isDone false and times out.
        QTRY_VERIFY(isDone);
    }

    void deletingClosesTheStoreFirst()
    {
        QTemporaryDir documents;
        AppDatabase database(documents.path());
        database.open();
        auto asked = UserRepository(database).ensureUser({.name = u"Ann"_s});
        std::make_shared<DeleteDatabaseStateHolder>(database)->add(DeleteDatabaseRequested());
        // Nobody waited for the future, so it can only be finished because closing let the pending
        // write complete.
        QVERIFY(asked.isFinished());
        QVERIFY(QDir(documents.path()).isEmpty());
    }
};

QTEST_GUILESS_MAIN(TestUserRepository)
#include "test_user_repository.moc"
