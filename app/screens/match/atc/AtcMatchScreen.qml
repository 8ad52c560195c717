// An Around-the-Clock match: the way round the targets beside the players and the keys, or between.
import QtQuick
import Tarnwick.Screens

MatchPage {
    id: screen

    match: AtcMatchModel {
        id: match
        page: screen.page
        onSetWon: Toasts.showToast("info", Texts.setFinished)
    }
    gameType: "aroundTheClock"
    gameTypeName: Texts.gameTypeAroundTheClock
    setupRoute: "AroundTheClock"
    statisticsRoute: "AtcMatchStats"

    game: Item {
        id: layout

        // As on the other match pages; the page itself has a margin of 5.
        readonly property real across: 10
        readonly property real down: 8
        readonly property bool wide: Sizes.isLandscape
        readonly property real columnWidth: wide ? Math.floor((width - 2 * across) / 2) : width - across
        readonly property real cardsHeight: Math.round(Sizes.responsiveValue(180, 250, 1.22))

        MatchHeader {
            id: header
            anchors { left: parent.left; leftMargin: 5; top: parent.top; topMargin: 4 }
            width: layout.columnWidth
            height: layout.wide ? actions.y - layout.down - y : layout.cardsHeight + gap + toolsHeight
            gap: layout.down
            match: screen.match
            statisticsRoute: screen.statisticsRoute
            card: ParticipantCard {
                participant: parent.participant
                widestFigure: "D20"
                markedAtTop: true
                statistics: [
                    { icon: "bullseye", tip: Texts.hitsLabel },
                    { icon: "crosshairs", tip: Texts.dartsLabel },
                    { icon: "chart-line", tip: Texts.hitRateLabel }
                ]
                onTapped: match.viewParticipant(participant.uid)
            }
            rulesSheet: MatchRulesSheet {
                rules: [
                    { icon: "list-check", label: Texts.winTypeTitle, value: match.view.firstTo ? Texts.firstToLabel : Texts.bestOfLabel },
                    { icon: "bullseye", label: Texts.targetModeLabel, value: Texts[match.round.targetMode + "Label"] },
                    { icon: "medal", label: Texts.legsLabel, value: match.view.legs },
                    { icon: "trophy", label: Texts.setsLabel, value: match.view.sets }
                ]
            }
        }
        Loader {
            anchors { right: parent.right; rightMargin: 5 }
            y: layout.wide ? header.y : header.y + header.height + layout.down
            width: layout.columnWidth
            height: (layout.wide ? layout.height - 10 : actions.y - layout.down) - y
            sourceComponent: actions.showsBoard ? board : grid
        }
        AtcActionBar {
            id: actions
            anchors { left: header.left; bottom: parent.bottom; bottomMargin: 10 }
            width: layout.columnWidth
            match: screen.match
        }

        Component {
            id: grid
            AtcTargetGrid { round: match.round }
        }
        Component {
            id: board
            Dartboard {
                targets: match.round.targets
                mode: match.round.targetMode
                targetColor: match.round.color
                hitColor: TargetColors.hit
                missedColor: TargetColors.missed
                numberColor: Theme.surfaceText
                wireColor: Theme.surfaceText
                surface: Theme.surface
            }
        }
    }
}
