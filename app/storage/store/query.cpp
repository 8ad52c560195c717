/*
 * Turns conditions on the members of objects into SQL with question marks. The functions here
 * return a Condition that holds a closure, and no SQL is written until write() is called with the
 * type whose table is searched. Nested conditions then append to the same Sql one after the other.
 * Text and values must grow in step, because each value belongs to the question mark at the same
 * position.
 */
#include "storage/store/query.h"

#include "storage/model/model.h"
#include "storage/store/tables.h"

#include <QJsonArray>
#include <QJsonDocument>

#include <algorithm>

namespace tarnwick
{

namespace
{

/// What stands around the compared text, in the order of the comparisons. Each question mark is the
/// text that it is compared with.
constexpr struct {
    // instr() knows no wildcards, so % and _ in a search stand for themselves. For the ending
    // "son" the last entry compares substr(x, -3, 3). The explicit length serves an empty ending:
    // substr(x, 0, 0) is empty and equal to it, while without a length the whole text would come
    // back.
    std::string_view before, after;
} textComparisons[] = {
    {"", " = ?"},           {"", " <> ?"},          {"", " > ?"},
    {"", " >= ?"},          {"", " < ?"},           {"", " <= ?"},
    {"instr(", ", ?) > 0"}, {"instr(", ", ?) = 1"}, {"substr(", ", -length(?), length(?)) = ?"},
};

Condition joined(const Condition &a, const char *word, const Condition &b)
{
    // An empty side is dropped for OR as well, so the result is the other condition and not one
    // that lets everything pass.
    if (a.isEmpty() || b.isEmpty())
        return a.isEmpty() ? b : a;
    // Captures copies of both conditions, as the closure outlives the arguments. The brackets keep
    // an OR together when it becomes part of an AND, which binds tighter.
    return Condition([=](Sql &sql, const EntityModel &entity) {
        sql.text += '(';
        a.write(sql, entity);
        sql.text += word;
        b.write(sql, entity);
        sql.text += ')';
    });
}

// The whole list is bound as one JSON value, so the SQL text is the same for two values as for two
// hundred, and one prepared statement serves them all.
Condition isInList(ptrdiff_t member, const std::string &list)
{
    return Condition([=](Sql &sql, const EntityModel &entity) {
        sql.text +=
            valueOf(entity, entity.property(member)) + " IN (SELECT value FROM json_each(?))";
        sql.values.emplace_back(list);
    });
}

/// True where `value` is the `other` of a row that passes.
void writeRelated(Sql &sql, const std::string &value, const std::string &other,
                  const EntityModel &entity, const Condition &condition)
{
    sql.text += value + " IN (SELECT " + other + " FROM " + entity.name + " WHERE ";
    // Written for the inner type, since the members of the nested condition are looked up there
    // and not in the outer table.
    condition.write(sql, entity);
    sql.text += ')';
}

} // namespace

void Condition::write(Sql &sql, const EntityModel &entity) const
{
    if (m_write)
        m_write(sql, entity);
    else
        sql.text += "TRUE";
}

Condition operator&&(const Condition &a, const Condition &b)
{
    return joined(a, " AND ", b);
}

Condition operator||(const Condition &a, const Condition &b)
{
    return joined(a, " OR ", b);
}

// Equality uses this form too: is(member, false) becomes BETWEEN 0 AND 0. When `least` exceeds
// `greatest`, nothing passes.
Condition numberBetween(ptrdiff_t member, qint64 least, qint64 greatest)
{
    return Condition([=](Sql &sql, const EntityModel &entity) {
        sql.text += valueOf(entity, entity.property(member)) + " BETWEEN ? AND ?";
        sql.values.insert(sql.values.end(), {least, greatest});
    });
}

Condition numberIn(ptrdiff_t member, const QList<qint64> &values)
{
    return isInList(member, listOf(values));
}

Condition textCompares(ptrdiff_t member, Comparison comparison, const QString &value,
                       Qt::CaseSensitivity caseSensitivity)
{
    return Condition([=](Sql &sql, const EntityModel &entity) {
        const PropertyModel &property = entity.property(member);
        const bool isExact = caseSensitivity == Qt::CaseSensitive;
        const auto &[before, after] = textComparisons[int(comparison)];
        sql.text += before;
        sql.text += isExact ? exactText(entity, property) : valueOf(entity, property);
        sql.text += after;
        // The value is added once for each question mark in `after`: three times for EndsWith,
        // once for the others.
        sql.values.insert(sql.values.end(), size_t(std::ranges::count(after, '?')),
                          (isExact ? value : value.toCaseFolded()).toStdString());
    });
}

// Has no exact variant: the values are folded, as in textCompares() without regard to case.
// QJsonDocument escapes quotes in them.
Condition textIn(ptrdiff_t member, const QStringList &values)
{
    QJsonArray folded;
    for (const QString &value : values)
        folded.append(value.toCaseFolded());
    return isInList(member, QJsonDocument(folded).toJson(QJsonDocument::Compact).toStdString());
}

// The member holds the id of the target, so it is looked up among the ids of the targets that
// pass.
Condition relatedTo(ptrdiff_t member, const Condition &target)
{
    if (target.isEmpty())
        return {};
    return Condition([=](Sql &sql, const EntityModel &entity) {
        const PropertyModel &property = entity.property(member);
        writeRelated(sql, valueOf(entity, property), "id", entityModel(property.relationTarget),
                     target);
    });
}

// The opposite direction: the row's own id is looked up among the values of the source's member.
Condition relatedFrom(const char *source, ptrdiff_t member, const Condition &condition)
{
    if (condition.isEmpty())
        return {};
    return Condition([=](Sql &sql, const EntityModel &) {
        const EntityModel &entity = entityModel(source);
        writeRelated(sql, "id", valueOf(entity, entity.property(member)), entity, condition);
    });
}

// Doesn't return early for an empty condition, unlike the two above: an object with that uid must
// still exist.
Condition uidOfOne(ptrdiff_t member, const char *other, const Condition &condition)
{
    return Condition([=](Sql &sql, const EntityModel &entity) {
        const EntityModel &named = entityModel(other);
        writeRelated(sql, valueOf(entity, entity.property(member)),
                     valueOf(named, named.property(offsetOf(&Entity::uid))), named, condition);
    });
}

// If rows 4, 7 and 9 pass and hold a, b and a, the ids 4 and 7 remain.
Condition firstWith(ptrdiff_t member, const Condition &condition)
{
    return Condition([=](Sql &sql, const EntityModel &entity) {
        sql.text += "id IN (SELECT min(id) FROM " + entity.name + " WHERE ";
        condition.write(sql, entity);
        sql.text += " GROUP BY " + valueOf(entity, entity.property(member)) + ')';
    });
}

std::string listOf(const QList<qint64> &numbers)
{
    std::string list = "[";
    for (const qint64 number : numbers) {
        // More than the bracket means that a number stands before. 3 and 7 give [3,7], and no
        // numbers give [], which no row matches.
        if (list.size() > 1)
            list += ',';
        list += std::to_string(number);
    }
    return list + ']';
}

} // namespace tarnwick
