/*
 * Builds the tables of the stored types while the declarations run, then ties the types together.
 * Each property is appended with the next id, and lookup() marks the one appended last, so the
 * order of the calls matters. resolveRelations() belongs after the last declaration: it replaces
 * names by pointers into the deque of types and into their property vectors, and a property added
 * later could move its vector's elements away from under those pointers.
 */
#include "storage/bindings/declaration.h"

#include <stdexcept>

namespace tarnwick
{

Declaration declare(EntityModels &all, std::string name)
{
    EntityModel &entity = all.emplace_back();
    entity.name = std::move(name);
    // The object's id gets property id 1, which PropertyModel::flags() relies on, and the uid gets
    // 2, so a type's own properties start at 3.
    return Declaration(entity).property("id", &Entity::id).property("uid", &Entity::uid);
}

Declaration &Declaration::lookup()
{
    m_entity.properties.back().isLookup = true;
    return *this;
}

Declaration &Declaration::retired(int count)
{
    // Skips ids without adding a property: if the last id was 4, retired(2) makes it 6 and the
    // next property gets 7.
    m_entity.lastPropertyId += count;
    return *this;
}

Declaration &Declaration::add(PropertyModel property)
{
    property.id = ++m_entity.lastPropertyId;
    m_entity.properties.push_back(std::move(property));
    return *this;
}

Declaration &Declaration::addRelation(const std::string &relation, const std::string &target,
                                      ptrdiff_t offset)
{
    return add({.name = relation + "Id",
                .type = PropertyType::Relation,
                .offset = offset,
                .relationTarget = target});
}

Declaration &Declaration::relate(RelationModel relation)
{
    m_entity.relations.push_back(std::move(relation));
    return *this;
}

void resolveRelations(EntityModels &all)
{
    const auto entityNamed = [&](const std::string &name) -> EntityModel & {
        for (EntityModel &entity : all) {
            if (entity.name == name)
                return entity;
        }
        throw std::logic_error("no stored type is named " + name);
    };
    const auto propertyOf = [](EntityModel &entity, const std::string &relation) {
        for (PropertyModel &property : entity.properties) {
            // The suffix has to match the one that addRelation() appends.
            if (property.type == PropertyType::Relation && property.name == relation + "Id")
                return &property;
        }
        throw std::logic_error(entity.name + " has no relation " + relation);
    };
    for (EntityModel &entity : all) {
        for (const PropertyModel &property : entity.properties) {
            if (property.type == PropertyType::Relation)
                entityNamed(property.relationTarget); // a wrong name shows at the first start
        }
        for (RelationModel &relation : entity.relations) {
            EntityModel &target = entityNamed(relation.targetName);
            relation.target = &target;
            switch (relation.kind) {
            case RelationModel::PointsTo:
                relation.property = propertyOf(entity, relation.name);
                break;
            case RelationModel::PointedToBy: {
                PropertyModel *property = propertyOf(target, relation.sourceRelation);
                // The |= keeps a lookup that the declaration itself asked for when the relation
                // isn't owned.
                property->isLookup |= relation.isOwned; // so that a parent finds its children
                relation.property = property;
                break;
            }
            case RelationModel::LinksTo:
                break;
            case RelationModel::LinkedFrom:
                // The relationId was given in the declaration itself, so it is there even if the
                // target's own relations haven't been resolved yet.
                for (const RelationModel &source : target.relations) {
                    if (source.name == relation.sourceRelation)
                        relation.relationId = source.relationId;
                }
            }
        }
    }
}

} // namespace tarnwick
