// What a player waits for:
// - saving a visit, with no other match stored and with 20,000, and late in a long match;
// - counting 20,000 matches and reading the page of 1,000 that a list shows first, beside the same
//   from ordinary rows of SQLite.
#include "storage/store/store.h"
#include "storage/model/x01.h"

#include <QHash>
#include <QTemporaryDir>

#include <benchmark/benchmark.h>
#include <sqlite3.h>

using namespace tarnwick;

namespace
{

constexpr int storedMatches = 20000;
// page() spells this limit out in its SQL. The two have to stay equal, or requireWhole() ends the
// run.
constexpr int pageSize = 1000;
constexpr qint64 userId = 1;

/// Matches as far as a page shows them, with a column for each property.
class OrdinaryRows
{
public:
    // The tables have to exist before their indexes. The settings need no index of their own,
    // since page() finds them by id, which is the primary key.
    explicit OrdinaryRows(const QString &path)
    {
        sqlite3_open(path.toUtf8().constData(), &m_database);
        execute("PRAGMA cache_size = -16384"); // as in our store
        makeTable(game);
        for (const RelationModel &relation : game.relations)
            makeTable(*relation.target);
        execute("CREATE INDEX byDate ON X01GameModel (date);"
                "CREATE INDEX playerByGame ON X01PlayerModel (gameId);"
                "CREATE INDEX botByGame ON X01BotPlayerModel (gameId);"
                "CREATE INDEX teamByGame ON X01TeamModel (gameId)");
    }
    ~OrdinaryRows() { sqlite3_close(m_database); }

    // May hold several statements at once. An error ends the whole run, so no time is reported for
    // work that failed.
    void execute(const std::string &sql)
    {
        if (sqlite3_exec(m_database, sql.c_str(), nullptr, nullptr, nullptr) != SQLITE_OK)
            qFatal("%s: %s", sql.c_str(), sqlite3_errmsg(m_database));
    }

    // Writes the match and then its children with the ids they hold already; none are given out
    // here.
    void put(X01GameModel &match)
    {
        put(game, match);
        for (const RelationModel &relation : game.relations) {
            auto &children = memberAt<ChildList>(match, relation.offset);
            for (size_t i = 0; i < children.count(); ++i)
                put(*relation.target, children.child(i));
        }
    }

    qint64 count()
    {
        sqlite3_stmt *row = prepare("SELECT count(*)" + listed);
        sqlite3_step(row);
        const qint64 count = sqlite3_column_int64(row, 0);
        sqlite3_finalize(row);
        return count;
    }

    // Reads the matches first and then one query per relation, instead of one per match. `places`
    // tells at which index of `found` a match lies, so that each child row finds its parent.
    std::vector<X01GameModel> page()
    {
        const std::string page = listed + " ORDER BY date DESC LIMIT 1000";
        std::vector<X01GameModel> found;
        QHash<qint64, size_t> places;
        found.reserve(pageSize);
        // The id comes once more in front of all columns, so property i lies in column i + 1. The
        // query for the children puts match.id there for the same reason, and read() relies on it.
        read("SELECT id, *" + page, game, [&](qint64 id) -> Entity & {
            places.insert(id, found.size());
            return found.emplace_back();
        });
        // The children of all matches at once, for each relation.
        for (const RelationModel &relation : game.relations) {
            // A match points to its settings by an id of its own, whereas other children carry the
            // id of their match.
            const std::string end = relation.kind == RelationModel::PointsTo
                                        ? "child.id = match.settingsId"
                                        : "child.gameId = match.id";
            // The inner query repeats the order and the limit of the page, so that the children
            // belong to the same 1,000 matches. CROSS JOIN makes SQLite go through these in the
            // outer loop and look up the children of each by index.
            const std::string sql = "SELECT match.id, child.* FROM (SELECT id, settingsId" + page +
                                    ") match CROSS JOIN " + relation.target->name + " child ON " +
                                    end;
            read(sql, *relation.target, [&](qint64 id) -> Entity & {
                return memberAt<ChildList>(found[places.value(id)], relation.offset).addChild();
            });
        }
        return found;
    }

private:
    void makeTable(const EntityModel &type)
    {
        std::string columns = "id INTEGER PRIMARY KEY";
        // The first property is the id, which is the primary key above, so the loop starts at 1.
        // The quotes allow names that are keywords of SQL.
        for (size_t i = 1; i < type.properties.size(); ++i)
            columns += ", \"" + type.properties[i].name +
                       (type.properties[i].type == PropertyType::Text ? "\" TEXT" : "\" INTEGER");
        execute("CREATE TABLE " + type.name + " (" + columns + ')');
    }

    // Columns are filled by position, so the properties have to come in the order in which
    // makeTable() went through them.
    void put(const EntityModel &type, const Entity &object)
    {
        std::string marks = "?";
        for (size_t i = 1; i < type.properties.size(); ++i)
            marks += ", ?";
        sqlite3_stmt *row = prepare("INSERT INTO " + type.name + " VALUES (" + marks + ')');
        for (size_t i = 0; i < type.properties.size(); ++i) {
            const auto &[id, name, kind, isOptional, offset, isLookup, target, index] =
                type.properties[i];
            const int column = int(i) + 1;
            // A parameter without a value is NULL, and the column keeps its place. readColumn()
            // leaves out the same properties.
            if (offset == PropertyModel::noMember)
                continue;
            if (kind == PropertyType::Text || kind == PropertyType::Texts) {
                // A list becomes one text with line feeds between its entries. readColumn() splits
                // it there, so no entry may contain one.
                const QString text = kind == PropertyType::Text
                                         ? memberAt<QString>(object, offset)
                                         : memberAt<QStringList>(object, offset).join(u'\n');
                // The UTF-8 bytes are gone after this statement, so SQLite has to make its own
                // copy.
                sqlite3_bind_text(row, column, text.toUtf8().constData(), -1, SQLITE_TRANSIENT);
            } else if (kind == PropertyType::Flag) {
                sqlite3_bind_int(row, column, memberAt<bool>(object, offset));
            } else if (kind == PropertyType::Date) {
                sqlite3_bind_int64(row, column,
                                   memberAt<QDateTime>(object, offset).toMSecsSinceEpoch());
            } else {
                sqlite3_bind_int64(row, column, memberAt<qint64>(object, offset));
            }
        }
        sqlite3_step(row);
        sqlite3_finalize(row);
    }

    /// The first column has the match's id.
    void read(const std::string &sql, const EntityModel &type,
              const std::function<Entity &(qint64 id)> &place)
    {
        sqlite3_stmt *rows = prepare(sql);
        while (sqlite3_step(rows) == SQLITE_ROW) {
            // The caller decides which object takes the row: a new match, or a new child of one
            // found before. The reference is used for this row alone, so the vector behind it may
            // grow afterwards.
            Entity &object = place(sqlite3_column_int64(rows, 0));
            for (size_t i = 0; i < type.properties.size(); ++i)
                readColumn(rows, int(i) + 1, type.properties[i], object);
        }
        sqlite3_finalize(rows);
    }

    static void readColumn(sqlite3_stmt *row, int column, const PropertyModel &property,
                           Entity &object)
    {
        const auto text = [&] {
            // The text is asked for before its length, as the bytes are counted for the form last
            // converted to. NULL gives a null pointer and a length of 0, hence an empty string.
            const auto *utf8 = reinterpret_cast<const char *>(sqlite3_column_text(row, column));
            return QString::fromUtf8(utf8, sqlite3_column_bytes(row, column));
        };
        if (property.offset == PropertyModel::noMember)
            return;
        switch (property.type) {
        case PropertyType::Text:
            memberAt<QString>(object, property.offset) = text();
            break;
        case PropertyType::Texts:
            memberAt<QStringList>(object, property.offset) =
                text().split(u'\n', Qt::SkipEmptyParts);
            break;
        case PropertyType::Flag:
            memberAt<bool>(object, property.offset) = sqlite3_column_int(row, column);
            break;
        case PropertyType::Date:
            memberAt<QDateTime>(object, property.offset) =
                QDateTime::fromMSecsSinceEpoch(sqlite3_column_int64(row, column), Qt::UTC);
            break;
        // All other kinds are held as 64-bit numbers. A flag needs its case above, because its
        // member is a bool and has no room for one.
        default:
            memberAt<qint64>(object, property.offset) = sqlite3_column_int64(row, column);
        }
    }

    // The caller has to finalize the statement.
    sqlite3_stmt *prepare(const std::string &sql)
    {
        sqlite3_stmt *statement = nullptr;
        if (sqlite3_prepare_v2(m_database, sql.c_str(), -1, &statement, nullptr) != SQLITE_OK)
            qFatal("%s: %s", sql.c_str(), sqlite3_errmsg(m_database));
        return statement;
    }

    const EntityModel &game = entityModel("X01GameModel");
    // Has to choose the same matches as the condition in readPage(), or the two benchmarks would
    // answer different questions.
    const std::string listed = " FROM X01GameModel WHERE isDraft = 0 AND userId = 1";
    sqlite3 *m_database = nullptr;
};

// Fills in the nested objects as well, so that a stored match has its full weight.
X01StatsModel statistics(int set, int leg)
{
    X01StatsModel row;
    row.date = QDateTime::fromMSecsSinceEpoch(1'700'000'000'000);
    row.set = set;
    row.leg = leg;
    row.roundScore = row.oneDartScore = row.dartsPerLeg = row.checkout = MinAvgMaxModel();
    row.hitAttempts = HitAttemptsModel();
    row.scoreIntervals = ScoreIntervalsModel();
    row.checkoutIntervals = CheckoutIntervalsModel();
    return row;
}

/// Two players, with `legs` legs of 12 visits behind them.
X01GameModel match(int number, int legs)
{
    X01GameModel game;
    game.gameStatus = QStringLiteral("finished");
    // The dates are scattered over 100,000 seconds, so that the newest matches aren't simply the
    // last ones written: match 13 comes 2,947 seconds after the start, but match 1 7,919. Up to
    // 100,000 matches no two share a date, which leaves no doubt about what belongs on a page.
    game.date =
        QDateTime::fromMSecsSinceEpoch(1'700'000'000'000 + number * 7'919'000LL % 100'000'000);
    game.userId = userId;
    game.settings = GameSettingsModel();
    for (const auto &name : {QStringLiteral("Ann Archer"), QStringLiteral("Bob Bowman")}) {
        X01ParticipantModel &player = game.players.emplace_back();
        player.name = name;
        X01GameScoreModel score;
        score.remainingScore = X01ScoreModel();
        score.legsAndSetsWins = LegsAndSetsWinsModel();
        X01GameStatsModel stats;
        stats.matchStats = statistics(0, 0);
        for (int leg = 1; leg <= legs; ++leg) {
            // Every leg adds 12 entries for each player, so a match with 40 legs has 960 of them
            // and one with 3 legs has 72.
            for (int visit = 0; visit < 12; ++visit) {
                X01ScoreModel &entry = score.legsAndSetsLogs.emplace_back();
                entry.number = visit * 5;
                entry.label = QStringLiteral("T20 20 5");
                entry.set = 1;
                entry.leg = leg;
            }
            stats.legsStats.push_back(statistics(1, leg));
        }
        player.gameScore = std::move(score);
        player.gameStatistics = std::move(stats);
    }
    return game;
}

// The same matches in our store and in ordinary rows, both in one temporary directory.
struct Stores {
    explicit Stores(int matches)
        : ours(directory.filePath(QStringLiteral("ours")))
        , rows(directory.filePath(QStringLiteral("rows.db")))
    {
        // Each batch is one transaction on either side; 20,000 matches take 40. Batches are
        // written whole, so the number of matches should be a multiple of 500.
        constexpr int batch = 500;
        for (int first = 0; first < matches; first += batch) {
            rows.execute("BEGIN");
            write([&](Transaction &transaction) {
                for (int i = first; i < first + batch; ++i) {
                    X01GameModel game = match(i, 1);
                    // The store comes first: rows.put() writes the ids that the objects hold by
                    // then, and they have to be distinct there.
                    transaction.put(boxes::x01Games, game);
                    rows.put(game);
                }
            });
            rows.execute("COMMIT");
        }
    }

    // Waits until the function has run, so it may capture local variables by reference, and what
    // it wrote can be counted on afterwards.
    void write(const std::function<void(Transaction &)> &function)
    {
        ours.run(Transaction::Write, function).waitForFinished();
    }
    void read(const std::function<void(Transaction &)> &function)
    {
        ours.run(Transaction::Read, function).waitForFinished();
    }

    // Declared before the stores, so it is there when they open their files and goes only after
    // they have closed.
    QTemporaryDir directory;
    Store ours;
    OrdinaryRows rows;
};

/// Made once for each number of stored matches.
Stores &storesWith(int matches)
{
    // A benchmark function is run several times to find its number of iterations. Without this,
    // 20,000 matches would be written for each run. What saveVisit() adds stays in the store for
    // the benchmarks after it.
    static std::map<int, std::unique_ptr<Stores>> stores;
    auto &made = stores[matches];
    if (!made)
        made = std::make_unique<Stores>(matches);
    return *made;
}

void saveVisit(benchmark::State &state)
{
    Stores &stores = storesWith(int(state.range(0)));
    X01GameModel game = match(0, int(state.range(1)));
    // Saved once before the clock runs, so the loop measures saving a match that is stored
    // already.
    stores.write([&](Transaction &transaction) { transaction.put(boxes::x01Games, game); });
    for (auto _ : state) {
        auto &log = game.players.front().gameScore->scoreLog;
        log.emplace_back().number = 60;
        // The log holds up to 12 visits; the 13th empties it. So each save differs from the one
        // before, and the match doesn't grow with the number of iterations.
        if (log.size() > 12)
            log.clear();
        stores.write([&](Transaction &transaction) { transaction.put(boxes::x01Games, game); });
    }
}
// The second case differs from the first in the stored matches alone, the third in the length of
// the match alone. Real time counts because the calling thread merely waits, and the CPU time is
// that of the whole process, with all its threads.
BENCHMARK(saveVisit)
    ->ArgNames({"matches", "legs"})
    ->Args({0, 3})
    ->Args({storedMatches, 3})
    ->Args({0, 40})
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime()
    ->UseRealTime();

void readMatch(benchmark::State &state)
{
    Stores &stores = storesWith(0);
    X01GameModel game = match(0, int(state.range(0)));
    // The put comes before the reads, which look the match up by game.id.
    stores.write([&](Transaction &transaction) { transaction.put(boxes::x01Games, game); });
    for (auto _ : state) {
        stores.read([&](Transaction &transaction) {
            benchmark::DoNotOptimize(transaction.get(boxes::x01Games, game.id, WholeGraph));
        });
    }
}
BENCHMARK(readMatch)->ArgName("legs")->Arg(40)->Unit(benchmark::kMillisecond)->UseRealTime();

// Keeps a fast but incomplete answer from passing as a result. There may be more matches than were
// stored at first, since saveVisit() adds its own to the same store; their date is the earliest,
// so they don't get onto the page. The last match stands for the others: its players and settings
// have to be there.
void requireWhole(qint64 count, const std::vector<X01GameModel> &page)
{
    if (count < storedMatches || page.size() != pageSize || page.back().players.size() != 2 ||
        !page.back().settings)
        qFatal("the page isn't whole");
}

void readPage(benchmark::State &state)
{
    Stores &stores = storesWith(storedMatches);
    const Condition isListed =
        is(&X01GameModel::userId, userId) && is(&X01GameModel::isDraft, false);
    for (auto _ : state) {
        stores.read([&](Transaction &transaction) {
            requireWhole(transaction.count(boxes::x01Games, isListed),
                         transaction.find(boxes::x01Games,
                                          {.where = isListed,
                                           .orderBy = {descending(&X01GameModel::date)},
                                           .limit = pageSize},
                                          1));
        });
    }
}
BENCHMARK(readPage)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

// The same count and page as in readPage(), with the same check inside the measured time, so that
// the two figures can be compared.
void readPageOfOrdinaryRows(benchmark::State &state)
{
    Stores &stores = storesWith(storedMatches);
    for (auto _ : state)
        requireWhole(stores.rows.count(), stores.rows.page());
}
BENCHMARK(readPageOfOrdinaryRows)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime()
    ->UseRealTime();

} // namespace

BENCHMARK_MAIN();
