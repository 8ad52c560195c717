// A chart on a page. What is on view of it can be chosen, and a place whose figures show.
#pragma once

#include "ui/chart/chart_frame.h"

#include <QQuickPaintedItem>

namespace tarnwick
{

class ChartItem : public QQuickPaintedItem
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(tarnwick::Chart chart READ chart WRITE setChart NOTIFY changed)
    Q_PROPERTY(QFont font MEMBER m_font NOTIFY changed)
    Q_PROPERTY(QColor textColor MEMBER m_textColor NOTIFY changed)
    Q_PROPERTY(QColor mutedColor MEMBER m_mutedColor NOTIFY changed)
    Q_PROPERTY(QColor groundColor MEMBER m_groundColor NOTIFY changed)
    Q_PROPERTY(qreal textScale MEMBER m_textScale NOTIFY changed)
    Q_PROPERTY(bool mirrored MEMBER m_isMirrored NOTIFY changed)
    /// With its title and all figures, and nothing to be done with it.
    Q_PROPERTY(bool complete MEMBER m_isComplete NOTIFY changed)
    /// Without it, only the chart with the keyboard does, and any with Ctrl: a page has to scroll.
    Q_PROPERTY(bool takesWheel MEMBER m_takesWheel NOTIFY changed)
    Q_PROPERTY(qreal headHeight READ headHeight NOTIFY headHeightChanged)
    /// Whether the keyboard came here by itself, not by a press.
    Q_PROPERTY(bool visualFocus READ hasVisualFocus NOTIFY visualFocusChanged)

public:
    explicit ChartItem(QQuickItem *parent = nullptr);

    const Chart &chart() const { return m_chart; }
    void setChart(const Chart &chart);
    qreal headHeight() const { return m_headHeight; }
    bool hasVisualFocus() const { return m_hasVisualFocus; }
    const ChartWindow &window() const { return m_window; }
    std::optional<int> chosen() const { return m_chosen; }

    void paint(QPainter *painter) override;

    /// The place under the finger stays there.
    Q_INVOKABLE void zoom(qreal factor, qreal x);

Q_SIGNALS:
    void changed();
    void headHeightChanged();
    void visualFocusChanged();

protected:
    void geometryChange(const QRectF &geometry, const QRectF &before) override;
    void focusInEvent(QFocusEvent *event) override;
    void focusOutEvent(QFocusEvent *event) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void wheelEvent(QWheelEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;

private:
    ChartStyle style() const;
    ChartFrame frame() const;
    void measureHead();
    /// Whether anything moved.
    bool show(double first, double length);
    bool pan(qreal distance);
    void choose(std::optional<int> place);
    /// Of those with a value.
    std::optional<int> nearestPlace(double place) const;
    void chooseNext(int direction);

    Chart m_chart;
    QFont m_font;
    QColor m_textColor;
    QColor m_mutedColor;
    QColor m_groundColor;
    qreal m_textScale = 1;
    bool m_isMirrored = false;
    bool m_isComplete = false;
    bool m_takesWheel = false;
    bool m_hasVisualFocus = false;
    qreal m_headHeight = 0;
    ChartWindow m_window = wholeOf(m_chart);
    std::optional<int> m_chosen;
    QPointF m_pressed;
    bool m_isDragged = false;
};

} // namespace tarnwick
