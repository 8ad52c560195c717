// A leg of one participant: a column for each member of a team, whose names stay while the rounds
// scroll. What is too wide scrolls sideways.
import QtQuick
import Tarnwick.Screens

Flickable {
    id: table

    required property ScoreLogModel log
    required property Component cell // reads `visit`, gets its width and says its height
    property string corner           // heads the rounds
    property real leastColumn: 150

    readonly property real leadWidth: Math.round(Math.max(Sizes.scaledForWidth(log.columns.length > 3 ? 40 : 85), smallestCorner.advanceWidth + 20))
    readonly property real columnWidth: Math.max(leastColumn, (width - leadWidth) / Math.max(1, log.columns.length))
    readonly property real rowHeight: Math.round(Sizes.scaledForWidth(37))
    readonly property color line: Theme.faded(Theme.surfaceText, 0.14)

    // For the arrow keys.
    function scrollBy(lines) {
        const end = Math.max(0, rounds.contentHeight - rounds.height)
        rounds.contentY = rounds.originY + Math.max(0, Math.min(end, rounds.contentY - rounds.originY + lines * rowHeight))
    }

    // Between two columns there is a line, with air on both sides.
    function gapAfter(column) {
        return column < log.columns.length - 1 ? 32 : 16
    }

    contentWidth: leadWidth + columnWidth * log.columns.length
    contentHeight: height
    interactive: contentWidth > width + 0.5
    boundsBehavior: Flickable.StopAtBounds
    clip: true

    TextMetrics { id: smallestCorner; font { family: Sizes.fontFamily; pixelSize: Sizes.smallText; weight: Font.Medium } text: table.corner }

    component Lead: Label {
        x: LayoutMirroring.enabled ? parent.width - width - 14 : 14
        width: table.leadWidth - 20
        height: parent.height
        verticalAlignment: Text.AlignVCenter
        color: Theme.mutedText
        font { pixelSize: Math.round(Sizes.scaledForWidth(15)); weight: Font.Medium }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Sizes.smallText
    }

    Item {
        width: table.contentWidth
        height: table.height

        Rectangle {
            id: head
            width: parent.width
            height: Math.round(Sizes.scaledForWidth(41))
            radius: 12
            color: Theme.faded(Theme.surfaceText, 0.07)

            Lead { text: table.corner }
            Row {
                anchors { left: parent.left; leftMargin: table.leadWidth }

                Repeater {
                    model: table.log.columns

                    Item {
                        width: table.columnWidth
                        height: head.height

                        Rectangle {
                            id: dot
                            anchors { left: parent.left; verticalCenter: parent.verticalCenter }
                            visible: modelData.hasBegun
                            width: visible ? 12 : 0
                            height: 12
                            radius: 6
                            color: Theme.keyInk
                            Accessible.role: Accessible.Indicator
                            Accessible.name: Texts.startedFirstLabel
                            ToolTip.text: Texts.startedFirstLabel
                            ToolTip.visible: hover.hovered

                            HoverHandler { id: hover }
                        }
                        Label {
                            anchors { left: dot.right; leftMargin: dot.visible ? 7 : 0; right: average.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
                            text: modelData.name
                            font { pixelSize: Math.round(Sizes.scaledForWidth(19)); bold: true }
                            fontSizeMode: Text.HorizontalFit
                            minimumPixelSize: Sizes.bodyText
                            elide: Text.ElideRight
                        }
                        Label {
                            id: average
                            anchors { right: parent.right; rightMargin: table.gapAfter(index); verticalCenter: parent.verticalCenter }
                            text: modelData.average
                            color: Theme.keyInk
                            font { pixelSize: Math.round(Sizes.scaledForWidth(24)); bold: true }
                        }
                    }
                }
            }
        }

        Label {
            anchors { centerIn: parent }
            visible: rounds.count === 0
            text: Texts.noTurnsRecordedYet
            color: Theme.mutedText
            font.pixelSize: Sizes.largeText
        }

        ListView {
            id: rounds
            anchors { fill: parent; topMargin: head.height + 4 }
            clip: true
            boundsBehavior: Flickable.StopAtBounds
            model: table.log.rounds
            ScrollBar.vertical: ScrollBar {}

            delegate: Item {
                id: round

                required property var row

                width: ListView.view.width
                height: Math.max(table.rowHeight, cells.height + 1)

                Lead {
                    text: round.row.uid
                    height: Math.min(parent.height, table.rowHeight)
                }
                Row {
                    id: cells
                    anchors { left: parent.left; leftMargin: table.leadWidth }

                    Repeater {
                        model: round.row.cells

                        Item {
                            width: table.columnWidth
                            height: Math.max(table.rowHeight - 1, content.height)

                            Rectangle {
                                visible: index > 0
                                x: LayoutMirroring.enabled ? parent.width + 15 : -16
                                width: 1
                                height: round.height
                                color: table.line
                            }
                            Label {
                                visible: !modelData.isThrown
                                height: table.rowHeight - 1
                                anchors.left: parent.left
                                verticalAlignment: Text.AlignVCenter
                                text: "-"
                                color: Theme.mutedText
                                font.pixelSize: Math.round(Sizes.scaledForWidth(17))
                            }
                            Loader {
                                id: content

                                readonly property var visit: modelData

                                active: modelData.isThrown
                                width: parent.width - table.gapAfter(0) // the same in all columns
                                sourceComponent: table.cell
                            }
                        }
                    }
                }
                Rectangle {
                    anchors.bottom: parent.bottom
                    width: parent.width
                    height: 1
                    color: table.line
                }
            }
        }
    }
}
