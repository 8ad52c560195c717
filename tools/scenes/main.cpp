// Takes the pictures for tools/shots: every scene in every variant, each variant from one start of
// the application. `scenes --show SCENE` opens the scene in a window instead, to be used by hand.
#include "charts.h"
#include "games/atc/atc_game_state_holder.h"
#include "games/cricket/cricket_game_state_holder.h"
#include "games/x01/x01_game_state_holder.h"
#include "l10n/catalogue.h"
#include "match_script.h"
#include "matches_to_read.h"
#include "reports/feedback.h"
#include "screens/match/shared/unfinished_games_model.h"
#include "season.h"
#include "startup/startup.h"
#include "state/await.h"
#include "storage/app_database.h"
#include "storage/mapping/matches.h"
#include "storage/model/people.h"
#include "storage/players_repository.h"
#include "storage/preferences.h"

#include <QDir>
#include <QGuiApplication>
#include <QProcess>
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <QQmlExpression>
#include <QQuickItem>
#include <QQuickView>
#include <QTemporaryDir>
#include <QTimer>

#include <iostream>

using namespace Qt::StringLiterals;
using namespace tarnwick;

namespace
{

/// What stands on the screen when the picture is taken.
struct Scene {
    QString name;
    QString script = {}; ///< leads to the page, in the words of Main.qml
    QString cover = {};  ///< QML of what lies over the page
    QString match = {};  ///< on the page, as a text (see match_script.h)
    QString viewed = {}; ///< the name of who is on view there
    QString keys = {};   ///< pressed there: digits, a blank for Space, '.' for Enter, '>' for End
    QString press = {};  ///< the tip of a key that is pressed afterwards, or of several: "A > B"
    int people = 0;      ///< how many players are saved
    bool played = false; ///< whether all of them took part in a match
    int seated = 0;      ///< how many take part in the match that is being set up
    int matches = 0;     ///< how many matches are saved
    QString reader = {}; ///< a page that is opened with the match's record, in place of its own
    bool isSlow = false; ///< takes its time to come in
    bool taps = false;   ///< a day of each chart
    int printed = 0;     ///< how many people the charts of a printed page are of
    int compared = 0;    ///< how many people's figures of `game` are compared
    GameType game = GameType::x01;
};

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

const QString threeParticipants = uR"(
    x01 501 double-out legs 3 sets 3
    players Ann, The Bullseye Club (Dora, Emil), Bot Level 3
    Ann 100
    chances miss 0 miss 0 miss 0
    Dora 180
    Ann 81
)"_s;

const QString sixPlayers = uR"(
    x01 501 double-out legs 3
    players Ann, Maximilian-Alexander, Cem, Dora, Emil, Fay
    Ann 100
    Maximilian-Alexander 45
    Cem 180
    Dora 26
)"_s;

const QString lastVisit = uR"(
    x01 301 double-out legs 1
    players Ann, Bob
    Ann 180
    Bob 60
)"_s;

const QString againstComputer = uR"(
    x01 501 double-out legs 3
    players Ann, Bot Level 5
)"_s;

const QString dartByDart = uR"(
    x01 301 double-out legs 3 darts
    players Ann, Bob
    Ann T20 T20 20
    Bob T20 5 1
)"_s;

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
const QString feedbackForm = uR"(PageFrame {
    anchors.fill: parent
    isDetailPage: true
    FeedbackForm { anchors.fill: parent; %1 }
})"_s;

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

const QString clockSingles = uR"(
    around-the-clock until-hit singles sets 3
    players Maximilian-Alexander, Bob
    Maximilian-Alexander hit miss hit
    Bob hit hit hit
    Maximilian-Alexander hit hit
)"_s;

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

const QString clockAgainstComputer = uR"(
    around-the-clock
    players Bot Level 5, Ann
)"_s;

const QString participants = u"Router.go('Participants')"_s;

const QString playerForm = uR"(PlayerForm {
    visible: true
    Component.onCompleted: { form.name = 'Ann'; form.submit() }
})"_s;

const QString teamForm = uR"(TeamForm {
    visible: true
    Component.onCompleted: { form.name = 'The Kings'; form.submit() }
})"_s;

const QString deletion = uR"(DeleteConfirmDialog {
    visible: true
    question: Texts.fill(Texts.deletePlayersQuestion, { count: 2 })
    teams: ['CheckoutKings', 'TheBullseyeClub']
})"_s;

const QString picker = uR"(ParticipantPickerSheet {
    visible: true
    playerUids: ['player 0', 'player 1', 'player 5']
    botLevel: 7
    botFacts: level => [{ icon: 'bullseye', value: '51.0', message: 'averageLabel' },
                        { icon: 'check', value: '13%', message: 'checkoutPercentLabel' }]
    tab: %1
})"_s;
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

const QString wonCricket = uR"(
    cricket targets 19 20
    players Ann, Bob
    Ann T20 20 19
    Bob 20 miss T19
    Ann D19 miss miss
)"_s;

const QString cricketAgainstComputer = uR"(
    cricket targets 15 16 17 18 19 20 25
    players Bot Level 5, Ann
)"_s;

const QString rangePicker = uR"(Item {
    RangeCalendar {
        id: days
        Component.onCompleted: { pick(2461366); pick(2461387); picker.open() } // 21 Nov to 12 Dec 2026
    }
    DateRangePicker { id: picker; range: days.range }
})"_s;

const QString games = u"Router.go('Games')"_s;

const QString fruitlessSearch = uR"(
    Router.go('Games')
    const find = item => item.searchHint ? item : Array.from(item.children).map(find).find(found => found)
    const list = find(this).list
    list.searchDelay = 0
    list.searchText = 'Zoe'
)"_s;
const QString statisticsPeople = u"Router.go('ParticipantsAggStats')"_s;
const QString startTour = u"Settings.showTutorial = true"_s;

/// In the header of the page that compares people.
const QString daysField = uR"(
    const find = item => item.apart ? item : Array.from(item.children).map(find).find(found => found)
    find(this).%1
)"_s;

QList<Scene> allScenes()
{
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
         .press = u"Score log > The Bullseye Club"_s},
        {.name = u"log-clock"_s, .match = clockToRead, .press = u"Score log"_s},
        {.name = u"log-clock-team"_s, .match = clockTeam, .press = u"Score log"_s},
        {.name = u"log-team"_s, .match = x01Team, .press = u"Score log > The Bullseye Club"_s},
        {.name = u"log-empty"_s, .match = againstComputer, .press = u"Score log"_s},
        {.name = u"tour-computer"_s, .script = startTour, .match = cricketAgainstComputer},
        {.name = u"export"_s, .match = x01ToRead, .press = u"Export"_s, .reader = u"MatchStats"_s},
        {.name = u"log-export"_s, .match = x01ToRead, .press = u"Score log > Export"_s},
        {.name = u"log-export-team"_s,
         .match = x01Team,
         .press = u"Score log > The Bullseye Club > Export"_s},
    };
    for (const QString &route : {u"X01"_s, u"Cricket"_s, u"AroundTheClock"_s}) {
        for (const int seated : {0, 1, 6})
            scenes.append({.name = u"%1-setup-%2"_s.arg(route.toLower()).arg(seated),
                           .script = u"Router.go('%1')"_s.arg(route),
                           .seated = seated});
    }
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
            if (group != u"Checkout"_s || page == u"MatchStats"_s)
                scenes.append({.name = name + u'-' + group.toLower(),
                               .match = match,
                               .press = group,
                               .reader = page});
        }
    }
    const auto addStatistics = [&](const QString &name, const QString &match,
                                   const QString &press) {
        scenes.append({.name = name, .match = match, .press = press, .reader = u"MatchStats"_s});
    };
    addStatistics(u"statistics-leg"_s, x01ToRead, u"Score > Legs > 2"_s);
    addStatistics(u"statistics-set"_s, x01Sets, u"Checkout > Sets > 3"_s);
    addStatistics(u"statistics-chart"_s, x01Sets, u"Sets > Chart View"_s);
    addStatistics(u"statistics-alone"_s, againstComputer, u"Overview"_s);
    const std::pair<QString, GameType> compared[] = {
        {u"compare"_s, GameType::x01},
        {u"compare-cricket"_s, GameType::cricket},
        {u"compare-clock"_s, GameType::aroundTheClock}};
    for (const auto &[name, game] : compared) {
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
    scenes.append({.name = u"compare-nothing"_s,
                   .script = daysField.arg(u"chosen('lastYear')"_s),
                   .press = u"Overview"_s,
                   .compared = 2});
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
    const std::tuple<QString, QString, int> tours[] = {{u"x01"_s, twoPlayers, 7},
                                                       {u"cricket"_s, cricketWithTwo, 5},
                                                       {u"clock"_s, clockDoubles, 4}};
    for (const auto &[name, match, steps] : tours) {
        for (int step = 0; step < steps; ++step)
            scenes.append({.name = u"%1-tour-%2"_s.arg(name).arg(step + 1),
                           .script = startTour,
                           .match = match,
                           .keys = QString(step, u'.')});
    }
    for (const auto &type : {u"x01"_s, u"cricket"_s, u"aroundTheClock"_s}) {
        const QString open = u"Router.go('GuideDetail', '%1')"_s.arg(type);
        scenes.append({.name = u"guide-"_s + type, .script = open});
        scenes.append({.name = u"guide-end-"_s + type, .script = open, .keys = u">"_s});
    }
    for (const char *layout : {"dualTall", "actionRail", "actionBar", "rightRail", "twinRails"}) {
        const QString choose = u"Settings.inputPadLayout = '%1'"_s.arg(QLatin1StringView(layout));
        scenes.append({.name = u"x01-"_s + layout, .script = choose, .match = twoPlayers});
        scenes.append({.name = u"x01-darts-"_s + layout, .script = choose, .match = dartByDart});
    }
    const DayRange december{QDate(2026, 12, 1), QDate(2026, 12, 31)};
    const DayRange oneDay{QDate(2026, 12, 28), QDate(2026, 12, 28)};
    const DayRange autumn{QDate(2026, 10, 3), QDate(2026, 12, 31)};
    const DayRange later{QDate(2027, 3, 1), QDate(2027, 3, 31)};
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
    for (const auto &[name, page, press] : charts)
        scenes.append({.name = u"charts-"_s + name, .cover = page, .press = press, .taps = true});
    scenes.append({.name = u"charts-printed"_s, .printed = 3});
    scenes.append({.name = u"charts-printed-eight"_s, .printed = 8});
    return scenes;
}

struct Variant {
    QSize size;
    QString mode;
    QString language = u"en"_s;

    QString name() const
    {
        const QString mirrored = language == u"en"_s ? QString() : u'-' + language;
        return u"%1x%2-%3%4"_s.arg(size.width()).arg(size.height()).arg(mode, mirrored);
    }
};

const Variant variants[] = {
    {{1280, 720}, u"dark"_s},  {{1280, 720}, u"light"_s},         {{800, 1280}, u"dark"_s},
    {{800, 1280}, u"light"_s}, {{1280, 720}, u"dark"_s, u"ar"_s},
};

int s_warnings = 0;

void countWarnings(QtMsgType type, const QMessageLogContext &, const QString &message)
{
    if (message.contains("OpenType support missing"_L1))
        return; // of Roboto, for letters that the next font has
    if (type != QtDebugMsg && type != QtInfoMsg)
        ++s_warnings;
    std::cerr << message.toStdString() << std::endl;
}

/// Long enough for a page to be laid out and for a change of theme or a drawer to end.
void settle()
{
    QEventLoop wait;
    QTimer::singleShot(350, &wait, &QEventLoop::quit);
    wait.exec();
}

void run(const QQuickView &view, const QString &script)
{
    QQuickItem *root = view.rootObject();
    QQmlExpression expression(qmlContext(root), root, script);
    expression.evaluate();
    if (expression.hasError())
        qWarning().noquote() << expression.error().toString();
}

AnyGame played(const Scene &scene)
{
    MatchScript match;
    for (const QString &line : scene.match.split(u'\n'))
        match.play(line);
    AnyGame any = match.played();
    const auto dress = [&](auto &game) {
        const quint32 colours[] = {0xff2196f3, 0xffff9800, 0xffe91e63, 0xff4caf50,
                                   0xff9c27b0, 0xff795548, 0xff00bcd4, 0xfff44336};
        for (qsizetype i = 0; i < game.participants.size(); ++i) {
            const auto give = [&](auto &participant) {
                participant.color = colours[i];
                if (participant.name == scene.viewed)
                    game.viewParticipantId = participant.uid;
            };
            std::visit(give, game.participants.valueAt(i));
        }
    };
    std::visit(dress, any);
    return any;
}

/// Begins the match on the page if it is one that `Holder` plays and nobody has begun it.
template <class Holder>
void startMatch(Page &page)
{
    const auto match = page.holderIfAny<Holder>();
    if (match && match->game().status == GameStatus::notStarted)
        match->add(StartRequested{});
}

/// The same names and colours each time; two teams come with more than three players.
void savePeople(Transaction &transaction, int count)
{
    const QStringList names = {u"Ann"_s,      u"Bob"_s,   u"Carl"_s, u"Charlotte"_s,
                               u"Dimitri"_s,  u"Dora"_s,  u"Erik"_s, u"Fay"_s,
                               u"Hannah_K"_s, u"Joost"_s, u"Lena"_s, u"Maximilian"_s};
    for (const PlayerModel &player : transaction.find(boxes::players))
        transaction.remove(boxes::players, player.id);
    for (const TeamModel &team : transaction.find(boxes::teams))
        transaction.remove(boxes::teams, team.id);
    const qint64 userId = transaction.find(boxes::users).at(0).id;
    for (int i = 0; i < count; ++i) {
        PlayerModel player;
        player.uid = u"player %1"_s.arg(i);
        player.name = names.value(i, u"Player%1"_s.arg(i));
        player.userId = userId;
        player.color = participantPalette[size_t(i * 5) % participantPalette.size()];
        transaction.put(boxes::players, player);
    }
    for (const auto &name : {u"CheckoutKings"_s, u"TheBullseyeClub"_s}) {
        TeamModel team;
        team.name = name;
        team.userId = userId;
        team.color = participantPalette[size_t(name.size()) % participantPalette.size()];
        if (count > 3)
            transaction.put(boxes::teams, team);
    }
}

/// Leaves figures behind for everybody who is saved.
void playMatch()
{
    auto &games = *services().get<GamesRepository<X01Game>>();
    const User user = await(games.defaultUser());
    X01Game match{.status = GameStatus::finished};
    for (const Player &player : await(services().get<PlayersRepository>()->readPage(user, {})).rows)
        match.participants.insert(
            player.uid, X01Player{.name = player.name, .uid = player.uid, .color = player.color});
    await(games.saveFinishedGame(match, user));
    await(games.saveStatistics(match, user));
}

/// Lets the first of six take part, if the page sets up a match of this game.
template <class Holder>
void seat(const Page &page, int count)
{
    using Game = typename Holder::Game;
    using Bot = std::variant_alternative_t<2, typename Game::Participant>;
    const Team club{.name = u"TheBullseyeClub"_s,
                    .players = {{.name = u"Dora"_s}, {.name = u"Emil"_s}},
                    .color = 0xffe91e63};
    const QList<Entrant<Game>> entrants{
        Player{.name = u"Ann"_s, .color = 0xff42a5f5},
        Player{.name = u"Bob"_s, .color = 0xffffca28},
        club,
        typename Game::Participant(newBot<Bot>(7)),
        Player{.name = u"Maximilian-Alexander"_s, .color = 0xff66bb6a},
        Player{.name = u"Cem"_s, .color = 0xffab47bc}};
    if (const auto match = page.holderIfAny<Holder>(); match && count)
        match->add(ParticipantsAdded<Game>{entrants.first(count)});
}

/// Of all kinds that the list shows: going on, won by a team or the computer, with six people, left
/// out of the statistics.
void saveMatches(Transaction &transaction, int count)
{
    const auto player = [](const QString &name, quint32 color) {
        return IX01Participant(X01Player{.name = name, .color = color});
    };
    const auto team = [](const QString &name, quint32 color) {
        return IX01Participant(X01Team{.name = name, .color = color});
    };
    const auto ann = player(u"Ann"_s, 0xff2196f3), bob = player(u"Bob"_s, 0xffffc107);
    const auto carl = player(u"Carl"_s, 0xff4caf50), dora = player(u"Dora"_s, 0xff00bcd4);
    const auto fay = player(u"Fay"_s, 0xffff5722), charlotte = player(u"Charlotte"_s, 0xffe91e63);
    const auto bullseye = team(u"TheBullseyeClub"_s, 0xffe91e63);
    const IX01Participant bot = X01Bot{.level = 7, .name = u"Bot Level 7"_s, .color = 0xff607d8b};
    const struct {
        QString date;
        int points;
        QList<IX01Participant> participants;
        std::optional<IX01Participant> winner = {};
        bool isExcluded = false;
    } played[] = {
        {u"2026-12-31T16:42"_s, 501, {ann, bob}},
        {u"2026-12-30T21:15"_s, 501, {bullseye, team(u"CheckoutKings"_s, 0xff009688)}, bullseye},
        {u"2026-12-30T20:03"_s, 301, {ann, carl, dora, bob}, dora},
        {u"2026-12-28T19:31"_s, 501, {ann, bot}, bot, true},
        {u"2026-12-27T22:08"_s, 701, {charlotte, bob}, charlotte},
        {u"2026-12-27T20:44"_s,
         1001,
         {player(u"Dimitri"_s, 0xff9c27b0), fay, player(u"Joost"_s, 0xff607d8b), ann, bob,
          player(u"Maximilian"_s, 0xff3f51b5)},
         fay},
        {u"2026-12-23T18:20"_s,
         501,
         {player(u"Maximilian-Alexander"_s, 0xff3f51b5), player(u"Charlotte-Louise"_s, 0xffe91e63),
          player(u"Hannah-Sophie"_s, 0xff8bc34a), dora, bob, carl},
         bob},
        {u"2026-12-21T21:57"_s, 170, {ann, player(u"Hannah_K"_s, 0xff8bc34a)}, ann},
    };
    for (const qint64 id : transaction.findIds(boxes::x01Games))
        transaction.remove(boxes::x01Games, id);
    for (int i = 0; i < count; ++i) {
        const auto &match = played[size_t(i) % std::size(played)];
        X01Game game;
        for (const auto &participant : match.participants)
            game.participants.insert(uidOf(participant), participant);
        game.currentParticipantId = game.participants.at(0).first;
        game.status = match.winner ? GameStatus::finished : GameStatus::onGoing;
        game.winner = match.winner;
        game.settings.points = match.points;
        game.settings.isExcludedFromStats = match.isExcluded;
        game.date = QDateTime::fromString(match.date, Qt::ISODate).addDays(-i / 8 * 8);
        game.uid = u"match %1"_s.arg(i);
        X01GameModel entity = toEntity(game);
        entity.userId = transaction.find(boxes::users).at(0).id;
        transaction.put(boxes::x01Games, entity);
    }
}

void typeKeys(QQuickView &view, const QString &keys)
{
    for (const QChar sign : keys) {
        const int key = sign == u'.'   ? int(Qt::Key_Return)
                        : sign == u'>' ? int(Qt::Key_End)
                                       : sign.unicode();
        for (const auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent event(type, key, Qt::NoModifier, sign);
            QCoreApplication::sendEvent(&view, &event);
        }
    }
}

/// An English text as the page says it, in each way that it may.
QStringList translated(const QString &english, const QString &language)
{
    const QVariantHash from = L10n(u"en").messages();
    const QVariantHash to = L10n(language).messages();
    QStringList translations{english}; // a name perhaps
    for (const auto &[key, message] : from.asKeyValueRange()) {
        if (message == english)
            translations << to.value(key).toString();
    }
    return translations;
}

/// Whether there is a key with one of these tips or texts, or a card with such a uid. What lies on
/// top comes first.
bool pressKey(QQuickItem *item, const QStringList &tips)
{
    const bool isPadKey = item->metaObject()->indexOfSignal("triggered()") >= 0;
    const bool isKey = isPadKey || item->metaObject()->indexOfSignal("clicked()") >= 0;
    if (item->isVisible() && isKey &&
        (tips.contains(item->property("tip").toString()) ||
         tips.contains(item->property("text").toString()) ||
         tips.contains(item->property("uid").toString()))) {
        return QMetaObject::invokeMethod(item, isPadKey ? "triggered" : "clicked");
    }
    const QList<QQuickItem *> children = item->childItems();
    return std::any_of(children.crbegin(), children.crend(),
                       [&](QQuickItem *child) { return pressKey(child, tips); });
}

std::unique_ptr<QObject> coverPage(const QQuickView &view, const QString &qml)
{
    if (qml.isEmpty())
        return nullptr;
    QQmlComponent component(view.engine());
    component.setData("import QtQuick\nimport Tarnwick.Screens\n" + qml.toUtf8(), {});
    QObject *cover = component.createWithInitialProperties(
        {{u"parent"_s, QVariant::fromValue(view.rootObject())}});
    for (const QQmlError &error : component.errors())
        qWarning().noquote() << error.toString();
    return std::unique_ptr<QObject>(cover);
}

/// All variants at once, each in a process of its own. Gives their exit code.
int takeAllVariants(const QStringList &arguments)
{
    std::vector<std::unique_ptr<QProcess>> processes;
    for (const Variant &variant : variants) {
        if (arguments.contains(u"--language"_s) && variant.language != u"en")
            continue;
        auto &process = processes.emplace_back(new QProcess);
        process->setProcessChannelMode(QProcess::ForwardedChannels);
        process->start(QCoreApplication::applicationFilePath(),
                       QStringList{u"--variant"_s, variant.name()} + arguments);
    }
    int code = 0;
    for (const auto &process : processes) {
        process->waitForFinished(-1);
        if (process->exitStatus() != QProcess::NormalExit || process->exitCode() != 0)
            code = 1;
    }
    return code;
}

} // namespace

int main(int argc, char **argv)
{
    QGuiApplication application(argc, argv);
    QStringList names = application.arguments().mid(1);
    if (names.isEmpty()) {
        std::cerr << "Usage: tools/shots DIR [--language CODE] [SCENE ...]\n";
        return 2;
    }
    const bool isShown = names.first() == u"--show"_s;
    if (!isShown && names.first() != u"--variant"_s)
        return takeAllVariants(names);
    const QString variantName = isShown ? variants[0].name() : names.takeAt(1);
    if (!isShown)
        names.removeFirst();
    Variant variant = *std::ranges::find(variants, variantName, &Variant::name);
    const QDir pictures(names.takeFirst());
    if (!isShown)
        pictures.mkpath(u"."_s);
    if (names.value(0) == u"--language") {
        variant.language = names.value(1);
        names.remove(0, 2);
    }
    QHash<QString, AnyGame> matches; // the observer of the texts makes way for the application's
    const QList<Scene> scenes = allScenes();
    for (const Scene &scene : scenes) {
        if (!scene.match.isEmpty())
            matches[scene.name] = played(scene);
    }

    qInstallMessageHandler(countWarnings);
    const QTemporaryDir data;
    QQuickView view;
    view.setResizeMode(QQuickView::SizeRootObjectToView);
    const auto thisView = [&]() -> QQuickView & { return view; };
    startApp(*view.engine(), thisView, [&](Services &services) {
        const auto preferences = std::make_shared<Preferences>(data.filePath(u"preferences.ini"_s));
        preferences->setText(u"score_caller_enabled"_s, u"false"_s); // there may be no sound device
        preferences->setText(QString::fromLatin1(contactAddressKey), u"makers@example.com"_s);
        preferences->setText(u"mobile_app_promotion_permanently_dismissed"_s, u"true"_s);
        preferences->setText(u"google_play_address"_s, u"https://example.com/android"_s);
        preferences->setText(u"app_store_address"_s, u"https://example.com/apple"_s);
        services.replace(preferences);
        services.replace(std::make_shared<AppDatabase>(data.path()));
    });
    view.show();
    offerSeasons(*view.rootContext());

    Router &router =
        *view.engine()->singletonInstance<Router *>(qmlTypeId("Tarnwick.Shell", 1, 0, "Router"));
    const auto open = [&](const Scene &scene) {
        run(view, u"Toasts.close(); Router.page.staysOpen = false; Router.go('Root');"
                  "Settings.inputPadLayout = 'standard'; Settings.botScoringSpeed = 'snail';"
                  "Settings.showTutorial = false"_s);
        if (!scene.reader.isEmpty()) {
            router.go(scene.reader, QVariant::fromValue(matches[scene.name]));
        } else if (matches.contains(scene.name)) {
            openSavedGame(router, matches[scene.name]);
            startMatch<X01GameStateHolder>(*router.page());
            startMatch<CricketGameStateHolder>(*router.page());
            startMatch<AtcGameStateHolder>(*router.page());
        }
        if (scene.compared) {
            const auto read = [&scene](int) -> QCoro::Task<AnyCompared> {
                co_return season(scene.game, scene.compared, QDate::currentDate());
            };
            router.push(u"AggStats"_s, QVariant::fromValue(AggStatsRouteExtra{scene.game, read}));
        }
        Store &store = services().get<AppDatabase>()->store();
        store.run(Transaction::Write, savePeople, scene.people).waitForFinished();
        store.run(Transaction::Write, saveMatches, scene.matches).waitForFinished();
        if (scene.played)
            playMatch();
        run(view, scene.script);
        seat<X01GameStateHolder>(*router.page(), scene.seated);
        seat<CricketGameStateHolder>(*router.page(), scene.seated);
        seat<AtcGameStateHolder>(*router.page(), scene.seated);
        auto cover = scene.printed ? printedCharts(view.rootObject(), scene.printed)
                                   : coverPage(view, scene.cover);
        if (!scene.keys.isEmpty() || !scene.press.isEmpty())
            settle();
        typeKeys(view, scene.keys);
        for (const QString &key : scene.press.split(u" > "_s, Qt::SkipEmptyParts)) {
            if (!pressKey(view.contentItem(), translated(key, variant.language)))
                qWarning() << "No key has the tip" << key;
        }
        if (scene.taps) {
            settle();
            tapCharts(view.rootObject());
        }
        return cover;
    };
    view.resize(variant.size);
    run(view, u"Settings.themeMode = '%1'; Settings.language = '%2'"_s.arg(variant.mode,
                                                                           variant.language));
    settle(); // the store has its user then
    if (isShown) {
        const auto scene = std::ranges::find(scenes, names.value(0), &Scene::name);
        const auto cover = scene == scenes.end() ? nullptr : open(*scene);
        return QGuiApplication::exec();
    }

    for (const Scene &scene : scenes) {
        if (!names.isEmpty() && !names.contains(scene.name))
            continue;
        const auto cover = open(scene);
        settle();
        if (scene.isSlow)
            settle();
        const QString file = pictures.filePath(scene.name + u'-' + variant.name() + u".png"_s);
        if (!view.grabWindow().save(file))
            qWarning().noquote() << "Can't write" << file;
    }
    return s_warnings ? 1 : 0;
}
