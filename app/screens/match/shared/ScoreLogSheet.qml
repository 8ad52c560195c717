// What everybody threw in each leg. Opened during a match, it follows the visits.
import QtQuick
import Tarnwick.Screens

BottomSheet {
    id: sheet

    property alias record: log.record // of the match
    property bool isSaved: false

    readonly property bool isCricket: log.gameType === "cricket"
    readonly property bool isAroundTheClock: log.gameType === "aroundTheClock"
    readonly property real columnWidth: Math.round(Sizes.scaledForWidth(isCricket ? 370 : isAroundTheClock ? 250 : 295))
    // The title stands beside the sets, and the participants beside the legs.
    readonly property real titleMiddle: -headerHeight + (headerHeight - Math.round(Sizes.scaledForWidth(16))) / 2

    // Of all participants beside all sets and legs, and the keys that export the log and close it.
    readonly property real headWidth: people.implicitWidth + 16 + period.implicitWidth + 4 + 2 * exportKey.width

    title: Texts.scoreLogTitle
    closable: true
    padding: Math.round(Sizes.scaledForWidth(20))
    bottomPadding: 0
    maximumWidth: 2 * padding + Math.max(Sizes.scaledForWidth(502), 100 + log.mostColumns * columnWidth, headWidth)
    height: Math.min((parent?.height ?? 0) * 0.75, Sizes.scaledForWidth(680))

    ScoreLogModel { id: log }

    FocusScope {
        anchors.fill: parent
        focus: true
        Keys.onUpPressed: table.scrollBy(-1)
        Keys.onDownPressed: table.scrollBy(1)

        SetLegPeriodSelector {
            id: period
            anchors { right: exportKey.left; rightMargin: 4 }
            y: Math.round(sheet.titleMiddle - inset - side / 2)
            width: Math.min(implicitWidth, sheet.availableWidth * 0.7 - exportKey.width)
            sets: log.sets
            legs: log.legs
            onSetChosen: set => log.showSet(set)
            onLegChosen: leg => log.showLeg(leg)
        }
        ExportMenuKey {
            id: exportKey
            anchors { right: parent.right; rightMargin: width }
            y: Math.round(sheet.titleMiddle - height / 2)
            onChosen: format => Exports.write(log.document(Texts.language), format)
        }
        ParticipantChipRow {
            id: people

            readonly property bool fits: sheet.headWidth <= sheet.availableWidth + 1

            anchors.left: parent.left
            y: period.y + (fits ? period.inset + period.side + 8 : period.height + 10)
            width: Math.min(implicitWidth, parent.width)
            visible: log.participants.length > 1 || (sheet.isSaved && sheet.isCricket)
            participants: log.participants
            onChosen: uid => log.showParticipant(uid)
        }
        ScoreLogTable {
            id: table
            anchors { fill: parent; topMargin: (people.visible && !people.fits ? people.y + people.height : period.y + period.height) + 14 }
            log: log
            corner: sheet.isCricket ? "" : sheet.isAroundTheClock ? "#" : Texts.averageLabel
            leastColumn: sheet.isCricket ? 190 : 150
            cell: sheet.isCricket ? cricketCell : sheet.isAroundTheClock ? clockCell : x01Cell
        }
    }
    Component { id: x01Cell; X01LogCell { visit: parent.visit } }
    Component { id: cricketCell; CricketLogCell { visit: parent.visit } }
    Component { id: clockCell; AtcLogCell { visit: parent.visit } }
}
