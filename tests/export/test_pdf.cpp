/*
 * Renders score logs, statistics and charts to PDF in memory and reads them back with command line
 * programs, since the layout shows only in the result. pagesOf gives the text for patterns and
 * counts, misplacedWords uses the boxes of the words to find overlaps and crossed margins. Tests
 * of wide content need both: one shows that nothing collides, the other that nothing was left out.
 * logOf and reportOf wrap sample data in documents.
 */
#include "export/pdf.h"
#include "tests/export/samples.h"

#include <QGuiApplication>
#include <QRegularExpression>

using namespace tarnwick;
using namespace Qt::StringLiterals;

/// The texts of each page, in single letters: a font may join "fi", and has two for some of Japan.
static QStringList pagesOf(const QByteArray &pdf)
{
    // With -layout the columns stay apart by spaces, so a pattern such as "Ann +Bob" follows a
    // table row across the page.
    const QString text =
        QString::fromUtf8(outputOf(u"pdftotext"_s, {u"-layout"_s, u"-"_s, u"-"_s}, pdf));
    QStringList pages = text.normalized(QString::NormalizationForm_KC).split(u'\f');
    pages.removeLast(); // each ends with one
    return pages;
}

/// Words that stand on others, or beyond the margins.
static QStringList misplacedWords(const QByteArray &pdf, qreal margin)
{
    const QString text =
        QString::fromUtf8(outputOf(u"pdftotext"_s, {u"-bbox"_s, u"-"_s, u"-"_s}, pdf));
    // One pass finds pages and words in their order; groups 1 and 2 are a page's size, 3 to 6 a
    // word's box, 7 its text.
    static const QRegularExpression part(
        uR"-(<page width="(.*?)" height="(.*?)">|<word xMin="(.*?)" yMin="(.*?)" xMax="(.*?)" yMax="(.*?)">(.*?)<)-"_s);
    QStringList misplaced;
    QRectF page;
    QList<QRectF> words;
    for (const QRegularExpressionMatch &match : part.globalMatch(text)) {
        const auto number = [&match](int i) { return match.captured(i).toDouble(); };
        // Group 1 is filled only by a page, whose list of words starts afresh, as coordinates
        // begin again there.
        if (match.hasCaptured(1) && !match.captured(1).isEmpty()) {
            // With a margin of 24, a page of 600 x 800 leaves the area from (24, 24) to (576,
            // 776).
            page = QRectF(0, 0, number(1), number(2)).adjusted(margin, margin, -margin, -margin);
            words.clear();
            continue;
        }
        // Lines may stand so close that a box reaches into the next one.
        const QRectF box = QRectF(QPointF(number(3), number(4)), QPointF(number(5), number(6)))
                               .adjusted(0.5, 2.5, -0.5, -2.5);
        // Only earlier words of the page are compared, so of two that collide the later one is
        // reported.
        const bool overlaps =
            std::ranges::any_of(words, [&box](const QRectF &word) { return word.intersects(box); });
        if (overlaps || !page.contains(box))
            misplaced.append(match.captured(7));
        words.append(box);
    }
    return misplaced;
}

static ScoreLogDocument logOf(const QList<ScoreLogSection> &sections)
{
    return {.title = u"X01 Score log"_s, .date = u"2026-12-31"_s, .sections = sections};
}

// Each name gets a section in both categories, so 1234/5678 occurs twice per name: 16 times for
// eight names.
static StatisticsReport reportOf(const QStringList &names)
{
    StatisticsReport report{.title = u"X01 Statistics"_s, .subtitle = u"501 pts"_s};
    for (const QString &title : {u"Score"_s, u"Wins"_s}) {
        StatisticsReportCategory category{.title = title};
        for (const QString &name : names)
            category.sections.append({.name = name,
                                      .rows = {{title + u" average"_s, u"1234.56"_s},
                                               {title + u" success"_s, u"1234/5678"_s}}});
        report.categories.append(category);
    }
    return report;
}

class TestPdf : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void initTestCase()
    {
        QGuiApplication::setFont(QFont(u"Roboto"_s));
        NEED_PROGRAM("pdftotext");
        NEED_PROGRAM("pdffonts");
    }

    void scoreLog()
    {
        const QList<ScoreLogPerson> people{thrower(u"Ann"_s, 3), thrower(u"Bob"_s, 2)};
        // Two legs of one set share a page, a new set begins another.
        const QStringList pages = pagesOf(renderScoreLogPdf(logOf(
            {{u"Set 1"_s, {leg(1, people), leg(2, people)}}, {u"Set 2"_s, {leg(1, people)}}})));
        QCOMPARE(pages.size(), 2);
        // Ann's three rounds leave 120 after the first, Bob's two leave 60, and the same line goes
        // on with round 1 of the second leg.
        const QRegularExpression sideBySide(
            u"X01 Score log +2026-12-31\\s+Set 1\\s+Leg 1 +Leg 2\\s+"
            "Rounds +Ann +Bob +Rounds +Ann +Bob\\s+Average +60 +60 +Average +60 +60\\s+"
            "1 +60 +\\(120\\) +T10 D10 10 +60 +\\(60\\) +T10 D10 10 +1 +60"_s);
        QVERIFY2(sideBySide.match(pages[0]).hasMatch(), qPrintable(pages[0]));
        QVERIFY(!pages[0].contains(u"Set 2"_s));
        QVERIFY(pages[1].trimmed().startsWith(u"Set 2"_s));
    }

    /// The names stand above the rounds wherever a leg goes on.
    void longLeg()
    {
        const QStringList names{u"Ann"_s, u"Bob"_s, u"Cem"_s};
        QList<ScoreLogPerson> people;
        for (const QString &name : names)
            people.append(thrower(name, 60));
        const QByteArray pdf = renderScoreLogPdf(logOf({{u"Set 1"_s, {leg(1, people)}}}));
        const QStringList pages = pagesOf(pdf);
        QCOMPARE(pages.size(), 3);
        for (const QString &page : pages)
            QVERIFY(page.contains(QRegularExpression(u"Rounds +Ann +Bob +Cem"_s)));
        // Three players with 60 rounds make 180 visits: none may get lost or be printed twice at a
        // page break.
        QCOMPARE(pages.join(QString()).count(u"T10 D10 10"_s), 3 * 60);
        QCOMPARE(misplacedWords(pdf, 24), QStringList());
    }

    void whatIsTooWide_data()
    {
        QTest::addColumn<QByteArray>("pdf");
        QTest::addColumn<int>("margin");
        QTest::addColumn<QString>("figure");
        QTest::addColumn<int>("count");

        QList<ScoreLogPerson> members;
        // i / 6 drops the remainder: the first six members get team 0, the last six team 5.
        for (int i = 0; i < 36; ++i)
            members.append(
                thrower(u"Member %1"_s.arg(i + 1), 5, u"The long Team Name %1"_s.arg(i / 6)));
        // Of five rounds the first leaves 60 * 4 = 240, so the figure stands once for each of the
        // 36 members.
        QTest::newRow("six teams of six")
            << renderScoreLogPdf(logOf({{u"Set 1"_s, {leg(1, members)}}})) << 24 << u"(240)"_s
            << 36;

        QList<ScoreLogPerson> people;
        const QString longName = u"Maximiliane Alexandra von und zu Hohenstein-Wallenfels"_s;
        for (int i = 0; i < 8; ++i)
            people.append(thrower(longName, 9));
        // Nobody else has a T20, so finding all twelve shows that the long cell wasn't cut.
        people[3].visits[4].darts = u"T20 T20 T20 T20 T20 T20 T20 T20 T20 T20 T20 T20"_s;
        QTest::newRow("long names and darts")
            << renderScoreLogPdf(logOf({{u"Set 1"_s, {leg(1, people)}}})) << 24 << u"T20"_s << 12;
        QTest::newRow("statistics of eight")
            << renderStatisticsReportPdf(reportOf(QStringList(8, longName))) << 32 << u"1234/5678"_s
            << 16;
    }
    void whatIsTooWide()
    {
        QFETCH(const QByteArray, pdf);
        QFETCH(const int, margin);
        QFETCH(const QString, figure);
        QFETCH(const int, count);
        QCOMPARE(misplacedWords(pdf, margin), QStringList());
        QCOMPARE(pagesOf(pdf).join(QString()).count(figure), count);
    }

    void statistics()
    {
        // Two players of the same name must keep a column each.
        StatisticsReport report = reportOf({u"Ann"_s, u"Ann"_s, u"Bob"_s});
        // Bob's "Wins success", as sections follow the names and rows the order in reportOf.
        report.categories[1].sections[2].rows[1].value = u"7/9"_s;
        report.categories[0].sections.removeLast(); // Bob has nothing there
        const QStringList pages = pagesOf(renderStatisticsReportPdf(report));
        QCOMPARE(pages.size(), 1);
        const QRegularExpression table(
            u"X01 Statistics +501 pts\\s+Ann +Ann +Bob\\s+Category: Score\\s+"
            "Score average +1234.56 +1234.56\\s+Score success +1234/5678 +1234/5678\\s+"
            "Category: Wins\\s+Wins average +1234.56 +1234.56 +1234.56\\s+"
            "Wins success +1234/5678 +1234/5678 +7/9\\s+$"_s);
        QVERIFY2(table.match(pages[0]).hasMatch(), qPrintable(pages[0]));
        QCOMPARE(pagesOf(renderStatisticsReportPdf({.title = u"X01"_s})).join(QString()).trimmed(),
                 u"X01"_s);
    }

    /// A page doesn't break for a row or two.
    void noStrayRows()
    {
        // Up to 41 rows one page has to take them all, without words colliding or leaving the
        // margins; the 42nd brings a second page.
        for (const auto &[rows, pages] : {std::pair(39, 1), {41, 1}, {42, 2}}) {
            StatisticsReport report = reportOf({u"Maximiliane Alexandra von Hohenstein"_s});
            report.categories.removeLast();
            report.categories[0].sections[0].rows.fill({u"Round score"_s, u"60"_s}, rows);
            const QByteArray pdf = renderStatisticsReportPdf(report);
            QCOMPARE(pagesOf(pdf).size(), pages);
            QCOMPARE(misplacedWords(pdf, 32), QStringList());
        }
    }

    void charts()
    {
        const auto chart = [](QPainter &painter, const QRectF &box) {
            // Each chart prints the size of its own box, which makes the layout readable as text.
            painter.drawText(box, u"%1 x %2"_s.arg(box.width()).arg(int(box.height())));
        };
        ChartsDocument document{.title = u"X01 Charts"_s, .charts = {chart, chart, chart}};
        const QStringList pages = pagesOf(renderChartsPdf(document));
        QCOMPARE(pages.size(), 2);
        // Of the height only the first digit is compared, so it may vary a little while the width
        // may not.
        QCOMPARE(pages[0].count(u"547 x 3"_s), 2);
        QVERIFY2(pages[1].contains(QRegularExpression(u"X01 Charts +2 ?/ ?2\\s+547 x 3"_s)),
                 qPrintable(pages[1]));

        document.charts = {chart};
        // The slash belongs to the page number, which a single page goes without.
        QVERIFY(!pagesOf(renderChartsPdf(document)).join(QString()).contains(u'/'));
        document.charts.clear();
        QVERIFY(pagesOf(renderChartsPdf(document))[0].contains(u"No charts available"_s));
    }

    /// Roboto has none of them. They come from other fonts, and so that every machine shows them.
    void lettersOfOtherFonts()
    {
        const QByteArray pdf =
            renderScoreLogPdf(logOf({{u"Set 1"_s,
                                      {leg(1, {thrower(u"✓ ✕"_s, 1), thrower(u"山田太郎"_s, 1),
                                               thrower(u"محمد"_s, 1), thrower(u"தமிழ்"_s, 1)})}}}));
        const QString text = pagesOf(pdf)[0];
        // The Arabic and Tamil names are looked up by their first letter alone.
        for (const QString &letter : {u"✓"_s, u"✕"_s, u"山田太郎"_s, u"م"_s, u"த"_s})
            QVERIFY2(text.contains(letter), qPrintable(letter + u" is missing in "_s + text));

        // pdffonts prints two heading lines before the fonts.
        QStringList fonts =
            QString::fromUtf8(outputOf(u"pdffonts"_s, {u"-"_s}, pdf)).trimmed().split(u'\n').mid(2);
        QVERIFY2(fonts.size() > 4, qPrintable(fonts.join(u'\n'))); // two are Roboto's
        // Takes out what is embedded; a font left over would have to be installed wherever the PDF
        // is read.
        fonts.removeIf([](const QString &font) {
            return font.contains(QRegularExpression(u"Identity-H +yes "_s)); // embedded
        });
        QCOMPARE(fonts, QStringList());
    }

    /// No PDF that Qt writes has letters in colour.
    void emojis()
    {
        const auto imagesIn = [](const QString &name) {
            const QByteArray pdf =
                renderScoreLogPdf(logOf({{u"Set 1"_s, {leg(1, {thrower(name, 1)})}}}));
            return outputOf(u"pdfimages"_s, {u"-list"_s, u"-"_s}, pdf).count(" image ");
        };
        // The check mark is the counterexample: it stays a letter, so images in the next line come
        // from the emoji.
        QCOMPARE(imagesIn(u"Ann ✓"_s), 0);
        QVERIFY(imagesIn(u"Ann 🎯"_s) > 0);
    }
};

QTEST_MAIN(TestPdf)
#include "test_pdf.moc"
