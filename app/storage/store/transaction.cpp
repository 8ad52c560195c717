// The file has three tables. Their keys are numbers one after the other, or a name:
//
//   objects   type, id                     the object's bytes, as row.h tells
//   lookups   type, property, value, id    nothing: the key says that the object has this value
//   numbers   "format" or "lastId"         a number
//
// What is looked up by the beginning of its key comes in the order of the ids at the end.
#include "storage/store/transaction.h"

#include "domain/fresh_values.h"
#include "storage/bindings/row.h"
#include "storage/store/store.h"
#include "storage/store/table.h"

#include <QSet>
#include <QVarLengthArray>

#include <algorithm>

namespace tarnwick
{

namespace
{

StoreKey objectKey(const EntityModel &entity, qint64 id)
{
    return StoreKey(qint16(entity.id), id);
}

// Links stand among the lookups, once for each end: one object in the place of the value, the other
// at the end. These and the link's number stand for the property, far above all properties' ids.
constexpr int linksOfSource = 0x4000;
constexpr int linksOfTarget = 0x6000;

StoreKey lookupPrefix(const EntityModel &entity, int property, quint64 value)
{
    return StoreKey(qint16(entity.id), qint16(property), value);
}

StoreKey lookupEntry(const EntityModel &entity, int property, quint64 value, qint64 id)
{
    return StoreKey(qint16(entity.id), qint16(property), value, id);
}

/// Damage in what is replaced or removed must stand in the way of neither.
template <class Read>
auto ifSound(Read read) -> decltype(read())
{
    try {
        return read();
    } catch (const DamagedObjectError &) {
        return {};
    }
}

/// An object that passes, with what it is sorted by.
struct Found {
    struct Value {
        qint64 number = 0;
        QString text = {};
    };

    qint64 id;
    QVarLengthArray<Value, 2> values;
};

} // namespace

struct Transaction::File {
    File(MDB_txn *begun, MDB_dbi objectTable, MDB_dbi lookupTable, MDB_dbi numberTable)
        : transaction(begun, mdb_txn_abort)
        , objects(begun, objectTable)
        , lookups(begun, lookupTable)
        , numbers(begun, numberTable)
    {
    }

    std::unique_ptr<MDB_txn, decltype(&mdb_txn_abort)> transaction;
    StoreTable objects;
    StoreTable lookups;
    StoreTable numbers;
    std::optional<qint64> lastId; ///< read when the first new object comes
    RowWriter writer;
    StoredRow row; ///< of whatever is looked at just now

    /// Ids rise over all types and are never used again: nothing left behind can attach itself to a
    /// new object.
    qint64 newId()
    {
        if (!lastId) {
            const auto stored = numbers.get("lastId");
            lastId = stored ? qFromBigEndian<qint64>(stored->data()) : 0;
        }
        return ++*lastId;
    }
};

Transaction::Transaction(const Store &store, Mode mode)
{
    if (!store.m_environment)
        throw StoreError("the store is closed");
    MDB_txn *begun = nullptr;
    requireSuccess(
        mdb_txn_begin(store.m_environment, nullptr, mode == Read ? MDB_RDONLY : 0, &begun));
    m_file = std::make_unique<File>(begun, store.m_objects, store.m_lookups, store.m_numbers);
}

Transaction::~Transaction() = default;

void Transaction::commit()
{
    if (m_file->lastId)
        m_file->numbers.put("lastId", StoreKey(*m_file->lastId));
    requireSuccess(mdb_txn_commit(m_file->transaction.release()));
}

void Transaction::report(const DamagedObjectError &error)
{
    qWarning("%s", error.what());
}

bool Transaction::load(const EntityModel &entity, qint64 id, StoredRow &row) const
{
    const auto bytes = m_file->objects.get(objectKey(entity, id));
    if (bytes)
        row.load(entity, *bytes);
    return bytes.has_value();
}

// Reading

bool Transaction::read(const EntityModel &entity, qint64 id, int depth,
                       const std::function<Entity &()> &place)
{
    if (!load(entity, id, m_file->row))
        return false;
    Entity &object = place();
    m_file->row.read(object);
    object.id = id;
    for (const RelationModel &relation : entity.relations) {
        if (relation.offset == PropertyModel::noMember)
            continue;
        if (!relation.isOwned) {
            memberAt<QList<qint64>>(object, relation.offset) = relatedIds(entity, relation, id);
            continue;
        }
        auto &children = memberAt<ChildList>(object, relation.offset);
        children.isLoaded = depth > 0;
        if (!children.isLoaded)
            continue;
        const auto readChild = [&](qint64 child) {
            read(*relation.target, child, depth - 1,
                 [&]() -> Entity & { return children.addChild(); });
        };
        if (relation.kind == RelationModel::PointsTo) {
            readChild(memberAt<qint64>(object, relation.property->offset));
        } else {
            for (const qint64 child : relatedIds(entity, relation, id))
                readChild(child);
        }
    }
    return true;
}

QList<qint64> Transaction::relatedIds(const EntityModel &entity, const RelationModel &relation,
                                      qint64 id) const
{
    const StoreKey prefix =
        relation.kind == RelationModel::PointedToBy
            ? lookupPrefix(*relation.target, relation.property->id, id)
        : relation.kind == RelationModel::LinksTo
            ? lookupPrefix(entity, linksOfSource + relation.relationId, id)
            : lookupPrefix(*relation.target, linksOfTarget + relation.relationId, id);
    QList<qint64> ids;
    m_file->lookups.forEach(prefix, [&](qint64 related, std::string_view) { ids.append(related); });
    return ids;
}

void Transaction::forEachMatch(const EntityModel &entity, const Condition &where,
                               const std::function<void(qint64 id, const StoredRow &row)> &visit)
{
    const Condition::Test test = where.prepare(*this, entity);
    StoredRow row;
    const auto visitIfPasses = [&](qint64 id, std::string_view bytes) {
        row.load(entity, bytes);
        try {
            if (test.passes(row))
                visit(id, row);
        } catch (const DamagedObjectError &error) {
            report(error);
        }
    };
    if (!test.lookup) {
        m_file->objects.forEach(StoreKey(qint16(entity.id)), visitIfPasses);
        return;
    }
    const StoreKey prefix = lookupPrefix(entity, test.lookup->id, test.lookupKey);
    m_file->lookups.forEach(prefix, [&](qint64 id, std::string_view) {
        if (const auto bytes = m_file->objects.get(objectKey(entity, id)))
            visitIfPasses(id, *bytes);
    });
}

QList<qint64> Transaction::findIds(const EntityModel &entity, const Query &query)
{
    std::vector<const PropertyModel *> orderBy;
    for (const Order &order : query.orderBy)
        orderBy.push_back(&entity.property(order.member));

    std::vector<Found> all;
    forEachMatch(entity, query.where, [&](qint64 id, const StoredRow &row) {
        Found found{id, {}};
        for (const PropertyModel *property : orderBy) {
            if (property->type == PropertyType::Text)
                found.values.append({.text = row.text(*property).value_or(QString())});
            else
                found.values.append({.number = row.number(*property).value_or(0)});
        }
        all.push_back(std::move(found));
    });

    const auto comesFirst = [&](const Found &a, const Found &b) {
        for (size_t i = 0; i < orderBy.size(); ++i) {
            const Found::Value &left = a.values[i];
            const Found::Value &right = b.values[i];
            auto order = left.number <=> right.number;
            if (order == 0)
                order = left.text.compare(right.text, Qt::CaseInsensitive) <=> 0;
            if (order != 0)
                return (order < 0) != query.orderBy[i].isDescending;
        }
        return a.id < b.id;
    };
    const qint64 size = qint64(all.size());
    const qint64 first = std::clamp<qint64>(query.offset, 0, size);
    const qint64 end = first + std::clamp<qint64>(query.limit, 0, size - first);
    if (!orderBy.empty())
        std::partial_sort(all.begin(), all.begin() + end, all.end(), comesFirst);

    QList<qint64> ids;
    for (qint64 i = first; i < end; ++i)
        ids.append(all[size_t(i)].id);
    return ids;
}

QList<qint64> Transaction::findNumbers(const EntityModel &entity, ptrdiff_t member,
                                       const Condition &where)
{
    const PropertyModel &property = entity.property(member);
    QList<qint64> numbers;
    forEachMatch(entity, where, [&](qint64, const StoredRow &row) {
        numbers.append(row.number(property).value_or(0));
    });
    return numbers;
}

// Writing

qint64 Transaction::put(const EntityModel &entity, Entity &object)
{
    StoredRow stored;
    const bool isNew = !load(entity, object.id, stored);
    if (isNew)
        object.id = m_file->newId();
    if (object.uid.isEmpty() && !isNew) {
        const PropertyModel &uid = entity.property(offsetOf(&Entity::uid));
        object.uid = ifSound([&] { return stored.text(uid); }).value_or(QString());
    }
    if (object.uid.isEmpty())
        object.uid = newUid();

    // The row has the ids of these children; the others, below, have the id of this object.
    for (const RelationModel &relation : entity.relations) {
        if (relation.kind == RelationModel::PointsTo) {
            const auto storedId =
                isNew ? std::nullopt : ifSound([&] { return stored.number(*relation.property); });
            putChild(relation, object, storedId.value_or(0));
        }
    }

    const std::string_view bytes = m_file->writer.write(entity, object);
    if (isNew || bytes != stored.bytes()) {
        StoredRow &written = m_file->row;
        written.load(entity, bytes);
        for (const PropertyModel &property : entity.properties) {
            if (!property.isLookup)
                continue;
            const quint64 now = written.lookupKey(property);
            const quint64 before = isNew ? 0 : ifSound([&] { return stored.lookupKey(property); });
            if (now == before)
                continue;
            if (before)
                m_file->lookups.remove(lookupEntry(entity, property.id, before, object.id));
            if (now)
                m_file->lookups.put(lookupEntry(entity, property.id, now, object.id));
        }
        m_file->objects.put(objectKey(entity, object.id), bytes);
    }

    for (const RelationModel &relation : entity.relations) {
        if (relation.kind == RelationModel::PointsTo)
            continue;
        if (relation.isOwned)
            putChildren(entity, relation, object);
        else if (relation.kind == RelationModel::LinksTo)
            putLinks(entity, relation, object.id, memberAt<QList<qint64>>(object, relation.offset));
    }
    return object.id;
}

void Transaction::putChild(const RelationModel &relation, Entity &parent, qint64 storedId)
{
    auto &children = memberAt<ChildList>(parent, relation.offset);
    auto &childId = memberAt<qint64>(parent, relation.property->offset);
    if (children.count() > 0) {
        Entity &child = children.child(0);
        child.id = storedId;
        childId = put(*relation.target, child);
    } else if (children.isLoaded) {
        remove(*relation.target, storedId);
        childId = 0;
    } else {
        childId = storedId;
    }
}

void Transaction::putChildren(const EntityModel &entity, const RelationModel &relation,
                              Entity &parent)
{
    auto &children = memberAt<ChildList>(parent, relation.offset);
    if (!children.isLoaded) {
        if (children.count() > 0)
            throw std::logic_error(relation.name + " were added to a list that wasn't read");
        return;
    }
    const QList<qint64> storedIds = relatedIds(entity, relation, parent.id);
    QSet<qint64> leftOver(storedIds.begin(), storedIds.end());

    // Children that came from elsewhere, as in a rematch, are new here whatever id they bring.
    bool isBuiltAnew = true;
    for (size_t i = 0; i < children.count(); ++i) {
        Entity &child = children.child(i);
        if (leftOver.remove(child.id))
            isBuiltAnew = false;
        else
            child.id = 0;
    }
    QList<qint64> ids;
    for (size_t i = 0; i < children.count(); ++i) {
        Entity &child = children.child(i);
        if (isBuiltAnew && i < size_t(storedIds.size()))
            child.id = storedIds[qsizetype(i)];
        if (relation.kind == RelationModel::PointedToBy)
            memberAt<qint64>(child, relation.property->offset) = parent.id;
        ids.append(put(*relation.target, child));
        leftOver.remove(child.id);
    }
    if (relation.kind == RelationModel::LinksTo)
        putLinks(entity, relation, parent.id, ids);
    for (const qint64 id : std::as_const(leftOver))
        remove(*relation.target, id);
}

void Transaction::putLinks(const EntityModel &entity, const RelationModel &relation, qint64 id,
                           const QList<qint64> &targets)
{
    const QList<qint64> stored = relatedIds(entity, relation, id);
    for (const qint64 target : stored) {
        if (!targets.contains(target))
            setLink(entity, relation.relationId, id, target, false);
    }
    for (const qint64 target : targets) {
        if (!stored.contains(target))
            setLink(entity, relation.relationId, id, target, true);
    }
}

void Transaction::setLink(const EntityModel &source, int relationId, qint64 from, qint64 to,
                          bool isLinked)
{
    for (const StoreKey &entry : {lookupEntry(source, linksOfSource + relationId, from, to),
                                  lookupEntry(source, linksOfTarget + relationId, to, from)}) {
        if (isLinked)
            m_file->lookups.put(entry);
        else
            m_file->lookups.remove(entry);
    }
}

bool Transaction::remove(const EntityModel &entity, qint64 id)
{
    StoredRow row;
    if (!load(entity, id, row))
        return false;
    for (const RelationModel &relation : entity.relations) {
        switch (relation.kind) {
        case RelationModel::PointsTo:
            remove(*relation.target,
                   ifSound([&] { return row.number(*relation.property); }).value_or(0));
            break;
        case RelationModel::PointedToBy:
        case RelationModel::LinksTo:
            if (relation.isOwned) {
                for (const qint64 child : relatedIds(entity, relation, id))
                    remove(*relation.target, child);
            }
            if (relation.kind == RelationModel::LinksTo)
                putLinks(entity, relation, id, {});
            break;
        case RelationModel::LinkedFrom:
            for (const qint64 source : relatedIds(entity, relation, id))
                setLink(*relation.target, relation.relationId, source, id, false);
            break;
        }
    }
    for (const PropertyModel &property : entity.properties) {
        if (!property.isLookup)
            continue;
        if (const quint64 value = ifSound([&] { return row.lookupKey(property); }))
            m_file->lookups.remove(lookupEntry(entity, property.id, value, id));
    }
    m_file->objects.remove(objectKey(entity, id));
    return true;
}

} // namespace tarnwick
