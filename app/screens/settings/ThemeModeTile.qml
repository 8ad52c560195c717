// One of the theme modes, to be chosen by a press.
import QtQuick
import Tarnwick.Screens

AbstractButton {
    id: tile

    required property string mode
    property string iconName
    readonly property bool current: Settings.themeMode === mode
    readonly property color textColor: current ? Theme.keyText : Theme.surfaceText

    implicitHeight: Sizes.scaledForWidth(76)
    Accessible.role: Accessible.RadioButton
    Accessible.checked: current
    onClicked: Settings.themeMode = mode

    contentItem: Item {
        Column {
            anchors.centerIn: parent
            width: parent.width
            spacing: Sizes.scaledForWidth(8)

            Icon {
                width: parent.width
                name: tile.iconName
                size: Sizes.scaledForWidth(22)
                color: tile.textColor
            }
            Label {
                width: parent.width
                text: tile.text
                font.bold: tile.current
                color: tile.textColor
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
            }
        }
    }

    background: Item {
        SoftShadow { visible: tile.current; box: box; radius: box.radius; color: Theme.faded(Theme.key, 0.3) }
        Rectangle {
            id: box
            anchors.fill: parent
            radius: 16
            color: tile.current ? Theme.keyFill : Theme.faded(Theme.surfaceText, tile.hovered ? 0.08 : 0.03)
            border { width: 1; color: tile.current ? Theme.keyFill : Theme.faded(Theme.outline, 0.3) }
        }
        FocusRing { visible: tile.visualFocus; radius: box.radius + gap }
    }
}
