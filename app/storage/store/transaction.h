// Everything that reads or changes stored objects. A transaction sees the store as it was when it
// began, and its changes are kept together or not at all.
#pragma once

#include "storage/bindings/errors.h"
#include "storage/model/model.h"
#include "storage/store/query.h"

#include <memory>

namespace tarnwick
{

class Store;

/// How many levels of children come with an object.
enum Depth {
    RowOnly = 0,
    WholeGraph = 1000,
};

class Transaction
{
public:
    enum Mode { Read, Write };

    ~Transaction();
    Q_DISABLE_COPY_MOVE(Transaction)

    template <class T>
    std::optional<T> get(Box<T> box, qint64 id, int depth = RowOnly)
    {
        std::optional<T> object;
        read(modelOf(box), id, depth, [&]() -> Entity & { return object.emplace(); });
        return object;
    }

    /// Damaged objects are left out and reported in the log, so that the others can be used.
    template <class T>
    std::vector<T> find(Box<T> box, const Query &query = {}, int depth = RowOnly)
    {
        std::vector<T> objects;
        for (const qint64 id : findIds(box, query)) {
            try {
                if (auto object = get(box, id, depth))
                    objects.push_back(std::move(*object));
            } catch (const DamagedObjectError &error) {
                report(error);
            }
        }
        return objects;
    }

    /// Throws NotUniqueError when there is more than one.
    template <class T>
    std::optional<T> findUnique(Box<T> box, const Condition &where)
    {
        std::vector<T> objects = find(box, {.where = where, .limit = 2});
        if (objects.size() > 1)
            throw NotUniqueError(std::string("more than one ") + box.entity + " was found");
        return objects.empty() ? std::nullopt : std::optional(std::move(objects.front()));
    }

    template <class T>
    QList<qint64> findIds(Box<T> box, const Query &query = {})
    {
        return findIds(modelOf(box), query);
    }

    template <class T>
    qint64 count(Box<T> box, const Condition &where = {})
    {
        return findIds(box, {.where = where}).size();
    }

    /// Stores an object with all children that it holds and returns its id. An object that isn't
    /// stored gets a new one, also when it brought another.
    ///
    /// Over a stored object it replaces the whole graph: give a graph that was built anew the id of
    /// the stored one. Its children take the places of the stored ones in their order, rows that
    /// haven't changed aren't written, and what is left over is removed.
    template <class T>
    qint64 put(Box<T> box, T &object)
    {
        return put(modelOf(box), object);
    }

    /// Removes an object with everything that it owns. False when there is none.
    template <class T>
    bool remove(Box<T> box, qint64 id)
    {
        return remove(modelOf(box), id);
    }

    // For a type that is known only while running:
    QList<qint64> findIds(const EntityModel &entity, const Query &query);
    /// The numbers that `member` has in the objects that pass.
    QList<qint64> findNumbers(const EntityModel &entity, ptrdiff_t member, const Condition &where);

private:
    friend class Store;

    Transaction(const Store &store, Mode mode);
    void commit();

    template <class T>
    static const EntityModel &modelOf(Box<T> box)
    {
        return entityModel(box.entity);
    }
    static void report(const DamagedObjectError &error);

    /// Reads into the object that `place` gives, which is asked only if there is something to read.
    bool read(const EntityModel &entity, qint64 id, int depth,
              const std::function<Entity &()> &place);
    qint64 put(const EntityModel &entity, Entity &object);
    bool remove(const EntityModel &entity, qint64 id);

    bool load(const EntityModel &entity, qint64 id, StoredRow &row) const;
    void forEachMatch(const EntityModel &entity, const Condition &where,
                      const std::function<void(qint64 id, const StoredRow &row)> &visit);
    /// The other ends of a list relation, in the order in which they were stored.
    QList<qint64> relatedIds(const EntityModel &entity, const RelationModel &relation,
                             qint64 id) const;
    void putChild(const RelationModel &relation, Entity &parent, qint64 storedId);
    void putChildren(const EntityModel &entity, const RelationModel &relation, Entity &parent);
    void putLinks(const EntityModel &entity, const RelationModel &relation, qint64 id,
                  const QList<qint64> &targets);
    void setLink(const EntityModel &source, int relationId, qint64 from, qint64 to, bool isLinked);

    struct File;
    std::unique_ptr<File> m_file;
};

} // namespace tarnwick
