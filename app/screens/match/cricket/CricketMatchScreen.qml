// A Cricket match: everybody's points and marks beside the keys, or above them.
import QtQuick
import Tarnwick.Screens

MatchPage {
    id: screen

    match: CricketMatchModel {
        id: match
        page: screen.page
        onStarted: Toasts.showToast("info", Texts.gameStartedMessage)
        onLegWon: isSetWon => Toasts.showToast("info", isSetWon ? Texts.setFinished : Texts.legFinished)
    }
    gameType: "cricket"
    gameTypeName: Texts.gameTypeCricket
    setupRoute: "Cricket"
    statisticsRoute: "CricketMatchStats"

    game: Item {
        id: layout

        // Whole pixels; the page itself has a margin of 5.
        readonly property real across: 10
        readonly property real down: 8
        readonly property real room: height - 14
        readonly property bool wide: Sizes.isLandscape
        readonly property real padWidth: wide ? Math.round(width * 0.375) : width - across
        readonly property real padHeight: wide ? room : Math.round(room / 3)
        readonly property real columnWidth: wide ? width - padWidth - 2 * across : width - across
        readonly property real columnHeight: wide ? room : room - padHeight - down
        // Above the keys, there is room for all twelve numbers.
        readonly property real cardsHeight: Math.round(Math.max(Sizes.responsiveValue(96, 110), columnHeight * (wide ? 0.316 : 0.28)))

        MatchHeader {
            id: header
            anchors { left: parent.left; leftMargin: 5; top: parent.top; topMargin: 4 }
            width: layout.columnWidth
            height: layout.cardsHeight + gap + toolsHeight
            gap: layout.down
            match: screen.match
            statisticsRoute: screen.statisticsRoute
            card: ParticipantCard {
                participant: parent.participant
                markedAtTop: true
                statistics: [
                    { icon: "arrows-rotate", tip: Texts.roundsLabel },
                    { unit: "D", tip: Texts.doublesLabel },
                    { unit: "T", tip: Texts.treblesLabel }
                ]
                onTapped: match.viewParticipant(participant.uid)
            }
            rulesSheet: MatchRulesSheet {
                rules: [
                    { icon: "list-check", label: Texts.winTypeTitle, value: match.view.firstTo ? Texts.firstToLabel : Texts.bestOfLabel },
                    { icon: "medal", label: Texts.legsLabel, value: match.view.legs },
                    { icon: "trophy", label: Texts.setsLabel, value: match.view.sets },
                    { icon: "right-left", label: Texts.twoLegsDifferenceLabel, value: match.cricket.twoLegsDifference ? Texts.yes : Texts.noLabel }
                ]
            }
        }
        CricketMarksBoard {
            anchors { left: header.left; top: header.bottom; topMargin: layout.down }
            width: layout.columnWidth
            height: layout.columnHeight - header.height - layout.down
            match: screen.match
        }
        CricketInputPad {
            anchors { right: parent.right; rightMargin: 5; bottom: parent.bottom; bottomMargin: 10 }
            width: layout.padWidth
            height: layout.padHeight
            match: screen.match
            focus: true
        }
    }
}
