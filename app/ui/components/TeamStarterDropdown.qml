// Chooses who of a team throws next. A dot marks whoever opened the leg for it.
import QtQuick
import Tarnwick.Ui

AppDropdownField {
    id: dropdown

    property var players: [] // of { uid, name, startedFirst }
    property string currentPlayerId
    property font textFont: Qt.font({ family: Sizes.fontFamily, pixelSize: Sizes.bodyText })

    function playerOf(uid) {
        return players.find(player => player.uid === uid)
    }

    visible: players.length > 0
    items: players.map(player => player.uid)
    value: playerOf(currentPlayerId) ? currentPlayerId : items[0]
    itemLabel: uid => playerOf(uid)?.name ?? ""

    itemBuilder: Row {
        readonly property var player: dropdown.playerOf(parent.choice)

        spacing: 6

        Rectangle {
            objectName: "team-player-dropdown-starter-" + parent.player?.uid
            anchors.verticalCenter: parent.verticalCenter
            visible: parent.player?.startedFirst ?? false
            width: 12
            height: 12
            radius: 6
            color: Theme.key
            HoverHandler { id: hover }
            ToolTip.text: Texts.startedFirstLabel
            ToolTip.visible: hover.hovered
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, parent.width - (parent.player?.startedFirst ? 18 : 0))
            text: parent.player?.name ?? ""
            font: dropdown.textFont
            elide: Text.ElideRight
        }
    }
}
