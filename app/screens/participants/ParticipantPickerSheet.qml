// Picks who takes part in a match, and closes when that is settled. Closed in any other way it leaves
// who plays as it was.
import QtQuick
import Tarnwick.Screens

BottomSheet {
    id: sheet

    property alias playerUids: view.playerUids
    property alias teamUids: view.teamUids
    property alias botLevel: view.botLevel
    property alias botFacts: view.botFacts
    property alias tab: view.tab
    readonly property alias savedPeople: view.savedPeople
    signal picked(var uids, var people, int botLevel)

    maximumWidth: 1040
    height: parent ? Math.round(parent.height * 0.83) : 0
    bottomPadding: 0

    ParticipantsView {
        id: view
        anchors.fill: parent
        picking: true
        onPicked: (uids, people, botLevel) => {
            sheet.picked(uids, people, botLevel)
            sheet.close()
        }
    }
}
