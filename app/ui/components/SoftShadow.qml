// A blurred shadow below a rounded box, as thin layers that add up. Place it before the box.
import QtQuick
import Tarnwick.Ui

Item {
    id: shadow

    required property Item box
    property color color
    property real radius
    property real blur: 12
    property real drop: 4

    anchors.fill: box

    Repeater {
        model: 6
        Rectangle {
            readonly property real spread: shadow.blur * (index / 6 - 0.4)

            anchors { fill: parent; margins: -spread; topMargin: shadow.drop - spread; bottomMargin: -shadow.drop - spread }
            radius: Math.max(0, shadow.radius + spread)
            color: Theme.faded(shadow.color, shadow.color.a / 6)
        }
    }
}
