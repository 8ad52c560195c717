/*
 * Turns records into JSON maps, plain text and hashes, and maps back into records, by walking the
 * field table of a RecordType without knowing the record's C++ type. Each field gives the address
 * of its value and the functions for its type; a nested record comes back here through those
 * functions, one level deeper. A MappingError from deep inside gains a piece of its path at each
 * level on the way out.
 */
#include "domain/record_type.h"

namespace tarnwick
{

/// Deeper than any record; a text that nests further is damaged or hostile.
static constexpr int greatestDepth = 64;

std::string brief(const Json &json)
{
    if (json.is_structured())
        return json.is_array() ? "a list" : "a map";
    // This runs while an error is being built, so invalid UTF-8 is replaced instead of making dump
    // throw. A long text is cut to 57 bytes and three dots, 60 in all.
    const std::string text = json.dump(-1, ' ', false, Json::error_handler_t::replace);
    return text.size() <= 60 ? text : text.substr(0, 57) + "...";
}

QString readText(const Json &json)
{
    return QString::fromStdString(json.is_string() ? json.get_ref<const std::string &>()
                                                   : json.dump());
}

double readNumber(const Json &json)
{
    bool isNumber = json.is_number();
    const double value = isNumber ? json.get<double>() : readText(json).toDouble(&isNumber);
    if (!isNumber)
        throw MappingError("not a number: " + brief(json));
    return value;
}

qint64 readWholeNumber(const Json &json, qint64 least, qint64 greatest)
{
    // An unsigned number above INT64_MAX would wrap in get<qint64>. It counts as not whole here
    // and fails the range test below.
    bool isWhole = json.is_number_integer() &&
                   !(json.is_number_unsigned() && json.get<quint64>() > quint64(INT64_MAX));
    qint64 value = isWhole ? json.get<qint64>() : readText(json).toLongLong(&isWhole);
    if (!isWhole) {
        // Fractions are cut towards zero: 2.9 gives 2 and the text "-2.9" gives -2. The negated
        // test below also refuses NaN, which fails every comparison.
        const double real = std::trunc(readNumber(json));
        // 2^63 itself doesn't fit; every double below it does.
        if (!(real >= -0x1p63 && real < 0x1p63))
            throw MappingError("out of range: " + brief(json));
        value = qint64(real);
    }
    if (value < least || value > greatest)
        throw MappingError("out of range: " + brief(json));
    return value;
}

bool readFlag(const Json &json)
{
    if (json.is_boolean())
        return json.get<bool>();
    // Of the texts only "true" in exactly this spelling gives true.
    return json.is_number() ? json.get<double>() != 0 : readText(json) == u"true";
}

QDateTime readDate(const Json &json)
{
    QDateTime date;
    if (json.is_number())
        date = QDateTime::fromMSecsSinceEpoch(readWholeNumber(json, INT64_MIN, INT64_MAX));
    else if (json.is_string())
        date = QDateTime::fromString(readText(json), Qt::ISODateWithMs).toLocalTime();
    if (!date.isValid())
        throw MappingError("not a date: " + brief(json));
    return date;
}

std::string writeDate(const QDateTime &date)
{
    return date.toUTC().toString(Qt::ISODateWithMs).toStdString();
}

Json toMap(const RecordType &type, const void *record)
{
    Json map = Json::object();
    for (const Field &field : type.fields) {
        Json value = field.type().write(field.of(record));
        // Left out rather than written as null; readMap treats both alike.
        if (!value.is_null())
            map[field.key] = std::move(value);
    }
    return map;
}

void readMap(const RecordType &type, const Json &map, void *record)
{
    if (!map.is_object())
        throw MappingError("not a map: " + brief(map)).within('(' + type.name + ')');

    // These fields wait until all others are read, because their functions may look at any of
    // them. The order of the table then doesn't matter to them.
    std::vector<const Field *> toComplete;
    for (const Field &field : type.fields) {
        try {
            const auto entry = map.find(field.key);
            if (entry != map.end() && !entry->is_null())
                field.type().read(*entry, const_cast<void *>(field.of(record)));
            else if (field.required)
                throw MappingError("missing");
            else if (field.complete)
                toComplete.push_back(&field);
        } catch (const MappingError &error) {
            throw error.within('(' + type.name + ")." + field.key);
        }
    }
    for (const Field *field : toComplete)
        field->complete(record);
}

Json parseJson(QStringView text, std::string_view onlyKey)
{
    const auto keeps = [&](int depth, Json::parse_event_t event, const Json &read) {
        if (depth > greatestDepth)
            throw MappingError("nested too deeply");
        // Depth 1 holds the keys of the outermost map. A false answer for a key drops its entry,
        // while deeper keys are kept.
        const bool isKey = depth == 1 && event == Json::parse_event_t::key;
        return !isKey || onlyKey.empty() || read == onlyKey;
    };
    try {
        return Json::parse(text.toUtf8().toStdString(), keeps);
    } catch (const Json::exception &error) {
        // The depth error above is no Json::exception and passes through as it is, so callers meet
        // a MappingError either way.
        throw MappingError(error.what());
    }
}

QString textForm(const RecordType &type, const void *record)
{
    QStringList fields;
    for (const Field &field : type.fields)
        fields.append(QLatin1StringView(field.name) + ": "_L1 +
                      field.type().text(field.of(record)));
    return QString::fromStdString(type.name) + u'(' + fields.join(", "_L1) + u')';
}

size_t hashOf(const RecordType &type, const void *record)
{
    size_t seed = 0;
    for (const Field &field : type.fields)
        seed = qHashMulti(seed, field.type().hash(field.of(record)));
    return seed;
}

} // namespace tarnwick
