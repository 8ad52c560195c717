/*
 * Drives the X01 match page by mouse and keyboard through winning, replaying, leaving and
 * resuming, and through a database that is closed or can't write. Each test builds a MatchWindow
 * on a temporary folder, so matches start at 301 with one leg and Ann to throw. Scores are read
 * from the holder with left(), and what has reached the store is read with draft() and findGame().
 * Saving runs beside the play, so tests that depend on it wait for the draft or the id before they
 * go on.
 */
#include "games/x01/x01_game_state_holder.h"
#include "state/await.h"
#include "storage/games_repository.h"
#include "tests/screens/match/match_window.h"

#include <QAccessible>
#include <QTemporaryDir>

#ifdef Q_OS_UNIX
#include <csignal>
#include <sys/resource.h>
#endif

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

X01GameSettings oneLegFrom301()
{
    X01GameSettings settings;
    settings.legs = 1;
    settings.points = 301;
    return settings;
}

// In the order of the participants, for a match on the page as well as for one read back from the
// store, so that the two can be compared directly.
QList<int> leftIn(const X01Game &game)
{
    QList<int> left;
    for (const auto &[uid, participant] : game.participants)
        left.append(gameScoreOf(participant).remainingScore.number);
    return left;
}

/// The application with a match of Ann and Bob.
struct MatchWindow : MatchWindowOf<X01GameStateHolder> {
    explicit MatchWindow(const QString &folder)
        : MatchWindowOf(folder, u"X01Match"_s, oneLegFrom301())
    {
    }

    // Goes through the match pointer on every call, so it follows when a test puts the holder of a
    // resumed match there.
    QList<int> left() const { return leftIn(match->game()); }
};

GamesRepository<X01Game> &games()
{
    return *services().get<GamesRepository<X01Game>>();
}

// Waits for the answer of the store and is empty if no unfinished match is kept. The QTRY macros
// call it again and again until a save has arrived.
std::optional<X01Game> draft()
{
    return await(games().findDraftGame());
}

#ifdef Q_OS_UNIX
/// As long as it is there, no file takes a byte.
class FullDisk
{
public:
    FullDisk()
    {
        // A write beyond the limit raises this signal, which ends the process by default. Once it
        // is ignored, the write just fails with an error, as on a full disk.
        std::signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &m_before);
        // Only the soft limit drops to 0. The hard limit stays, as a process without privileges
        // could not raise it again and the destructor would fail to restore the old value.
        const rlimit full{0, m_before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &full);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &m_before); }
    // A copy would put the limit back at the end of its own life, while the original still counts
    // on it.
    Q_DISABLE_COPY_MOVE(FullDisk)

private:
    rlimit m_before;
};
#endif

const QString enter = u"Enter score"_s;
const QString won = u"\"Ann\" won the match!"_s;
const QString leaving = u"Confirm exit"_s;
const QString unfinished = u"Interrupted Match"_s;
const QString notSaved = u"The match could not be saved."_s;
const QString unsaved = u"This match can't be saved at the moment. "
                        "Its scores will be lost if the program ends."_s;

} // namespace

class TestMatchPage : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void aMatchByClicks()
    {
        const QTemporaryDir data;
        MatchWindow window(data.path());
        // The second check key enters Bob's visit with nothing typed, which counts as 0: Ann has
        // 301 - 180 = 121 and Bob keeps 301.
        window.click({u"1"_s, u"8"_s, u"0"_s, enter, enter});
        QCOMPARE(window.left(), QList({121, 301}));
        // 121 - 81 leaves 40, and the visit is counted only after the question about the darts at
        // double is answered.
        window.click({u"8"_s, u"1"_s, enter});
        QTRY_VERIFY(window.shows(u"Darts at double"_s));
        window.press({Qt::Key_Escape}); // the match waits for the answer
        window.click({u"1"_s});
        QTRY_VERIFY(!window.shows(u"Darts at double"_s));
        QCOMPARE(window.left(), QList({40, 301}));

        // Entered dart by dart, T20 and two misses take Bob to 241. D20 then brings Ann from 40 to
        // 0, and as that ends the leg, the visit is accepted with a single dart.
        window.click({u"Darts"_s, u"T"_s, u"T20"_s, u"0"_s, u"0"_s, enter});
        QCOMPARE(window.left(), QList({40, 241}));
        window.click({u"D"_s, u"D20"_s, enter});
        QTRY_VERIFY(window.shows(won));
        QTRY_VERIFY(window.match->game().id != 0);
        const QString played = window.match->game().uid;
        QVERIFY(await(games().findGame(played)));

        window.click({u"Statistics"_s});
        QCOMPARE(window.router().page()->name(), u"MatchStats");
        QVERIFY(!window.shows(won)); // but it is there again afterwards
        window.router().back();
        window.click({u"Replay"_s});
        QTRY_VERIFY(window.match->game().uid != played);
        QCOMPARE(window.left(), QList({301, 301}));
    }

    void aMatchByKeyboard()
    {
        const QTemporaryDir data;
        MatchWindow window(data.path());
        window.press({Qt::Key_1, Qt::Key_8, Qt::Key_0, Qt::Key_Return});
        // Space adds up what is typed: 60, then 45 with its 5 deleted, make 60 + 4 = 64, and 301 -
        // 64 = 237.
        window.press({Qt::Key_6, Qt::Key_0, Qt::Key_Space, Qt::Key_4, Qt::Key_5, Qt::Key_Backspace,
                      Qt::Key_Space, Qt::Key_Enter});
        QCOMPARE(window.left(), QList({121, 237}));
        // The second stop of the Tab key is the button for the settings. Escape leads back from
        // there to the running match.
        window.press({Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Return});
        QCOMPARE(window.router().page()->name(), u"X01MatchSettings");
        window.press({Qt::Key_Escape});
        const auto win = [&] {
            window.press({Qt::Key_1, Qt::Key_2, Qt::Key_1, Qt::Key_Return});
            QTRY_VERIFY(window.shows(won));
            // Keys that come right after the winning visit must not press a button of the notice,
            // which would start a replay or leave by accident. The wait gives such an effect time
            // to show.
            window.press({Qt::Key_Return, Qt::Key_Space}); // hit once too often
            QTest::qWait(200);
            QVERIFY(window.shows(won));
        };
        win();
        window.click({u"Replay"_s});
        QTRY_VERIFY(!window.shows(won) && window.status() == GameStatus::onGoing);
        // Ann begins again. The second Return is Bob's visit of 0, so that she has 121 left when
        // win() is called.
        window.press({Qt::Key_1, Qt::Key_8, Qt::Key_0, Qt::Key_Return, Qt::Key_Return});
        win();
        // Escape closes the notice, and the 5 typed afterwards must change nothing in a finished
        // match.
        window.press({Qt::Key_Escape, Qt::Key_5, Qt::Key_Return});
        QTRY_VERIFY(!window.shows(won));
        QCOMPARE(window.status(), GameStatus::finished);
        window.press({Qt::Key_Escape}); // nothing is left to ask
        QCOMPARE(window.router().page()->name(), u"X01");
    }

    void aHeldKeyIsPressedOnce()
    {
        const QTemporaryDir data;
        MatchWindow window(data.path());
        // Three presses and only one release stand for a key that is held down. The pause is there
        // because the repeats may arrive when the first press has been dealt with.
        const auto hold = [&](Qt::Key key) {
            QTest::keyPress(&window, key);
            QTest::qWait(300);
            QTest::keyPress(&window, key);
            QTest::keyPress(&window, key);
            QTest::keyRelease(&window, key);
        };
        window.press({Qt::Key_6, Qt::Key_0});
        hold(Qt::Key_Return);
        QCOMPARE(window.left(), QList({241, 301}));
        // If a repeated Return had counted, Bob would have used up his visit with 0 and this 1
        // would be Ann's.
        window.press({Qt::Key_1, Qt::Key_Return}); // Bob's, who was next
        QCOMPARE(window.left(), QList({241, 300}));
        // Likewise a repeated Escape must not close the question that the first one has opened.
        hold(Qt::Key_Escape);
        QTRY_VERIFY(window.shows(leaving));
    }

    void theTabKeyReachesEverythingAndWhatIsTypedTheVisit()
    {
        const QTemporaryDir data;
        MatchWindow window(data.path());
        const Team lions{.name = u"Lions"_s,
                         .players = {Player{.name = u"Cem"_s}, Player{.name = u"Dora"_s}}};
        // An empty game replaces the match of Ann and Bob. Only then are the new participants and
        // the settings added, and the start comes last.
        window.match->add(GameLoaded<X01Game>{X01Game()});
        window.match->add(ParticipantsAdded<X01Game>{{lions, Player{.name = u"Ann"_s}}});
        window.match->add(SettingsChanged<X01Game>{oneLegFrom301()});
        window.match->add(StartRequested{});

        QStringList reached;
        // Walks until the name of the first stop comes up again. The size is checked because with
        // one entry the first and the last are the same.
        do {
            window.press({Qt::Key_Tab});
            const auto *focus = QAccessible::queryAccessibleInterface(window.activeFocusItem());
            reached.append(focus->text(QAccessible::Name));
        } while (reached.size() == 1 || reached.last() != reached.first());
        QCOMPARE(reached.join(u'|'),
                 u"Back|Settings|Lions, 301|Team player|Match settings|Participants|Score log|"
                 "Statistics|Numbers|Darts|Input pad layout|Check score|Back"_s);

        // Twelve stops are tried, as the closing "Back" repeats the first. At each one a typed 1
        // and Return must enter a visit instead of pressing the focused button. Twelve visits are
        // six for each side: 301 - 6 = 295.
        for (int stop = 1; stop < reached.size(); ++stop) {
            for (int i = 0; i < stop; ++i)
                window.press({Qt::Key_Tab});
            window.press({Qt::Key_1, Qt::Key_Return});
        }
        QCOMPARE(window.left(), QList({295, 295}));
    }

    void nobodyTypesForSomebodyElse()
    {
        const QTemporaryDir data;
        MatchWindow window(data.path());
        // Ann is to throw while Bob is on view, so neither the check key nor Return may enter the
        // 5. Once she is on view again a single 5 counts, and nothing is left over from before.
        window.click({u"Bob"_s, u"5"_s, enter});
        window.press({Qt::Key_5, Qt::Key_Return});
        QCOMPARE(window.left(), QList({301, 301}));
        window.click({u"Ann"_s, u"5"_s, enter});
        QCOMPARE(window.left(), QList({296, 301}));
    }

    // The rows for the test of the same name, which Qt Test runs once for each of them.
    void leavingInTheMiddle_data()
    {
        QTest::addColumn<QString>("answer");
        QTest::addColumn<bool>("isKept");
        QTest::newRow("kept") << u"Quit & Save"_s << true;
        QTest::newRow("discarded") << u"Exit"_s << false;
    }
    void leavingInTheMiddle()
    {
        QFETCH(const QString, answer);
        QFETCH(const bool, isKept);
        const QTemporaryDir data;
        MatchWindow window(data.path());
        window.press({Qt::Key_6, Qt::Key_0, Qt::Key_Return, Qt::Key_Escape});
        QTRY_VERIFY(window.shows(leaving));
        window.press({Qt::Key_Escape});
        QTRY_VERIFY(!window.shows(leaving));
        QCOMPARE(window.router().page()->name(), u"X01Match");

        window.click({u"Back"_s, answer});
        QTRY_COMPARE(window.router().page()->name(), u"NewGame");
        // Either answer ends the draft. Only after "Quit & Save" can the match still be found by
        // its uid.
        QVERIFY(!draft());
        QCOMPARE(await(games().findGame(window.match->game().uid)).has_value(), isKept);
    }

    void aStoreThatFailsLosesNoMatch()
    {
        const QTemporaryDir data;
        MatchWindow window(data.path());
        window.press({Qt::Key_1, Qt::Key_8, Qt::Key_0, Qt::Key_Return, Qt::Key_Return});
        // From here on saving fails. The match must go on and the question stay open, so that the
        // player can decide again; "Exit" then gives the scores up knowingly.
        services().get<AppDatabase>()->close();
        window.press({Qt::Key_Escape});
        window.click({u"Quit & Save"_s});
        QTRY_VERIFY(window.shows(notSaved) && window.shows(leaving));
        QCOMPARE(window.status(), GameStatus::onGoing);
        window.click({u"Exit"_s});
        QTRY_COMPARE(window.router().page()->name(), u"NewGame");
    }

#ifdef Q_OS_UNIX
    void whatADiskRefusesIsSavedOnceThereIsRoom()
    {
        const QTemporaryDir data;
        MatchWindow window(data.path());
        QTRY_VERIFY(draft());
        // In the first round the notice is closed by hand and must not return with the next failed
        // save. In the second it is left open and must vanish by itself. That it appears again
        // there shows that a successful save resets it.
        for (const bool isRead : {true, false}) {
            // Held by a pointer so that the limit can be lifted in the middle of the round.
            auto full = std::make_unique<FullDisk>();
            window.press({Qt::Key_2, Qt::Key_0, Qt::Key_Return});
            QTRY_VERIFY(window.shows(unsaved));
            if (isRead) {
                window.click({u"Close"_s});
                window.press({Qt::Key_3, Qt::Key_0, Qt::Key_Return});
                QTest::qWait(500);
                QVERIFY(!window.shows(unsaved)); // that is known
            }
            full.reset();
            // No key is pressed after the room is back: the save has to be tried again on its own.
            // After the first round the draft must hold 281 and 271.
            QTRY_COMPARE(leftIn(*draft()), window.left());
            QTRY_VERIFY(!window.shows(unsaved));
        }
    }

    void aWonMatchIsSavedOnEveryWayOut_data()
    {
        QTest::addColumn<QString>("key");
        QTest::addColumn<QString>("page");
        QTest::newRow("home") << u"Home"_s << u"Root"_s;
        QTest::newRow("back") << u"Back"_s << u"X01"_s;
        QTest::newRow("replay") << u"Replay"_s << u"X01Match"_s;
    }
    void aWonMatchIsSavedOnEveryWayOut()
    {
        QFETCH(const QString, key);
        QFETCH(const QString, page);
        const QTemporaryDir data;
        MatchWindow window(data.path());
        window.press({Qt::Key_1, Qt::Key_8, Qt::Key_0, Qt::Key_Return, Qt::Key_Return});
        // The draft has to be up to date before the disk fills, so that only the winning visit is
        // still unsaved.
        QTRY_VERIFY(draft() && leftIn(*draft()) == window.left());
        const QString played = window.match->game().uid;
        {
            const FullDisk full;
            window.press({Qt::Key_1, Qt::Key_2, Qt::Key_1, Qt::Key_Return});
            QTRY_VERIFY(window.shows(won) && window.shows(unsaved));
            // While the match can't be saved, leaving is refused with a question, even though it
            // is won.
            window.click({u"Home"_s});
            QTRY_VERIFY(window.shows(leaving) && window.shows(notSaved));
            window.press({Qt::Key_Escape});
            QTRY_VERIFY(!window.shows(leaving));
        }
        // This key belongs to the page behind the notice, which must be closed first. The other
        // two are clicked with the notice still open.
        if (key == u"Back") {
            window.press({Qt::Key_Escape});
            QTRY_VERIFY(!window.shows(won));
        }
        window.click({key});
        QTRY_COMPARE(window.router().page()->name(), page);
        QTRY_VERIFY(!window.shows(won));
        // The won match must have turned from a draft into a finished game, whichever way was
        // taken.
        QVERIFY(!draft());
        QCOMPARE(await(games().findGame(played))->status, GameStatus::finished);
    }
#endif

    void theUnfinishedMatch()
    {
        const QTemporaryDir data;
        MatchWindow window(data.path());
        Router &router = window.router();
        const auto openWithoutMatch = [&] {
            router.page()->staysOpen = false;
            router.go(u"Root"_s);
            router.go(u"X01Match"_s);
        };
        window.press({Qt::Key_6, Qt::Key_0, Qt::Key_Return});
        QTRY_VERIFY(draft());
        openWithoutMatch();
        window.click({u"Resume"_s});
        QTRY_VERIFY(router.page()->holderIfAny<X01GameStateHolder>());
        window.match = router.page()->holderIfAny<X01GameStateHolder>();
        QCOMPARE(window.left(), QList({241, 301}));
        window.press({Qt::Key_Return}); // Bob goes on

        openWithoutMatch();
        QTRY_VERIFY(window.shows(unfinished));
        window.press({Qt::Key_Escape});
        QTRY_COMPARE(router.page()->name(), u"Root");
        // Escape has only put the decision off, so the draft is offered once more. "Start Fresh"
        // deletes it.
        openWithoutMatch();
        window.click({u"Start Fresh"_s});
        QTRY_COMPARE(router.page()->name(), u"X01");
        QVERIFY(!draft());

        openWithoutMatch();
        QTRY_VERIFY(window.shows(u"No Active Match Found"_s));
        // A store that can't be read is treated like one without a draft: the page still opens and
        // says that there is no match.
        services().get<AppDatabase>()->close();
        openWithoutMatch();
        QTRY_VERIFY(window.shows(u"No Active Match Found"_s));
    }
};

QTEST_MAIN(TestMatchPage)
#include "test_match_page.moc"
