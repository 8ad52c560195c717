// The darts of a visit as they are entered, and what they leave.
import QtQuick
import Tarnwick.Screens

Column {
    id: slot

    required property var view
    readonly property real rowHeight: Math.round(height * 0.22)

    Repeater {
        model: 3

        Item {
            readonly property string dart: slot.view.darts[index] ?? ""
            readonly property real textSize: Math.min(height * 0.5, width * 0.2)

            width: slot.width
            height: slot.rowHeight

            Label {
                anchors { left: parent.left; leftMargin: Sizes.responsiveValue(8, 12); verticalCenter: parent.verticalCenter }
                text: parent.dart
                color: DartColors.of(/^(D|Bull)/.test(text) ? 2 : text.startsWith("T") ? 3 : 1)
                font { pixelSize: parent.textSize; bold: true }
            }
            Label {
                anchors { right: parent.right; rightMargin: Sizes.responsiveValue(8, 12); verticalCenter: parent.verticalCenter }
                text: slot.view.dartPoints[index] ?? ""
                color: Theme.mutedText
                font.pixelSize: parent.textSize
            }
            Rectangle {
                anchors.bottom: parent.bottom
                width: parent.width
                height: 1
                color: Theme.faded(Theme.surfaceText, 0.2)
            }
        }
    }
    FittedFigure {
        x: 12
        width: slot.width - 24
        height: slot.height - 3 * slot.rowHeight
        text: slot.view.left
        weight: Font.Bold
        mostHeight: slot.height * 0.15
    }
}
