#include "storage/store/query.h"

#include "storage/bindings/row.h"
#include "storage/model/model.h"
#include "storage/store/transaction.h"

#include <QSet>

namespace tarnwick
{

Condition::Test Condition::prepare(Transaction &transaction, const EntityModel &entity) const
{
    return m_prepare ? m_prepare(transaction, entity)
                     : Test{[](const StoredRow &) { return true; }};
}

Condition operator&&(const Condition &a, const Condition &b)
{
    if (a.isEmpty() || b.isEmpty())
        return a.isEmpty() ? b : a;
    return Condition([a, b](Transaction &transaction, const EntityModel &entity) {
        const Condition::Test first = a.prepare(transaction, entity);
        const Condition::Test second = b.prepare(transaction, entity);
        Condition::Test both = first.lookup ? first : second;
        both.passes = [p = first.passes, q = second.passes](const StoredRow &row) {
            return p(row) && q(row);
        };
        return both;
    });
}

Condition operator||(const Condition &a, const Condition &b)
{
    if (a.isEmpty() || b.isEmpty())
        return a.isEmpty() ? b : a;
    return Condition([a, b](Transaction &transaction, const EntityModel &entity) {
        return Condition::Test{[p = a.prepare(transaction, entity).passes,
                                q = b.prepare(transaction, entity).passes](const StoredRow &row) {
            return p(row) || q(row);
        }};
    });
}

Condition numberBetween(ptrdiff_t member, qint64 least, qint64 greatest)
{
    return Condition([=](Transaction &, const EntityModel &entity) {
        const PropertyModel &property = entity.property(member);
        return Condition::Test{[=, &property](const StoredRow &row) {
            const qint64 value = row.number(property).value_or(0);
            return value >= least && value <= greatest;
        }};
    });
}

Condition numberIn(ptrdiff_t member, const QList<qint64> &values)
{
    return Condition([=, wanted = QSet<qint64>(values.begin(), values.end())](
                         Transaction &, const EntityModel &entity) {
        const PropertyModel &property = entity.property(member);
        return Condition::Test{[&property, wanted](const StoredRow &row) {
            return wanted.contains(row.number(property).value_or(0));
        }};
    });
}

Condition textCompares(ptrdiff_t member, Comparison comparison, const QString &value,
                       Qt::CaseSensitivity caseSensitivity)
{
    return Condition([=](Transaction &, const EntityModel &entity) {
        const PropertyModel &property = entity.property(member);
        Condition::Test test;
        if (property.isLookup && comparison == Comparison::Equal && !value.isEmpty()) {
            test.lookup = &property;
            test.lookupKey = lookupKeyOf(value);
        }
        test.passes = [=, &property](const StoredRow &row) {
            const QString text = row.text(property).value_or(QString());
            switch (comparison) {
            case Comparison::Equal:
                return text.compare(value, caseSensitivity) == 0;
            case Comparison::NotEqual:
                return text.compare(value, caseSensitivity) != 0;
            case Comparison::Greater:
                return text.compare(value, caseSensitivity) > 0;
            case Comparison::GreaterOrEqual:
                return text.compare(value, caseSensitivity) >= 0;
            case Comparison::Less:
                return text.compare(value, caseSensitivity) < 0;
            case Comparison::LessOrEqual:
                return text.compare(value, caseSensitivity) <= 0;
            case Comparison::Contains:
                return text.contains(value, caseSensitivity);
            case Comparison::StartsWith:
                return text.startsWith(value, caseSensitivity);
            case Comparison::EndsWith:
                return text.endsWith(value, caseSensitivity);
            }
            return false;
        };
        return test;
    });
}

Condition textIn(ptrdiff_t member, const QStringList &values)
{
    QSet<QString> wanted;
    for (const QString &value : values)
        wanted.insert(value.toCaseFolded());
    return Condition([=](Transaction &, const EntityModel &entity) {
        const PropertyModel &property = entity.property(member);
        return Condition::Test{[&property, wanted](const StoredRow &row) {
            return wanted.contains(row.text(property).value_or(QString()).toCaseFolded());
        }};
    });
}

Condition relatedTo(ptrdiff_t member, const Condition &target)
{
    return Condition([=](Transaction &transaction, const EntityModel &entity) {
        const std::string &targetName = entity.property(member).relationTarget;
        const auto ids = transaction.findIds(entityModel(targetName), {.where = target});
        return numberIn(member, ids).prepare(transaction, entity);
    });
}

Condition relatedFrom(const char *source, ptrdiff_t member, const Condition &condition)
{
    return Condition([=](Transaction &transaction, const EntityModel &entity) {
        const auto ids = transaction.findNumbers(entityModel(source), member, condition);
        return numberIn(offsetOf(&Entity::id), ids).prepare(transaction, entity);
    });
}

} // namespace tarnwick
