// What can be printed or saved as a workbook: finished texts in their order, whatever was played.
#pragma once

#include <QList>
#include <QPainter>
#include <QString>

#include <functional>

namespace tarnwick
{

enum class ExportFormat { excel, pdf };

struct StatisticsReportRow {
    QString label = {};
    QString value = {};

    bool operator==(const StatisticsReportRow &) const = default;
};

/// What there is to say of one participant.
struct StatisticsReportSection {
    QString name = {};
    QList<StatisticsReportRow> rows = {};

    bool operator==(const StatisticsReportSection &) const = default;
};

struct StatisticsReportCategory {
    QString title = {};
    QList<StatisticsReportSection> sections = {};

    bool operator==(const StatisticsReportCategory &) const = default;
};

struct StatisticsReport {
    QString title = {};
    QString subtitle = {};
    QList<StatisticsReportCategory> categories = {};

    bool operator==(const StatisticsReport &) const = default;
};

/// A visit, told in up to three parts: "60", "(441)" and "T20 0 0".
struct ScoreLogEntry {
    QString score = {};
    QString note = {};
    QString darts = {}; ///< a line of their own

    bool operator==(const ScoreLogEntry &) const = default;
};

struct ScoreLogPerson {
    QString team = {}; ///< whose member it is
    QString name = {};
    QString summary = {};             ///< of the leg
    QList<ScoreLogEntry> visits = {}; ///< from the first round on

    bool operator==(const ScoreLogPerson &) const = default;
};

/// A leg: a column for each person, a row for each round.
struct ScoreLogTable {
    QString title = {};
    QString roundsLabel = {};
    QString summaryLabel = {};
    QList<ScoreLogPerson> people = {};

    bool operator==(const ScoreLogTable &) const = default;
};

/// A set.
struct ScoreLogSection {
    QString title = {};
    QList<ScoreLogTable> tables = {};

    bool operator==(const ScoreLogSection &) const = default;
};

struct ScoreLogDocument {
    QString title = {};
    QString date = {};
    QList<ScoreLogSection> sections = {};

    bool operator==(const ScoreLogDocument &) const = default;
};

struct ChartsDocument {
    QString title = {};
    QString subtitle = {};
    /// Each paints a whole chart with its frame, title and legend into the box. Lengths are points,
    /// and the painter comes with the font. Called in another thread: they keep what they paint.
    QList<std::function<void(QPainter &painter, const QRectF &box)>> charts = {};
};

} // namespace tarnwick
