// Covers a page with its header while its user has to wait, and says for what. Only the way back
// stays.
import QtQuick
import Tarnwick.Ui

Dimmer {
    id: overlay

    property string text

    anchors.fill: parent
    // Escape leads back. Without an answer here, Tab would go on to the keys below.
    Keys.onPressed: event => event.accepted = event.key !== Qt.Key_Escape
    Component.onCompleted: {
        let frame = parent
        while (frame && !frame.cover)
            frame = frame.parent
        if (frame) {
            parent = frame.cover
            focus = true
        }
    }

    MouseArea {
        anchors.fill: parent
        acceptedButtons: Qt.AllButtons
        hoverEnabled: true
        onWheel: {} // ends here
    }
    // A MouseArea alone would let the press of a finger through to the keys below.
    MultiPointTouchArea {
        anchors.fill: parent
        mouseEnabled: false
    }

    PopupBox {
        anchors.centerIn: parent
        width: Math.min(parent.width - 80, message.implicitWidth + 64)
        height: column.height + 48
        radius: 20

        Column {
            id: column
            anchors.centerIn: parent
            width: parent.width - 64
            spacing: 24

            BusyIndicator {
                anchors.horizontalCenter: parent.horizontalCenter
            }
            Label {
                id: message
                width: parent.width
                text: overlay.text
                font { bold: true; pixelSize: Sizes.largeText }
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
        }
    }
}
