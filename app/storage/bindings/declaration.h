// The words in which model/ declares a stored type.
//
//     declare(all, "TeamModel")
//         .property("name", &TeamModel::name)
//         .pointsTo("user", &TeamModel::userId, "UserModel")
//         .property("dbColor", &TeamModel::color);
//
// The order of the properties gives their ids and with them their places in the file: new ones go
// to the end, and one that is dropped leaves a retired() behind.
#pragma once

#include "storage/bindings/entity_model.h"

#include <QDateTime>
#include <QList>

namespace tarnwick
{

/// The stored type of a member's C++ type. Others can't be stored: a declaration doesn't compile.
template <class Value>
inline constexpr std::nullptr_t storedAs = nullptr;
template <>
inline constexpr PropertyType storedAs<qint64> = PropertyType::Integer;
template <>
inline constexpr PropertyType storedAs<bool> = PropertyType::Flag;
template <>
inline constexpr PropertyType storedAs<double> = PropertyType::Real;
template <>
inline constexpr PropertyType storedAs<QString> = PropertyType::Text;
template <>
inline constexpr PropertyType storedAs<QDateTime> = PropertyType::Date;
template <>
inline constexpr PropertyType storedAs<QList<int>> = PropertyType::Integers;
template <>
inline constexpr PropertyType storedAs<QStringList> = PropertyType::Texts;
template <class Value>
inline constexpr PropertyType storedAs<std::optional<Value>> = storedAs<Value>;

template <class Value>
inline constexpr bool isOptional = false;
template <class Value>
inline constexpr bool isOptional<std::optional<Value>> = true;

/// Fills an EntityModel. Untyped, so that the compiler has little to repeat for each struct.
class Declaration
{
public:
    explicit Declaration(EntityModel &entity)
        : m_entity(entity)
    {
    }

    template <class Struct, class Value>
    Declaration &property(const char *name, Value Struct::*member)
    {
        return add({.name = name,
                    .type = storedAs<Value>,
                    .isOptional = isOptional<Value>,
                    .offset = offsetOf(member)});
    }

    /// Objects are found quickly by the property before this word, however many there are. Right
    /// after declare() that is the uid.
    Declaration &lookup();

    /// One that nobody fills or reads; it keeps its place in the file.
    Declaration &unused(const char *name, PropertyType type)
    {
        return add({.name = name, .type = type});
    }
    Declaration &unusedRelation(const char *relation, const std::string &target)
    {
        return addRelation(relation, target, PropertyModel::noMember);
    }
    Declaration &retired(int count = 1);

    /// Another object by its id. The property takes the relation's name and "Id".
    template <class Struct>
    Declaration &pointsTo(const char *relation, qint64 Struct::*member, const std::string &target)
    {
        return addRelation(relation, target, offsetOf(member));
    }

    /// One child of its own.
    template <class Struct, class Child>
    Declaration &owns(const char *relation, Owned<Child> Struct::*member, const std::string &target)
    {
        addRelation(relation, target, offsetOfId(member));
        return relate({.kind = RelationModel::PointsTo,
                       .name = relation,
                       .targetName = target,
                       .isOwned = true,
                       .offset = offsetOf(member)});
    }

    /// A list of children of its own, each of which points back by `sourceRelation`.
    template <class Struct, class Child>
    Declaration &owns(const char *name, Children<Child> Struct::*member, const std::string &target,
                      const char *sourceRelation)
    {
        return relate({.kind = RelationModel::PointedToBy,
                       .name = name,
                       .targetName = target,
                       .sourceRelation = sourceRelation,
                       .isOwned = true,
                       .offset = offsetOf(member)});
    }

    /// A list of children of its own that have no pointer back.
    template <class Struct, class Child>
    Declaration &owns(const char *name, Children<Child> Struct::*member, const std::string &target,
                      int relationId)
    {
        return relate({.kind = RelationModel::LinksTo,
                       .name = name,
                       .targetName = target,
                       .relationId = relationId,
                       .isOwned = true,
                       .offset = offsetOf(member)});
    }

    /// Objects that this one is linked with and that live without it, by their ids.
    template <class Struct>
    Declaration &linksTo(const char *name, QList<qint64> Struct::*member, const std::string &target,
                         int relationId)
    {
        return relate({.kind = RelationModel::LinksTo,
                       .name = name,
                       .targetName = target,
                       .relationId = relationId,
                       .offset = offsetOf(member)});
    }

    /// The same links seen from the other side: filled by reading, never written.
    template <class Struct>
    Declaration &linkedFrom(const char *name, QList<qint64> Struct::*member,
                            const std::string &source, const char *sourceRelation)
    {
        return relate({.kind = RelationModel::LinkedFrom,
                       .name = name,
                       .targetName = source,
                       .sourceRelation = sourceRelation,
                       .offset = offsetOf(member)});
    }

    /// Objects that point to this one and that nobody reads from here.
    Declaration &pointedToBy(const char *name, const std::string &source,
                             const char *sourceRelation)
    {
        return relate({.kind = RelationModel::PointedToBy,
                       .name = name,
                       .targetName = source,
                       .sourceRelation = sourceRelation});
    }

private:
    Declaration &add(PropertyModel property);
    Declaration &addRelation(const std::string &relation, const std::string &target,
                             ptrdiff_t offset);
    Declaration &relate(RelationModel relation);

    EntityModel &m_entity;
};

/// Begins with the two properties that every object has.
Declaration declare(EntityModels &all, std::string name);

/// Resolves the names in all relations, once everything is declared.
void resolveRelations(EntityModels &all);

} // namespace tarnwick
