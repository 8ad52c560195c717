// Players or teams whose figures are compared, day by day.
#pragma once

#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/x01.h"

#include <QCoroTask>
#include <QDate>
#include <QMap>

#include <functional>
#include <optional>
#include <variant>

namespace tarnwick
{

template <class Statistics>
struct Compared {
    QString uid = {};
    QString name = {};
    quint32 color = 0;
    QMap<QDate, QList<Statistics>> days = {}; ///< a record for each match of that day

    bool operator==(const Compared &) const = default;
};

/// In the order in which they were chosen, all of one game.
using AnyCompared = std::variant<QList<Compared<X01Statistics>>, QList<Compared<CricketStatistics>>,
                                 QList<Compared<AtcStatistics>>>;

/// What the page that compares them is opened with.
struct AggStatsRouteExtra {
    GameType gameType = GameType::x01;
    /// Everybody who was chosen, with the figures of this start score; other games have none.
    /// Throws when the store can't be read.
    std::function<QCoro::Task<AnyCompared>(int startScore)> read = {};
    /// The day on which somebody looks, if it isn't the real one.
    std::optional<QDate> today = {};
};

} // namespace tarnwick
