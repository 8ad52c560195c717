/*
 * Paints text, fills and tables on A4 pages of a PDF that grows in a memory buffer. One painter is
 * active from the constructor until finish(), which has to come last because it ends the painter
 * and hands out the bytes. The fill mark m_filled says how much of the current page is used:
 * take() and addTables() move it down, and startPage() sets it back. The calls that write, fill or
 * underline go exactly where their box says and leave the mark alone.
 */
#include "export/paper.h"

#include <QFontMetricsF>
#include <QGlyphRun>
#include <QGuiApplication>
#include <QRawFont>
#include <QTextLayout>

#include <algorithm>
#include <stdexcept>

namespace tarnwick
{

using namespace Qt::StringLiterals;

Paper::Paper(QPageLayout::Orientation orientation, qreal margin)
    : m_writer(&m_buffer)
{
    m_buffer.open(QIODevice::WriteOnly);
    // Set before the layout's size is read below, so that widths, heights and font sizes all share
    // one unit.
    m_writer.setResolution(72); // a point
    // Without margins of its own the page has its origin in the corner of the sheet. The margin is
    // taken off once, in m_area.
    m_writer.setPageLayout({QPageSize(QPageSize::A4), orientation, QMarginsF()});
    if (!m_painter.begin(&m_writer))
        throw std::runtime_error("No page can be painted");
    m_painter.setRenderHint(QPainter::Antialiasing);
    m_area = QRectF(0, 0, m_writer.width(), m_writer.height())
                 .adjusted(margin, margin, -margin, -margin);
}

QByteArray Paper::finish()
{
    // Ending the painter writes the closing parts of the PDF, so the buffer is complete only after
    // this.
    if (!m_painter.end())
        throw std::runtime_error("The pages can't be finished");
    return m_buffer.data();
}

QRectF Paper::take(qreal height)
{
    // The height isn't checked against room(). A piece that is too high reaches past the lower
    // margin, so callers start a new page themselves.
    const QRectF box(m_area.left(), m_area.top() + m_filled, m_area.width(), height);
    m_filled += height;
    return box;
}

void Paper::startPage()
{
    m_writer.newPage();
    m_filled = 0;
    m_hasTables = false;
}

void Paper::addHead(const QString &title, const QString &subtitle)
{
    const QRectF box = take(29);
    const QRectF texts = box.adjusted(0, 0, 0, -7);
    const TextStyle small{.size = 11, .color = ink::gray};
    // The subtitle keeps its full width. The title gets what is left, less 12, and is cut if it is
    // longer.
    const qreal subtitleWidth = widthOf(subtitle, small);
    write(texts.adjusted(0, 0, -subtitleWidth - 12, 0), Qt::AlignLeft, title,
          {.size = 20, .bold = true});
    // Moved down by 4 to stand nearly on the title's baseline: 4 + 3.9 below the middle, against
    // 7.1 for the larger title.
    write(texts.adjusted(0, 4, 0, 4), Qt::AlignRight, subtitle, small);
    underline(box, 1.5, ink::accent);
}

static qreal heightOf(const PaperTable &table, qsizetype rows)
{
    // The number of rows may be larger than the table has; the sum then covers the whole table.
    qreal height = table.header.height;
    for (const PaperRow &row : table.rows.first(std::min(rows, table.rows.size())))
        height += row.height;
    return height;
}

/// Paints the header and as many rows as there is room for, and leaves the rest of the room.
/// Returns the next row.
static qsizetype paintRows(const PaperTable &table, qsizetype next, QRectF &room)
{
    // Only the top edge moves, so the room gets lower with each row, and the caller reads from it
    // how far the rows reached.
    const auto paint = [&room](const PaperRow &row) {
        row.paint({room.left(), room.top(), room.width(), row.height});
        room.setTop(room.top() + row.height);
    };
    paint(table.header);
    // One at least, or a row that is higher than a page would never be done.
    for (const qsizetype first = next; next < table.rows.size(); ++next) {
        // The 0.1 absorbs rounding from the added heights, which could otherwise push out a row
        // that just fits.
        if (next > first && table.rows[next].height > room.height() + 0.1)
            break;
        paint(table.rows[next]);
    }
    return next;
}

/// How much closer together the rows have to move for the last one or two to stay on the page.
static qreal squeezeOf(const PaperTable &table, qreal room)
{
    const qsizetype count = table.rows.size();
    const qreal missing = heightOf(table, count) - room;
    // A header of 24 and 40 rows of 16.9 make 700. In a room of 680, 20 are missing, and without
    // the last two rows 666.2 fit, so each row gives up 0.5. The header keeps its height.
    const bool isLittle = missing > 0 && count > 2 && heightOf(table, count - 2) <= room;
    return isLittle ? missing / count : 0;
}

void Paper::addTables(QList<PaperTable> tables, int lanes)
{
    // A table stays in one piece where it can, and never begins with its last lines on a page.
    qreal whole = 0, start = 0;
    // The tables stand side by side, so the highest one decides.
    for (const PaperTable &table : tables) {
        whole = std::max(whole, heightOf(table, table.rows.size()));
        start = std::max(start, heightOf(table, 3));
    }
    // A table that fits on an empty page needs room for all of it, a longer one only for its
    // header and three rows. The first table on a page begins where it is, even below a head.
    if (m_hasTables && (whole <= m_area.height() ? whole : start) > room().height() + 0.1)
        startPage();
    qreal squeeze = 0;
    for (const PaperTable &table : std::as_const(tables))
        squeeze = std::max(squeeze, squeezeOf(table, room().height()));
    // All tables give up the same, so that rows in neighbouring lanes stay level. The list is a
    // copy, and the caller's heights don't change.
    for (PaperTable &table : tables) {
        for (PaperRow &row : table.rows)
            row.height -= squeeze;
    }

    struct Unfinished {
        const PaperTable *table;
        qsizetype next = 0;
    };
    // These entries point into the list of tables, which must not change from here on.
    QList<Unfinished> unfinished;
    for (const PaperTable &table : std::as_const(tables))
        unfinished.append({&table});
    const qreal width = (m_area.width() - (lanes - 1) * laneGap) / lanes;
    // Each pass fills one page.
    while (!unfinished.isEmpty()) {
        qreal filled = 0;
        for (int lane = 0; lane < lanes; ++lane) {
            // When there are more lanes than unfinished tables, the last table goes on in the
            // spare lanes from its next row.
            Unfinished &part = unfinished[std::min(qsizetype(lane), unfinished.size() - 1)];
            if (lane > 0 && part.next == part.table->rows.size())
                continue;
            QRectF free = room();
            free.setLeft(free.left() + lane * (width + laneGap));
            free.setWidth(width);
            part.next = paintRows(*part.table, part.next, free);
            filled = std::max(filled, free.top() - m_area.top());
        }
        // Set only after all lanes are painted, because room() has to give each of them the same
        // top.
        m_filled = filled;
        m_hasTables = true;
        // Removed between pages only, since the lanes find their table by its place in this list.
        unfinished.removeIf(
            [](const Unfinished &part) { return part.next == part.table->rows.size(); });
        if (!unfinished.isEmpty())
            startPage();
    }
}

void Paper::write(const QRectF &box, Qt::Alignment alignment, const QString &text,
                  const TextStyle &style)
{
    if (text.isEmpty())
        return;
    const QFont font = fontOf(style);
    const QFontMetricsF metrics(font, &m_writer);
    // The tolerance keeps a text whole in a box that was made from its own measured width.
    const QString cut = metrics.horizontalAdvance(text) > box.width() + 0.1
                            ? metrics.elidedText(text, Qt::ElideRight, box.width())
                            : text;
    const qreal left = box.width() - metrics.horizontalAdvance(cut);
    const qreal indent = alignment & Qt::AlignRight     ? left
                         : alignment & Qt::AlignHCenter ? left / 2
                                                        : 0;
    m_painter.setFont(font);
    m_painter.setPen(QColor(style.color));
    // Capitals and figures are 0.711 of the size high.
    const QPointF start(box.left() + indent, box.center().y() + 0.3555 * style.size);
    m_painter.drawText(start, cut);
    // A quick test that also catches dashes and the surrogate halves of emojis. Whether a picture
    // is needed is decided by the font in paintEmojis().
    if (std::any_of(cut.begin(), cut.end(), [](QChar c) { return c.unicode() > 0x2000; }))
        paintEmojis(start, cut, font);
}

/// A PDF leaves out letters that have colours of their own. They come as pictures.
void Paper::paintEmojis(const QPointF &start, const QString &text, const QFont &font)
{
    constexpr int sharpness = 8;
    // The same font and device as in write(), so the glyphs land where the text has its gaps.
    QTextLayout layout(text, font, &m_writer);
    layout.beginLayout();
    const QTextLine line = layout.createLine();
    layout.endLayout();
    for (const QGlyphRun &run : layout.glyphRuns()) {
        // This font table holds coloured bitmaps. Runs in fonts without it are already in the PDF.
        if (run.rawFont().fontTable("CBDT").isEmpty())
            continue;
        // The picture is as large as the whole line, but holds only this run in its place; the
        // rest is transparent and covers nothing.
        const QRectF box(0, 0, line.naturalTextWidth(), line.height());
        QImage picture((box.size() * sharpness).toSize(), QImage::Format_ARGB32_Premultiplied);
        picture.fill(Qt::transparent);
        QPainter painter(&picture);
        painter.setRenderHint(QPainter::SmoothPixmapTransform);
        painter.scale(sharpness, sharpness);
        painter.drawGlyphRun({}, run);
        painter.end();
        // The start lies on the baseline, and the picture's top is one ascent above it.
        m_painter.drawImage(box.translated(start - QPointF(0, line.ascent())), picture);
    }
}

void Paper::writeLines(QRectF box, Qt::Alignment alignment, const QStringList &lines,
                       const TextStyle &style, qreal height)
{
    for (const QString &line : lines) {
        write(box, alignment, line, style);
        box.translate(0, height);
    }
}

void Paper::underline(const QRectF &box, qreal width, QRgb color)
{
    fill({box.left(), box.bottom() - width, box.width(), width}, color);
}

void Paper::fill(const QRectF &box, QRgb color)
{
    m_painter.fillRect(box, QColor(color));
}

void Paper::paint(const QRectF &box,
                  const std::function<void(QPainter &painter, const QRectF &box)> &painting)
{
    // Whatever the painting changes in pen, font or transformation ends with restore().
    m_painter.save();
    m_painter.setFont(fontOf({.size = 10}));
    painting(m_painter, box);
    m_painter.restore();
}

qreal Paper::widthOf(const QString &text, const TextStyle &style) const
{
    return text.isEmpty() ? 0 : QFontMetricsF(fontOf(style), &m_writer).horizontalAdvance(text);
}

QStringList Paper::wrap(const QString &text, const TextStyle &style, qreal width, int most) const
{
    QTextLayout layout(text, fontOf(style), &m_writer);
    QTextOption option;
    option.setWrapMode(QTextOption::WrapAtWordBoundaryOrAnywhere);
    layout.setTextOption(option);
    QStringList lines;
    layout.beginLayout();
    for (QTextLine line = layout.createLine(); line.isValid(); line = layout.createLine()) {
        // The width has to be set before the length is read, because it decides where the line
        // breaks.
        line.setLineWidth(width);
        const bool isLast = lines.size() == most - 1;
        // With `most` at 3, the third line takes everything up to the end, and write() cuts it.
        lines.append(text.mid(line.textStart(), isLast ? -1 : line.textLength()).trimmed());
        if (isLast)
            break;
    }
    layout.endLayout();
    return lines;
}

QFont Paper::fontOf(const TextStyle &style) const
{
    QFont font(QGuiApplication::font().family());
    // Hinting could round the letter widths to whole units, which are as large as a point here.
    font.setHintingPreference(QFont::PreferNoHinting);
    font.setPointSizeF(style.size);
    font.setBold(style.bold);
    return font;
}

} // namespace tarnwick
