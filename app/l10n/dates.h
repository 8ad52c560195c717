// Dates as people read them: in the order of their language, with the figures of the other texts.
#pragma once

#include <QDate>
#include <QString>

namespace tarnwick
{

enum class DateForm {
    day,       ///< "05 Dec 2026"
    dayOfYear, ///< "5 Dec"
    month,     ///< "December 2026"
};

QString textOf(QDate date, DateForm form, const QString &language);

} // namespace tarnwick
