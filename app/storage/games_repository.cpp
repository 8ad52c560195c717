/*
 * Carries out each operation on stored matches as one transaction: the repository's methods hand a
 * function template from the unnamed namespace to the store, which runs it with a Transaction.
 * StoredMatch<Game> supplies the boxes and the model of a game type, and toEntity and toRecord
 * convert between a match and its rows. Drafts and matches kept for good share a box and differ
 * only in isDraft. Statistics are rows of their own that carry the uid of their match, so removing
 * or excluding a match has to visit them as well.
 */
#include "storage/games_repository.h"

#include "games/match_rules.h"
#include "storage/current_user.h"
#include "storage/mapping/matches.h"

#include <QCoroFuture>

#include <map>

namespace tarnwick
{

namespace
{

// What a match has among the statistics of its players and teams

/// Calls `act` for the box of players' rows and for that of teams' rows, with the condition that
/// finds those of this match.
template <class Game, class Act>
void forEachStatisticsBox(const QString &gameUid, Act act)
{
    // The lambda takes the row type from the box, as the condition has to name the gameUid of that
    // very type.
    const auto visit = [&]<class Row>(Box<Row> box) { act(box, is(&Row::gameUid, gameUid)); };
    for (const auto box : StoredMatch<Game>::statistics)
        visit(box);
}

// The first call for a match stores every row. Later calls only overwrite: a row takes over the id
// of the stored one with the same participant, and a participant without one is skipped. With rows
// of A and B stored and A and C given, A is overwritten, C is skipped and B stays as it was.
template <class Row>
void storeRows(Transaction &transaction, Box<Row> box, std::vector<Row> rows,
               const QString &gameUid)
{
    const auto stored = transaction.find(box, {.where = is(&Row::gameUid, gameUid)});
    for (Row &row : rows) {
        const auto before = std::ranges::find(stored, row.participantUid, &Row::participantUid);
        if (before != stored.end())
            row.id = before->id;
        else if (!stored.empty())
            continue; // these figures were removed since
        transaction.put(box, row);
    }
}

template <class Game>
void storeStatistics(Transaction &transaction, const Game &game)
{
    const User user = defaultUser(transaction);
    using Row = decltype(toStatisticsRow({}, game));
    std::vector<Row> players, teams;
    for (const auto &[uid, participant] : game.participants) {
        if (isBot(participant))
            continue;
        // Null for a participant who is no team, whose figures then go to the players. Of a team's
        // scorers, the one with the team's own uid goes to the teams and the others to the
        // players.
        const auto *team = teamIn(participant);
        forEachScorer(participant, [&](const auto &scorer) {
            Row row = toStatisticsRow(scorer.gameStatistics.matchStats, game);
            row.name = scorer.name;
            row.participantUid = scorer.uid;
            row.color = scorer.color;
            row.gameUid = game.uid;
            // Replaces the date that toStatisticsRow may have taken from the figures, so that all
            // rows of a match have the date of the match.
            row.date = game.date;
            row.isExcludedFromStats = game.settings.isExcludedFromStats;
            row.userId = user.id;
            (team && scorer.uid == team->uid ? teams : players).push_back(std::move(row));
        });
    }
    // The order matters: the box of players' rows comes first and that of teams' rows second.
    const auto [ofPlayers, ofTeams] = StoredMatch<Game>::statistics;
    storeRows(transaction, ofPlayers, std::move(players), game.uid);
    storeRows(transaction, ofTeams, std::move(teams), game.uid);
}

template <class Game>
void removeStatistics(Transaction &transaction, const QString &gameUid)
{
    forEachStatisticsBox<Game>(gameUid, [&](auto box, const Condition &isOfGame) {
        for (const qint64 id : transaction.findIds(box, {.where = isOfGame}))
            transaction.remove(box, id);
    });
}

// Rows go away only while the match is under way with the id 0 in set 1, leg 1. Drafts count as
// unsaved here, since gameToRecord gives them the id 0. A match that stands in its first leg again
// loses the rows stored in the meantime.
template <class Game>
void saveStatistics(Transaction &transaction, const Game &game)
{
    // Until somebody wins a leg, a match that its user hasn't saved has no figures to show.
    if (game.status == GameStatus::onGoing && game.id == 0 && game.settings.currentSet == 1 &&
        game.settings.currentLeg == 1)
        removeStatistics<Game>(transaction, game.uid);
    else
        storeStatistics(transaction, game);
}

/// Around the Clock has none: they are counted from the matches.
template <>
void saveStatistics(Transaction &, const AtcGame &)
{
}

// Matches

template <class Game>
auto find(Transaction &transaction, const Condition &where, int depth = RowOnly)
{
    // The default depth is enough for the match's own columns. Settings and participants need at
    // least 1, and toRecord is given the whole graph.
    return transaction.find(StoredMatch<Game>::games, {.where = where}, depth);
}

template <class Game>
void removeGames(Transaction &transaction, const QStringList &uids)
{
    const auto games = StoredMatch<Game>::games;
    for (const QString &uid : uids) {
        for (const qint64 id : transaction.findIds(games, {.where = is(&Entity::uid, uid)}))
            transaction.remove(games, id);
        // Runs for each uid, also when no match was found for it, so that no statistics stay
        // behind.
        removeStatistics<Game>(transaction, uid);
    }
}

template <class Game>
Condition isDraft(const Condition &which)
{
    return is(&StoredMatch<Game>::Model::isDraft, true) && which;
}

// Adds the draft condition to whatever the caller asks for. removeGames doesn't look at isDraft,
// so this is what keeps a finished match from being removed by its uid.
template <class Game>
void removeDrafts(Transaction &transaction, const Condition &which)
{
    QStringList uids;
    for (const auto &draft : find<Game>(transaction, isDraft<Game>(which)))
        uids.append(draft.uid);
    removeGames<Game>(transaction, uids);
}

template <class Game>
void removeOwnDrafts(Transaction &transaction)
{
    removeDrafts<Game>(transaction,
                       is(&StoredMatch<Game>::Model::userId, defaultUser(transaction).id));
}

/// Those who take part in a stored match stay. Their rows are replaced, never added or left out.
template <class Participant>
void keepParticipants(Children<Participant> &now, const Children<Participant> &stored)
{
    // The stored list decides who is in the result and in which order. With A and B stored and B
    // and C given, A stays unchanged, B gets its new values under its old id, and C is dropped.
    Children<Participant> kept = stored;
    for (Participant &row : kept) {
        const auto same = std::ranges::find(now, row.uid, &Participant::uid);
        if (same == now.end())
            continue;
        // Has to come before the move, or the row would lose the id under which it is stored.
        same->id = row.id;
        row = std::move(*same);
    }
    now = std::move(kept);
}

template <class Game>
qint64 saveGame(Transaction &transaction, const Game &game, bool asDraft)
{
    auto entity = toEntity(game);
    entity.userId = defaultUser(transaction).id;
    // Looks for the uid because a draft that was read back has the id 0 although it is stored. The
    // depth of 1 brings the participants that keepParticipants compares.
    const auto stored = find<Game>(transaction, is(&Entity::uid, game.uid), 1);
    if (stored.empty()) {
        // One that was removed while it is played on was kept for good before.
        entity.isDraft = asDraft && game.id == 0;
        // The match's own draft can't be among those removed, since nothing is stored under its
        // uid. This also happens when the first save is the final one.
        if (game.id == 0)
            removeOwnDrafts<Game>(transaction);
    } else {
        const auto &before = stored.front();
        entity.id = before.id;
        // Date and owner stay those of the first save, whatever the match says now.
        entity.date = before.date;
        entity.userId = before.userId;
        // The final save passes false and so turns a draft into a kept match.
        entity.isDraft = asDraft && before.isDraft;
        keepParticipants(entity.players, before.players);
        keepParticipants(entity.bots, before.bots);
        keepParticipants(entity.teams, before.teams);
    }
    return transaction.put(StoredMatch<Game>::games, entity);
}

template <class Game>
std::optional<Game> findGame(Transaction &transaction, const QString &uid)
{
    const auto found = find<Game>(transaction, is(&Entity::uid, uid), WholeGraph);
    return found.empty() ? std::nullopt : std::optional(toRecord(found.front()));
}

template <class Game>
std::optional<Game> findDraft(Transaction &transaction)
{
    using Model = typename StoredMatch<Game>::Model;
    // The status is stored as text, so the enum is compared in that form. Sorting by falling date
    // with a limit of 1 leaves just the newest draft.
    const auto found =
        transaction.find(StoredMatch<Game>::games,
                         {.where = isDraft<Game>(is(&Model::userId, defaultUser(transaction).id)) &&
                                   is(&Model::gameStatus, textOf(GameStatus::onGoing)),
                          .orderBy = {descending(&Model::date)},
                          .limit = 1},
                         WholeGraph);
    return found.empty() ? std::nullopt : std::optional(toRecord(found.front()));
}

template <class Model>
SavedGame toSavedGame(const Model &entity)
{
    using Participant = SavedGame::Participant;
    SavedGame game{.uid = entity.uid, .date = entity.date};
    // A text that names no status counts as not started, so one odd row doesn't keep a whole page
    // from being shown.
    game.status = enumOf<GameStatus>(entity.gameStatus).value_or(GameStatus::notStarted);
    if (entity.settings) {
        game.points = int(entity.settings->points);
        game.isExcludedFromStats = entity.settings->isExcludedFromStats;
    }
    // Brings the three lists back into the order of play. Players at the places 0 and 2 and a bot
    // at 1 come out as player, bot, player. Equal places keep the order of the calls below:
    // players, bots, teams.
    std::multimap<qint64, Participant> inOrder;
    const auto add = [&](Participant::Kind kind, const auto &rows) {
        for (const auto &row : rows) {
            const Participant participant{kind, row.name, quint32(row.color)};
            inOrder.emplace(row.participantOrder, participant);
            // The match stores only the winner's uid, which is empty while there is none.
            if (row.uid == entity.winnerParticipantId)
                game.winner = participant;
        }
    };
    add(Participant::Player, entity.players);
    add(Participant::Bot, entity.bots);
    add(Participant::Team, entity.teams);
    for (const auto &[place, participant] : inOrder)
        game.participants.append(participant);
    return game;
}

template <class Game>
Condition isListed(const User &user, const PageQuery &query)
{
    using Stored = StoredMatch<Game>;
    using Model = typename Stored::Model;
    Condition isListed = is(&Model::userId, user.id) && is(&Model::isDraft, false);
    // The upper end is one millisecond before the day after the last one begins. For 1 to 3 May
    // that is the last millisecond of 3 May, and days that are an hour longer or shorter are
    // covered as well.
    if (!query.days.isAllTime())
        isListed = isListed && between(&Model::date, beginningOf(query.days.first),
                                       beginningOf(query.days.last.addDays(1)).addMSecs(-1));
    if (query.searchText.isEmpty())
        return isListed;
    const auto contains = [&](auto member) {
        return compares(member, Comparison::Contains, query.searchText,
                        query.caseSensitive ? Qt::CaseSensitive : Qt::CaseInsensitive);
    };
    // Finds the matches to which a row with a fitting name points through its gameId. Only the
    // boxes of players and teams are asked, so the name of a bot finds nothing.
    const auto takesPart = [&]<class Row>(Box<Row> box) {
        return pointedToBy(box, &Row::gameId, contains(&Row::name));
    };
    return isListed &&
           (contains(&Model::gameStatus) || takesPart(Stored::players) || takesPart(Stored::teams));
}

template <class Game>
PageOf<SavedGame> readPage(Transaction &transaction, const PageQuery &query)
{
    using Model = typename StoredMatch<Game>::Model;
    const auto games = StoredMatch<Game>::games;
    // Shared by the count and the search, so that the total covers all matches that fit and not
    // just this page. With 45 of them, an offset of 20 and a limit of 10, the page has 10 rows and
    // the total is 45.
    const Condition where = isListed<Game>(defaultUser(transaction), query);
    std::vector<Order> order{{offsetOf(&Model::date), query.descending}};
    // Any other column name means order by date. Matches with the same status come newest first,
    // whichever way the status is sorted.
    if (query.sortColumn == u"status")
        order = {{offsetOf(&Model::gameStatus), query.descending}, descending(&Model::date)};
    PageOf<SavedGame> page{.total = transaction.count(games, where)};
    // The depth of 1 is needed for the settings and participants that toSavedGame reads.
    const auto found = transaction.find(
        games, {.where = where, .orderBy = order, .offset = query.offset, .limit = query.limit}, 1);
    for (const Model &entity : found)
        page.rows.append(toSavedGame(entity));
    return page;
}

// The flag stands in the match's settings and again in each of its statistics rows. Both change in
// the same transaction, so they can't come to differ halfway.
template <class Game>
void setExcluded(Transaction &transaction, const QStringList &uids, bool isExcluded)
{
    const auto change = [&](auto box, auto &object) {
        object.isExcludedFromStats = isExcluded;
        transaction.put(box, object);
    };
    for (const QString &uid : uids) {
        // The statistics are visited inside this loop, so a uid without a stored match changes
        // nothing, unlike in removeGames.
        for (auto &game : find<Game>(transaction, is(&Entity::uid, uid), 1)) {
            if (game.settings)
                change(StoredMatch<Game>::settings, *game.settings);
            forEachStatisticsBox<Game>(uid, [&](auto box, const Condition &isOfGame) {
                for (auto &row : transaction.find(box, {.where = isOfGame}))
                    change(box, row);
            });
        }
    }
}

} // namespace

SavedGame toSavedGame(const AnyGame &game)
{
    // Goes through the entity, so that a match in memory is summed up by the same code as a stored
    // one.
    return std::visit([](const auto &played) { return toSavedGame(toEntity(played)); }, game);
}

template <class Game>
QCoro::Task<> GamesRepository<Game>::saveDraftGame(Game game)
{
    co_await m_database.store().run(Transaction::Write, saveGame<Game>, game, true);
}

template <class Game>
QCoro::Task<qint64> GamesRepository<Game>::saveFinishedGame(Game game)
{
    co_return co_await m_database.store().run(Transaction::Write, saveGame<Game>, game, false);
}

template <class Game>
QCoro::Task<> GamesRepository<Game>::saveStatistics(Game game)
{
    // The namespace is needed: within the class, the plain name would find this method instead of
    // the function.
    co_await m_database.store().run(Transaction::Write, tarnwick::saveStatistics<Game>, game);
}

template <class Game>
QCoro::Task<std::optional<Game>> GamesRepository<Game>::findDraftGame()
{
    // Reading is enough, as defaultUser stores nothing in such a transaction.
    co_return co_await m_database.store().run(Transaction::Read, findDraft<Game>);
}

template <class Game>
QCoro::Task<> GamesRepository<Game>::removeDraftGame(QString uid)
{
    co_await m_database.store().run(Transaction::Write, removeDrafts<Game>, is(&Entity::uid, uid));
}

template <class Game>
QCoro::Task<> GamesRepository<Game>::removeDraftGames()
{
    co_await m_database.store().run(Transaction::Write, removeOwnDrafts<Game>);
}

template <class Game>
QCoro::Task<PageOf<SavedGame>> GamesRepository<Game>::readPage(PageQuery query)
{
    co_return co_await m_database.store().run(Transaction::Read, tarnwick::readPage<Game>, query);
}

template <class Game>
QCoro::Task<std::optional<Game>> GamesRepository<Game>::findGame(QString uid)
{
    co_return co_await m_database.store().run(Transaction::Read, tarnwick::findGame<Game>, uid);
}

template <class Game>
QCoro::Task<> GamesRepository<Game>::removeGames(QStringList uids)
{
    co_await m_database.store().run(Transaction::Write, tarnwick::removeGames<Game>, uids);
}

template <class Game>
QCoro::Task<> GamesRepository<Game>::setGamesExcludedFromStats(QStringList uids, bool isExcluded)
{
    co_await m_database.store().run(Transaction::Write, setExcluded<Game>, uids, isExcluded);
}

// The methods are defined only in this file, and the header declares these instances extern. A
// further game type needs a line in both places.
template class GamesRepository<X01Game>;
template class GamesRepository<CricketGame>;
template class GamesRepository<AtcGame>;

} // namespace tarnwick
