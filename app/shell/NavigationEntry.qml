// A row of the drawer; a line above it begins a new group.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Shell

ItemDelegate {
    id: entry

    property string iconName
    property bool newGroup: false
    readonly property real groupGap: newGroup ? 17 : 0

    radius: 15
    focusPolicy: Qt.StrongFocus
    horizontalPadding: 12
    topPadding: 12 + groupGap
    bottomPadding: 12
    topInset: 4 + groupGap
    bottomInset: 4

    contentItem: RowLayout {
        spacing: 14

        Rectangle {
            implicitWidth: 36
            implicitHeight: 36
            radius: 10
            color: Theme.faded(Theme.key, 0.1)
            Icon {
                anchors.centerIn: parent
                name: entry.iconName
                size: 18
                color: Theme.keyInk
            }
        }
        Label {
            Layout.fillWidth: true
            text: entry.text
            font { weight: Font.Medium; pixelSize: Sizes.largeText }
            elide: Text.ElideRight
        }
        Icon {
            name: entry.mirrored ? "chevron-left" : "chevron-right"
            size: 13
            color: Theme.mutedText
        }
    }

    Rectangle {
        visible: entry.newGroup
        x: 10
        y: 8
        width: parent.width - 20
        height: 1
        color: Theme.faded(Theme.surfaceText, 0.1)
    }
}
