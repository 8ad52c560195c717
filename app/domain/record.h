// Records as maps, JSON text, plain text and hashes. All of it follows from one field table for
// each record (records.cpp); nothing here is written for a single record.
//
//     QString text = encodeModelJson(settings);
//     auto settings = decodeJsonRecord<X01GameSettings>(text);   // throws MappingError
//
// In a map, a field stands under its name in snake case; one without a value is left out. Reading
// is lenient: a missing key gives the record's default, a number may be a text, unknown keys are
// passed over.
#pragma once

#include <QString>

#include <nlohmann/json.hpp>

#include <stdexcept>

namespace tarnwick
{

using Json = nlohmann::ordered_json;

/// A map that can't be read as its record. The text names the way to the place and the reason.
class MappingError : public std::runtime_error
{
public:
    explicit MappingError(const std::string &cause)
        : MappingError({}, cause)
    {
    }

    /// The same error as seen from one level further out.
    MappingError within(const std::string &outer) const { return {outer + m_path, m_cause}; }

private:
    MappingError(const std::string &path, const std::string &cause)
        : std::runtime_error(path.empty() ? cause : path + ": " + cause)
        , m_path(path)
        , m_cause(cause)
    {
    }

    std::string m_path, m_cause;
};

struct RecordType; ///< a record's name and field table

/// Defined for every record of the domain.
template <class Record>
const RecordType &recordType();

Json toMap(const RecordType &type, const void *record);
void readMap(const RecordType &type, const Json &map, void *record);
QString toJsonText(const RecordType &type, const void *record);
void readJsonText(const RecordType &type, QStringView text, void *record);
QString textForm(const RecordType &type, const void *record);
size_t hashOf(const RecordType &type, const void *record);

template <class Record>
Json toMap(const Record &record)
{
    return toMap(recordType<Record>(), &record);
}

template <class Record>
Record fromMap(const Json &map)
{
    Record record;
    readMap(recordType<Record>(), map, &record);
    return record;
}

/// Compact JSON text.
template <class Record>
QString encodeModelJson(const Record &record)
{
    return toJsonText(recordType<Record>(), &record);
}

template <class Record>
Record decodeJsonRecord(QStringView text)
{
    Record record;
    readJsonText(recordType<Record>(), text, &record);
    return record;
}

/// For logs: the record's name and its fields.
template <class Record>
QString textForm(const Record &record)
{
    return textForm(recordType<Record>(), &record);
}

/// Equal records have equal hashes.
template <class Record>
size_t hashOf(const Record &record)
{
    return hashOf(recordType<Record>(), &record);
}

} // namespace tarnwick
