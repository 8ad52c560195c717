// A small map that remembers the order in which its keys came: the turn order of a match, the legs
// as they were played. Copies share their entries until one of them changes.
#pragma once

#include <QList>

#include <initializer_list>
#include <utility>

namespace tarnwick
{

template <class Key, class Value>
class OrderedMap
{
public:
    using Entry = std::pair<Key, Value>;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<Entry> entries)
    {
        for (const Entry &entry : entries)
            insert(entry.first, entry.second);
    }

    bool isEmpty() const { return m_entries.isEmpty(); }
    qsizetype size() const { return m_entries.size(); }
    auto begin() const { return m_entries.cbegin(); }
    auto end() const { return m_entries.cend(); }
    const Entry &at(qsizetype index) const { return m_entries.at(index); }

    /// The position of the key, -1 without one.
    qsizetype indexOf(const Key &key) const
    {
        for (qsizetype i = 0; i < m_entries.size(); ++i) {
            if (m_entries.at(i).first == key)
                return i;
        }
        return -1;
    }
    bool contains(const Key &key) const { return indexOf(key) >= 0; }

    /// The value under the key, or null. Valid until the map changes.
    const Value *find(const Key &key) const
    {
        const qsizetype index = indexOf(key);
        return index < 0 ? nullptr : &m_entries.at(index).second;
    }
    Value value(const Key &key, Value otherwise = {}) const
    {
        const Value *found = find(key);
        return found ? *found : otherwise;
    }

    /// Replaces the value of a known key where it stands, or adds the key at the end.
    void insert(const Key &key, Value value) { (*this)[key] = std::move(value); }

    /// The value under the key for changing; a new key gets a default value at the end.
    Value &operator[](const Key &key)
    {
        qsizetype index = indexOf(key);
        if (index < 0) {
            index = m_entries.size();
            m_entries.append({key, Value{}});
        }
        return m_entries[index].second;
    }

    /// The value at a position, for changing.
    Value &valueAt(qsizetype index) { return m_entries[index].second; }

    void remove(const Key &key)
    {
        if (const qsizetype index = indexOf(key); index >= 0)
            m_entries.removeAt(index);
    }

    /// Two maps are equal when they hold the same entries in the same order.
    bool operator==(const OrderedMap &other) const { return m_entries == other.m_entries; }

private:
    QList<Entry> m_entries;
};

} // namespace tarnwick
