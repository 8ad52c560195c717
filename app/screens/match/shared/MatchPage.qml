// What all match pages have around their game: the computer's turn, the end, and the question
// before anybody leaves in the middle. Without a match the page offers the unfinished one.
import QtQuick
import Tarnwick.Screens

FocusScope {
    id: frame

    property Page page
    required property MatchModel match
    required property Component game       // what is played, once there is a match
    required property string gameType      // a name of GameType
    required property string gameTypeName  // as people call it
    required property string setupRoute
    required property string statisticsRoute

    focus: true
    onVisibleChanged: takeKeyboard()

    KeepAwake {
        active: frame.match.hasMatch && Qt.application.state >= Qt.ApplicationInactive
                && frame.Window.visibility !== Window.Minimized
    }

    PageHeaderActions {
        UnsavedNotice { isUnsaved: frame.match.isUnsaved }
    }

    // Whoever has come to a dialog or another page by the header's keys goes on typing afterwards.
    function takeKeyboard() {
        if (visible)
            (end.item?.opened ? end.item : content).forceActiveFocus()
    }

    Loader {
        id: content
        anchors.fill: parent
        focus: true
        active: frame.match.page
        sourceComponent: frame.match.hasMatch ? frame.game : withoutMatch
    }
    Component {
        id: withoutMatch
        UnfinishedGamePage {
            page: frame.page
            gameType: frame.gameType
            gameTypeName: frame.gameTypeName
            setupRoute: frame.setupRoute
        }
    }

    Loader {
        anchors.fill: parent
        active: frame.match.view.isBotScoring
        sourceComponent: WaitOverlay { // nobody scores for the computer
            text: Texts.fill(Texts.participantIsScoringMessage, { name: frame.match.view.botName })
            visible: !tour.active // or it would hide what the tour explains
        }
    }

    // Nobody can play before it ends: a popup keeps clicks and keys to itself.
    Loader {
        id: tour

        property bool seen: false // on this page

        active: Settings.loaded && Settings.showTutorial && frame.match.hasMatch && !seen
        onLoaded: item.open()
        sourceComponent: FeatureTour {
            gameType: frame.gameType
            onClosed: {
                tour.seen = true
                Settings.showTutorial = showAgain
            }
        }
    }

    Connections {
        target: frame.match
        function onWon() {
            leaving.active = false
            end.open()
        }
        function onRematchReady() {
            rematch.check(frame.gameType)
        }
        function onLeaveAsked() {
            leaving.open()
        }
        function onStoreFailed() {
            Toasts.showToast("error", Texts.matchNotSaved)
        }
    }
    // The dialogs are made anew each time: else the key that was pressed last would have the focus.
    PopupLoader {
        id: end
        sourceComponent: MatchEndDialog {
            winner: frame.match.view.winner
            onClosed: frame.takeKeyboard()
            onRematchRequested: frame.match.prepareRematch()
            onStatisticsRequested: Router.push(frame.statisticsRoute, frame.match.record)
            onHomeRequested: frame.match.goHome()
        }
    }
    UnfinishedMatchCheck {
        id: rematch
        page: frame.page
        returnTo: frame.page?.data ?? ""
        keepsMatch: true
        onClosed: frame.takeKeyboard()
        onPassed: frame.match.rematch()
    }
    PopupLoader {
        id: leaving
        sourceComponent: LeaveMatchDialog {
            onClosed: frame.takeKeyboard()
            onDiscardRequested: frame.match.discardAndLeave()
            onKeepRequested: frame.match.saveAndLeave()
        }
    }
}
