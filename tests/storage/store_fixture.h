// A store for one test, and objects of any type to put into it.
#pragma once

#include "storage/bindings/row.h"
#include "storage/store/store.h"

#include <QDateTime>
#include <QTemporaryDir>

#include <set>

namespace tarnwick
{

class TemporaryStore
{
public:
    TemporaryStore() { open(); }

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
        using Result = std::invoke_result_t<Function, Transaction &>;
        const auto call = +[](Transaction &transaction, const Function &wanted) -> Result {
            return wanted(transaction);
        };
        auto future = m_store->run(mode, call, std::move(function));
        future.waitForFinished();
        if constexpr (!std::is_void_v<Result>)
            return future.takeResult();
    }

    QTemporaryDir m_directory;
    std::optional<Store> m_store;
};

/// Gives every property of an object a value of its own, and every relation some children. `types`
/// takes the names of the types met on the way.
inline void fill(const EntityModel &entity, Entity &object, int &value,
                 std::set<std::string> &types)
{
    types.insert(entity.name);
    const auto set = [&]<class T>(const PropertyModel &property, T next) {
        if (property.isOptional)
            memberAt<std::optional<T>>(object, property.offset) = next;
        else
            memberAt<T>(object, property.offset) = next;
    };
    for (const PropertyModel &property : entity.properties) {
        if (property.offset == PropertyModel::noMember || property.id == 1)
            continue;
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
        if (!relation.children)
            continue;
        void *children = &memberAt<char>(object, relation.offset);
        for (int i = 0; i < (relation.kind == RelationModel::ToOne ? 1 : 2); ++i)
            fill(*relation.target, relation.children->add(children), value, types);
    }
}

/// All that an object and its children hold, to compare two of them.
inline std::string contentOf(const EntityModel &entity, Entity &object)
{
    std::string content(RowWriter().write(entity, object));
    for (const RelationModel &relation : entity.relations) {
        if (!relation.children)
            continue;
        void *children = &memberAt<char>(object, relation.offset);
        for (size_t i = 0; i < relation.children->count(children); ++i)
            content += contentOf(*relation.target, relation.children->at(children, i));
    }
    return content;
}

} // namespace tarnwick
