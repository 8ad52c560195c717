/*
 * Paints dartboards into an image and checks the colours at chosen points. boardIn sets up the
 * targets and paints, and colourAt turns a place on the board and a distance from its middle into
 * a pixel. The image is twice as wide as high, so the board must also be centred and sized by the
 * shorter side.
 */
#include "ui/dartboard.h"

#include <QImage>
#include <QPainter>
#include <QTest>

#include <cmath>
#include <numbers>

using namespace tarnwick;

namespace
{

constexpr int side = 500;

/// With 1 hit, 2 missed and the next dart for `current`.
QImage boardIn(AtcTargetMode mode, int current)
{
    QImage image(2 * side, side, QImage::Format_RGB32);
    image.fill(Qt::black);
    // Twenty numbers in counting order, then the bull at index 20. A number n has index n - 1, so
    // a current 3 is index 2, while 25 stands for the bull.
    QList<int> targets(21, Dartboard::Ahead);
    targets[0] = Dartboard::Hit;
    targets[1] = Dartboard::Missed;
    targets[current == 25 ? 20 : current - 1] = Dartboard::Current;
    QPainter painter(&image);
    paintDartboard(&painter, image.size(),
                   {.targets = targets,
                    .mode = mode,
                    .targetColor = Qt::blue,
                    .hitColor = Qt::green,
                    .missedColor = Qt::red,
                    .numberColor = Qt::white,
                    .wireColor = Qt::white,
                    .surface = Qt::black});
    return image;
}

/// The place of a number among the twenty, clockwise from the top, and how far out.
QColor colourAt(const QImage &board, int place, double radius)
{
    // Twenty places share the full circle, pi / 10 each. Place 0 points up and place 5 to the
    // right, as y grows downwards.
    const double angle = place * std::numbers::pi / 10;
    const double length = radius * 0.97 * side / 2;
    return board.pixelColor(qRound(side + length * std::sin(angle)),
                            qRound(side / 2.0 - length * std::cos(angle)));
}

} // namespace

class TestDartboard : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void ringsOfEachMode_data()
    {
        QTest::addColumn<AtcTargetMode>("mode");
        QTest::addColumn<double>("doubles"); // how strong their colours are
        QTest::addColumn<double>("trebles");
        QTest::newRow("singles") << AtcTargetMode::singles << 0.5 << 0.1;
        QTest::newRow("doubles") << AtcTargetMode::doubles << 0.8 << 0.1;
        QTest::newRow("trebles") << AtcTargetMode::trebles << 0.1 << 0.8;
    }
    void ringsOfEachMode()
    {
        QFETCH(const AtcTargetMode, mode);
        QFETCH(const double, doubles);
        QFETCH(const double, trebles);
        const QImage board = boardIn(mode, 3);
        const auto isNear = [](double colour, double expected) {
            return std::abs(colour - expected) < 0.12;
        };
        // Places 1, 8, 10 and 0 hold the numbers 1, 2, 3 and 20: hit, missed, current and still
        // ahead.
        for (const auto &[radius, strength] : {std::pair(0.85, doubles), {0.55, trebles}}) {
            QVERIFY(isNear(colourAt(board, 1, radius).greenF(), strength));
            QVERIFY(isNear(colourAt(board, 8, radius).redF(), strength));
            QVERIFY(colourAt(board, 10, radius).blueF() > strength + 0.15); // the next target
            QVERIFY(isNear(colourAt(board, 0, radius).lightnessF(), 0));
        }
    }

    void theBull()
    {
        const QImage board = boardIn(AtcTargetMode::doubles, 25);
        QCOMPARE(colourAt(board, 0, 0.03), QColor(Qt::blue));
        // Place 10 is the 3, which isn't current this time, so its double stays dark.
        QCOMPARE(colourAt(board, 10, 0.85), QColor(Qt::black));
    }
};

QTEST_MAIN(TestDartboard)
#include "test_dartboard.moc"
