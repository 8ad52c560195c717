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

namespace tarnwick
{

class StoredRow;
class Transaction;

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

/// An empty condition lets everything pass and adds nothing to another.
class Condition
{
public:
    /// A condition made ready for one type.
    struct Test {
        std::function<bool(const StoredRow &)> passes;
        /// Where set, only objects under this key of the lookup can pass.
        const PropertyModel *lookup = nullptr;
        quint64 lookupKey = 0;
    };
    using Prepare = std::function<Test(Transaction &, const EntityModel &)>;

    Condition() = default;
    explicit Condition(Prepare prepare)
        : m_prepare(std::move(prepare))
    {
    }

    bool isEmpty() const { return !m_prepare; }
    Test prepare(Transaction &transaction, const EntityModel &entity) const;

    friend Condition operator&&(const Condition &a, const Condition &b);
    friend Condition operator||(const Condition &a, const Condition &b);

private:
    Prepare m_prepare;
};

// What the conditions below are made of: members by their places, so that little is a template.
Condition numberBetween(ptrdiff_t member, qint64 least, qint64 greatest);
Condition numberIn(ptrdiff_t member, const QList<qint64> &values);
Condition textCompares(ptrdiff_t member, Comparison comparison, const QString &value,
                       Qt::CaseSensitivity caseSensitivity);
Condition textIn(ptrdiff_t member, const QStringList &values);
Condition relatedTo(ptrdiff_t member, const Condition &target);
Condition relatedFrom(const char *source, ptrdiff_t member, const Condition &condition);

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

/// Those whose one child passes.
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
};

} // namespace tarnwick
