// All targets in their order, each with what has become of it. They fill the height; where that is
// too little, the present one comes to the middle.
import QtQuick
import Tarnwick.Screens

Flickable {
    id: grid

    required property var round
    readonly property real gap: 6
    readonly property int columns: Sizes.isWideScreen ? 4 : 3
    readonly property int rows: Math.ceil(round.labels.length / columns)
    readonly property real leastHeight: Sizes.responsiveValue(40, 50)

    function showPlace() {
        const tile = tiles.itemAt(round.place)
        if (!tile)
            return
        scrolling.to = Math.max(0, Math.min(contentHeight - height, tile.y + (tile.height - height) / 2))
        scrolling.restart()
    }

    // Whole pixels, the same for all tiles that share an edge.
    function edgeOf(i, count, length) {
        return Math.round(i * (length + gap) / count)
    }

    contentHeight: Math.max(height, rows * (leastHeight + gap) - gap)
    boundsBehavior: Flickable.StopAtBounds
    interactive: contentHeight > height
    clip: interactive

    readonly property string shownPlace: round.participantId + round.place
    onShownPlaceChanged: moved.restart()
    onHeightChanged: moved.restart()
    Timer { id: moved; interval: 0; onTriggered: grid.showPlace() }
    NumberAnimation { id: scrolling; target: grid; property: "contentY"; duration: 300; easing.type: Easing.InOutCubic }

    Repeater {
        id: tiles
        model: grid.round.labels.length

        Rectangle {
            id: tile

            readonly property int column: index % grid.columns
            readonly property int row: Math.floor(index / grid.columns)
            readonly property int target: grid.round.targets[index] ?? Dartboard.Ahead
            readonly property bool isCurrent: target === Dartboard.Current
            readonly property bool isThrown: target === Dartboard.Hit || target === Dartboard.Missed
            readonly property color ink: target === Dartboard.Hit ? TargetColors.hit
                                         : target === Dartboard.Missed ? TargetColors.missed : Theme.surfaceText
            readonly property real textSize: Math.min(height * 0.42, width * 0.28)

            x: grid.edgeOf(column, grid.columns, grid.width)
            y: grid.edgeOf(row, grid.rows, grid.contentHeight)
            // The last one has the rest of its row.
            width: grid.edgeOf(index === tiles.count - 1 ? grid.columns : column + 1, grid.columns, grid.width) - grid.gap - x
            height: grid.edgeOf(row + 1, grid.rows, grid.contentHeight) - grid.gap - y
            z: isCurrent ? 1 : 0
            radius: 10
            color: isCurrent ? Qt.tint(Theme.surface, Theme.faded(grid.round.color, Theme.dark ? 0.4 : 0.3))
                   : isThrown ? Theme.faded(ink, 0.15) : Theme.faded(Theme.surface, 0.15)
            border {
                width: isCurrent ? 3 : 1
                color: isCurrent ? grid.round.color : isThrown ? Theme.faded(ink, 0.5) : Theme.faded(Theme.surfaceText, 0.15)
            }
            SoftShadow {
                z: -1
                visible: tile.isCurrent
                box: tile
                radius: tile.radius
                color: Theme.faded(grid.round.color, 0.45)
                blur: 14
                drop: 2
            }
            Behavior on color { ColorAnimation { duration: 250 } }
            Behavior on border.color { ColorAnimation { duration: 250 } }

            Row {
                anchors.centerIn: parent
                spacing: 6

                Icon {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: tile.isThrown
                    name: tile.target === Dartboard.Missed ? "circle-xmark" : "circle-check"
                    size: Math.round(tile.textSize * 0.85)
                    color: tile.ink
                }
                Label {
                    text: grid.round.labels[index]
                    color: tile.ink
                    opacity: tile.isCurrent || tile.isThrown ? 1 : 0.5
                    font { pixelSize: Math.round(tile.textSize * (tile.isCurrent ? 1.35 : 1)); weight: Font.Black; letterSpacing: -0.4 }
                }
            }
        }
    }
}
