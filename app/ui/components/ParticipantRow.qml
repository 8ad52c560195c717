// One participant in a list: avatar, name, and what can be done with it. The list around it lets
// the whole row be dragged.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Ui

Item {
    id: row

    property string name
    property color color
    property bool isTeam: false
    property bool editable: false
    property bool deletable: false
    signal editRequested
    signal deleteRequested

    implicitWidth: Sizes.scaledForWidth(320)
    implicitHeight: Sizes.scaledForWidth(64)

    component Disc: IconButton {
        side: Sizes.scaledForWidth(44)
        iconSize: Sizes.scaledForWidth(17)
        fill: Theme.faded(color, 0.1)
    }

    Rectangle {
        x: Sizes.scaledForWidth(8)
        y: Sizes.scaledForWidth(4)
        width: parent.width - 2 * x
        height: parent.height - 2 * y
        radius: 12
        color: Theme.surface2
        border { width: 1; color: Theme.faded(Theme.surfaceText, 0.12) }

        RowLayout {
            anchors { fill: parent; leftMargin: Sizes.scaledForWidth(8); rightMargin: Sizes.scaledForWidth(8) }
            spacing: Sizes.scaledForWidth(8)

            Rectangle {
                implicitWidth: Sizes.scaledForWidth(44)
                implicitHeight: implicitWidth
                radius: width / 2
                color: Theme.faded(row.color, 0.12)
                Icon {
                    anchors.centerIn: parent
                    name: row.isTeam ? "users" : "user"
                    size: Sizes.scaledForWidth(19)
                    color: row.color
                }
            }
            Label {
                Layout.fillWidth: true
                text: row.name
                font { weight: Font.DemiBold; pixelSize: Sizes.largeText }
                elide: Text.ElideRight
            }
            Disc {
                visible: row.editable
                iconName: "pen"
                color: "#AB47BC"
                tip: Texts.editLabel
                onClicked: row.editRequested()
            }
            Disc {
                visible: row.deletable
                iconName: "trash"
                color: "#F44336"
                tip: Texts.confirmRemovalTitle
                onClicked: row.deleteRequested()
            }
        }
    }
}
