// SQLite's part of the store: a connection to the file, and the statements that run on it.
#pragma once

#include "storage/bindings/row.h"

#include <QtGlobal>

#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>

struct sqlite3;
struct sqlite3_stmt;

namespace tarnwick
{

/// One run of a prepared statement. The same statement can't run again before it ends.
class Statement
{
public:
    template <class... Values>
    explicit Statement(sqlite3_stmt *prepared, const Values &...values)
        : m_prepared(prepared)
    {
        (bind(values), ...);
    }
    ~Statement();
    Q_DISABLE_COPY_MOVE(Statement)

    // The value of the next question mark. Bytes aren't copied: they must stay until the run ends.
    void bind(qint64 number);
    void bind(const std::string &text);
    void bind(std::string_view bytes);

    /// Goes to the next row. False after the last one: then all is done that the statement does.
    bool next();

    qint64 number(int column) const;
    bool isNull(int column) const;
    std::string_view bytes(int column) const; ///< they stay until the next row

private:
    sqlite3_stmt *m_prepared;
    int m_bound = 0;
};

/// What the functions in SQL read properties with.
struct PropertyReader {
    StoredRow row;
    std::optional<DamagedObjectError> damage;
};

/// Serves one thread at a time. What fails throws a StoreError with SQLite's own code and text.
///
/// In its SQL, property(data, type, place) and text(data, type, place) read a property from an
/// object's bytes; tables.h writes the calls.
class Connection
{
public:
    /// Makes the file when there is none.
    explicit Connection(const std::string &path);

    /// Prepares each text once: what changes is bound.
    template <class... Values>
    Statement statement(const std::string &sql, const Values &...values)
    {
        return Statement(prepared(sql), values...);
    }

    /// For statements without rows.
    template <class... Values>
    void run(const std::string &sql, const Values &...values)
    {
        statement(sql, values...).next();
    }

    /// For statements that run once; several can stand in one text.
    void execute(const std::string &sql);

    /// Whether a transaction has begun that is neither kept nor undone yet.
    bool isInTransaction() const;

    /// The last damage that a function met since the last call. Its value was none.
    std::optional<DamagedObjectError> takeDamage() { return std::exchange(m_reader->damage, {}); }

private:
    struct Close {
        void operator()(sqlite3 *database) const;
        void operator()(sqlite3_stmt *statement) const;
    };
    sqlite3_stmt *prepared(const std::string &sql);

    std::unique_ptr<PropertyReader> m_reader = std::make_unique<PropertyReader>();
    std::unique_ptr<sqlite3, Close> m_database;
    std::unordered_map<std::string, std::unique_ptr<sqlite3_stmt, Close>> m_statements;
};

} // namespace tarnwick
