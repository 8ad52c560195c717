// Finished sheets, and who makes a file of them: a plugin that is loaded with the first workbook.
// Its libraries would make every start longer.
#pragma once

#include <QList>
#include <QMap>
#include <QString>
#include <QtPlugin>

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

class SheetWriter
{
public:
    virtual ~SheetWriter() = default;
    /// Makes the file, and others beside it on the way. Throws when it can't.
    virtual void write(const QList<Sheet> &sheets, const QString &path) = 0;
};

} // namespace tarnwick

Q_DECLARE_INTERFACE(tarnwick::SheetWriter, "Tarnwick.SheetWriter")
