// Which member of a record is stored in which member of its entity, said once for both directions:
//
//     void copyMembers(auto copy, Is<HitAttempts> auto &record, auto &entity)
//     {
//         copy(record.hit, entity.hit);
//         copy(record.attempts, entity.attempts);
//     }
//
// `copy` is ToEntity or ToRecord. Both know how values, lists and maps are stored, and call
// copyMembers() for the records in them.
#pragma once

#include "domain/match.h"
#include "domain/record.h"
#include "storage/bindings/entity.h"
#include "storage/bindings/errors.h"

#include <concepts>

namespace tarnwick
{

template <class Record, class Wanted>
concept Is = std::derived_from<std::remove_const_t<Record>, Wanted>;

/// A part that says who of a team threw is stored as that member's uid.
template <class Part>
concept TeamPart = requires(const Part &part)
{
    part.playerId;
};

template <class Enum>
Enum storedEnum(const QString &text)
{
    const auto value = enumOf<Enum>(text);
    if (!value)
        throw DamagedObjectError(std::string(enumTexts<Enum>().name) + " can't be \"" +
                                 text.toStdString() + '"');
    return *value;
}

/// Fills a new entity.
struct ToEntity {
    template <class Value, class Stored>
    void operator()(const Value &value, Stored &stored) const
    {
        if constexpr (std::is_enum_v<Value>)
            stored = textOf(value);
        else if constexpr (std::is_same_v<Stored, QString> && requires { value.uid; })
            stored = encodeModelJson(value);
        else
            stored = value;
    }

    template <TeamPart Part>
    void operator()(const std::optional<Part> &team, QString &playerId) const
    {
        playerId = team ? team->playerId : QString();
    }

    void operator()(const OrderedMap<int, QList<int>> &legs, QStringList &texts) const
    {
        for (const auto &[set, legsOfSet] : legs) {
            for (const int leg : legsOfSet)
                texts.append(QStringLiteral("%1-%2").arg(set).arg(leg));
        }
    }

    template <class Record, class Row>
    void operator()(const Record &record, Owned<Row> &row) const
    {
        fill(record, row.emplace());
    }

    template <class Record, class Row>
    void operator()(const QList<Record> &records, Children<Row> &rows) const
    {
        for (const Record &record : records)
            fill(record, rows.emplace_back());
    }

    template <class Record, class Row>
    void operator()(const PerLeg<Record> &legs, Children<Row> &rows) const
    {
        for (const auto &[set, legsOfSet] : legs) {
            for (const auto &[leg, record] : legsOfSet) {
                const size_t first = rows.size();
                if constexpr (requires { record.uid; })
                    fill(record, rows.emplace_back());
                else
                    (*this)(record, rows);
                for (size_t i = first; i < rows.size(); ++i) {
                    rows[i].set = set;
                    rows[i].leg = leg;
                }
            }
        }
    }

    /// Each row has its key in a member of its own.
    template <class Record, class Row, class Owner>
    void byKey(const OrderedMap<int, Record> &records, Children<Row> &rows,
               qint64 Owner::*key) const
    {
        for (const auto &[number, record] : records) {
            Row &row = rows.emplace_back();
            row.*key = number;
            fill(record, row);
        }
    }

    template <class Record, class Row>
    void fill(const Record &record, Row &row) const
    {
        if constexpr (requires { record.uid; })
            row.uid = record.uid;
        copyMembers(*this, record, row);
    }

    /// An empty place in a log: a row without a label.
    template <class Record, class Row>
    void fill(const std::optional<Record> &record, Row &row) const
    {
        if (record)
            fill(*record, row);
    }
};

/// Fills a new record. What isn't stored keeps its first value. Throws a DamagedObjectError for
/// what can't have been written.
struct ToRecord {
    template <class Value, class Stored>
    void operator()(Value &value, const Stored &stored) const
    {
        if constexpr (std::is_enum_v<Value>)
            value = storedEnum<Value>(stored);
        else if constexpr (std::is_same_v<Stored, QString> && requires { value.uid; })
            readJson(value, stored);
        else
            value = stored;
    }

    template <TeamPart Part>
    void operator()(std::optional<Part> &team, const QString &playerId) const
    {
        if (!playerId.isEmpty())
            team = Part{.playerId = playerId};
    }

    void operator()(OrderedMap<int, QList<int>> &legs, const QStringList &texts) const
    {
        for (const QString &text : texts) {
            const QStringList numbers = text.split(u'-');
            bool isLeg = false;
            const int leg = numbers.value(1).toInt(&isLeg);
            if (!isLeg)
                throw DamagedObjectError("no leg is called \"" + text.toStdString() + '"');
            legs[numbers.first().toInt()].append(leg);
        }
    }

    template <class Record, class Row>
    void operator()(Record &record, const Owned<Row> &row) const
    {
        if (row)
            fill(record, *row);
    }

    template <class Record, class Row>
    void operator()(QList<Record> &records, const Children<Row> &rows) const
    {
        for (const Row &row : rows)
            fill(records.emplaceBack(), row);
    }

    template <class Record, class Row>
    void operator()(PerLeg<Record> &legs, const Children<Row> &rows) const
    {
        legs = {};
        for (const Row &row : rows) {
            Record &record = legs[row.set][row.leg];
            if constexpr (requires { record.uid; })
                fill(record, row);
            else
                fill(record.emplaceBack(), row);
        }
    }

    template <class Record, class Row, class Owner>
    void byKey(OrderedMap<int, Record> &records, const Children<Row> &rows,
               qint64 Owner::*key) const
    {
        records = {};
        for (const Row &row : rows)
            fill(records[row.*key], row);
    }

    template <class Record, class Row>
    void fill(Record &record, const Row &row) const
    {
        if constexpr (requires { record.uid; }) {
            record.id = row.id;
            record.uid = row.uid;
        }
        copyMembers(*this, record, row);
    }

    template <class Record, class Row>
    void fill(std::optional<Record> &record, const Row &row) const
    {
        if (!row.label.isEmpty())
            fill(record.emplace(), row);
    }

private:
    /// A text that can't be read costs its record, not the match.
    template <class Record>
    static void readJson(Record &record, const QString &text)
    {
        try {
            if (!text.isEmpty())
                record = decodeJsonRecord<Record>(text);
        } catch (const MappingError &error) {
            qWarning("A participant's figures can't be read: %s", error.what());
        }
    }
};

} // namespace tarnwick
