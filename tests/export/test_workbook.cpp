/*
 * Renders statistics reports and score logs to XLSX bytes and checks them through a second
 * program, openpyxl in a Python process, so the tests see what a reader of the workbook sees and
 * not how its XML is put together. sheetsOf() hands the bytes over and parses the JSON that comes
 * back, and the tests compare its cells, merges, widths and heights by place. Qt Test runs
 * initTestCase() first, which skips the whole class where openpyxl can't be imported. The tests
 * share no state: each builds a small document, renders it and reads it back.
 */
#include "export/workbook.h"
#include "tests/export/samples.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

using namespace tarnwick;
using namespace Qt::StringLiterals;

/// Sheets as openpyxl reads them: their cells by place, and what there is to say of their look.
static QJsonArray sheetsOf(const QByteArray &workbook)
{
    // Cells without a value are dropped, so an unexpected cell shows up in "cells" only if
    // something is written in it. "others" has the places whose type isn't text ("s"), such as
    // numbers and formulas. JSON turns the row numbers of "heights" into text keys, hence "7" and
    // not 7 in the expectations.
    const QString read = uR"(
import io, json, sys
from openpyxl import load_workbook
def cells(sheet):
    return {c.coordinate: c for row in sheet for c in row if c.value is not None}
print(json.dumps([{
    "name": sheet.title,
    "cells": {place: c.value for place, c in cells(sheet).items()},
    "others": [place for place, c in cells(sheet).items() if c.data_type != "s"],
    "bold": [place for place, c in cells(sheet).items() if c.font.b],
    "wrapped": [place for place, c in cells(sheet).items() if c.alignment.wrap_text],
    "merged": [str(r) for r in sheet.merged_cells.ranges],
    "widths": {c: d.width for c, d in sheet.column_dimensions.items()},
    "heights": {r: d.height for r, d in sheet.row_dimensions.items() if d.height},
} for sheet in load_workbook(io.BytesIO(sys.stdin.buffer.read()))]))
)"_s;
    // Output that isn't JSON parses to an empty array, and an element past its end reads as
    // undefined. If the script prints nothing, the comparisons with expected cells or names fail,
    // without a crash.
    return QJsonDocument::fromJson(outputOf(u"/usr/bin/python3"_s, {u"-c"_s, read}, workbook))
        .array();
}

// Keeps the order of the sheets in the workbook, so comparing the list checks their order as well
// as their names.
static QStringList namesOf(const QJsonArray &sheets)
{
    QStringList names;
    for (const QJsonValue &sheet : sheets)
        names.append(sheet[u"name"].toString());
    return names;
}

class TestWorkbook : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void initTestCase()
    {
        // QProcess::execute() gives a negative number if the interpreter can't be started and its
        // exit code otherwise, so a missing Python skips the tests just like a missing module.
        if (QProcess::execute(u"/usr/bin/python3"_s, {u"-c"_s, u"import openpyxl"_s}) != 0)
            QSKIP("python3-openpyxl isn't installed");
    }

    void statistics()
    {
        // A name that a spreadsheet would take for a formula: it has to come back as the text
        // "=1+1" and not as 2.
        const StatisticsReportSection ann{
            .name = u"=1+1"_s,
            .rows = {{u"Average"_s, u"45.67"_s}, {u"Hit/Attempts"_s, u"12/30"_s}}};
        const StatisticsReportSection bob{.name = u"Bob"_s, .rows = {{u"Average"_s, u"60"_s}}};
        const QJsonArray sheets = sheetsOf(renderStatisticsReportXlsx(
            {.title = u"X01"_s,
             .subtitle = u"501 pts"_s,
             .categories = {{.title = u"Score"_s, .sections = {ann, bob}}}}));
        QCOMPARE(sheets.size(), 1);
        // The gaps in the places are part of the layout: row 4 sets the heading apart from the
        // first section, and row 8 sets Ann's section apart from Bob's.
        const QJsonObject cells{
            {u"A1"_s, u"X01"_s},          {u"A2"_s, u"501 pts"_s}, {u"A3"_s, u"Category: Score"_s},
            {u"A5"_s, u"=1+1"_s},         {u"A6"_s, u"Average"_s}, {u"B6"_s, u"45.67"_s},
            {u"A7"_s, u"Hit/Attempts"_s}, {u"B7"_s, u"12/30"_s},   {u"A9"_s, u"Bob"_s},
            {u"A10"_s, u"Average"_s},     {u"B10"_s, u"60"_s}};
        QCOMPARE(sheets[0][u"cells"].toObject(), cells);
        // Every value is stored as text. This is what keeps "=1+1" from being computed, and it
        // holds for "45.67" and "60" too, which look like numbers.
        QCOMPARE(sheets[0][u"others"].toArray(), QJsonArray());
        // Only the sections' names span both columns; the title, the subtitle and the category
        // stay in A alone.
        QCOMPARE(sheets[0][u"merged"].toArray(), (QJsonArray{u"A5:B5"_s, u"A9:B9"_s}));
    }

    void scoreLog()
    {
        ScoreLogPerson bob = thrower(u"Bob"_s, 1, u"Kings"_s);
        // A visit with a score and a note but no darts has no second line, so it comes out as
        // "BUST (60)" in C7, with neither wrapping nor a line break.
        bob.visits[0] = {.score = u"BUST"_s, .note = u"(60)"_s};
        const QJsonArray sheets = sheetsOf(
            renderScoreLogXlsx({.title = u"X01 Score log"_s,
                                .date = u"2026-12-31"_s,
                                .sections = {{.title = u"Set 1"_s,
                                              .tables = {leg(1, {thrower(u"Ann"_s, 2), bob}),
                                                         leg(2, {thrower(u"Ann"_s, 1)})}}}}));
        // "Set 1" isn't among the cells because a section's title names its sheet. Bob has one
        // visit and Ann two, so C8 is absent. Two empty rows, 9 and 10, part the legs, and the
        // second table starts again at column A with its own header and averages.
        const QJsonObject cells{{u"A1"_s, u"X01 Score log"_s},
                                {u"A2"_s, u"2026-12-31"_s},
                                {u"A4"_s, u"Leg 1"_s},
                                {u"A5"_s, u"Rounds"_s},
                                {u"B5"_s, u"Ann"_s},
                                {u"C5"_s, u"Kings / Bob"_s},
                                {u"A6"_s, u"Average"_s},
                                {u"B6"_s, u"60"_s},
                                {u"C6"_s, u"60"_s},
                                {u"A7"_s, u"1"_s},
                                {u"B7"_s, u"60 (60)\nT10 D10 10"_s},
                                {u"C7"_s, u"BUST (60)"_s},
                                {u"A8"_s, u"2"_s},
                                {u"B8"_s, u"60 (0)\nT10 D10 10"_s},
                                {u"A11"_s, u"Leg 2"_s},
                                {u"A12"_s, u"Rounds"_s},
                                {u"B12"_s, u"Ann"_s},
                                {u"A13"_s, u"Average"_s},
                                {u"B13"_s, u"60"_s},
                                {u"A14"_s, u"1"_s},
                                {u"B14"_s, u"60 (0)\nT10 D10 10"_s}};
        QCOMPARE(sheets[0][u"cells"].toObject(), cells);
        // Just the cells with a line break wrap. Without the wrapping a spreadsheet would show
        // both lines as one.
        QCOMPARE(sheets[0][u"wrapped"].toArray(), (QJsonArray{u"B7"_s, u"B8"_s, u"B14"_s}));
        // A row gets a height of its own as soon as one of its cells has two lines: row 7 has it
        // for Ann's visit though Bob's takes one line. Rows of single lines are left to the
        // default.
        QCOMPARE(sheets[0][u"heights"].toObject(),
                 (QJsonObject{{u"7"_s, 30}, {u"8"_s, 30}, {u"14"_s, 30}}));
        QVERIFY(sheets[0][u"bold"].toArray().contains(u"C6"_s));
        QVERIFY(!sheets[0][u"bold"].toArray().contains(u"B7"_s));
        // As wide as its longest line, "T10 D10 10", and not as the whole text.
        const double width = sheets[0][u"widths"][u"B"].toDouble();
        // That line has 10 characters and the whole text of B7 has 18, so a width between 10 and
        // 15 leaves room for some padding but rules out measuring the text across its line break.
        QVERIFY2(width > 10 && width < 15, qPrintable(QString::number(width)));
    }

    /// A sheet that has a name which Excel doesn't take would be missing.
    void sheetNames()
    {
        // Excel takes at most 31 characters, none of []:*?/\, no apostrophe at either end, and no
        // two names that differ only in case. The titles break these rules one after the other.
        // The last has its apostrophe as the 32nd character, so cutting it to 31 gives the same
        // name as the first long title.
        const QStringList titles{u"Score"_s,
                                 u"SCORE"_s,
                                 u"score"_s,
                                 u"Legs/Sets: [all]?"_s,
                                 u"'Checkout'"_s,
                                 QString(),
                                 u"A category with a title of great length"_s,
                                 u"A category with a title of great weight"_s,
                                 u"A category with a title of grea'"_s};
        // The number for a repeated name has to fit into the 31 characters as well: the title is
        // cut to 27 to make room for " (2)", and the space this leaves at its end goes too, which
        // makes 30. Counting ignores case, so "score" is the third of its name.
        const QStringList names{u"Score"_s,
                                u"SCORE (2)"_s,
                                u"score (3)"_s,
                                u"Legs_Sets_ _all__"_s,
                                u"’Checkout’"_s,
                                u"Sheet"_s,
                                u"A category with a title of grea"_s,
                                u"A category with a title of (2)"_s,
                                u"A category with a title of (3)"_s};
        ScoreLogDocument log{.title = u"Log"_s};
        // A section without tables still gets its sheet, so a title is all that's needed here.
        for (const QString &title : titles)
            log.sections.append({.title = title});
        QCOMPARE(namesOf(sheetsOf(renderScoreLogXlsx(log))), names);
    }

    void nothingToTell()
    {
        // A workbook must have at least one sheet, so a document without categories or sections
        // gets one under a fixed name. The title is still written, while a subtitle that wasn't
        // given leaves no cell.
        const QJsonArray report = sheetsOf(renderStatisticsReportXlsx({.title = u"X01"_s}));
        QCOMPARE(namesOf(report), QStringList{u"Statistics"_s});
        QCOMPARE(report[0][u"cells"].toObject(), (QJsonObject{{u"A1"_s, u"X01"_s}}));
        QCOMPARE(namesOf(sheetsOf(renderScoreLogXlsx({.title = u"X01"_s}))),
                 QStringList{u"Score Log"_s});
    }
};

QTEST_GUILESS_MAIN(TestWorkbook)
#include "test_workbook.moc"
