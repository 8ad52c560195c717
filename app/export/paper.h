// Pages of paper that fill from top to bottom. All lengths are points.
#pragma once

#include <QBuffer>
#include <QPainter>
#include <QPdfWriter>

#include <functional>

namespace tarnwick
{

namespace ink
{
constexpr QRgb black = 0xff212121;
constexpr QRgb gray = 0xff616161;
constexpr QRgb accent = 0xff0d47a1;
constexpr QRgb band = 0xffe3f2fd;
constexpr QRgb strongLine = 0xffbdbdbd;
constexpr QRgb line = 0xffe0e0e0;
} // namespace ink

struct TextStyle {
    qreal size;
    bool bold = false;
    QRgb color = ink::black;
};

/// What stays in one piece.
struct PaperRow {
    qreal height;
    std::function<void(const QRectF &box)> paint;
};

struct PaperTable {
    PaperRow header; ///< again wherever the table goes on
    QList<PaperRow> rows;
};

class Paper
{
public:
    Paper(QPageLayout::Orientation orientation, qreal margin);

    /// The finished document.
    QByteArray finish();

    /// What the margins leave.
    QRectF area() const { return m_area; }
    /// Between what the page already holds and its end.
    QRectF room() const { return m_area.adjusted(0, m_filled, 0, 0); }
    /// The next piece of the page, over its whole width.
    QRectF take(qreal height);
    void startPage();

    void addHead(const QString &title, const QString &subtitle);
    /// Up to as many tables as there are lanes, side by side. What doesn't fit goes on in a free
    /// lane, and then on the next page. For a row or two, all rows move a little closer together.
    void addTables(QList<PaperTable> tables, int lanes = 1);

    /// In the middle of the box's height, and cut to its width.
    void write(const QRectF &box, Qt::Alignment alignment, const QString &text,
               const TextStyle &style);
    /// The first line in the box, and the others below it.
    void writeLines(QRectF box, Qt::Alignment alignment, const QStringList &lines,
                    const TextStyle &style, qreal height);
    /// The line along the lower edge of the box.
    void underline(const QRectF &box, qreal width, QRgb color);
    void fill(const QRectF &box, QRgb color);
    /// Leaves the box to somebody who paints himself.
    void paint(const QRectF &box,
               const std::function<void(QPainter &painter, const QRectF &box)> &painting);

    qreal widthOf(const QString &text, const TextStyle &style) const;
    /// The text in lines of that width. The last one that may be has the rest, cut to the width.
    QStringList wrap(const QString &text, const TextStyle &style, qreal width, int most) const;

    static constexpr qreal laneGap = 28;

private:
    QFont fontOf(const TextStyle &style) const;
    void paintEmojis(const QPointF &start, const QString &text, const QFont &font);

    QBuffer m_buffer;
    QPdfWriter m_writer;
    QPainter m_painter;
    QRectF m_area;
    qreal m_filled = 0;
    bool m_hasTables = false; ///< on this page
};

} // namespace tarnwick
