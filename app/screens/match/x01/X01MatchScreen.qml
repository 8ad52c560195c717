// An X01 match: who has how much left and how to finish it beside the keys, or above them.
import QtQuick
import Tarnwick.Screens

MatchPage {
    id: screen

    match: X01MatchModel { id: match; page: screen.page }
    gameType: "x01"
    gameTypeName: Texts.x01Label
    setupRoute: "X01"
    statisticsRoute: "MatchStats"

    game: X01Keyboard {
        id: layout

        // Whole pixels; the page itself has a margin of 5.
        readonly property real across: 10
        readonly property real down: 8
        readonly property real room: height - 14
        readonly property bool wide: Sizes.isLandscape
        readonly property real padWidth: wide ? Math.round(Math.min(Sizes.width * 0.4, Sizes.scaledForWidth(560))) - across
                                              : width - across
        readonly property real padHeight: wide ? room : Math.round(Math.min(Sizes.height * 0.34, Sizes.scaledForWidth(520))) - 14
        readonly property real columnWidth: wide ? width - padWidth - 2 * across : width - across
        readonly property real columnHeight: wide ? room : room - padHeight - 14
        // Beside the keys, the cards end with the first row of digits.
        readonly property real actionRow: Sizes.responsiveValue(44, 56, 1.15)
        readonly property real cardsHeight: Math.round(wide ? actionRow + (room - actionRow - 3 * down) / 4
                                                            : columnHeight * 0.355)

        input: match.input
        Keys.forwardTo: activeFocus ? [pad] : [] // which knows the arrow keys

        MatchHeader {
            id: header
            anchors { left: parent.left; leftMargin: 5; top: parent.top; topMargin: 4 }
            width: layout.columnWidth
            height: layout.cardsHeight + gap + toolsHeight
            gap: layout.down
            match: screen.match
            statisticsRoute: screen.statisticsRoute
            logIcon: "file-export"
            card: ParticipantCard {
                participant: parent.participant
                statistics: [
                    { icon: "chart-line", tip: Texts.roundScoreAverageLabel },
                    { icon: "location-arrow", tip: Texts.dartsPerLegLabel },
                    { icon: "bullseye", unit: "%", tip: Texts.checkoutSuccessRateLabel }
                ]
                onTapped: match.viewParticipant(participant.uid)
            }
            rulesSheet: MatchRulesSheet {
                rules: [
                    { icon: "flag", label: Texts.pointsLabel, value: match.rules.points },
                    { icon: "list-check", label: Texts.winTypeTitle, value: match.view.firstTo ? Texts.firstToLabel : Texts.bestOfLabel },
                    { icon: "medal", label: Texts.legsLabel, value: match.view.legs },
                    { icon: "trophy", label: Texts.setsLabel, value: match.view.sets },
                    { icon: "right-to-bracket", label: Texts.doubleInLabel, value: match.rules.doubleIn ? Texts.yes : Texts.noLabel },
                    { icon: "right-from-bracket", label: Texts.outModeLabel, value: match.rules.masterOut ? Texts.masterLabel : match.rules.doubleOut ? Texts.outModeDouble : Texts.straightLabel },
                    { icon: "calculator", label: Texts.scorePad, value: match.rules.dartByDart ? Texts.dartsLabel : Texts.numbersLabel },
                    { icon: "right-left", label: Texts.twoLegsDifferenceLabel, value: match.rules.twoLegsDifference ? Texts.yes : Texts.noLabel }
                ]
            }
        }
        X01VisitPanel {
            anchors { left: header.left; top: header.bottom; topMargin: layout.down }
            width: layout.columnWidth
            height: layout.columnHeight - header.height - layout.down
            input: match.input
        }
        X01InputPad {
            id: pad
            anchors { right: parent.right; rightMargin: 5; bottom: parent.bottom; bottomMargin: 10 }
            width: layout.padWidth
            height: layout.padHeight
            input: match.input
            Tour.control: "desktopKeyboard"
        }
        X01DartsQuestions { input: match.input }
    }
}
