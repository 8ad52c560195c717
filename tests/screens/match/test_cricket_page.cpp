/*
 * Plays cricket matches through the application's window, by clicks, by keys and with a held key,
 * and compares the state of the match with what the players should see. CricketWindow opens the
 * match page on a given folder and turns the game behind it into short lists with one entry per
 * participant, in their order. Input goes in at the page while results are mostly read from the
 * holder, so a check covers the way between them. What is stored, shown or scrolled with a delay
 * is waited for with the QTRY macros.
 */
#include "games/cricket/cricket_game_state_holder.h"
#include "state/await.h"
#include "storage/games_repository.h"
#include "tests/screens/match/match_window.h"

#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

// Keeps the default list of targets and only switches each one on or off, so a number that isn't
// in that list is passed over. With {19, 20} a leg is decided by these two alone, which keeps the
// matches short.
CricketGameSettings withTargets(const QList<int> &numbers, int legs = 1)
{
    CricketGameSettings settings;
    settings.legs = legs;
    for (qsizetype i = 0; i < settings.targetNumbers.size(); ++i)
        settings.targetNumbers.valueAt(i).enabled =
            numbers.contains(settings.targetNumbers.at(i).first);
    return settings;
}

struct CricketWindow : MatchWindowOf<CricketGameStateHolder> {
    explicit CricketWindow(const QString &folder, const CricketGameSettings &settings = {},
                           const QStringList &players = {u"Ann"_s, u"Bob"_s})
        : MatchWindowOf(folder, u"CricketMatch"_s, settings, players)
    {
    }

    /// Of all participants on this number, the visit in progress included.
    QList<int> marksOn(int number) const
    {
        QList<int> marks;
        for (const auto &[uid, participant] : match->game().participants)
            marks.append(gameScoreOf(participant).typedTargetNumbersStatus.value(number).total);
        return marks;
    }
    QList<qsizetype> legs() const
    {
        QList<qsizetype> legs;
        for (const auto &[uid, participant] : match->game().participants)
            legs.append(winsOf(participant).legs.value(1).size());
        return legs;
    }
    int dartsInHand() const
    {
        // A slot without a value is a dart still to be thrown, and has_value() counts as 1 in the
        // subtraction: with dart1 and dart2 set, 3 - 1 - 1 - 0 = 1. Entering a visit passes the
        // turn on, so the count then belongs to somebody else.
        const CricketTypedScore &visit = gameScoreOf(*currentParticipant(match->game())).typedScore;
        return 3 - visit.dart1.has_value() - visit.dart2.has_value() - visit.dart3.has_value();
    }

    // Searches depth first and starts at the content item if no item is given. A subtree without a
    // board gives nullptr, which lets the loop go on with the next child.
    QQuickItem *board(QQuickItem *in = nullptr) const
    {
        if (!in)
            in = contentItem();
        // The class name of a type written in QML can carry a generated suffix, so only its
        // beginning is compared.
        if (QByteArrayView(in->metaObject()->className()).startsWith("CricketMarksBoard"))
            return in;
        for (QQuickItem *child : in->childItems()) {
            if (QQuickItem *found = board(child))
                return found;
        }
        return nullptr;
    }
    /// Whether the name of a column or the number of a row can be seen on the board.
    bool isOnBoard(const QString &label) const
    {
        // Two opposite corners, each moved inwards by one pixel, must lie within the board. A
        // label that is scrolled half out of view therefore doesn't count as seen, while one that
        // just touches the edge does.
        const QQuickItem *found = find(board(), label, false);
        return found && board()->contains(found->mapToItem(board(), {1, 1})) &&
               board()->contains(
                   found->mapToItem(board(), {found->width() - 1, found->height() - 1}));
    }
};

GamesRepository<CricketGame> &games()
{
    return *services().get<GamesRepository<CricketGame>>();
}

const QString enter = u"Enter score"_s;
const QString undo = u"Revert score"_s;
const QString started = u"Game Started!"_s;
const QString won = u"\"Ann\" won the match!"_s;

} // namespace

class TestCricketPage : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void aMatchByClicks()
    {
        // Declared before the window and so destroyed after it: the folder has to outlast the
        // database in it.
        const QTemporaryDir data;
        CricketWindow window(data.path(), withTargets({19, 20}, 2));
        QTRY_VERIFY(window.shows(started));
        // Only the score of a whole visit can be entered. T20 is one dart of three, so the first
        // check key does nothing, and the two misses that follow complete the visit.
        window.click({u"T"_s, u"T20"_s});
        QCOMPARE(window.marksOn(20), QList({3, 0}));
        window.click({enter, u"18"_s, u"0"_s, u"0"_s, enter}); // neither a whole visit nor in play
        // Ann has her three marks already. D20 and 20 give Bob 2 + 1 = 3, which closes the number
        // for both, and the third 20 is refused: one dart stays in hand.
        window.click({u"D"_s, u"D20"_s, u"20"_s, u"20"_s});    // closed by all with the second dart
        QCOMPARE(window.marksOn(20), QList({3, 3}));
        QCOMPARE(window.dartsInHand(), 1);
        window.click({u"Remove score"_s, u"0"_s, u"0"_s, enter});
        QCOMPARE(window.marksOn(20), QList({3, 2}));
        QTRY_VERIFY(!window.shows(started));

        // With 20 closed before, T19 closes the last target. The leg is won only when the visit is
        // entered, and for that it needs the two misses as well.
        window.click({u"T"_s, u"T19"_s, u"0"_s, u"0"_s, enter});
        QCOMPARE(window.legs(), QList<qsizetype>({1, 0}));
        QTRY_VERIFY(window.shows(u"Leg Finished!"_s));
        // One press of the undo key takes back both, so Ann has to throw T19 again.
        window.click({u"20"_s, undo}); // Bob's dart, and the visit that won the leg
        QCOMPARE(window.legs(), QList<qsizetype>({0, 0}));
        QCOMPARE(window.marksOn(20), QList({3, 2}));
        window.click({u"T"_s, u"T19"_s, u"0"_s, u"0"_s, enter});

        window.click({u"0"_s, u"0"_s, u"0"_s, enter});
        // Both targets are closed in a single visit, which brings the second of the two legs
        // needed.
        window.click({u"T"_s, u"T19"_s, u"T"_s, u"T20"_s, u"20"_s, enter});
        QTRY_VERIFY(window.shows(won));
        const QString played = window.match->game().uid;
        // The match is saved in the background. Its id stays 0 until then, and looking it up
        // earlier could find nothing.
        QTRY_VERIFY(window.match->game().id != 0);
        QVERIFY(await(games().findGame(played)));
        window.click({u"Replay"_s});
        QTRY_COMPARE(window.status(), GameStatus::onGoing);
        QCOMPARE(window.marksOn(20), QList({0, 0}));
        QVERIFY(window.match->game().uid != played);
    }

    void aLegByKeyboard()
    {
        const QTemporaryDir data;
        CricketWindow window(data.path(), withTargets({20}));
        QTRY_VERIFY(window.shows(started));
        window.press({Qt::Key_Tab, Qt::Key_Return}); // closes the notice
        QTRY_VERIFY(!window.shows(started));

        // From 20, which alone is in play, to 19 and back; T20, twice 0, and the check key
        window.press({Qt::Key_Left, Qt::Key_Right, Qt::Key_Return});
        // The marks tell which key the arrows had reached: 1 after the single 20, then 1 + 3 = 4,
        // as Space had pressed T before Return threw the 20.
        QCOMPARE(window.marksOn(20), QList({1, 0}));
        window.press(
            {Qt::Key_Right, Qt::Key_Down, Qt::Key_Space, Qt::Key_Up, Qt::Key_Left, Qt::Key_Return});
        QCOMPARE(window.marksOn(20), QList({4, 0}));
        window.press({Qt::Key_Right, Qt::Key_Down, Qt::Key_Left, Qt::Key_Left, Qt::Key_Space});
        QCOMPARE(window.dartsInHand(), 0);
        window.press({Qt::Key_Down, Qt::Key_Right, Qt::Key_Right, Qt::Key_Return});
        QTRY_VERIFY(window.shows(won));
    }

    void aHeldKeyRemovesAllDarts()
    {
        const QTemporaryDir data;
        CricketWindow window(data.path());
        // Ann's visit is entered and Bob's three darts are not. Holding the key clears only the
        // open visit, so Ann keeps her one mark.
        window.click({u"20"_s, u"0"_s, u"19"_s, enter, u"20"_s, u"20"_s, u"0"_s});
        window.hold(u"Remove score"_s);
        QCOMPARE(window.dartsInHand(), 3);
        QCOMPARE(window.marksOn(20), QList({1, 0}));
    }

    void aFinishedMatchTakesNoDarts()
    {
        const QTemporaryDir data;
        CricketWindow window(data.path(), withTargets({20}));
        window.click({u"T"_s, u"T20"_s, u"20"_s, u"0"_s, enter});
        QTRY_VERIFY(window.shows(won));
        // The notice has to go first, as the keys of the page behind it are what is checked. Even
        // undo is off once the match is over.
        window.press({Qt::Key_Escape});
        QTRY_VERIFY(!window.shows(won));
        for (const QString &key : {u"20"_s, u"0"_s, u"D"_s, u"T"_s, enter, undo})
            QVERIFY2(!window.item(key)->isEnabled(), qPrintable(key));
    }

    void anInterruptedMatchGoesOn()
    {
        const QTemporaryDir data;
        CricketWindow window(data.path());
        Router &router = window.router();
        // Leaves the page without being asked and opens it again with no match handed over, so
        // that it must turn to the stored draft.
        const auto openWithoutMatch = [&] {
            router.page()->staysOpen = false;
            router.go(u"Root"_s);
            router.go(u"CricketMatch"_s);
        };
        window.click({u"20"_s, u"0"_s, u"0"_s, enter});
        // Waits until the stored draft has Bob as the next to throw. Leaving earlier could bring
        // back a state from before Ann's visit.
        QTRY_COMPARE(await(games().findDraftGame())->currentParticipantId,
                     window.match->game().currentParticipantId);
        openWithoutMatch();
        window.click({u"Resume"_s});
        QTRY_VERIFY(router.page()->holderIfAny<CricketGameStateHolder>());
        // The page has made a new holder for the resumed match. The window must be pointed to it,
        // or the checks would go on reading the old one.
        window.match = router.page()->holderIfAny<CricketGameStateHolder>();
        QCOMPARE(window.marksOn(20), QList({1, 0}));
        window.click({u"20"_s});
        QCOMPARE(window.marksOn(20), QList({1, 1}));

        openWithoutMatch();
        window.click({u"Start Fresh"_s});
        QTRY_COMPARE(router.page()->name(), u"Cricket");
    }

    void whileSomebodyElseIsOnView()
    {
        const QTemporaryDir data;
        CricketWindow window(data.path());
        // A 20 is refused while Bob is looked at during Ann's turn, but a miss is taken and counts
        // for her. After the second click on Bob the same 20 is hers.
        window.click({u"Bob"_s, u"20"_s});
        QCOMPARE(window.marksOn(20), QList({0, 0}));
        window.click({u"0"_s}); // a miss of the one to throw
        QCOMPARE(window.dartsInHand(), 2);
        window.click({u"Bob"_s, u"20"_s});
        QCOMPARE(window.marksOn(20), QList({1, 0}));
    }

    void theBoardFillsItsFrameAndFollowsPlay()
    {
        const QStringList all{u"Ann"_s,  u"Bob"_s, u"Cem"_s, u"Dora"_s,
                              u"Emil"_s, u"Fay"_s, u"Gus"_s, u"Hana"_s};
        // Up to six columns fit side by side. With 8 players Fay, the sixth, is still in view and
        // Hana, the last, is not; with 2 or 6 the last one is in view from the start.
        for (const int count : {2, 6, 8}) {
            const QTemporaryDir data;
            CricketWindow window(data.path(), {}, all.first(count));
            QTRY_VERIFY(window.isOnBoard(u"Ann"_s));
            QVERIFY(!window.isOnBoard(u"25"_s));
            // A dart at a number below the visible rows makes the board scroll there.
            window.click({u"25"_s});
            QTRY_VERIFY(window.isOnBoard(u"25"_s));

            const QString last = all[count - 1], sixth = all[std::min(count, 6) - 1];
            QVERIFY(window.isOnBoard(sixth));
            QCOMPARE(window.isOnBoard(last), count <= 6);
            window.match->add(
                ViewedParticipantChanged{window.match->game().participants.at(count - 1).first});
            QTRY_VERIFY(window.isOnBoard(last));
            // The right edge of the last column must end one pixel before that of the board,
            // whether two columns are stretched to fill it or eight are scrolled to their end.
            const QQuickItem *column = AppWindow::find(window.board(), last, false)->parentItem();
            QTRY_COMPARE(column->mapToItem(window.board(), {column->width(), 0}).x(),
                         window.board()->width() - 1);
        }
    }
};

// Q_OBJECT in a .cpp file needs the generated code included below, in the same file.
QTEST_MAIN(TestCricketPage)
#include "test_cricket_page.moc"
