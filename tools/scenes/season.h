// What up to eight people played in ninety days, for the pictures of their statistics. It is the
// same each time.
#pragma once

#include "screens/statistics/compared.h"

/// The day on which the pictures are taken, whenever that is.
inline constexpr QDate lastDay = QDate::fromJulianDay(2461406); // of 2026

tarnwick::AnyCompared season(tarnwick::GameType gameType, int people);
