/*
 * Loads, stores and removes graphs of objects within one SQLite transaction, on a connection lent
 * by the store. Reading goes level by level: load() fetches the rows asked for, loadChildren() and
 * loadRelation() add the children, and read() turns the graphs into objects. Writing first loads
 * the stored graph; put() and putChildren() then call each other down the new one, pair its
 * children with stored ones and remove what is left over. New ids are counted in memory and saved
 * by commit().
 */
#include "storage/store/transaction.h"

#include "domain/fresh_values.h"
#include "storage/store/store.h"
#include "storage/store/tables.h"

#include <QHash>

#include <algorithm>

namespace tarnwick
{

/// Damage in what is replaced or removed must stand in the way of neither.
template <class Read>
static auto ifSound(Read read) -> decltype(read())
{
    try {
        return read();
    } catch (const DamagedObjectError &) {
        // Callers read optionals, so this is an empty one, and their value_or() decides what
        // stands in for the damaged value.
        return {};
    }
}

// Children are held by value, so a pointer to one is good only while the list that holds it
// doesn't grow.
struct Transaction::Graph {
    const EntityModel &type;
    qint64 id;
    StoredRow row = {};
    /// A list for each relation of the type. No lists at all where they weren't asked for.
    std::vector<std::vector<Graph>> children = {};

    std::vector<Graph> &childrenBy(const RelationModel &relation)
    {
        // The place comes from the relation's address, so it must be an element of type.relations.
        // The lists must have been loaded: without them there is nothing to index.
        return children[size_t(&relation - type.relations.data())];
    }
    const std::vector<Graph> &childrenBy(const RelationModel &relation) const
    {
        return const_cast<Graph *>(this)->childrenBy(relation);
    }

    /// The id by which a relation's other side is found: the child's where this object has it.
    qint64 keyOf(const RelationModel &relation) const
    {
        // For PointsTo this is the number in the row, or 0 when it can't be read. For the other
        // kinds the child's row or the links hold this object's id.
        if (relation.kind != RelationModel::PointsTo)
            return id;
        return ifSound([&] { return row.number(*relation.property); }).value_or(0);
    }
};

// What lasts as long as the transaction: the lent connection, the writer shared by the objects
// that are put, and the count of ids.
struct Transaction::File {
    Store &store;
    const Mode mode;
    std::unique_ptr<Connection> connection;
    RowWriter writer = {};
    std::optional<qint64> lastId = {}; ///< read when the first new object comes

    /// Ids rise over all types and are never used again: nothing left behind can attach itself to a
    /// new object.
    qint64 newId()
    {
        // Read once and then counted here: after 41 come 42 and 43, and commit() saves 43. Two
        // writes can't count from the same number, because BEGIN IMMEDIATE lets in one at a time.
        if (!lastId)
            lastId = numbers({"SELECT lastId FROM store", {}}).value(0);
        return ++*lastId;
    }

    /// The first column of all rows.
    QList<qint64> numbers(const Sql &sql)
    {
        // Drops damage noted by earlier statements, so that what a caller takes afterwards comes
        // from these rows.
        connection->takeDamage();
        Statement rows = connection->statement(sql.text);
        for (const auto &value : sql.values)
            std::visit([&](const auto &bound) { rows.bind(bound); }, value);
        QList<qint64> numbers;
        while (rows.next())
            numbers.append(rows.number(0));
        return numbers;
    }

    void putLinks(const RelationModel &relation, qint64 source, const QList<qint64> &targets)
    {
        // Pairs that stay aren't touched. With 2 and 3 stored and 3 and 4 wanted, the first
        // statement removes 2 and the second adds 4; 3 is ignored there because the primary key
        // has it already, as is a target listed twice.
        const std::string list = listOf(targets);
        connection->run("DELETE FROM links WHERE relation = ? AND source = ?"
                        " AND target NOT IN (SELECT value FROM json_each(?))",
                        relation.relationId, source, list);
        connection->run("INSERT OR IGNORE INTO links SELECT ?, ?, value FROM json_each(?)",
                        relation.relationId, source, list);
    }
};

namespace
{

/// Binds a list of parents' keys and gives for each child a key, its id and its bytes, in the order
/// in which a parent's children were stored. A child that is missing has no bytes.
std::string childrenOf(const RelationModel &relation)
{
    const std::string &type = relation.target->name;
    // The key is the child's own id here, hence `value` twice. The LEFT JOIN keeps a row with NULL
    // as data for a child that isn't there, which lets loadRelation() report it.
    if (relation.kind == RelationModel::PointsTo)
        return "SELECT value, value, data FROM json_each(?) LEFT JOIN " + type + " ON " + type +
               ".id = value";
    if (relation.kind == RelationModel::LinksTo) {
        return "SELECT source, target, data FROM links LEFT JOIN " + type + " ON id = target" +
               " WHERE relation = " + std::to_string(relation.relationId) +
               " AND source IN (SELECT value FROM json_each(?)) ORDER BY source, target";
    }
    // These children have the parent's id in a lookup column of their own. Ids rise, so ordering
    // by id gives the order of storing.
    const std::string &parent = relation.property->name;
    return "SELECT " + parent + ", id, data FROM " + type + " WHERE " + parent +
           " IN (SELECT value FROM json_each(?)) ORDER BY " + parent + ", id";
}

Sql selection(const EntityModel &entity, const Query &query)
{
    Sql sql{"SELECT id FROM " + entity.name + " WHERE ", {}};
    query.where.write(sql, entity);
    sql.text += " ORDER BY ";
    for (const Order &order : query.orderBy) {
        sql.text += valueOf(entity, entity.property(order.member));
        sql.text += order.isDescending ? " DESC, " : ", ";
    }
    // Ending with the id makes the order complete: rows that are equal in everything else can't
    // change places between one page and the next.
    sql.text += "id LIMIT ? OFFSET ?";
    // SQLite takes a negative LIMIT for no limit. Raised to 0, it gives no rows.
    sql.values.emplace_back(std::max<qint64>(query.limit, 0));
    sql.values.emplace_back(std::max<qint64>(query.offset, 0));
    return sql;
}

} // namespace

Transaction::Transaction(Store &store, Mode mode)
    : m_file(new File{store, mode, store.takeConnection(mode)})
{
    // A write takes its lock at once, not at its first change. When a statement here throws, the
    // destructor doesn't run: the connection goes with m_file and isn't given back.
    m_file->connection->run(mode == Write ? "BEGIN IMMEDIATE" : "BEGIN");
    m_file->connection->run("SELECT lastId FROM store"); // the first look decides what is seen
}

Transaction::~Transaction()
{
    // A destructor mustn't throw. After commit() there is nothing to roll back and the connection
    // just returns. When ROLLBACK fails, giveBack() is skipped, so the next transaction can't
    // inherit an open one.
    try {
        if (m_file->connection->isInTransaction())
            m_file->connection->run("ROLLBACK");
        m_file->store.giveBack(m_file->mode, std::move(m_file->connection));
    } catch (const StoreError &error) {
        qWarning("%s", error.what()); // closing the connection ends the transaction too
    }
}

Transaction::Mode Transaction::mode() const
{
    return m_file->mode;
}

void Transaction::commit()
{
    // Saved in the same transaction as the objects: a rollback takes back the count together with
    // the rows that used it.
    if (m_file->lastId)
        m_file->connection->run("UPDATE store SET lastId = ?", *m_file->lastId);
    m_file->connection->run("COMMIT");
}

void Transaction::report(const DamagedObjectError &error)
{
    qWarning("%s", error.what());
}

// Reading

QList<qint64> Transaction::findIds(const EntityModel &entity, const Query &query)
{
    const QList<qint64> ids = m_file->numbers(selection(entity, query));
    // Taken after the query has run to its end, since damage shows while rows are evaluated. It
    // goes to the log and the ids found are still given.
    if (const auto damage = m_file->connection->takeDamage())
        report(*damage);
    return ids;
}

QList<qint64> Transaction::findSoundIds(const EntityModel &entity, const Query &query)
{
    const QList<qint64> ids = m_file->numbers(selection(entity, query));
    // The same search as in findIds(), but damage fails it: findUnique() must not take an
    // unreadable row for a missing one.
    if (const auto damage = m_file->connection->takeDamage())
        throw *damage;
    return ids;
}

qint64 Transaction::count(const EntityModel &entity, const Condition &where)
{
    Sql sql{"SELECT count(*) FROM " + entity.name + " WHERE ", {}};
    where.write(sql, entity);
    return m_file->numbers(sql).value(0);
}

void Transaction::load(const EntityModel &type, const QList<qint64> &ids, int depth,
                       const std::function<void(const Graph &stored)> &visit)
{
    constexpr qsizetype batch = 100; // so that a long list isn't in memory twice
    const std::string sql = "SELECT data FROM " + type.name + " WHERE id = ?";
    // 250 ids are loaded and visited as 100, 100 and 50. Ids without a row are passed over.
    for (qsizetype first = 0; first < ids.size(); first += batch) {
        std::vector<Graph> graphs;
        for (const qint64 id : ids.mid(first, batch)) {
            Statement row = m_file->connection->statement(sql, id);
            if (row.next())
                graphs.emplace_back(Graph{type, id}).row.load(type, row.bytes(0));
        }
        // Collected once `graphs` is complete, because growing would move its elements away from
        // these pointers.
        std::vector<Graph *> parents;
        for (Graph &graph : graphs)
            parents.push_back(&graph);
        loadChildren(type, parents, depth);
        std::ranges::for_each(graphs, visit);
    }
}

void Transaction::loadChildren(const EntityModel &type, const std::vector<Graph *> &parents,
                               int depth)
{
    // An object at depth 0 keeps no lists at all, which read() takes for not loaded. The recursion
    // also ends at a level without objects, so WholeGraph doesn't run through 1000 levels.
    if (depth == 0 || parents.empty())
        return;
    // Relations that aren't owned get a list too, which stays empty, so that childrenBy() can use
    // a relation's place as the index.
    for (Graph *parent : parents)
        parent->children.resize(type.relations.size());
    for (const RelationModel &relation : type.relations) {
        if (relation.isOwned)
            loadChildren(*relation.target, loadRelation(type, relation, parents), depth - 1);
    }
}

/// One statement for all parents, so that a match takes few, however long it is.
std::vector<Transaction::Graph *> Transaction::loadRelation(const EntityModel &type,
                                                            const RelationModel &relation,
                                                            const std::vector<Graph *> &parents)
{
    QHash<qint64, Graph *> parentOf;
    for (Graph *parent : parents) {
        // The key 0 means that there is no child to look for.
        if (const qint64 key = parent->keyOf(relation))
            parentOf.insert(key, parent);
    }
    if (parentOf.isEmpty())
        return {};
    Statement rows = m_file->connection->statement(childrenOf(relation), listOf(parentOf.keys()));
    while (rows.next()) {
        Graph *parent = parentOf.value(rows.number(0)); // none where an index is damaged
        if (!parent || rows.isNull(2)) {
            // A lost child costs only itself: its parent is read without it.
            report(DamagedObjectError("a stored " + type.name + " has lost its " + relation.name));
            continue;
        }
        parent->childrenBy(relation)
            .emplace_back(Graph{*relation.target, rows.number(1)})
            .row.load(*relation.target, rows.bytes(2));
    }
    // Gathered after the last child was added, when these lists no longer grow. The next level is
    // loaded into the children through these pointers.
    std::vector<Graph *> children;
    for (Graph *parent : parents) {
        for (Graph &child : parent->childrenBy(relation))
            children.push_back(&child);
    }
    return children;
}

// `members` applies to the topmost object only; the children below are read with the default.
void Transaction::read(const Graph &stored, Entity &object, const std::vector<ptrdiff_t> &members)
{
    stored.row.read(object, members);
    object.id = stored.id;
    for (const RelationModel &relation : stored.type.relations) {
        if (relation.isOwned) {
            auto &children = memberAt<ChildList>(object, relation.offset);
            // A graph that was loaded has a list for each relation, even an empty one. No lists
            // mean that the depth ended here, and put() later leaves such children alone.
            children.isLoaded = !stored.children.empty();
            if (children.isLoaded) {
                for (const Graph &child : stored.childrenBy(relation))
                    read(child, children.addChild());
            }
        } else if (relation.offset != PropertyModel::noMember) {
            // The same pairs are read from either end: with LinksTo this object is the source,
            // otherwise the target. This happens at whatever depth the object was read.
            const bool isSource = relation.kind == RelationModel::LinksTo;
            memberAt<QList<qint64>>(object, relation.offset) = m_file->numbers(
                {isSource
                     ? "SELECT target FROM links WHERE relation = ? AND source = ? ORDER BY target"
                     : "SELECT source FROM links WHERE relation = ? AND target = ? ORDER BY source",
                 {relation.relationId, object.id}});
        }
    }
}

// Writing

qint64 Transaction::put(const EntityModel &type, Entity &object)
{
    bool isStored = false;
    // The visitor does the writing because the stored graph lives only as long as load() runs. An
    // id without a row is never visited, and the object is then put as a new one.
    load(type, {object.id}, WholeGraph, [&](const Graph &stored) {
        isStored = true;
        put(type, object, &stored);
    });
    return isStored ? object.id : put(type, object, nullptr);
}

qint64 Transaction::put(const EntityModel &type, Entity &object, const Graph *stored)
{
    // A new object loses the id that it brought, so it can't take over a row that belongs to
    // something else.
    object.id = stored ? stored->id : m_file->newId();
    // An object without a uid keeps the stored one. It gets a fresh one when it is new or when the
    // stored one is empty or can't be read.
    if (object.uid.isEmpty() && stored) {
        const PropertyModel &uid = type.property(offsetOf(&Entity::uid));
        object.uid = ifSound([&] { return stored->row.text(uid); }).value_or(QString());
    }
    if (object.uid.isEmpty())
        object.uid = newUid();

    // A stored graph must come with its lists, as load() gives them for WholeGraph. For a new
    // object there is nothing to pair with.
    const auto putOwned = [&](const RelationModel &relation) {
        static const std::vector<Graph> none;
        return putChildren(relation, object, stored ? stored->childrenBy(relation) : none);
    };
    // The row has the ids of these children; the others, below, have the id of this object.
    for (const RelationModel &relation : type.relations) {
        if (relation.kind != RelationModel::PointsTo)
            continue;
        const auto &children = memberAt<ChildList>(object, relation.offset);
        auto &childId = memberAt<qint64>(object, relation.property->offset);
        // An object read without its child and put back keeps that child: the list is empty and
        // not loaded, so the stored id stays. A loaded list that is empty gives 0, and
        // putChildren() removes the stored child. Children added to a list that wasn't read
        // replace the stored one.
        if (children.isLoaded || children.count() > 0)
            childId = putOwned(relation).value(0);
        else
            childId = stored ? stored->keyOf(relation) : 0;
    }

    // Comes after the loop above, since the row contains the children's ids. The bytes are a view,
    // and the children below go through the same writer, so they must be used before those are
    // put.
    const std::string_view bytes = m_file->writer.write(type, object);
    if (!stored)
        m_file->connection->run(insertionInto(type), object.id, bytes);
    else if (bytes != stored->row.bytes())
        m_file->connection->run(updateOf(type), object.id, bytes);

    for (const RelationModel &relation : type.relations) {
        if (relation.kind == RelationModel::PointsTo || relation.offset == PropertyModel::noMember)
            continue;
        QList<qint64> ids;
        if (relation.isOwned) {
            const auto &children = memberAt<ChildList>(object, relation.offset);
            // Putting such a list would remove the stored children that the caller hasn't seen.
            // The exception leaves run() without a commit, so nothing of the write is kept.
            if (!children.isLoaded && children.count() > 0)
                throw std::logic_error(relation.name + " were added to a list that wasn't read");
            // Not read means unknown, not empty: the stored children stay.
            if (!children.isLoaded)
                continue;
            ids = putOwned(relation);
        } else {
            ids = memberAt<QList<qint64>>(object, relation.offset);
        }
        // Pairs are written from their source. Children of the kind PointedToBy need nothing more,
        // as putChildren() has set this object's id in them.
        if (relation.kind == RelationModel::LinksTo)
            m_file->putLinks(relation, object.id, ids);
    }
    return object.id;
}

QList<qint64> Transaction::putChildren(const RelationModel &relation, Entity &parent,
                                       const std::vector<Graph> &stored)
{
    auto &children = memberAt<ChildList>(parent, relation.offset);
    // Stored children that no new child has taken yet. What is still in here at the end is
    // removed.
    QHash<qint64, const Graph *> leftOver;
    for (const Graph &child : stored)
        leftOver.insert(child.id, &child);

    // Children that came from elsewhere, as in a rematch, are new here whatever id they bring.
    std::vector<const Graph *> places;
    // take() gives null for an unknown id and hands out a stored child once: of two children with
    // the same id, the second is put as a new one.
    for (size_t i = 0; i < children.count(); ++i)
        places.push_back(leftOver.take(children.child(i).id));
    // No child was recognized by its id, so they are paired by position. With 7, 8 and 9 stored
    // and two children given, these become 7 and 8, and 9 is removed. Had one of them brought the
    // id 8, the other would get a new id, and 7 and 9 would go.
    const bool isBuiltAnew = size_t(leftOver.size()) == stored.size();
    for (size_t i = 0; isBuiltAnew && i < std::min(places.size(), stored.size()); ++i)
        places[i] = leftOver.take(stored[i].id);

    QList<qint64> ids;
    for (size_t i = 0; i < children.count(); ++i) {
        Entity &child = children.child(i);
        // The parent has its id by now, because put() sets it before it comes to the children.
        if (relation.kind == RelationModel::PointedToBy)
            memberAt<qint64>(child, relation.property->offset) = parent.id;
        // Calls the overload that takes the stored graph, so nothing is loaded again; null makes
        // the child a new one.
        ids.append(put(*relation.target, child, places[i]));
    }
    for (const Graph *child : std::as_const(leftOver))
        remove(*child);
    return ids;
}

bool Transaction::remove(const EntityModel &type, qint64 id)
{
    bool isStored = false;
    // The whole graph is needed, since what the object owns is known only from the rows and links
    // of each level.
    load(type, {id}, WholeGraph, [&](const Graph &stored) {
        isStored = true;
        remove(stored);
    });
    return isStored;
}

void Transaction::remove(const Graph &stored)
{
    // The children are removed from the graph in memory, so deleting rows and links doesn't hide
    // what is still to be removed.
    for (const auto &children : stored.children)
        std::ranges::for_each(children, [this](const Graph &child) { remove(child); });
    // Removes the pairs of the relations that the type has, whichever end this object is. Objects
    // at the other end that it doesn't own stay.
    for (const RelationModel &relation : stored.type.relations) {
        if (relation.kind == RelationModel::LinksTo)
            m_file->connection->run("DELETE FROM links WHERE relation = ? AND source = ?",
                                    relation.relationId, stored.id);
        else if (relation.kind == RelationModel::LinkedFrom)
            m_file->connection->run("DELETE FROM links WHERE relation = ? AND target = ?",
                                    relation.relationId, stored.id);
    }
    m_file->connection->run("DELETE FROM " + stored.type.name + " WHERE id = ?", stored.id);
}

} // namespace tarnwick
