/*
 * Lays out the charts of a document on portrait pages, two to a page, and returns the finished PDF
 * as bytes. The first page has the full head, later ones a slim one with the page number; without
 * charts a short notice is written instead.
 */
#include "export/paper.h"
#include "export/pdf.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

static void addLaterHead(Paper &paper, const QString &title, const QString &pages)
{
    const QRectF box = paper.take(18);
    const QRectF texts = box.adjusted(0, 0, 0, -4);
    paper.write(texts, Qt::AlignLeft, title, {.size = 10, .bold = true, .color = ink::gray});
    paper.write(texts, Qt::AlignRight, pages, {.size = 10, .color = ink::gray});
    paper.underline(box, 0.5, ink::strongLine);
}

QByteArray renderChartsPdf(const ChartsDocument &document)
{
    constexpr qreal gap = 14;
    Paper paper(QPageLayout::Portrait, 24);
    paper.addHead(document.title, document.subtitle);
    const qsizetype count = document.charts.size();
    if (count == 0) {
        paper.take(24);
        paper.write(paper.take(12), Qt::AlignLeft, u"No charts available"_s,
                    {.size = 12, .color = ink::gray});
    }
    // As high on all pages, so that they can be compared.
    const qreal height = (paper.room().height() - gap - 17) / 2;
    for (qsizetype i = 0; i < count; ++i) {
        if (i > 0 && i % 2 == 0) {
            paper.startPage();
            // With five charts, i = 2 gives "2 / 3" and i = 4 gives "3 / 3".
            addLaterHead(paper, document.title, u"%1 / %2"_s.arg(i / 2 + 1).arg((count + 1) / 2));
        }
        // 17, a chart, the gap and another chart add up to the room that `height` was derived
        // from.
        paper.take(i % 2 == 0 ? 17 : gap);
        paper.paint(paper.take(height), document.charts[i]);
    }
    return paper.finish();
}

} // namespace tarnwick
