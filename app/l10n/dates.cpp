#include "l10n/dates.h"

#include <QLocale>

using namespace Qt::StringLiterals;

namespace tarnwick
{

/// With places for the day, the month and the year.
static QString patternOf(DateForm form, QStringView language)
{
    const auto choose = [form](const char *day, const char *dayOfYear, const char *month) {
        return QString::fromUtf8(form == DateForm::day         ? day
                                 : form == DateForm::dayOfYear ? dayOfYear
                                                               : month);
    };
    if (language == u"ja" || language == u"zh")
        return choose("{y}年{m}月{d}日", "{m}月{d}日", "{y}年{m}月");
    if (language == u"ko")
        return choose("{y}년 {m}월 {d}일", "{m}월 {d}일", "{y}년 {m}월");
    if (language == u"hu")
        return choose("{y}. {name} {d}.", "{name} {d}.", "{y}. {name}");
    return choose("{dd} {name} {y}", "{d} {name}", "{name} {y}");
}

QString textOf(QDate date, DateForm form, const QString &language)
{
    const QLocale locale(language);
    const QString day = QString::number(date.day());
    return patternOf(form, language)
        .replace(u"{y}"_s, QString::number(date.year()))
        .replace(u"{m}"_s, QString::number(date.month()))
        .replace(u"{name}"_s, form == DateForm::month
                                  ? locale.standaloneMonthName(date.month())
                                  : locale.monthName(date.month(), QLocale::ShortFormat))
        .replace(u"{dd}"_s, day.rightJustified(2, u'0'))
        .replace(u"{d}"_s, day);
}

} // namespace tarnwick
