// Which objects of a type are wanted, in which order, and how many.
//
//     transaction.find(boxes::x01Games, {.where = is(&X01GameModel::isDraft, false)
//                                                 && is(&X01GameModel::userId, user.id),
//                                        .orderBy = {descending(&X01GameModel::date)},
//                                        .limit = 1000});
#pragma once

#include "storage/bindings/entity_model.h"

#include <QDateTime>

#include <functional>
#include <limits>
#include <variant>

namespace tarnwick
{

/// What a condition on one property allows.
enum class Comparison {
    Equal,
    NotEqual,
    Greater,
    GreaterOrEqual,
    Less,
    LessOrEqual,
    Contains,
    StartsWith,
    EndsWith
};

/// SQL with the values of its question marks.
struct Sql {
    std::string text;
    std::vector<std::variant<qint64, std::string>> values;
};

/// An empty condition lets everything pass and adds nothing to another.
class Condition
{
public:
    /// Adds an expression that is true for the rows of the type's table that pass.
    using Write = std::function<void(Sql &sql, const EntityModel &entity)>;

    Condition() = default;
    explicit Condition(Write write)
        : m_write(std::move(write))
    {
    }

    bool isEmpty() const { return !m_write; }
    void write(Sql &sql, const EntityModel &entity) const;

    friend Condition operator&&(const Condition &a, const Condition &b);
    friend Condition operator||(const Condition &a, const Condition &b);

private:
    Write m_write;
};

// What the conditions below are made of: members by their places, so that little is a template.
Condition numberBetween(ptrdiff_t member, qint64 least, qint64 greatest);
Condition numberIn(ptrdiff_t member, const QList<qint64> &values);
Condition textCompares(ptrdiff_t member, Comparison comparison, const QString &value,
                       Qt::CaseSensitivity caseSensitivity);
Condition textIn(ptrdiff_t member, const QStringList &values);
Condition relatedTo(ptrdiff_t member, const Condition &target);
Condition relatedFrom(const char *source, ptrdiff_t member, const Condition &condition);
Condition uidOfOne(ptrdiff_t member, const char *other, const Condition &condition);
Condition firstWith(ptrdiff_t member, const Condition &condition);

template <class Struct>
Condition is(bool Struct::*member, bool value)
{
    return numberBetween(offsetOf(member), value, value);
}

template <class Struct>
Condition is(qint64 Struct::*member, qint64 value)
{
    return numberBetween(offsetOf(member), value, value);
}

/// Texts are compared without regard to letter case unless one asks for it.
template <class Struct>
Condition is(QString Struct::*member, const QString &value)
{
    return textCompares(offsetOf(member), Comparison::Equal, value, Qt::CaseInsensitive);
}

template <class Struct>
Condition compares(QString Struct::*member, Comparison comparison, const QString &value,
                   Qt::CaseSensitivity caseSensitivity = Qt::CaseInsensitive)
{
    return textCompares(offsetOf(member), comparison, value, caseSensitivity);
}

/// Both ends belong to it.
template <class Struct>
Condition between(QDateTime Struct::*member, const QDateTime &from, const QDateTime &to)
{
    return numberBetween(offsetOf(member), from.toMSecsSinceEpoch(), to.toMSecsSinceEpoch());
}

template <class Struct>
Condition isOneOf(qint64 Struct::*member, const QList<qint64> &values)
{
    return numberIn(offsetOf(member), values);
}

template <class Struct>
Condition isOneOf(QString Struct::*member, const QStringList &values)
{
    return textIn(offsetOf(member), values);
}

/// Those whose one child passes. Like pointedToBy() it is empty when `condition` is.
template <class Struct, class Child>
Condition owns(Owned<Child> Struct::*member, const Condition &condition)
{
    return relatedTo(offsetOfId(member), condition);
}

/// Those to which at least one object of `source` points that passes.
template <class Source, class Struct>
Condition pointedToBy(Box<Source> source, qint64 Struct::*member, const Condition &condition)
{
    return relatedFrom(source.entity, offsetOf(member), condition);
}

/// Those that name the uid of an object that passes.
template <class Struct, class Other>
Condition isUidOfOne(QString Struct::*member, Box<Other> other, const Condition &condition)
{
    return uidOfOne(offsetOf(member), other.entity, condition);
}

/// Of those that pass and have the same value the one that was stored first.
template <class Struct, class Value>
Condition isFirstWith(Value Struct::*member, const Condition &condition)
{
    return firstWith(offsetOf(member), condition);
}

/// What SQL's json_each() takes for a list of values.
std::string listOf(const QList<qint64> &numbers);

struct Order {
    ptrdiff_t member = 0;
    bool isDescending = false;
};

template <class Struct, class Value>
Order ascending(Value Struct::*member)
{
    return {offsetOf(member), false};
}

template <class Struct, class Value>
Order descending(Value Struct::*member)
{
    return {offsetOf(member), true};
}

/// Where the order leaves a choice, what was stored first comes first.
struct Query {
    Condition where = {};
    std::vector<Order> orderBy = {};
    qint64 offset = 0;
    qint64 limit = std::numeric_limits<qint64>::max();
    /// What is read of an object; its other members keep their first values. None for all.
    std::vector<ptrdiff_t> members = {};
};

} // namespace tarnwick
