/*
 * Plays matches by sending events to the state holder, then compares the game, the messages and
 * the saves that came of them. TestMatch stands in for the world around it: isBroken makes saves
 * fail, isSlow keeps them waiting until saveWaits.endOne(), and botWaits.endOne() lets a waiting
 * computer throw. These switches have to be set before the event they are meant for, and saves is
 * cleared just before the step whose saves are to be counted.
 */
#include "games/x01/score_input.h"
#include "games/x01/x01_game_state_holder.h"
#include "tests/games/test_match.h"

using namespace tarnwick;
using namespace std::chrono_literals;

// type() enters a total as a user does, digit by digit, and submits it if it makes a visit. If
// enterVisit returns none, the digits are sent but no visit follows, so a test of refused visits
// may have to submit one itself.
struct X01Match : TestMatch<X01GameStateHolder> {
    void type(int total)
    {
        for (const QChar digit : QString::number(total))
            add(X01DigitTyped{digit.digitValue()});
        // The game is read again after the digits, as the visit comes from what the holder has
        // accepted and not from total.
        const auto entered = enterVisit(game());
        if (entered.visit)
            add(X01VisitSubmitted{*entered.visit, turnOf(game())});
    }
};

static const X01GameSettings oneLeg{.legs = 1, .points = 101};

class TestX01GameStateHolder : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    // Seven are offered and six are taken, so the last one is left out.
    void setsUp();
    void startsFromLastSettings();
    void finishedMatchStaysAsItIs();
    void playGoesOnWhenSavesFail();
    void savesTheMatchAsItWas();
    void tellsWhenTheMatchIsNotSaved();
    void repeatsWhatTheStoreRefused();
    void discardedMatchIsNotSavedAgain();
    void questionHoldsPlay();
    void savesWholeTurns();
    void draftCanBeTakenUp();
    void computerThrowsOnlyInItsTurn_data();
    void computerThrowsOnlyInItsTurn();
    void playDoesNotWaitForTheComputer();
    void computerThrowsAnUndoneVisitAgain();
    void computerCountsItsDartsAtDouble();
    void rematchKeepsThePeople();
};

void TestX01GameStateHolder::setsUp()
{
    X01Match match;
    const auto add = [&](QList<Entrant<X01Game>> entrants) {
        match.holder->add(ParticipantsAdded<X01Game>{entrants});
    };
    // Seven entrants are offered and a match takes six, so player 7 is left out.
    add({Player{.uid = u"1"_s}, Player{.uid = u"2"_s},
         Team{.players = {Player{.uid = u"a"_s}}, .uid = u"3"_s}, newBot<X01Bot>(1),
         Player{.uid = u"5"_s}, Player{.uid = u"6"_s}, Player{.uid = u"7"_s}});
    QCOMPARE(match.game().participants.size(), 6);
    // A match has one computer opponent: the new bot removes the old one from the fourth place and
    // goes to the end, at index 5. Player 2 is already there and only gets the new name, in the
    // same place.
    add({newBot<X01Bot>(9), Player{.name = u"New name"_s, .uid = u"2"_s}});
    QCOMPARE(match.game().participants.size(), 6);
    QCOMPARE(nameOf(match.game().participants.at(1).second), u"New name"_s);
    QCOMPARE(std::get<X01Bot>(match.game().participants.at(5).second).level, 9);

    match.holder->add(ParticipantRemoved{u"5"_s});
    // Two more participants are in the match than this order names, and the three named ones come
    // first.
    match.holder->add(ParticipantsReordered{{u"3"_s, u"2"_s, u"1"_s}});
    match.holder->add(StartRequested{});
    QCOMPARE(match.game().currentParticipantId, u"3"_s);
    QCOMPARE(std::get<X01Team>(match.game().participants.at(0).second).currentPlayerId, u"a"_s);

    // Double out is on by default: master out takes its place, and the other way round.
    X01GameSettings settings;
    // Both are on in these settings. The holder compares them with those before, finds that master
    // out is the one just turned on, and turns double out off. Below, the same pair leads to the
    // opposite result, as double out is the new one.
    settings.masterOut = true;
    match.holder->add(SettingsChanged<X01Game>{settings});
    QVERIFY(!match.game().settings.doubleOut);
    settings = match.game().settings;
    settings.doubleOut = true;
    match.holder->add(SettingsChanged<X01Game>{settings});
    QVERIFY(match.game().settings.doubleOut && !match.game().settings.masterOut);

    // In a match that was stored with both, master out holds, whatever is changed.
    X01Game both;
    both.settings.masterOut = true;
    match.holder->add(GameLoaded<X01Game>{both});
    // Neither of the two is newly turned on by this change, so the comparison with the settings
    // before can't decide between them.
    both.settings.scoreInputType = X01ScoreInputType::darts;
    match.holder->add(SettingsChanged<X01Game>{both.settings});
    QVERIFY(match.game().settings.masterOut);
}

void TestX01GameStateHolder::startsFromLastSettings()
{
    X01Match match;
    match.holder->add(SettingsChanged<X01Game>{
        {.sets = 3, .currentSet = 2, .isExcludedFromStats = true, .points = 301}});

    // A new match that shares only the preferences stands for the next start of the program. Zero
    // sets tells a setup that never finished loading from one that fell back to the default of one
    // set.
    const auto settingsOfNextMatch = [&] {
        X01Match next;
        next.preferences = match.preferences;
        next.holder->add(SetupInitialised{});
        return next.holder->state().isSetupLoaded ? next.game().settings
                                                  : X01GameSettings{.sets = 0};
    };
    QCOMPARE(settingsOfNextMatch().sets, 1);

    match.preferences[u"default_game_config_mode"_s] = u"lastUsed"_s;
    const X01GameSettings last = settingsOfNextMatch();
    QCOMPARE(last.sets, 3);
    QCOMPARE(last.points, 301);
    // The last settings are taken over without what belonged to that one match: its progress and
    // its exclusion from the statistics.
    QCOMPARE(last.currentSet, 1);
    QVERIFY(!last.isExcludedFromStats);

    // JSON that breaks off must not keep the setup from loading; the defaults are used instead.
    match.preferences[u"last_x01_game_settings"_s] = u"{\"sets\":"_s;
    QCOMPARE(settingsOfNextMatch().sets, 1);
}

void TestX01GameStateHolder::finishedMatchStaysAsItIs()
{
    X01Match match;
    QStringList told;
    const auto listening = match.holder->messages.subscribe([&](const X01Message &message) {
        if (const auto *call = std::get_if<ScoreCallRequest>(&message))
            told.append(QString::number(call->score));
        // The names are picked by the index of the message's type, so they have to stay in the
        // order of X01Message. A score call leaves two entries, its number and "called".
        told.append(QStringList{u"started"_s, u"called"_s, u"finished"_s}[message.index()]);
    });
    // Without double out no question about darts comes between the winning visit and the end of
    // the match.
    match.start({.legs = 1, .doubleOut = false, .points = 101});
    match.type(101);
    QCOMPARE(told, (QStringList{u"started"_s, u"101"_s, u"called"_s, u"finished"_s}));
    QCOMPARE(uidOf(*match.game().winner), u"Ann"_s);

    const X01Game finished = match.game();
    match.type(0);
    // type() may find no visit to submit once the match is over, so one is sent directly to see
    // that the holder refuses it as well.
    match.holder->add(X01VisitSubmitted{X01Score{.remainingScoreNum = 0}, turnOf(match.game())});
    match.holder->add(VisitUndone{});
    QCOMPARE(match.game(), finished);
}

void TestX01GameStateHolder::playGoesOnWhenSavesFail()
{
    X01Match match;
    // Set before the start, so that the very first save fails too.
    match.isBroken = true;
    bool isStarted = false, isFinished = false;
    const auto listening = match.holder->messages.subscribe([&](const X01Message &message) {
        isStarted |= std::holds_alternative<MatchStarted>(message);
        isFinished |= std::holds_alternative<MatchFinished>(message);
    });
    match.start({.legs = 1, .doubleOut = false, .points = 101}, newBot<X01Bot>(1));
    QVERIFY(isStarted);
    match.type(60);
    QCOMPARE(match.botWaits.count(), 1);
    match.botWaits.endOne();
    match.type(41);
    QVERIFY(isFinished);
    QVERIFY(match.errors >= 4);
}

void TestX01GameStateHolder::savesTheMatchAsItWas()
{
    X01Match match;
    match.start({.legs = 1, .doubleOut = false, .points = 101});
    QList<QString> announced;
    const auto listening = match.bus.gameSaved.subscribe(
        [&](const auto &game) { announced.append(std::get<X01Game>(game).uid); });
    // From here on saves wait, so the request, the rematch and the closing below all come before
    // the saves of the win have ended.
    match.isSlow = true;
    match.type(101);
    const X01Game finished = match.game();
    std::optional<bool> isSaved;
    match.holder->add(SaveMatchRequested{[&](bool saved) { isSaved = saved; }});
    match.holder->add(RematchRequested<X01Game>{});
    match.holder->close();
    match.saves.clear();
    while (match.saveWaits.count() > 0)
        match.saveWaits.endOne();

    QCOMPARE(match.saves, (QStringList{u"statistics"_s, u"finished"_s, u"statistics"_s}));
    // The rematch has replaced the game in the holder by now, yet what was waiting is still saved
    // for the finished match.
    for (const X01Game &game : match.savedGames.last(3))
        QCOMPARE(game.uid, finished.uid);
    // The finished match is saved with the id 7 in the end, while the rematch begins with 0 and a
    // uid of its own. Were the id written to the current game, it would land in the rematch.
    QCOMPARE(match.savedGames.last().id, 7);
    QCOMPARE(announced, {finished.uid});
    QCOMPARE(isSaved, true);
    QCOMPARE(match.game().id, 0);
    QVERIFY(match.game().uid != finished.uid);
}

void TestX01GameStateHolder::tellsWhenTheMatchIsNotSaved()
{
    // A save can fail in two ways: the store refuses it, or it answers with the id 0. Both have to
    // give the answer false, announce nothing and leave the match as it was, so that saving can be
    // tried again.
    for (const bool isBroken : {true, false}) {
        X01Match match;
        match.start(oneLeg);
        const X01Game before = match.game();
        int announced = 0;
        const auto listening = match.bus.gameSaved.subscribe([&](const auto &) { ++announced; });
        match.isBroken = isBroken;
        match.finishedId = 0;
        QList<bool> answers;
        match.holder->add(SaveMatchRequested{[&](bool saved) { answers.append(saved); }});
        QCOMPARE(answers, {false});
        QCOMPARE(announced, 0);
        QCOMPARE(match.game(), before);

        // A request may also come without anyone to answer. Two have failed by now, but only one
        // error has been counted.
        match.holder->add(SaveMatchRequested{});
        QCOMPARE(match.errors, 1);
    }
}

void TestX01GameStateHolder::repeatsWhatTheStoreRefused()
{
    X01Match match;
    QList<bool> whole;
    const auto listening = match.holder->saveEnded.subscribe([&](bool is) { whole.append(is); });
    // Returns what one repetition has saved. This works because saves aren't slow here and are
    // over when add returns.
    const auto repeat = [&] {
        match.saves.clear();
        match.add(RefusedSaveRepeated{});
        return match.saves;
    };
    match.start({.legs = 2, .points = 40});
    QCOMPARE(repeat(), QStringList());

    match.isBroken = true;
    match.type(40);
    match.add(X01DartsGiven{});
    // Bob opens the second leg and leaves 20 of 40, which raises the question about his darts at
    // double.
    match.type(20); // and the match waits for the darts of this visit
    QVERIFY(match.holder->state().question);
    // Failed saves aren't listed, so an empty list here means that the store refused again, not
    // that nothing was tried; whole tells the two apart.
    QCOMPARE(repeat(), QStringList());
    QVERIFY(!whole.last());
    match.isBroken = false;
    QCOMPARE(repeat(), (QStringList{u"draft"_s, u"statistics"_s}));
    QVERIFY(whole.last());
    // The first saved game is the draft from the start, this one the repeated draft. It already
    // holds Bob's visit and has Ann next, although the question about his darts is still open.
    QCOMPARE(match.savedGames.at(1).currentParticipantId, u"Ann"_s); // after a whole turn
    QCOMPARE(gameScoreOf(match.savedGames.at(1).participants.value(u"Bob"_s)).scoreLog.size(), 1);
    QCOMPARE(repeat(), QStringList());

    // What is repeated after the match was left could take the place of the next one.
    X01Match left;
    left.start();
    left.isBroken = left.isSlow = true;
    left.type(60);
    // The repetition is asked for while the save is still waiting. When that save fails after the
    // closing, no new one may begin.
    left.add(RefusedSaveRepeated{});
    left.holder->close();
    left.saveWaits.endOne();
    left.isBroken = false;
    QCOMPARE(left.saveWaits.count(), 0);
}

void TestX01GameStateHolder::discardedMatchIsNotSavedAgain()
{
    X01Match match;
    match.start();
    match.isSlow = true;
    match.type(60);
    // Two turns give two drafts: one is under way and one waits behind it. Written after the match
    // was discarded, the second would bring it back.
    match.type(60);
    match.saves.clear();
    match.holder->add(GameStatusSet{GameStatus::notStarted});
    while (match.saveWaits.count() > 0)
        match.saveWaits.endOne();
    QCOMPARE(match.saves, {u"draft"_s}); // the one that was under way
}

void TestX01GameStateHolder::questionHoldsPlay()
{
    X01Match match;
    match.start({.legs = 2, .points = 40});
    // D20 can end 40 with the first dart or after one or two misses, hence one dart at the fewest
    // and three at double at the most.
    match.type(40);
    QCOMPARE(match.holder->state().question,
             (X01DartsQuestion{.fewestDarts = 1, .mostAtDouble = 3}));

    const X01Game asking = match.game();
    // None of these may change the game while the question is open, or the answer would be applied
    // to another visit.
    match.holder->add(X01DigitTyped{5});
    match.holder->add(VisitUndone{});
    match.holder->add(X01VisitSubmitted{X01Score{}, turnOf(asking)});
    QCOMPARE(match.game(), asking);

    match.holder->add(X01DartsGiven{{.atDouble = 1, .used = 2}});
    QVERIFY(!match.holder->state().question);
    QCOMPARE(match.game().currentParticipantId, u"Bob"_s);
    QCOMPARE(match.score(u"Bob"_s).typedScore.number, 0);
    // The won leg has moved from the current log to the logs of legs and sets, and the answer has
    // to be found there: two darts, one at double.
    const X01Score won = match.score(u"Ann"_s).legsAndSetsLogs.value(1).value(1).last();
    QCOMPARE(won.dartsUsed, 2);
    QCOMPARE(won.dartsUsedOnDouble, 1);

    // A rematch ends the question without an answer, and play goes on.
    match.type(0);
    QVERIFY(match.holder->state().question);
    match.holder->add(RematchRequested<X01Game>{});
    QVERIFY(!match.holder->state().question);
    match.type(20);
    // The number of darts used is left out, as it is only asked after a finish.
    match.holder->add(X01DartsGiven{{.atDouble = 2}});
    QCOMPARE(match.score(u"Ann"_s).remainingScore.number, 20);
    QCOMPARE(match.game().currentParticipantId, u"Bob"_s);
}

void TestX01GameStateHolder::savesWholeTurns()
{
    // Saving and closing both end an open question without its answer, and the turn is completed
    // all the same: the saved game is in its second leg. Only the request also stores the match as
    // finished.
    for (const bool isClosed : {false, true}) {
        X01Match match;
        match.start({.legs = 2, .points = 40});
        match.type(40);
        QVERIFY(match.holder->state().question);
        if (isClosed)
            match.holder->close();
        else
            match.holder->add(SaveMatchRequested{});
        QVERIFY(!match.holder->state().question);
        QCOMPARE(match.saves.contains(u"finished"_s), !isClosed);
        QCOMPARE(match.savedGames.last().settings.currentLeg, 2);
    }
}

void TestX01GameStateHolder::draftCanBeTakenUp()
{
    X01Match match;
    match.start({.legs = 1, .points = 61});
    match.type(21);
    QVERIFY(match.holder->state().question); // and here the program could be killed
    // The draft is written before the question is answered and already has Bob next, so a match
    // taken up from it goes on after Ann's 21.
    QCOMPARE(match.savedGames.last().currentParticipantId, u"Bob"_s);
    match.holder->add(X01DartsGiven{});
    // Bob's 0 raises no question, since 61 can't be ended with one dart at a double.
    match.type(0);

    // The visit that wins the match leaves nothing to take up.
    match.saves.clear();
    match.type(40);
    QVERIFY(match.holder->state().question); // here too
    QCOMPARE(match.saves, (QStringList{u"finished"_s, u"statistics"_s}));
    QCOMPARE(match.savedGames.last().status, GameStatus::finished);
    QCOMPARE(match.savedGames.last().uid, match.game().uid); // the answer goes to the same match
}

/// What happens while the computer opponent is at its visit.
enum class Meanwhile { nothing, closed, left, rematch, otherMatch };

void TestX01GameStateHolder::computerThrowsOnlyInItsTurn_data()
{
    QTest::addColumn<Meanwhile>("event");
    QTest::newRow("nothing happens") << Meanwhile::nothing;
    QTest::newRow("closed") << Meanwhile::closed;
    QTest::newRow("left") << Meanwhile::left;
    QTest::newRow("rematch") << Meanwhile::rematch;
    QTest::newRow("another match") << Meanwhile::otherMatch;
}

void TestX01GameStateHolder::computerThrowsOnlyInItsTurn()
{
    QFETCH(Meanwhile, event);
    X01Match match;
    match.start({}, newBot<X01Bot>(1));
    match.type(60);
    QCOMPARE(match.holder->state().scoringBotName, u"Bot Level 1"_s);

    X01Game other = match.game();
    // Apart from its uid the other match is the same, with the computer to throw. Only the uid can
    // show that the waiting visit isn't meant for it.
    other.uid = newUid();
    switch (event) {
    case Meanwhile::nothing:
        break;
    case Meanwhile::closed:
        match.holder->close();
        break;
    case Meanwhile::left:
        match.holder->add(GameStatusSet{});
        break;
    case Meanwhile::rematch:
        match.holder->add(RematchRequested<X01Game>{});
        break;
    case Meanwhile::otherMatch:
        match.holder->add(GameLoaded<X01Game>{other});
        break;
    }
    // Ends the wait that began before the event. Only if nothing happened may it lead to a visit.
    match.botWaits.endOne();
    const QString botId = match.game().participants.at(1).first;
    QCOMPARE(match.score(botId).scoreLog.size(), event == Meanwhile::nothing ? 1 : 0);
    // The loaded match has its own turn of the computer.
    QCOMPARE(match.botWaits.count(), event == Meanwhile::otherMatch ? 1 : 0);
    // After closing the name doesn't matter, and in the loaded match the computer is still at its
    // visit.
    if (event != Meanwhile::closed && event != Meanwhile::otherMatch)
        QVERIFY(!match.holder->state().scoringBotName);
}

void TestX01GameStateHolder::playDoesNotWaitForTheComputer()
{
    X01Match match;
    match.start({}, newBot<X01Bot>(1));
    match.type(60);
    match.type(26); // not in Ann's turn
    // Takes back Ann's 60 while the computer is still waiting, which ends its turn as well.
    match.holder->add(VisitUndone{});
    QVERIFY(!match.holder->state().scoringBotName);
    QCOMPARE(match.game().currentParticipantId, u"Ann"_s);
    match.holder->add(RematchRequested<X01Game>{});
    match.type(100);
    // 501 less 100: neither the undone 60 nor the refused 26 has come along.
    QCOMPARE(match.score(u"Ann"_s).remainingScore.number, 401);
    // Two waits are open now, one from each match. The older one ends without a visit, so the
    // computer is still to throw; the next one brings its visit.
    match.botWaits.endOne(); // from the match before
    QVERIFY(isBotToThrow(match.game()));
    match.botWaits.endOne();
    QCOMPARE(match.game().currentParticipantId, u"Ann"_s);
    QCOMPARE(match.score(u"Ann"_s).typedScore.number, 0);
}

void TestX01GameStateHolder::computerThrowsAnUndoneVisitAgain()
{
    X01Match match;
    // The computer's visit is over before type() returns, so no wait has to be ended.
    match.botSpeed = BotScoringAnimationSpeed::instant;
    match.start({}, newBot<X01Bot>(1));
    match.type(60);
    const int draws = match.draws;
    // One undo takes back the computer's visit and Ann's before it, so that it is Ann's turn
    // again.
    match.holder->add(VisitUndone{});
    QCOMPARE(match.game().currentParticipantId, u"Ann"_s);
    QVERIFY(match.score(u"Ann"_s).scoreLog.isEmpty());
    match.type(100);
    QCOMPARE(match.game().currentParticipantId, u"Ann"_s);
    // The computer repeats its undone visit without new draws, even after another score of Ann's.
    // A rematch forgets that visit, and draws are made again.
    QCOMPARE(match.draws, draws);

    match.holder->add(VisitUndone{});
    match.holder->add(RematchRequested<X01Game>{});
    match.type(60);
    QVERIFY(match.draws > draws);
}

void TestX01GameStateHolder::computerCountsItsDartsAtDouble()
{
    X01Match match;
    match.botSpeed = BotScoringAnimationSpeed::instant;
    match.start({.points = 60}, newBot<X01Bot>(1));
    // A hit takes one draw, a miss a second one for where the dart lands. 60 less the 20 of the
    // second dart leaves 40, so only the third dart is thrown at a double.
    match.chances = {0.99, 0.99, 0, 0.99, 0.99}; // misses 20, hits it, misses double 20
    match.type(0);
    QVERIFY(!match.holder->state().question);
    const X01Score visit = gameScoreOf(match.game().participants.at(1).second).scoreLog.last();
    QCOMPARE(visit.number, 20);
    QCOMPARE(visit.dartsUsedOnDouble, 1);
}

void TestX01GameStateHolder::rematchKeepsThePeople()
{
    X01Match match;
    // The team is added before the start and so throws first, both in this match and in the
    // rematch.
    match.holder->add(ParticipantsAdded<X01Game>{
        {Team{.name = u"Lions"_s,
              .players = {Player{.uid = u"Cem"_s}, Player{.uid = u"Dee"_s}},
              .uid = u"Lions"_s,
              .color = 5}}});
    match.start(oneLeg);
    const X01Game first = match.game();
    match.type(60);
    match.saves.clear();
    match.holder->add(RematchRequested<X01Game>{});

    QVERIFY(match.game().uid != first.uid && match.game().settings.uid != first.settings.uid);
    QCOMPARE(match.game().currentParticipantId, u"Lions"_s);
    const auto &team = std::get<X01Team>(match.game().participants.at(0).second);
    QCOMPARE(team.color, 5);
    // The order of throwing begins anew with the first player, although the team has already had a
    // visit.
    QCOMPARE(team.currentPlayerId, u"Cem"_s);
    QCOMPARE(team.players.at(1).uid, u"Dee"_s);
    QCOMPARE(team.gameScore.remainingScore.number, 101);
    // Until something is thrown, the rematch isn't stored.
    QVERIFY(match.saves.isEmpty());
}

QTEST_GUILESS_MAIN(TestX01GameStateHolder)
#include "test_x01_game_state_holder.moc"
