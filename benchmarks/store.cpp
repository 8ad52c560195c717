// The store against SQLite with the same objects, and against itself when empty:
// - saving a visit late in a long match, with no other match stored and with 20,000;
// - reading the page of 1,000 matches that a list shows first, out of 20,000.
#include "storage/store/store.h"
#include "storage/bindings/row.h"
#include "storage/model/x01.h"

#include <QHash>
#include <QTemporaryDir>

#include <benchmark/benchmark.h>
#include <sqlite3.h>

#include <unordered_map>

using namespace tarnwick;

namespace
{

constexpr int storedMatches = 20000;
constexpr int pageSize = 1000;
constexpr qint64 userId = 1;

/// The same bytes in a table for each type, with an index on what a page is sorted and joined by.
class SqliteStore
{
public:
    explicit SqliteStore(const QString &path)
    {
        sqlite3_open(path.toUtf8().constData(), &m_database);
        // Every commit reaches the disk, as in our store.
        execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;");
        for (const EntityModel &entity : entityModels()) {
            const std::string &name = entity.name;
            execute("CREATE TABLE " + name +
                    " (id INTEGER PRIMARY KEY, owner INTEGER, date INTEGER, bytes BLOB);"
                    "CREATE INDEX " +
                    name + "_owner ON " + name +
                    " (owner);"
                    "CREATE INDEX " +
                    name + "_date ON " + name + " (date)");
        }
    }
    ~SqliteStore()
    {
        for (const auto &[sql, statement] : m_statements)
            sqlite3_finalize(statement);
        sqlite3_close(m_database);
    }

    void execute(const std::string &sql)
    {
        if (sqlite3_exec(m_database, sql.c_str(), nullptr, nullptr, nullptr) != SQLITE_OK)
            qFatal("%s: %s", sql.c_str(), sqlite3_errmsg(m_database));
    }

    void put(X01GameModel &game) { put(entityModel("X01GameModel"), game, 0, game.date); }

    std::vector<X01GameModel> page()
    {
        const std::string games = " FROM X01GameModel ORDER BY date DESC LIMIT 1000";
        const EntityModel &entity = entityModel("X01GameModel");
        std::vector<X01GameModel> found;
        QHash<qint64, size_t> places;
        found.reserve(pageSize);
        forEachRow("SELECT id, bytes" + games, entity, [&](qint64 id) -> Entity & {
            places.insert(id, found.size());
            return found.emplace_back();
        });
        // The children of all games at once, for each relation.
        for (const RelationModel &relation : entity.relations) {
            const std::string sql = "SELECT game.id, child.bytes FROM (SELECT id" + games +
                                    ") game CROSS JOIN " + relation.target->name +
                                    " child ON child.owner = game.id";
            forEachRow(sql, *relation.target, [&](qint64 gameId) -> Entity & {
                Entity &game = found[places.value(gameId)];
                return memberAt<ChildList>(game, relation.offset).addChild();
            });
        }
        return found;
    }

private:
    void put(const EntityModel &entity, Entity &object, qint64 owner, const QDateTime &date)
    {
        sqlite3_stmt *row =
            prepared("INSERT OR REPLACE INTO " + entity.name + " VALUES (?, ?, ?, ?)");
        const std::string_view bytes = m_writer.write(entity, object);
        sqlite3_bind_int64(row, 1, object.id);
        sqlite3_bind_int64(row, 2, owner);
        sqlite3_bind_int64(row, 3, date.isValid() ? date.toMSecsSinceEpoch() : 0);
        sqlite3_bind_blob(row, 4, bytes.data(), int(bytes.size()), SQLITE_STATIC);
        sqlite3_step(row);
        sqlite3_reset(row);
        for (const RelationModel &relation : entity.relations) {
            auto &children = memberAt<ChildList>(object, relation.offset);
            for (size_t i = 0; i < children.count(); ++i)
                put(*relation.target, children.child(i), object.id, {});
        }
    }

    void forEachRow(const std::string &sql, const EntityModel &entity,
                    const std::function<Entity &(qint64 id)> &place)
    {
        sqlite3_stmt *rows = prepared(sql);
        while (sqlite3_step(rows) == SQLITE_ROW) {
            m_row.load(entity, {static_cast<const char *>(sqlite3_column_blob(rows, 1)),
                                size_t(sqlite3_column_bytes(rows, 1))});
            m_row.read(place(sqlite3_column_int64(rows, 0)));
        }
        sqlite3_reset(rows);
    }

    sqlite3_stmt *prepared(const std::string &sql)
    {
        sqlite3_stmt *&statement = m_statements[sql];
        if (!statement && sqlite3_prepare_v2(m_database, sql.c_str(), -1, &statement, nullptr))
            qFatal("%s: %s", sql.c_str(), sqlite3_errmsg(m_database));
        return statement;
    }

    sqlite3 *m_database = nullptr;
    std::unordered_map<std::string, sqlite3_stmt *> m_statements;
    RowWriter m_writer;
    StoredRow m_row;
};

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

struct Stores {
    explicit Stores(int matches)
        : ours(directory.filePath(QStringLiteral("ours")))
        , sqlite(directory.filePath(QStringLiteral("sqlite")))
    {
        constexpr int batch = 500;
        for (int first = 0; first < matches; first += batch) {
            sqlite.execute("BEGIN");
            write([&](Transaction &transaction) {
                for (int i = first; i < first + batch; ++i) {
                    X01GameModel game = match(i, 1);
                    transaction.put(boxes::x01Games, game);
                    sqlite.put(game);
                }
            });
            sqlite.execute("COMMIT");
        }
        sqlite.execute("ANALYZE");
    }

    void write(const std::function<void(Transaction &)> &function)
    {
        ours.run(Transaction::Write, function).waitForFinished();
    }
    void read(const std::function<void(Transaction &)> &function)
    {
        ours.run(Transaction::Read, function).waitForFinished();
    }

    QTemporaryDir directory;
    Store ours;
    SqliteStore sqlite;
};

/// Made once for each number of stored matches.
Stores &storesWith(int matches)
{
    static std::map<int, std::unique_ptr<Stores>> stores;
    auto &made = stores[matches];
    if (!made)
        made = std::make_unique<Stores>(matches);
    return *made;
}

void addVisit(X01GameModel &game)
{
    auto &log = game.players.front().gameScore->scoreLog;
    log.emplace_back().number = 60;
    if (log.size() > 12)
        log.clear();
}

void saveVisit(benchmark::State &state)
{
    Stores &stores = storesWith(int(state.range(0)));
    X01GameModel game = match(0, 40);
    stores.write([&](Transaction &transaction) { transaction.put(boxes::x01Games, game); });
    for (auto _ : state) {
        addVisit(game);
        stores.write([&](Transaction &transaction) { transaction.put(boxes::x01Games, game); });
    }
}
BENCHMARK(saveVisit)
    ->Arg(0)
    ->Arg(storedMatches)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime()
    ->UseRealTime();

void saveVisitSqlite(benchmark::State &state)
{
    Stores &stores = storesWith(int(state.range(0)));
    X01GameModel game = match(0, 40);
    // Our store gives the ids that a new match needs.
    stores.write([&](Transaction &transaction) { transaction.put(boxes::x01Games, game); });
    qint64 nextId = qint64(1) << 40;
    for (auto _ : state) {
        addVisit(game);
        for (X01ScoreModel &visit : game.players.front().gameScore->scoreLog)
            visit.id = visit.id ? visit.id : ++nextId;
        stores.sqlite.execute("BEGIN");
        stores.sqlite.put(game);
        stores.sqlite.execute("COMMIT");
    }
}
BENCHMARK(saveVisitSqlite)
    ->Arg(0)
    ->Arg(storedMatches)
    ->Unit(benchmark::kMillisecond)
    ->MeasureProcessCPUTime()
    ->UseRealTime();

void readPage(benchmark::State &state)
{
    Stores &stores = storesWith(storedMatches);
    for (auto _ : state) {
        stores.read([](Transaction &transaction) {
            const auto page = transaction.find(
                boxes::x01Games,
                {.where = is(&X01GameModel::isDraft, false) && is(&X01GameModel::userId, userId),
                 .orderBy = {descending(&X01GameModel::date)},
                 .limit = pageSize},
                1);
            if (page.size() != pageSize || page.back().players.size() != 2)
                qFatal("the page isn't whole");
        });
    }
}
BENCHMARK(readPage)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

void readPageSqlite(benchmark::State &state)
{
    Stores &stores = storesWith(storedMatches);
    for (auto _ : state) {
        const auto page = stores.sqlite.page();
        if (page.size() != pageSize || page.back().players.size() != 2)
            qFatal("the page isn't whole");
    }
}
BENCHMARK(readPageSqlite)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

} // namespace

BENCHMARK_MAIN();
