/*
 * Answers who has figures, and which, in two ways. For X01 and Cricket each request runs one of
 * the free functions below in a store transaction, which selects stored rows through conditions in
 * SQL. Around the Clock reads its matches and participants in one go, keeps the result in a future
 * that its calls share, and answers from memory. Both ways pass their owners through pageOf() for
 * a page. Removing deletes rows for the first two games, while for Around the Clock it adds uids
 * to a set that readPage() leaves out.
 */
#include "storage/statistics_repository.h"

#include "storage/current_user.h"
#include "storage/mapping/matches.h"

#include <QCoroFuture>

#include <algorithm>

namespace tarnwick
{

namespace
{

// The flag for exclusion is a member of the settings that a match owns, so owns() makes a subquery
// of it, while draft and user are compared on the match itself.
template <class Game>
Condition isCounted(const User &user)
{
    using Model = typename StoredMatch<Game>::Model;
    const Condition isIncluded = is(&GameSettingsModel::isExcludedFromStats, false);
    return is(&Model::isDraft, false) && is(&Model::userId, user.id) &&
           owns(&Model::settings, isIncluded);
}

// The total is taken after the search but before the cut: with 25 owners found, an offset of 20
// and a limit of 10 give 5 rows and a total of 25.
PageOf<StatisticsOwner> pageOf(QList<StatisticsOwner> owners, const PageQuery &query)
{
    const auto caseSensitivity = query.caseSensitive ? Qt::CaseSensitive : Qt::CaseInsensitive;
    owners.removeIf([&](const StatisticsOwner &owner) {
        return !owner.name.contains(query.searchText, caseSensitivity);
    });
    // Sorting ignores letter case even when the search doesn't. Names that are equal then keep the
    // order they came in, in both directions, because descending swaps the comparison instead of
    // reversing the list.
    std::ranges::stable_sort(owners, [&](const StatisticsOwner &a, const StatisticsOwner &b) {
        const int order = a.name.compare(b.name, Qt::CaseInsensitive);
        return query.descending ? order > 0 : order < 0;
    });
    return {.rows = owners.mid(query.offset, query.limit), .total = owners.size()};
}

// Rows of X01 and Cricket

template <class Game>
using RowOf = decltype(toStatisticsRow({}, Game()));

// A row has to pass by its own flag and also through the match whose uid it names. A row whose
// match is no longer stored is left out too, as the subquery doesn't find it.
template <class Game>
Condition isCountedRow(const User &user)
{
    using Row = RowOf<Game>;
    return is(&Row::userId, user.id) && is(&Row::isExcludedFromStats, false) &&
           isUidOfOne(&Row::gameUid, StoredMatch<Game>::games, isCounted<Game>(user));
}

template <class Game>
QList<StatisticsOwner> findOwners(Transaction &transaction, StatisticsKind kind)
{
    using Row = RowOf<Game>;
    // An owner has a row for each match, so only the first counted one is taken, and its name and
    // colour are shown. The condition has to stand inside isFirstWith(): applied outside, it would
    // drop an owner whose very first row is excluded.
    const Condition isOwner =
        isFirstWith(&Row::participantUid, isCountedRow<Game>(defaultUser(transaction)));
    QList<StatisticsOwner> owners;
    for (const Row &row : transaction.find(StoredMatch<Game>::statistics[kind], {.where = isOwner}))
        owners.append({row.participantUid, row.name, quint32(row.color)});
    return owners;
}

template <class Game>
void removeRows(Transaction &transaction, StatisticsKind kind, const QStringList &uids)
{
    const auto rows = StoredMatch<Game>::statistics[kind];
    // An empty list of uids matches no row, so nothing is removed then. Rows that don't count,
    // such as those of another user, stay.
    const Condition isTheirs = isOneOf(&RowOf<Game>::participantUid, uids);
    for (const qint64 id : transaction.findIds(
             rows, {.where = isTheirs && isCountedRow<Game>(defaultUser(transaction))}))
        transaction.remove(rows, id);
}

template <class Game>
auto findFigures(Transaction &transaction, StatisticsKind kind, const QStringList &uids,
                 int startScore)
{
    using Row = RowOf<Game>;
    const Condition isTheirs = isOneOf(&Row::participantUid, uids);
    // Stays empty for Cricket, where it adds nothing to the query and startScore has no effect.
    // The branch is chosen at compile time, so that the other row type needs no gamePoints.
    Condition isOfStartScore;
    if constexpr (std::is_same_v<Game, X01Game>)
        isOfStartScore = is(&Row::gamePoints, startScore);
    const Query query{.where = isTheirs && isOfStartScore &&
                               isCountedRow<Game>(defaultUser(transaction)),
                      .orderBy = {ascending(&Row::date)}};
    Figures<typename StatisticsRepository<Game>::Statistics> figures;
    // Rows arrive by date, which keeps the list of each day in the order of play. Three matches,
    // two of them on one day, make two days with lists of 2 and 1. A uid without rows gets no
    // entry.
    transaction.forEach(StoredMatch<Game>::statistics[kind], query, WholeGraph,
                        [&](const Row &row) {
                            figures[row.participantUid][row.date.date()].append(toRecord(row));
                        });
    return figures;
}

// Matches of Around the Clock

using AtcRepository = StatisticsRepository<AtcGame>;

// Expects the matches in ascending order of date, since the position in the list serves as the
// sort key below.
AtcRepository::Counted countParticipants(Transaction &transaction, Box<AtcParticipantModel> box,
                                         const std::vector<AtcGameModel> &games)
{
    using Row = AtcParticipantModel;
    // Leads from a match's id to its index in `games`: the size before each insertion is 0, then
    // 1, then 2.
    QHash<qint64, size_t> places;
    for (const AtcGameModel &game : games)
        places.insert(game.id, places.size());

    struct Entry {
        size_t place;
        StatisticsOwner owner;
        AtcStatistics figures;
    };
    std::vector<Entry> entries;
    // A member that the callback or matchStatisticsOf() comes to need must be added here, or it
    // would silently keep its first value.
    const Query query{.members = {offsetOf(&Entity::uid), offsetOf(&Row::name),
                                  offsetOf(&Row::color), offsetOf(&Row::gameId),
                                  offsetOf(&Row::gameStatistics)}};
    transaction.forEach(box, query, RowOnly, [&](const Row &row) {
        // Not there: a draft, what is excluded, or the member of a team, who has no match.
        const auto place = places.constFind(row.gameId);
        if (place != places.constEnd())
            entries.push_back(
                {*place, {row.uid, row.name, quint32(row.color)}, matchStatisticsOf(row)});
    });
    // Participants are read in the order they were stored. This puts them in the order of their
    // matches, on which the lists by day and the choice of name below depend.
    std::ranges::stable_sort(entries, {}, &Entry::place);

    AtcRepository::Counted counted;
    for (Entry &entry : entries) {
        const AtcGameModel &game = games[entry.place];
        const QDate day = game.date.date();
        entry.figures.matchesWon = game.winnerParticipantId == entry.owner.uid;
        entry.figures.date = day.startOfDay();
        // Has to come before the line that appends, because operator[] creates the key. The name
        // and colour are those of the owner's earliest match.
        if (!counted.figures.contains(entry.owner.uid))
            counted.owners.append(entry.owner);
        counted.figures[entry.owner.uid][day].append(entry.figures);
    }
    return counted;
}

// The two places must follow StatisticsKind, players at 0 and teams at 1, because callers use the
// kind as the index.
std::array<AtcRepository::Counted, 2> countMatches(Transaction &transaction)
{
    using Stored = StoredMatch<AtcGame>;
    const auto games =
        transaction.find(Stored::games, {.where = isCounted<AtcGame>(defaultUser(transaction)),
                                         .orderBy = {ascending(&AtcGameModel::date)}});
    return {countParticipants(transaction, Stored::players, games),
            countParticipants(transaction, Stored::teams, games)};
}

} // namespace

// The parameters are taken by value because the coroutine is suspended while the store works, and
// a reference could outlive what it refers to.
template <class Game>
QCoro::Task<PageOf<StatisticsOwner>> StatisticsRepository<Game>::readPage(StatisticsKind kind,
                                                                          PageQuery query)
{
    const auto owners = co_await m_database.store().run(Transaction::Read, findOwners<Game>, kind);
    co_return pageOf(owners, query);
}

template <class Game>
QCoro::Task<> StatisticsRepository<Game>::remove(StatisticsKind kind, QStringList uids)
{
    co_await m_database.store().run(Transaction::Write, removeRows<Game>, kind, uids);
}

template <class Game>
auto StatisticsRepository<Game>::readFigures(StatisticsKind kind, QStringList uids, int startScore)
    -> QCoro::Task<Figures<Statistics>>
{
    co_return co_await m_database.store().run(Transaction::Read, findFigures<Game>, kind, uids,
                                              startScore);
}

// The templates' bodies are visible in this file alone, so other units link against these two
// instantiations.
template class StatisticsRepository<X01Game>;
template class StatisticsRepository<CricketGame>;

/// Everybody waits for the same reading. One that has failed is tried again.
auto AtcRepository::count() -> QFuture<CountedKinds>
{
    // A future made by default isn't valid, which marks the first call, and an exception in the
    // run leaves it canceled. One that is still running is handed out as it is, so no second
    // reading starts.
    if (!m_counted.isValid() || m_counted.isCanceled())
        m_counted = m_database.store().run(Transaction::Read, countMatches);
    return m_counted;
}

QCoro::Task<PageOf<StatisticsOwner>> AtcRepository::readPage(StatisticsKind kind, PageQuery query)
{
    const CountedKinds counted = co_await count();
    QList<StatisticsOwner> owners = counted[kind].owners;
    // Checked after the wait, so a removal made while the matches are being read still takes
    // effect, and before pageOf(), so that total and offset leave out the hidden.
    owners.removeIf([&](const StatisticsOwner &owner) { return m_hidden.contains(owner.uid); });
    co_return pageOf(owners, query);
}

QCoro::Task<> AtcRepository::remove(StatisticsKind, QStringList uids)
{
    // The kind isn't needed, as a uid is hidden from both lists. The set lives as long as this
    // repository.
    m_hidden.unite({uids.begin(), uids.end()});
    co_return;
}

QCoro::Task<Figures<AtcStatistics>> AtcRepository::readFigures(StatisticsKind kind,
                                                               QStringList uids, int)
{
    const CountedKinds counted = co_await count();
    Figures<AtcStatistics> figures;
    // Each uid asked for gets an entry, with an empty map when it has no matches.
    for (const QString &uid : uids)
        figures.insert(uid, counted[kind].figures.value(uid));
    co_return figures;
}

} // namespace tarnwick
