// One of a few things to choose in a sheet: an icon in a colour of its own, and what it means.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Ui

AbstractButton {
    id: tile

    property string iconName
    property color color
    property string details
    property bool chosen: false

    width: parent?.width ?? 0
    implicitHeight: Math.round(Sizes.scaledForWidth(50))
    horizontalPadding: 12
    focus: chosen

    contentItem: RowLayout {
        spacing: 14

        Rectangle {
            implicitWidth: Math.round(Sizes.scaledForWidth(34))
            implicitHeight: implicitWidth
            radius: 10
            color: Theme.faded(tile.color, 0.15)

            Icon {
                anchors.centerIn: parent
                name: tile.iconName
                color: Theme.dark ? Qt.lighter(tile.color, 1.2) : Qt.darker(tile.color, 1.3)
            }
        }
        Column {
            Layout.fillWidth: true

            Label {
                width: parent.width
                text: tile.text
                font { weight: tile.chosen ? Font.Bold : Font.Medium; pixelSize: Sizes.largeText }
                elide: Text.ElideRight
            }
            Label {
                width: parent.width
                visible: text
                text: tile.details
                color: Theme.mutedText
                font.pixelSize: Sizes.smallText
                elide: Text.ElideRight
            }
        }
        Icon {
            visible: tile.chosen
            name: "check"
            color: Theme.keyInk
        }
    }
    background: SurfaceBox { control: tile; chosen: tile.chosen }
}
