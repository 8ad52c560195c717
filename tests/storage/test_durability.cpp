// What the store survives: a process that ends in the middle of a save, and damage in its file.
#include "storage/model/people.h"
#include "storage/model/x01.h"
#include "storage/store/connection.h"
#include "store_fixture.h"

#include <QProcess>
#include <QRandomGenerator>
#include <QTest>

#include <cstdio>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// Adds a visit to the one stored match and gives the number of its visits.
int addVisit(Transaction &transaction)
{
    // Reads, changes and stores the match in one transaction, so no other write can come between.
    // Each visit is numbered with the size of the log before it: with 5 visits stored, the new one
    // gets 5 and the call returns 6. A gap in the numbers therefore shows a lost save.
    X01GameModel game;
    const QList<qint64> stored = transaction.findIds(boxes::x01Games);
    if (!stored.isEmpty())
        game = *transaction.get(boxes::x01Games, stored.first(), WholeGraph);
    else
        game.players.emplace_back().gameScore = X01GameScoreModel();
    auto &log = game.players.front().gameScore->scoreLog;
    const int before = int(log.size());
    log.emplace_back().number = before;
    transaction.put(boxes::x01Games, game);
    return before + 1;
}

/// Saves the match again and again and tells after each save.
[[noreturn]] void saveForever(const QString &path)
{
    Store store(path);
    for (;;) {
        // The number is printed after result has waited for the save, so whatever the reader of
        // the output sees must be in the file.
        std::printf("%d\n", store.run(Transaction::Write, addVisit).result());
        // Output to a pipe is buffered; without the flush, numbers of finished saves would be lost
        // with the killed process.
        std::fflush(stdout);
    }
}

/// The file behind the store's back.
Connection fileOf(const TemporaryStore &store)
{
    // A second connection that goes around the store, also while the store is open.
    return Connection((store.path() + u"/objects.db"_s).toStdString());
}

/// Changes the stored bytes of an object.
void overwrite(const TemporaryStore &store, const std::string &type, qint64 id,
               const std::function<void(std::string &)> &change)
{
    Connection file = fileOf(store);
    std::string bytes;
    {
        // The table name can't be bound as a parameter and is put into the text. The block ends
        // the reading statement before the same row is updated, and the bytes are copied out
        // before that.
        Statement row = file.statement("SELECT data FROM " + type + " WHERE id = ?", id);
        QVERIFY(row.next());
        bytes = row.bytes(0);
    }
    change(bytes);
    file.run("UPDATE " + type + " SET data = ? WHERE id = ?", std::string_view(bytes), id);
}

void clear(std::string &bytes)
{
    bytes.clear();
}

} // namespace

// Brings the file of a store into a bad or unusual state and looks at what can still be read. The
// program is also its own second process: started with the word save and a path, it writes until
// it is killed, which is why it has a main function of its own.
class TestDurability : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void aKilledProcessLosesNoSave()
    {
        TemporaryStore store;
        // The writing process needs the file, so the store is open here only between the end of
        // one writer and the start of the next.
        store.close();
        int saved = 0;
        // The file is kept from round to round, so each writer goes on from what the killed ones
        // left behind.
        for (int round = 0; round < 12; ++round) {
            QProcess writer;
            writer.start(QCoreApplication::applicationFilePath(), {u"save"_s, store.path()});
            // Waits for the first output, so a round has at least one save to check; that is why
            // 12 rounds end with 12 visits or more.
            QVERIFY(writer.waitForReadyRead());
            // Up to 59 milliseconds more, so that the kill meets the writer at different points of
            // a save.
            QTest::qWait(QRandomGenerator::global()->bounded(60));
            writer.kill();
            QVERIFY(writer.waitForFinished());
            const QList<QByteArray> told = writer.readAllStandardOutput().split('\n');
            QVERIFY(told.size() >= 2); // what follows the last line break may be half a number
            // The entry before the last is the last whole line: 5, 6 and an unfinished 7 give 6,
            // and so do 5 and 6 with nothing after the line break.
            saved = told[told.size() - 2].toInt();

            store.open();
            const auto games =
                store.read([](Transaction &t) { return t.find(boxes::x01Games, {}, WholeGraph); });
            QCOMPARE(games.size(), 1);
            const auto &log = games.front().players.front().gameScore->scoreLog;
            // One visit more than told is right too: the process can be killed after a save but
            // before its number is out.
            QVERIFY(int(log.size()) == saved || int(log.size()) == saved + 1);
            // Checks the order as well as the count, so a visit lost or stored twice in the middle
            // shows.
            for (size_t i = 0; i < log.size(); ++i)
                QCOMPARE(log[i].number, qint64(i));
            Connection file = fileOf(store);
            Statement check = file.statement("PRAGMA integrity_check");
            QVERIFY(check.next());
            QCOMPARE(check.bytes(0), "ok");
            store.close();
        }
        QVERIFY(saved >= 12);
    }

    void damageStaysWhereItIs()
    {
        TemporaryStore store;
        QList<qint64> ids;
        for (const auto &name : {u"Ann"_s, u"Bob"_s, u"Cem"_s}) {
            UserModel user;
            user.name = name;
            ids.append(store.write([&](Transaction &t) { return t.put(boxes::users, user); }));
        }
        const auto names = [&] {
            QStringList found;
            for (const UserModel &user :
                 store.read([](Transaction &t) { return t.find(boxes::users); }))
                found.append(user.name);
            return found;
        };
        // Half a row, an empty row, a row of nothing but 0xff, and a name that isn't valid UTF-8.
        // The last keeps its length of 3 bytes, so the rest of the row stays readable and the text
        // alone is wrong.
        const QList<std::function<void(std::string &)>> damages = {
            [](std::string &bytes) { bytes.resize(bytes.size() / 2); },
            clear,
            [](std::string &bytes) { std::fill(bytes.begin(), bytes.end(), '\xff'); },
            [](std::string &bytes) { bytes.replace(bytes.find("Bob"), 3, "B\xc3\x28"); },
        };
        for (const auto &damage : damages) {
            overwrite(store, "UserModel", ids[1], damage);
            // Asked for by its id, the damaged user is an error; a search for all users leaves it
            // out and returns the others.
            QVERIFY_EXCEPTION_THROWN(
                store.read([&](Transaction &t) { return t.get(boxes::users, ids[1]); }),
                DamagedObjectError);
            QCOMPARE(names(), (QStringList{u"Ann"_s, u"Cem"_s}));
            // Who can't be read could be the one that is looked for.
            QVERIFY_EXCEPTION_THROWN(store.read([](Transaction &t) {
                return t.findUnique(boxes::users, is(&UserModel::name, u"Bob"_s));
            }),
                                     DamagedObjectError);

            // Storing it again mends it.
            UserModel bob;
            // With the old id the damaged row is replaced instead of a fourth user being added.
            // The next round needs this, as its damage may look for the name in the stored bytes.
            bob.id = ids[1];
            bob.name = u"Bob"_s;
            store.write([&](Transaction &t) { t.put(boxes::users, bob); });
            QCOMPARE(bob.id, ids[1]);
            QCOMPARE(names(), (QStringList{u"Ann"_s, u"Bob"_s, u"Cem"_s}));
        }
    }

    void aDamagedVisitHidesNoMatch()
    {
        TemporaryStore store;
        store.write(addVisit);
        const auto stored = store.read([](Transaction &t) {
            return t.find(boxes::x01Games, {}, WholeGraph).at(0).players.at(0).gameScore;
        });
        // Spoils the only visit, which lies below the match, its player and that player's game
        // score.
        overwrite(store, "X01PlayerScoreLogScoreModel", stored->scoreLog.at(0).id, clear);
        const auto playersAt = [&](int depth) {
            return store.read([&](Transaction &t) {
                const auto games = t.find(boxes::x01Games, {}, depth);
                return games.empty() ? size_t(0) : games.front().players.size();
            });
        };
        // Reading the whole graph reaches the visit, and the match is left out. With a depth of 1
        // the visit isn't read, and the match appears with its player.
        QCOMPARE(playersAt(WholeGraph), 0);
        QCOMPARE(playersAt(1), 1);

        // What is missing altogether is told, and the rest can be read.
        fileOf(store).run("DELETE FROM X01PlayerGameScoreModel");
        // Must be announced before the read that causes the warning; the test also fails if the
        // warning doesn't come. The damaged visit does no more harm, since the game score that led
        // to it is gone.
        QTest::ignoreMessage(QtWarningMsg, "a stored X01PlayerModel has lost its gameScore");
        QCOMPARE(playersAt(WholeGraph), 1);
    }

    void lookupsCanChange()
    {
        TemporaryStore store;
        X01GameModel game;
        game.uid = u"Ünique"_s;
        store.write([&](Transaction &t) { t.put(boxes::x01Games, game); });
        store.close();
        // Lists the names of all tables and indexes in sorted order, so that the order in which
        // they were made doesn't matter.
        const auto lookups = [&] {
            Connection file = fileOf(store);
            Statement row = file.statement(
                "SELECT group_concat(name) FROM (SELECT name FROM sqlite_schema ORDER BY name)");
            return row.next() ? std::string(row.bytes(0)) : std::string();
        };
        const std::string declared = lookups();
        // A file in which a user's name was a lookup and a match's uid wasn't.
        fileOf(store).execute("DROP INDEX X01GameModel_uid; ALTER TABLE X01GameModel DROP uid;"
                              "ALTER TABLE UserModel ADD name;"
                              "CREATE INDEX UserModel_name ON UserModel(name)");
        store.open();
        QCOMPARE(lookups(), declared);
        // Dropping the column lost its values, so opening must have filled it again from the
        // stored objects. The search ignores case, also for the Ü.
        QCOMPARE(store.read([](Transaction &t) {
            return t.count(boxes::x01Games, is(&X01GameModel::uid, u"ÜNIQUE"_s));
        }),
                 1);
    }

    /// Whoever can't play any more is told what to do, but not to move a file that is sound.
    void damagedFilesAreRefused()
    {
        TemporaryStore store;
        store.write([](Transaction &t) {
            for (int i = 0; i < 1000; ++i) {
                UserModel user;
                t.put(boxes::users, user);
            }
        });
        store.close();
        // Gives the message with which opening was refused, or an empty text if the store did
        // open. Any exception other than StoreError gets through and fails the test.
        const auto refusal = [&] {
            try {
                store.open();
            } catch (const StoreError &error) {
                return QString::fromUtf8(error.what());
            }
            return QString();
        };
        const QString advice = u"move this folder elsewhere"_s;
        QFile file(store.path() + u"/objects.db"_s);
        // Both sizes are worked out before the loop starts: first the file loses its last 4096
        // bytes, then all but 100.
        for (const qint64 size : {file.size() - 4096, qint64(100)}) {
            QVERIFY(file.resize(size));
            QVERIFY2(refusal().contains(advice), qPrintable(refusal()));
        }
        // The file stays open here, so the flush is needed for the store to see the text.
        QVERIFY(file.open(QIODevice::WriteOnly) && file.write("Ann 180") && file.flush());
        QVERIFY2(refusal().contains(advice), qPrintable(refusal()));

        // A folder in the place of the file can't be opened as a database, but nothing in it is
        // damaged, so the error must not advise moving it.
        QVERIFY(file.remove() && QDir().mkdir(file.fileName()));
        QVERIFY(!refusal().isEmpty() && !refusal().contains(advice));
    }

    /// Whatever is in the file, the process goes on with what can be read or with an error.
    void damagedFilesEndNothing()
    {
        TemporaryStore store;
        store.write([](Transaction &t) {
            for (int i = 0; i < 20; ++i) {
                UserModel user;
                t.put(boxes::users, user);
                addVisit(t);
            }
        });
        store.close();
        QFile file(store.path() + u"/objects.db"_s);
        QVERIFY(file.open(QIODevice::ReadWrite));
        const QByteArray sound = file.readAll();
        constexpr int page = 4096;
        // A fixed seed repeats the same damage in each run, so a failure can be reproduced.
        QRandomGenerator random(1);
        int errors = 0;
        const int files = rounds / 400;
        for (int i = 0; i < files; ++i) {
            QByteArray bytes = sound;
            for (quint32 changes = random.bounded(1, 60); changes > 0; --changes) {
                // Picks the start of a random page; the change then falls into its first 64 bytes.
                // With 3 pages, place is 0, 4096 or 8192.
                const int place = random.bounded(int(bytes.size()) / page) * page;
                bytes[place + random.bounded(64)] = char(random.generate()); // few pages are full
            }
            // Each round writes a changed copy of the sound bytes, so the damage of one round
            // isn't carried into the bytes of the next.
            QVERIFY(file.seek(0) && file.write(bytes) == bytes.size() && file.flush());
            try {
                store.open();
                store.read([](Transaction &t) { return t.find(boxes::x01Games, {}, WholeGraph); });
                store.write(addVisit);
            } catch (const std::runtime_error &) {
                ++errors;
            }
            store.close();
        }
        // Some files must fail, or the damage would test nothing, and some must still work. With
        // the default of 20000 rounds there are 50 files, so 6 to 49 errors pass.
        QVERIFY(errors > files / 10);
        QVERIFY(errors < files);
    }

    void otherVersionsCanBeRead()
    {
        const EntityModel &now = entityModel("UserModel");
        EntityModel before = now;
        // The last property is currentGameId, so this description stands for a version that didn't
        // know it yet.
        before.properties.pop_back();
        UserModel ann;
        ann.name = u"Ann"_s;
        ann.currentGameId = u"a game"_s;
        const auto readAs = [&](const EntityModel &written, const EntityModel &asked) {
            StoredRow row;
            RowWriter writer;
            row.load(asked, writer.write(written, ann));
            UserModel user;
            // Shows whether reading touched the member: a row without the property leaves the text
            // as it is, and a property the reader doesn't know is skipped.
            user.currentGameId = u"as it was"_s;
            row.read(user);
            return QStringList{user.name, user.currentGameId};
        };
        QCOMPARE(readAs(before, now), (QStringList{u"Ann"_s, u"as it was"_s}));
        QCOMPARE(readAs(now, before), (QStringList{u"Ann"_s, u"as it was"_s}));
    }

    /// Meant for AddressSanitizer: whatever the bytes are, reading ends with values or an error.
    void anyBytesCanBeRead()
    {
        QRandomGenerator random(1);
        int errors = 0;
        const EntityModel &entity = entityModel("X01PlayerLegsAndSetsWinsModel");
        LegsAndSetsWinsModel wins; // has a text and both kinds of lists
        int value = 0;
        std::set<std::string> types;
        fill(entity, wins, value, types);
        const std::string sound(RowWriter().write(entity, wins));
        for (int i = 0; i < rounds; ++i) {
            std::string bytes = sound;
            // Changes 1 to 4 bytes; about every fourth row is also cut to a random shorter length,
            // which can be 0.
            for (quint32 changes = random.bounded(1, 5); changes > 0; --changes)
                bytes[random.bounded(quint32(bytes.size()))] = char(random.generate());
            if (random.bounded(4) == 0)
                bytes.resize(random.bounded(quint32(bytes.size())));
            StoredRow row;
            row.load(entity, bytes);
            // Only the reading may fail, and only with DamagedObjectError; an exception from load
            // or of another type ends the test.
            try {
                LegsAndSetsWinsModel read;
                row.read(read);
            } catch (const DamagedObjectError &) {
                ++errors;
            }
        }
        QVERIFY(errors > rounds / 10);
        QVERIFY(errors < rounds);
    }

private:
    // Also sets the number of damaged files, one for every 400 rounds. Below 800 there is at most
    // one file, and then the number of errors can't be both above 0 and below the number of files.
    const int rounds = qEnvironmentVariable("READER_ROUNDS", u"20000"_s).toInt();
};

int main(int argc, char **argv)
{
    QCoreApplication application(argc, argv);
    // Has to come before qExec, which would take the word save for the name of a test function.
    if (argc == 3 && qstrcmp(argv[1], "save") == 0)
        saveForever(QString::fromLocal8Bit(argv[2]));
    TestDurability test;
    return QTest::qExec(&test, argc, argv);
}
#include "test_durability.moc"
