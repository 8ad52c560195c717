// What callers rely on: whole matches go in and come back, nothing is left over, queries find what
// they should, and a transaction is kept whole or not at all.
#include "storage/model/atc.h"
#include "storage/model/cricket.h"
#include "storage/model/people.h"
#include "storage/model/x01.h"
#include "store_fixture.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// A small match of two players whose first has thrown `visits`.
X01GameModel matchWith(const QList<int> &visits)
{
    X01GameModel game;
    game.uid = u"the match"_s;
    game.settings = GameSettingsModel();
    for (const auto &name : {u"Ann"_s, u"Bob"_s}) {
        X01ParticipantModel &player = game.players.emplace_back();
        player.name = name;
        player.gameScore = X01GameScoreModel();
        player.gameScore->remainingScore = X01ScoreModel();
        player.gameStatistics = X01GameStatsModel();
        player.gameStatistics->matchStats = X01StatsModel();
    }
    for (const int visit : visits)
        game.players.front().gameScore->scoreLog.emplace_back().number = visit;
    return game;
}

// Reads the visits in log order, so a comparison checks the order too. The game must have a player
// and be loaded deep enough to hold that player's score.
QList<int> visitsOf(const X01GameModel &game)
{
    QList<int> visits;
    for (const X01ScoreModel &visit : game.players.front().gameScore->scoreLog)
        visits.append(int(visit.number));
    return visits;
}

// Asks each entity type for its ids with an empty condition, which matches all. Owned children
// count as well as roots, so a child left behind by a put or a remove shows up in the sum.
qint64 countAll(Transaction &transaction)
{
    qint64 count = 0;
    for (const EntityModel &entity : entityModels())
        count += transaction.findIds(entity, {}).size();
    return count;
}

} // namespace

class TestStore : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void everyTypeComesBackAndGoes()
    {
        TemporaryStore store;
        std::set<std::string> types;
        int value = 0;
        // T follows from the box, so one lambda serves every type. A failed QVERIFY returns from
        // the lambda only, and the remaining types are still tried.
        const auto check = [&]<class T>(Box<T> box) {
            const EntityModel &entity = entityModel(box.entity);
            T object;
            fill(entity, object, value, types);
            // put writes the new id into the object it is given; the check of the id and the later
            // get depend on that.
            store.write([&](Transaction &t) { t.put(box, object); });
            QVERIFY(object.id > 0);
            auto read =
                store.read([&](Transaction &t) { return t.get(box, object.id, WholeGraph); });
            QVERIFY(read);
            QCOMPARE(contentOf(entity, *read), contentOf(entity, object));
            QVERIFY(store.write([&](Transaction &t) { return t.remove(box, object.id); }));
            // Zero over all types means that the owned children went with their root. It also
            // gives the next check an empty store to start from.
            QCOMPARE(store.read(countAll), 0);
        };
        check(boxes::appSettings);
        check(boxes::users);
        check(boxes::players);
        check(boxes::teams);
        check(boxes::x01Games);
        check(boxes::x01PlayerAggStats);
        check(boxes::x01TeamAggStats);
        check(boxes::cricketGames);
        check(boxes::cricketPlayerAggStats);
        check(boxes::cricketTeamAggStats);
        check(boxes::atcGames);
        // The eleven boxes reach the other types through what their objects own. A new type that
        // none of them reaches makes this fail until one owns it or it gets a check above.
        QCOMPARE(types.size(), entityModels().size() - 2); // two types are stored by nobody
    }

    void savingAgainReplacesTheGraph()
    {
        TemporaryStore store;
        QList<int> visits;
        for (int i = 0; i < 300; ++i) // more than one byte of an id can count
            visits.append(i);
        X01GameModel game = matchWith(visits);
        const qint64 id = store.write([&](Transaction &t) { return t.put(boxes::x01Games, game); });
        const qint64 rows = store.read(countAll);

        const auto saveAgain = [&](const QList<int> &wanted) {
            // Only the game's own id is set. Its children come without ids, so put has to match
            // them to the stored ones itself.
            X01GameModel anew = matchWith(wanted);
            anew.id = id;
            store.write([&](Transaction &t) { t.put(boxes::x01Games, anew); });
            const auto read =
                store.read([&](Transaction &t) { return t.get(boxes::x01Games, id, WholeGraph); });
            QCOMPARE(visitsOf(*read), wanted);
            // Takes off the first 300 visits and adds the wanted ones: 302 give rows + 2, 7 give
            // rows - 293, none gives rows - 300. Old visits left behind would make the count too
            // high.
            QCOMPARE(store.read(countAll), rows - visits.size() + wanted.size());
            QCOMPARE(read->players.front().id, game.players.front().id);
        };
        saveAgain(visits + QList{180, 0});
        saveAgain(visits.first(7));
        saveAgain({});
        saveAgain({60, 45});
    }

    void whatWasNotLoadedStays()
    {
        TemporaryStore store;
        X01GameModel game = matchWith({100, 140});
        const qint64 id = store.write([&](Transaction &t) { return t.put(boxes::x01Games, game); });
        const qint64 rows = store.read(countAll);
        store.write([&](Transaction &t) {
            // Each round loads the graph one level deeper, changes one field and writes the part
            // back. put has to tell a child that wasn't loaded from one that was taken out.
            for (const int depth : {0, 1, 2}) {
                auto part = t.get(boxes::x01Games, id, depth);
                part->isDraft = true;
                t.put(boxes::x01Games, *part);
            }
        });
        const auto read =
            store.read([&](Transaction &t) { return t.get(boxes::x01Games, id, WholeGraph); });
        QVERIFY(read->isDraft);
        QCOMPARE(visitsOf(*read), (QList{100, 140}));
        QCOMPARE(store.read(countAll), rows);

        // Without a depth the stored players aren't loaded. A player added to such a list could
        // mean a third one or a replacement for both, so put is expected to refuse.
        QVERIFY_EXCEPTION_THROWN(store.write([&](Transaction &t) {
            auto part = t.get(boxes::x01Games, id);
            part->players.emplace_back();
            t.put(boxes::x01Games, *part);
        }),
                                 std::logic_error);
    }

    void aCopiedChildIsAnotherOne()
    {
        TemporaryStore store;
        X01GameModel game = matchWith({100, 140});
        store.write([&](Transaction &t) {
            t.put(boxes::x01Games, game);
            // After the first put the front visit carries an id, and so does its copy. Going by
            // that id alone, the second put would write 60 over the 100; the copy has to become an
            // object of its own.
            auto &log = game.players.front().gameScore->scoreLog;
            log.push_back(log.front());
            log.back().number = 60;
            t.put(boxes::x01Games, game);
        });
        const auto read =
            store.read([&](Transaction &t) { return t.get(boxes::x01Games, game.id, WholeGraph); });
        QCOMPARE(visitsOf(*read), (QList{100, 140, 60}));
    }

    void aCopiedGraphTakesNothingFromItsOriginal()
    {
        TemporaryStore store;
        X01GameModel game = matchWith({100});
        const qint64 id = store.write([&](Transaction &t) { return t.put(boxes::x01Games, game); });
        X01GameModel rematch = game;
        // Only the root's id is cleared; players, scores and visits still carry the original's
        // ids. put must give them new ones rather than move those objects over to the rematch.
        rematch.id = 0;
        store.write([&](Transaction &t) { t.put(boxes::x01Games, rematch); });
        QVERIFY(rematch.id != id);
        // Any child still shared by the two games would now vanish from the first one as well.
        store.write([&](Transaction &t) { t.remove(boxes::x01Games, rematch.id); });
        const auto read =
            store.read([&](Transaction &t) { return t.get(boxes::x01Games, id, WholeGraph); });
        QCOMPARE(read->players.size(), 2);
        QCOMPARE(visitsOf(*read), QList{100});
    }

    void linksAreSeenFromBothSides()
    {
        TemporaryStore store;
        TeamModel reds, blues;
        PlayerModel ann, bob;
        store.write([&](Transaction &t) {
            // A braced list is evaluated from left to right and put fills in each team's id, so
            // blues.id is known when the next line uses it.
            ann.teamIds = {t.put(boxes::teams, reds), t.put(boxes::teams, blues)};
            bob.teamIds = {blues.id};
            t.put(boxes::players, ann);
            t.put(boxes::players, bob);
        });
        const auto members = [&](const TeamModel &team) {
            return store.read(
                [&](Transaction &t) { return t.get(boxes::teams, team.id)->playerIds; });
        };
        QCOMPARE(members(reds), QList{ann.id});
        QCOMPARE(members(blues), (QList{ann.id, bob.id}));

        // Three ways for a link to end: the list is replaced, the player goes, the team goes. reds
        // isn't written again, yet ann must disappear from its members.
        store.write([&](Transaction &t) {
            bob.teamIds = {reds.id};
            t.put(boxes::players, bob);
            t.remove(boxes::players, ann.id);
            t.remove(boxes::teams, blues.id);
        });
        QCOMPARE(members(reds), QList{bob.id});
        bob = *store.read([&](Transaction &t) { return t.get(boxes::players, bob.id); });
        QCOMPARE(bob.teamIds, QList{reds.id});
    }

    void queries()
    {
        TemporaryStore store;
        const QDateTime noon = QDateTime::fromString(u"2024-03-01T12:00:00"_s, Qt::ISODate);
        store.write([&](Transaction &t) {
            const auto add = [&](const QString &uid, const QString &status, int day,
                                 bool isExcluded, const QString &player) {
                X01GameModel game;
                game.uid = uid;
                game.gameStatus = status;
                game.date = noon.addDays(day);
                game.isDraft = status == "onGoing"_L1;
                game.settings = GameSettingsModel();
                game.settings->isExcludedFromStats = isExcluded;
                game.players.emplace_back().name = player;
                t.put(boxes::x01Games, game);
            };
            // a and c are finished, c and d share a date, b is the only draft, b and c are
            // excluded from statistics. The expected strings below follow from these four.
            add(u"a"_s, u"finished"_s, 3, false, u"ÉMILE"_s);
            add(u"b"_s, u"onGoing"_s, 1, true, u"Ann"_s);
            add(u"c"_s, u"finished"_s, 2, true, u"Émile Zola"_s);
            add(u"d"_s, u"notStarted"_s, 2, false, u"Anna"_s);
        });
        using Game = X01GameModel;
        // Joins the uids in the order of the results, so each comparison checks the order as well
        // as the choice. Without orderBy, the games are expected as they were stored.
        const auto found = [&](const Query &query) {
            QString uids;
            for (const Game &game :
                 store.read([&](Transaction &t) { return t.find(boxes::x01Games, query); }))
                uids += game.uid;
            return uids;
        };
        const auto playedBy = [](Comparison comparison, const QString &name,
                                 Qt::CaseSensitivity caseSensitivity = Qt::CaseInsensitive) {
            return pointedToBy(
                boxes::x01Players, &X01ParticipantModel::gameId,
                compares(&X01ParticipantModel::name, comparison, name, caseSensitivity));
        };
        const Condition counted =
            owns(&Game::settings, is(&GameSettingsModel::isExcludedFromStats, false));
        const Condition isFinished = is(&Game::gameStatus, u"FINISHED"_s);

        QCOMPARE(found({}), "abcd");
        QCOMPARE(found({.where = is(&Game::uid, u"C"_s)}), "c");
        QCOMPARE(found({.where = is(&Game::uid, u"c"_s) && is(&Game::isDraft, true)}), "");
        QCOMPARE(found({.where = isFinished || is(&Game::isDraft, true)}), "abc");
        // An empty condition joined by && leaves the other side as it is.
        QCOMPARE(found({.where = Condition() && isFinished}), "ac");
        QCOMPARE(found({.where = counted}), "ad");
        // É and é must match too, so ignoring case has to go beyond ASCII. With case respected,
        // the next query finds "ile" in Émile Zola only.
        QCOMPARE(found({.where = playedBy(Comparison::Contains, u"émile"_s)}), "ac");
        QCOMPARE(found({.where = playedBy(Comparison::Contains, u"ile"_s, Qt::CaseSensitive)}),
                 "c");
        QCOMPARE(found({.where = playedBy(Comparison::Equal, u"ann"_s)}), "b");
        QCOMPARE(found({.where = playedBy(Comparison::EndsWith, u"A"_s)}), "cd");
        // An empty condition doesn't ask for a player either.
        QCOMPARE(found({.where = pointedToBy(boxes::x01Teams, &X01ParticipantModel::gameId, {})}),
                 "abcd");
        QCOMPARE(found({.where = compares(&Game::gameStatus, Comparison::Greater, u"finished"_s)}),
                 "bd");
        // Both ends belong to the range: b lies on the first, c and d on the second.
        QCOMPARE(found({.where = between(&Game::date, noon.addDays(1), noon.addDays(2))}), "bcd");
        QCOMPARE(found({.where = isOneOf(&Game::uid, {u"A"_s, u"d"_s, u"x"_s})}), "ad");
        // Takes the first game of each status among those that meet the condition: a before c for
        // finished, d for notStarted. The only onGoing game is a draft, so that status yields
        // nothing.
        QCOMPARE(found({.where = isFirstWith(&Game::gameStatus, is(&Game::isDraft, false))}), "ad");
        // c and d have the same date and keep their stored order, here and in the descending query
        // below.
        QCOMPARE(found({.orderBy = {ascending(&Game::date)}}), "bcda");
        QCOMPARE(found({.orderBy = {ascending(&Game::gameStatus), descending(&Game::date)}}),
                 "acdb");
        QCOMPARE(found({.orderBy = {descending(&Game::date)}, .offset = 1, .limit = 2}), "cd");
        QCOMPARE(found({.offset = 3, .limit = 5}), "d");
        QCOMPARE(found({.offset = 9}), "");

        QCOMPARE(store.read([&](Transaction &t) { return t.count(boxes::x01Games, isFinished); }),
                 2);
        QVERIFY_EXCEPTION_THROWN(
            store.read([&](Transaction &t) { return t.findUnique(boxes::x01Games, isFinished); }),
            NotUniqueError);
    }

    void aFailedWriteLeavesNothing()
    {
        TemporaryStore store;
        UserModel ann;
        store.write([&](Transaction &t) { t.put(boxes::users, ann); });
        UserModel bob;
        // The exception reaches the caller of write with its type intact and undoes the whole
        // transaction: bob isn't stored, and ann isn't removed.
        QVERIFY_EXCEPTION_THROWN(store.write([&](Transaction &t) {
            t.put(boxes::users, bob);
            t.remove(boxes::users, ann.id);
            throw std::out_of_range("no such player");
        }),
                                 std::out_of_range);
        QCOMPARE(store.read([&](Transaction &t) { return t.findIds(boxes::users); }),
                 QList{ann.id});
        QVERIFY_EXCEPTION_THROWN(store.read([&](Transaction &t) { t.put(boxes::users, bob); }),
                                 StoreError);
    }

    void idsAreNeverUsedAgain()
    {
        TemporaryStore store;
        const auto putNew = [&] {
            UserModel user;
            return store.write([&](Transaction &t) { return t.put(boxes::users, user); });
        };
        // The only user is removed and the store reopened before the next put, so the highest id
        // given out has to be kept with the data, not worked out from the remaining users.
        const qint64 first = putNew();
        store.write([&](Transaction &t) { t.remove(boxes::users, first); });
        store.close();
        store.open();
        QVERIFY(putNew() > first);
        // Naming a removed user's id doesn't bring it back. If first is 1, putNew has given at
        // least 2, and late must get more than 2.
        UserModel late;
        late.id = first;
        QVERIFY(store.write([&](Transaction &t) { return t.put(boxes::users, late); }) > first + 1);
    }

    void closingWaitsForWhatWasAskedFor()
    {
        TemporaryStore store;
        // Names each user after the last one plus a letter: a, ab, abc, abcd. The final name thus
        // tells which calls ran, and in what order.
        const auto add = [](Transaction &transaction, const QString &name) {
            const auto before = transaction.find(boxes::users);
            UserModel user;
            user.name = (before.empty() ? QString() : before.back().name) + name;
            transaction.put(boxes::users, user);
        };
        for (const auto &name : {u"a"_s, u"b"_s, u"c"_s, u"d"_s})
            store->run(Transaction::Write, add, name);
        store->close();
        // run itself doesn't throw on a closed store; the StoreError sits in the future and comes
        // out on waiting.
        auto late = store->run(Transaction::Write, add, u"e"_s);
        QVERIFY_EXCEPTION_THROWN(late.waitForFinished(), StoreError);
        store.open();
        QCOMPARE(store.read([](Transaction &t) { return t.find(boxes::users).back().name; }),
                 "abcd");
    }
};

QTEST_GUILESS_MAIN(TestStore)
#include "test_store.moc"
