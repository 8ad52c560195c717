/*
 * Builds SQL from the entity models: to create and update the tables, to read a property and to
 * write a row. openTables() compares the names in the file with the declared ones and changes the
 * file only where they differ, within one transaction. A lookup's column repeats a value from the
 * object's bytes, so filling a new column, inserting and updating use the same expression from
 * valueIn().
 */
#include "storage/store/tables.h"

#include "storage/model/model.h"

#include <set>

namespace tarnwick
{

namespace
{

constexpr qint64 format = 1;

// Writes the call of an SQL function that takes bytes, the entity's number from 0 and the
// property's index. The first property of the entity with id 3 gives `property(data, 2, 0)`. The
// index comes from the address, so `property` must be the element in entity.properties and not a
// copy.
std::string call(const char *function, const char *bytes, const EntityModel &entity,
                 const PropertyModel &property)
{
    return std::string(function) + '(' + bytes + ", " + std::to_string(entity.id - 1) + ", " +
           std::to_string(&property - entity.properties.data()) + ')';
}

/// A lookup's value, which its column repeats.
std::string valueIn(const char *bytes, const EntityModel &entity, const PropertyModel &property)
{
    return call("property", bytes, entity, property);
}

std::string columnOf(const PropertyModel &property)
{
    return property.name + (property.type == PropertyType::Text ? " TEXT" : " INTEGER");
}

std::string indexOf(const EntityModel &entity, const PropertyModel &property)
{
    return entity.name + '_' + property.name;
}

/// The names of all tables and indexes.
std::set<std::string> declaredNames()
{
    std::set<std::string> names{"links", "linksByTarget", "store"};
    for (const EntityModel &entity : entityModels()) {
        names.insert(entity.name);
        for (const PropertyModel &property : entity.properties) {
            if (property.isLookup)
                names.insert(indexOf(entity, property));
        }
    }
    return names;
}

std::set<std::string> storedNames(Connection &connection)
{
    std::set<std::string> names;
    // SQLite keeps names with this beginning for itself. Its own tables and indexes would
    // otherwise make the comparison with declaredNames() fail.
    Statement rows =
        connection.statement("SELECT name FROM sqlite_schema WHERE name NOT LIKE 'sqlite_%'");
    while (rows.next())
        names.emplace(rows.bytes(0));
    return names;
}

// Gives a new table the columns of its lookups but no indexes: updateTable() adds these, as it
// doesn't find them among the stored names.
void makeTable(Connection &connection, const EntityModel &entity)
{
    std::string columns = "id INTEGER PRIMARY KEY, ";
    for (const PropertyModel &property : entity.properties) {
        if (property.isLookup)
            columns += columnOf(property) + ", ";
    }
    connection.execute("CREATE TABLE " + entity.name + " (" + columns + "data BLOB)");
}

void updateTable(Connection &connection, const EntityModel &entity,
                 const std::set<std::string> &stored)
{
    const bool isNew = !stored.contains(entity.name);
    if (isNew)
        makeTable(connection, entity);
    for (const PropertyModel &property : entity.properties) {
        const std::string index = indexOf(entity, property);
        // The index stands for its column too. A lookup that has one and another property that has
        // none are as they should be.
        if (property.isLookup == stored.contains(index))
            continue;
        const std::string alter = "ALTER TABLE " + entity.name;
        if (!property.isLookup) {
            // Nobody would fill it from now on.
            connection.execute("DROP INDEX " + index + ';' + alter + " DROP " + property.name);
            continue;
        }
        // A new table has the column from makeTable(). An old one gets it here, filled from the
        // bytes of the rows that are there, before the index is built over it.
        if (!isNew) {
            connection.execute(alter + " ADD " + columnOf(property) + "; UPDATE " + entity.name +
                               " SET " + property.name + " = " + valueIn("data", entity, property));
        }
        connection.execute("CREATE INDEX " + index + " ON " + entity.name + '(' + property.name +
                           ')');
    }
}

} // namespace

void openTables(Connection &connection)
{
    std::set<std::string> stored = storedNames(connection);
    if (stored.contains("store")) {
        Statement row = connection.statement("SELECT format FROM store");
        // A store table without its row is refused as well.
        if (!row.next() || row.number(0) != format)
            throw StoreError("it was written by a later version");
    }
    // The sets must be equal, not just cover what is declared: an index whose property is no
    // longer a lookup has to be dropped too.
    if (stored == declaredNames())
        return;

    // Takes the write lock before the names are read again, so nobody can change them between that
    // look and the COMMIT. When a step throws, the COMMIT isn't reached and nothing of the update
    // is kept.
    connection.execute("BEGIN IMMEDIATE");
    stored = storedNames(connection); // another process may have been faster
    if (!stored.contains("store")) {
        connection.execute(
            "CREATE TABLE store (format INTEGER, lastId INTEGER);"
            "CREATE TABLE links (relation INTEGER, source INTEGER, target INTEGER,"
            "                    PRIMARY KEY (relation, source, target)) WITHOUT ROWID;"
            "CREATE INDEX linksByTarget ON links (relation, target, source)");
        // Counting starts from 0, so the first object gets 1 and 0 stays free to mean no object.
        connection.run("INSERT INTO store VALUES (?, 0)", format);
    }
    for (const EntityModel &entity : entityModels())
        updateTable(connection, entity, stored);
    connection.execute("COMMIT");
}

std::string valueOf(const EntityModel &entity, const PropertyModel &property)
{
    // A column is preferred where there is one, because SQLite can search its index instead of
    // taking the value out of each row's bytes.
    const bool hasColumn = property.isLookup || property.id == 1; // the id itself
    return hasColumn ? property.name : valueIn("data", entity, property);
}

std::string exactText(const EntityModel &entity, const PropertyModel &property)
{
    return call("text", "data", entity, property);
}

// The parameters are numbered so that the bytes are bound once and serve both `data` and the
// lookups. With a lookup `date` the columns are `id, data, date` and the values `?1, ?2,
// property(?2, …)`.
std::string insertionInto(const EntityModel &entity)
{
    std::string columns = "id, data";
    std::string values = "?1, ?2";
    for (const PropertyModel &property : entity.properties) {
        if (property.isLookup) {
            columns += ", " + property.name;
            values += ", " + valueIn("?2", entity, property);
        }
    }
    return "INSERT INTO " + entity.name + " (" + columns + ") VALUES (" + values + ')';
}

// Takes its parameters in the same order as insertionInto(). The lookups are set along with the
// bytes, so that the columns and indexes can't fall behind them.
std::string updateOf(const EntityModel &entity)
{
    std::string changes = "data = ?2";
    for (const PropertyModel &property : entity.properties) {
        if (property.isLookup)
            changes += ", " + property.name + " = " + valueIn("?2", entity, property);
    }
    return "UPDATE " + entity.name + " SET " + changes + " WHERE id = ?1";
}

} // namespace tarnwick
