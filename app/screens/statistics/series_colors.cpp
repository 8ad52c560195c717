#include "screens/statistics/series_colors.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace tarnwick
{

// Any two differ well on their ground, also for an eye that mixes up red and green. The same place
// in both is much the same colour.
static constexpr std::array<QRgb, mostCompared> onDark = {
    0xff56adf8, 0xffef8410, 0xff389228, 0xffff6487, 0xfff2ec3c, 0xff915bec, 0xff2cebdd, 0xffffede5};
static constexpr std::array<QRgb, mostCompared> onLight = {
    0xff1e6ef4, 0xfff05800, 0xff00602d, 0xfff83f80, 0xff876900, 0xff6f1778, 0xff1799a4, 0xff141a17};

/// In OKLab, where equal distances look equally far.
static std::array<double, 3> perceived(const QColor &color)
{
    const auto linear = [](double value) {
        return value <= 0.04045 ? value / 12.92 : std::pow((value + 0.055) / 1.055, 2.4);
    };
    const double r = linear(color.redF()), g = linear(color.greenF()), b = linear(color.blueF());
    const double l = std::cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
    const double m = std::cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
    const double s = std::cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
    return {0.2104542553 * l + 0.7936177850 * m - 0.0040720468 * s,
            1.9779984951 * l - 2.4285922050 * m + 0.4505937099 * s,
            0.0259040371 * l + 0.7827717662 * m - 0.8086757660 * s};
}

static double distance(const QColor &one, const QColor &other)
{
    const auto a = perceived(one), b = perceived(other);
    return std::hypot(a[0] - b[0], a[1] - b[1], a[2] - b[2]);
}

QList<QColor> seriesColors(const QList<QColor> &own, bool dark)
{
    // Chosen among the same ones in both modes, so that nobody's line changes places.
    QList<size_t> free{0, 1, 2, 3, 4, 5, 6, 7};
    QList<QColor> colors;
    for (const QColor &color : own) {
        if (free.isEmpty())
            free = {0, 1, 2, 3, 4, 5, 6, 7};
        const auto nearest = std::ranges::min_element(
            free, {}, [&](size_t place) { return distance(color, QColor(onDark[place])); });
        colors.append(QColor((dark ? onDark : onLight)[*nearest]));
        free.erase(nearest);
    }
    return colors;
}

} // namespace tarnwick
