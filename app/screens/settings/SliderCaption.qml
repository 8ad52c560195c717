// What a slider sets, and the value that it has.
import QtQuick
import Tarnwick.Screens

Item {
    property alias text: caption.text
    property alias value: figure.text

    implicitHeight: caption.height

    Label {
        id: caption
        anchors { left: parent.left; right: figure.left }
        font.weight: Font.Medium
        color: Theme.mutedText
        elide: Text.ElideRight
    }
    Label {
        id: figure
        anchors.right: parent.right
        font.bold: true
    }
}
