/*
 * Follows the way from choosing participants and settings to a started match, and checks who may
 * start, in what order they play and what happens to an unfinished match. A SetupWindow runs the
 * application over a folder the test owns; participants come in through the picker, or directly
 * through seat() when the picker isn't the point. The outcome is read from the state holder of the
 * page on top, and unfinished matches through draft().
 */
#include "screens/setup/match_setup_model.h"
#include "state/await.h"
#include "storage/games_repository.h"
#include "tests/shell/app_window.h"

#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

const Player ann{.name = u"Ann"_s}, bob{.name = u"Bob"_s}, cy{.name = u"Cy"_s};
// Copies of ann and bob, uids included, so both must be defined above it. Being the same people is
// what makes the checks for double entries respond.
const Team kings{.name = u"Kings"_s, .players = {ann, bob}};
// Shares Bob with the Kings, so the two teams can't play each other.
const Team queens{.name = u"Queens"_s, .players = {cy, bob}};
const IX01Participant bot = X01Bot{.level = 3, .name = u"Bot Level 3"_s};

const QString start = u"START GAME"_s;
const QString nobody = u"Please add at least one player or team."_s;

// The folder belongs to the caller and has to be declared before the window, so that it is removed
// after it.
struct SetupWindow : AppWindow {
    explicit SetupWindow(const QString &folder)
        : AppWindow(folder)
    {
        resize(1280, 720);
    }

    QString pageName() const { return router().page()->name(); }
    // Looks at the page on top at the time of the call, so the result must be fetched anew once
    // the page has changed.
    template <class Holder>
    std::shared_ptr<Holder> match() const
    {
        return router().page()->holderIfAny<Holder>();
    }
    // Bypasses the picker and adds to whoever is seated already. The result of match() isn't
    // checked, so the X01 set-up must be the page on top.
    void seat(const QList<Entrant<X01Game>> &entrants) const
    {
        match<X01GameStateHolder>()->add(ParticipantsAdded<X01Game>{entrants});
    }
};

// Lists the participants in the order in which they play; a team gives one name, not those of its
// members.
template <class Game>
QStringList namesIn(const Game &game)
{
    QStringList names;
    for (const auto &[uid, participant] : game.participants)
        names.append(nameOf(participant));
    return names;
}

// Empty when no X01 match was left unfinished. It asks the store each time, so it also shows
// whether a draft has been replaced or deleted.
std::optional<X01Game> draft()
{
    auto &games = *services().get<GamesRepository<X01Game>>();
    return await(games.findDraftGame());
}

} // namespace

class TestSetup : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void init() { QTest::failOnWarning(QRegularExpression(u"qrc:"_s)); }

    void aTeamAgainstTheComputer()
    {
        const QTemporaryDir data;
        SetupWindow window(data.path());
        window.router().push(u"Participants"_s);
        for (const QString &name : {u"Ann"_s, u"Bob"_s}) {
            window.click({u"Add new player"_s});
            QTRY_VERIFY(window.activeFocusItem()->inherits("QQuickTextField"));
            window.type(name);
            window.press({Qt::Key_Return});
            // The form hides its key while it saves, and the name until it is in the list.
            QTRY_VERIFY(window.shows(name) && !window.shows(u"Add"_s));
        }
        window.click({u"Teams"_s, u"Add new team"_s, u"Ann"_s, u"Bob"_s,
                      u"Generate team name from players' names"_s, u"Add"_s});
        QTRY_VERIFY(window.shows(u"Ann&Bob"_s) && !window.shows(u"Add"_s));

        window.router().go(u"NewGame"_s);
        window.click({u"X01"_s});
        QTRY_COMPARE(window.pageName(), u"X01"_s);
        // The team is chosen on one tab and the bot on another; the choice has to survive the
        // change of tab.
        window.click({u"Add new participant"_s, u"Teams"_s, u"Ann&Bob"_s, u"Bots"_s});
        // The slider has no text to click, so it is searched for with Tab, at most 20 times.
        const auto isSlider = [&] { return window.activeFocusItem()->inherits("QQuickSlider"); };
        for (int i = 0; i < 20 && !isSlider(); ++i)
            window.press({Qt::Key_Tab});
        QVERIFY(isSlider());
        // Six steps from level 1 lead to 7, the level in the bot's name below.
        for (int level = 1; level < 7; ++level)
            window.press({Qt::Key_Right});
        window.press({Qt::Key_Tab, Qt::Key_Space}); // the switch below it
        window.click({u"Add selected to game"_s});
        // The picker has to be gone before the page under it can be clicked.
        QTRY_VERIFY(!window.shows(u"Add selected to game"_s));
        window.click({u"Best Of"_s, start});

        QTRY_COMPARE(window.pageName(), u"X01Match"_s);
        const X01Game game = window.match<X01GameStateHolder>()->game();
        QCOMPARE(game.status, GameStatus::onGoing);
        // The team is one participant and the bot the second, in the order they were chosen.
        QCOMPARE(namesIn(game), (QStringList{u"Ann&Bob"_s, u"Bot Level 7"_s}));
        QCOMPARE(game.settings.winType, WinType::bestOf);
        QCOMPARE(game.settings.legs, 5);
    }

    void lowWindowsShowHowToAddPeople()
    {
        const QTemporaryDir data;
        SetupWindow window(data.path());
        window.router().go(u"X01"_s);
        // Measured anew with each call, since every change of the window's size moves the items.
        const auto box = [&](const QString &key) {
            const QQuickItem *item = window.item(key);
            return item->mapRectToScene(item->boundingRect());
        };
        for (const QSize size : {QSize(640, 480), QSize(1024, 600), QSize(1280, 640)}) {
            window.resize(size);
            // The content follows the window with a delay; measuring earlier would give the places
            // of the previous size.
            QTRY_COMPARE(window.rootObject()->size(), QSizeF(size));
            QTRY_VERIFY(box(u"Add new participant"_s).bottom() < box(start).top());
        }
    }

    void whoCanStart()
    {
        const QTemporaryDir data;
        SetupWindow window(data.path());
        const Team noPersons{.name = u"Empty"_s};
        // A bot alone or a team without members counts as nobody. Ann can't play beside her own
        // team, and of two teams that share Bob the message names the second. The last case has
        // three entrants without overlap and starts.
        const struct {
            QList<Entrant<X01Game>> entrants;
            QString refusal;
        } cases[] = {
            {{}, nobody},
            {{bot}, nobody},
            {{noPersons, bot}, nobody},
            {{kings, ann}, u"Player \"Ann\" is already part of team \"Kings\""_s},
            {{kings, queens}, u"Player \"Bob\" is already part of team \"Queens\""_s},
            {{kings, cy, bot}, {}},
        };
        for (const auto &[entrants, refusal] : cases) {
            // Going by way of the first page gives a new set-up, without the entrants of the
            // previous case.
            window.router().go(u"Root"_s);
            window.router().go(u"X01"_s);
            window.seat(entrants);
            window.click({start});
            if (refusal.isEmpty()) {
                QTRY_COMPARE(window.pageName(), u"X01Match"_s);
                continue;
            }
            QTRY_VERIFY2(window.shows(refusal), qPrintable(refusal));
            QCOMPARE(window.pageName(), u"X01"_s);
            window.click({u"Close"_s});
            QTRY_VERIFY(!window.shows(u"Close"_s));
        }
    }

    void whoStaysKeepsThePlace()
    {
        const QTemporaryDir data;
        SetupWindow window(data.path());
        window.router().go(u"X01"_s);
        window.seat({ann, bot, bob});
        X01Setup setup;
        // The model works on the match of this page, so the page must be set before anything is
        // picked or moved.
        setup.setPage(window.router().page());
        const auto game = [&] { return window.match<X01GameStateHolder>()->game(); };
        const auto pick = [&](const QStringList &uids, int botLevel) {
            setup.pick(uids, {QVariant::fromValue(cy), QVariant::fromValue(bob)}, botLevel);
            return namesIn(game());
        };
        // Ann isn't picked and leaves. The bot keeps its place and only changes its level, Bob
        // stays behind it, and Cy, who is new, goes to the end.
        QCOMPARE(pick({cy.uid, bob.uid}, 7), (QStringList{u"Bot Level 7"_s, u"Bob"_s, u"Cy"_s}));
        // Takes Cy from index 2 to the front. The pick that follows must not undo this, although
        // nobody new comes in. Its level 0 leaves the bot as it is instead of removing it.
        setup.move(2, 0);
        QCOMPARE(pick({cy.uid, bob.uid}, 0), (QStringList{u"Cy"_s, u"Bot Level 7"_s, u"Bob"_s}));

        // A copy with the same uid, which is how renew() finds the seated team. The team sits at
        // index 3 behind the three others and is moved to the front first, so a renewal that
        // changed places would show.
        Team renamed = kings;
        window.seat({kings});
        renamed.name = u"Aces"_s;
        setup.move(3, 0);
        setup.renew({QVariant::fromValue(renamed)});
        QCOMPARE(namesIn(game()).first(), u"Aces"_s);
        QCOMPARE(setup.teamOf(kings.uid).value<Team>(), renamed);
    }

    void whoIsAddedPlaysAndWhoIsRenamedPlaysSo()
    {
        const QTemporaryDir data;
        SetupWindow window(data.path());
        window.router().go(u"X01"_s);
        const auto game = [&] { return window.match<X01GameStateHolder>()->game(); };
        const QString choose = u"Add new participant"_s, done = u"Add selected to game"_s;
        // The first argument is what is typed, the second the name that results: "by" after "Bob"
        // gives "Bobby". The last is the text of the form's own key, whose absence shows that the
        // form has closed.
        const auto saveName = [&](const QString &typed, const QString &name, const QString &key) {
            QTRY_VERIFY(window.activeFocusItem()->inherits("QQuickTextField"));
            window.type(typed);
            window.press({Qt::Key_Return});
            QTRY_VERIFY(window.shows(name) && !window.shows(key));
        };

        window.click({choose});
        for (const QString &name : {u"Ann"_s, u"Bob"_s}) {
            window.click({u"Add new player"_s});
            saveName(name, name, u"Add"_s);
        }
        window.click({done});
        // Nobody was clicked: players added inside the picker are selected at once and play in the
        // order they were added.
        QTRY_COMPARE(namesIn(game()), (QStringList{u"Ann"_s, u"Bob"_s}));

        window.click({choose, u"Teams"_s, u"Add new team"_s, u"Ann"_s, u"Bob"_s,
                      u"Generate team name from players' names"_s, u"Add"_s});
        QTRY_VERIFY(window.shows(u"Ann&Bob"_s) && !window.shows(u"Add"_s));
        window.click({done});
        // Ann and Bob had been playing by themselves. As members of the new team they give up
        // those places, so nobody is in the match twice.
        QTRY_COMPARE(namesIn(game()), QStringList{u"Ann&Bob"_s});

        // Closing the picker leaves who plays as it was, but for the names.
        window.click({choose, u"Bob"_s, u"Edit"_s});
        saveName(u"by"_s, u"Bobby"_s, u"Save"_s);
        window.press({Qt::Key_Escape});
        QTRY_VERIFY(!window.shows(done));
        QCOMPARE(namesIn(game()), QStringList{u"Ann&Bob"_s});
        // The second alternative of the participant is the team. Its copy of Bob has the new name,
        // although the picker was closed without confirming; std::get would throw if a single
        // player sat there.
        QCOMPARE(std::get<1>(game().participants.valueAt(0)).players.last().name, u"Bobby"_s);
    }

    void settingsThatCantBePlayed()
    {
        const QTemporaryDir data;
        SetupWindow window(data.path());
        auto &preferences = *services().get<Preferences>();
        // Written before the page is opened, since the match takes its settings over from the last
        // one at that point.
        preferences.setText(u"default_game_config_mode"_s, u"lastUsed"_s);
        preferences.setText(u"last_cricket_game_settings"_s, uR"({"sets": 0, "legs": 0})"_s);
        window.router().go(u"Cricket"_s);
        const auto settings = [&] {
            return window.match<CricketGameStateHolder>()->game().settings;
        };
        // Zero legs and sets can't be played, so each is raised to 1 instead of being taken over.
        QCOMPARE(settings().legs, 1);
        QCOMPARE(settings().sets, 1);

        const QStringList numbers{u"10"_s, u"11"_s, u"12"_s, u"13"_s, u"14"_s, u"15"_s,
                                  u"16"_s, u"17"_s, u"18"_s, u"19"_s, u"20"_s, u"Bull"_s};
        // Looks the key up afresh and reads its state at once: it must follow each click without
        // delay.
        const auto canStart = [&] { return window.item(start)->isEnabled(); };
        QTRY_VERIFY(window.shows(start));
        QVERIFY(canStart());
        // All the targets start switched on, so one click on each turns them all off and leaves
        // nothing to aim at.
        for (const QString &number : numbers)
            window.click({number});
        QVERIFY(!canStart());
        window.click({u"Bull"_s});
        QVERIFY(canStart());
        // The bull is stored under 25, while the others go by their own number. One target is
        // enough to start, and 20 is still off.
        QVERIFY(settings().targetNumbers.value(25).enabled);
        QVERIFY(!settings().targetNumbers.value(20).enabled);
    }

    void anUnfinishedMatchIsntPassedOver()
    {
        const QTemporaryDir data;
        SetupWindow window(data.path());
        auto &games = *services().get<GamesRepository<X01Game>>();
        // Leaves an unfinished match in the store as if the program had been closed during play,
        // and returns its uid as it is read back.
        const auto leaveOne = [&] {
            X01Game game;
            addParticipants<X01Game>(game, {ann, bob}, 6);
            await(games.saveDraftGame(startMatch(game)));
            return draft()->uid;
        };
        const auto open = [&](const QString &page) {
            window.router().page()->staysOpen = false;
            window.router().go(u"Root"_s);
            window.router().go(page);
        };
        const QString question = u"Interrupted Match"_s;

        const QString left = leaveOne();
        open(u"NewGame"_s);
        // The draft belongs to X01, so Cricket opens without a question.
        window.click({u"Cricket"_s});
        QTRY_COMPARE(window.pageName(), u"Cricket"_s);
        open(u"NewGame"_s);
        window.click({u"X01"_s, u"Resume"_s});
        QTRY_COMPARE(window.pageName(), u"X01Match"_s);
        // Resuming opens the very match that was left, not a new one with the same people.
        QCOMPARE(window.match<X01GameStateHolder>()->game().uid, left);

        open(u"NewGame"_s);
        window.click({u"X01"_s, u"Start Fresh"_s});
        QTRY_COMPARE(window.pageName(), u"X01"_s);
        // Choosing a fresh start here deletes the draft before the set-up is shown.
        QVERIFY(!draft());

        leaveOne(); // and the set-up was reached on another way
        window.seat({cy});
        window.click({start});
        QTRY_VERIFY(window.shows(question));
        // Escape answers neither way: the question goes, the draft stays, and the next click on
        // the start key asks again.
        window.press({Qt::Key_Escape});
        QTRY_VERIFY(!window.shows(question));
        QVERIFY(draft());
        window.click({start, u"Start Fresh"_s});
        QTRY_COMPARE(window.pageName(), u"X01Match"_s);
        // The new match is saved in the background and takes the draft's place, so its names are
        // waited for: Cy instead of Ann and Bob.
        QTRY_VERIFY(draft() && namesIn(*draft()) == QStringList{u"Cy"_s});
    }
};

QTEST_MAIN(TestSetup)
#include "test_setup.moc"
