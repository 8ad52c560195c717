// What a thrower types, and reads while doing so: the visit in progress, the keys that can be used,
// the question that a visit may leave.
#pragma once

#include "games/x01/x01_game_state_holder.h"

#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

struct X01RouteView {
    Q_GADGET
    Q_PROPERTY(QStringList darts MEMBER darts)
    Q_PROPERTY(int leaves MEMBER leaves)

public:
    QStringList darts = {}; ///< "T20"
    int leaves = 0;         ///< the points that stay after them

    bool operator==(const X01RouteView &) const = default;
};

struct X01InputView {
    Q_GADGET
    Q_PROPERTY(bool dartByDart MEMBER dartByDart)
    Q_PROPERTY(int bigNumber MEMBER bigNumber)
    Q_PROPERTY(bool isVisitShown MEMBER isVisitShown)
    Q_PROPERTY(QList<int> checkedScores MEMBER checkedScores)
    Q_PROPERTY(int checkedSum MEMBER checkedSum)
    Q_PROPERTY(QStringList darts MEMBER darts)
    Q_PROPERTY(QList<int> dartPoints MEMBER dartPoints)
    Q_PROPERTY(int left MEMBER left)
    Q_PROPERTY(QList<tarnwick::X01RouteView> routes MEMBER routes)
    Q_PROPERTY(QString noRoute MEMBER noRoute)
    Q_PROPERTY(bool locked MEMBER locked)
    Q_PROPERTY(bool canType MEMBER canType)
    Q_PROPERTY(bool canThrow MEMBER canThrow)
    Q_PROPERTY(bool canCheck MEMBER canCheck)
    Q_PROPERTY(bool canEnter MEMBER canEnter)
    Q_PROPERTY(bool canUndo MEMBER canUndo)
    Q_PROPERTY(bool canSwitchInput MEMBER canSwitchInput)
    Q_PROPERTY(bool isAsking MEMBER isAsking)
    Q_PROPERTY(int fewestDarts MEMBER fewestDarts)
    Q_PROPERTY(int mostAtDouble MEMBER mostAtDouble)

public:
    // Of the participant on view

    bool dartByDart = false;
    int bigNumber = 0;         ///< what is left, or the visit as far as it was typed or thrown
    bool isVisitShown = false; ///< the big number is the visit
    QList<int> checkedScores;
    int checkedSum = 0;
    QStringList darts; ///< "T20"
    QList<int> dartPoints;
    int left = 0; ///< after the checked scores or darts
    QList<X01RouteView> routes;
    QString noRoute; ///< in place of routes

    // Of the one who throws

    bool locked = false;
    bool canType = false;  ///< a digit
    bool canThrow = false; ///< a dart
    bool canCheck = false;
    bool canEnter = false;
    bool canUndo = false;
    bool canSwitchInput = false;

    bool isAsking = false;
    int fewestDarts = 0; ///< that could have ended the leg, 0 when it wasn't ended
    int mostAtDouble = 0;

    bool operator==(const X01InputView &) const = default;
};

X01InputView x01InputView(const X01GameState &state, bool locked);

/// A match as its pads and keys see it. A key that can't be used does nothing, so whoever calls
/// these methods needn't ask first.
class X01Input : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A match page has one")
    Q_PROPERTY(tarnwick::X01InputView view READ view NOTIFY viewChanged)
    /// Whether the page keeps its hands off: somebody else is on view, or the computer throws.
    Q_PROPERTY(bool locked READ locked WRITE setLocked NOTIFY viewChanged)
    /// The pad's key that the keyboard has just pressed, by its name on the pad; it shines a
    /// moment.
    Q_PROPERTY(QString litKey MEMBER m_litKey NOTIFY litKeyChanged)

public:
    explicit X01Input(std::shared_ptr<X01GameStateHolder> match, QObject *parent = nullptr);

    const X01InputView &view() const { return m_view; }
    bool locked() const { return m_locked; }
    void setLocked(bool locked);

    Q_INVOKABLE void typeDigit(int digit);
    Q_INVOKABLE void checkTypedScore();
    /// The multiplier is 2 for a double, 3 for a treble.
    Q_INVOKABLE void enterDart(int number, int multiplier);
    Q_INVOKABLE void removeLast(); ///< digit, checked score or dart
    Q_INVOKABLE void removeAll();
    Q_INVOKABLE void enterVisit();
    Q_INVOKABLE void undoVisit();
    Q_INVOKABLE void switchInput(bool dartByDart);
    /// Answers the question; `used` counts only when the leg was ended.
    Q_INVOKABLE void giveDarts(int atDouble, int used = 3);

    /// "D20", "Bull", "7"
    Q_INVOKABLE QString dartLabel(int number, int multiplier) const;

Q_SIGNALS:
    void viewChanged();
    void litKeyChanged();
    /// The leg has to be opened with a double, which this score isn't.
    void scoreNotAllowed(int score);

private:
    void update();

    const std::shared_ptr<X01GameStateHolder> m_match;
    bool m_locked = false;
    QString m_litKey;
    X01InputView m_view;
};

} // namespace tarnwick
