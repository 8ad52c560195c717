/*
 * Checks the list of saved matches, from storage to screen and back, together with the date ranges
 * that filter it. Most window tests start from three stored matches of different age and state,
 * act by clicks and keys, and then ask the screen, the repository or the holder of the opened
 * match. Stored drafts bring up the question whether to resume or start afresh. The last tests
 * need no window: they call the preset calculation and the calendar directly.
 */
#include "games/x01/x01_game_state_holder.h"
#include "screens/games/date_filter.h"
#include "state/await.h"
#include "storage/games_repository.h"
#include "storage/players_repository.h"
#include "storage/store/connection.h"
#include "tests/shell/app_window.h"
#include "ui/range_calendar.h"

#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

// Hands out a reference into the service, so the repository has to be held by the services for as
// long as it is used. A window must exist before the first call.
GamesRepository<X01Game> &games()
{
    return *services().get<GamesRepository<X01Game>>();
}

/// A match between two people in which the first one can finish with 121.
X01Game match(const QString &first, const QString &second, GameStatus status, int daysAgo = 0)
{
    X01Player ann{.name = first}, bob{.name = second};
    // Set before the participants are listed, because they take copies. The single visit of 180
    // leaves 121, which one more visit can finish.
    ann.gameScore.scoreLog = {{.number = 180, .remainingScoreNum = 121}};
    X01Game game{.participants = {{ann.uid, ann}, {bob.uid, bob}}, .status = status};
    // With one leg, finishing the 121 ends the whole match and not just a part of it.
    game.settings.legs = 1;
    game.date = game.date.addDays(-daysAgo);
    game.viewParticipantId = bob.uid; // somebody looked at their card last
    if (status == GameStatus::finished)
        game.winner = ann;
    return game;
}

/// The application in front of a finished match of today, one of long ago, and one that goes on.
struct SavedGames : AppWindow {
    explicit SavedGames(const QString &folder)
        : AppWindow(folder)
    {
        resize(1280, 720);
        // The loop goes over pointers so that the id given by the store ends up in the members
        // themselves. The games are stored before the page opens and so are there when it first
        // loads.
        for (X01Game *game : {&recent, &old, &unfinished})
            game->id = await(games().saveFinishedGame(*game));
        router().push(u"Games"_s);
    }

    // Asks the store and not the screen. The game has to exist there, as the result is used
    // without a check.
    bool isExcluded(const X01Game &game) const
    {
        return await(games().findGame(game.uid))->settings.isExcludedFromStats;
    }
    // Null while the page in front has no such holder, so a test can wait for the match to open.
    std::shared_ptr<X01GameStateHolder> openMatch() const
    {
        return router().page()->holderIfAny<X01GameStateHolder>();
    }

    // The three lie 0, 40 and 1 days back, which lets the date filters and the order of the list
    // tell them apart.
    X01Game recent = match(u"Ann"_s, u"Bob"_s, GameStatus::finished);
    X01Game old = match(u"Cem"_s, u"Dee"_s, GameStatus::finished, 40);
    // It was stored before anybody started it, in the eyes of an earlier version.
    X01Game unfinished = match(u"Eve"_s, u"Fay"_s, GameStatus::notStarted, 1);
};

const QString counted = u"Included in aggregate statistics"_s;
const QString leftOut = u"Excluded from aggregate statistics"_s;
const QString unreachable = u"The saved data could not be reached. Please try again."_s;

} // namespace

class TestSavedGames : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void init() { QTest::failOnWarning(QRegularExpression(u"qrc:"_s)); }

    void matchesAreFoundLeftOutAndDeleted()
    {
        const QTemporaryDir data;
        SavedGames window(data.path());
        window.click({u"Search for players..."_s});
        window.type(u"bob"_s);
        QTRY_VERIFY(!window.shows(u"Cem"_s));
        // The search has left a single row, so this label can only belong to the match of Ann and
        // Bob.
        window.click({counted});
        QTRY_VERIFY(window.shows(leftOut));
        QVERIFY(window.isExcluded(window.recent));

        // Each game has a search of its own.
        window.click({u"Cricket"_s});
        QVERIFY(!window.shows(u"bob"_s));
        QTRY_VERIFY(window.shows(u"No Cricket games found\nMake sure no filters are active."_s));
        window.click({u"X01"_s});
        QVERIFY(window.shows(u"bob"_s));
        // Takes the search text away again, which brings back the rows it had hidden.
        window.click({u"Remove"_s});
        QTRY_VERIFY(window.shows(u"Cem"_s));

        window.click({u"Filter by date"_s, u"Today"_s});
        QTRY_VERIFY(!window.shows(u"Cem"_s) && window.shows(u"Bob"_s));
        // The label of the filter carries its present choice, so the key has a different name from
        // the first time.
        window.click({u"Filter by date: Today"_s, u"Custom"_s});
        QTRY_VERIFY(window.shows(u"Confirm"_s));
        // The match of 40 days ago lies between the two picked days, about 60 and 30 days back,
        // while the one of today lies after both.
        window.press({Qt::Key_PageUp, Qt::Key_PageUp, Qt::Key_Space, Qt::Key_PageDown,
                      Qt::Key_Return}); // from two months ago to the last one
        window.click({u"Confirm"_s});
        QTRY_VERIFY(window.shows(u"Cem"_s) && !window.shows(u"Bob"_s));

        window.click({u"Cem"_s, u"Statistics inclusion"_s, u"Exclude from statistics"_s});
        QTRY_VERIFY(window.shows(u"Selected games excluded from aggregate statistics"_s));
        // The notice alone would not prove that the choice was stored.
        QVERIFY(window.isExcluded(window.old));
        window.click({u"Cem"_s, u"Remove selected participants"_s, u"Confirm"_s});
        QTRY_VERIFY(!window.shows(u"Cem"_s));
        QTRY_VERIFY(window.activeFocusItem()->inherits("QQuickTextField")); // no row could have it
        // The deletion took the selected match and no other: the one left out of the statistics
        // earlier is still stored.
        QVERIFY(!await(games().findGame(window.old.uid)));
        QVERIFY(await(games().findGame(window.recent.uid)));
    }

    void damageIsToldOnce()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        window.resize(1280, 720);
        await(games().saveFinishedGame(match(u"Ann"_s, u"Bob"_s, GameStatus::finished)));
        await(games().saveFinishedGame(match(u"Cem"_s, u"Dee"_s, GameStatus::finished)));
        // Two people are stored by themselves as well, so that the page of participants has one
        // damaged and one readable entry.
        for (const QString &name : {u"Cem"_s, u"Eve"_s})
            await(services().get<PlayersRepository>()->savePlayer({.name = name}));
        Connection file(data.filePath(u"obx_db/objects.db"_s).toStdString());
        // The bytes 43 C3 28 are no valid UTF-8: C3 opens a sequence of two bytes that 28 can't
        // continue. They are as many as in "Cem", so the length of the record stays the same and
        // only the text is damaged.
        for (const std::string type : {"X01PlayerModel", "PlayerModel"})
            file.run("UPDATE " + type +
                     " SET data = CAST(replace(data, 'Cem', x'43c328') AS BLOB)");

        const QString notice = u"Some saved data can't be read."_s;
        window.router().push(u"Games"_s);
        QTRY_VERIFY(window.shows(notice));
        // The count covers what could be read: one of two matches.
        QVERIFY(window.shows(u"Bob"_s) && window.shows(u"Count: 1"_s));
        QVERIFY(!window.shows(u"Dee"_s) && !window.shows(u"LOAD MORE"_s));
        // The notice has to be gone before the next page opens, otherwise its absence there would
        // prove nothing.
        QTRY_VERIFY(!window.shows(notice));
        window.router().push(u"Participants"_s);
        QTRY_VERIFY(window.shows(u"Eve"_s) && window.shows(u"Count: 1 (0)"_s));
        QVERIFY(!window.shows(notice) && !window.shows(u"LOAD MORE"_s));
    }

    void anUnfinishedMatchGoesOnAndLeadsBack()
    {
        const QTemporaryDir data;
        SavedGames window(data.path());
        window.click({u"Resume"_s});
        // The match opens some time after the click, so the holder is null at first.
        QTRY_VERIFY(window.openMatch());
        const X01Game &game = window.openMatch()->game();
        QCOMPARE(game.uid, window.unfinished.uid);
        // Resuming has turned the stored "not started" into a match that goes on.
        QCOMPARE(game.status, GameStatus::onGoing);
        // The score comes from the stored log: 121 left after the 180.
        QCOMPARE(gameScoreOf(game.participants.at(0).second).remainingScore.number, 121);
        window.click({u"Back"_s, u"Quit & Save"_s});
        QTRY_COMPARE(window.router().page()->name(), u"Games");
        QTRY_VERIFY(window.shows(u"Ongoing"_s));
    }

    void aMatchThatNeverBeganOpensAtItsFirstVisit()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        const X01Player ann{.name = u"Ann"_s}, bob{.name = u"Bob"_s};
        X01Game stored{.participants = {{ann.uid, ann}, {bob.uid, bob}}};
        // Without a current participant the stored match doesn't say whose turn it is; opening it
        // has to settle that.
        stored.currentParticipantId.clear();
        await(games().saveFinishedGame(stored));
        window.router().push(u"Games"_s);
        // Entering nothing counts as a visit without points. The turn passes from Ann to Bob, and
        // Ann keeps the full points of the settings.
        window.click({u"Resume"_s, u"Enter score"_s});
        const auto match = window.router().page()->holderIfAny<X01GameStateHolder>();
        QTRY_COMPARE(match->game().currentParticipantId, bob.uid);
        QCOMPARE(gameScoreOf(match->game().participants.value(ann.uid)).remainingScore.number,
                 stored.settings.points);
    }

    void aRematchAsksWhatBecomesOfTheDraft()
    {
        const QTemporaryDir data;
        SavedGames window(data.path());
        const X01Game draft = match(u"Gus"_s, u"Hal"_s, GameStatus::onGoing);
        // The draft is stored apart from the three listed matches, and its uid later tells which
        // match has opened.
        await(games().saveDraftGame(draft));
        window.click({u"Replay"_s});
        QTRY_VERIFY(window.shows(u"Interrupted Match"_s));
        // No match may open before the question is answered.
        QVERIFY(!window.openMatch());
        window.click({u"Start Fresh"_s});
        QTRY_VERIFY(window.openMatch());
        QCOMPARE(window.openMatch()->game().status, GameStatus::onGoing);
        QVERIFY(window.openMatch()->game().uid != draft.uid);
        // Lets the page go without asking, so that back() takes effect at once.
        window.router().page()->staysOpen = false;
        window.router().back();
        QCOMPARE(window.router().page()->name(), u"Games");

        window.click({u"Replay"_s});
        QTRY_VERIFY(window.shows(u"Interrupted Match"_s));
        // The draft has outlived the fresh start: the question came again, and resuming leads to
        // the same uid.
        window.click({u"Resume"_s});
        QTRY_VERIFY(window.openMatch());
        QCOMPARE(window.openMatch()->game().uid, draft.uid);
    }

    void soDoesTheEndOfAMatchThatWentOn()
    {
        const QTemporaryDir data;
        SavedGames window(data.path());
        const X01Game draft = match(u"Gus"_s, u"Hal"_s, GameStatus::onGoing);
        await(games().saveDraftGame(draft));
        window.click({u"Resume"_s});
        QTRY_VERIFY(window.openMatch());
        // Ann has 121 left and the match has one leg, so this visit wins it and brings up its end.
        window.press({Qt::Key_1, Qt::Key_2, Qt::Key_1, Qt::Key_Return});
        window.click({u"Replay"_s});
        QTRY_VERIFY(window.shows(u"Interrupted Match"_s));
        window.click({u"Start Fresh"_s});
        // The finished match stays in front until the new one replaces it, so the status is waited
        // for. The uid then shows that it isn't the old match reopened.
        QTRY_COMPARE(window.openMatch()->game().status, GameStatus::onGoing);
        QVERIFY(window.openMatch()->game().uid != window.unfinished.uid);
    }

    void aMatchThatIsSavedMeanwhileTakesItsPlace()
    {
        const QTemporaryDir data;
        SavedGames window(data.path());
        QTRY_VERIFY(window.shows(u"Fay"_s));
        window.click({u"Date"_s}); // the oldest first
        // Measured in the scene, so that rows can be compared whatever item they sit in. A smaller
        // value is further up.
        const auto height = [&](const QString &name) {
            return window.item(name)->mapToScene({}).y();
        };
        QTRY_VERIFY(height(u"Dee"_s) < height(u"Fay"_s));
        const X01Game saved = match(u"Ida"_s, u"Jon"_s, GameStatus::finished, 20);
        // The match is only announced and never stored, so its row can come from the message
        // alone. At 20 days it belongs between those of 40 days and 1 day.
        services().get<GamesChangedBus>()->gameSaved.post(saved);
        QTRY_VERIFY(window.shows(u"Jon"_s));
        QTRY_VERIFY(height(u"Dee"_s) < height(u"Jon"_s) && height(u"Jon"_s) < height(u"Fay"_s));
    }

    void whatFailsChangesNothing()
    {
        const QTemporaryDir data;
        SavedGames window(data.path());
        window.click({u"Bob"_s});
        // Closed only after the list has loaded and a row is selected; from here on each action
        // fails at the database.
        services().get<AppDatabase>()->close();
        const std::initializer_list<QString> attempts[] = {
            {u"Remove selected participants"_s, u"Confirm"_s},
            {u"Statistics inclusion"_s, u"Exclude from statistics"_s},
            {u"Replay"_s},
        };
        for (const auto &attempt : attempts) {
            window.click(attempt);
            QTRY_VERIFY(window.shows(unreachable));
            // Three matches are still listed and one is still selected, so the same action could
            // be tried again.
            QVERIFY(window.shows(u"Bob"_s) && window.shows(u"Count: 3 (1)"_s));
            window.click({u"Close"_s});
            // A notice left standing would satisfy the wait of the next attempt.
            QTRY_VERIFY(!window.shows(unreachable));
        }
    }

    void daysOfAPreset_data()
    {
        QTest::addColumn<DateRangePreset>("preset");
        QTest::addColumn<QDate>("today");
        QTest::addColumn<QDate>("first");
        QTest::addColumn<QDate>("last");
        using enum DateRangePreset;
        // Two null dates stand for a range without limits.
        QTest::newRow("all time") << allTime << QDate(2024, 5, 15) << QDate() << QDate();
        // Weeks run from Monday to Sunday, both included. The two rows test today as the first and
        // as the last day: Sunday, 1 January 2023, still belongs to the week that began on 26
        // December.
        QTest::newRow("a week on its Monday")
            << thisWeek << QDate(2024, 5, 13) << QDate(2024, 5, 13) << QDate(2024, 5, 19);
        QTest::newRow("a week on its Sunday, over New Year")
            << thisWeek << QDate(2023, 1, 1) << QDate(2022, 12, 26) << QDate(2023, 1, 1);
        QTest::newRow("February of a leap year")
            << thisMonth << QDate(2024, 2, 10) << QDate(2024, 2, 1) << QDate(2024, 2, 29);
    }
    void daysOfAPreset()
    {
        QFETCH(const DateRangePreset, preset);
        QFETCH(const QDate, today);
        QFETCH(const QDate, first);
        QFETCH(const QDate, last);
        QCOMPARE(presetDays(preset, today), (DayRange{first, last}));
    }

    void aRangeCanBePickedBackwards()
    {
        RangeCalendar calendar;
        const int day = int(QDate(2024, 3, 10).toJulianDay());
        // The calendar opens at the month of the range, so February 2024 comes first, with 29 days
        // and three empty places before it in a week that begins on Monday.
        calendar.setRange({QDate(2024, 2, 5), QDate(2024, 2, 6)});
        QCOMPARE(calendar.months().first().length, 29);
        QCOMPARE(calendar.months().first().daysBefore, 3); // a Thursday
        // A range that is complete isn't extended: the next pick begins a new one of a single day.
        calendar.pick(day);
        QCOMPARE(calendar.range(), (DayRange{QDate(2024, 3, 10), QDate(2024, 3, 10)}));
        // Twenty days before 10 March is 19 February. The earlier day becomes the beginning,
        // although it was picked second.
        calendar.pick(day - 20);
        QCOMPARE(calendar.range(), (DayRange{QDate(2024, 2, 19), QDate(2024, 3, 10)}));
        // The range was complete again, so the third pick starts over at 11 March.
        calendar.pick(day + 1);
        QCOMPARE(calendar.range(), (DayRange{QDate(2024, 3, 11), QDate(2024, 3, 11)}));
    }

    void aRangeCanEndToday()
    {
        RangeCalendar calendar;
        calendar.setProperty("untilToday", true);
        const DayRange today{QDate::currentDate(), QDate::currentDate()};
        calendar.setRange(today);
        // Neither a step by a day nor one by a month may lead past today.
        calendar.moveCursor(1);
        calendar.turnPages(1);
        QCOMPARE(calendar.cursor(), calendar.today());
        QVERIFY(!calendar.hasNextMonth());
        // A pick of tomorrow is ignored and leaves the range as it was.
        calendar.pick(calendar.today() + 1);
        QCOMPARE(calendar.range(), today);
        // Turning pages changes what is shown, not what is picked, as the range at the end
        // confirms.
        calendar.turnPages(-3);
        QVERIFY(calendar.hasNextMonth());
        calendar.showToday();
        QVERIFY(!calendar.hasNextMonth());
        QCOMPARE(calendar.range(), today);
    }
};

QTEST_MAIN(TestSavedGames)
#include "test_saved_games.moc"
