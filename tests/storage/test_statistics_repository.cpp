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

const PerDate<X01Statistics> &daysOf(const OrderedMap<int, PerDate<X01Statistics>> &figures)
{
    return figures.at(0).second;
}

const PerDate<CricketStatistics> &daysOf(const PerDate<CricketStatistics> &figures)
{
    return figures;
}

/// Everybody's rounds in each match, with a bar between two days.
template <class Figures>
QString roundsIn(const PageOf<Figures> &page)
{
    QStringList all;
    for (const Figures &participant : page.rows) {
        QStringList days;
        for (const auto &[day, matches] : daysOf(participant.aggregatedStatistics)) {
            QStringList rounds;
            for (const auto &match : matches)
                rounds.append(QString::number(match.rounds));
            days.append(rounds.join(u' '));
        }
        all.append(participant.name + u' ' + days.join(u" | "_s));
    }
    return all.join(u", "_s) + u" of "_s + QString::number(page.total);
}

/// Matches of Ann, the Lions (Bob and Cem) and a computer opponent.
template <class Game, class PlayerFigures, class TeamFigures>
struct Fixture {
    using Participant = typename Game::Participant;
    using Member = std::variant_alternative_t<0, Participant>;

    TemporaryDatabase database;
    GamesRepository<Game> games{*database};
    StatisticsRepository<PlayerFigures> ofPlayers{*database};
    StatisticsRepository<TeamFigures> ofTeams{*database};
    User user = await(games.defaultUser());
    const Member ann{.name = u"Ann"_s}, bob{.name = u"Bob"_s}, cem{.name = u"Cem"_s};
    const std::variant_alternative_t<1, Participant> lions{.name = u"Lions"_s,
                                                           .players = {bob, cem}};
    const std::variant_alternative_t<2, Participant> bot{.name = u"Bot"_s};

    /// One that is in its second leg and kept as a draft. Everybody has had so many rounds.
    Game play(int day, int rounds, typename Game::Participants participants)
    {
        Game game{.participants = participants,
                  .status = GameStatus::onGoing,
                  .date = QDateTime({2026, 3, day}, {20, 0})};
        game.settings.currentLeg = 2;
        forEachParticipant(game, [&](Participant &participant) {
            forEachScorer(participant,
                          [&](auto &scorer) { scorer.gameStatistics.matchStats.rounds = rounds; });
        });
        await(games.saveDraftGame(game, user));
        await(games.saveStatistics(game, user));
        return game;
    }
    void keep(Game &game)
    {
        game.id = await(games.saveFinishedGame(game, user));
        await(games.saveStatistics(game, user));
    }

    QString players(const PageQuery &query = {.descending = true})
    {
        return roundsIn(await(ofPlayers.readPage(user, query)));
    }
    QString teams() { return roundsIn(await(ofTeams.readPage(user, {}))); }
};
using X01Fixture = Fixture<X01Game, X01PlayerAggregatedStatistics, X01TeamAggregatedStatistics>;
using CricketFixture =
    Fixture<CricketGame, CricketPlayerAggregatedStatistics, CricketTeamAggregatedStatistics>;

template <class F>
void checkWhatCounts()
{
    F f;
    auto first = f.play(1, 3, {{f.ann.uid, f.ann}, {f.lions.uid, f.lions}, {f.bot.uid, f.bot}});
    QCOMPARE(f.players(), u" of 0"_s); // a draft
    f.keep(first);
    QCOMPARE(f.players(), u"Ann 3, Bob 3, Cem 3 of 3"_s);
    QCOMPARE(f.teams(), u"Lions 3 of 1"_s);

    auto second = f.play(2, 4, {{f.ann.uid, f.ann}});
    f.keep(second);
    auto third = f.play(2, 5, {{f.ann.uid, f.ann}});
    f.keep(third);
    QCOMPARE(f.players(), u"Ann 4 5 | 3, Bob 3, Cem 3 of 3"_s);
    QCOMPARE(f.players({.offset = 1, .limit = 1}), u"Bob 3 of 3"_s);
    QCOMPARE(f.players({.searchText = u"B"_s, .caseSensitive = true}), u"Bob 3 of 1"_s);

    await(f.games.setGamesExcludedFromStats({first.uid, third.uid}, true));
    QCOMPARE(f.players(), u"Ann 4 of 1"_s);
    QVERIFY(await(f.games.findGame(third.uid))->settings.isExcludedFromStats);
    await(f.games.setGamesExcludedFromStats({first.uid}, false));
    QCOMPARE(f.players(), u"Ann 4 | 3, Bob 3, Cem 3 of 3"_s);

    // What somebody removed from Bob's figures doesn't come back with the next save.
    const auto page = await(f.ofPlayers.readPage(f.user, {.searchText = u"Bob"_s}));
    await(f.ofPlayers.removeRows({page.rows[0].id}));
    await(f.games.saveStatistics(first, f.user));
    QCOMPARE(f.players(), u"Ann 4 | 3, Cem 3 of 2"_s);
}

} // namespace

class TestStatisticsRepository : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void whatCounts()
    {
        checkWhatCounts<X01Fixture>();
        checkWhatCounts<CricketFixture>();
    }

    void figuresComeBack()
    {
        X01Fixture f;
        X01Player ann = f.ann;
        ann.gameStatistics.matchStats = {.pointsScored = 501,
                                         .dartsThrown = 21,
                                         .first9DartsThrown = 9,
                                         .checkout = {.max = 120.5},
                                         .scoreIntervals = {.s140_179 = 2}};
        X01Game match = f.play(1, 7, {{ann.uid, ann}});
        match.settings.points = 701;
        f.keep(match);
        QCOMPARE(f.players(), u" of 0"_s); // of those who played 501
        const auto page = await(f.ofPlayers.readPage(f.user, {}, 701));
        const X01Statistics read = page.rows[0].aggregatedStatistics.value(701).at(0).second[0];
        QCOMPARE(page.rows[0].gamePoints, 701);
        QCOMPARE(read.pointsScored, 501);
        QCOMPARE(read.dartsThrown, 21);
        QCOMPARE(read.first9DartsThrown, 9);
        QCOMPARE(read.checkout.max, 120.5);
        QCOMPARE(read.checkout.min, std::nullopt);
        QCOMPARE(read.scoreIntervals.s140_179, 2);
        QCOMPARE(read.date, match.date);
    }

    void backInTheFirstLegThereAreNone()
    {
        X01Fixture f;
        const qint64 before = f.database.size();
        X01Game match = f.play(1, 3, {{f.ann.uid, f.ann}, {f.lions.uid, f.lions}});
        match.settings.currentLeg = 1;
        await(f.games.saveStatistics(match, f.user));
        await(f.games.removeDraftGames(f.user));
        QCOMPARE(f.database.size(), before);
    }

    void savedPeopleTakeTheirFiguresOver()
    {
        X01Fixture f;
        PlayersRepository players(*f.database);
        X01Game match = f.play(1, 3, {{f.ann.uid, f.ann}, {f.lions.uid, f.lions}});
        f.keep(match);
        await(players.savePlayer({.name = u"Anna"_s, .uid = f.ann.uid}, f.user));
        const Player cem{.name = u"CEM"_s, .color = 0xff123456};
        await(players.savePlayer(cem, f.user));
        const auto page = await(f.ofPlayers.readPage(f.user, {}));
        QCOMPARE(roundsIn(page), u"Anna 3, Bob 3, CEM 3 of 3"_s);
        QCOMPARE(page.rows[2].uid, cem.uid);
        QCOMPARE(page.rows[2].color, cem.color);
    }
};

QTEST_GUILESS_MAIN(TestStatisticsRepository)
#include "test_statistics_repository.moc"
