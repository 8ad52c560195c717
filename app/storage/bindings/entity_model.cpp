/*
 * Derives a property's flags from its type and id, and finds the property that stores a member by
 * the member's offset.
 */
#include "storage/bindings/entity_model.h"

#include <stdexcept>

namespace tarnwick
{

int PropertyModel::flags() const
{
    constexpr int isId = 1, isIndexed = 8, withoutZeros = 512;
    // A relation gives 8 | 512 = 520, whatever its id.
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

} // namespace tarnwick
