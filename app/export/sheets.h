// Finished sheets of a workbook, and how a file is made of them.
#pragma once

#include <QList>
#include <QMap>
#include <QString>

namespace tarnwick
{

struct CellStyle {
    bool isBold = false;
    int size = 11;
    bool hasBand = false;

    auto operator<=>(const CellStyle &) const = default;
};

/// Always a text, so that a name like "=1+1" stays one.
struct Cell {
    int row;
    int column;
    QString text;
    CellStyle style = {};
    bool isWide = false; ///< takes the next column too
};

struct Sheet {
    QString name = {};
    QList<Cell> cells = {};
    QMap<int, double> widths = {}; ///< of columns, in figures of the usual size
};

/// What the library of sheets offers as "writeSheets". Makes the file, and others beside it on the
/// way. Throws when it can't.
using WriteSheets = void(const QList<Sheet> &sheets, const QString &path);

} // namespace tarnwick
