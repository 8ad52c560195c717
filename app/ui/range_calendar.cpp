/*
 * Turns picks, page turns and cursor steps into a range of days, and works out the months to show
 * for it. The range, the cursor and the last month on view are kept apart, so paging moves the
 * view and the cursor but leaves the range alone. Picks and steps pass through within(), which
 * cuts them off at today when later days can't be picked. Each of them ends in changed(), on which
 * QML reads the properties anew.
 */
#include "ui/range_calendar.h"

#include <QLocale>

#include <algorithm>

namespace tarnwick
{

QString textOf(const DayRange &days, DateForm form, const QString &language)
{
    const QString first = textOf(days.first, form, language);
    return days.first == days.last
               ? first
               : first + QStringLiteral(" - ") + textOf(days.last, form, language);
}

// With two months on view and today 10 May, a range from 3 March shows March and April, while one
// from 2 May shows April and May.
void RangeCalendar::setRange(const DayRange &range)
{
    m_range = range.isAllTime() ? DayRange{m_today, m_today} : range;
    m_begun.reset();
    m_cursor = m_range.first;
    // What people look for lies in the past: no month after this one without need.
    m_month = std::max(m_cursor, std::min(m_today, m_cursor.addMonths(m_monthCount - 1)));
    Q_EMIT changed();
}

QString RangeCalendar::title() const
{
    return textOf(m_range, DateForm::day, m_language);
}

QStringList RangeCalendar::weekdays() const
{
    QStringList names;
    for (int day = Qt::Monday; day <= Qt::Sunday; ++day)
        names.append(QLocale(m_language).standaloneDayName(day, QLocale::ShortFormat));
    return names;
}

QList<CalendarMonth> RangeCalendar::months() const
{
    QList<CalendarMonth> months;
    for (int back = m_monthCount - 1; back >= 0; --back) {
        const QDate first = monthOf(m_month).first.addMonths(-back);
        months.append({.name = textOf(first, DateForm::month, m_language),
                       .firstDay = int(first.toJulianDay()),
                       .length = first.daysInMonth(),
                       .daysBefore = first.dayOfWeek() - Qt::Monday});
    }
    return months;
}

bool RangeCalendar::hasNextMonth() const
{
    return !m_untilToday || m_month < monthOf(m_today).first;
}

void RangeCalendar::pick(int day)
{
    m_cursor = within(QDate::fromJulianDay(day));
    if (m_begun) {
        // The second pick may lie before the first: 9 May and then 4 May give 4 to 9 May.
        const auto [first, last] = std::minmax({*m_begun, m_cursor});
        m_range = {first, last};
        m_begun.reset();
    } else {
        m_range = {m_cursor, m_cursor};
        m_begun = m_cursor;
    }
    Q_EMIT changed();
}

void RangeCalendar::turnPages(int months)
{
    m_month = within(monthOf(m_month).first.addMonths(months));
    m_cursor = within(m_cursor.addMonths(months));
    Q_EMIT changed();
}

void RangeCalendar::moveCursor(int days)
{
    m_cursor = within(m_cursor.addDays(days));
    // The first month on view: with two months and m_month in May it is 1 April, so a cursor on 31
    // March turns back to March and April.
    const QDate first = monthOf(m_month).first.addMonths(1 - m_monthCount);
    if (m_cursor < first)
        m_month = m_cursor.addMonths(m_monthCount - 1);
    else if (monthOf(m_cursor).first > m_month)
        m_month = m_cursor;
    Q_EMIT changed();
}

void RangeCalendar::showToday()
{
    m_month = m_cursor = m_today;
    Q_EMIT changed();
}

} // namespace tarnwick
