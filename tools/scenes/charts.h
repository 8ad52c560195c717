// The charts of the fixed season, to be looked at on a page and on paper.
#pragma once

#include "domain/day_range.h"
#include "domain/enums.h"

#include <QQmlContext>
#include <QQuickItem>

#include <memory>

/// The QML of a page that compares so many people. It needs the seasons in its context.
QString chartsPage(const tarnwick::DayRange &days, int people,
                   tarnwick::GameType game = tarnwick::GameType::x01);
void offerSeasons(QQmlContext &context);

/// Chooses a day of each chart.
void tapCharts(QQuickItem *item);

/// A page of A4 with two charts.
std::unique_ptr<QObject> printedCharts(QQuickItem *parent, int people);
