// Plain on purpose: it must show when everything else is broken.
import QtQuick

Rectangle {
    id: box

    required property string reason

    width: 560
    height: Math.max(260, content.height + 136)
    color: "#07110f"

    Column {
        id: content

        anchors { left: parent.left; right: parent.right; top: parent.top; margins: 32 }
        spacing: 16

        Text {
            text: "Tarnwick can't start"
            color: "white"
            font { pixelSize: 24; bold: true }
        }
        Text {
            width: parent.width
            text: box.reason
            color: "#b3ffffff"
            font.pixelSize: 16
            wrapMode: Text.Wrap
            maximumLineCount: 12
            elide: Text.ElideRight
        }
    }
    Rectangle {
        anchors { right: parent.right; bottom: parent.bottom; margins: 32 }
        width: 96
        height: 40
        radius: 20
        color: "#10b981"
        focus: true
        Keys.onReturnPressed: Qt.quit()
        Keys.onEscapePressed: Qt.quit()
        Keys.onSpacePressed: Qt.quit()

        Text {
            anchors.centerIn: parent
            text: "Close"
            color: "#07110f"
            font { pixelSize: 16; bold: true }
        }
        TapHandler { onTapped: Qt.quit() }
    }
}
