/*
 * Turns entities into FlatBuffers tables and back, led by the EntityModel instead of generated
 * code. StoredRow::load() must come first: it copies the bytes and remembers the type, and later
 * reads verify each field just before they use it, so damage shows as a DamagedObjectError that
 * names the type and the property. RowWriter goes through the properties twice, first for texts
 * and lists, then for the table that refers to them. Both directions find a value's place through
 * slotOf(), so a property's id must stay the same for as long as rows with it exist.
 */
#include "storage/bindings/row.h"

#include "domain/fresh_values.h"

#include <QList>
#include <QtEndian>

#include <algorithm>
#include <cstring>

namespace tarnwick
{

namespace
{

using flatbuffers::Offset;
using flatbuffers::String;
using Integers = flatbuffers::Vector<int64_t>;
using Texts = flatbuffers::Vector<Offset<String>>;

constexpr qint64 furthestMillisecond = 8'640'000'000'000'000; // a hundred million days

flatbuffers::voffset_t slotOf(const PropertyModel &property)
{
    // Property ids count from 1 and FlatBuffers fields from 0: id 1 is field 0 at vtable offset 4,
    // id 3 is field 2 at offset 8.
    return flatbuffers::FieldIndexToOffset(flatbuffers::voffset_t(property.id - 1));
}

/// Null for an optional member without a value.
template <class T>
const T *valueOf(const PropertyModel &property, const Entity &object)
{
    // The offset alone doesn't tell the member's C++ type. An optional member must be reached as
    // std::optional<T>, since its value and its flag lie together there.
    if (!property.isOptional)
        return &memberAt<T>(object, property.offset);
    const auto &value = memberAt<std::optional<T>>(object, property.offset);
    return value ? &*value : nullptr;
}

template <class T>
void setValue(const PropertyModel &property, Entity &object, T value)
{
    if (property.isOptional)
        memberAt<std::optional<T>>(object, property.offset) = std::move(value);
    else
        memberAt<T>(object, property.offset) = std::move(value);
}

} // namespace

void StoredRow::load(const EntityModel &entity, std::string_view bytes)
{
    m_entity = &entity;
    m_size = bytes.size();
    // Counted in units of eight bytes, and one more for the remainder: 20 bytes need 20 / 8 + 1 =
    // 3 units. m_size keeps the true length, so that bytes() and the verifier leave out the
    // padding.
    m_bytes.resize(m_size / sizeof(quint64) + 1);
    std::memcpy(m_bytes.data(), bytes.data(), m_size);

    flatbuffers::Verifier check = verifier();
    // A broken root doesn't throw here. It leaves m_table null, and the first access to a property
    // reports the damage.
    m_table = check.VerifyOffset(size_t(0))
                  ? flatbuffers::GetRoot<flatbuffers::Table>(m_bytes.data())
                  : nullptr;
    if (m_table && !check.VerifyTableStart(reinterpret_cast<const uint8_t *>(m_table)))
        m_table = nullptr;
}

std::string_view StoredRow::bytes() const
{
    return {reinterpret_cast<const char *>(m_bytes.data()), m_size};
}

flatbuffers::Verifier StoredRow::verifier() const
{
    return {reinterpret_cast<const uint8_t *>(m_bytes.data()), m_size};
}

DamagedObjectError StoredRow::damaged(const PropertyModel &property) const
{
    return DamagedObjectError("a stored " + m_entity->name + " is damaged at " + property.name);
}

template <class T>
std::optional<T> StoredRow::scalar(const PropertyModel &property) const
{
    const auto slot = slotOf(property);
    if (!m_table || !m_table->VerifyField<T>(verifier(), slot, sizeof(T)))
        throw damaged(property);
    // An absent field passes the verification above. It means no value, which differs from a
    // stored zero.
    if (!m_table->CheckField(slot))
        return std::nullopt;
    return m_table->GetField<T>(slot, T());
}

template <class T>
const T *StoredRow::pointer(const PropertyModel &property) const
{
    const auto slot = slotOf(property);
    // An absent field passes this check and gives a null pointer, which the checks below accept
    // too. Null therefore means no value, and damage always throws.
    if (!m_table || !m_table->VerifyOffset(verifier(), slot))
        throw damaged(property);
    const T *value = m_table->GetPointer<const T *>(slot);
    bool isSound;
    if constexpr (std::is_same_v<T, String>)
        isSound = verifier().VerifyString(value);
    else
        isSound = verifier().VerifyVector(value);
    if (!isSound)
        throw damaged(property);
    return value;
}

QString StoredRow::decoded(const String &text, const PropertyModel &property) const
{
    const QByteArrayView utf8(text.c_str(), qsizetype(text.size()));
    // The verifier looks at a string's length and its end but not at its encoding, and fromUtf8()
    // would quietly put replacement characters in place of invalid bytes.
    if (!utf8.isValidUtf8())
        throw damaged(property);
    return QString::fromUtf8(utf8);
}

std::optional<qint64> StoredRow::number(const PropertyModel &property) const
{
    // A flag takes one byte. Everything else is read as 64 bits, which suits integers, relations
    // and dates but not a Real or a text.
    if (property.type == PropertyType::Flag)
        return scalar<uint8_t>(property);
    return scalar<int64_t>(property);
}

std::optional<QString> StoredRow::text(const PropertyModel &property) const
{
    const String *value = pointer<String>(property);
    return value ? std::optional(decoded(*value, property)) : std::nullopt;
}

void StoredRow::read(Entity &object, const std::vector<ptrdiff_t> &members) const
{
    const auto isWanted = [&](ptrdiff_t member) {
        // An empty list of members asks for all of them.
        return members.empty() || std::ranges::find(members, member) != members.end();
    };
    for (const PropertyModel &property : m_entity->properties) {
        if (property.offset == PropertyModel::noMember || !isWanted(property.offset))
            continue;
        switch (property.type) {
        case PropertyType::Flag:
            // Here and in the other cases an absent field leaves the member as it was, so a
            // freshly made object keeps its defaults.
            if (const auto value = scalar<uint8_t>(property))
                setValue(property, object, *value != 0);
            break;
        case PropertyType::Integer:
        case PropertyType::Relation:
            if (const auto value = scalar<int64_t>(property))
                setValue(property, object, qint64(*value));
            break;
        case PropertyType::Real:
            if (const auto value = scalar<double>(property))
                setValue(property, object, *value);
            break;
        case PropertyType::Date:
            if (const auto value = scalar<int64_t>(property)) {
                // Checked before the conversion, so that a number out of range counts as damage
                // instead of becoming a date.
                if (*value < -furthestMillisecond || *value > furthestMillisecond)
                    throw damaged(property);
                setValue(property, object, localTime(*value));
            }
            break;
        case PropertyType::Text:
            if (auto value = text(property))
                setValue(property, object, std::move(*value));
            break;
        case PropertyType::Integers:
            if (const auto *values = pointer<Integers>(property)) {
                QList<int> list;
                for (flatbuffers::uoffset_t i = 0; i < values->size(); ++i) {
                    // The verifier doesn't look at how the numbers are aligned.
                    const auto value =
                        qFromLittleEndian<qint64>(values->Data() + i * sizeof(qint64));
                    // The numbers are stored with 64 bits but held as int. One that doesn't
                    // survive the cast is refused: 4294967296 would become 0.
                    if (value != int(value))
                        throw damaged(property);
                    list.append(int(value));
                }
                setValue(property, object, std::move(list));
            }
            break;
        case PropertyType::Texts:
            if (const auto *values = pointer<Texts>(property)) {
                // pointer() has verified only the vector of offsets. The strings they lead to must
                // be verified before the loop follows them.
                if (!verifier().VerifyVectorOfStrings(values))
                    throw damaged(property);
                QStringList list;
                for (const String *value : *values)
                    list.append(decoded(*value, property));
                setValue(property, object, std::move(list));
            }
            break;
        }
    }
}

std::string_view RowWriter::write(const EntityModel &entity, const Entity &object)
{
    const auto writeText = [this](const QString &text) {
        const QByteArray utf8 = text.toUtf8();
        return m_builder.CreateString(utf8.constData(), size_t(utf8.size()));
    };

    // Whatever has a length must be written before the table begins.
    m_builder.Clear();
    // One offset for each property, by its index in the model. 0 means that nothing was written;
    // an empty text or list still gets an offset of its own and so stays distinct from an optional
    // without a value.
    m_outside.assign(entity.properties.size(), 0);
    for (size_t i = 0; i < entity.properties.size(); ++i) {
        const PropertyModel &property = entity.properties[i];
        if (property.offset == PropertyModel::noMember)
            continue;
        if (property.type == PropertyType::Text) {
            if (const auto *text = valueOf<QString>(property, object))
                m_outside[i] = writeText(*text).o;
        } else if (property.type == PropertyType::Integers) {
            if (const auto *list = valueOf<QList<int>>(property, object))
                m_outside[i] =
                    m_builder.CreateVector(std::vector<int64_t>(list->begin(), list->end())).o;
        } else if (property.type == PropertyType::Texts) {
            if (const auto *list = valueOf<QStringList>(property, object)) {
                // Each string is finished before the vector of their offsets begins, because the
                // builder can't write one inside the other.
                std::vector<Offset<String>> texts;
                for (const QString &text : *list)
                    texts.push_back(writeText(text));
                m_outside[i] = m_builder.CreateVector(texts).o;
            }
        }
    }

    const auto table = m_builder.StartTable();
    for (size_t i = 0; i < entity.properties.size(); ++i) {
        const PropertyModel &property = entity.properties[i];
        if (property.offset == PropertyModel::noMember)
            continue;
        const auto slot = slotOf(property);
        switch (property.type) {
        case PropertyType::Flag:
            // AddElement() without a default writes false and zero as well. With a default it
            // would leave out equal values, and an optional holding 0 would come back empty.
            if (const auto *value = valueOf<bool>(property, object))
                m_builder.AddElement<uint8_t>(slot, *value);
            break;
        case PropertyType::Integer:
        case PropertyType::Relation:
            if (const auto *value = valueOf<qint64>(property, object))
                m_builder.AddElement<int64_t>(slot, *value);
            break;
        case PropertyType::Real:
            if (const auto *value = valueOf<double>(property, object))
                m_builder.AddElement(slot, *value);
            break;
        case PropertyType::Date:
            // An invalid date is stored as 0, while an optional without a date leaves its field
            // out.
            if (const auto *date = valueOf<QDateTime>(property, object))
                m_builder.AddElement<int64_t>(slot,
                                              date->isValid() ? date->toMSecsSinceEpoch() : 0);
            break;
        case PropertyType::Text:
        case PropertyType::Integers:
        case PropertyType::Texts:
            // The offset's type no longer matters here, as the table holds the same kind of
            // reference to a text and to a list.
            if (m_outside[i])
                m_builder.AddOffset(slot, Offset<void>(m_outside[i]));
            break;
        }
    }
    m_builder.Finish(Offset<flatbuffers::Table>(m_builder.EndTable(table)));
    // The view points into the builder's own buffer, so it holds only until the next write()
    // clears it or the writer goes.
    return {reinterpret_cast<const char *>(m_builder.GetBufferPointer()), m_builder.GetSize()};
}

} // namespace tarnwick
