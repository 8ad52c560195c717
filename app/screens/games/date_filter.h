// The days of which the saved matches are shown.
#pragma once

#include "domain/day_range.h"
#include "domain/enums.h"

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

/// The days that a preset stands for on this day.
DayRange presetDays(DateRangePreset preset, QDate today);

/// Presets go by the names of DateRangePreset, as "thisWeek". Their days stay as they were when
/// they were chosen.
class DateFilter : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString preset READ preset NOTIFY changed)
    Q_PROPERTY(tarnwick::DayRange days READ days NOTIFY changed)
    Q_PROPERTY(QString language MEMBER m_language NOTIFY changed)
    // Of days of the user's own:
    Q_PROPERTY(QString dates READ dates NOTIFY changed)
    Q_PROPERTY(QString shortDates READ shortDates NOTIFY changed) ///< without the year

public:
    using QObject::QObject;

    QString preset() const { return textOf(m_preset); }
    const DayRange &days() const { return m_days; }
    QString dates() const;
    QString shortDates() const;

    Q_INVOKABLE void choose(const QString &preset);
    Q_INVOKABLE void pick(const tarnwick::DayRange &days);

Q_SIGNALS:
    void changed();

private:
    DateRangePreset m_preset = DateRangePreset::allTime;
    DayRange m_days;
    QString m_language;
};

} // namespace tarnwick
