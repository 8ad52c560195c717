/*
 * Lists every scene that pictures are taken of. The texts at the top are of two kinds: matches to
 * be played from a script, and QML or JavaScript to be run or laid over a page. allScenes() joins
 * them with keys, presses and amounts of saved data, first in a fixed table and then in loops for
 * scenes that differ in one or two values. It only describes the scenes; open() in main.cpp
 * carries them out, in an order of its own whatever the order of the fields.
 */
#include "scene_list.h"

#include "charts.h"
#include "matches_to_read.h"

using namespace Qt::StringLiterals;
using namespace tarnwick;

namespace
{

// Ann finishes the first leg with 61, after 100 and 140. In the second Bob has 141 left and is to
// throw, Ann has 121. The keys "101." therefore leave him 40, which brings up the question about
// darts at a double.
const QString twoPlayers = uR"(
    x01 301 double-out legs 3
    players Ann, Bob
    Ann 100
    Bob 140
    Ann 140
    Bob 0
    Ann 61              asks darts 2 double 2, answer darts 2 double 1
    Bob 100
    Ann 81
    Bob 60
    Ann 99
)"_s;

// The bot comes after the team, so its chances are set before Dora's visit. Afterwards Ann has 220
// left, the team 221, and it is the team's turn.
const QString threeParticipants = uR"(
    x01 401 double-out legs 3 sets 3
    players Ann, The Bullseye Club (Dora, Emil), Bot Level 3
    Ann 100
    chances miss 0 miss 0 miss 0
    Dora 180
    Ann 81
)"_s;

// Two have not thrown yet, so Emil is next in the middle of the first round.
const QString sixPlayers = uR"(
    x01 501 double-out legs 3
    players Ann, Maximilian-Alexander, Cem, Dora, Emil, Fay
    Ann 100
    Maximilian-Alexander 45
    Cem 180
    Dora 26
)"_s;

// Ann has 121 left and it is her turn. As one leg wins the match, the keys "121." bring up its
// end.
const QString lastVisit = uR"(
    x01 301 double-out legs 1
    players Ann, Bob
    Ann 180
    Bob 60
)"_s;

// Ann is first and has not thrown, so the page waits for her. This also serves as the match
// without any visit for the empty log and the empty statistics.
const QString againstComputer = uR"(
    x01 501 double-out legs 3
    players Ann, Bot Level 5
)"_s;

// Ann has 161 left and Bob 235. Their visits are complete, so the next dart begins a new one for
// Ann.
const QString dartByDart = uR"(
    x01 301 double-out legs 3 darts
    players Ann, Bob
    Ann T20 T20 20
    Bob T20 5 1
)"_s;

// The placeholder takes "true" or "false". The caller is switched off again when the cover goes,
// because the setting would otherwise last into the scenes that follow.
const QString scoreCaller = uR"(PageFrame {
    anchors.fill: parent
    isDetailPage: true
    Component.onCompleted: ScoreCaller.enabled = %1
    Component.onDestruction: ScoreCaller.enabled = false
    FormPage {
        anchors.fill: parent
        SettingsSection {
            width: parent.width
            title: Texts.scoreCallerTitle
            ScoreCallerSettingsPanel { width: parent.width }
        }
    }
})"_s;
// The placeholder takes one more line for the form, such as a property or what to do on
// completion.
const QString feedbackForm = uR"(PageFrame {
    anchors.fill: parent
    isDetailPage: true
    FeedbackForm { anchors.fill: parent; %1 }
})"_s;

// Ann's last line has two darts, so the page shows a visit that still lacks its third.
const QString clockDoubles = uR"(
    around-the-clock legs 3 doubles
    players Ann, Bob
    Ann hit hit miss
    Bob hit miss miss
    Ann hit hit miss
    Bob hit hit miss
    Ann hit hit miss
    Bob miss miss hit
    Ann hit miss
)"_s;

// The last visit is open here too: four hits from five darts, and one dart to go.
const QString clockSingles = uR"(
    around-the-clock until-hit singles sets 3
    players Maximilian-Alexander, Bob
    Maximilian-Alexander hit miss hit
    Bob hit hit hit
    Maximilian-Alexander hit hit
)"_s;

// The bot follows the team, hence its chances before Dora's visit. Emil has thrown one of his
// three darts.
const QString clockTrebles = uR"(
    around-the-clock trebles
    players The Bullseye Club (Dora, Emil), Bot Level 3, Ann
    chances hit hit miss
    Dora hit miss miss
    Ann miss miss hit
    Emil hit
)"_s;

/// Ann is through, Bob has a dart left.
const QString clockLastDart = uR"(
    around-the-clock
    players Ann, Bob
    Ann hit miss hit
    Bob hit hit miss
    Ann miss miss hit
    Bob hit miss miss
    Ann hit hit miss
    Bob miss miss hit
    Ann hit miss hit
    Bob hit miss miss
    Ann miss hit hit
    Bob miss hit miss
    Ann hit miss miss
    Bob miss miss hit
    Ann hit miss hit
    Bob hit miss
)"_s;

// The computer is first in the order, so it is to throw before Ann has entered anything.
const QString clockAgainstComputer = uR"(
    around-the-clock
    players Bot Level 5, Ann
)"_s;

const QString participants = u"Router.go('Participants')"_s;

// Submits a name that is already taken: Ann is the first of the twelve people saved for this
// scene.
const QString playerForm = uR"(PlayerForm {
    visible: true
    Component.onCompleted: { form.name = 'Ann'; form.submit() }
})"_s;

// Only the name is filled in before the form is submitted.
const QString teamForm = uR"(TeamForm {
    visible: true
    Component.onCompleted: { form.name = 'The Kings'; form.submit() }
})"_s;

// Names the two teams that savePeople() adds, but the texts are fixed here and nothing is read
// from the store.
const QString deletion = uR"(DeleteConfirmDialog {
    visible: true
    question: Texts.fill(Texts.deletePlayersQuestion, { count: 2 })
    teams: ['CheckoutKings', 'TheBullseyeClub']
})"_s;

// The uids are those that savePeople() gives, so people have to be saved with the scene. The
// placeholder is the tab, from 0 to 2. The sign in '13%' has no digit after it, so arg() leaves it
// alone.
const QString picker = uR"(ParticipantPickerSheet {
    visible: true
    playerUids: ['player 0', 'player 1', 'player 5']
    botLevel: 7
    botFacts: level => [{ icon: 'bullseye', value: '51.0', message: 'averageLabel' },
                        { icon: 'check', value: '13%', message: 'checkoutPercentLabel' }]
    tab: %1
})"_s;
// Ann closes all seven targets in her first three visits, the last with a Bull for two marks and a
// 25 for one. Bob has hit nothing by then, so the leg is hers and Bob begins the second. That one
// stops with two darts of Ann's visit thrown.
const QString cricketWithTwo = uR"(
    cricket targets 15 16 17 18 19 20 25 legs 3
    players Ann, Bob
    Ann T20 T19 T18
    Bob miss miss miss
    Ann T17 T16 T15
    Bob miss miss miss
    Ann Bull 25 miss
    Bob T20 18 19
    Ann T20 17 miss
    Bob D18 16 D20
    Ann T19 19 D17
    Bob T18 18 miss
    Ann 18 D18
)"_s;

// The bot is last in the order, so its chances stand before Fay's visit. Two of the second round
// have thrown, and the team is next.
const QString cricketWithSix = uR"(
    cricket targets 15 16 17 18 19 20 25
    players Ann, Maximilian-Alexander, The Bullseye Club (Dora, Emil), Cem, Fay, Bot Level 3
    Ann T20 D17 25
    Maximilian-Alexander T20 T18 16
    Dora 20 D20 T17
    Cem T20 D16 17
    chances hit miss 0.9 hit
    Fay T20 T17 19
    Ann D18 T19 miss
    Maximilian-Alexander 19 miss miss
)"_s;

// Eight is as many as played() has colours for. No targets are named, and the darts go as low as
// 10. Hana alone has yet to throw in the second round.
const QString cricketWithEight = uR"(
    cricket sets 3 legs 3
    players Ann, Bob, Cem, Dora, Emil, Fay, Gus, Hana
    Ann T20 D11 25
    Bob T20 T10 12
    Cem T20 D12 14
    Dora T20 13 miss
    Emil T20 T14 15
    Fay T20 T10 T11
    Gus T20 D25 Bull
    Hana T20 T19 18
    Ann T17 16 11
    Bob 19 T18 miss
    Cem T15 miss miss
    Dora 17 D13 19
    Emil D16 14 10
    Fay T12 T13 T14
    Gus T19 miss miss
)"_s;

// Ann has 20 closed with a mark to spare and needs two more on 19. Her D19 closes it while Bob has
// a single mark on 20, so the match is over.
const QString wonCricket = uR"(
    cricket targets 19 20
    players Ann, Bob
    Ann T20 20 19
    Bob 20 miss T19
    Ann D19 miss miss
)"_s;

// The computer is to throw first, and the tour is shown over this match as well.
const QString cricketAgainstComputer = uR"(
    cricket targets 15 16 17 18 19 20 25
    players Bot Level 5, Ann
)"_s;

// The calendar is there just to make a range: the first pick sets one end and the second the
// other, and only then does the picker open with it.
const QString rangePicker = uR"(Item {
    RangeCalendar {
        id: days
        Component.onCompleted: { pick(2461366); pick(2461387); picker.open() } // 21 Nov to 12 Dec 2026
    }
    DateRangePicker { id: picker; range: days.range }
})"_s;

const QString games = u"Router.go('Games')"_s;

// Walks down the items from the root to the first that has a searchHint, whose list it then uses.
// The delay is set to 0 before the text, so that the search does not wait. Nobody in the saved
// matches is called Zoe, so nothing is found.
const QString fruitlessSearch = uR"(
    Router.go('Games')
    const find = item => item.searchHint ? item : Array.from(item.children).map(find).find(found => found)
    const list = find(this).list
    list.searchDelay = 0
    list.searchText = 'Zoe'
)"_s;
const QString statisticsPeople = u"Router.go('ParticipantsAggStats')"_s;
// open() turns the tutorial off before each scene, so this does not reach the next one.
const QString startTour = u"Settings.showTutorial = true"_s;

/// In the header of the page that compares people.
const QString daysField = uR"(
    const find = item => item.apart ? item : Array.from(item.children).map(find).find(found => found)
    find(this).%1
)"_s;

} // namespace

QList<Scene> allScenes()
{
    // Names must differ from each other, as they are the file names of the pictures and the keys
    // under which main() keeps the played matches. Without field names the values are name, script
    // and cover. A press is given in English, with " > " between the steps, and is translated when
    // it is carried out; uids such as "match 4" are found as they are.
    QList<Scene> scenes{
        {u"home"_s, u"Router.go('Root')"_s},
        {u"settings"_s, u"Router.go('Settings')"_s},
        {u"score-caller-on"_s, {}, scoreCaller.arg("true")},
        {u"score-caller-off"_s, {}, scoreCaller.arg("false")},
        {u"drawer"_s, u"Router.go('Root')"_s, u"NavigationShell { visible: true }"_s},
        {u"palettes"_s, u"Router.go('Root')"_s, u"ThemePalettePickerSheet { visible: true }"_s},
        {u"gallery"_s, u"Router.go('Root')"_s,
         u"Loader { anchors.fill: parent; source: 'qrc:/Gallery.qml' }"_s},
        {.name = u"x01"_s, .match = twoPlayers},
        {.name = u"x01-typed"_s, .match = twoPlayers, .keys = u"45"_s},
        {.name = u"x01-checked"_s, .match = twoPlayers, .keys = u"60 45 "_s},
        {.name = u"x01-question"_s, .match = twoPlayers, .keys = u"101."_s},
        {.name = u"x01-darts"_s, .match = dartByDart},
        {.name = u"x01-three"_s, .match = threeParticipants},
        {.name = u"x01-computer"_s, .match = againstComputer, .keys = u"60."_s},
        {.name = u"x01-six"_s, .match = sixPlayers},
        {.name = u"x01-end"_s, .match = lastVisit, .keys = u"121."_s},
        {.name = u"x01-leave"_s, .script = u"Router.back()"_s, .match = twoPlayers},
        {.name = u"x01-rules"_s, .match = twoPlayers, .press = u"Match settings"_s},
        {.name = u"x01-participants"_s, .match = threeParticipants, .press = u"Participants"_s},
        {.name = u"x01-layouts"_s, .match = twoPlayers, .press = u"Input pad layout"_s},
        {.name = u"clock"_s, .match = clockDoubles},
        {.name = u"clock-board"_s, .match = clockDoubles, .press = u"Change input type"_s},
        {.name = u"clock-singles"_s, .match = clockSingles},
        {.name = u"clock-singles-board"_s, .match = clockSingles, .press = u"Change input type"_s},
        {.name = u"clock-trebles"_s, .match = clockTrebles},
        {.name = u"clock-trebles-board"_s, .match = clockTrebles, .press = u"Change input type"_s},
        {.name = u"clock-through"_s, .match = clockLastDart, .viewed = u"Ann"_s},
        {.name = u"clock-end"_s, .match = clockLastDart, .press = u"HIT"_s},
        {.name = u"clock-computer"_s, .match = clockAgainstComputer},
        {.name = u"clock-rules"_s, .match = clockDoubles, .press = u"Match settings"_s},
        {.name = u"clock-participants"_s, .match = clockTrebles, .press = u"Participants"_s},
        {.name = u"people-none"_s, .script = participants},
        {.name = u"people"_s, .script = participants, .people = 3},
        {.name = u"people-many"_s, .script = participants, .people = 1500},
        {.name = u"player-form"_s, .script = participants, .cover = playerForm, .people = 12},
        {.name = u"team-form"_s, .script = participants, .cover = teamForm, .people = 12},
        {.name = u"deletion"_s, .script = participants, .cover = deletion, .people = 12},
        {.name = u"picker"_s, .script = participants, .cover = picker.arg(0), .people = 12},
        {.name = u"picker-teams"_s, .script = participants, .cover = picker.arg(1), .people = 12},
        {.name = u"picker-bot"_s, .script = participants, .cover = picker.arg(2), .people = 12},
        {.name = u"new-game"_s, .script = u"Router.go('NewGame')"_s},
        {.name = u"feedback"_s, .script = u"Router.go('Contact')"_s, .isSlow = true},
        {.name = u"feedback-invalid"_s,
         .script = u"Router.go('Contact')"_s,
         .press = u"Submit Feedback"_s},
        {.name = u"feedback-match"_s,
         .cover = feedbackForm.arg("Component.onCompleted: form.topic = 'bugReport'"),
         .match = twoPlayers,
         .isSlow = true},
        {.name = u"feedback-sending"_s, .cover = feedbackForm.arg("sending: true"), .isSlow = true},
        {.name = u"mobile-apps"_s, .cover = u"MobileAppPromotionDialog { visible: true }"_s},
        {.name = u"guides"_s, .script = u"Router.go('Guides')"_s},
        {.name = u"cricket"_s, .match = cricketWithTwo},
        {.name = u"cricket-six"_s, .match = cricketWithSix},
        {.name = u"cricket-eight"_s, .match = cricketWithEight},
        {.name = u"cricket-viewed"_s, .match = cricketWithSix, .viewed = u"Ann"_s},
        {.name = u"cricket-computer"_s, .match = cricketAgainstComputer},
        {.name = u"cricket-finished"_s, .match = wonCricket},
        {.name = u"cricket-treble"_s, .match = cricketWithTwo, .press = u"T"_s},
        {.name = u"cricket-rules"_s, .match = cricketWithTwo, .press = u"Match settings"_s},
        {.name = u"games-none"_s, .script = games},
        {.name = u"games"_s, .script = games, .press = u"match 4"_s, .matches = 8},
        {.name = u"games-search"_s, .script = fruitlessSearch, .matches = 8},
        {.name = u"games-many"_s, .script = games, .matches = 1500},
        {.name = u"games-inclusion"_s,
         .script = games,
         .press = u"match 4 > match 5 > Statistics inclusion"_s,
         .matches = 8},
        {.name = u"games-dates"_s, .script = games, .press = u"Filter by date"_s, .matches = 8},
        {.name = u"games-range"_s, .script = games, .cover = rangePicker, .matches = 8},
        {.name = u"statistics-people-none"_s, .script = statisticsPeople},
        {.name = u"statistics-people"_s,
         .script = statisticsPeople,
         .press = u"player 1"_s,
         .people = 3,
         .played = true},
        {.name = u"statistics-people-many"_s,
         .script = statisticsPeople,
         .press = u"player 0 > player 1"_s,
         .people = 12,
         .played = true},
        {.name = u"unfinished"_s, .script = u"Router.go('X01Match')"_s},
        {.name = u"log"_s, .match = x01ToRead, .press = u"Score log"_s},
        {.name = u"log-leg"_s, .match = x01ToRead, .press = u"Score log > 1"_s},
        {.name = u"log-sets"_s, .match = x01Sets, .press = u"Score log"_s},
        {.name = u"log-cricket"_s,
         .match = cricketToRead,
         .press = u"Score log > The Bullseye Club > Dan > The Bullseye Club"_s},
        {.name = u"log-clock"_s, .match = clockToRead, .press = u"Score log"_s},
        {.name = u"log-clock-team"_s, .match = clockTeam, .press = u"Score log"_s},
        {.name = u"log-team"_s,
         .match = x01Team,
         .press = u"Score log > The Bullseye Club > Bob > The Bullseye Club"_s},
        {.name = u"log-empty"_s, .match = againstComputer, .press = u"Score log"_s},
        {.name = u"tour-computer"_s, .script = startTour, .match = cricketAgainstComputer},
        {.name = u"export"_s, .match = x01ToRead, .press = u"Export"_s, .reader = u"MatchStats"_s},
        {.name = u"log-export"_s, .match = x01ToRead, .press = u"Score log > Export"_s},
        {.name = u"log-export-team"_s,
         .match = x01Team,
         .press = u"Score log > The Bullseye Club > Export"_s},
    };
    for (const QString &route : {u"X01"_s, u"Cricket"_s, u"AroundTheClock"_s}) {
        // Nobody, one person, and all six that seat() has to offer. The names come out like
        // "aroundtheclock-setup-6".
        for (const int seated : {0, 1, 6})
            scenes.append({.name = u"%1-setup-%2"_s.arg(route.toLower()).arg(seated),
                           .script = u"Router.go('%1')"_s.arg(route),
                           .seated = seated});
    }
    // Each match goes with the page that reads its game; a match of another game needs another
    // page.
    const struct {
        QString name, match, page;
    } statistics[] = {
        {u"statistics"_s, x01ToRead, u"MatchStats"_s},
        {u"statistics-six"_s, x01Six, u"MatchStats"_s},
        {u"statistics-cricket"_s, cricketToRead, u"CricketMatchStats"_s},
        {u"statistics-cricket-six"_s, cricketSix, u"CricketMatchStats"_s},
        {u"statistics-clock"_s, clockToRead, u"AtcMatchStats"_s},
        {u"statistics-clock-six"_s, clockSix, u"AtcMatchStats"_s},
    };
    for (const auto &[name, match, page] : statistics) {
        for (const QString &group : {u"Overview"_s, u"Score"_s, u"Checkout"_s, u"Wins"_s}) {
            // Checkout is left out for cricket and around the clock. That makes four scenes for
            // each of the two X01 matches and three for each of the other four, 20 in all.
            if (group != u"Checkout"_s || page == u"MatchStats"_s)
                scenes.append({.name = name + u'-' + group.toLower(),
                               .match = match,
                               .press = group,
                               .reader = page});
        }
    }
    // For single scenes on the X01 page that go deeper than a group.
    const auto addStatistics = [&](const QString &name, const QString &match,
                                   const QString &press) {
        scenes.append({.name = name, .match = match, .press = press, .reader = u"MatchStats"_s});
    };
    // The second leg is a complete one, which Bob wins with D16; the third is still being played.
    addStatistics(u"statistics-leg"_s, x01ToRead, u"Score > Legs > 2"_s);
    // The third set is one that Ann wins with a finish of 121.
    addStatistics(u"statistics-set"_s, x01Sets, u"Checkout > Sets > 3"_s);
    addStatistics(u"statistics-chart"_s, x01Sets, u"Sets > Chart View"_s);
    // Nothing has been thrown in this match, so the page has no visits to draw on.
    addStatistics(u"statistics-alone"_s, againstComputer, u"Overview"_s);
    const std::pair<QString, GameType> compared[] = {
        {u"compare"_s, GameType::x01},
        {u"compare-cricket"_s, GameType::cricket},
        {u"compare-clock"_s, GameType::aroundTheClock}};
    for (const auto &[name, game] : compared) {
        // With the checkout group for X01 alone this gives 16 scenes for X01 and 12 for each of
        // the other games.
        for (const int people : {1, 2, 4, 8}) {
            for (const QString &group : {u"Overview"_s, u"Score"_s, u"Checkout"_s, u"Wins"_s}) {
                if (group != u"Checkout"_s || game == GameType::x01)
                    scenes.append(
                        {.name = u"%1-%2-%3"_s.arg(name, QString::number(people), group.toLower()),
                         .press = group,
                         .compared = people,
                         .game = game});
            }
        }
    }
    // The days are chosen by the script, which open() runs before the press, so the group opens
    // with the range already set.
    scenes.append({.name = u"compare-nothing"_s,
                   .script = daysField.arg(u"chosen('lastYear')"_s),
                   .press = u"Overview"_s,
                   .compared = 2});
    // Opens the choice of days and leaves it open over the page.
    scenes.append({.name = u"compare-days"_s,
                   .script = daysField.arg(u"popup.open()"_s),
                   .press = u"Overview"_s,
                   .compared = 2});
    scenes.append({.name = u"compare-range"_s,
                   .script = daysField.arg(u"chosen('custom')"_s),
                   .press = u"Overview"_s,
                   .compared = 2});
    scenes.append({.name = u"compare-year"_s,
                   .script = daysField.arg(u"chosen('thisYear')"_s),
                   .press = u"Score"_s,
                   .compared = 3,
                   .game = GameType::cricket});
    scenes.append({.name = u"compare-charts"_s, .press = u"Chart View"_s, .compared = 2});
    // The number is how many steps of the tour are shown. It has to grow with the tour, or its
    // last steps get no picture.
    const std::tuple<QString, QString, int> tours[] = {{u"x01"_s, twoPlayers, 7},
                                                       {u"cricket"_s, cricketWithTwo, 5},
                                                       {u"clock"_s, clockDoubles, 4}};
    for (const auto &[name, match, steps] : tours) {
        // Each "." is typed as Return, which moves the tour on. The first picture needs none and
        // "x01-tour-7" needs six.
        for (int step = 0; step < steps; ++step)
            scenes.append({.name = u"%1-tour-%2"_s.arg(name).arg(step + 1),
                           .script = startTour,
                           .match = match,
                           .keys = QString(step, u'.')});
    }
    // These are put into the route as they stand, so they must be spelt as the guide page expects
    // them.
    for (const auto &type : {u"x01"_s, u"cricket"_s, u"aroundTheClock"_s}) {
        const QString open = u"Router.go('GuideDetail', '%1')"_s.arg(type);
        scenes.append({.name = u"guide-"_s + type, .script = open});
        // The sign ">" is typed as the End key, for a second picture from the bottom of the guide.
        scenes.append({.name = u"guide-end-"_s + type, .script = open, .keys = u">"_s});
    }
    // The standard layout is missing because open() sets it before every scene, so "x01" and
    // "x01-darts" show it already.
    for (const char *layout : {"dualTall", "actionRail", "actionBar", "rightRail", "twinRails"}) {
        const QString choose = u"Settings.inputPadLayout = '%1'"_s.arg(QLatin1StringView(layout));
        // The script runs when the match is already on the page, so the layout changes under an
        // open match. Both ways of entering scores are shown, totals and single darts.
        scenes.append({.name = u"x01-"_s + layout, .script = choose, .match = twoPlayers});
        scenes.append({.name = u"x01-darts-"_s + layout, .script = choose, .match = dartByDart});
    }
    // The ranges are fixed dates, so the pictures do not change with the day on which they are
    // taken.
    const DayRange december{QDate(2026, 12, 1), QDate(2026, 12, 31)};
    const DayRange oneDay{QDate(2026, 12, 28), QDate(2026, 12, 28)};
    const DayRange autumn{QDate(2026, 10, 3), QDate(2026, 12, 31)};
    const DayRange later{QDate(2027, 3, 1), QDate(2027, 3, 31)};
    // A name, the page laid over the root, and the charts to press. The numbers of people are
    // limited to those for which offerSeasons() has a season: 2, 3 and 8. With an empty press the
    // charts stay as the page first shows them.
    const std::tuple<QString, QString, QString> charts[] = {
        {u"folded"_s, chartsPage(december, 2), {}},
        {u"lines"_s, chartsPage(december, 2), u"Round score > Checkout intervals"_s},
        {u"hits"_s, chartsPage(december, 2), u"Hit/Attempts > Legs"_s},
        {u"one-day"_s, chartsPage(oneDay, 2), u"Round score > Legs"_s},
        {u"nothing"_s, chartsPage(later, 2), u"Round score > Checkout intervals"_s},
        {u"eight"_s, chartsPage(december, 8), u"Round score > Checkout intervals"_s},
        {u"eight-hits"_s, chartsPage(autumn, 8), u"Hit/Attempts > Legs"_s},
        {u"cricket"_s, chartsPage(december, 3, GameType::cricket), u"ROUNDS > SETSWON"_s},
        {u"clock"_s, chartsPage(autumn, 3, GameType::aroundTheClock), u"HIT RATE (%)"_s},
    };
    // Taps come after the presses, so they reach the charts that have just been opened.
    for (const auto &[name, page, press] : charts)
        scenes.append({.name = u"charts-"_s + name, .cover = page, .press = press, .taps = true});
    // No match or script is needed, since the sheet covers the whole root item. Three people and
    // eight get different pairs of charts, as printedCharts() draws the line above three.
    scenes.append({.name = u"charts-printed"_s, .printed = 3});
    scenes.append({.name = u"charts-printed-eight"_s, .printed = 8});
    return scenes;
}
