/*
 * Wraps SQLite for the store: opens and sets up the file, keeps prepared statements by their text
 * and turns result codes into exceptions. Connection::statement() binds values to a kept statement
 * and hands it out as a Statement, whose next() steps through the rows and whose destructor resets
 * it for the next run. The constructor also registers the SQL functions property() and text(),
 * which decode an object's bytes with the connection's PropertyReader. Damage they meet is left
 * there for takeDamage() and doesn't end the query.
 */
#include "storage/store/connection.h"

#include "storage/model/model.h"

#include <QDeadlineTimer>
#include <QFile>
#include <QThread>

#include <sqlite3.h>

namespace tarnwick
{

namespace
{

constexpr int patience = 10'000; // milliseconds, for others who write to the file

void require(int result, sqlite3 *database)
{
    if (result == SQLITE_OK || result == SQLITE_ROW || result == SQLITE_DONE)
        return;
    // Code and message belong to the connection's latest call, so they are read before anything
    // else runs on it.
    const int code = sqlite3_extended_errcode(database);
    const std::string what =
        std::string(sqlite3_errmsg(database)) + " (SQLite's error " + std::to_string(code) + ')';
    // The low byte of an extended code is the primary one: 779, a corrupt index, is 3 * 256 + 11,
    // and 11 is SQLITE_CORRUPT.
    const int kind = code & 0xff;
    if (kind == SQLITE_CORRUPT || kind == SQLITE_NOTADB)
        throw DamagedFileError(what);
    throw StoreError(what);
}

void require(int result, sqlite3_stmt *statement)
{
    require(result, sqlite3_db_handle(statement));
}

/// SQLite gives no address for no bytes.
std::string_view viewOf(const void *bytes, int size)
{
    return bytes ? std::string_view(static_cast<const char *>(bytes), size_t(size)) : "";
}

// The functions in SQL. No exception may pass through SQLite's own code.

template <class Give>
void readProperty(sqlite3_context *context, sqlite3_value **arguments, Give give)
{
    // The arguments are the object's bytes, the index of its type and the index of the property.
    // An index out of range throws in at() and becomes an SQL error below.
    auto &reader = *static_cast<PropertyReader *>(sqlite3_user_data(context));
    try {
        const EntityModel &entity = entityModels().at(size_t(sqlite3_value_int(arguments[1])));
        const auto place = size_t(sqlite3_value_int(arguments[2]));
        const void *bytes = sqlite3_value_blob(arguments[0]);
        reader.row.load(entity, viewOf(bytes, sqlite3_value_bytes(arguments[0])));
        give(reader.row, entity.properties.at(place));
    } catch (const DamagedObjectError &error) {
        // No result is set, which SQL sees as NULL, so the query goes on with other rows. The
        // catch below makes the whole statement fail instead.
        reader.damage = error;
    } catch (const std::exception &error) {
        sqlite3_result_error(context, error.what(), -1);
    }
}

void giveText(sqlite3_context *context, const QString &text)
{
    const QByteArray utf8 = text.toUtf8();
    // SQLite has to copy the text, as `utf8` is gone when this returns.
    sqlite3_result_text(context, utf8.constData(), int(utf8.size()), SQLITE_TRANSIENT);
}

// Gives text folded, so what it is compared with must be folded too. A missing value counts as
// empty text or 0 and not as NULL, which would make comparisons neither true nor false.
void property(sqlite3_context *context, int, sqlite3_value **arguments)
{
    readProperty(context, arguments, [=](const StoredRow &row, const PropertyModel &model) {
        if (model.type == PropertyType::Text)
            giveText(context, row.text(model).value_or(QString()).toCaseFolded());
        else
            sqlite3_result_int64(context, row.number(model).value_or(0));
    });
}

void text(sqlite3_context *context, int, sqlite3_value **arguments)
{
    readProperty(context, arguments, [=](const StoredRow &row, const PropertyModel &model) {
        giveText(context, row.text(model).value_or(QString()));
    });
}

} // namespace

// Statements

Statement::~Statement()
{
    // Ends the run, so the kept statement can be bound again. The result is ignored: it repeats an
    // error that next() has already thrown.
    sqlite3_reset(m_prepared);
}

void Statement::bind(qint64 number)
{
    // Question marks are numbered from 1, hence the increment first; columns are numbered from 0.
    require(sqlite3_bind_int64(m_prepared, ++m_bound, number), m_prepared);
}

void Statement::bind(const std::string &text)
{
    // Text is copied, so a temporary string may be passed, unlike bytes.
    require(
        sqlite3_bind_text(m_prepared, ++m_bound, text.data(), int(text.size()), SQLITE_TRANSIENT),
        m_prepared);
}

void Statement::bind(std::string_view bytes)
{
    require(
        sqlite3_bind_blob(m_prepared, ++m_bound, bytes.data(), int(bytes.size()), SQLITE_STATIC),
        m_prepared);
}

bool Statement::next()
{
    // The first step starts the statement. One that gives no rows does all its work in this call,
    // which is why run() calls next() once.
    const int result = sqlite3_step(m_prepared);
    require(result, m_prepared);
    return result == SQLITE_ROW;
}

qint64 Statement::number(int column) const
{
    return sqlite3_column_int64(m_prepared, column);
}

bool Statement::isNull(int column) const
{
    return sqlite3_column_type(m_prepared, column) == SQLITE_NULL;
}

std::string_view Statement::bytes(int column) const
{
    const void *bytes = sqlite3_column_blob(m_prepared, column); // before their number is asked for
    return viewOf(bytes, sqlite3_column_bytes(m_prepared, column));
}

// Connections

void Connection::Close::operator()(sqlite3 *database) const
{
    // SQLite refuses to close while statements exist. Members are destroyed in reverse order, so
    // the statements go first, then the database, then the reader that its functions point to; the
    // order of declaration must stay.
    sqlite3_close(database);
}

void Connection::Close::operator()(sqlite3_stmt *statement) const
{
    sqlite3_finalize(statement);
}

Connection::Connection(const std::string &path)
{
    // SQLite would let everybody read the file. Its log and index take the file's permissions.
    QFile(QString::fromStdString(path))
        .open(QIODevice::WriteOnly | QIODevice::NewOnly, QFile::ReadOwner | QFile::WriteOwner);

    sqlite3 *database = nullptr;
    // Without SQLITE_OPEN_CREATE the file must exist by now; an empty one counts as an empty
    // database. NOMUTEX leaves it to the callers to use the connection from one thread at a time.
    const int result = sqlite3_open_v2(path.c_str(), &database,
                                       SQLITE_OPEN_READWRITE | SQLITE_OPEN_NOMUTEX, nullptr);
    // Owned before the check, because SQLite usually gives a handle even when opening fails, and
    // that has to be closed too.
    m_database.reset(database);
    require(result, database);
    sqlite3_busy_timeout(database, patience);

    // The log stays, empty, when the store is closed: on a full disk no new one could be made.
    int keepsLog = 1;
    sqlite3_file_control(database, nullptr, SQLITE_FCNTL_PERSIST_WAL, &keepsLog);
    // The limit of the log is in bytes, 16 MiB. A negative cache size counts KiB, so this is 16
    // MiB as well. The page count gives 4 GiB with pages of 4096 bytes.
    execute("PRAGMA journal_size_limit = 16777216;"
            "PRAGMA cell_size_check = ON;"
            "PRAGMA cache_size = -16384;" // KiB
            "PRAGMA mmap_size = 0;"       // damage in a mapped file could end the program
            "PRAGMA synchronous = FULL;"
            "PRAGMA max_page_count = 1048576"); // 4 GiB

    // This doesn't wait by itself while another process makes the file.
    const QDeadlineTimer deadline(patience);
    const char *useLog = "PRAGMA journal_mode = WAL";
    // Tries every 5 ms while the file is busy, for at most 10 seconds; any other result ends the
    // loop. The call after it repeats the statement so that a lasting failure throws.
    while (sqlite3_exec(database, useLog, nullptr, nullptr, nullptr) == SQLITE_BUSY &&
           !deadline.hasExpired())
        QThread::msleep(5);
    execute(useLog);

    const auto add = [&](const char *name, auto function) {
        constexpr int flags = SQLITE_UTF8 | SQLITE_DETERMINISTIC | SQLITE_DIRECTONLY;
        require(sqlite3_create_function(database, name, 3, flags, m_reader.get(), function, nullptr,
                                        nullptr),
                database);
    };
    add("property", property);
    add("text", text);
}

void Connection::execute(const std::string &sql)
{
    require(sqlite3_exec(m_database.get(), sql.c_str(), nullptr, nullptr, nullptr),
            m_database.get());
}

bool Connection::isInTransaction() const
{
    // Asks SQLite instead of keeping a flag, because some errors make it roll back by itself.
    return !sqlite3_get_autocommit(m_database.get());
}

sqlite3_stmt *Connection::prepared(const std::string &sql)
{
    // A failed preparation leaves an empty entry, so the next call with this text tries again. The
    // map keeps ownership of what is returned.
    auto &statement = m_statements[sql];
    if (!statement) {
        sqlite3_stmt *made = nullptr;
        const int result = sqlite3_prepare_v3(m_database.get(), sql.data(), int(sql.size()),
                                              SQLITE_PREPARE_PERSISTENT, &made, nullptr);
        statement.reset(made);
        require(result, m_database.get());
    }
    return statement.get();
}

} // namespace tarnwick
