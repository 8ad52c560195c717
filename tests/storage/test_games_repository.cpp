/*
 * Saves matches of X01, cricket and around the clock in a temporary database and checks what the
 * repository gives back, lists and removes. matchInPlay() builds a match of a team, a computer
 * opponent and a player and shifts its numbers and flags, so that a field lost on the way can't
 * hide behind its default. compare() puts both sides through contentOf(), which drops what isn't
 * expected to return. The tests shared by the three games are class templates derived from
 * Fixture, and their constructors do the work. The last two tests convert matches to entities and
 * back without a database.
 */
#include "domain/record.h"
#include "games/match_rules.h"
#include "repository_fixture.h"
#include "storage/games_repository.h"
#include "storage/mapping/matches.h"

#include <QScopeGuard>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

// A visit of each game

void throwInto(X01GameScore &score, const QString &memberId)
{
    X01Score visit{.label = u"T20"_s, .history = {60, 20}};
    // Without an id the visit keeps its default team, so matchInPlay() decides which scores name a
    // thrower.
    if (!memberId.isEmpty())
        visit.team = {.playerId = memberId};
    score.scoreLog = {visit, {}};
    // Set 1 gets leg 2 before leg 1, and leg 1 starts with an empty visit. Neither the empty one
    // nor the order within the leg may be lost.
    score.legsAndSetsLogs = {{1, {{2, {visit}}, {1, {{}, visit}}}}};
}

void throwInto(CricketGameScore &score, const QString &memberId)
{
    CricketScore dart{
        .label = u"T20"_s, .score = 60, .cutthroatRecipients = {u"Ann"_s}, .index = 1};
    if (!memberId.isEmpty())
        dart.team = {.playerId = memberId};
    // The third dart wasn't thrown.
    score.scoreLog = {dart, dart, std::nullopt};
    // Leg 2 has one dart and two empty places, leg 1 has three darts. The empty places have to
    // survive too, since they tell a visit of one dart from a shorter list.
    score.legsAndSetsLogs = {
        {1, {{2, {dart, std::nullopt, std::nullopt}}, {1, {dart, dart, dart}}}}};
}

// The member's id has no use here: these visits are stored without a thrower.
void throwInto(AtcGameScore &score, const QString &)
{
    score.scoreLog = {{.history = {0, 1}}};
    score.legsAndSetsLogs = {{1, {{1, {{}, {}}}}}};
}

/// Another value for every number and every flag, so that none keeps its default.
Json changed(const Json &json)
{
    if (json.is_boolean())
        return !json.get<bool>();
    // Flipping one bit changes any integer: 0 becomes 4, 3 becomes 7 and 4 becomes 0. Numbers that
    // weren't negative stay so.
    if (json.is_number_integer())
        return json.get<qint64>() ^ 4;
    // A half is exact in binary, so it adds no rounding of its own that could show up in the
    // compared texts.
    if (json.is_number_float())
        return json.get<double>() + 0.5;
    // Texts and nulls come back as they are. Of an object the values change but not the keys, so
    // fromMap() still finds its fields.
    Json result = json;
    if (json.is_structured()) {
        for (Json &item : result)
            item = changed(item);
    }
    return result;
}

/// A match in its second set, of a team, a computer opponent and a player.
template <class Game>
Game matchInPlay()
{
    using Participant = typename Game::Participant;
    using Player = std::variant_alternative_t<0, Participant>;
    using Team = std::variant_alternative_t<1, Participant>;
    // The uids are those the records bring along. They are the keys of the participants below, so
    // they have to differ.
    const Player cem{.name = u"Cem"_s}, dee{.name = u"Dee"_s}, ann{.name = u"Ann"_s};
    const Team lions{.name = u"Lions"_s, .currentPlayerId = dee.uid, .players = {cem, dee}};
    const std::variant_alternative_t<2, Participant> bot{.level = 3};

    Game game{.participants = {{lions.uid, lions}, {bot.uid, bot}, {ann.uid, ann}}};
    forEachParticipant(game, [&](Participant &participant) {
        // The scorers of a team include the team itself and its members. Just the team's own score
        // names Dee as the thrower; the members, the computer opponent and Ann get an empty id.
        const bool isTeam = teamIn(participant);
        forEachScorer(participant, [&](auto &scorer) {
            throwInto(scorer.gameScore, isTeam && scorer.uid == lions.uid ? dee.uid : QString());
            scorer.gameScore.legsAndSetsWins.sets = {1};
            scorer.gameScore.legsAndSetsWins.legs = {{1, {1, 3}}, {2, {2}}};
            scorer.gameStatistics.setsStats = {{1, {}}, {2, {}}};
            scorer.gameStatistics.legsStats = {{1, {{1, {}}, {2, {}}}}, {2, {{1, {}}}}};
        });
    });
    // The way through JSON and back lets changed() reach fields that this function doesn't name.
    game = fromMap<Game>(changed(toMap(game)));
    // changed() has altered the id as well. It has to be 0 again, the id of a match that hasn't
    // been kept yet.
    game.id = 0;
    game.status = GameStatus::onGoing;
    game.viewParticipantId.clear();
    // Taken after the change, so that the winner carries the same altered numbers as the team
    // among the participants.
    game.winner = game.participants.value(lions.uid);
    return game;
}

/// What has to come back: all but the ids, the visit that is being entered and what is counted
/// anew.
Json contentOf(const Json &json)
{
    Json content = json;
    if (json.is_object()) {
        if (json.contains("points_scored")) // of X01, which counts its darts from the visits
            content.erase("darts_thrown");
        // These go at whatever depth they occur, since the function calls itself for nested
        // values. The uids have a key of their own and are still compared. Erasing a key that
        // isn't there does nothing.
        for (const char *key : {"id", "points_scored", "first9points_scored", "first9darts_thrown",
                                "typed_score", "typed_score_per_dart", "checked_scores_log",
                                "typed_target_numbers_status", "entered_target_numbers_status"})
            content.erase(key);
    }
    if (json.is_structured()) {
        for (Json &item : content)
            item = contentOf(item);
    }
    return content;
}

// A failed check returns from this function alone, so a caller goes on after it. That a match was
// found is checked before it is dereferenced.
template <class Game>
void compare(const std::optional<Game> &found, const Game &expected)
{
    QVERIFY(found);
    const Json content = contentOf(toMap(*found)), wanted = contentOf(toMap(expected));
    // The texts are compared because Json's own comparison takes 1 and 1.0 as equal. On failure
    // the difference lists the steps that would turn what was read into what was wanted.
    QVERIFY2(content.dump() == wanted.dump(), Json::diff(content, wanted).dump(1).c_str());
}

/// Runs the same test with each game.
template <template <class> class Test>
void forEachGame()
{
    // Creating the temporary object runs the test. It is gone before the next line, so each game
    // starts with a database of its own.
    Test<X01Game>();
    Test<CricketGame>();
    Test<AtcGame>();
}

template <class Game>
struct Fixture {
    TemporaryDatabase database;
    // Declared after the database it is built from, so it is also destroyed before it.
    GamesRepository<Game> games{*database};
    Game match = matchInPlay<Game>();

    /// The uid of the draft that can be taken up.
    QString draft()
    {
        const auto found = await(games.findDraftGame());
        return found ? found->uid : QString();
    }
};

// Saves a draft, opens the database anew and expects the same match. Members are reached through
// "this" because the base class depends on the template parameter.
template <class Game>
struct GoesOnWhereItStood : Fixture<Game> {
    GoesOnWhereItStood()
    {
        await(this->games.saveDraftGame(this->match));
        // After this the match has to come from what was stored, and the repository made before
        // has to go on working.
        this->database.open();
        compare(await(this->games.findDraftGame()), this->match);
    }
};

// Counts the objects in the database: saving a match again adds none, and removing it takes away
// what it had brought.
template <class Game>
struct LeavesNothingBehind : Fixture<Game> {
    LeavesNothingBehind()
    {
        // A second match with statistics stays in the database throughout. It is part of the count
        // before, so removing too much would show as well as removing too little.
        const Game other = matchInPlay<Game>();
        await(this->games.saveFinishedGame(other));
        await(this->games.saveStatistics(other));
        const qint64 before = this->database.size();

        // Takes the match by value and returns the count after a full save, so that each step
        // below is one comparison.
        const auto save = [&](Game match) {
            await(this->games.saveDraftGame(match));
            await(this->games.saveStatistics(match));
            return this->database.size();
        };
        const qint64 withMatch = save(this->match);
        QCOMPARE(save(this->match), withMatch);
        // An undone visit goes, and comes again.
        Game undone = this->match;
        // Clears the current visits of the team, its members and the others, as if the last throws
        // had been taken back.
        forEachParticipant(undone, [](auto &participant) {
            forEachScorer(participant, [](auto &scorer) { scorer.gameScore.scoreLog.clear(); });
        });
        // The count in between isn't checked; what matters is that the next save arrives at the
        // old one.
        save(undone);
        QCOMPARE(save(this->match), withMatch);
        // The match takes over the id it got, so the next save is that of a kept match that is
        // played on. That mustn't add a second copy.
        this->match.id = await(this->games.saveFinishedGame(this->match));
        QCOMPARE(save(this->match), withMatch);

        // An unknown uid among those to remove is no error and doesn't keep the others from going.
        await(this->games.removeGames({this->match.uid, u"unknown"_s}));
        QCOMPARE(this->database.size(), before);
    }
};

template <class Game>
struct ListsWhatIsAskedFor : Fixture<Game> {
    ListsWhatIsAskedFor()
    {
        const QDate day(2024, 5, 15);
        // The last millisecond of 14 May, the first and the last of 15 May, and the first of 16
        // May. A filter for 15 May has to find matches 1 and 2 and neither of their neighbours.
        const QDateTime times[] = {day.startOfDay().addMSecs(-1), day.startOfDay(), day.endOfDay(),
                                   day.endOfDay().addMSecs(1)};
        for (int i = 0; i < 4; ++i) {
            Game game = matchInPlay<Game>();
            // With one digit as uid, a result reads as a word: "21" is match 2 followed by match
            // 1.
            game.uid = QString::number(i);
            game.date = times[i];
            game.status = i == 2 ? GameStatus::finished : GameStatus::onGoing;
            game.settings.isExcludedFromStats = i == 2;
            game.winner.reset();
            if (i == 3) {
                // Without the team the computer opponent moves to place 0 and Ann to place 1,
                // which the next line relies on.
                game.participants.remove(game.participants.at(0).first); // the team
                game.winner = game.participants.at(1).second;
            }
            await(this->games.saveFinishedGame(game));
        }
        // A draft belongs in none of the lists; below, the total stays 4.
        await(this->games.saveDraftGame(this->match));

        // Without a column the order is by date. Sorted by status, the finished match 2 comes
        // before those going on, and equal ones stand newest first in both directions: "2310"
        // upwards, "3102" downwards. "LION" misses match 3, which has no team, and finds nothing
        // once case counts, as the name is "Lions". The status can be searched as well.
        const std::pair<PageQuery, QString> cases[] = {
            {{}, u"0123"_s},
            {{.descending = true, .offset = 1, .limit = 2}, u"21"_s},
            {{.sortColumn = u"status"_s}, u"2310"_s},
            {{.sortColumn = u"status"_s, .descending = true}, u"3102"_s},
            {{.days = {day, day}}, u"12"_s},
            {{.searchText = u"LION"_s}, u"012"_s},
            {{.searchText = u"LION"_s, .caseSensitive = true}, {}},
            {{.searchText = u"Ann"_s, .days = {day, day}}, u"12"_s},
            {{.searchText = u"ongoing"_s}, u"013"_s},
            {{.searchText = u"Dee"_s}, {}}, // only a member of the team
        };
        for (const auto &[query, expected] : cases) {
            QString found;
            for (const SavedGame &game : await(this->games.readPage(query)).rows)
                found += game.uid;
            QCOMPARE(found, expected);
        }

        // The rows are matches 2 and 3, while the total counts the matches on other pages too.
        const PageOf<SavedGame> page = await(this->games.readPage({.offset = 2, .limit = 2}));
        QCOMPARE(page.total, 4);
        QCOMPARE(page.rows[0].participants.size(), 3);
        QCOMPARE(page.rows[0].participants[0].name, u"Lions");
        QCOMPARE(page.rows[0].participants[0].kind, SavedGame::Participant::Team);
        QVERIFY(page.rows[0].isExcludedFromStats && !page.rows[0].winner);
        QCOMPARE(page.rows[1].winner->name, u"Ann");
    }
};

} // namespace

class TestGamesRepository : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void aMatchGoesOnWhereItStood() { forEachGame<GoesOnWhereItStood>(); }
    void aMatchLeavesNothingBehind() { forEachGame<LeavesNothingBehind>(); }
    void aListHasWhatIsAskedFor() { forEachGame<ListsWhatIsAskedFor>(); }

#ifndef Q_OS_WIN // where TZ doesn't take such names
    void aDayHasAllItsHours()
    {
        // A variable that isn't set gives a null array, one that is set but empty doesn't. The
        // guard needs the difference to restore the right state, also when a check returns early.
        const QByteArray zone = qgetenv("TZ");
        const auto restore =
            qScopeGuard([&] { zone.isNull() ? qunsetenv("TZ") : qputenv("TZ", zone); });
        const std::pair<const char *, QDateTime> changes[] = {
            {"America/Santiago", {{2027, 4, 4}, {3, 0}, Qt::UTC}}, // from midnight to 23:00
            {"America/Santiago", {{2027, 9, 5}, {4, 0}, Qt::UTC}}, // from midnight to 1:00
            {"America/Havana", {{2027, 11, 7}, {5, 0}, Qt::UTC}},  // from 1:00 to midnight
        };
        for (const auto &[name, change] : changes) {
            // Has to come before the matches are dated, since toLocalTime() goes by this zone.
            qputenv("TZ", name);
            Fixture<X01Game> f;
            QMap<QDate, QStringList> played;
            // Eleven matches, from two and a half hours before the change to as long after it. In
            // Santiago in April 23:00 comes twice: the matches from -150 to 30 minutes fall on 3
            // April, the four from 60 on fall on 4 April.
            for (int minutes = -150; minutes <= 150; minutes += 30) {
                const X01Game game{.date = change.addSecs(minutes * 60).toLocalTime()};
                await(f.games.saveFinishedGame(game));
                played[game.date.date()].append(game.uid);
            }
            QCOMPARE(played.size(), 2);
            for (const auto &[day, uids] : played.asKeyValueRange()) {
                QStringList found;
                for (const SavedGame &game : await(f.games.readPage({.days = {day, day}})).rows)
                    found.append(game.uid);
                // Compares the order too. It has to follow real time, even where the clock shows
                // the same hour twice.
                QCOMPARE(found, uids);
            }
        }
    }
#endif

    void aNewDraftTakesThePlaceOfOlderOnes()
    {
        Fixture<X01Game> f;
        const X01Game next = matchInPlay<X01Game>(), last = matchInPlay<X01Game>();
        QCOMPARE(f.draft(), QString());
        await(f.games.saveDraftGame(f.match));
        // A draft has no id of its own: 0 tells it from a match that was kept.
        QCOMPARE(await(f.games.findDraftGame())->id, 0);
        await(f.games.saveDraftGame(next));
        QCOMPARE(f.draft(), next.uid);
        // The older draft is gone altogether, not just passed over by findDraftGame().
        QVERIFY(!await(f.games.findGame(f.match.uid)));

        // So does a match that was over before it could be a draft.
        await(f.games.saveFinishedGame(last));
        QVERIFY(!await(f.games.findGame(next.uid)));

        // Removing the drafts must spare the finished match, which is found again at the end.
        await(f.games.saveDraftGame(next));
        await(f.games.removeDraftGames());
        QCOMPARE(f.draft(), QString());
        QVERIFY(await(f.games.findGame(last.uid)));
    }

    void aMatchThatWasKeptStaysSo()
    {
        Fixture<X01Game> f;
        // The id marks the match as kept from here on, so its later saves as a draft are treated
        // differently from those of a new match.
        f.match.id = await(f.games.saveFinishedGame(f.match));
        QVERIFY(f.match.id > 0);
        const X01Game draft = matchInPlay<X01Game>();
        await(f.games.saveDraftGame(draft));

        // It is played on, and its user leaves it without saving.
        X01Game playedOn = f.match;
        playedOn.settings.currentLeg = 7;
        playedOn.date = playedOn.date.addDays(1);
        const X01Player late{.name = u"Late"_s};
        playedOn.participants.insert(late.uid, late);
        await(f.games.saveDraftGame(playedOn));
        await(f.games.removeDraftGame(playedOn.uid));
        // Neither saving nor leaving the kept match may touch the draft of another one.
        QCOMPARE(f.draft(), draft.uid);
        // Of the three changes just the current leg is expected back. The later date and the added
        // player are not.
        X01Game expected = f.match;
        expected.settings.currentLeg = 7;
        compare(await(f.games.findGame(f.match.uid)), expected);

        // It is removed while it is played on.
        await(f.games.removeGames({f.match.uid}));
        const qint64 before = f.database.size();
        // The match still carries its id although its record is gone. Saving adds it anew, a
        // second save adds nothing more, and the other draft stays the one to take up.
        await(f.games.saveDraftGame(f.match));
        const qint64 after = f.database.size();
        await(f.games.saveDraftGame(f.match));
        QCOMPARE(f.database.size(), after);
        QCOMPARE(f.draft(), draft.uid);
        await(f.games.removeGames({f.match.uid}));
        QCOMPARE(f.database.size(), before);

        await(f.games.removeDraftGame(draft.uid));
        QCOMPARE(f.draft(), QString());
    }

    void failuresReachTheCaller()
    {
        Fixture<X01Game> f;
        // Each call has to fail on the closed database, and its error has to come out of await()
        // as a StoreError.
        f.database->close();
        QVERIFY_EXCEPTION_THROWN(await(f.games.saveDraftGame(f.match)), StoreError);
        QVERIFY_EXCEPTION_THROWN(await(f.games.saveFinishedGame(f.match)), StoreError);
        QVERIFY_EXCEPTION_THROWN(await(f.games.saveStatistics(f.match)), StoreError);
        QVERIFY_EXCEPTION_THROWN(await(f.games.removeGames({f.match.uid})), StoreError);
        QVERIFY_EXCEPTION_THROWN(await(f.games.setGamesExcludedFromStats({f.match.uid}, true)),
                                 StoreError);
    }

    void x01CountsItsDartsFromTheVisits()
    {
        const X01Score sixty{.number = 60}, finish{.number = 41, .dartsUsed = 2};
        X01Player ann{.name = u"Ann"_s}, bob{.name = u"Bob"_s};
        for (X01Player *player : {&ann, &bob}) {
            player->gameStatistics.setsStats = {{1, {}}};
            // The records for legs 1 and 2 start empty, so the figures checked below come from the
            // visits.
            player->gameStatistics.legsStats = {{1, {{1, {}}, {2, {}}}}};
        }
        ann.gameScore.legsAndSetsLogs = {{1, {{1, {sixty, sixty, sixty, finish}}}}};
        ann.gameScore.scoreLog = {finish};
        // A leg without visits has to count as zeros and not be mistaken for a missing one.
        bob.gameScore.legsAndSetsLogs = {{1, {{1, {}}}}}; // had no turn
        bob.gameScore.scoreLog = {sixty};
        // The current leg is 2, so the visits in scoreLog count for leg 2 and those in the logs
        // for leg 1.
        const X01Game match{.participants = {{ann.uid, ann}, {bob.uid, bob}},
                            .settings = {.currentLeg = 2}};

        const X01Game read = toRecord(toEntity(match));
        const auto figures = [&](const QString &uid, int leg) {
            const auto &all = std::get<X01Player>(*read.participants.find(uid)).gameStatistics;
            // Leg 0 stands for the whole match.
            const X01Statistics record = leg ? all.legsStats.value(1).value(leg) : all.matchStats;
            return QList<int>{record.pointsScored, record.dartsThrown, record.first9PointsScored,
                              record.first9DartsThrown};
        };
        // Three visits of 60 and one of 41 make 221 with 3 * 3 + 2 = 11 darts; the first nine
        // darts made 180. For the match, leg 2 adds 41 with 2 darts, and the first nines of both
        // legs add up to 180 + 41 = 221 with 11 darts.
        QCOMPARE(figures(ann.uid, 1), (QList<int>{221, 11, 180, 9}));
        QCOMPARE(figures(ann.uid, 2), (QList<int>{41, 2, 41, 2}));
        QCOMPARE(figures(ann.uid, 0), (QList<int>{262, 13, 221, 11}));
        QCOMPARE(figures(bob.uid, 1), (QList<int>{0, 0, 0, 0}));
        QCOMPARE(figures(bob.uid, 0), (QList<int>{60, 3, 60, 3}));
    }

    void oldAndDamagedTexts()
    {
        AtcGameModel entity = toEntity(matchInPlay<AtcGame>());
        // An older name for the mode, which has to be read as singles. A current leg of 0 has to
        // be raised to 1.
        entity.settings->targetMode = u"standard"_s;
        entity.settings->currentLeg = 0;
        entity.players.front().gameScore = u"{"_s;
        // Has to be announced before the conversion. The test also fails if the warning doesn't
        // come.
        QTest::ignoreMessage(QtWarningMsg, QRegularExpression(u"can't be read"_s));
        const AtcGame read = toRecord(entity);
        QCOMPARE(read.settings.targetMode, AtcTargetMode::singles);
        QCOMPARE(read.settings.currentLeg, 1);
        // The player with the unreadable score is still there: the damage costs the score, not the
        // participant.
        QCOMPARE(read.participants.size(), 3);
        entity.players.front().gameScore.clear();
        // A status that isn't known can't be passed over like a damaged score, so the whole
        // conversion fails.
        entity.gameStatus = u"lost"_s;
        QVERIFY_EXCEPTION_THROWN(toRecord(entity), DamagedObjectError);
    }
};

// The class with Q_OBJECT is defined in this source, so the output of moc has to be included below
// it.
QTEST_GUILESS_MAIN(TestGamesRepository)
#include "test_games_repository.moc"
