// A dialog's title, with the close key on the dialog's corner.
import QtQuick
import Tarnwick.Ui

Item {
    id: bar

    property alias title: label.text
    property real titleSize: Sizes.largeText * 1.15
    signal closed

    implicitWidth: label.implicitWidth + 2 * label.anchors.margins
    implicitHeight: label.implicitHeight + 2 * Sizes.scaledForWidth(14)

    Label {
        id: label
        anchors { left: parent.left; right: parent.right; margins: Sizes.scaledForWidth(44); verticalCenter: parent.verticalCenter }
        font { pixelSize: bar.titleSize; bold: true }
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }

    IconButton {
        anchors { top: parent.top; right: parent.right; margins: 4 }
        visible: enabled
        side: Sizes.scaledForWidth(36)
        iconName: "xmark"
        color: Theme.mutedText
        tip: Texts.closeLabel
        onClicked: bar.closed()
    }
}
