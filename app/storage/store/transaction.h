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

    Mode mode() const;

    template <class T>
    std::optional<T> get(Box<T> box, qint64 id, int depth = RowOnly)
    {
        std::optional<T> object;
        load(modelOf(box), {id}, depth,
             [&](const Graph &stored) { read(stored, object.emplace()); });
        return object;
    }

    /// Damaged objects are left out and reported in the log, so that the others can be used. Read
    /// no deeper than what is shown: damage anywhere in a graph that is read costs its object.
    template <class T>
    std::vector<T> find(Box<T> box, const Query &query = {}, int depth = RowOnly)
    {
        std::vector<T> objects;
        forEach(box, query, depth, [&](T &object) { objects.push_back(std::move(object)); });
        return objects;
    }

    /// The same for objects that needn't all be in memory at once.
    template <class T, class Use>
    void forEach(Box<T> box, const Query &query, int depth, Use use)
    {
        load(modelOf(box), findIds(box, query), depth, [&](const Graph &stored) {
            try {
                T object;
                read(stored, object, query.members);
                use(object);
            } catch (const DamagedObjectError &error) {
                report(error);
            }
        });
    }

    /// Throws NotUniqueError when there is more than one. Throws DamagedObjectError where damage
    /// leaves open whether there is one: it must not be taken for none.
    template <class T>
    std::optional<T> findUnique(Box<T> box, const Condition &where)
    {
        const QList<qint64> ids = findSoundIds(modelOf(box), {.where = where, .limit = 2});
        if (ids.size() > 1)
            throw NotUniqueError(std::string("more than one ") + box.entity + " was found");
        return ids.isEmpty() ? std::nullopt : get(box, ids.first());
    }

    template <class T>
    QList<qint64> findIds(Box<T> box, const Query &query = {})
    {
        return findIds(modelOf(box), query);
    }

    template <class T>
    qint64 count(Box<T> box, const Condition &where = {})
    {
        return count(modelOf(box), where);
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

    /// For a type that is known only while running.
    QList<qint64> findIds(const EntityModel &entity, const Query &query);

private:
    friend class Store;
    struct Graph; ///< an object as it lies in the file, with what it owns
    struct File;

    Transaction(Store &store, Mode mode);
    void commit();

    template <class T>
    static const EntityModel &modelOf(Box<T> box)
    {
        return entityModel(box.entity);
    }
    static void report(const DamagedObjectError &error);

    QList<qint64> findSoundIds(const EntityModel &entity, const Query &query);
    qint64 count(const EntityModel &entity, const Condition &where);

    /// Visits those of the objects that there are, in the order of the ids.
    void load(const EntityModel &type, const QList<qint64> &ids, int depth,
              const std::function<void(const Graph &stored)> &visit);
    void loadChildren(const EntityModel &type, const std::vector<Graph *> &parents, int depth);
    /// Gives the children, which stand in their parents.
    std::vector<Graph *> loadRelation(const EntityModel &type, const RelationModel &relation,
                                      const std::vector<Graph *> &parents);
    void read(const Graph &stored, Entity &object, const std::vector<ptrdiff_t> &members = {});

    qint64 put(const EntityModel &type, Entity &object);
    qint64 put(const EntityModel &type, Entity &object, const Graph *stored);
    QList<qint64> putChildren(const RelationModel &relation, Entity &parent,
                              const std::vector<Graph> &stored);
    bool remove(const EntityModel &type, qint64 id);
    void remove(const Graph &stored);

    std::unique_ptr<File> m_file;
};

} // namespace tarnwick
