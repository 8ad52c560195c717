#include "storage/model/model.h"

#include "storage/bindings/declaration.h"
#include "storage/model/atc.h"
#include "storage/model/cricket.h"
#include "storage/model/people.h"
#include "storage/model/x01.h"

#include <algorithm>
#include <stdexcept>
#include <unordered_map>

namespace tarnwick
{

namespace
{

/// Ids were given out in four rounds, by name within a round. A type that is added now needs a
/// round of its own, with the id after lastEntityId.
std::pair<int, std::string_view> placeOf(const EntityModel &entity)
{
    const std::string_view name = entity.name;
    if (name.starts_with("Atc"))
        return {3, {}}; // in the order of their declaration
    return {name.starts_with("X01Bot") ? 2 : name.starts_with("CricketBot") ? 1 : 0, name};
}

void giveIds(EntityModels &all)
{
    std::ranges::stable_sort(all, {}, placeOf);
    int entityId = 0;
    int indexId = 0;
    for (EntityModel &entity : all) {
        entity.id = ++entityId;
        for (PropertyModel &property : entity.properties) {
            if (property.type == PropertyType::Relation)
                property.indexId = ++indexId;
        }
    }
}

} // namespace

const EntityModels &entityModels()
{
    static const EntityModels models = [] {
        EntityModels all;
        declarePeople(all);
        declareX01(all);
        declareCricket(all);
        declareAtc(all);
        giveIds(all);
        resolveRelations(all);
        return all;
    }();
    return models;
}

const EntityModel &entityModel(std::string_view name)
{
    static const auto byName = [] {
        std::unordered_map<std::string_view, const EntityModel *> models;
        for (const EntityModel &entity : entityModels())
            models.emplace(entity.name, &entity);
        return models;
    }();
    const auto found = byName.find(name);
    if (found == byName.end())
        throw std::logic_error("no stored type is named " + std::string(name));
    return *found->second;
}

quint64 modelUid(ModelPart part, int id, int entityId)
{
    // Three were fixed before the others were derived.
    if (part == ModelPart::Entity && id == lastEntityId)
        return 2402074818253867297;
    if (part == ModelPart::Index && id == lastIndexId)
        return 2318394392484529453;
    if (part == ModelPart::Relation && id == lastRelationId)
        return 4359309049753925985;
    // Odd factors and shifts lose nothing, so different parts stay different below 2^63.
    quint64 uid = quint64(part) << 40 | quint64(entityId) << 20 | quint64(id);
    uid = uid * 0x9E3779B97F4A7C15 % (quint64(1) << 63);
    uid ^= uid >> 31;
    return uid * 0xBF58476D1CE4E5B9 % (quint64(1) << 63);
}

} // namespace tarnwick
