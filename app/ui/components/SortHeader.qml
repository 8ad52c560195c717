// Names the column that a PagedList is sorted by; a press turns the order round.
import QtQuick
import Tarnwick.Ui

AbstractButton {
    id: header

    required property PagedList list

    anchors.left: parent.left
    height: parent.height
    horizontalPadding: 4
    onClicked: list.descending = !list.descending

    contentItem: Row {
        spacing: 8

        Label {
            anchors.verticalCenter: parent.verticalCenter
            text: header.text
            color: Theme.mutedText
            font { bold: true; pixelSize: Sizes.smallText }
        }
        Icon {
            anchors.verticalCenter: parent.verticalCenter
            name: header.list.descending ? "arrow-down" : "arrow-up"
            size: Sizes.smallText
            color: Theme.keyInk
        }
    }
    background: Item { FocusRing { visible: header.visualFocus; gap: -4; radius: 8 } }
}
