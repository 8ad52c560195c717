/*
 * Turns a preset or a picked range into the days of the filter, with preset and days both set
 * before changed is emitted, so that readers see a matching pair.
 */
#include "screens/games/date_filter.h"

#include "ui/range_calendar.h"

namespace tarnwick
{

DayRange presetDays(DateRangePreset preset, QDate today)
{
    switch (preset) {
    case DateRangePreset::today:
        return {today, today};
    case DateRangePreset::thisWeek:
        return weekOf(today);
    case DateRangePreset::thisMonth:
        return monthOf(today);
    default:
        // Reached by allTime, which thereby has a default DayRange, as has custom until days are
        // picked.
        return {};
    }
}

QString DateFilter::dates() const
{
    return m_preset == DateRangePreset::custom ? tarnwick::textOf(m_days, DateForm::day, m_language)
                                               : QString();
}

QString DateFilter::shortDates() const
{
    return m_preset == DateRangePreset::custom
               ? tarnwick::textOf(m_days, DateForm::dayOfYear, m_language)
               : QString();
}

void DateFilter::choose(const QString &preset)
{
    // A name that isn't a preset falls back to allTime.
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
