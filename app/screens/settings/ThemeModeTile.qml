// One of the theme modes, to be chosen by a press.
import QtQuick
import Tarnwick.Screens

ChoiceButton {
    id: tile

    required property var modelData // { mode, icon, label }
    readonly property color textColor: checked ? Theme.keyText : Theme.surfaceText

    implicitHeight: Sizes.scaledForWidth(76)
    text: modelData.label
    checked: Settings.themeMode === modelData.mode
    onClicked: Settings.themeMode = modelData.mode

    contentItem: Item {
        Column {
            anchors.centerIn: parent
            width: parent.width
            spacing: Sizes.scaledForWidth(8)

            Icon {
                width: parent.width
                name: tile.modelData.icon
                size: Sizes.scaledForWidth(22)
                color: tile.textColor
            }
            Label {
                width: parent.width
                text: tile.text
                font.bold: tile.checked
                color: tile.textColor
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
            }
        }
    }

    background: Item {
        SoftShadow { visible: tile.checked; box: box; radius: box.radius; color: Theme.faded(Theme.key, 0.3) }
        Rectangle {
            id: box
            anchors.fill: parent
            radius: 16
            color: tile.checked ? Theme.keyFill : Theme.faded(Theme.surfaceText, tile.hovered ? 0.08 : 0.03)
            border { width: 1; color: tile.checked ? Theme.keyFill : Theme.faded(Theme.outline, 0.3) }
        }
        FocusRing { visible: tile.visualFocus; radius: box.radius + gap }
    }
}
