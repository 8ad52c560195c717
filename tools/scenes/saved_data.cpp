/*
 * Fills the store with the same people and matches each time, so that pictures of lists can be
 * compared. savePeople() and saveMatches() work within a transaction of the caller and first
 * remove what an earlier call left. playMatch() goes through the repositories instead and reads
 * the people back from there, so savePeople() has to be finished before it.
 */
#include "saved_data.h"

#include "state/await.h"
#include "state/services.h"
#include "storage/current_user.h"
#include "storage/games_repository.h"
#include "storage/mapping/matches.h"
#include "storage/model/people.h"
#include "storage/players_repository.h"

using namespace Qt::StringLiterals;
using namespace tarnwick;

void savePeople(Transaction &transaction, int count)
{
    // The first twelve people have these names; from there on they are called "Player12",
    // "Player13" and so on.
    const QStringList names = {u"Ann"_s,      u"Bob"_s,   u"Carl"_s, u"Charlotte"_s,
                               u"Dimitri"_s,  u"Dora"_s,  u"Erik"_s, u"Fay"_s,
                               u"Hannah_K"_s, u"Joost"_s, u"Lena"_s, u"Maximilian"_s};
    // A count of 0 thus leaves an empty list, which the scenes without people rely on.
    for (const PlayerModel &player : transaction.find(boxes::players))
        transaction.remove(boxes::players, player.id);
    for (const TeamModel &team : transaction.find(boxes::teams))
        transaction.remove(boxes::teams, team.id);
    const qint64 userId = defaultUser(transaction).id;
    for (int i = 0; i < count; ++i) {
        PlayerModel player;
        // Scenes press cards by this uid, "player 1" for Bob, so its form must stay as it is.
        player.uid = u"player %1"_s.arg(i);
        player.name = names.value(i, u"Player%1"_s.arg(i));
        player.userId = userId;
        // Steps of five through the palette give neighbours in the list different colours.
        player.color = participantPalette[size_t(i * 5) % participantPalette.size()];
        transaction.put(boxes::players, player);
    }
    for (const auto &name : {u"CheckoutKings"_s, u"TheBullseyeClub"_s}) {
        TeamModel team;
        team.name = name;
        team.userId = userId;
        // The length of the name picks the colour: place 13 for the first team and 15 for the
        // second, wrapped to the size of the palette.
        team.color = participantPalette[size_t(name.size()) % participantPalette.size()];
        if (count > 3)
            transaction.put(boxes::teams, team);
    }
}

void saveMatches(Transaction &transaction, int count)
{
    const auto player = [](const QString &name, quint32 color) {
        return IX01Participant(X01Player{.name = name, .color = color});
    };
    const auto team = [](const QString &name, quint32 color) {
        return IX01Participant(X01Team{.name = name, .color = color});
    };
    const auto ann = player(u"Ann"_s, 0xff2196f3), bob = player(u"Bob"_s, 0xffffc107);
    const auto carl = player(u"Carl"_s, 0xff4caf50), dora = player(u"Dora"_s, 0xff00bcd4);
    const auto fay = player(u"Fay"_s, 0xffff5722), charlotte = player(u"Charlotte"_s, 0xffe91e63);
    const auto bullseye = team(u"TheBullseyeClub"_s, 0xffe91e63);
    const IX01Participant bot = X01Bot{.level = 7, .name = u"Bot Level 7"_s, .color = 0xff607d8b};
    // A row without a winner becomes a match that is still going on.
    const struct {
        QString date;
        int points;
        QList<IX01Participant> participants;
        std::optional<IX01Participant> winner = {};
        bool isExcluded = false;
    } played[] = {
        {u"2026-12-31T16:42"_s, 501, {ann, bob}},
        {u"2026-12-30T21:15"_s, 501, {bullseye, team(u"CheckoutKings"_s, 0xff009688)}, bullseye},
        {u"2026-12-30T20:03"_s, 301, {ann, carl, dora, bob}, dora},
        {u"2026-12-28T19:31"_s, 501, {ann, bot}, bot, true},
        {u"2026-12-27T22:08"_s, 701, {charlotte, bob}, charlotte},
        {u"2026-12-27T20:44"_s,
         1001,
         {player(u"Dimitri"_s, 0xff9c27b0), fay, player(u"Joost"_s, 0xff607d8b), ann, bob,
          player(u"Maximilian"_s, 0xff3f51b5)},
         fay},
        {u"2026-12-23T18:20"_s,
         501,
         {player(u"Maximilian-Alexander"_s, 0xff3f51b5), player(u"Charlotte-Louise"_s, 0xffe91e63),
          player(u"Hannah-Sophie"_s, 0xff8bc34a), dora, bob, carl},
         bob},
        {u"2026-12-21T21:57"_s, 170, {ann, player(u"Hannah_K"_s, 0xff8bc34a)}, ann},
    };
    // Clears X01 matches alone, as no others are saved here.
    for (const qint64 id : transaction.findIds(boxes::x01Games))
        transaction.remove(boxes::x01Games, id);
    for (int i = 0; i < count; ++i) {
        // Goes round the eight rows, so match 9 is like match 1.
        const auto &match = played[size_t(i) % std::size(played)];
        X01Game game;
        for (const auto &participant : match.participants)
            game.participants.insert(uidOf(participant), participant);
        // Needs at least one participant in each row.
        game.currentParticipantId = game.participants.at(0).first;
        game.status = match.winner ? GameStatus::finished : GameStatus::onGoing;
        game.winner = match.winner;
        game.settings.points = match.points;
        game.settings.isExcludedFromStats = match.isExcluded;
        // The division cuts towards zero, so matches 0 to 7 keep their dates, 8 to 15 move back by
        // 8 days and 17 by 16. The 8 is the number of rows and has to change with it.
        game.date = QDateTime::fromString(match.date, Qt::ISODate).addDays(-i / 8 * 8);
        game.uid = u"match %1"_s.arg(i);
        X01GameModel entity = toEntity(game);
        entity.userId = defaultUser(transaction).id;
        transaction.put(boxes::x01Games, entity);
    }
}

void playMatch()
{
    auto &games = *services().get<GamesRepository<X01Game>>();
    X01Game match{.status = GameStatus::finished};
    // The match gets those people whom the first page of the repository gives, under their own
    // uids, so that the figures belong to them.
    for (const Player &player : await(services().get<PlayersRepository>()->readPage({})).rows)
        match.participants.insert(
            player.uid, X01Player{.name = player.name, .uid = player.uid, .color = player.color});
    // Saving the match and saving its figures are two separate steps, and each is awaited, so both
    // are done when the scene's script runs.
    await(games.saveFinishedGame(match));
    await(games.saveStatistics(match));
}
