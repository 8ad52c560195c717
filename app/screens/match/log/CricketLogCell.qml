// A visit: its darts, of which those that closed a number are framed, and what it brought.
import QtQuick
import Tarnwick.Screens

Item {
    id: cell

    required property var visit
    readonly property real lineHeight: Math.round(Sizes.scaledForWidth(37)) - 1
    readonly property bool narrow: width < Sizes.scaledForWidth(330)
    readonly property color points: Theme.dark ? "#5CBF60" : "#2E7D32"

    implicitHeight: narrow ? 6 + darts.height + (visit.score ? lineHeight - 6 : 6) : lineHeight

    Grid {
        id: darts

        readonly property real pitch: cell.narrow ? Math.max(92, Math.floor((cell.width + 8) / 3)) : Math.round(Sizes.scaledForWidth(90))

        anchors { left: parent.left; leftMargin: -8 }
        y: cell.narrow ? 3 : 0
        columns: cell.narrow ? Math.max(1, Math.min(3, Math.floor((cell.width + 8) / pitch))) : 3

        Repeater {
            model: 3

            Item {
                id: dart

                readonly property var thrown: cell.visit.darts[index]

                width: darts.pitch
                height: cell.narrow ? 32 : cell.lineHeight

                Rectangle {
                    id: label
                    anchors { left: parent.left; verticalCenter: parent.verticalCenter }
                    width: text.width + 16
                    height: 30
                    radius: 6
                    color: dart.thrown?.hasClosed ? Theme.faded(Theme.key, 0.14) : "transparent"
                    border { width: dart.thrown?.hasClosed ? 1 : 0; color: Theme.faded(Theme.key, 0.8) }
                    Accessible.role: Accessible.StaticText
                    Accessible.name: text.text + (dart.thrown?.hasClosed ? ", " + Texts.closedLabel : "")
                    ToolTip.text: Texts.closedLabel
                    ToolTip.visible: hover.hovered && dart.thrown?.hasClosed === true

                    HoverHandler { id: hover }
                    Label {
                        id: text
                        anchors.centerIn: parent
                        text: dart.thrown?.label ?? "-"
                        color: !dart.thrown || dart.thrown.isMiss ? Theme.mutedText : DartColors.of(dart.thrown.multiplier)
                        font { pixelSize: Math.round(Sizes.scaledForWidth(19)); bold: dart.thrown?.isMiss === false }
                    }
                }
                Label {
                    id: own
                    anchors { left: label.right; leftMargin: dart.thrown?.hasClosed ? 5 : -1; verticalCenter: parent.verticalCenter }
                    visible: dart.thrown?.points > 0
                    text: "(" + (dart.thrown?.points ?? 0) + ")"
                    color: cell.points
                    font { pixelSize: Math.round(Sizes.scaledForWidth(14)); weight: Font.Medium }
                }
            }
        }
    }
    Label {
        id: sum
        width: parent.width
        y: cell.narrow ? darts.y + darts.height - 4 : 0
        height: cell.lineHeight
        horizontalAlignment: cell.narrow ? Text.AlignLeft : Text.AlignRight
        verticalAlignment: Text.AlignVCenter
        text: cell.visit.score
        color: cell.points
        font { pixelSize: Math.round(Sizes.scaledForWidth(17)); bold: true }
    }
}
