// The bytes of one stored object, and the one writer and the one reader for all types.
//
// An object is one FlatBuffers table in which the property with id n has slot n - 1. What is
// written to a file can come back damaged, so every access is checked first.
#pragma once

#include "storage/bindings/entity_model.h"
#include "storage/bindings/errors.h"

#include <flatbuffers/flatbuffers.h>

#include <string_view>

namespace tarnwick
{

class StoredRow
{
public:
    StoredRow() = default;
    StoredRow(StoredRow &&) = default; // a copy would read the original's bytes
    StoredRow &operator=(StoredRow &&) = default;

    /// Takes a copy: where the file keeps the bytes they aren't aligned and don't stay.
    void load(const EntityModel &entity, std::string_view bytes);

    std::string_view bytes() const;

    // These give no value where the row has none and throw where it is damaged.
    std::optional<qint64> number(const PropertyModel &property) const; ///< also a flag or a date
    std::optional<QString> text(const PropertyModel &property) const;

    /// Fills these members, or all. Those without a stored value stay as they are.
    void read(Entity &object, const std::vector<ptrdiff_t> &members = {}) const;

private:
    template <class T>
    std::optional<T> scalar(const PropertyModel &property) const;
    template <class T>
    const T *pointer(const PropertyModel &property) const;
    QString decoded(const flatbuffers::String &text, const PropertyModel &property) const;
    flatbuffers::Verifier verifier() const;
    DamagedObjectError damaged(const PropertyModel &property) const;

    const EntityModel *m_entity = nullptr;
    std::vector<quint64> m_bytes;
    size_t m_size = 0;
    const flatbuffers::Table *m_table = nullptr; ///< null when the bytes hold none
};

class RowWriter
{
public:
    /// The bytes stay until the next call.
    std::string_view write(const EntityModel &entity, const Entity &object);

private:
    flatbuffers::FlatBufferBuilder m_builder;
    std::vector<flatbuffers::uoffset_t> m_outside; ///< where texts and lists begin
};

} // namespace tarnwick
