// Covers a match page while a computer opponent throws, so that nobody scores for it.
import QtQuick
import Tarnwick.Ui

Dimmer {
    property string name

    anchors.fill: parent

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
                text: Texts.fill(Texts.participantIsScoringMessage, { name: name })
                font { bold: true; pixelSize: Sizes.largeText }
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
        }
    }
}
