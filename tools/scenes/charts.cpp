/*
 * Shows the charts of made-up seasons in two ways: as QML text for a page, and as an item that
 * paints them like a printed sheet. The page finds its people by name in the QML context, so
 * offerSeasons() has to run before a page from chartsPage() is created. Both ways draw on season()
 * for their figures.
 */
#include "charts.h"

#include "screens/statistics/comparison_charts.h"
#include "season.h"
#include "ui/chart/chart_item.h"
#include "ui/chart/chart_painter.h"

using namespace Qt::StringLiterals;
using namespace tarnwick;

// The key that offerSeasons() stores and chartsPage() looks up, so both must build it here.
static QString seasonName(GameType game, int people)
{
    return textOf(game) + QString::number(people);
}

QString chartsPage(const DayRange &days, int people, GameType game)
{
    // The number of people has to be 2, 3 or 8, as no other season is offered.
    return uR"(PageFrame {
        anchors.fill: parent
        isDetailPage: true
        RangeCalendar { id: calendar; Component.onCompleted: { pick(%1); pick(%2) } }
        ComparisonCharts {
            anchors { fill: parent; bottomMargin: 10 }
            people: seasons.%3
            days: calendar.range
        }
    })"_s.arg(days.first.toJulianDay())
        .arg(days.last.toJulianDay())
        .arg(seasonName(game, people));
}

void offerSeasons(QQmlContext &context)
{
    QVariantMap seasons;
    for (const GameType game : {GameType::x01, GameType::cricket, GameType::aroundTheClock}) {
        for (const int people : {2, 3, 8})
            seasons[seasonName(game, people)] = QVariant::fromValue(season(game, people));
    }
    context.setContextProperty(u"seasons"_s, seasons);
}

void tapCharts(QQuickItem *item)
{
    if (qobject_cast<ChartItem *>(item)) {
        const QPointF place(item->width() * 0.6, item->height() * 0.6);
        // A press needs its release at the same place to count as a tap.
        for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            QMouseEvent event(type, place, item->mapToGlobal(place), Qt::LeftButton, Qt::LeftButton,
                              {});
            QCoreApplication::sendEvent(item, &event);
        }
    }
    for (QQuickItem *child : item->childItems())
        tapCharts(child);
}

namespace
{

class PrintedCharts : public QQuickPaintedItem
{
public:
    PrintedCharts(QQuickItem *parent, const ChartedPeople &charted, const QList<int> &charts)
        : QQuickPaintedItem(parent)
        , m_charted(charted)
        , m_charts(charts)
    {
        setSize(parent->size());
    }
    void paint(QPainter *painter) override
    {
        painter->fillRect(boundingRect(), Qt::white);
        // The layout below is in points of an A4 sheet, 595 by 842, and shrinks or grows with the
        // item.
        const qreal scale = std::min(width() / 595, height() / 842);
        painter->scale(scale, scale);
        // The second box starts at 70 + 384 = 454 and ends at 824, still on the sheet.
        QRectF box(24, 70, 552, 370);
        for (const int chart : m_charts) {
            paintPrintedChart(*painter, box, comparisonChart(m_charted, chart, L10n(u"en")));
            box.translate(0, 384);
        }
    }

private:
    const ChartedPeople m_charted;
    const QList<int> m_charts;
};

} // namespace

std::unique_ptr<QObject> printedCharts(QQuickItem *parent, int people)
{
    const ChartedPeople charted{season(GameType::x01, people), {lastDay.addDays(-30), lastDay}};
    // The numbers choose two charts for comparisonChart(): 2 and 7 for eight people, 6 and 4 for
    // three.
    return std::make_unique<PrintedCharts>(parent, charted, people > 3 ? QList{2, 7} : QList{6, 4});
}
