// A visit: what it scored, what was left, and its darts, below them where there is little room.
import QtQuick
import Tarnwick.Screens

Item {
    id: cell

    required property var visit
    readonly property bool narrow: width < Sizes.scaledForWidth(262)
    readonly property bool wide: width > Sizes.scaledForWidth(380)
    readonly property real lineHeight: Math.round(Sizes.scaledForWidth(37)) - 1
    readonly property real rest: Math.round(Sizes.scaledForWidth(17))

    implicitHeight: lineHeight + (narrow && visit.darts.length ? 24 : 0)

    component Rest: Label {
        height: cell.lineHeight
        verticalAlignment: Text.AlignVCenter
        font.pixelSize: cell.rest
        color: Theme.mutedText
    }

    Label {
        id: score
        anchors.left: parent.left
        width: Math.round(Sizes.scaledForWidth(cell.wide ? 60 : 52))
        height: cell.lineHeight
        text: cell.visit.score
        color: cell.visit.isBust ? (Theme.dark ? "#FF8A65" : "#C43E00") : Theme.surfaceText
        font { pixelSize: Math.round(Sizes.scaledForWidth(cell.visit.isBust ? 19.5 : 24)); bold: true }
        horizontalAlignment: Text.AlignRight
        verticalAlignment: Text.AlignVCenter
    }
    Rest {
        id: left
        anchors { left: score.right; leftMargin: 6 }
        width: Math.round(Sizes.scaledForWidth(cell.wide ? 80 : 52))
        text: "(" + cell.visit.left + ")"
        horizontalAlignment: Text.AlignRight
    }
    Row {
        id: darts
        anchors { left: left.right; leftMargin: cell.wide ? 30 : 18 }
        visible: !cell.narrow

        Repeater {
            model: cell.narrow ? 0 : cell.visit.darts
            Rest {
                width: Math.round(Sizes.scaledForWidth(cell.wide ? 67 : 46))
                text: modelData.label
            }
        }
    }
    Rest {
        anchors { left: parent.left; bottom: parent.bottom; bottomMargin: 5 }
        visible: cell.narrow
        width: score.width + 6 + left.width
        height: 22
        text: cell.visit.darts.map(dart => dart.label).join(" ")
        horizontalAlignment: Text.AlignRight
        font.pixelSize: Math.min(cell.rest, Sizes.largeText - 2)
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 12
    }

    IconButton {
        id: history
        visible: cell.visit.history.length
        anchors { right: parent.right; rightMargin: -8 }
        y: (cell.lineHeight - height) / 2
        side: 34
        iconName: "clock-rotate-left"
        iconSize: 20
        color: Theme.dark ? "#CE93D8" : "#7B1FA2"
        tip: Texts.scoreEditHistory
        onClicked: values.open()
    }
    Popup {
        id: values
        parent: history
        x: history.width - width
        y: history.height
        margins: 8

        Column {
            spacing: 4
            Repeater {
                model: cell.visit.history
                Label {
                    text: modelData
                    font.pixelSize: Sizes.largeText
                }
            }
        }
    }
}
