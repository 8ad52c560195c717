// What up to eight people played in the ninety days up to a last one, for the pictures of their
// statistics. It is the same each time.
#pragma once

#include "screens/statistics/compared.h"

tarnwick::AnyCompared season(tarnwick::GameType gameType, int people, QDate last);
