/*
 * Turns a statistics report into upright pages with labels on the left and a column for each
 * person. The data is first brought into one grid: merge() lines up names and labels, and
 * categoryOf() puts each value in its place and leaves gaps empty. Report::add() then measures the
 * texts, settles one column width and spreads the people over as many tables as that takes. The
 * rows are closures that paint later, inside addTables(), and read the Report's members, so those
 * must not change or go away before.
 */
#include "export/paper.h"
#include "export/pdf.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace tarnwick
{

namespace
{

constexpr TextStyle nameStyle{.size = 12, .bold = true};
constexpr TextStyle labelStyle{.size = 10};
constexpr TextStyle valueStyle{.size = 10, .bold = true};

// Left free on both sides of a text, so measured widths count it twice.
constexpr qreal padding = 8;
constexpr qreal rowHeight = 16.9;
constexpr qreal bandHeight = 20;
constexpr qreal nameHeight = 14;

/// The places of some texts in all of them; those that are missing are added. Both lists follow one
/// order, in which a text may stand more than once: two people may have the same name.
QList<qsizetype> merge(QStringList &all, const QStringList &some)
{
    // With A, C in all and A, B, C in some, A is found at 0, B is added at 1 and C is then found
    // at 2. The places always rise.
    QList<qsizetype> places;
    qsizetype next = 0;
    for (const QString &text : some) {
        // The search begins behind the last place, so a second person of the same name gets a
        // place of their own.
        qsizetype place = all.indexOf(text, next);
        if (place < 0) {
            place = next;
            // This moves later texts along, and places from an earlier call may no longer hold.
            all.insert(place, text);
        }
        places.append(place);
        next = place + 1;
    }
    return places;
}

template <class Item>
QStringList textsOf(const QList<Item> &items, QString Item::*text)
{
    QStringList texts;
    for (const Item &item : items)
        texts.append(item.*text);
    return texts;
}

struct Category {
    QString title;
    QStringList labels;
    QList<QStringList> values; ///< for each person, beside the labels
};

Category categoryOf(const StatisticsReportCategory &source, QStringList &people)
{
    Category category{.title = source.title, .labels = {}, .values = {}};
    // All labels are collected before any place is used. A list that was merged once is found
    // again in its order, so the second merge below adds nothing.
    for (const StatisticsReportSection &section : source.sections)
        merge(category.labels, textsOf(section.rows, &StatisticsReportRow::label));

    // The people must be complete by now. A name added here would shift the columns of categories
    // that are already filled.
    const QList<qsizetype> columns =
        merge(people, textsOf(source.sections, &StatisticsReportSection::name));
    // Everybody gets one text for each label, empty at first, so row() can read any pair without a
    // check.
    category.values.resize(people.size(), QStringList(category.labels.size()));
    for (qsizetype i = 0; i < columns.size(); ++i) {
        const QList<StatisticsReportRow> &rows = source.sections[i].rows;
        const QList<qsizetype> lines =
            merge(category.labels, textsOf(rows, &StatisticsReportRow::label));
        for (qsizetype row = 0; row < rows.size(); ++row)
            category.values[columns[i]][lines[row]] = rows[row].value;
    }
    return category;
}

/// One table with a column for each person, or more where the page isn't wide enough.
class Report
{
public:
    Report(Paper &paper, const StatisticsReport &report)
        : m_paper(paper)
    {
        // All names first: somebody may have nothing in one of the categories.
        for (const StatisticsReportCategory &category : report.categories)
            merge(m_people, textsOf(category.sections, &StatisticsReportSection::name));
        for (const StatisticsReportCategory &category : report.categories)
            m_categories.append(categoryOf(category, m_people));
    }

    void add()
    {
        if (m_people.isEmpty())
            return;
        // The label column is as wide as its widest label. A value column has at least 64.
        qreal labels = 0, values = 64;
        for (const Category &category : m_categories) {
            for (const QString &label : category.labels)
                labels = std::max(labels, m_paper.widthOf(label, labelStyle) + 2 * padding);
            for (const QStringList &person : category.values) {
                for (const QString &value : person)
                    values = std::max(values, m_paper.widthOf(value, valueStyle) + 2 * padding);
            }
        }
        const qreal space = m_paper.area().width() - labels;
        // One person at least, even if the labels leave too little space.
        const qsizetype most = std::max(qsizetype(1), qsizetype(space / values));
        const qsizetype tables = (m_people.size() + most - 1) / most;
        // Spread evenly: in a space of 400 with columns of 64, 6 people fit. 14 people need 3
        // tables, which get 5, 5 and 4 rather than 6, 6 and 2.
        const qsizetype people = (m_people.size() + tables - 1) / tables;
        // Those 5 could have 80 each. The limit of 112 keeps the columns of a few people together,
        // but never cuts a wider value.
        m_columnWidth = std::max(values, std::min(112., space / people));
        for (qsizetype first = 0; first < m_people.size(); first += people)
            m_paper.addTables({table(first, std::min(first + people, m_people.size()))});
    }

private:
    PaperTable table(qsizetype first, qsizetype end) const
    {
        // All categories share one table, so the names come again at the top of each page it
        // reaches.
        PaperTable table{.header = header(first, end), .rows = {}};
        for (const Category &category : m_categories) {
            for (qsizetype i = 0; i < category.labels.size(); ++i) {
                const PaperRow line = row(category, i, first, end);
                // Band and first row become one piece that no page break can divide. A category
                // without labels gets no band.
                table.rows.append(i == 0 ? withBand(category, line) : line);
            }
        }
        return table;
    }

    PaperRow header(qsizetype first, qsizetype end) const
    {
        // Copied into the closure, which runs after this method has returned, and again on each
        // further page.
        QList<QStringList> names;
        qsizetype lines = 1;
        for (const QString &name : m_people.mid(first, end - first)) {
            names.append(m_paper.wrap(name, nameStyle, m_columnWidth - 2 * padding, 3));
            lines = std::max(lines, names.last().size());
        }
        // One line of names needs 24, and three need 24 + 2 * 14 = 52.
        return {24 + (lines - 1) * nameHeight, [=, this](const QRectF &box) {
                    const QRectF lowest(box.left(), box.bottom() - 16, box.width(), nameHeight);
                    for (qsizetype i = 0; i < names.size(); ++i) {
                        const QRectF column = columnOf(i, names.size(), lowest);
                        // Names end on the same lowest line: one of three lines begins 28 higher.
                        m_paper.writeLines(column.translated(0, (1 - names[i].size()) * nameHeight),
                                           Qt::AlignRight, names[i], nameStyle, nameHeight);
                    }
                }};
    }

    /// A band is never the last thing on a page.
    PaperRow withBand(const Category &category, const PaperRow &row) const
    {
        constexpr qreal gap = 7;
        // 7 + 20 + 16.9 = 43.9 for a usual row.
        return {gap + bandHeight + row.height, [=, this](const QRectF &box) {
                    const QRectF band(box.left(), box.top() + gap, box.width(), bandHeight);
                    m_paper.fill(band, ink::band);
                    m_paper.write(band.adjusted(padding, 0, -padding, 0), Qt::AlignLeft,
                                  u"Category: "_s + category.title,
                                  {.size = 12, .bold = true, .color = ink::accent});
                    // The inner row gets what is left, so it alone takes up the loss when
                    // addTables() moves rows closer together.
                    row.paint(box.adjusted(0, gap + bandHeight, 0, 0));
                }};
    }

    PaperRow row(const Category &category, qsizetype line, qsizetype first, qsizetype end) const
    {
        // The category is held by reference and has to be an element of m_categories, not a
        // temporary.
        return {rowHeight, [=, &category, this](const QRectF &box) {
                    QRectF label = box.adjusted(padding, 0, 0, 0);
                    // A label ends one padding before the first person's column begins.
                    label.setRight(columnOf(0, end - first, box).left() - padding);
                    m_paper.write(label, Qt::AlignLeft, category.labels[line], labelStyle);
                    for (qsizetype i = first; i < end; ++i)
                        m_paper.write(columnOf(i - first, end - first, box), Qt::AlignRight,
                                      category.values[i][line], valueStyle);
                    // The last row of a category has no line, as a band or the end follows.
                    if (line < category.labels.size() - 1)
                        m_paper.underline(box, 0.5, ink::line);
                }};
    }

    /// Counted from the right edge, so that the labels have the rest.
    QRectF columnOf(qsizetype column, qsizetype columns, const QRectF &row) const
    {
        // With 3 columns of 80 in a row that ends at 500, the first column ends at 340 and its
        // text box goes from 268 to 332.
        const qreal right = row.right() - (columns - 1 - column) * m_columnWidth;
        return {right - m_columnWidth + padding, row.top(), m_columnWidth - 2 * padding,
                row.height()};
    }

    Paper &m_paper;
    QStringList m_people;
    QList<Category> m_categories;
    // Zero until add() has measured everything; header() and columnOf() depend on it.
    qreal m_columnWidth = 0;
};

} // namespace

QByteArray renderStatisticsReportPdf(const StatisticsReport &report)
{
    Paper paper(QPageLayout::Portrait, 32);
    paper.addHead(report.title, report.subtitle);
    // The temporary lives to the end of this statement, and by then all its rows are painted.
    Report(paper, report).add();
    return paper.finish();
}

} // namespace tarnwick
