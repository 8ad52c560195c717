/*
 * Lays out statistics reports and score logs as sheets of text cells and returns the bytes of the
 * xlsx file. Each render function fills a workbook of its own from the top row down, and finish()
 * hands the collected sheets to a writer that is loaded from a shared library at that moment. The
 * file exists only in a temporary folder, until it has been read back. Rows and columns count from
 * 0, and cells go to the sheet added last, so a sheet must be added before anything is written.
 */
#include "export/workbook.h"

#include "export/sheets.h"

#include <QCoreApplication>
#include <QFile>
#include <QLibrary>
#include <QRegularExpression>
#include <QTemporaryDir>

#include <algorithm>
#include <stdexcept>

using namespace Qt::StringLiterals;

namespace tarnwick
{

namespace
{

constexpr CellStyle titleStyle{.isBold = true, .size = 14};
constexpr CellStyle nameStyle{.isBold = true, .size = 12, .hasBand = true};
constexpr CellStyle headerStyle{.isBold = true, .hasBand = true};
constexpr CellStyle boldStyle{.isBold = true};

/// From a library of its own, which brings others along: the start needn't wait for them.
WriteSheets *loadWriter()
{
    QLibrary library(QCoreApplication::applicationDirPath() + u"/data/sheets.so"_s);
    // The cast checks nothing: the exported function must have exactly the signature of
    // WriteSheets. The pointer outlives the QLibrary object, whose destructor doesn't unload the
    // library.
    const auto writer = reinterpret_cast<WriteSheets *>(library.resolve("writeSheets"));
    if (!writer)
        throw std::runtime_error(library.errorString().toStdString());
    return writer;
}

/// In figures. Letters of East Asia are two of them wide.
qsizetype widthOf(const QString &line)
{
    return line.size() + std::count_if(line.begin(), line.end(), [](QChar c) {
               return c.script() >= QChar::Script_Hangul && c.script() <= QChar::Script_Han;
           });
}

class Workbook
{
public:
    void addSheet(const QString &title) { m_sheets.append({.name = nameOf(title)}); }

    void write(int row, int column, const QString &text, const CellStyle &style = {})
    {
        m_sheets.last().cells.append({row, column, text, style});
        // Starts at 0 and only grows, so the widest line of the column decides. Widths are in
        // figures of size 11: a line of 22 letters at size 14 needs 22 * 14 / 11 + 2 = 30.
        double &width = m_sheets.last().widths[column];
        for (const QString &line : text.split(u'\n'))
            width = std::max(width, widthOf(line) * style.size / 11. + 2);
    }

    /// Over the first two columns, whose widths it leaves alone.
    void writeWide(int row, const QString &text, const CellStyle &style)
    {
        m_sheets.last().cells.append({row, 0, text, style, true});
    }

    QByteArray finish() const
    {
        // Goes with all its contents at the end of this function, also after an exception, so the
        // bytes must be read before.
        const QTemporaryDir folder;
        QFile file(folder.filePath(u"workbook.xlsx"_s));
        loadWriter()(m_sheets, file.fileName());
        if (!file.open(QIODevice::ReadOnly))
            throw std::runtime_error(file.errorString().toStdString());
        return file.readAll();
    }

private:
    /// A name that a sheet may have, and that no other one has. Excel takes "SCORE" for "Score".
    QString nameOf(const QString &title) const
    {
        static const QRegularExpression forbidden(uR"([:\\/?*\[\]])"_s);
        static const QRegularExpression apostropheAtEnd(u"^'|'$"_s);
        // Excel allows no more characters than this in the name of a sheet.
        constexpr qsizetype longest = 31;
        const QString whole =
            title.isEmpty() ? u"Sheet"_s : QString(title).replace(forbidden, u"_"_s);
        // Cut first, as the cut itself can leave an apostrophe at the end. The replacement is one
        // character for one, so the length holds.
        QString name = whole.left(longest).replace(apostropheAtEnd, u"’"_s);
        // Holds the name by reference, so that each round of the loop tests the new one.
        const auto isTaken = [&name](const Sheet &sheet) {
            return sheet.name.toCaseFolded() == name.toCaseFolded();
        };
        for (int number = 2; std::ranges::any_of(m_sheets, isTaken); ++number) {
            // The number takes its room from the title: " (2)" leaves 27 characters of it. A
            // second "Score" becomes "Score (2)".
            const QString end = u" (%1)"_s.arg(number);
            name = whole.left(longest - end.size()).trimmed() + end;
            // The name was cut anew from the unchanged title, so an apostrophe at its start is
            // back.
            name.replace(apostropheAtEnd, u"’"_s);
        }
        return name;
    }

    QList<Sheet> m_sheets;
};

} // namespace

QByteArray renderStatisticsReportXlsx(const StatisticsReport &report)
{
    Workbook book;
    QList<StatisticsReportCategory> categories = report.categories;
    // A report without categories still gets a sheet, with its title on it.
    if (categories.isEmpty())
        categories.resize(1);
    for (const StatisticsReportCategory &category : categories) {
        book.addSheet(category.title.isEmpty() ? u"Statistics"_s : category.title);
        int row = 0;
        book.write(row++, 0, report.title, titleStyle);
        if (!report.subtitle.isEmpty())
            book.write(row++, 0, report.subtitle);
        if (!category.title.isEmpty())
            book.write(row++, 0, u"Category: "_s + category.title, boldStyle);
        for (const StatisticsReportSection &section : category.sections) {
            // The step before the name leaves an empty row. With only a title on row 0, the name
            // stands on row 2 and the first line on row 3.
            book.writeWide(++row, section.name, nameStyle);
            ++row;
            for (const StatisticsReportRow &line : section.rows) {
                book.write(row, 0, line.label);
                book.write(row++, 1, line.value);
            }
        }
    }
    return book.finish();
}

/// As it is told: "60 (441)", and the darts on a line of their own.
static QString textOf(const ScoreLogEntry &visit)
{
    QStringList line{visit.score, visit.note};
    // Empty parts would leave stray spaces, or an empty line that makes the row higher.
    line.removeAll(QString());
    QStringList lines{line.join(u' '), visit.darts};
    lines.removeAll(QString());
    return lines.join(u'\n');
}

/// Returns the row below it.
static int write(Workbook &book, const ScoreLogTable &leg, int row)
{
    // Title, names, summary, then the rounds. A leg begun at row 3 has its names on 4, its summary
    // on 5 and its rounds from 6; with five rounds it returns 11.
    book.write(row++, 0, leg.title, {.isBold = true, .size = 12});
    book.write(row, 0, leg.roundsLabel, headerStyle);
    book.write(row + 1, 0, leg.summaryLabel, boldStyle);
    qsizetype rounds = 0;
    for (int i = 0; i < leg.people.size(); ++i) {
        const ScoreLogPerson &person = leg.people[i];
        book.write(row, i + 1,
                   person.team.isEmpty() ? person.name : person.team + u" / "_s + person.name,
                   headerStyle);
        book.write(row + 1, i + 1, person.summary, boldStyle);
        for (int round = 0; round < person.visits.size(); ++round)
            book.write(row + 2 + round, i + 1, textOf(person.visits[round]));
        // People can have different numbers of visits; the longest list decides how many rounds
        // are numbered and where the leg ends.
        rounds = std::max(rounds, person.visits.size());
    }
    for (int round = 0; round < rounds; ++round)
        book.write(row + 2 + round, 0, QString::number(round + 1));
    return row + 2 + int(rounds);
}

QByteArray renderScoreLogXlsx(const ScoreLogDocument &document)
{
    Workbook book;
    QList<ScoreLogSection> sections = document.sections;
    if (sections.isEmpty())
        sections = {ScoreLogSection{.title = u"Score Log"_s}};
    for (const ScoreLogSection &section : sections) {
        book.addSheet(section.title);
        int row = 0;
        book.write(row++, 0, document.title, titleStyle);
        if (!document.date.isEmpty())
            book.write(row++, 0, document.date);
        ++row;
        // Two empty rows part one leg from the next.
        for (const ScoreLogTable &leg : section.tables)
            row = write(book, leg, row) + 2;
    }
    return book.finish();
}

} // namespace tarnwick
