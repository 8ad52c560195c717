// All stored types of the application, with the numbers under which the file knows them.
#pragma once

#include "storage/bindings/entity_model.h"

#include <string_view>

namespace tarnwick
{

/// In the order of their ids, which begin at 1. Made at the first call, from any thread.
const EntityModels &entityModels();

/// Throws std::logic_error for a name that isn't declared.
const EntityModel &entityModel(std::string_view name);

/// The highest numbers ever given out; a new type, relation property or link takes the next one.
inline constexpr int lastEntityId = 166;
inline constexpr int lastIndexId = 199;
inline constexpr int lastRelationId = 2;

enum class ModelPart { Entity, Property, Index, Relation };

/// A number that no other part of the model has, whatever its kind; the store itself goes by the
/// ids. `entityId` counts only for a property, whose id is its own within the entity.
quint64 modelUid(ModelPart part, int id, int entityId = 0);

} // namespace tarnwick
