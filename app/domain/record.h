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

/// The type of a `Score` that was thrown for a team. Defined for those that have a team part.
template <class Score>
const RecordType &teamScoreType();

/// The type of this very record.
template <class Record>
const RecordType &recordType(const Record &record)
{
    if constexpr (requires { record.team; }) {
        if (record.team)
            return teamScoreType<Record>();
    }
    return recordType<Record>();
}

Json toMap(const RecordType &type, const void *record);
void readMap(const RecordType &type, const Json &map, void *record);
QString textForm(const RecordType &type, const void *record);
size_t hashOf(const RecordType &type, const void *record);
/// Of a map only the entry with this key, where one is named.
Json parseJson(QStringView text, std::string_view onlyKey = {});

template <class Record>
Json toMap(const Record &record)
{
    return toMap(recordType(record), &record);
}

template <class Record>
Record fromMap(const Json &map)
{
    Record record;
    if constexpr (requires { record.team; }) {
        if (map.is_object() && map.contains("player_id"))
            record.team.emplace();
    }
    readMap(recordType(record), map, &record);
    return record;
}

/// Compact JSON text.
template <class Record>
QString encodeModelJson(const Record &record)
{
    return QString::fromStdString(toMap(record).dump());
}

template <class Record>
Record decodeJsonRecord(QStringView text)
{
    return fromMap<Record>(parseJson(text));
}

/// For logs: the record's name and its fields.
template <class Record>
QString textForm(const Record &record)
{
    return textForm(recordType(record), &record);
}

/// Equal records have equal hashes.
template <class Record>
size_t hashOf(const Record &record)
{
    return hashOf(recordType(record), &record);
}

} // namespace tarnwick
