/*
 * Cuts figures to two decimals by way of their decimal text, and writes them for display.
 */
#include "statistics/numbers.h"

#include <cmath>

namespace tarnwick
{

static QString cutAfterTwoDecimals(double value)
{
    // Rounding to eight decimals first absorbs the error of a division: 57.999999999 becomes
    // 58.00000000 and is cut to 58.00.
    return QString::number(value, 'f', 8).chopped(6);
}

double truncateToTwoDecimals(double value)
{
    // The text of an infinity or NaN has no decimals to cut, so such values pass unchanged.
    return std::isfinite(value) ? cutAfterTwoDecimals(value).toDouble() : value;
}

QString formatStatValue(std::optional<double> value)
{
    const double shown = value.value_or(0);
    return shown == std::trunc(shown) ? QString::number(shown, 'f', 0) : cutAfterTwoDecimals(shown);
}

double hitRateOf(const HitAttempts &darts)
{
    return darts.attempts == 0 ? 0 : truncateToTwoDecimals(darts.hit * 100.0 / darts.attempts);
}

QString formatHitAttempts(const HitAttempts &darts)
{
    return QStringLiteral("%1/%2").arg(darts.hit).arg(darts.attempts);
}

QString formatHitRatePercent(const HitAttempts &darts)
{
    return formatStatValue(hitRateOf(darts)) + QStringLiteral(" %");
}

} // namespace tarnwick
