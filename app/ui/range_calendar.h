// The months on which somebody picks a range of days.
#pragma once

#include "domain/day_range.h"
#include "l10n/dates.h"

#include <QObject>
#include <QStringList>
#include <QtQml/qqmlregistration.h>

#include <algorithm>
#include <optional>

namespace tarnwick
{

/// "21 Nov - 12 Dec", or "21 Nov" for a single day. The format is that of one day.
QString textOf(const DayRange &days, DateForm form, const QString &language);

/// Its days in rows of seven, from Monday on.
struct CalendarMonth {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(int firstDay MEMBER firstDay)
    Q_PROPERTY(int length MEMBER length)
    Q_PROPERTY(int daysBefore MEMBER daysBefore) ///< of another month in the first row

public:
    QString name = {};
    int firstDay = 0;
    int length = 0;
    int daysBefore = 0;

    bool operator==(const CalendarMonth &) const = default;
};

/// QML knows a day by its Julian number: the next day has the next number.
class RangeCalendar : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString language MEMBER m_language NOTIFY changed)
    Q_PROPERTY(int monthCount MEMBER m_monthCount NOTIFY changed)
    Q_PROPERTY(bool untilToday MEMBER m_untilToday NOTIFY changed) ///< no later day can be picked
    Q_PROPERTY(tarnwick::DayRange range READ range WRITE setRange NOTIFY changed)
    Q_PROPERTY(QString title READ title NOTIFY changed)
    Q_PROPERTY(QStringList weekdays READ weekdays NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::CalendarMonth> months READ months NOTIFY changed)
    Q_PROPERTY(int firstDay READ firstDay NOTIFY changed) ///< of the range
    Q_PROPERTY(int lastDay READ lastDay NOTIFY changed)
    Q_PROPERTY(int today READ today CONSTANT)
    Q_PROPERTY(bool hasNextMonth READ hasNextMonth NOTIFY changed)
    Q_PROPERTY(int cursor READ cursor NOTIFY changed) ///< where the keyboard is

public:
    using QObject::QObject;

    const DayRange &range() const { return m_range; }
    /// Of all time there is only today to begin with.
    void setRange(const DayRange &range);
    QString title() const;
    QStringList weekdays() const;
    QList<CalendarMonth> months() const;
    int firstDay() const { return int(m_range.first.toJulianDay()); }
    int lastDay() const { return int(m_range.last.toJulianDay()); }
    int today() const { return int(m_today.toJulianDay()); }
    bool hasNextMonth() const;
    int cursor() const { return int(m_cursor.toJulianDay()); }

    /// The first day that is picked begins a new range, the second one ends it.
    Q_INVOKABLE void pick(int day);
    Q_INVOKABLE void turnPages(int months);
    Q_INVOKABLE void moveCursor(int days);
    /// Turns to its month. The range stays.
    Q_INVOKABLE void showToday();

Q_SIGNALS:
    void changed();

private:
    /// The day itself, or the last one that can be picked.
    QDate within(QDate day) const { return m_untilToday ? std::min(day, m_today) : day; }

    QString m_language;
    int m_monthCount = 2;
    bool m_untilToday = false;
    const QDate m_today = QDate::currentDate();
    DayRange m_range{m_today, m_today};
    QDate m_cursor = m_today;
    QDate m_month = m_today;      ///< a day of the last month on view
    std::optional<QDate> m_begun; ///< the range has its first day only
};

} // namespace tarnwick
