// The marks of all: a row for each number in play, a column for each participant. Names and numbers
// stay in sight while the rest scrolls.
import QtQuick
import Tarnwick.Screens

Rectangle {
    id: board

    required property CricketMatchModel match
    readonly property var targets: match.cricket.targets
    readonly property real namesHeight: 26
    readonly property real room: rows.height - namesHeight
    // As many rows as fit show whole.
    readonly property real rowHeight: room / Math.max(1, Math.min(targets.length, Math.floor(room / 40)))
    property real lastRowHeight: 1
    readonly property color lineColor: Theme.faded(Theme.surfaceText, 0.13)

    // Whole pixels.
    function rowY(row) {
        return Math.round(row * rowHeight)
    }

    // Where the rows stand with this one on top.
    function topOf(row) {
        return Math.max(0, Math.min(rowY(row), rowY(targets.length) - room))
    }

    // Rows that are whole stay whole when the window gets another height.
    onRowHeightChanged: {
        scrolling.complete()
        rows.contentY = topOf(Math.round(rows.contentY / lastRowHeight))
        lastRowHeight = rowHeight
    }

    radius: 10
    color: Theme.faded(Theme.surface, 0.3)
    border { width: 1; color: Theme.faded(Theme.surfaceText, (Theme.dark ? 100 : 70) / 255) }

    Connections {
        target: board.match
        function onTargetHit(row) {
            scrolling.to = board.topOf(row)
            scrolling.restart()
        }
    }
    NumberAnimation { id: scrolling; target: rows; property: "contentY"; duration: 400; easing.type: Easing.OutCubic }

    Flickable {
        id: rows
        anchors { fill: parent; margins: 1 }
        contentHeight: board.namesHeight + board.rowY(board.targets.length)
        interactive: contentHeight > height + 1
        boundsBehavior: Flickable.StopAtBounds

        // In the gap beside the board, as the list's own lies in the gap below.
        ScrollBar.vertical: ScrollBar {
            parent: board
            anchors { left: rows.right; top: rows.top; bottom: rows.bottom; leftMargin: 4; topMargin: 16; bottomMargin: 16 }
            width: 4
            padding: 0
            policy: ScrollBar.AlwaysOn
            visible: rows.interactive
            contentItem.opacity: 0.5
        }

        // Stays where it is; only what belongs to the rows moves in it.
        Item {
            y: rows.contentY
            width: rows.width
            height: rows.height

            ScoreboardList {
                anchors { fill: parent; leftMargin: 40 }
                match: board.match
                mostInSight: 6
                spacing: 0
                turnsWithWheel: scrolls && !rows.interactive
                card: column
            }

            Item {
                anchors { fill: parent; topMargin: board.namesHeight }
                clip: true

                Repeater {
                    model: board.targets.length

                    Item {
                        readonly property var target: board.targets[index]

                        y: board.rowY(index) - rows.contentY
                        width: parent.width
                        height: board.rowY(index + 1) - board.rowY(index)

                        Rectangle { width: parent.width; height: 1; color: board.lineColor }
                        Label {
                            anchors.left: parent.left
                            width: 40
                            height: parent.height
                            text: parent.target.number
                            opacity: parent.target.closed ? 0.45 : 1
                            font { pixelSize: 25; bold: true }
                            horizontalAlignment: Text.AlignHCenter
                            verticalAlignment: Text.AlignVCenter
                        }
                        Rectangle {
                            visible: parent.target.closed
                            anchors.verticalCenter: parent.verticalCenter
                            width: parent.width
                            height: 3
                            color: Theme.surfaceText
                            opacity: 0.55
                        }
                    }
                }
            }
        }
    }

    Component {
        id: column

        Item {
            id: cells

            readonly property var participant: parent.participant
            readonly property int place: parent.index
            readonly property ListView list: parent.ListView.view
            readonly property bool isActive: participant.isHighlighted && list.count > 1
            // In the frame's rounded corner
            readonly property bool isOutermost: mirrored ? parent.x <= list.contentX + 1
                                                         : parent.x + width >= list.contentX + list.width - 1
            readonly property bool mirrored: list.effectiveLayoutDirection === Qt.RightToLeft

            TapHandler { onTapped: board.match.viewParticipant(cells.participant.uid) }

            Panel {
                visible: cells.isActive
                anchors.fill: parent
                radius: board.radius - 1
                corners: !cells.isOutermost ? 0 : cells.mirrored ? Panel.Left : Panel.Right
                color: Theme.faded(cells.participant.color, Theme.dark ? 0.35 : 0.2)
            }
            Rectangle { anchors.left: parent.left; width: 1; height: parent.height; color: board.lineColor }
            Label {
                anchors { left: parent.left; right: parent.right; margins: 4 }
                height: board.namesHeight
                text: cells.participant.name
                opacity: cells.isActive ? 1 : 0.8
                font { pixelSize: Sizes.bodyText; bold: true }
                elide: Text.ElideRight
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
                ToolTip.text: text
                ToolTip.visible: truncated && hover.hovered

                HoverHandler { id: hover }
            }
            Item {
                anchors { fill: parent; topMargin: board.namesHeight }
                clip: true

                Repeater {
                    model: board.targets.length

                    CricketMark {
                        readonly property real rowHeight: board.rowY(index + 1) - board.rowY(index)

                        anchors.horizontalCenter: parent.horizontalCenter
                        y: board.rowY(index) - rows.contentY + Math.round((rowHeight - height) / 2)
                        width: Math.round(Math.min(36, board.rowHeight * 0.6))
                        height: width
                        marks: board.targets[index].marks[cells.place] ?? 0
                        color: Theme.surfaceText
                        opacity: board.targets[index].closed ? 0.45 : 1
                    }
                }
            }
        }
    }
}
