/*
 * Translates darts to their notation and back, and adds up their points.
 */
#include "games/dart.h"

#include <numeric>

namespace tarnwick
{

using namespace Qt::StringLiterals;

QString dartLabel(Dart dart)
{
    if (dart == bull)
        return u"Bull"_s;
    const QString number = QString::number(dart.number);
    if (dart.number == 0 || dart.number == bull.number || dart.multiplier == 1)
        return number;
    return (dart.multiplier == 2 ? u'D' : u'T') + number;
}

Dart dartOf(QStringView notation)
{
    if (notation == u"Bull")
        return bull;
    // The place in "SDT" plus one is the multiplier: "T20" finds place 2, so 3 times 20. Without a
    // prefix the whole text is read as a number; toInt() gives 0 for what it can't read, which
    // makes it a miss.
    const qsizetype prefix =
        notation.isEmpty() ? -1 : QStringView(u"SDT").indexOf(notation.front());
    return {.number = (prefix < 0 ? notation : notation.mid(1)).toInt(),
            .multiplier = prefix < 0 ? 1 : int(prefix) + 1};
}

int pointsOf(const QList<Dart> &darts)
{
    return std::accumulate(darts.begin(), darts.end(), 0,
                           [](int points, Dart dart) { return points + dart.points(); });
}

} // namespace tarnwick
