#include "storage/bindings/declaration.h"

#include <stdexcept>

namespace tarnwick
{

int PropertyModel::flags() const
{
    constexpr int isId = 1, isIndexed = 8, withoutZeros = 512;
    return type == PropertyType::Relation ? isIndexed | withoutZeros : id == 1 ? isId : 0;
}

const PropertyModel &EntityModel::property(ptrdiff_t offset) const
{
    for (const PropertyModel &property : properties) {
        if (property.offset == offset)
            return property;
    }
    throw std::logic_error(name + " doesn't store this member");
}

PropertyModel &EntityModel::relationProperty(const std::string &relation)
{
    for (PropertyModel &property : properties) {
        if (property.type == PropertyType::Relation && property.name == relation + "Id")
            return property;
    }
    throw std::logic_error(name + " has no relation " + relation);
}

Declaration declare(EntityModels &all, std::string name)
{
    EntityModel &entity = all.emplace_back();
    entity.name = std::move(name);
    return Declaration(entity).property("id", &Entity::id).property("uid", &Entity::uid);
}

Declaration &Declaration::lookupByUid()
{
    m_entity.properties[1].isLookup = true;
    return *this;
}

Declaration &Declaration::retired(int count)
{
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
    const auto find = [&](const std::string &name) -> EntityModel & {
        for (EntityModel &entity : all) {
            if (entity.name == name)
                return entity;
        }
        throw std::logic_error("no stored type is named " + name);
    };
    for (EntityModel &entity : all) {
        for (const PropertyModel &property : entity.properties) {
            if (property.type == PropertyType::Relation)
                find(property.relationTarget);
        }
        for (RelationModel &relation : entity.relations) {
            EntityModel &target = find(relation.targetName);
            relation.target = &target;
            switch (relation.kind) {
            case RelationModel::ToOne:
                relation.property = &entity.relationProperty(relation.name);
                break;
            case RelationModel::Backlink: {
                PropertyModel &property = target.relationProperty(relation.sourceRelation);
                property.isLookup |= relation.children != nullptr;
                relation.property = &property;
                break;
            }
            case RelationModel::Links:
                break;
            case RelationModel::BackLinks:
                for (const RelationModel &source : target.relations) {
                    if (source.name == relation.sourceRelation)
                        relation.relationId = source.relationId;
                }
            }
        }
    }
}

} // namespace tarnwick
