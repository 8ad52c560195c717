// A chart of lines, one for each participant, with its figures at the points.
#pragma once

#include <QColor>
#include <QFont>
#include <QQuickPaintedItem>

#include <optional>

namespace tarnwick
{

struct LineSeries {
    QString name = {};
    QColor color = {};
    QList<std::optional<double>> values = {}; ///< one for each column, where there is any

    bool operator==(const LineSeries &) const = default;
};

struct LineChart {
    QString title = {};
    QStringList columns = {};
    QList<LineSeries> lines = {};

    bool operator==(const LineChart &) const = default;
};

struct ChartStyle {
    QFont font;
    QColor text;
    QColor mutedText;
    QColor ground;   ///< what the chart is painted on
    qreal scale = 1; ///< of texts, points and lines
};

/// The whole tens around all values, lowest and highest.
std::pair<int, int> chartRange(const LineChart &chart);

void paintLineChart(QPainter &painter, const QRectF &box, const LineChart &chart,
                    const ChartStyle &style);

class LineChartItem : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(tarnwick::LineChart chart MEMBER m_chart NOTIFY changed)
    Q_PROPERTY(QFont font MEMBER m_font NOTIFY changed)
    Q_PROPERTY(QColor textColor MEMBER m_textColor NOTIFY changed)
    Q_PROPERTY(QColor mutedColor MEMBER m_mutedColor NOTIFY changed)
    Q_PROPERTY(QColor groundColor MEMBER m_groundColor NOTIFY changed)
    Q_PROPERTY(qreal textScale MEMBER m_textScale NOTIFY changed)

public:
    explicit LineChartItem(QQuickItem *parent = nullptr);
    void paint(QPainter *painter) override;

Q_SIGNALS:
    void changed();

private:
    LineChart m_chart;
    QFont m_font;
    QColor m_textColor;
    QColor m_mutedColor;
    QColor m_groundColor;
    qreal m_textScale = 1;
};

} // namespace tarnwick
