// A short notice in the colour of its kind.
import QtQuick
import Tarnwick.Ui

Rectangle {
    readonly property var look: ({
        info: { color: Theme.dark ? "#42A5F5" : "#1976D2", icon: "circle-info" },
        success: { color: Theme.dark ? "#43A047" : "#2E7D32", icon: "circle-check" },
        warning: { color: Theme.dark ? "#FB8C00" : "#B16300", icon: "triangle-exclamation" },
        error: { color: Theme.dark ? "#E53935" : "#D32F2F", icon: "circle-exclamation" }
    })[Toasts.kind]

    implicitWidth: row.implicitWidth + 28
    implicitHeight: row.height + 20
    radius: 12
    color: Theme.surface
    border { width: 2; color: look.color }
    Accessible.role: Accessible.AlertMessage
    Accessible.name: Toasts.text

    Row {
        id: row
        x: 14
        y: 10
        spacing: 10

        Icon {
            anchors.verticalCenter: parent.verticalCenter
            name: look.icon
            size: 25
            color: look.color
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, Sizes.width - 160)
            text: Toasts.text
            color: look.color
            font.weight: Font.Medium
            wrapMode: Text.Wrap
        }
        IconButton {
            anchors.verticalCenter: parent.verticalCenter
            focusPolicy: Qt.TabFocus
            side: 32
            iconName: "xmark"
            iconSize: 18
            color: look.color
            tip: Texts.closeLabel
            onClicked: Toasts.close()
        }
    }
}
