// Names a column that a PagedList can be sorted by. A press sorts by it, the next one turns the order
// round.
import QtQuick
import Tarnwick.Ui

AbstractButton {
    id: header

    required property PagedList list
    property string column // empty for the first one that the list is sorted by
    property color color: Theme.mutedText
    readonly property bool current: list.sortColumn === column

    anchors.left: parent.left
    implicitWidth: implicitContentWidth + leftPadding + rightPadding
    height: parent.height
    horizontalPadding: 4
    onClicked: current ? list.descending = !list.descending : list.sortColumn = column

    contentItem: Row {
        spacing: 8

        Label {
            anchors.verticalCenter: parent.verticalCenter
            text: header.text
            color: header.color
            font { bold: true; pixelSize: Sizes.smallText }
        }
        Icon {
            anchors.verticalCenter: parent.verticalCenter
            visible: header.current
            name: header.list.descending ? "arrow-down" : "arrow-up"
            size: Sizes.smallText
            color: Theme.keyInk
        }
    }
    background: Item {
        FocusRing {
            anchors { leftMargin: -2; rightMargin: -2 } // beside the text
            visible: header.visualFocus
            gap: -4
            radius: 8
        }
    }
}
