/*
 * Tests the Around the Clock match on two levels. Scripted games, turned into a game state line by
 * line, check the signs and cards computed for the view without any window. A real window with Ann
 * and Bob checks clicks, held keys, the keyboard, rematches and resuming, mostly by comparing the
 * present targets of both. Its matches stay on a target until it is hit, so each hit moves the
 * thrower on by exactly one.
 */
#include "games/atc/atc_game_state_holder.h"
#include "match_script.h"
#include "screens/match/atc/atc_match_view.h"
#include "state/await.h"
#include "storage/games_repository.h"
#include "tests/screens/match/match_window.h"
#include "ui/dartboard.h"

#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

const QString hit = u"HIT"_s;
const QString miss = u"MISS"_s;
const QString undo = u"Revert score"_s;
const QString setWon = u"Set Finished!"_s;
const QString matchWon = u"\"Ann\" won the match!"_s;

/// The application with a match of Ann and Bob, in which each target stays until it is hit.
struct ClockWindow : MatchWindowOf<AtcGameStateHolder> {
    explicit ClockWindow(const QString &folder)
        : MatchWindowOf(folder, u"AtcMatch"_s, {.sets = 2, .oneDartPerDouble = false})
    {
        QTest::qWait(200); // the keys come into place
    }

    /// As fast as a finger can.
    void tap(const QString &key, int times)
    {
        // The place is looked up once and used for all clicks, which keeps them quick. The key
        // must not move in the meantime.
        const QQuickItem *found = item(key);
        QVERIFY2(found, qPrintable(key));
        const QPointF middle = found->mapRectToScene(found->boundingRect()).center();
        while (times-- > 0)
            QTest::mouseClick(this, Qt::LeftButton, {}, middle.toPoint());
    }

    // In the order of the participants, so Ann comes before Bob.
    QList<int> targets() const
    {
        QList<int> targets;
        for (const auto &[uid, participant] : match->game().participants)
            targets.append(gameScoreOf(participant).currentTarget);
        return targets;
    }
};

// The lines are played in order and have to describe a match of this game, or std::get throws.
AtcGame playedGame(const QString &text)
{
    MatchScript match;
    for (const QString &line : text.split(u'\n'))
        match.play(line);
    return std::get<AtcGame>(match.played());
}

/// Where the thrower of the unfinished match in the store stands.
int storedTarget()
{
    auto &games = *services().get<GamesRepository<AtcGame>>();
    const auto draft = await(games.findDraftGame());
    // Zero means that no draft is stored. Targets begin at 1, so it can't be mistaken for one.
    return draft ? gameScoreOf(*currentParticipant(*draft)).currentTarget : 0;
}

/// A sign for each target: '.' ahead, 'o' present, '+' hit, '-' missed.
QString signsOf(const AtcGame &game)
{
    QString signs;
    for (const int target : atcRound(game).targets)
        signs += u".o+-"[target];
    return signs;
}

} // namespace

class TestAtcPage : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void theWayRoundTheTargets()
    {
        const QString untilHit = u"around-the-clock until-hit trebles\nplayers Ann, Bob\n"_s;
        const QString oneDart = u"around-the-clock\nplayers Ann\n"_s;
        const QString visit = u"Ann hit miss hit\n"_s;
        // Each result has 21 signs, for 1 to 20 and the bull. Until a hit, a miss leaves the
        // target present. With one dart each, a miss uses it up: six visits of three and two more
        // darts make 20 signs, and the last target is still present.
        const std::pair<QString, QString> cases[] = {
            {untilHit + u"Ann miss"_s, u"o...................."_s},
            {untilHit + u"Ann hit miss miss\nBob miss miss miss"_s, u"+o..................."_s},
            {oneDart + u"Ann hit miss"_s, u"+-o.................."_s},
            {oneDart + visit.repeated(6) + u"Ann hit miss"_s, u"+-++-++-++-++-++-++-o"_s},
            {oneDart + visit.repeated(7), u"+-++-++-++-++-++-++-+"_s},
        };
        for (const auto &[text, signs] : cases)
            QCOMPARE(signsOf(playedGame(text)), signs);
    }

    void cards()
    {
        const AtcGame game = playedGame(uR"(
            around-the-clock trebles
            players Ann, Bob
            Ann hit miss hit
            Bob miss)"_s);
        const auto cards = atcParticipants(game);
        QCOMPARE(cards[0].figure, u"T4");
        // Hits, darts and the rate: 2 of 3 gives 66.66, cut off and not rounded up.
        QCOMPARE(cards[0].statistics, QStringList({u"2"_s, u"3"_s, u"66.66"_s}));
        QCOMPARE(cards[1].statistics, QStringList({u"0"_s, u"1"_s, u"0"_s}));
        QCOMPARE(atcTargetLabel(AtcTargetMode::singles, 20), u"20");
        // The bull has the same label in each mode, without the T that the trebles put before a
        // number.
        QCOMPARE(atcTargetLabel(AtcTargetMode::trebles, 25), u"Bull");
        QCOMPARE(atcTargetLabel(AtcTargetMode::trebles, atcRoundFinished), u"FIN");
    }

    void aMatchByClicks()
    {
        const QTemporaryDir data;
        ClockWindow window(data.path());
        for (int visit = 0; visit < 6; ++visit) {
            window.tap(hit, 3);
            window.tap(miss, 3);
        }
        // Six visits of three hits take Ann from 1 to 19, while Bob's 18 misses leave him at 1.
        QCOMPARE(window.targets(), QList({19, 1}));
        window.tap(hit, 3);
        QTRY_VERIFY(window.shows(setWon));
        // The hits on 19, 20 and the bull win the set, and both begin again at 1.
        QCOMPARE(window.targets(), QList({1, 1}));
        window.tap(undo, 1);
        // One dart taken back reopens the finished set with Ann at the bull. The hit below wins it
        // again.
        QCOMPARE(window.targets(), QList({25, 1}));
        window.tap(hit, 1);

        // Bob begins the second set, so the misses come first. Ann's 21 hits in seven visits win
        // the match.
        for (int visit = 0; visit < 7; ++visit) {
            window.tap(miss, 3);
            window.tap(hit, 3);
        }
        QTRY_VERIFY(window.shows(matchWon));
        window.press({Qt::Key_Escape});
        QTRY_VERIFY(!window.shows(matchWon));
        window.tap(undo, 1);
        // Ann stays past the bull: in a match that is won, this key takes no dart back, which
        // would have put her at 25.
        QCOMPARE(window.targets(), QList({26, 1}));
    }

    void aHeldKeyTakesBackTheVisitInProgress()
    {
        const QTemporaryDir data;
        ClockWindow window(data.path());
        // Three hits take Ann to 4 and two more take Bob to 3. Holding the key takes back both of
        // Bob's darts.
        window.tap(hit, 5);
        window.hold(undo);
        QCOMPARE(window.targets(), QList({4, 1}));
        window.hold(undo); // between two visits
        // With no dart thrown in the present visit, only the last dart of the one before is taken
        // back.
        QCOMPARE(window.targets(), QList({3, 1}));
    }

    void aRematch()
    {
        const QTemporaryDir data;
        ClockWindow window(data.path());
        // The script leaves Ann alone at the bull after 18 and 2 hits, so the next click ends the
        // match.
        window.match->add(
            GameLoaded<AtcGame>{playedGame(u"around-the-clock\nplayers Ann\n"_s +
                                           u"Ann hit hit hit\n"_s.repeated(6) + u"Ann hit hit"_s)});
        window.click({hit, u"Replay"_s});
        QTRY_COMPARE(window.targets(), QList({1}));
        window.click({hit});
        QCOMPARE(window.targets(), QList({2}));
    }

    void aMatchLeftInTheMiddleOfAVisit()
    {
        const QTemporaryDir data;
        ClockWindow window(data.path());
        Router &router = window.router();
        window.tap(hit, 2);
        // Leaving before the second hit is stored would resume from an older state.
        QTRY_COMPARE(storedTarget(), 3);
        router.page()->staysOpen = false;
        router.go(u"Root"_s);
        router.go(u"AtcMatch"_s);
        window.click({u"Resume"_s});
        QTRY_VERIFY(router.page()->holderIfAny<AtcGameStateHolder>());
        // The resumed page has a holder of its own; without this, targets() would go on reading
        // the match that was left.
        window.match = router.page()->holderIfAny<AtcGameStateHolder>();
        // The visit goes on with its third dart: the first hit is still Ann's, the second is
        // already Bob's.
        window.click({hit, hit});
        QCOMPARE(window.targets(), QList({4, 2}));
    }

    void lookingAtSomebodyElse()
    {
        const QTemporaryDir data;
        ClockWindow window(data.path());
        window.tap(hit, 1);
        // With Bob's card in front the three keys change nothing: Ann stays at 2.
        window.click({u"Bob"_s, hit, miss, undo});
        QCOMPARE(window.targets(), QList({2, 1}));
        // After the second click on Bob the hit counts, and it counts for Ann, whose turn it is.
        window.click({u"Bob"_s, hit});
        QCOMPARE(window.targets(), QList({3, 1}));
    }

    void byKeyboard()
    {
        const QTemporaryDir data;
        ClockWindow window(data.path());
        window.press({Qt::Key_Left, Qt::Key_Right, Qt::Key_Return}); // on HIT, where it began
        QTest::keyPress(&window, Qt::Key_Space);
        // A second press without a release is what a held key sends. It must not count as another
        // hit, so Ann gets to 3 and not 4.
        QTest::keyPress(&window, Qt::Key_Space); // held
        QTest::keyRelease(&window, Qt::Key_Space);
        QCOMPARE(window.targets(), QList({3, 1}));
        // One step left is MISS, the next is the key that takes it back, so the targets are the
        // same as before.
        window.press({Qt::Key_Left, Qt::Key_Space, Qt::Key_Left, Qt::Key_Space});
        QCOMPARE(window.targets(), QList({3, 1}));
        window.press({Qt::Key_Space});
        QCOMPARE(window.targets(), QList({2, 1}));
    }
};

QTEST_MAIN(TestAtcPage)
#include "test_atc_page.moc"
