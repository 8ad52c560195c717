/*
 * Follows people from saved matches to the comparison page, through the list in which they are
 * chosen. A test first plays matches, which go through the application's own repositories into a
 * temporary folder, then opens the list and clicks names and buttons. What was chosen is checked
 * by calling the reader that the list hands to the next page, so the outcome is a short text such
 * as "x01: Bob 1, Ann 1". Matches have to be played before the list is opened.
 */
#include "screens/statistics/compared.h"
#include "state/await.h"
#include "storage/games_repository.h"
#include "tests/shell/app_window.h"

#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// The application, for people who have played.
struct Statistics : AppWindow {
    // The base class needs the folder's path before any member exists, so the folder is made first
    // and passed on to the private constructor.
    Statistics()
        : Statistics(std::make_unique<QTemporaryDir>())
    {
    }

    // The name serves as the uid too, so the same name in a later match is the same person. Start
    // score and darts count for X01 only; for other games these branches aren't compiled and the
    // arguments have no effect.
    template <class Game>
    void play(const QStringList &names, int startScore = defaultX01Points, int darts = 0)
    {
        auto &games = *services().get<GamesRepository<Game>>();
        Game game{.status = GameStatus::finished};
        for (const QString &name : names) {
            // The first alternative of a participant is a single player, so no teams are ever
            // saved here.
            std::variant_alternative_t<0, typename Game::Participant> player{.name = name,
                                                                             .uid = name};
            if constexpr (std::is_same_v<Game, X01Game>)
                player.gameStatistics.matchStats.dartsThrown = darts;
            game.participants.insert(name, player);
        }
        if constexpr (std::is_same_v<Game, X01Game>)
            game.settings.points = startScore;
        // The match and its statistics are saved separately, which is why whatIsDeletedGoes can
        // remove the one and keep the other.
        await(games.saveFinishedGame(game));
        await(games.saveStatistics(game));
    }
    void open() { router().go(u"ParticipantsAggStats"_s); }

    /// Everybody who is compared, with the number of their matches of a start score.
    QString compared(int startScore = defaultX01Points) const
    {
        // Works only while the comparison page is open: with other page data the value would be a
        // default one, without a reader.
        const auto extra = router().page()->data().value<AggStatsRouteExtra>();
        const auto tell = [](const auto &people) {
            QStringList all;
            for (const auto &person : people) {
                qsizetype matches = 0;
                for (const auto &day : person.days)
                    matches += day.size();
                all.append(person.name + u' ' + QString::number(matches));
            }
            return all.join(u", "_s);
        };
        const AnyCompared people = await(extra.read(startScore));
        return textOf(extra.gameType) + u": "_s + std::visit(tell, people);
    }

private:
    // The base is initialised before the member, so the path is read before the pointer is moved
    // from.
    explicit Statistics(std::unique_ptr<QTemporaryDir> data)
        : AppWindow(data->path())
        , m_data(std::move(data))
    {
        resize(1280, 720);
    }

    std::unique_ptr<QTemporaryDir> m_data;
};

const QString compare = u"Statistics"_s;
const QString removal = u"Remove selected participant to compare"_s;

} // namespace

class TestParticipantsStatistics : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void init() { QTest::failOnWarning(QRegularExpression(u"qrc:"_s)); }

    void theChosenAreComparedInTheirOrder()
    {
        Statistics window;
        window.play<X01Game>({u"Ann"_s, u"Bob"_s, u"Cem"_s});
        window.play<X01Game>({u"Ann"_s, u"Dee"_s}, 301);
        window.play<CricketGame>({u"Bob"_s});
        window.open();
        QTRY_VERIFY(window.shows(u"Count: 4"_s));
        // Clicked against the alphabet, to show that the order of choosing is kept.
        window.click({u"Bob"_s, u"Ann"_s});
        QVERIFY(window.shows(u"Count: 4 (2)"_s));
        window.click({compare});
        QCOMPARE(window.router().page()->name(), u"AggStats");
        QCOMPARE(window.compared(), u"x01: Bob 1, Ann 1");
        // Bob has no match of 301 but stays in the comparison, with 0.
        QCOMPARE(window.compared(301), u"x01: Bob 0, Ann 1");

        window.click({u"Back"_s, u"Cricket"_s, u"Bob"_s, compare});
        QCOMPARE(window.compared(), u"cricket: Bob 1");
    }

    /// The page begins with 501 if anybody has played it.
    void whoeverHasNotPlayed501()
    {
        Statistics window;
        // For Dee 301 leads with 30 + 20 = 50 darts against 40 for 701, although no single match
        // of 301 has as many as 40.
        for (const auto &[startScore, darts] : {std::pair(301, 30), {701, 40}, {301, 20}})
            window.play<X01Game>({u"Dee"_s}, startScore, darts);
        window.play<X01Game>({u"Ann"_s}, defaultX01Points, 9);
        window.open();
        window.click({u"Dee"_s, compare});
        QTRY_VERIFY(window.shows(u"301"_s));
        // Ann's 9 darts are enough for 501 to come first.
        window.click({u"Back"_s, u"Ann"_s, compare});
        QTRY_VERIFY(window.shows(u"501"_s));
    }

    void eachListHasItsOwnSearch()
    {
        Statistics window;
        window.play<X01Game>({u"Ann"_s, u"Bob"_s});
        window.play<AtcGame>({u"Ann"_s, u"Bob"_s});
        window.open();
        window.click({u"Search for players..."_s});
        window.type(u"bo"_s);
        window.click({u"Around the Clock"_s}); // before the search begins
        QTRY_VERIFY(window.shows(u"Ann"_s) && window.shows(u"Search for players..."_s));
        // Back in the first list the search for "bo" has taken effect and leaves Bob alone.
        window.click({u"X01"_s});
        QTRY_VERIFY(window.shows(u"Count: 1"_s) && !window.shows(u"Ann"_s));
        // From here on case matters, and "bo" no longer matches "Bob".
        window.click({u"Aa"_s});
        QTRY_VERIFY(!window.shows(u"Bob"_s));
        window.click({u"Teams"_s});
        QTRY_VERIFY(window.shows(u"No teams found"_s));
    }

    void whatIsDeletedGoes()
    {
        Statistics window;
        window.play<X01Game>({u"Ann"_s, u"Bob"_s});
        // A second start score, so that the removal has to cover more than the matches of 501.
        window.play<X01Game>({u"Bob"_s}, 701);
        window.play<AtcGame>({u"Ann"_s, u"Bob"_s});
        window.open();
        // The dialog's text is among the clicks, so its wording, with the game and the number of
        // selected people, is tested as well.
        window.click({u"Bob"_s, removal,
                      u"X01, selected: 1. Remove all their statistics for good? "
                      "They can't be counted again from the saved matches."_s,
                      u"Confirm"_s});
        QTRY_VERIFY(window.shows(u"Count: 1"_s) && !window.shows(u"Bob"_s));

        // Around the Clock keeps the matches: he is back when the page opens again.
        window.click({u"Around the Clock"_s, u"Bob"_s, removal});
        QTRY_VERIFY(window.shows(u"Count: 1"_s) && !window.shows(u"Bob"_s));
        window.click({u"Back"_s});
        window.open();
        // The list opens with X01, where Bob stays removed even after a fresh start of the page.
        QTRY_VERIFY(window.shows(u"Count: 1"_s) && !window.shows(u"Bob"_s));
        window.click({u"Around the Clock"_s, u"Bob"_s, compare});
        QCOMPARE(window.compared(), u"aroundTheClock: Bob 1");
    }

    void eightAreTheMost()
    {
        Statistics window;
        window.play<X01Game>(u"Ann Bob Cem Dee Eve Fay Gus Hal Ida"_s.split(u' '));
        window.open();
        // Selecting all after Ann gives nine people, one too many. The message appears and the
        // list stays open with its selection.
        window.click({u"Ann"_s, u"Select/Deselect all participants to compare"_s, compare});
        QTRY_VERIFY(window.shows(u"Maximum 8 selections are allowed!"_s));
        QCOMPARE(window.router().page()->name(), u"ParticipantsAggStats");
        // A second click on Ida takes her out again, which leaves the eight that are allowed.
        window.click({u"Ida"_s, compare});
        QVERIFY(window.compared().startsWith(u"x01: Ann 1, Bob 1"_s));
    }
};

QTEST_MAIN(TestParticipantsStatistics)
#include "test_participants_statistics.moc"
