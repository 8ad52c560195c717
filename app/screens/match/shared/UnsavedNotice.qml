// Stands in the page's header while the store refuses the match, until somebody has read it.
import QtQuick
import Tarnwick.Screens

Rectangle {
    id: notice

    required property bool isUnsaved
    readonly property color ink: Theme.dark ? "#E53935" : "#D32F2F"

    onIsUnsavedChanged: visible = isUnsaved

    visible: false
    // The way back and the settings are beside it.
    width: Math.min(implicitWidth, Sizes.width - Sizes.scaledForWidth(120))
    height: implicitHeight
    implicitWidth: icon.width + label.implicitWidth + close.width + 22
    implicitHeight: Math.round(Sizes.scaledForWidth(32))
    radius: height / 2
    color: Theme.surface
    border { width: 2; color: ink }
    Accessible.role: Accessible.AlertMessage
    Accessible.name: label.text

    Icon {
        id: icon
        anchors { left: parent.left; leftMargin: 10; verticalCenter: parent.verticalCenter }
        name: "circle-exclamation"
        size: Sizes.scaledForWidth(18)
        color: notice.ink
    }
    Label {
        id: label
        anchors { left: icon.right; leftMargin: 8; right: close.left; verticalCenter: parent.verticalCenter }
        height: parent.height - 6
        text: Texts.visitsNotSaved
        color: notice.ink
        font { pixelSize: Sizes.bodyText; weight: Font.Medium }
        fontSizeMode: Text.Fit
        minimumPixelSize: 8
        wrapMode: Text.Wrap
        verticalAlignment: Text.AlignVCenter
    }
    IconButton {
        id: close
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        focusPolicy: Qt.TabFocus
        side: notice.height
        iconName: "xmark"
        iconSize: Sizes.scaledForWidth(16)
        color: notice.ink
        tip: Texts.closeLabel
        onClicked: notice.visible = false
    }
}
