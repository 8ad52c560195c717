/*
 * Saves players and teams through their repositories and reads them back from a temporary
 * database. A Fixture holds the database with both repositories on it, so a change to a player can
 * be checked in the teams. The tests cover the rules for names, the order of members, what goes
 * along when somebody is removed, and the sorting, searching and paging of lists. Results are
 * mostly compared as names joined by spaces.
 */
#include "repository_fixture.h"
#include "storage/model/people.h"
#include "storage/players_repository.h"
#include "storage/teams_repository.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

// The database comes first because both repositories are built from it and have to be destroyed
// before it.
struct Fixture {
    TemporaryDatabase database;
    PlayersRepository players{*database};
    TeamsRepository teams{*database};

    // Returns the record as the repository gives it back, with its id, which the tests go on with.
    Player player(const QString &name) { return await(players.savePlayer({.name = name})); }
    Team team(const QString &name, const QList<Player> &members)
    {
        return await(teams.saveTeam({.name = name, .players = members}));
    }
};

template <class Record>
QString namesOf(const QList<Record> &records)
{
    QStringList names;
    for (const Record &record : records)
        names.append(record.name);
    return names.join(u' ');
}

/// Why it can't be saved under its name, if it can't.
template <class Save>
std::optional<NameValidationError> nameError(Save save)
{
    // Just the error about names is turned into a value. Others pass through and fail the test.
    try {
        save();
    } catch (const ParticipantNameError &error) {
        return error.error;
    }
    return std::nullopt;
}

} // namespace

class TestPeopleRepositories : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void namesAreUniqueForEachUser()
    {
        Fixture f;
        // Goes past the repository, straight into the store, to get a player with the id of
        // another user.
        const auto storeSomebodyElses = [](Transaction &transaction) {
            PlayerModel bob;
            bob.name = u"Bob"_s;
            bob.userId = 99;
            transaction.put(boxes::players, bob);
        };
        // Waits until the player is stored; otherwise the next save might not meet the name yet.
        f.database->store().run(Transaction::Write, storeSomebodyElses).waitForFinished();
        const Player bob = f.player(u"Bob"_s);
        QVERIFY(bob.id > 0);
        const auto error = [&](const Player &player) {
            return nameError([&] { await(f.players.savePlayer(player)); });
        };
        // Case doesn't make a name different: "bob" is taken by "Bob".
        QCOMPARE(error({.name = u"bob"_s}), NameValidationError::taken);
        QCOMPARE(error({}), NameValidationError::required);
        QCOMPARE(error({.name = u"Bob Bowman"_s}), NameValidationError::invalid);
        // The uid tells who is who, also when the id was lost on the way through a match.
        QCOMPARE(error({.name = u"BOB"_s, .uid = bob.uid}), std::nullopt);
        const auto page = await(f.players.readPage({}));
        // One player: the Bob of the other user isn't listed, and saving under the known uid
        // renamed the player instead of adding one.
        QCOMPARE(page.total, 1);
        QCOMPARE(
            page.rows.first(),
            (Player{
                .name = u"BOB"_s, .id = bob.id, .uid = bob.uid, .color = page.rows.first().color}));

        // Players and teams don't compete for names, so a team may be called Bob. Among teams the
        // name is then taken, again whatever its case.
        const Team team = f.team(u"Bob"_s, {bob});
        QCOMPARE(nameError([&] { f.team(u"BOB"_s, {}); }), NameValidationError::taken);
    }

    void teamsKeepTheirMembersInOrder()
    {
        Fixture f;
        const Player ann = f.player(u"Ann"_s), bob = f.player(u"Bob"_s), cem = f.player(u"Cem"_s);
        Team lions = f.team(u"Lions"_s, {ann, bob, cem});
        QCOMPARE(namesOf(lions.players), u"Ann Bob Cem"_s);
        const Team owls = f.team(u"Owls"_s, {bob, ann});

        // With the id gone, the uid alone has to lead to the stored team. The new list drops Bob
        // and puts Cem first.
        lions.id = 0;
        lions.players = {cem, ann};
        const Team changed = await(f.teams.saveTeam(lions));
        QCOMPARE(namesOf(changed.players), u"Cem Ann"_s);
        QCOMPARE(changed.color, lions.color);

        // A player who is renamed stays in both teams, in the same places.
        await(f.players.savePlayer({.name = u"Anna"_s, .uid = ann.uid, .color = ann.color}));
        // Downwards by name, so the Owls are row 0 and the Lions row 1.
        const auto page = await(f.teams.readPage({.descending = true}));
        QCOMPARE(namesOf(page.rows), u"Owls Lions"_s);
        QCOMPARE(namesOf(page.rows[0].players), u"Bob Anna"_s);
        QCOMPARE(namesOf(page.rows[1].players), u"Cem Anna"_s);
        // Compares the whole player, not just the name.
        QCOMPARE(page.rows[1].players[0], cem);
    }

    void removing()
    {
        Fixture f;
        const Player ann = f.player(u"Ann"_s), bob = f.player(u"Bob"_s), cem = f.player(u"Cem"_s);
        // Three players and no teams yet, the count that the end of the test refers to.
        const qint64 before = f.database.size();
        const Team lions = f.team(u"Lions"_s, {ann, bob});
        f.team(u"Bears"_s, {ann, cem});
        const Team owls = f.team(u"Owls"_s, {bob, cem});
        // By name and not in the order of saving: the Lions were saved before the Bears. The
        // unknown uid is passed over.
        QCOMPARE(namesOf(await(f.teams.findTeamsOf({ann.uid, u"unknown"_s}))), u"Bears Lions"_s);

        await(f.teams.removeTeams({owls.uid, u"unknown"_s}));
        QCOMPARE(namesOf(await(f.teams.findTeamsOf({bob.uid}))), u"Lions"_s);
        // Ann was in both teams that are left, and they go with her, although Bob and Cem stay.
        await(f.players.removePlayers({ann.uid, u"unknown"_s}));
        QCOMPARE(await(f.teams.readPage({})).total, 0);
        QCOMPARE(namesOf(await(f.players.readPage({})).rows), u"Bob Cem"_s);
        // Just Ann is missing from the count, so the teams left nothing of theirs behind.
        QCOMPARE(f.database.size(), before - 1);
    }

    void pages()
    {
        Fixture f;
        // Saved out of order and in mixed case, so that neither the order of saving nor plain
        // character codes give the expected list.
        for (const auto &name : {u"bea"_s, u"Abe"_s, u"Cem"_s, u"Bert"_s})
            f.player(name);
        const auto read = [&](const PageQuery &query) {
            const auto page = await(f.players.readPage(query));
            return namesOf(page.rows) + u" of "_s + QString::number(page.total);
        };
        // The total counts what was found, not what the page shows: "BE" finds Abe, bea and Bert,
        // and the limit leaves two of them. Once case counts, "be" misses Bert.
        QCOMPARE(read({}), u"Abe bea Bert Cem of 4"_s);
        QCOMPARE(read({.descending = true, .offset = 1, .limit = 2}), u"Bert bea of 4"_s);
        QCOMPARE(read({.searchText = u"BE"_s, .limit = 2}), u"Abe bea of 3"_s);
        QCOMPARE(read({.searchText = u"be"_s, .caseSensitive = true}), u"Abe bea of 2"_s);
        f.database->close();
        QVERIFY_EXCEPTION_THROWN(read({}), StoreError);
    }
};

QTEST_GUILESS_MAIN(TestPeopleRepositories)
#include "test_people_repositories.moc"
