/*
 * Reads and changes one LMDB table within a transaction that the caller owns. Keys and values pass
 * as views, without a copy, through toValue() and toView(). A key that isn't there is an ordinary
 * result; other failures become a StoreError through requireSuccess().
 */
#include "storage/store/table.h"

#include <memory>

namespace tarnwick
{

namespace
{

MDB_val toValue(std::string_view bytes)
{
    // MDB_val has no const pointer, but LMDB only reads the bytes that are handed in here.
    return {bytes.size(), const_cast<char *>(bytes.data())};
}

std::string_view toView(const MDB_val &value)
{
    return {static_cast<const char *>(value.mv_data), value.mv_size};
}

} // namespace

void requireSuccess(int result)
{
    if (result != MDB_SUCCESS)
        throw StoreError(mdb_strerror(result));
}

std::optional<std::string_view> StoreTable::get(std::string_view key) const
{
    MDB_val keyValue = toValue(key);
    MDB_val value;
    const int result = mdb_get(m_transaction, m_table, &keyValue, &value);
    if (result == MDB_NOTFOUND)
        return std::nullopt;
    requireSuccess(result);
    return toView(value);
}

void StoreTable::put(std::string_view key, std::string_view value)
{
    MDB_val keyValue = toValue(key);
    MDB_val bytes = toValue(value);
    requireSuccess(mdb_put(m_transaction, m_table, &keyValue, &bytes, 0));
}

void StoreTable::remove(std::string_view key)
{
    MDB_val keyValue = toValue(key);
    const int result = mdb_del(m_transaction, m_table, &keyValue, nullptr);
    if (result != MDB_NOTFOUND)
        requireSuccess(result);
}

void StoreTable::forEach(std::string_view prefix,
                         const std::function<void(qint64 id, std::string_view value)> &visit) const
{
    MDB_cursor *opened = nullptr;
    requireSuccess(mdb_cursor_open(m_transaction, m_table, &opened));
    // Closes the cursor also when `visit` throws.
    const std::unique_ptr<MDB_cursor, decltype(&mdb_cursor_close)> cursor(opened, mdb_cursor_close);

    MDB_val key = toValue(prefix);
    MDB_val value;
    // Moves to the first key that isn't less than the prefix and makes `key` point to it.
    int result = mdb_cursor_get(cursor.get(), &key, &value, MDB_SET_RANGE);
    // Keys with the same prefix lie side by side, so the first other one ends the walk.
    while (result == MDB_SUCCESS && toView(key).starts_with(prefix)) {
        // A key needs at least eight bytes. StoreKey made of the qint64 numbers 5 and 7 has 16,
        // and the last 8 give 7.
        const std::string_view end = toView(key).substr(key.mv_size - sizeof(qint64));
        visit(qFromBigEndian<qint64>(end.data()), toView(value));
        result = mdb_cursor_get(cursor.get(), &key, &value, MDB_NEXT);
    }
    if (result != MDB_NOTFOUND)
        requireSuccess(result);
}

} // namespace tarnwick
