// What the store knows of each stored type: its properties and how it hangs together with others.
// declaration.h makes these tables from the structs; the one writer and reader, the queries and the
// walks over a whole match all work from them.
#pragma once

#include "storage/bindings/entity.h"

#include <deque>
#include <string>

namespace tarnwick
{

struct EntityModel;

/// The numbers are part of the file's format.
enum class PropertyType {
    Flag = 1,
    Integer = 6,
    Real = 8,
    Text = 9,
    Date = 10,
    Relation = 11, ///< the id of another object, 0 for none
    Integers = 27,
    Texts = 30
};

struct PropertyModel {
    static constexpr ptrdiff_t noMember = -1;

    int id = 0; ///< from 1; also tells the value's place in the stored table
    std::string name = {};
    PropertyType type = PropertyType::Integer;
    bool isOptional = false;         ///< whether it can have no value
    ptrdiff_t offset = noMember;     ///< of the member in its struct; some properties serve nobody
    bool isLookup = false;           ///< whether it has a column and an index of its own
    std::string relationTarget = {}; ///< the entity that a relation points to

    // By these the model is described; the store itself doesn't need them.
    int indexId = 0; ///< a number of its own for each relation
    int flags() const;
};

/// Objects of another type that belong to an object.
struct RelationModel {
    enum Kind {
        PointsTo,    ///< a property of this object holds the other's id
        PointedToBy, ///< a property of the others holds this object's id
        LinksTo,     ///< pairs that the store keeps beside the objects
        LinkedFrom,  ///< the same pairs, seen from their target
    };

    Kind kind = PointsTo;
    std::string name = {};
    std::string targetName = {};
    std::string sourceRelation = {}; ///< the target's name for it, when seen from the other side
    int relationId = 0;              ///< of links: a number of their own
    bool isOwned = false;            ///< whether the others live and die with this object
    ptrdiff_t offset = PropertyModel::noMember; ///< of a ChildList, or the QList of others' ids

    // Found once all types are declared:
    const EntityModel *target = nullptr;
    const PropertyModel *property = nullptr; ///< the one that holds the id, where there is one
};

struct EntityModel {
    int id = 0;
    std::string name = {};
    int lastPropertyId = 0; ///< the highest ever given out
    std::vector<PropertyModel> properties;
    std::vector<RelationModel> relations;

    /// The one that stores the member at `offset`.
    const PropertyModel &property(ptrdiff_t offset) const;
};

/// All stored types. Their addresses stay while more are declared.
using EntityModels = std::deque<EntityModel>;

/// A stored type by its name, and the struct that holds its objects. One struct can serve several.
template <class T>
struct Box {
    const char *entity;
};

/// Where a member stands in its struct.
template <class Struct, class Value>
ptrdiff_t offsetOf(Value Struct::*member)
{
    static const Struct object;
    return reinterpret_cast<const char *>(&(object.*member)) -
           reinterpret_cast<const char *>(static_cast<const Entity *>(&object));
}

/// Where the id in an Owned stands, which is what the parent's property stores.
template <class Struct, class Child>
ptrdiff_t offsetOfId(Owned<Child> Struct::*member)
{
    static const Owned<Child> owned;
    return offsetOf(member) +
           (reinterpret_cast<const char *>(&owned.id) - reinterpret_cast<const char *>(&owned));
}

template <class Value>
Value &memberAt(Entity &object, ptrdiff_t offset)
{
    return *reinterpret_cast<Value *>(reinterpret_cast<char *>(&object) + offset);
}

template <class Value>
const Value &memberAt(const Entity &object, ptrdiff_t offset)
{
    return memberAt<Value>(const_cast<Entity &>(object), offset);
}

} // namespace tarnwick
