// A store for one test, and objects of any type to put into it.
#pragma once

#include "storage/bindings/row.h"
#include "storage/store/store.h"

#include <QDateTime>
#include <QTemporaryDir>

#include <set>

namespace tarnwick
{

// A store in a directory of its own that goes away with the object. It starts open; write, read
// and the operators need it open, while path also works when it is closed, so that a test can
// reach the files.
class TemporaryStore
{
public:
    TemporaryStore() { open(); }

    // A store that is already open is destroyed before the new one is made. If making it throws,
    // the object is left closed and can be opened again.
    void open() { m_store.emplace(path()); }
    void close() { m_store.reset(); }
    QString path() const { return m_directory.filePath(QStringLiteral("store")); }
    Store &operator*() { return *m_store; }
    Store *operator->() { return &*m_store; }

    /// Runs a lambda and waits for it.
    template <class Function>
    auto write(Function function)
    {
        return run(Transaction::Write, std::move(function));
    }
    template <class Function>
    auto read(Function function)
    {
        return run(Transaction::Read, std::move(function));
    }

private:
    template <class Function>
    auto run(Transaction::Mode mode, Function function)
    {
        auto future = m_store->run(mode, std::move(function));
        // Whatever the function throws is thrown again by the wait, so it reaches the test even
        // when there is no result to take.
        future.waitForFinished();
        if constexpr (!std::is_same_v<decltype(future), QFuture<void>>)
            return future.takeResult();
    }

    // Must stand before m_store: members are destroyed in reverse order, so the store is closed
    // before its directory is removed.
    QTemporaryDir m_directory;
    std::optional<Store> m_store;
};

/// Gives every property of an object a value of its own, and every relation some children. `types`
/// takes the names of the types met on the way.
inline void fill(const EntityModel &entity, Entity &object, int &value,
                 std::set<std::string> &types)
{
    types.insert(entity.name);
    // T has to be the exact type of the member, as it decides what memberAt writes to; hence the
    // qint64 for integers.
    const auto set = [&]<class T>(const PropertyModel &property, T next) {
        if (property.isOptional)
            memberAt<std::optional<T>>(object, property.offset) = next;
        else
            memberAt<T>(object, property.offset) = next;
    };
    for (const PropertyModel &property : entity.properties) {
        if (property.offset == PropertyModel::noMember || property.id == 1)
            continue;
        // The counter is shared with the children, so no number comes twice in the whole object
        // graph and swapped members show.
        const QString text = QStringLiteral("Ünique ") + QString::number(++value);
        switch (property.type) {
        case PropertyType::Flag:
            set(property, true);
            break;
        case PropertyType::Integer:
            set(property, qint64(value));
            break;
        case PropertyType::Real:
            set(property, value / 8.0);
            break;
        case PropertyType::Text:
            set(property, text);
            break;
        // Small numbers give times before 1970: 5 becomes 995 milliseconds before it.
        case PropertyType::Date:
            set(property, QDateTime::fromMSecsSinceEpoch(value - 1000));
            break;
        case PropertyType::Integers:
            set(property, QList<int>{value, -value});
            break;
        case PropertyType::Texts:
            set(property, QStringList{text, QString()});
            break;
        case PropertyType::Relation:
            break;
        }
    }
    for (const RelationModel &relation : entity.relations) {
        if (!relation.isOwned)
            continue;
        auto &children = memberAt<ChildList>(object, relation.offset);
        // Where a relation can hold several children it gets two, so that a wrong order or a lost
        // one shows.
        for (int i = 0; i < (relation.kind == RelationModel::PointsTo ? 1 : 2); ++i)
            fill(*relation.target, children.addChild(), value, types);
    }
}

/// All that an object and its children hold, to compare two of them.
inline std::string contentOf(const EntityModel &entity, Entity &object)
{
    // Children follow in their order, so the same children in another order count as a difference.
    std::string content(RowWriter().write(entity, object));
    for (const RelationModel &relation : entity.relations) {
        if (!relation.isOwned)
            continue;
        auto &children = memberAt<ChildList>(object, relation.offset);
        for (size_t i = 0; i < children.count(); ++i)
            content += contentOf(*relation.target, children.child(i));
    }
    return content;
}

} // namespace tarnwick
