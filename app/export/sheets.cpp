/*
 * Turns finished sheets into one xlsx file with libxlsxwriter. The exported function first fills
 * the path with spaces to prove that the disk has room, then builds the workbook sheet by sheet
 * and writes it out on closing. Errors of the library become exceptions, and the object that holds
 * the workbook frees it when one of them cuts the work short. Cells of the same look share one
 * format across the sheets.
 */
#include "export/sheets.h"

#include <QFile>
#include <QFileInfo>

#include <xlsxwriter.h>

#include <algorithm>
#include <map>
#include <stdexcept>

namespace tarnwick
{

static void check(lxw_error error)
{
    if (error != LXW_NO_ERROR)
        throw std::runtime_error(lxw_strerror(error));
}

/// The library makes temporary files, and doesn't notice when a full disk cuts one of them off.
static void checkRoom(const QList<Sheet> &sheets, const QString &path)
{
    qsizetype most = 100'000;
    for (const Sheet &sheet : sheets) {
        // A cell of ten letters counts as 160 bytes, on top of the 100,000 for the rest.
        for (const Cell &cell : sheet.cells)
            most += 100 + 6 * cell.text.size(); // "&" takes five, and a letter three
    }
    // The spaces stay at the path until the workbook overwrites them. Without the flush a full
    // disk could go unnoticed here.
    QFile file(path);
    if (!file.open(QIODevice::WriteOnly) || file.write(QByteArray(most, ' ')) != most ||
        !file.flush())
        throw std::runtime_error(file.errorString().toStdString());
}

namespace
{

class Book
{
public:
    explicit Book(const QString &path)
    {
        QByteArray folder = QFile::encodeName(QFileInfo(path).path());
        lxw_workbook_options options{};
        options.tmpdir = folder.data();
        m_book = workbook_new_opt(QFile::encodeName(path).constData(), &options);
        if (!m_book)
            throw std::runtime_error("No workbook can be made");
    }

    ~Book()
    {
        if (m_book)
            lxw_workbook_free(m_book);
    }

    Q_DISABLE_COPY_MOVE(Book)

    void add(const Sheet &sheet)
    {
        lxw_worksheet *to = workbook_add_worksheet(m_book, sheet.name.toUtf8().constData());
        if (!to)
            throw std::runtime_error("A sheet can't be made");
        for (const Cell &cell : sheet.cells) {
            const QByteArray text = cell.text.toUtf8();
            lxw_format *format = formatOf(cell);
            // Excel has no merged range of a single cell, so only wide cells go through the merge.
            check(cell.isWide ? worksheet_merge_range(to, cell.row, cell.column, cell.row,
                                                      cell.column + 1, text.constData(), format)
                              : worksheet_write_string(to, cell.row, cell.column, text.constData(),
                                                       format));
        }
        // Not every program makes room by itself when it opens a workbook.
        QMap<int, qsizetype> lines;
        for (const Cell &cell : sheet.cells)
            lines[cell.row] = std::max(lines[cell.row], 1 + cell.text.count(u'\n'));
        for (const auto &[row, count] : lines.asKeyValueRange()) {
            if (count > 1)
                check(worksheet_set_row(to, row, LXW_DEF_ROW_HEIGHT * count, nullptr));
        }
        for (const auto &[column, width] : sheet.widths.asKeyValueRange())
            check(worksheet_set_column(to, column, column, width, nullptr));
    }

    // Closing frees the workbook even when it fails. The pointer is emptied first, or the
    // destructor would free it again.
    void close() { check(workbook_close(std::exchange(m_book, nullptr))); }

private:
    lxw_format *formatOf(const Cell &cell)
    {
        const bool wraps = cell.text.contains(u'\n');
        // A reference into the map: null on first use, and filling it below stores the format for
        // the next cell. Wrapping is in the key because the style doesn't tell it.
        lxw_format *&format = m_formats[{cell.style, wraps}];
        if (!format) {
            format = workbook_add_format(m_book);
            format_set_align(format, LXW_ALIGN_VERTICAL_TOP);
            format_set_font_size(format, cell.style.size);
            if (cell.style.isBold)
                format_set_bold(format);
            if (cell.style.hasBand)
                format_set_bg_color(format, 0xe3f2fd);
            if (wraps)
                format_set_text_wrap(format);
        }
        return format;
    }

    lxw_workbook *m_book;
    std::map<std::pair<CellStyle, bool>, lxw_format *> m_formats;
};

} // namespace

} // namespace tarnwick

// C linkage keeps the name unmangled, so that it can be looked up as "writeSheets".
extern "C" Q_DECL_EXPORT void writeSheets(const QList<tarnwick::Sheet> &sheets, const QString &path)
{
    tarnwick::checkRoom(sheets, path);
    tarnwick::Book book(path);
    for (const tarnwick::Sheet &sheet : sheets)
        book.add(sheet);
    book.close();
}
