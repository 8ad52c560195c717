// LMDB's part of the store: ordered tables of bytes within one transaction.
#pragma once

#include "storage/bindings/errors.h"

#include <QtEndian>

#include <lmdb.h>

#include <array>
#include <functional>
#include <optional>
#include <string_view>

namespace tarnwick
{

/// Throws a StoreError with LMDB's own text unless `result` is MDB_SUCCESS.
void requireSuccess(int result);

/// Numbers, the most significant byte first, so that the table's order is theirs.
class StoreKey
{
public:
    template <class... Numbers>
    explicit StoreKey(Numbers... numbers)
    {
        (append(numbers), ...);
    }

    operator std::string_view() const { return {m_bytes.data(), m_size}; }

private:
    template <class Number>
    void append(Number number)
    {
        qToBigEndian(number, m_bytes.data() + m_size);
        m_size += sizeof(number);
    }

    std::array<char, 24> m_bytes;
    size_t m_size = 0;
};

class StoreTable
{
public:
    StoreTable(MDB_txn *transaction, MDB_dbi table)
        : m_transaction(transaction)
        , m_table(table)
    {
    }

    /// The bytes stay until the next change.
    std::optional<std::string_view> get(std::string_view key) const;
    void put(std::string_view key, std::string_view value = {});
    void remove(std::string_view key);

    /// Calls `visit` with the number that ends the key, for all keys that begin with `prefix`.
    void forEach(std::string_view prefix,
                 const std::function<void(qint64 id, std::string_view value)> &visit) const;

private:
    MDB_txn *m_transaction;
    MDB_dbi m_table;
};

} // namespace tarnwick
