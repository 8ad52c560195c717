// A visit: the target at which it began, and for each dart whether it hit.
import QtQuick
import Tarnwick.Screens

Item {
    id: cell

    required property var visit
    readonly property real lineHeight: Math.round(Sizes.scaledForWidth(39)) - 1
    readonly property bool narrow: width < Sizes.scaledForWidth(165)
    readonly property real pitch: Math.round(Math.min(Sizes.scaledForWidth(66), (width - (narrow ? 0 : target.width)) / 3))

    implicitHeight: narrow ? 2 * lineHeight - 8 : lineHeight

    Label {
        id: target
        anchors.left: parent.left
        width: Math.round(Sizes.scaledForWidth(cell.width > Sizes.scaledForWidth(380) ? 175 : 70))
        height: cell.lineHeight
        verticalAlignment: Text.AlignVCenter
        text: cell.visit.score
        font { pixelSize: Math.round(Sizes.scaledForWidth(24)); bold: true }
    }
    Row {
        anchors { left: cell.narrow ? parent.left : target.right; bottom: parent.bottom }

        Repeater {
            model: cell.visit.darts
            Icon {
                width: cell.pitch
                height: cell.narrow ? cell.lineHeight - 8 : cell.lineHeight
                name: modelData.isMiss ? "circle-xmark" : "circle-check"
                size: 28
                color: modelData.isMiss ? TargetColors.missed : TargetColors.hit
            }
        }
    }
}
