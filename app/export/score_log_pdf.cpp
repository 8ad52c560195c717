/*
 * Prints the legs of a score log on landscape pages, with people side by side and one row for each
 * round. All legs of the document are measured first, and columnsOf() derives one set of columns
 * from them, so that every table lines up with the others. Each leg is then split into parts that
 * fit the width, Leg turns a part into a table, and addTables() gets as many at a time as there
 * are lanes. The row closures keep copies of their Leg but only references to the paper and the
 * columns, which have to outlive them.
 */
#include "export/paper.h"
#include "export/pdf.h"

#include <algorithm>

namespace tarnwick
{

namespace
{

constexpr TextStyle scoreStyle{.size = 11, .bold = true};
constexpr TextStyle noteStyle{.size = 10, .color = ink::gray};
constexpr TextStyle dartsStyle{.size = 9.5, .color = ink::gray};
constexpr TextStyle nameStyle{.size = 11, .bold = true, .color = ink::accent};
constexpr TextStyle teamStyle{.size = 8.5, .color = ink::gray};
constexpr TextStyle labelStyle{.size = 8.5, .color = ink::gray};
constexpr TextStyle summaryLabelStyle{.size = 8.5, .bold = true};

constexpr qreal gap = 8;
constexpr qreal rowHeight = 18.4;
constexpr qreal dartsHeight = 10.6; ///< of a line below the score
constexpr qreal titleHeight = 26;
constexpr qreal nameRowHeight = 20;
constexpr qreal nameHeight = 13; ///< of each further line

bool isFigure(const QString &text)
{
    // An empty score counts as a figure too, which does no harm as write() paints nothing for it.
    return std::all_of(text.begin(), text.end(), [](QChar c) { return c.isDigit() || c == u'-'; });
}

/// The leg in tables of at most so many people. A team stays together where it can.
QList<ScoreLogTable> split(const ScoreLogTable &leg, qsizetype most)
{
    QList<ScoreLogTable> parts;
    const QList<ScoreLogPerson> &people = leg.people;
    for (qsizetype i = 0; i < people.size(); ++i) {
        const QString &team = people[i].team;
        // Only the first of a team counts its members, who have to be next to each other. The
        // others count as one, since their room was checked already.
        qsizetype together = 1;
        if (!team.isEmpty() && (i == 0 || people[i - 1].team != team)) {
            while (i + together < people.size() && people[i + together].team == team)
                ++together;
        }
        // With room for 4, a team of 3 and then one of 2 make two parts: 3 + 2 is more than 4. A
        // team larger than a whole part counts as a full one and is divided where the part ends.
        if (parts.isEmpty() || parts.last().people.size() + std::min(together, most) > most) {
            // The copy brings the title and labels along, so each part can stand as a table of its
            // own.
            parts.append(leg);
            parts.last().people.clear();
        }
        parts.last().people.append(people[i]);
    }
    return parts;
}

/// Of the widest texts of each kind.
struct Widths {
    // The least width of the label column. Round numbers aren't measured and rely on it.
    qreal labels = 40;
    qreal scores = 0;
    qreal figures = 0; ///< the scores that are numbers
    qreal notes = 0;
    qreal darts = 0;
    qreal summaries = 0;
};

Widths widthsOf(const QList<ScoreLogTable> &legs, const Paper &paper)
{
    // Names and teams are left out: long names are broken into lines instead of widening the
    // columns.
    Widths widths;
    const auto widen = [&paper](qreal &width, const QString &text, const TextStyle &style) {
        width = std::max(width, paper.widthOf(text, style));
    };
    for (const ScoreLogTable &leg : legs) {
        widen(widths.labels, leg.roundsLabel, labelStyle);
        widen(widths.labels, leg.summaryLabel, summaryLabelStyle);
        for (const ScoreLogPerson &person : leg.people) {
            widen(widths.summaries, person.summary, scoreStyle);
            for (const ScoreLogEntry &visit : person.visits) {
                widen(widths.scores, visit.score, scoreStyle);
                // Numbers are measured apart from words, because they line up at the end of the
                // widest number even when a longer word stands in the same column.
                if (isFigure(visit.score))
                    widen(widths.figures, visit.score, scoreStyle);
                widen(widths.notes, visit.note, noteStyle);
                widen(widths.darts, visit.darts, dartsStyle);
            }
        }
    }
    return widths;
}

/// Where everything stands. All legs have the same columns.
struct Columns {
    qreal labels = 0;    ///< the width of the first one
    qreal figureEnd = 0; ///< words begin on the left
    qreal noteStart = 0;
    qreal dartsStart = 0;
    bool isDartsBelow = false;
    qreal width = 0;    ///< of a person
    qsizetype most = 1; ///< people side by side
    int lanes = 1;
};

Columns columnsOf(const QList<ScoreLogTable> &legs, const Paper &paper)
{
    const Widths widths = widthsOf(legs, paper);
    Columns columns{.labels = widths.labels + gap, .figureEnd = widths.figures};
    // Without any scores the notes begin at the left edge.
    columns.noteStart = widths.scores > 0 ? widths.scores + gap : 0;
    const qreal noteEnd = columns.noteStart + widths.notes;
    // Without notes the darts take their place. The gap after the scores is already in it.
    columns.dartsStart = widths.notes > 0 ? noteEnd + 14 : noteEnd;

    // Darts of unusual length are broken into lines, and don't widen everybody's column.
    const qreal least =
        gap + std::max({noteEnd, widths.summaries, std::clamp(widths.darts, 60., 130.)});
    // One leg with three people is enough to give the whole document a single lane.
    const bool isNarrow =
        std::ranges::all_of(legs, [](const ScoreLogTable &leg) { return leg.people.size() <= 2; });
    const qreal page = paper.area().width() - columns.labels - gap;
    // On an area 794 wide with 48 for labels, a lane leaves (794 - 28) / 2 - 48 - 8 = 327 for
    // people, and a whole page leaves 738. If a person needs 150, two fit in a lane, or four
    // across the page.
    const qreal half = (paper.area().width() - Paper::laneGap) / 2 - columns.labels - gap;
    columns.lanes = isNarrow && 2 * least <= half ? 2 : 1;
    const qreal space = columns.lanes == 2 ? half : page;
    // One person at least, even if the space is too narrow.
    columns.most = std::max(qsizetype(1), qsizetype(space / least));
    // The largest part that really occurs, which may be smaller than `most` because teams stay
    // together or the legs are small. Three people instead of four get 738 / 3 = 246 each.
    qsizetype people = 1;
    for (const ScoreLogTable &leg : legs) {
        for (const ScoreLogTable &part : split(leg, columns.most))
            people = std::max(people, part.people.size());
    }
    columns.width = space / people;
    // Compared with the width that columnOf() gives. Darts starting at 90 and 100 wide fit beside
    // the score in a column of 246, but go below it in one of 150.
    columns.isDartsBelow =
        widths.darts > 0 && columns.dartsStart + widths.darts > columns.width - gap;
    return columns;
}

/// A leg, or as much of it as the page is wide.
class Leg
{
public:
    Leg(Paper &paper, const Columns &columns, const ScoreLogTable &leg)
        : m_paper(paper)
        , m_columns(columns)
        , m_leg(leg)
    {
    }

    PaperTable table() const
    {
        // The summary comes first, directly under the names.
        PaperTable table{.header = header(), .rows = {summary()}};
        qsizetype rounds = 0;
        // The person with the most visits decides the number of rounds. The others have empty
        // places after their last one.
        for (const ScoreLogPerson &person : m_leg.people)
            rounds = std::max(rounds, person.visits.size());
        for (qsizetype i = 0; i < rounds; ++i)
            table.rows.append(round(i, i == rounds - 1));
        return table;
    }

private:
    QRectF columnOf(qsizetype person, const QRectF &row) const
    {
        // The gap is part of each person's width, so the text box is narrower by it.
        return {row.left() + m_columns.labels + gap + person * m_columns.width, row.top(),
                m_columns.width - gap, row.height()};
    }

    /// The title, and the names on a band.
    PaperRow header() const
    {
        QList<QStringList> names;
        qsizetype lines = 1;
        bool hasTeams = false;
        for (const ScoreLogPerson &person : m_leg.people) {
            // Three lines at most; the third is cut if the name is longer still.
            names.append(m_paper.wrap(person.name, nameStyle, m_columns.width - gap, 3));
            lines = std::max(lines, names.last().size());
            hasTeams |= !person.team.isEmpty();
        }
        // What stands above the lowest line of names. With teams and a name of two lines that is
        // 26 + 11.6 + 13 = 50.6, and the header is 70.6 high.
        const qreal above = titleHeight + (hasTeams ? 11.6 : 0) + (lines - 1) * nameHeight;
        // Copies the Leg, which is a temporary of the caller and gone when the header is painted.
        // The other rows do the same.
        return {above + nameRowHeight, [=, *this](const QRectF &box) {
                    m_paper.write({box.left(), box.top() + 7, box.width(), titleHeight - 7},
                                  Qt::AlignLeft, m_leg.title, {.size = 12, .bold = true});
                    m_paper.fill(box.adjusted(0, titleHeight, 0, 0), ink::band);
                    const QRectF lowest = box.adjusted(0, above, 0, 0);
                    writeLabel(lowest, m_leg.roundsLabel, labelStyle);
                    // Names end on the lowest line, and the team stands above the first line of
                    // each, so it moves up with a longer name.
                    for (qsizetype i = 0; i < names.size(); ++i) {
                        const QRectF first =
                            columnOf(i, lowest).translated(0, (1 - names[i].size()) * nameHeight);
                        m_paper.write(first.translated(0, -12.8), Qt::AlignLeft,
                                      m_leg.people[i].team, teamStyle);
                        m_paper.writeLines(first, Qt::AlignLeft, names[i], nameStyle, nameHeight);
                    }
                }};
    }

    PaperRow summary() const
    {
        return {rowHeight, [*this](const QRectF &box) {
                    writeLabel(box, m_leg.summaryLabel, summaryLabelStyle);
                    for (qsizetype i = 0; i < m_leg.people.size(); ++i)
                        m_paper.write(columnOf(i, box), Qt::AlignLeft, m_leg.people[i].summary,
                                      scoreStyle);
                    // A stronger line sets the summary apart from the rounds.
                    m_paper.underline(box, 0.5, ink::strongLine);
                }};
    }

    PaperRow round(qsizetype number, bool isLast) const
    {
        QList<QStringList> darts;
        qsizetype lines = 1;
        for (const ScoreLogPerson &person : m_leg.people) {
            // A person without a visit in this round gives an empty entry instead of reading past
            // the end.
            const QString text = person.visits.value(number).darts;
            // Below the score the darts can use the full column and up to 9 lines. Beside it they
            // stay on one line.
            darts.append(m_columns.isDartsBelow
                             ? m_paper.wrap(text, dartsStyle, m_columns.width - gap, 9)
                             : QStringList{text});
            lines = std::max(lines, darts.last().size());
        }
        // The person with the most lines sets the height for all: 18.4 + 2 * 10.6 = 39.6 for two
        // lines.
        const qreal height = rowHeight + (m_columns.isDartsBelow ? lines * dartsHeight : 0);
        return {height, [=, *this](const QRectF &box) {
                    // Scores and labels stay in this upper strip, however many lines of darts
                    // follow below.
                    const QRectF line(box.left(), box.top(), box.width(), rowHeight);
                    writeLabel(line, QString::number(number + 1), labelStyle);
                    for (qsizetype i = 0; i < darts.size(); ++i)
                        writeVisit(columnOf(i, line), m_leg.people[i].visits.value(number),
                                   darts[i]);
                    // Along the box and not the strip, so the line stays at the row's end when
                    // rows are moved closer together.
                    m_paper.underline(box, 0.5, isLast ? ink::strongLine : ink::line);
                }};
    }

    void writeLabel(const QRectF &row, const QString &text, const TextStyle &style) const
    {
        // Centred in the label column, which already includes the gap before the people.
        m_paper.write({row.left(), row.top(), m_columns.labels, row.height()}, Qt::AlignHCenter,
                      text, style);
    }

    void writeVisit(const QRectF &box, const ScoreLogEntry &visit, const QStringList &darts) const
    {
        // Numbers end at figureEnd, so 60 stands under the last two figures of 180. Words begin at
        // the left and may run over the whole box.
        if (isFigure(visit.score))
            m_paper.write({box.left(), box.top(), m_columns.figureEnd, box.height()},
                          Qt::AlignRight, visit.score, scoreStyle);
        else
            m_paper.write(box, Qt::AlignLeft, visit.score, scoreStyle);
        m_paper.write(box.adjusted(m_columns.noteStart, 0, 0, 0), Qt::AlignLeft, visit.note,
                      noteStyle);
        // Below, the whole box moves down by 12.2 and further lines follow at 10.6 each, which is
        // what round() has reserved for them.
        m_paper.writeLines(m_columns.isDartsBelow ? box.translated(0, 12.2)
                                                  : box.adjusted(m_columns.dartsStart, 0, 0, 0),
                           Qt::AlignLeft, darts, dartsStyle, dartsHeight);
    }

    Paper &m_paper;
    // Shared by all legs and never copied, so it must stay in place until the last table is
    // painted.
    const Columns &m_columns;
    ScoreLogTable m_leg;
};

} // namespace

QByteArray renderScoreLogPdf(const ScoreLogDocument &document)
{
    Paper paper(QPageLayout::Landscape, 24);
    paper.addHead(document.title, document.date);
    QList<ScoreLogTable> legs;
    // Collected from all sections before the first table, or each section would get columns of its
    // own.
    for (const ScoreLogSection &section : document.sections)
        legs += section.tables;
    const Columns columns = columnsOf(legs, paper);
    for (qsizetype i = 0; i < document.sections.size(); ++i) {
        const ScoreLogSection &section = document.sections[i];
        // The first section shares its page with the head.
        if (i > 0)
            paper.startPage();
        // The upper 14 of the 29 stay free as distance to what is above.
        paper.write(paper.take(29).adjusted(0, 14, 0, 0), Qt::AlignLeft, section.title,
                    {.size = 15, .bold = true, .color = ink::accent});
        QList<PaperTable> tables;
        for (const ScoreLogTable &leg : section.tables) {
            for (const ScoreLogTable &part : split(leg, columns.most))
                tables.append(Leg(paper, columns, part).table());
        }
        // With two lanes the tables come in pairs. A last one without a partner can go on in the
        // free lane beside it.
        for (qsizetype first = 0; first < tables.size(); first += columns.lanes)
            paper.addTables(tables.mid(first, columns.lanes), columns.lanes);
    }
    return paper.finish();
}

} // namespace tarnwick
