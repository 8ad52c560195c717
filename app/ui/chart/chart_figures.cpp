/*
 * Finds places for the texts of chart values so that they keep clear of lines, points and each
 * other. Places does this in two ways: found weighs many places for each figure, column by column,
 * and takes the one with the least faults, while free tries a few fixed ones and drops the figure
 * if none is clear. Both go from left to right and fill m_placed, which later figures are checked
 * against. placeBeside does without the class and stacks the figures of one column next to their
 * points.
 */
#include "ui/chart/chart_figures.h"

#include <algorithm>
#include <cmath>

namespace tarnwick
{

namespace
{

// Good for one call of found or free, as m_placed isn't emptied. Figures and the points of each
// line must be sorted by x, because the searches are binary and stop early. The lines are only
// referred to and must outlive the object.
class Places
{
public:
    Places(QList<ChartFigure> figures, const QList<QPolygonF> &lines, const QRectF &plot,
           qreal unit)
        : m_figures(std::move(figures))
        , m_lines(lines)
        , m_plot(plot)
        , m_unit(unit)
    {
        for (const ChartFigure &figure : m_figures)
            m_widest = std::max(m_widest, figure.box.width());
    }

    QList<ChartFigure> found()
    {
        // A column is a run of figures with exactly the same x, with to just past its end: x of 5,
        // 5 and 9 gives the ranges 0 to 2 and 2 to 3.
        for (qsizetype from = 0, to = 0; from < m_figures.size(); from = to) {
            while (to < m_figures.size() && m_figures[to].at.x() == m_figures[from].at.x())
                ++to;
            placeColumn(from, to);
        }
        return m_placed;
    }

    QList<ChartFigure> free()
    {
        for (ChartFigure &figure : m_figures) {
            if (moveToFreePlace(figure))
                m_placed.append(figure);
        }
        return m_placed;
    }

private:
    /// How much of the figure's height lines cross. A level one counts too.
    qreal crossed(const QRectF &box) const
    {
        qreal sum = 0;
        for (const QPolygonF &line : m_lines) {
            // The first point that isn't left of the box; the segment that ends there is the first
            // that can reach into it.
            auto end = std::ranges::lower_bound(line, box.left(), {}, &QPointF::x);
            for (; end != line.end(); ++end) {
                if (end == line.begin())
                    continue;
                const QPointF from = *(end - 1), way = *end - from;
                if (from.x() >= box.right())
                    break;
                // Held to the segment's ends where the box reaches beyond them: from (0, 0) to
                // (10, 20), a box from 5 to 15 gets the heights 10 and 20.
                const auto heightAt = [&](qreal x) {
                    const qreal share = way.x() > 0 ? (x - from.x()) / way.x() : 0;
                    return from.y() + way.y() * std::clamp(share, 0.0, 1.0);
                };
                // The braces matter: for a list, minmax returns values, while with two arguments
                // it would return references to temporaries.
                const auto [top, bottom] =
                    std::minmax({heightAt(box.left()), heightAt(box.right())});
                if (top < box.bottom() && bottom > box.top())
                    sum +=
                        std::max(m_unit, std::min(box.bottom(), bottom) - std::max(box.top(), top));
            }
        }
        return sum;
    }

    /// How much of its height lies over points, with the ground around them.
    qreal coveredPoints(const QRectF &box) const
    {
        // Each point takes a square of 9 units to every side, the figure's own point included. A
        // box centred 21 units away is clear of it if it is at most 24 units high.
        const qreal dot = 9 * m_unit;
        const auto first = std::ranges::lower_bound(m_figures, box.left() - dot, {},
                                                    [](const ChartFigure &f) { return f.at.x(); });
        qreal sum = 0;
        for (auto other = first; other != m_figures.end(); ++other) {
            if (other->at.x() > box.right() + dot)
                break;
            const QRectF point(other->at - QPointF(dot, dot), QSizeF(2 * dot, 2 * dot));
            sum += box.intersected(point).height();
        }
        return sum;
    }

    /// How much of its height lies over figures of columns before this one.
    qreal coveredFigures(const QRectF &box) const
    {
        qreal sum = 0;
        // Back from the right. A box reaches no further than its own width to the right of its
        // point, so from the first point more than m_widest left of this box on, nothing can touch
        // it.
        for (qsizetype i = m_placed.size() - 1; i >= 0; --i) {
            if (m_placed[i].at.x() < box.left() - m_widest)
                break;
            sum += box.intersected(m_placed[i].box).height();
        }
        return sum;
    }

    /// What is wrong with this place: the less, the better.
    qreal faults(const QRectF &box, qsizetype own, qsizetype from, qsizetype to) const
    {
        const qreal below = box.center().y() - m_figures[own].at.y();
        qreal sum = 6 * crossed(box) + 50 * coveredPoints(box) + 100 * coveredFigures(box) +
                    std::abs(below) + (below > 0 ? m_unit : 0); // above, if all else is equal
        // A box may reach 32 units above the plot and 10 below it. Beyond that it isn't forbidden
        // but costs more than any distance tried.
        if (box.top() < m_plot.top() - 32 * m_unit || box.bottom() > m_plot.bottom() + 10 * m_unit)
            sum += 1e4 * m_unit;
        // The others of the column aren't in m_placed yet, so they are compared here, where they
        // stand at the moment.
        for (qsizetype i = from; i < to; ++i) {
            if (i != own)
                sum += 100 * box.intersected(m_figures[i].box).height();
        }
        return sum;
    }

    /// The figures of a column look for their places together.
    void placeColumn(qsizetype from, qsizetype to)
    {
        // Moves the box up or down from its point, then sideways into the plot. If it is wider
        // than the plot, the left edge wins.
        const auto boxAt = [&](const ChartFigure &figure, qreal shift) {
            QRectF box = figure.box;
            box.moveCenter(figure.at + QPointF(0, shift * m_unit));
            box.moveLeft(
                std::max(m_plot.left(), std::min(box.left(), m_plot.right() - box.width())));
            return box;
        };
        // Every box of the column needs a real place before faults compares them, as they may come
        // from anywhere.
        for (qsizetype i = from; i < to; ++i)
            m_figures[i].box = boxAt(m_figures[i], -21);
        bool isSettled = false;
        // When one figure moves, the faults of the others change, so they are all tried again
        // until none moves. The limit ends it if they keep pushing each other about.
        for (int round = 0; round < 6 && !isSettled; ++round) {
            isSettled = true;
            for (qsizetype i = from; i < to; ++i) {
                qreal least = faults(m_figures[i].box, i, from, to);
                // From near to far, above before below, and only a smaller sum wins, so a tie
                // keeps the earlier place. As the distance is part of the sum, a least of 50 units
                // ends the search at 53.
                for (int shift = 20; shift <= 110; shift += 3) {
                    if (shift * m_unit > least)
                        break; // too far away to be any better
                    for (const int side : {-1, 1}) {
                        const QRectF box = boxAt(m_figures[i], side * shift);
                        const qreal sum = faults(box, i, from, to);
                        if (sum < least) {
                            isSettled = false;
                            least = sum;
                            m_figures[i].box = box;
                        }
                    }
                }
            }
        }
        // Each figure kept counts for the next, so of two in a column that still overlap by a unit
        // or more, the first in the list stays.
        for (qsizetype i = from; i < to; ++i) {
            if (coveredFigures(m_figures[i].box) < m_unit)
                m_placed.append(m_figures[i]);
        }
    }

    /// Above the point or below it, straight or a little to one side.
    bool moveToFreePlace(ChartFigure &figure) const
    {
        // Twelve places at most: the nearer distance first, above before below, straight before
        // sideways by 0.3 of the width. On failure the box is left at the last one, so the caller
        // has to drop the figure.
        for (const int distance : {21, 26}) {
            for (const int side : {-1, 1}) {
                for (const qreal shift : {0.0, -0.3, 0.3}) {
                    figure.box.moveCenter(
                        figure.at + QPointF(shift * figure.box.width(), side * distance * m_unit));
                    // The whole box must be inside here. Points of dropped figures still count, as
                    // coveredPoints goes through m_figures.
                    if (m_plot.contains(figure.box) && crossed(figure.box) == 0 &&
                        coveredPoints(figure.box) == 0 && coveredFigures(figure.box) == 0)
                        return true;
                }
            }
        }
        return false;
    }

    QList<ChartFigure> m_figures;
    QList<ChartFigure> m_placed;
    const QList<QPolygonF> &m_lines;
    const QRectF m_plot;
    const qreal m_unit;
    qreal m_widest = 0;
};

} // namespace

QList<ChartFigure> placeAtPoints(QList<ChartFigure> figures, const QList<QPolygonF> &lines,
                                 const QRectF &plot, qreal unit)
{
    return Places(std::move(figures), lines, plot, unit).found();
}

QList<ChartFigure> placeWhereFree(QList<ChartFigure> figures, const QList<QPolygonF> &lines,
                                  const QRectF &room, qreal unit)
{
    return Places(std::move(figures), lines, room, unit).free();
}

void placeBeside(QList<ChartFigure> &figures, const QRectF &plot, qreal distance)
{
    if (figures.isEmpty())
        return;
    // The caller's list stays in this order, from top to bottom; equal heights keep the order they
    // had.
    std::ranges::stable_sort(figures, {}, [](const ChartFigure &f) { return f.at.y(); });
    // The first box's height stands for all of them.
    const qreal height = figures[0].box.height();
    qreal width = 0;
    for (const ChartFigure &figure : figures)
        width = std::max(width, figure.box.width());
    // At least one, even if the plot is lower than a figure. The stacks are rounded up: 7 figures
    // at 3 per stack give (7 + 3 - 1) / 3 = 3.
    const qsizetype perStack = std::max(qsizetype(1), qsizetype(plot.height() / height));
    const qsizetype stacks = (figures.size() + perStack - 1) / perStack;
    const qreal x = figures[0].at.x();
    const bool isLeft = x + distance + stacks * width > plot.right();

    for (qsizetype stack = 0; stack < stacks; ++stack) {
        // Down from the top as near to their points as the one before leaves room for, and up again
        // from the bottom.
        qreal free = plot.top() - height / 2;
        // Neighbours go to different stacks, which leaves each more room near its point: of 7
        // figures in 3 stacks, the first takes 0, 3 and 6.
        for (qsizetype i = stack; i < figures.size(); i += stacks) {
            const qreal before = distance + stack * width;
            QRectF &box = figures[i].box;
            box.moveLeft(isLeft ? x - before - box.width() : x + before);
            // Centred on the point unless the box above reaches lower. The first may stand out of
            // the plot by half its height, for a point on the top edge.
            box.moveTop(std::max(free, figures[i].at.y() - height / 2));
            free = box.bottom();
        }
        free = plot.bottom();
        // Starts at the last figure of this stack: with 7 figures in 3 stacks, stack 1 starts at
        // (7 - 1 - 1) / 3 * 3 + 1 = 4.
        for (qsizetype i = (figures.size() - 1 - stack) / stacks * stacks + stack; i >= 0;
             i -= stacks) {
            QRectF &box = figures[i].box;
            // Moves boxes up only, namely those that were pushed past the bottom or that the box
            // below now needs to pass.
            box.moveTop(std::min(box.top(), free - height));
            free = box.top();
        }
    }
}

} // namespace tarnwick
