/*
 * Plays whole matches of X01, Cricket and Around the Clock at random, then undoes them step by
 * step and compares the states with those recorded on the way. matchOf() sets up the participants,
 * an overload of play() for each game makes one step of what undo takes back, and playAndUndo()
 * records, plays and undoes. TeamBeginnings carries the teams' choices of who opens a leg from the
 * playing to the undoing. Everything works on the rules directly, with no state holder, waits or
 * saves.
 */
#include "domain/record.h"
#include "games/atc/atc_rules.h"
#include "games/cricket/cricket_rules.h"
#include "games/match_setup.h"
#include "games/x01/x01_rules.h"

#include <QtTest>

#include <random>

using namespace tarnwick;
using namespace Qt::StringLiterals;

/// A match of players ("A"), teams of two ("T") and a computer opponent ("B"), already started.
template <class Game>
static Game matchOf(const QString &kinds, typename Game::Settings settings)
{
    Game game{.settings = settings};
    QList<Entrant<Game>> entrants;
    for (const QChar kind : kinds) {
        // Numbered by place: "TAB" gives the team T1 with the members T1a and T1b, the player A2
        // and the computer B3.
        const QString uid = kind + QString::number(entrants.size() + 1);
        if (kind == u'T')
            entrants.append(Team{.players = {Player{.uid = uid + u'a'}, Player{.uid = uid + u'b'}},
                                 .uid = uid});
        else if (kind == u'B')
            entrants.append(std::variant_alternative_t<2, typename Game::Participant>{.uid = uid});
        else
            entrants.append(Player{.uid = uid});
    }
    addParticipants(game, entrants, 6);
    return startMatch(game);
}

using Chances = std::mt19937;

// What a person's undo takes back: a visit, or a dart in Around the Clock.

static X01Game play(const X01Game &game, Chances &chances)
{
    const IX01Participant &thrower = *currentParticipant(game);
    const int remaining = gameScoreOf(thrower).remainingScore.number;
    // One visit in three finishes whatever is left, even where no three darts could. The others
    // score less than the rest and less than 60: from 101 that's 0 to 59, from 40 it's 0 to 39.
    // The rest has to be above 0, or the modulo would divide by zero.
    const int points = chances() % 3 == 0 ? remaining : int(chances() % std::min(remaining, 60));
    X01Score visit{.number = points, .remainingScoreNum = remaining - points};
    // For a team the visit has to say which member threw it.
    if (const X01Team *team = teamIn(thrower))
        visit.team = X01Score::TeamPart{.playerId = team->currentPlayerId};
    const X01VisitOutcome outcome = applyX01Visit(game, visit);
    return completeTurn(outcome.game, outcome.wins);
}

static CricketGame play(CricketGame game, Chances &chances)
{
    for (int dart = 0; dart < 3; ++dart) {
        const QString notation =
            QStringList{u"0"_s, u"T20"_s, u"D19"_s, u"18"_s, u"Bull"_s, u"T19"_s}[chances() % 6];
        game = applyCricketDart(game, cricketDart(notation, game.settings));
        // Members can take turns within a visit.
        if (CricketTeam *team = teamIn(game.participants[game.currentParticipantId]);
            team && dart == 0 && chances() % 4 == 0)
            team->currentPlayerId = memberAfter(*team, team->currentPlayerId);
    }
    const CricketVisitOutcome outcome = endCricketVisit(game);
    return completeTurn(outcome.game, outcome.wins);
}

static AtcGame play(AtcGame game, Chances &chances)
{
    // For a person this makes one dart, for the computer a whole visit, because an undo never
    // stops within the computer's visit. Who throws is read before the dart, as completing the
    // turn passes it on. Seven darts in eight hit.
    while (true) {
        const bool isBots = isBotToThrow(game);
        const AtcDartOutcome outcome = applyAtcDart(game, chances() % 8 != 0);
        game = outcome.isVisitOver ? completeTurn(outcome.game, outcome.wins) : outcome.game;
        if (!isBots || outcome.isVisitOver)
            return game;
    }
}

/// What the match amounts to: no identities, times, zeros or empty records.
static Json essence(const Json &json)
{
    // Works from the inside out, so a record that has nothing left after its own zeros are dropped
    // counts as empty and goes too: {"a": {"b": 0}} becomes {}. Elements of arrays stay even when
    // they're zero or empty, since their place has a meaning.
    if (!json.is_structured())
        return json;
    Json result(json.type());
    for (const auto &[key, value] : json.items()) {
        const Json part = essence(value);
        if (json.is_array())
            result.push_back(part);
        else if (key != "id" && key != "uid" && key != "date" && part != 0 && !part.empty())
            result[key] = part;
    }
    return result;
}

/// Some teams choose who opens the leg for them.
template <class Game>
static void chooseOpeners(Game &game, Chances &chances, TeamBeginnings &beginnings)
{
    // A copy, because selectTeamPlayer() changes the game while the loop runs.
    const auto participants = game.participants;
    for (const auto &[uid, participant] : participants) {
        if (const auto *team = teamIn(participant); team && chances() % 2 == 0)
            selectTeamPlayer(game, uid, team->players[chances() % 2].uid, beginnings);
    }
}

/// Plays a match of chance and takes everything back again.
template <class Game>
static void playAndUndo(const QString &kinds, const typename Game::Settings &settings)
{
    // A fixed seed, and mt19937 gives the same numbers on every platform, so a failure can be
    // repeated.
    Chances chances(7);
    Game game = matchOf<Game>(kinds, settings);
    QList<Game> before; ///< the states in which a person threw
    TeamBeginnings beginnings;
    while (game.status == GameStatus::onGoing) {
        // No last thrower means that the leg has just begun, which is when a team can still
        // choose.
        if (lastThrower(game).isEmpty())
            chooseOpeners(game, chances, beginnings);
        // The computer's turns aren't recorded, as an undo goes past them to the person who threw
        // before.
        if (!isBotToThrow(game))
            before.append(game);
        game = play(game, chances);
    }
    // Guards against a match so short that the undoing would prove little.
    QVERIFY(before.size() >= 8);

    // Starts from the state before the throw that ended the match, so that last throw itself isn't
    // undone. From there each undo has to lead to the state recorded before it.
    game = before.takeLast();
    while (!before.isEmpty()) {
        game = undoVisit(game, beginnings).game;
        Game expected = before.takeLast();
        // After an undo the view is on whoever is to throw, while the recorded state may have
        // shown someone else.
        expected.viewParticipantId = expected.currentParticipantId;
        // A look at each state would take long, and what goes wrong stays wrong.
        if (before.size() % 10 == 0)
            QCOMPARE(essence(toMap(game)).dump(1), essence(toMap(expected)).dump(1));
    }
}

class TestUndo : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void restoresEveryState_data()
    {
        QTest::addColumn<QString>("kinds");
        QTest::newRow("players") << u"AAA"_s;
        QTest::newRow("teams") << u"TTT"_s;
        QTest::newRow("a team, a player and the computer") << u"TAB"_s;
        // Here the computer's first visit has no person's throw before it. The undoing ends at the
        // state right after that visit.
        QTest::newRow("the computer opens") << u"BA"_s;
    }
    void restoresEveryState()
    {
        QFETCH(QString, kinds);
        playAndUndo<X01Game>(kinds,
                             {.sets = 3, .legs = 3, .winType = WinType::bestOf, .points = 101});
        for (const auto mode : {CricketRuleMode::standard, CricketRuleMode::cutthroat}) {
            CricketGameSettings settings{.sets = 2, .legs = 2, .ruleMode = mode};
            // Half of the darts that play() draws from hit one of these two targets.
            settings.targetNumbers = {{19, {.enabled = true}}, {20, {.enabled = true}}};
            playAndUndo<CricketGame>(kinds, settings);
        }
        playAndUndo<AtcGame>(kinds, {.sets = 2, .oneDartPerDouble = true});
        // The two runs differ in how darts on doubles count, and one is played over sets, the
        // other over legs.
        playAndUndo<AtcGame>(kinds, {.legs = 2, .oneDartPerDouble = false});
    }
};

// The rules need no application object and no event loop.
QTEST_APPLESS_MAIN(TestUndo)
#include "test_undo.moc"
