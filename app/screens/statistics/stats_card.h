// What a card of statistics shows, whatever is played: finished figures with their names.
#pragma once

#include <QColor>
#include <QObject>

namespace tarnwick
{

struct StatsFigure {
    Q_GADGET
    Q_PROPERTY(QString label MEMBER label)
    Q_PROPERTY(QString value MEMBER value)
    Q_PROPERTY(QString unit MEMBER unit)
    Q_PROPERTY(QString caption MEMBER caption)
    Q_PROPERTY(bool isHeadline MEMBER isHeadline)

public:
    QString label = {};
    QString value = {};
    QString unit = {};       ///< small behind the value
    QString caption = {};    ///< what else there is to say, below the value
    bool isHeadline = false; ///< tells most of its row

    bool operator==(const StatsFigure &) const = default;
};

/// Figures side by side: large ones in tiles, others behind their labels.
struct StatsRow {
    Q_GADGET
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(bool isTiles MEMBER isTiles)
    Q_PROPERTY(QList<tarnwick::StatsFigure> figures MEMBER figures)

public:
    QString title = {};
    bool isTiles = false;
    QList<StatsFigure> figures = {};

    bool operator==(const StatsRow &) const = default;
};

/// A line of a table: all darts at one number.
struct StatsNumbers {
    Q_GADGET
    Q_PROPERTY(QString label MEMBER label)
    Q_PROPERTY(QList<int> counts MEMBER counts)

public:
    QString label = {};
    QList<int> counts = {};

    bool operator==(const StatsNumbers &) const = default;
};

struct StatsContent {
    Q_GADGET
    Q_PROPERTY(QList<tarnwick::StatsRow> rows MEMBER rows)
    Q_PROPERTY(QList<tarnwick::StatsFigure> counts MEMBER counts)
    Q_PROPERTY(QStringList heads MEMBER heads)
    Q_PROPERTY(QList<tarnwick::StatsNumbers> numbers MEMBER numbers)

public:
    QList<StatsRow> rows = {};
    QList<StatsFigure> counts = {}; ///< a column of their own, where there is room
    QStringList heads = {};         ///< of the numbers
    QList<StatsNumbers> numbers = {};

    bool operator==(const StatsContent &) const = default;
};

struct StatsCardView {
    Q_GADGET
    Q_PROPERTY(QString uid MEMBER uid)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QColor color MEMBER color)
    Q_PROPERTY(bool isTeam MEMBER isTeam)
    Q_PROPERTY(tarnwick::StatsContent content MEMBER content)

public:
    QString uid = {};
    QString title = {};
    QColor color = {};
    bool isTeam = false; ///< whose members have a page of their own
    StatsContent content = {};

    bool operator==(const StatsCardView &) const = default;
};

} // namespace tarnwick
