// One setting of a match: what it is called, and beside that the control that changes it, or below where
// there is no room.
import QtQuick
import Tarnwick.Screens

Item {
    id: row

    property string label
    property real labelWidth: Math.round(Sizes.scaledForWidth(124))
    default property alias control: holder.data
    readonly property real lineHeight: Math.round(Sizes.scaledForWidth(41))
    readonly property bool narrow: width < labelWidth + Sizes.scaledForWidth(130)

    implicitHeight: grid.height

    Grid {
        id: grid

        columns: row.narrow ? 1 : 2
        columnSpacing: 8
        rowSpacing: 4

        Label {
            width: row.narrow ? row.width : row.labelWidth - grid.columnSpacing
            height: row.narrow ? implicitHeight : row.lineHeight
            text: row.label
            color: Theme.mutedText
            font.weight: Font.Medium
            verticalAlignment: Text.AlignVCenter
            wrapMode: Text.Wrap
        }
        Item {
            id: holder
            width: row.narrow ? row.width : row.width - row.labelWidth
            height: childrenRect.height
        }
    }
}
