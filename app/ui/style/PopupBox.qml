// The raised, rounded box behind dialogs, menus and cards that float.
import QtQuick
import Tarnwick.Ui

Item {
    property alias radius: box.radius
    property alias color: box.color

    SoftShadow { box: box; radius: box.radius; color: "#66000000"; blur: 20; drop: 6 }
    Rectangle {
        id: box
        anchors.fill: parent
        radius: 12
        color: Theme.dark ? Theme.surface3 : Theme.surface
        border { width: 1; color: Theme.faded(Theme.surfaceText, 0.1) }
    }
}
