// A chart of lines or columns: what it shows, not how it looks.
#pragma once

#include "domain/day_range.h"

#include <QColor>
#include <QList>
#include <QPointF>
#include <QStringList>

namespace tarnwick
{

struct ChartSeries {
    QString name = {};
    QColor color = {};
    int person = 0; ///< whose it is: on paper, colour and marker follow from it
    bool isDashed = false;
    QList<QPointF> points = {}; ///< from left to right; x is a place on the axis, from 0 on

    bool operator==(const ChartSeries &) const = default;
};

struct Chart {
    enum Kind {
        averages, ///< lines over whole tens
        counts,   ///< lines from 0 on
        columns,  ///< from 0 on too
    };

    QString title = {};
    Kind kind = averages;
    QString unit = {};      ///< follows each number
    QStringList names = {}; ///< of the places on the axis; without them, the places are days
    DayRange days = {};
    QString language = {}; ///< of the dates
    QList<ChartSeries> series = {};

    bool isOfDays() const { return names.isEmpty(); }
    int length() const
    {
        return isOfDays() ? int(days.first.daysTo(days.last)) + 1 : int(names.size());
    }
    bool operator==(const Chart &) const = default;
};

} // namespace tarnwick
