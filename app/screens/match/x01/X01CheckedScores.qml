// The scores that a visit typed as several totals is made of, and what they leave.
import QtQuick
import Tarnwick.Screens

Item {
    id: slot

    required property var view
    readonly property bool isChecking: view.checkedScores.length > 0

    component Line: Label {
        anchors.horizontalCenter: parent.horizontalCenter
        font.pixelSize: Sizes.scaledForWidth(27)
    }

    Column {
        visible: !slot.isChecking
        anchors.centerIn: parent
        spacing: 4

        Repeater {
            model: ["No", "check"]
            Line { text: modelData; color: Theme.mutedText; font { pixelSize: Sizes.largeText; weight: Font.DemiBold } }
        }
    }

    Rectangle {
        visible: slot.isChecking
        anchors { fill: parent; margins: 6 }
        radius: 8
        color: Theme.faded(Theme.key, (Theme.dark ? 110 : 75) / 255)

        Column {
            anchors.centerIn: parent
            scale: Math.min(1, (parent.height - 12) / height, (parent.width - 12) / width)
            spacing: 4

            Repeater {
                model: slot.view.checkedScores
                Line { text: modelData }
            }
            Line { topPadding: 8; text: slot.view.checkedSum; font.bold: true }
            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                name: "arrow-down"
                size: Sizes.responsiveValue(22, 28)
            }
            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.max(left.width + 2 * Sizes.responsiveValue(10, 12), height * 1.5)
                height: left.height + 2 * Sizes.responsiveValue(4, 6)
                radius: 6
                color: "transparent"
                border { width: 1; color: Theme.faded(Theme.surfaceText, 0.6) }
                Line { id: left; anchors.verticalCenter: parent.verticalCenter; text: slot.view.left; font.bold: true }
            }
        }
    }
}
