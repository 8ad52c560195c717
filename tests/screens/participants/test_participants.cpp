/*
 * Drives the participants page of the application with simulated clicks, keys, wheel and touch,
 * and checks the outcome on screen and in the repositories. A Participants window works in a
 * temporary folder, stores the wanted players there and then pushes the page; the tests act
 * through it and read back with players() and teams(). Saving goes on in the background, so what a
 * key or click brings about is mostly waited for with the QTRY macros before the next step. The
 * limits of a team are checked without a window, by sending events straight to the form's state
 * holder.
 */
#include "screens/participants/team_edit_state_holder.h"
#include "state/await.h"
#include "storage/players_repository.h"
#include "tests/shell/app_window.h"

#include <QQmlComponent>
#include <QSemaphore>
#include <QSignalSpy>
#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

QList<Player> players()
{
    // Reads the stored rows, not the shown ones, so a test can tell a saved name from one that is
    // only typed. Tests index into the result and so rely on its order: Ann, Bob and Cy come back
    // as 0, 1 and 2.
    return await(services().get<PlayersRepository>()->readPage({})).rows;
}

QList<Team> teams()
{
    return await(services().get<TeamsRepository>()->readPage({})).rows;
}

// Takes players as well as teams, or whatever else has a name. The order is kept, so a comparison
// with a list of names checks the order too.
QStringList namesOf(const auto &records)
{
    QStringList names;
    for (const auto &record : records)
        names.append(record.name);
    return names;
}

/// The application in front of its participants.
struct Participants : AppWindow {
    // The base class needs the folder's path, and bases are built before members. So the folder is
    // made here and handed to the private constructor, which can read its path first and keep it
    // afterwards.
    explicit Participants(const QStringList &names = {})
        : Participants(std::make_unique<QTemporaryDir>(), names)
    {
    }

    /// Types a name into the form and sends it off.
    void addPlayer(const QString &name)
    {
        click({u"Add new player"_s});
        // Keys go to whatever has the focus, so typing must wait until the form's text field has
        // taken it.
        QTRY_VERIFY(activeFocusItem()->inherits("QQuickTextField"));
        type(name);
        // Returns while the save may still be under way; the caller has to wait for the name or
        // the message it expects.
        press({Qt::Key_Return});
    }

    /// A picker over the page.
    std::unique_ptr<QObject> openPicker(QVariantMap properties) const
    {
        // Made in the window's own engine, so the engine has to outlive it. The caller owns the
        // result and declares it after the window, which means it is destroyed first.
        QQmlComponent component(engine());
        component.setData("import Tarnwick.Screens\nParticipantPickerSheet { visible: true }", {});
        // The parent is passed along with the initial properties, so it is set while the sheet is
        // being created and not after it.
        properties[u"parent"_s] = QVariant::fromValue(rootObject());
        return std::unique_ptr<QObject>(component.createWithInitialProperties(properties));
    }

private:
    // The path is read for the base before the pointer is moved into m_data; this holds because
    // bases are initialised ahead of members, whatever the order in the list.
    Participants(std::unique_ptr<QTemporaryDir> data, const QStringList &names)
        : AppWindow(data->path())
        , m_data(std::move(data))
    {
        // Each save is awaited before the next one and before the page is pushed, so the page
        // finds all of them when it first reads.
        for (const QString &name : names)
            await(services().get<PlayersRepository>()->savePlayer({.name = name}));
        resize(1280, 720);
        router().push(u"Participants"_s);
    }

    // QTemporaryDir deletes its folder when it is destroyed, so it is kept here for as long as the
    // tests use the window.
    std::unique_ptr<QTemporaryDir> m_data;
};

} // namespace

class TestParticipants : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    // Runs before each test, because QTest forgets these patterns when a test function ends. QML
    // warnings carry the qrc: address of their source, so a binding error on a page fails the test
    // even if the checks pass.
    void init() { QTest::failOnWarning(QRegularExpression(u"qrc:"_s)); }

    void playersBecomeATeamAndGo()
    {
        Participants window;
        window.addPlayer(u"Bob"_s);
        // The form hides its key while it saves, and the name until it is in the list.
        QTRY_VERIFY(window.shows(u"Bob"_s) && !window.shows(u"Add"_s));
        // Differs from the stored Bob in case only and is refused all the same.
        window.addPlayer(u"bob"_s);
        // The form stays with its message until the name is another one.
        const QString taken = u"Player with name \"bob\" already exists."_s;
        QTRY_VERIFY(window.shows(taken));
        // The text "bob" is still in the field, so this makes "bobby". The next check doesn't
        // wait: the message has to go with the typing, not with the next attempt to save.
        window.type(u"by"_s);
        QVERIFY(!window.shows(taken));
        window.press({Qt::Key_Return});
        QTRY_COMPARE(namesOf(players()), (QStringList{u"Bob"_s, u"bobby"_s}));

        // Sent off with neither a name nor members, the form must show both messages at once.
        window.click({u"Teams"_s, u"Add new team"_s, u"Add"_s});
        QTRY_VERIFY(window.shows(u"Team name is required"_s));
        QVERIFY(window.shows(u"Missing players!"_s));
        // The order of these clicks is the order of the members. It comes back in the generated
        // name, bobby&Bob, and in the stored team.
        window.click({u"bobby"_s, u"Bob"_s});
        QVERIFY(!window.shows(u"Missing players!"_s));
        window.click({u"Generate team name from players' names"_s, u"Add"_s});
        QTRY_VERIFY(window.shows(u"bobby&Bob"_s) && !window.shows(u"Add"_s));
        QCOMPARE(namesOf(teams().value(0).players), (QStringList{u"bobby"_s, u"Bob"_s}));

        // Removing Bob would leave the team with one member, so the question names the team that
        // goes with him. After the confirmation bobby is still a player, but the team is gone.
        window.click({u"Players"_s, u"Bob"_s, u"Remove selected participants"_s});
        QTRY_VERIFY(window.shows(u"• bobby&Bob"_s));
        window.click({u"Confirm"_s});
        QTRY_VERIFY(!window.shows(u"Bob"_s));
        QCOMPARE(namesOf(players()), QStringList{u"bobby"_s});
        window.click({u"Teams"_s});
        QTRY_VERIFY(window.shows(u"No teams found"_s));
    }

    void theKeyboardIsEnough()
    {
        Participants window({u"Ann"_s, u"Bob"_s, u"Cy"_s});
        QTRY_VERIFY(window.shows(u"Bob"_s));
        // Presses Tab until the focused item's property has the value. An item without that
        // property yields an invalid QVariant, which doesn't equal the value, so the search moves
        // on. The limit of 20 turns an unreachable control into a failure instead of an endless
        // loop.
        const auto tabTo = [&](const char *property, const QVariant &value) {
            for (int i = 0; i < 20 && window.activeFocusItem()->property(property) != value; ++i)
                window.press({Qt::Key_Tab});
            QCOMPARE(window.activeFocusItem()->property(property), value);
        };
        // Stops at the first row that isn't selected, Ann's. Right then moves on to Bob and Space
        // selects him, which is why the edit below turns Bob into Bobby.
        tabTo("selected", false);
        window.press({Qt::Key_Right, Qt::Key_Space});
        QVERIFY(window.activeFocusItem()->property("selected").toBool());
        tabTo("tip", u"Edit"_s);
        window.press({Qt::Key_Return});
        QTRY_VERIFY(window.activeFocusItem()->inherits("QQuickTextField"));
        window.type(u"by"_s);
        window.press({Qt::Key_Return});
        QTRY_COMPARE(namesOf(players()), (QStringList{u"Ann"_s, u"Bobby"_s, u"Cy"_s}));
        QTRY_VERIFY(window.shows(u"Bobby"_s));

        // Removes whoever is selected at the time. The question must be on screen before tabbing
        // to its key, and gone again before the caller looks at the focus.
        const auto removeSelected = [&] {
            tabTo("tip", u"Remove selected participants"_s);
            window.press({Qt::Key_Return});
            QTRY_VERIFY(window.shows(u"Confirm"_s));
            tabTo("text", u"Confirm"_s);
            window.press({Qt::Key_Return});
            QTRY_VERIFY(!window.shows(u"Confirm"_s));
        };
        // Bobby is still selected after the edit, so he is the one who goes.
        removeSelected();
        QTRY_COMPARE(namesOf(players()), (QStringList{u"Ann"_s, u"Cy"_s}));
        // The focus isn't lost with the removed row: it passes to Cy, who has moved up to Bobby's
        // index 1.
        QTRY_COMPARE(window.activeFocusItem()->property("uid"), players()[1].uid);
        tabTo("tip", u"Select/Deselect all participants"_s);
        window.press({Qt::Key_Return});
        removeSelected();
        // With no rows left to take the focus, it goes to the key that adds a player.
        QTRY_COMPARE(window.activeFocusItem()->property("text"), u"Add new player"_s);
    }

    void aPickerAnswersWithWhoTakesPart()
    {
        Participants window({u"Ann"_s, u"Bob"_s, u"Cy"_s});
        // Read before Dan is added, so 0, 1 and 2 stay Ann, Bob and Cy for the comparisons below.
        const auto known = players();
        // The first uid belongs to no stored player. It must come back in the answer untouched, so
        // that a participant who couldn't be read isn't dropped without a word.
        const auto picker = window.openPicker(
            {{u"playerUids"_s, QStringList{u"not read"_s, known[1].uid, known[0].uid}},
             {u"botLevel"_s, 7}});
        // The signal is declared in QML and has no C++ member to point to, hence the lookup by its
        // signature.
        QSignalSpy picked(picker.get(), SIGNAL(picked(QVariant, QVariant, int)));

        window.click({u"Ann"_s}); // takes no part any more
        window.click({u"Cy"_s});
        // Dan isn't clicked afterwards: whoever is added inside the picker is selected right away.
        window.addPlayer(u"Dan"_s);
        QTRY_VERIFY(window.shows(u"Dan"_s) && !window.shows(u"Add"_s));
        window.click({u"Search for players..."_s});
        // The search hides every row, but it mustn't change the selection that is sent off next.
        window.type(u"nobody"_s);
        QTRY_VERIFY(window.shows(u"No players found"_s));
        window.click({u"Add selected to game"_s});
        QCOMPARE(picked.size(), 1);
        // Those who took part before come first in their old order, without Ann; new choices
        // follow in the order they were made.
        QCOMPARE(picked[0][0].toStringList(),
                 (QStringList{u"not read"_s, known[1].uid, known[2].uid, players()[3].uid}));
        // The second argument carries the records themselves. There are three for four uids, as
        // the unknown one has no record to give.
        QStringList people;
        for (const QVariant &player : picked[0][1].toList())
            people.append(player.value<Player>().name);
        QCOMPARE(people, (QStringList{u"Bob"_s, u"Cy"_s, u"Dan"_s}));
        QCOMPARE(picked[0][2], 7);
    }

    void aPickerRefusesSevenAndWhoIsThereTwice()
    {
        Participants window({u"Ann"_s, u"Bob"_s});
        const auto known = players();
        const Team club{.name = u"Club"_s, .players = known};
        const QString clubUid = await(services().get<TeamsRepository>()->saveTeam(club)).uid;

        const QStringList five{u"a"_s, u"b"_s, u"c"_s, u"d"_s, u"e"_s};
        // A team counts as one participant, however many members it has. Five players, the club
        // and a bot make seven and are refused; with level 0 there is no bot, and six are let
        // through. Ann is refused because she is also a member of the club. The uids a to e belong
        // to nobody but count all the same.
        const std::tuple<QStringList, int, QString> cases[] = {
            {{known[0].uid}, 0, u"Ann already part of team!"_s},
            {five, 3, u"Maximum number of players is: 6"_s},
            {five, 0, {}},
        };
        for (const auto &[playerUids, botLevel, message] : cases) {
            const auto picker = window.openPicker({{u"playerUids"_s, playerUids},
                                                   {u"teamUids"_s, QStringList{clubUid}},
                                                   {u"botLevel"_s, botLevel},
                                                   {u"tab"_s, 1}});
            QSignalSpy picked(picker.get(), SIGNAL(picked(QVariant, QVariant, int)));
            QTRY_VERIFY(window.shows(u"Club"_s));
            window.click({u"Add selected to game"_s});
            // The signal and the message exclude each other: a refusal sends nothing, and an
            // accepted choice shows nothing that would have to be closed.
            QCOMPARE(picked.isEmpty(), !message.isEmpty());
            if (message.isEmpty())
                continue;
            QTRY_VERIFY2(window.shows(message), qPrintable(message));
            window.click({u"Close"_s});
            // The message must be gone before the next round, or it could be taken for that
            // round's answer.
            QTRY_VERIFY(!window.shows(message));
        }
    }

    void aTeamHasTwoToSixMembersAndNobodyTwice()
    {
        const QTemporaryDir data;
        AppDatabase database(data.path());
        TeamsRepository teams(database);
        const auto holder = std::make_shared<TeamEditStateHolder>(teams);
        // The state holds the key of a text, not the text itself, so these comparisons don't
        // depend on a language.
        const auto message = [&] { return holder->state().formError.text; };

        holder->add(TeamMembersShuffled{});
        QCOMPARE(message(), u"noPlayersAddedToTeam"_s);
        QList<Player> people;
        for (int i = 0; i < 7; ++i)
            people.append(Player{.name = u"P%1"_s.arg(i)});
        // A valid addition clears the message left by the shuffle. One member is still too few, as
        // the submission shows.
        holder->add(TeamMemberAdded{people[0]});
        QCOMPARE(message(), QString());
        holder->add(TeamFormSubmitted{});
        QCOMPARE(message(), u"minimumPlayersMessage"_s);
        holder->add(TeamMemberAdded{people[0]});
        QCOMPARE(message(), u"playerAlreadyAddedMessage"_s);
        // P1 to P5 fill the team up to six. P6 is the seventh and is refused, which leaves the
        // first six in the order they were added.
        for (int i = 1; i < 7; ++i)
            holder->add(TeamMemberAdded{people[i]});
        QCOMPARE(message(), u"maxPlayersMessage"_s);
        QCOMPARE(holder->state().members, people.first(6));
    }

    void theWheelScrollsAFormAboveThePicker()
    {
        // Eight players make the list long enough for the form to have something to scroll.
        Participants window(
            {u"Ann"_s, u"Bob"_s, u"Cy"_s, u"Dan"_s, u"Eve"_s, u"Fay"_s, u"Gus"_s, u"Hal"_s});
        const auto picker = window.openPicker({{u"tab"_s, 1}});
        window.click({u"Add new team"_s});
        QTRY_VERIFY(window.shows(u"Ann"_s));
        QTest::qWait(200); // it grows into place
        const QQuickItem *ann = window.item(u"Ann"_s);
        // Taken before the event, both to aim the wheel at Ann's row and to compare with
        // afterwards.
        const QPointF before = ann->mapToScene(ann->boundingRect().center());
        // An angle of -120 is one notch towards the user. The list moves up under the pointer, so
        // Ann's y has to get smaller.
        QWheelEvent wheel(before, window.mapToGlobal(before), {}, {0, -120}, Qt::NoButton, {},
                          Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&window, &wheel);
        QTRY_VERIFY(ann->mapToScene(ann->boundingRect().center()).y() < before.y());
    }

    void aLowWindowShowsWhatATeamNeeds()
    {
        Participants window({u"Ann"_s, u"Bob"_s});
        window.resize(640, 480);
        // Climbs from the item to the root and asks each clipping ancestor, and the window's
        // content, whether it holds the whole item. Being inside the window isn't enough, since a
        // scrolled list may have cut the item off.
        const auto isInSight = [&](const QQuickItem *item) {
            const QRectF place = item->mapRectToScene(item->boundingRect());
            for (const QQuickItem *box = item; box; box = box->parentItem()) {
                if ((box->clip() || box == window.contentItem()) &&
                    !box->mapRectToScene(box->boundingRect()).contains(place))
                    return false;
            }
            return true;
        };
        window.click({u"Teams"_s, u"Add new team"_s, u"Ann"_s, u"Bob"_s});
        const QQuickItem *key = window.item(u"Add"_s);
        QVERIFY(key && isInSight(key));
        // Walks through the form with Tab until the focus is on the key. At every stop the focused
        // control has to be scrolled into sight, and the key must not have been pushed out by it.
        for (int i = 0; i < 20 && window.activeFocusItem() != key; ++i) {
            QVERIFY(isInSight(window.activeFocusItem()));
            QVERIFY(isInSight(key));
            window.press({Qt::Key_Tab});
        }
        window.press({Qt::Key_Return});
        QTRY_VERIFY(window.shows(u"Team name is required"_s));
        // Both members are chosen, so only the name is missing. Its message has to be visible
        // without any scrolling by the user.
        QVERIFY(isInSight(window.item(u"Team name is required"_s)));
    }

    void aFormStaysUntilItHasSaved()
    {
        Participants window;
        window.click({u"Add new player"_s});
        QTRY_VERIFY(window.activeFocusItem()->inherits("QQuickTextField"));
        QTest::qWait(600); // a double click may still be under way, which closes nothing
        const QQuickItem *cross = window.item(u"Close"_s);
        const QPointF place = cross->mapToScene(cross->boundingRect().center());
        // Starts without permits, so the transaction below waits until release() is called, or 20
        // seconds at most. The lambda shares ownership, so the semaphore outlives a test that
        // returns early.
        const auto isStored = std::make_shared<QSemaphore>();
        // Occupies the store with a write that doesn't end yet. Bob's save has to wait behind it,
        // which holds the form in its saving state for as long as the test needs.
        services().get<AppDatabase>()->store().run(
            Transaction::Write, [isStored](Transaction &) { isStored->tryAcquire(1, 20000); });
        window.type(u"Bob"_s);
        // Escape follows while the save is still held up, and so does the click on the cross.
        // Neither may close the form.
        window.press({Qt::Key_Return, Qt::Key_Escape});
        QTest::mouseClick(&window, Qt::LeftButton, {}, place.toPoint());
        // Gives a wrongly accepted close the time to take effect before the save is let through.
        QTest::qWait(300);
        isStored->release();
        QTRY_VERIFY(window.shows(u"Bob"_s) && !window.shows(u"Add"_s));
    }

    void aFingerLeavesNeitherLightNorTip()
    {
        Participants window({u"Ann"_s});
        QTRY_VERIFY(window.shows(u"Edit"_s));
        const QQuickItem *key = window.item(u"Edit"_s);
        const QPoint place = key->mapToScene(key->boundingRect().center()).toPoint();
        const std::unique_ptr<QPointingDevice> finger(QTest::createTouchDevice());
        // The finger goes down on the key and is dragged away in steps of two pixels: 19 moves
        // reach 38, and the release is at 40. The pauses let the window handle each move as it
        // would a real one.
        QTest::touchEvent(&window, finger.get()).press(0, place, &window);
        for (int step = 1; step < 20; ++step) {
            QTest::qWait(10);
            QTest::touchEvent(&window, finger.get()).move(0, place + QPoint(0, 2 * step), &window);
        }
        QTest::touchEvent(&window, finger.get()).release(0, place + QPoint(0, 40), &window);
        QTest::qWait(100);
        // Checks the ancestors too, since a row around the key could have stayed lit. An item
        // without the property counts as not hovered.
        for (const QQuickItem *item = key; item; item = item->parentItem())
            QVERIFY(!item->property("hovered").toBool());
        // The mouse must still light the same key; otherwise the check above would also pass for a
        // key that never lights up.
        QTest::mouseMove(&window, place + QPoint(0, 2));
        QTRY_VERIFY(key->property("hovered").toBool());
    }

    void aFormThatCantBeSavedComesBackAsItWas()
    {
        Participants window;
        // The first read has to be over before the database is closed, or it would fail instead of
        // the save.
        QTRY_VERIFY(window.shows(u"No players found"_s));
        services().get<AppDatabase>()->close();
        window.addPlayer(u"Bob"_s);
        QTRY_VERIFY(window.shows(u"The saved data could not be reached. Please try again."_s));
        // The typed name is still there, so the user can try again without entering it anew.
        QVERIFY(window.shows(u"Bob"_s));
    }
};

QTEST_MAIN(TestParticipants)
#include "test_participants.moc"
