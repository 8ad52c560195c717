/*
 * Plays matches with known numbers of rounds and checks which of them the statistics count, for
 * whom and on which day. Fixture keeps matches through GamesRepository and reads them through
 * StatisticsRepository, and read() turns a page with its figures into one line of text to compare.
 * X01 and cricket share one check, while around the clock has its own because its figures are
 * counted from the matches. A match passes through play(), which leaves a draft, and then keep(),
 * which makes it count.
 */
#include "games/match_rules.h"
#include "repository_fixture.h"
#include "storage/games_repository.h"
#include "storage/players_repository.h"
#include "storage/statistics_repository.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// Matches of Ann, the Lions (Bob and Cem) and a computer opponent.
template <class Game>
struct Fixture {
    using Participant = typename Game::Participant;
    using Member = std::variant_alternative_t<0, Participant>;

    TemporaryDatabase database;
    GamesRepository<Game> games{*database};
    // One set of people for the whole fixture: their uids stay the same, so the figures of several
    // matches come together under one owner.
    const Member ann{.name = u"Ann"_s}, bob{.name = u"Bob"_s}, cem{.name = u"Cem"_s};
    const std::variant_alternative_t<1, Participant> lions{.name = u"Lions"_s,
                                                           .players = {bob, cem}};
    const std::variant_alternative_t<2, Participant> bot{.name = u"Bot"_s};

    /// One that is in its second leg and kept as a draft. Everybody has had so many rounds.
    Game play(int day, int rounds, typename Game::Participants participants)
    {
        // The clock is set to twelve hours ahead of UTC, so 8:00 on 1 March is 20:00 on 28
        // February there. The days in the expected texts come out right just if they are local
        // ones.
        Game game{.participants = participants,
                  .status = GameStatus::onGoing,
                  .date = QDateTime({2026, 3, day}, {8, 0})};
        // In the first leg no statistics would be kept, as a test below shows.
        game.settings.currentLeg = 2;
        // Sets the rounds for the team and its members as well as for the others, so that each of
        // them could turn up in a list.
        forEachParticipant(game, [&](Participant &participant) {
            forEachScorer(participant,
                          [&](auto &scorer) { scorer.gameStatistics.matchStats.rounds = rounds; });
        });
        await(games.saveDraftGame(game));
        await(games.saveStatistics(game));
        return game;
    }
    void keep(Game &game)
    {
        // The id has to be in the match before its statistics are saved again, now as those of a
        // kept match.
        game.id = await(games.saveFinishedGame(game));
        await(games.saveStatistics(game));
    }

    /// As the page finds it when it opens.
    StatisticsRepository<Game> repository() { return StatisticsRepository<Game>(*database); }
    // Gives no days where the player has no figures for this start score.
    auto figuresOf(const QString &uid, int startScore = defaultX01Points)
    {
        return await(repository().readFigures(StatisticsOfPlayers, {uid}, startScore)).value(uid);
    }

    /// Everybody's days with their rounds in each match: "Ann 1: 3, 2: 4 5; Bob 1: 3 of 2".
    QString read(StatisticsRepository<Game> &from, StatisticsKind kind, const PageQuery &query = {})
    {
        const auto page = await(from.readPage(kind, query));
        QStringList all;
        for (const StatisticsOwner &owner : page.rows) {
            // The uid that nobody has goes along to show that it does no harm.
            const auto figures =
                await(from.readFigures(kind, {owner.uid, u"nobody"_s}, defaultX01Points));
            QStringList days;
            const auto ofOwner = figures.value(owner.uid);
            for (auto day = ofOwner.begin(); day != ofOwner.end(); ++day) {
                QStringList rounds;
                for (const auto &match : *day)
                    rounds.append(QString::number(match.rounds));
                days.append(u"%1: %2"_s.arg(day.key().day()).arg(rounds.join(u' ')));
            }
            // Somebody who is listed without figures leaves just the name and a space, so "Ann  of
            // 1" has two spaces. An empty page reads " of 0".
            all.append(owner.name + u' ' + days.join(u", "_s));
        }
        return all.join(u"; "_s) + u" of "_s + QString::number(page.total);
    }
    QString players(const PageQuery &query = {})
    {
        // Needs a name because read() takes a reference that it can change.
        auto fresh = repository();
        return read(fresh, StatisticsOfPlayers, query);
    }
    QString teams()
    {
        auto fresh = repository();
        return read(fresh, StatisticsOfTeams);
    }
};

template <class Game>
void checkWhatCounts()
{
    Fixture<Game> f;
    auto first = f.play(1, 3, {{f.lions.uid, f.lions}, {f.ann.uid, f.ann}, {f.bot.uid, f.bot}});
    QCOMPARE(f.players(), u" of 0"_s); // a draft
    f.keep(first);
    // The members of the team are counted one by one, the team has a list of its own, and the
    // computer opponent is in neither.
    QCOMPARE(f.players(), u"Ann 1: 3; Bob 1: 3; Cem 1: 3 of 3"_s);
    QCOMPARE(f.teams(), u"Lions 1: 3 of 1"_s);

    auto second = f.play(2, 4, {{f.ann.uid, f.ann}});
    f.keep(second);
    auto third = f.play(2, 5, {{f.ann.uid, f.ann}});
    f.keep(third);
    // The two matches of day 2 stay separate under their day.
    QCOMPARE(f.players(), u"Ann 1: 3, 2: 4 5; Bob 1: 3; Cem 1: 3 of 3"_s);
    // Downwards the order is Cem, Bob, Ann, so leaving out one and taking one gives Bob.
    QCOMPARE(f.players({.descending = true, .offset = 1, .limit = 1}), u"Bob 1: 3 of 3"_s);
    QCOMPARE(f.players({.searchText = u"b"_s}), u"Bob 1: 3 of 1"_s);
    QCOMPARE(f.players({.searchText = u"B"_s, .caseSensitive = true}), u"Bob 1: 3 of 1"_s);
    QCOMPARE(f.players({.searchText = u"N"_s, .caseSensitive = true}), u" of 0"_s);

    // This leaves the second match, which Ann played alone, so Bob and Cem drop out of the list
    // and the total.
    await(f.games.setGamesExcludedFromStats({first.uid, third.uid}, true));
    QCOMPARE(f.players(), u"Ann 2: 4 of 1"_s);
    QVERIFY(await(f.games.findGame(third.uid))->settings.isExcludedFromStats);

    // Only what was in the list goes, and it doesn't come back with the match's next save.
    await(f.repository().remove(StatisticsOfPlayers, {f.ann.uid, f.bob.uid}));
    // Ann loses the 4 of the second match, the one that counted when she was removed. Her 3 and 5
    // come back with their matches, as does Bob, who wasn't in the list at that time.
    await(f.games.setGamesExcludedFromStats({first.uid, third.uid}, false));
    QCOMPARE(f.players(), u"Ann 1: 3, 2: 5; Bob 1: 3; Cem 1: 3 of 3"_s);
    await(f.repository().remove(StatisticsOfPlayers, {f.bob.uid}));
    // Now Bob was in the list when removed, so saving the statistics once more mustn't bring him
    // back. The team keeps its figures.
    await(f.games.saveStatistics(first));
    QCOMPARE(f.players(), u"Ann 1: 3, 2: 5; Cem 1: 3 of 2"_s);
    QCOMPARE(f.teams(), u"Lions 1: 3 of 1"_s);
}

} // namespace

class TestStatisticsRepository : public QObject
{
    Q_OBJECT

public:
    /// Where the matches are played in the morning: the day before in the eyes of the store.
    static void initMain() { qputenv("TZ", "NZST-12"); }

private Q_SLOTS:
    void whatCounts()
    {
        checkWhatCounts<X01Game>();
        checkWhatCounts<CricketGame>();
    }

    void aroundTheClockIsCountedFromItsMatches()
    {
        Fixture<AtcGame> f;
        // The match of day 2 is kept before that of day 1, so the days have to be sorted when
        // read.
        auto later = f.play(2, 4, {{f.ann.uid, f.ann}, {f.bob.uid, f.bob}, {f.bot.uid, f.bot}});
        later.winner = f.ann;
        f.keep(later);
        auto earlier = f.play(1, 3, {{f.lions.uid, f.lions}, {f.ann.uid, f.ann}});
        f.keep(earlier);
        auto excluded = f.play(3, 5, {{f.ann.uid, f.ann}});
        excluded.settings.isExcludedFromStats = true;
        f.keep(excluded);
        f.play(4, 6, {{f.ann.uid, f.ann}}); // a draft
        // Unlike in the other games, playing in a team doesn't count for its members: Bob has just
        // the match he played himself, and Cem isn't listed. The excluded match and the draft are
        // missing.
        QCOMPARE(f.players(), u"Ann 1: 3, 2: 4; Bob 2: 4 of 2"_s);
        QCOMPARE(f.teams(), u"Lions 1: 3 of 1"_s);
        QCOMPARE(f.players({.searchText = u"b"_s, .caseSensitive = true}), u"Bob 2: 4 of 1"_s);
        const auto days = f.figuresOf(f.ann.uid);
        // The match of day 1 has no winner, that of day 2 was won by Ann.
        QCOMPARE(days.first()[0].matchesWon, 0);
        QCOMPARE(days.last()[0].matchesWon, 1);

        // One reading is for all that a page asks. What is removed is back with the next one.
        auto open = f.repository();
        QCOMPARE(f.read(open, StatisticsOfTeams), u"Lions 1: 3 of 1"_s);
        await(f.games.removeGames({later.uid}));
        await(open.remove(StatisticsOfPlayers, {f.ann.uid}));
        // The open reading still has Bob's match, though it is gone from the database, and no
        // longer has Ann.
        QCOMPARE(f.read(open, StatisticsOfPlayers), u"Bob 2: 4 of 1"_s);
        // A new reading finds the match of day 1 alone. Ann is back and Bob is gone with his
        // match.
        QCOMPARE(f.players(), u"Ann 1: 3 of 1"_s);

        // One that fails is tried again.
        auto patient = f.repository();
        f.database->close();
        QVERIFY_EXCEPTION_THROWN(f.read(patient, StatisticsOfPlayers), StoreError);
        f.database.open();
        // The same object as before the failure, so it mustn't have kept an empty result.
        QCOMPARE(f.read(patient, StatisticsOfPlayers), u"Ann 1: 3 of 1"_s);
    }

    void figuresComeBack()
    {
        Fixture<X01Game> f;
        X01Player ann = f.ann;
        ann.gameStatistics.matchStats = {.pointsScored = 501,
                                         .dartsThrown = 21,
                                         .first9DartsThrown = 9,
                                         .checkout = {.max = 120.5},
                                         .scoreIntervals = {.s140_179 = 2}};
        X01Game match = f.play(1, 7, {{ann.uid, ann}});
        // Has to be set before keep(), so that the figures are saved for a start score of 701.
        match.settings.points = 701;
        f.keep(match);
        // Ann stays in the list, whatever the start score, but has no days for this one.
        QCOMPARE(f.players(), u"Ann  of 1"_s); // without figures for 501
        const X01Statistics read = f.figuresOf(ann.uid, 701).first()[0];
        QCOMPARE(read.pointsScored, 501);
        QCOMPARE(read.dartsThrown, 21);
        QCOMPARE(read.first9DartsThrown, 9);
        QCOMPARE(read.checkout.max, 120.5);
        // The smallest checkout was never set and has to stay unset rather than become 0.
        QCOMPARE(read.checkout.min, std::nullopt);
        QCOMPARE(read.scoreIntervals.s140_179, 2);
        QCOMPARE(read.date, match.date);
        await(f.repository().remove(StatisticsOfPlayers, {ann.uid}));
        QVERIFY(f.figuresOf(ann.uid, 701).isEmpty());
    }

    void backInTheFirstLegThereAreNone()
    {
        Fixture<X01Game> f;
        X01Game match = f.play(1, 3, {{f.ann.uid, f.ann}, {f.lions.uid, f.lions}});
        match.settings.currentLeg = 1;
        // Back in leg 1, this save takes away the figures that play() had saved in leg 2.
        await(f.games.saveStatistics(match));
        await(f.games.removeDraftGames());
        QCOMPARE(f.database.size(), 1); // the owner of what there was
    }

    void savedPeopleTakeTheirFiguresOver()
    {
        Fixture<X01Game> f;
        PlayersRepository players(*f.database);
        X01Game match = f.play(1, 3, {{f.ann.uid, f.ann}, {f.lions.uid, f.lions}});
        f.keep(match);
        await(players.savePlayer({.name = u"Anna"_s, .uid = f.ann.uid}));
        // A new record with a uid of its own. Just the name, in another case, ties it to the Cem
        // of the match.
        const Player cem{.name = u"CEM"_s, .color = 0xff123456};
        await(players.savePlayer(cem));
        QCOMPARE(f.players(), u"Anna 1: 3; Bob 1: 3; CEM 1: 3 of 3"_s);
        const auto page = await(f.repository().readPage(StatisticsOfPlayers, {}));
        // The row has taken over the uid, the name and the colour of the saved player, and the
        // total of 3 shows that no second Cem was added.
        QCOMPARE(page.rows[2], (StatisticsOwner{cem.uid, cem.name, cem.color}));
    }
};

QTEST_GUILESS_MAIN(TestStatisticsRepository)
#include "test_statistics_repository.moc"
