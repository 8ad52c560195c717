#include "screens/games/date_filter.h"

#include "ui/range_calendar.h"

namespace tarnwick
{

DayRange presetDays(DateRangePreset preset, QDate today)
{
    switch (preset) {
    case DateRangePreset::today:
        return {today, today};
    case DateRangePreset::thisWeek: {
        const QDate monday = today.addDays(Qt::Monday - today.dayOfWeek());
        return {monday, monday.addDays(6)};
    }
    case DateRangePreset::thisMonth:
        return {QDate(today.year(), today.month(), 1),
                QDate(today.year(), today.month(), today.daysInMonth())};
    default:
        return {};
    }
}

QString DateFilter::dates() const
{
    return m_preset == DateRangePreset::custom
               ? tarnwick::textOf(m_days, QStringLiteral("dd MMM yyyy"), m_language)
               : QString();
}

QString DateFilter::shortDates() const
{
    return m_preset == DateRangePreset::custom
               ? tarnwick::textOf(m_days, QStringLiteral("d MMM"), m_language)
               : QString();
}

void DateFilter::choose(const QString &preset)
{
    m_preset = enumOf<DateRangePreset>(preset).value_or(DateRangePreset::allTime);
    m_days = presetDays(m_preset, QDate::currentDate());
    Q_EMIT changed();
}

void DateFilter::pick(const DayRange &days)
{
    m_preset = DateRangePreset::custom;
    m_days = days;
    Q_EMIT changed();
}

} // namespace tarnwick
