// The field table behind record.h and how each kind of value is written and read. Only
// records.cpp, which holds the tables, and record.cpp include this.
#pragma once

#include "domain/enums.h"
#include "domain/ordered_map.h"
#include "domain/record.h"

#include <QDateTime>

#include <nlohmann/json.hpp>

#include <cmath>
#include <variant>
#include <vector>

namespace tarnwick
{

using namespace Qt::StringLiterals;

/// What can be done with a value of one C++ type, seen from outside as a plain address.
struct ValueType {
    Json (*write)(const void *value); ///< null for nothing
    void (*read)(const Json &json, void *value);
    QString (*text)(const void *value);
    size_t (*hash)(const void *value);
};

template <class T>
const ValueType &valueType();

// One row of a record's table. It holds plain function pointers instead of the member's type, so
// that fields of different types fit into one vector and record.cpp can walk them all alike.
struct Field {
    // Shown by textForm, while maps and error paths use the key.
    const char *name;
    std::string key; ///< in maps and texts
    // A function, not a finished table: it is called when a field is used, not when the row is
    // made.
    const ValueType &(*type)();
    const void *(*of)(const void *record);
    // readMap tests this before `complete`, so a required field is never completed but throws
    // "missing" when its key is absent or null.
    bool required = false;
    /// The value when the map has none, where it depends on the record's other fields.
    void (*complete)(void *record) = nullptr;

    // Returns a changed copy and leaves this row alone, so it can follow directly on field()
    // inside a table.
    Field must() const
    {
        Field field = *this;
        field.required = true;
        return field;
    }
    // The function gets the address of the whole record once the fields present in the map have
    // been read. It has to cast that address to the record's own type.
    Field orElse(void (*completeIt)(void *)) const
    {
        Field field = *this;
        field.complete = completeIt;
        return field;
    }
};

struct RecordType {
    std::string name;
    // Their order is the order of the keys in a written map and of the fields in a text, and it
    // enters into the hash.
    std::vector<Field> fields;
};

// How values are written, read and shown. One specialisation for each kind of value.

QString readText(const Json &json);
double readNumber(const Json &json);
// Both bounds are themselves allowed. Texts are read as numbers too, which map keys rely on.
qint64 readWholeNumber(const Json &json, qint64 least, qint64 greatest);
bool readFlag(const Json &json);
QDateTime readDate(const Json &json);
std::string writeDate(const QDateTime &date);
std::string brief(const Json &json); ///< for error texts

// The general case: a type that matches no specialisation below is taken for a record and needs
// its recordType. Going back through record.h is what lets records nest.
template <class T>
struct Value { // a record
    static Json write(const T &value) { return toMap(value); }
    // The new record is complete before it is assigned, so an error leaves the old value
    // untouched.
    static void read(const Json &json, T &value) { value = fromMap<T>(json); }
    static QString text(const T &value) { return textForm(value); }
    static size_t hash(const T &value) { return hashOf(value); }
};

/// What plain values have in common: their text and hash come from Qt.
template <class T>
struct PlainValue {
    static QString text(const T &value) { return QVariant::fromValue(value).toString(); }
    static size_t hash(const T &value) { return qHash(value); }
};

template <>
struct Value<QString> : PlainValue<QString> {
    static Json write(const QString &value) { return value.toStdString(); }
    static void read(const Json &json, QString &value) { value = readText(json); }
};

// bool is an integral type as well. This full specialisation takes precedence over the next one,
// so that flags are written as true and false and read by readFlag.
template <>
struct Value<bool> : PlainValue<bool> {
    static Json write(bool value) { return value; }
    static void read(const Json &json, bool &value) { value = readFlag(json); }
};

template <class T>
requires std::integral<T>
struct Value<T> : PlainValue<T> {
    static Json write(T value) { return value; }
    static void read(const Json &json, T &value)
    {
        using Limits = std::numeric_limits<T>;
        // The limits pass through qint64, so T must be a type whose limits fit into it. A quint32
        // takes 0 to 4294967295; 4294967296 is out of range instead of wrapping to 0.
        value = T(readWholeNumber(json, qint64(Limits::min()), qint64(Limits::max())));
    }
};

template <>
struct Value<double> : PlainValue<double> {
    static Json write(double value) { return value; }
    static void read(const Json &json, double &value) { value = readNumber(json); }
};

template <>
struct Value<QDateTime> : PlainValue<QDateTime> {
    static Json write(const QDateTime &value) { return writeDate(value); }
    static void read(const Json &json, QDateTime &value) { value = readDate(json); }
    // Hides the text from PlainValue to keep the milliseconds. Unlike writeDate it doesn't convert
    // to UTC first.
    static QString text(const QDateTime &value) { return value.toString(Qt::ISODateWithMs); }
};

template <class T>
requires std::is_enum_v<T>
struct Value<T> {
    static Json write(T value) { return enumTexts<T>().texts[size_t(value)]; }
    static void read(const Json &json, T &value)
    {
        // A number isn't taken for an index: for a WinType the text "firstTo" is read, while 1
        // throws "no WinType is 1".
        const auto found = json.is_string() ? enumOf<T>(readText(json)) : std::nullopt;
        if (!found)
            throw MappingError(std::string("no ") + enumTexts<T>().name + " is " + brief(json));
        value = *found;
    }
    static QString text(T value)
    {
        return QString::fromLatin1(enumTexts<T>().name) + u'.' + textOf(value);
    }
    static size_t hash(T value) { return size_t(value); }
};

template <class T>
struct Value<std::optional<T>> {
    static Json write(const std::optional<T> &value)
    {
        // Json() is null, which makes toMap leave the field out. Inside a list it stays as a null
        // item and keeps its place.
        return value ? Value<T>::write(*value) : Json();
    }
    static void read(const Json &json, std::optional<T> &value)
    {
        // readMap passes no null on, but an item of a list or a map can be one. emplace runs
        // before the read, so after an error the optional holds a fresh T, not its former value.
        if (json.is_null())
            value.reset();
        else
            Value<T>::read(json, value.emplace());
    }
    static QString text(const std::optional<T> &value)
    {
        return value ? Value<T>::text(*value) : QStringLiteral("null");
    }
    // Nothing hashes to 0, as does the first value of an enumeration. Different values may share a
    // hash; only equal ones must agree.
    static size_t hash(const std::optional<T> &value) { return value ? Value<T>::hash(*value) : 0; }
};

template <class T>
struct Value<QList<T>> {
    static Json write(const QList<T> &value)
    {
        Json items = Json::array();
        for (const T &item : value)
            items.push_back(Value<T>::write(item));
        return items;
    }
    static void read(const Json &json, QList<T> &value)
    {
        if (!json.is_array())
            throw MappingError("not a list: " + brief(json));
        // The old items go first, so an error further on leaves the items read up to then.
        value.clear();
        value.reserve(qsizetype(json.size()));
        for (const Json &item : json) {
            T read;
            try {
                Value<T>::read(item, read);
            } catch (const MappingError &error) {
                // The path shows the item's content, not its position: "x" in a list of int gives
                // ["x"].item: not a number: "x".
                throw error.within("[" + brief(item) + "].item");
            }
            value.append(std::move(read));
        }
    }
    static QString text(const QList<T> &value)
    {
        QStringList items;
        for (const T &item : value)
            items.append(Value<T>::text(item));
        return u'(' + items.join(", "_L1) + u')';
    }
    static size_t hash(const QList<T> &value)
    {
        size_t seed = 0;
        for (const T &item : value)
            seed = qHashMulti(seed, Value<T>::hash(item));
        return seed;
    }
};

/// Keys are texts in JSON; numbers are written as theirs.
template <class Key, class T>
struct Value<OrderedMap<Key, T>> {
    using Map = OrderedMap<Key, T>;

    static Json write(const Map &value)
    {
        Json map = Json::object();
        for (const auto &[key, item] : value) {
            const Json name = Value<Key>::write(key);
            // A text key is taken without the quotes that dump would add; a number key such as 1
            // becomes "1".
            map[name.is_string() ? name.template get<std::string>() : name.dump()] =
                Value<T>::write(item);
        }
        return map;
    }
    static void read(const Json &json, Map &value)
    {
        if (!json.is_object())
            throw MappingError("not a map: " + brief(json));
        value = {};
        for (const auto &[name, item] : json.items()) {
            Key key;
            T read;
            try {
                // The name goes in as a JSON text, so the key's own reader decides: for an int
                // key, readWholeNumber turns "1" back into 1.
                Value<Key>::read(Json(name), key);
            } catch (const MappingError &error) {
                throw error.within("[" + name + "].key");
            }
            try {
                Value<T>::read(item, read);
            } catch (const MappingError &error) {
                throw error.within("[" + name + "].value");
            }
            // Entries keep the order of the JSON. Names that read as the same key, such as "1" and
            // "01" for an int, share one entry: the later value replaces the earlier one in its
            // place.
            value.insert(key, std::move(read));
        }
    }
    static QString text(const Map &value)
    {
        QStringList items;
        for (const auto &[key, item] : value)
            items.append(Value<Key>::text(key) + ": "_L1 + Value<T>::text(item));
        return u'{' + items.join(", "_L1) + u'}';
    }
    // Depends on the order of the entries, just as the map's operator== does.
    static size_t hash(const Map &value)
    {
        size_t seed = 0;
        for (const auto &[key, item] : value)
            seed = qHashMulti(seed, Value<Key>::hash(key), Value<T>::hash(item));
        return seed;
    }
};

/// A participant: the kinds are told apart by "__type".
template <class... Kinds>
struct Value<std::variant<Kinds...>> {
    using Participant = std::variant<Kinds...>;

    static Json write(const Participant &value)
    {
        return std::visit(
            [](const auto &kind) {
                using Kind = std::decay_t<decltype(kind)>;
                Json map = Value<Kind>::write(kind);
                // Added after the fields, so it stands last in the map. It must be the same name
                // that readAs compares with.
                map["__type"] = recordType<Kind>().name;
                return map;
            },
            value);
    }
    static void read(const Json &json, Participant &value)
    {
        // The variant has a recordType of its own besides those of its kinds; its name serves the
        // error texts here.
        const std::string &interface = recordType<Participant>().name;
        if (!json.is_object() || !json.contains("__type"))
            throw MappingError("Cannot instantiate class " + interface +
                               ", no valid constructor found.");
        const std::string kind = readText(json["__type"]).toStdString();
        // Tries the kinds in the order of the variant and stops at the first whose name fits. The
        // others return false without touching the value.
        if (!(readAs<Kinds>(kind, json, value) || ...))
            throw MappingError("no kind of " + interface + " is " + kind);
    }
    static QString text(const Participant &value)
    {
        return std::visit(
            [](const auto &kind) { return Value<std::decay_t<decltype(kind)>>::text(kind); },
            value);
    }
    // Covers the fields only. The kind isn't mixed in, so two kinds with the same field hashes
    // share one hash, though they are never equal.
    static size_t hash(const Participant &value)
    {
        return std::visit(
            [](const auto &kind) { return Value<std::decay_t<decltype(kind)>>::hash(kind); },
            value);
    }

private:
    template <class Kind>
    static bool readAs(const std::string &kind, const Json &json, Participant &value)
    {
        if (kind != recordType<Kind>().name)
            return false;
        // emplace switches the variant to the new kind before anything is read, so the former
        // participant is gone even if the read throws.
        Value<Kind>::read(json, value.template emplace<Kind>());
        return true;
    }
};

// Joins the typed functions of Value<T> to the untyped ones of ValueType. The casts check nothing:
// the address must be that of a T, which field() ensures by taking both from the same member.
template <class T>
const ValueType &valueType()
{
    static constexpr ValueType type{
        [](const void *value) { return Value<T>::write(*static_cast<const T *>(value)); },
        [](const Json &json, void *value) { Value<T>::read(json, *static_cast<T *>(value)); },
        [](const void *value) { return Value<T>::text(*static_cast<const T *>(value)); },
        [](const void *value) { return Value<T>::hash(*static_cast<const T *>(value)); },
    };
    return type;
}

/// A field by its member pointer; `Record` is named too because the member may be inherited.
template <class Record, auto Member>
Field field(const char *name, const std::string &key)
{
    using T = std::decay_t<decltype(std::declval<Record>().*Member)>;
    // Member is a template argument and so needs no capture; only a lambda without captures turns
    // into the plain function pointer that Field keeps.
    return {name, key, &valueType<T>, [](const void *record) -> const void * {
                return &(static_cast<const Record *>(record)->*Member);
            }};
}

} // namespace tarnwick
