// Shows where the keyboard is. A child of the control that it frames.
import QtQuick
import Tarnwick.Ui

Rectangle {
    property real gap: 3

    anchors { fill: parent; margins: -gap }
    visible: parent.visualFocus ?? parent.activeFocus
    color: "transparent"
    border { width: 2; color: Theme.surfaceText }
    radius: 12 + gap
}
