// Who plays here: the saved players and teams.
import QtQuick
import Tarnwick.Screens

Item {
    property Page page

    ParticipantsView {
        anchors { fill: parent; leftMargin: Sizes.isLandscape ? Sizes.setupHorizontalPadding : 5; rightMargin: anchors.leftMargin }
    }
}
