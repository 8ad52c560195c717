// A small picture of a pad: its numbers as plain keys, the others with their signs.
import QtQuick
import Tarnwick.Screens

PadGrid {
    id: preview

    required property string layout
    required property bool dartByDart
    readonly property var icons: ({ check: "check", undo: "arrow-rotate-left", remove: "delete-left", enter: "arrow-right" })

    keys: InputPadLayouts.keysOf(layout, dartByDart)
    keyFor: () => key
    focusPolicy: Qt.NoFocus
    columnGap: 5
    rowGap: 5
    topRowHeight: Math.round(height / (dartByDart ? 6 : 5)) - rowGap

    Component {
        id: key

        Rectangle {
            readonly property string name: parent.key
            readonly property string icon: preview.icons[name] ?? ""
            readonly property real side: Math.min(width, height) + 5

            radius: 3
            color: name === "enter" ? Theme.keyFill : isNaN(name) ? Theme.faded(Theme.key, 0.35) : Theme.faded(Theme.surfaceText, 0.16)

            Icon {
                visible: name
                anchors.centerIn: parent
                name: parent.icon
                size: parent.side * 0.45
                color: parent.name === "enter" ? Theme.keyText : Theme.surfaceText
            }
            Label {
                anchors.centerIn: parent
                text: /[DT]/.test(parent.name) ? parent.name : ""
                font { pixelSize: parent.side * 0.5; bold: true }
            }
        }
    }
}
