/*
 * Checks how scores and darts are entered at X01, from the input object up to the keyboard and the
 * questions about darts. A TestMatch starts a match of two players whose stores do nothing, and
 * feeds its X01Input with keys written as text. The tests then read the input's view, which says
 * what the panel shows and which keys are usable, or the game kept by the holder. The last two
 * tests put a small QML page into a window and send it real key events.
 */
#include "screens/match/shared/match_view.h"
#include "screens/match/x01/x01_input.h"
#include "tests/shell/app_window.h"

#include <QQmlComponent>
#include <QQuickItem>
#include <QSignalSpy>
#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// A match of Ann and Bob that is kept nowhere, and its input.
class TestMatch : private MatchStore<X01Game>, private PreferenceTexts
{
public:
    explicit TestMatch(const X01GameSettings &settings = {})
    {
        // The order matters: the settings and the players have to be in place before the start is
        // requested. Ann comes first and so throws first, which the tests rely on.
        holder->add(SettingsChanged<X01Game>{settings});
        holder->add(ParticipantsAdded<X01Game>{{Player{.uid = u"Ann"_s}, Player{.uid = u"Bob"_s}}});
        holder->add(StartRequested{});
    }
    // Closed in the destructor's body, while the stores and the bus that the holder was given
    // still exist.
    ~TestMatch() override { holder->close(); }
    Q_DISABLE_COPY_MOVE(TestMatch)

    /// "60 check 45" types digits; "D16" or "T20" is a dart, and so is "7" on the dart pad.
    void press(const QString &keys)
    {
        // The named commands are looked up first, so they work in both ways of typing. Whatever
        // remains is a single dart when the view is dart by dart, and otherwise a row of digits:
        // "180" is three calls of typeDigit(). The view is asked again for every key, as a key can
        // change it.
        for (const QString &key : keys.split(u' ', Qt::SkipEmptyParts)) {
            if (key == u"check")
                input.checkTypedScore();
            else if (key == u"remove")
                input.removeLast();
            else if (key == u"clear")
                input.removeAll();
            else if (key == u"enter")
                input.enterVisit();
            else if (key == u"undo")
                input.undoVisit();
            else if (input.view().dartByDart)
                input.enterDart(dartOf(key).number, dartOf(key).multiplier);
            else
                for (const QChar digit : key)
                    input.typeDigit(digit.digitValue());
        }
    }

    // The uid has to be Ann or Bob, because the result of find() is dereferenced straight away.
    const X01GameScore &score(const QString &uid) const
    {
        return gameScoreOf(*holder->game().participants.find(uid));
    }

    // Members are built in the order of their declaration, so the bus has to stand before the
    // holder that takes it, and the holder before the input.
    GamesChangedBus bus;
    std::shared_ptr<X01GameStateHolder> holder =
        std::make_shared<X01GameStateHolder>(MatchServices<X01Game>{*this, *this, bus, {}});
    X01Input input{holder};

private:
    QCoro::Task<> saveDraftGame(X01Game) override { co_return; }
    QCoro::Task<qint64> saveFinishedGame(X01Game) override { co_return 1; }
    QCoro::Task<> saveStatistics(X01Game) override { co_return; }
    QString text(const QString &) const override { return {}; }
    bool setText(const QString &, const QString &) override { return true; }
};

// Turns the flags into one string, so that a case names the usable keys in a fixed order and a
// difference is easy to read. Removing has no flag of its own here: it counts as usable unless the
// input is locked.
QString usableKeys(const X01InputView &view)
{
    QStringList keys;
    for (const auto &[name, usable] : {std::pair("digits", view.canType),
                                       {"darts", view.canThrow},
                                       {"check", view.canCheck},
                                       {"enter", view.canEnter},
                                       {"undo", view.canUndo},
                                       {"remove", !view.locked}}) {
        if (usable)
            keys.append(QString::fromLatin1(name));
    }
    return keys.join(u' ');
}

constexpr auto numbers = X01ScoreInputType::numbers;
constexpr auto darts = X01ScoreInputType::darts;

} // namespace

class TestX01Input : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void panelAndKeysFollowTheVisit_data()
    {
        QTest::addColumn<X01ScoreInputType>("type");
        QTest::addColumn<int>("points");
        QTest::addColumn<QString>("keys");
        QTest::addColumn<int>("bigNumber");
        QTest::addColumn<bool>("isVisitShown");
        QTest::addColumn<int>("left");
        QTest::addColumn<QString>("usable");

        // The big number is the visit while something is being typed or thrown, and otherwise what
        // is left. A typed score lowers what is left once it is checked: "57 check 5" shows 5 with
        // 501 - 57 = 444 left. No three darts make 179, so it can be neither checked nor entered.
        // After "100 enter" it is Bob's turn, hence 501 again. Darts can be entered when the visit
        // is over, after three darts, a finish or a bust; a 2 thrown at 3 also ends it, but with 1
        // shown as left.
        const struct {
            X01ScoreInputType type;
            int points;
            const char *keys;
            int bigNumber;
            bool isVisitShown;
            int left;
            const char *usable;
        } cases[] = {
            {numbers, 501, "", 501, false, 501, "digits check enter remove"},
            {numbers, 501, "180", 180, true, 501, "digits check enter remove"},
            {numbers, 501, "179", 179, true, 501, "digits remove"},
            {numbers, 501, "57 check 5", 5, true, 444, "digits check remove"},
            {numbers, 501, "60 check 60 check 60 check", 321, false, 321, "enter remove"},
            {numbers, 40, "60 check", -20, false, -20, "digits check enter remove"},
            {numbers, 501, "100 enter", 501, false, 501, "digits check enter undo remove"},
            {darts, 501, "", 501, false, 501, "darts remove"},
            {darts, 501, "T20 7", 67, true, 434, "darts remove"},
            {darts, 501, "T20 T20 T20", 180, true, 321, "enter remove"},
            {darts, 32, "D16", 32, true, 0, "enter remove"},
            {darts, 32, "T20", 60, true, 32, "enter remove"}, // a bust
            {darts, 3, "2", 2, true, 1, "enter remove"},
        };
        for (const auto &c : cases)
            QTest::addRow("%d: %s", c.points, c.keys)
                << c.type << c.points << QString::fromLatin1(c.keys) << c.bigNumber
                << c.isVisitShown << c.left << QString::fromLatin1(c.usable);
    }
    void panelAndKeysFollowTheVisit()
    {
        QFETCH(X01ScoreInputType, type);
        QFETCH(int, points);
        QFETCH(QString, keys);
        TestMatch match({.scoreInputType = type, .points = points});
        match.press(keys);
        const X01InputView &view = match.input.view();
        QTEST(view.bigNumber, "bigNumber");
        QTEST(view.isVisitShown, "isVisitShown");
        QTEST(view.left, "left");
        QTEST(usableKeys(view), "usable");

        match.input.setLocked(true);
        QCOMPARE(usableKeys(match.input.view()), QString());
        // A copy, since the game is compared with its own earlier state after the keys have been
        // pressed.
        const X01Game before = match.holder->game();
        // The same keys go to both ways of typing. With numbers, the T of T20 reaches typeDigit()
        // as -1, which is what digitValue() gives for a letter; the lock must stop it like the
        // rest.
        match.press(u"1 T20 check remove clear enter undo"_s);
        QVERIFY(match.holder->game() == before);
    }

    void removeTakesTheLastThingBackAndClearAll()
    {
        TestMatch match;
        // Things go back one at a time: 45 becomes 4, then nothing is typed, then the checked 60
        // is taken back as well.
        match.press(u"60 check 45 remove"_s);
        QCOMPARE(match.input.view().bigNumber, 4);
        match.press(u"remove remove"_s);
        QVERIFY(match.input.view().checkedScores.isEmpty());
        match.press(u"60 check 45 clear"_s);
        QCOMPARE(match.input.view().bigNumber, 501);

        match.input.switchInput(true);
        match.press(u"T20 Bull remove"_s);
        QCOMPARE(match.input.view().darts, QStringList{u"T20"_s});
        match.press(u"T25"_s);
        QCOMPARE(match.input.view().darts.size(), 1); // there is no such dart
        match.press(u"Bull clear"_s);
        QVERIFY(match.input.view().darts.isEmpty());
    }

    void aLegThatNeedsADoubleRefusesOtherVisits()
    {
        // A visit of 180 is three T20 and holds no double, so it cannot open the leg. 40 can be a
        // D20, and 501 - 40 = 461.
        TestMatch match({.doubleIn = true});
        QSignalSpy refusals(&match.input, &X01Input::scoreNotAllowed);
        match.press(u"180 enter"_s);
        QCOMPARE(refusals.size(), 1);
        QCOMPARE(refusals[0][0].toInt(), 180);
        QCOMPARE(match.input.view().bigNumber, 180); // to be mended
        match.press(u"clear 40 enter"_s);
        QCOMPARE(match.score(u"Ann"_s).remainingScore.number, 461);
    }

    void routesFollowTheDarts()
    {
        TestMatch match({.scoreInputType = darts, .points = 251});
        QVERIFY(match.input.view().routes.isEmpty());
        QCOMPARE(match.input.view().noRoute, u"No outshot available"_s);
        // Ann's single point leaves 250 and Bob's three zeros give the turn back to her. Three T20
        // then leave 250 - 180 = 70, which the next route finishes as 54 + 16.
        match.press(u"1 0 0 enter 0 0 0 enter"_s);
        // Held by reference on purpose: after the next darts the same name has to show the new
        // routes, which a copy would not.
        const QList<X01RouteView> &routes = match.input.view().routes;
        QCOMPARE(routes[0].darts, QStringList({u"T20"_s, u"T20"_s, u"T20"_s}));
        QCOMPARE(routes[0].leaves, 70);
        match.press(u"T20 T20 T20"_s);
        QCOMPARE(routes[0].darts, QStringList({u"T18"_s, u"D8"_s}));
    }

    void aWonMatchShowsHowItEndedAndTakesNoMore()
    {
        TestMatch match({.legs = 1, .points = 101});
        match.press(u"60 enter"_s);
        // Ann's 60 brings up a question about darts at a double, and Bob's visit has to wait for
        // the answer. Bob's own 20 asks nothing.
        match.input.giveDarts(0);
        match.press(u"20 enter"_s);
        match.press(u"41 enter"_s);
        QVERIFY(match.input.view().isAsking);
        // 41 is odd, so a single double cannot finish it: one dart has to come before, as in 9 and
        // D16.
        QCOMPARE(match.input.view().fewestDarts, 2);
        match.input.giveDarts(1, 3);
        QVERIFY(!match.input.view().isAsking);

        const X01Game &game = match.holder->game();
        QCOMPARE(game.status, GameStatus::finished);
        QCOMPARE(match.input.view().bigNumber, 0);
        QCOMPARE(usableKeys(match.input.view()), QString());
        // The finished game is shown through withLastLeg(), which still has Bob at 101 - 20 = 81.
        const X01Game shown = withLastLeg(game);
        QCOMPARE(gameScoreOf(*shown.participants.find(u"Bob"_s)).remainingScore.number, 81);
    }

    void aKeyboardTypesAVisit()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        TestMatch match;
        const auto page = openPage(window, match);
        // Sends a key press marked as an automatic repeat, as from a key that is held down. It is
        // delivered at once, so the next line can check its effect.
        const auto repeat = [&](Qt::Key key) {
            QKeyEvent event(QEvent::KeyPress, key, {}, {}, true);
            QCoreApplication::sendEvent(&window, &event);
        };

        window.press({Qt::Key_6, Qt::Key_0, Qt::Key_5});
        QCOMPARE(match.input.property("litKey").toString(), u"5"_s);
        // The key goes dark by itself after a while, so this has to wait.
        QTRY_COMPARE(match.input.property("litKey").toString(), QString());
        // Backspace works while held down, but Return must not: a held key would enter one visit
        // after another. Return with Ctrl is ignored too, so the 60 stays typed.
        repeat(Qt::Key_Backspace);
        QCOMPARE(match.input.view().bigNumber, 60);

        QTest::keyClick(&window, Qt::Key_Return, Qt::ControlModifier);
        repeat(Qt::Key_Return);
        QCOMPARE(match.input.view().bigNumber, 60);
        // Space checks the typed score and the keypad counts like the main keys: 60 and 4 are
        // checked, then entered, and 501 - 64 = 437.
        window.press({Qt::Key_Space});
        QTest::keyClick(&window, Qt::Key_4, Qt::KeypadModifier);
        window.press({Qt::Key_Space});
        QTest::keyClick(&window, Qt::Key_Enter, Qt::KeypadModifier);
        QCOMPARE(match.score(u"Ann"_s).remainingScore.number, 437);
    }

    void aQuestionStaysUntilItIsAnswered()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        TestMatch match({.points = 101});
        const auto page = openPage(window, match);

        window.press({Qt::Key_6, Qt::Key_0, Qt::Key_Return});
        QVERIFY(match.input.view().isAsking);
        // None of these may close the question: Return, Escape, a digit, or a click beside it.
        // Otherwise the visit would be stored without its answer.
        window.press({Qt::Key_Return, Qt::Key_Escape, Qt::Key_1});
        QTest::mouseClick(&window, Qt::LeftButton, {}, {5, 300});
        QVERIFY(match.input.view().isAsking);
        window.press({Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Space}); // 0, 1
        QVERIFY(!match.input.view().isAsking);
        QCOMPARE(match.score(u"Ann"_s).scoreLog.last().dartsUsedOnDouble, 1);

        // Bob's visit goes straight to the input, past the window. The page must get the focus
        // back after the question, or the digits that follow would not reach it.
        match.press(u"0 enter"_s);
        QTRY_VERIFY(qobject_cast<QQuickItem *>(page.get())->hasActiveFocus());
        window.press({Qt::Key_4, Qt::Key_1, Qt::Key_Return});
        QCOMPARE(match.input.view().fewestDarts, 2);
        window.press({Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Space}); // two at a double
        window.press({Qt::Key_Tab, Qt::Key_Space}); // which must have been three in all
        window.press({Qt::Key_Tab, Qt::Key_Space});
        QVERIFY(!match.input.view().isAsking);
        // The finish ended the leg, so the visit is looked for in the log of set 1, leg 1 and no
        // longer in the running score log.
        const X01Score visit = match.score(u"Ann"_s).legsAndSetsLogs.value(1).value(1).last();
        QCOMPARE(visit.dartsUsedOnDouble, 2);
        QCOMPARE(visit.dartsUsed, 3);
    }

private:
    /// What a match page has for the keyboard, in the window and with its focus.
    static std::unique_ptr<QObject> openPage(AppWindow &window, TestMatch &match)
    {
        QQmlComponent component(window.engine());
        component.setData("import Tarnwick.Screens\n"
                          "X01Keyboard { id: page; X01DartsQuestions { input: page.input } }",
                          {});
        // The parent is given at creation, since an item can take the keyboard focus of a window
        // only when it belongs to its scene. The caller owns the page and keeps it in a variable
        // declared after the window and the match, so that it goes before the input it uses.
        std::unique_ptr<QObject> page(component.createWithInitialProperties(
            {{u"parent"_s, QVariant::fromValue(window.rootObject())},
             {u"input"_s, QVariant::fromValue(&match.input)}}));
        qobject_cast<QQuickItem *>(page.get())->forceActiveFocus();
        return page;
    }
};

QTEST_MAIN(TestX01Input)
#include "test_x01_input.moc"
