// One dart: what it hit, what that scores and how it is written ("T20", "Bull", "7").
#pragma once

#include <QList>
#include <QString>

#include <array>

namespace tarnwick
{

struct Dart {
    int number = 0;     ///< 1 to 20, 25 for the bull, 0 for a miss
    int multiplier = 1; ///< 2 for a double, 3 for a treble

    constexpr int points() const { return number * multiplier; }

    bool operator==(const Dart &) const = default;
};

inline constexpr Dart bull{25, 2};

/// The numbers as they stand on the board, clockwise from the top.
inline constexpr std::array boardNumbers{20, 1,  18, 4,  13, 6,  10, 15, 2,  17,
                                         3,  19, 7,  16, 8,  11, 14, 9,  12, 5};

QString dartLabel(Dart dart);

/// The dart that a notation tells; what can't be read, "MISS" included, is a miss.
Dart dartOf(QStringView notation);

inline int dartNotationPoints(QStringView notation)
{
    return dartOf(notation).points();
}

int pointsOf(const QList<Dart> &darts);

} // namespace tarnwick
