// All participants side by side, on cards or in columns. When there are more than fit, whoever is on
// view or to throw comes into sight.
import QtQuick
import Tarnwick.Screens

ListView {
    id: list

    required property MatchModel match
    required property Component card // reads `participant` and its place, `index`
    property int mostInSight: 2
    property bool turnsWithWheel: scrolls
    readonly property bool scrolls: count > mostInSight
    readonly property real pitch: (width + spacing) / Math.max(1, Math.min(mostInSight, count))
    readonly property int activeRow: match.view.activeRow

    function bringIntoSight(duration) {
        if (!scrolls)
            return
        forceLayout()
        const item = itemAtIndex(activeRow)
        const isInSight = item && item.x >= contentX - 1 && item.x + item.width <= contentX + width + 1
        if (isInSight && duration > 0)
            return
        // After a new width the cards are lined up again, or one would stay cut.
        const mirrored = effectiveLayoutDirection === Qt.RightToLeft
        const first = indexAt(contentX + (mirrored ? width - pitch / 2 : pitch / 2), height / 2)
        const from = contentX
        positionViewAtIndex(isInSight && first >= 0 ? first : activeRow, ListView.Beginning)
        scrolling.from = from
        scrolling.to = contentX
        scrolling.duration = duration
        scrolling.restart()
    }

    orientation: ListView.Horizontal
    spacing: 10
    clip: scrolls
    interactive: scrolls
    boundsBehavior: Flickable.StopAtBounds
    cacheBuffer: 10000 // all cards stay: one made anew while the window is resized keeps a wrong height
    model: match.participants
    delegate: Loader {
        required property var row
        required property int index

        // Whole pixels, and no leftover.
        width: Math.round((index + 1) * list.pitch) - Math.round(index * list.pitch) - list.spacing
        height: list.height
        sourceComponent: list.card
        readonly property var participant: row
    }

    onActiveRowChanged: bringIntoSight(360)
    onWidthChanged: resized.restart()
    Timer { id: resized; interval: 0; onTriggered: list.bringIntoSight(0) }

    // In the gap below.
    ScrollBar.horizontal: ScrollBar {
        parent: list.parent
        anchors { left: list.left; right: list.right; top: list.bottom; leftMargin: 16; rightMargin: 16; topMargin: 2 }
        height: 4
        padding: 0
        policy: ScrollBar.AlwaysOn
        visible: list.scrolls
        contentItem.opacity: 0.5
    }
    NumberAnimation { id: scrolling; target: list; property: "contentX"; easing.type: Easing.OutCubic }
    WheelScrollStrip { strip: list; enabled: list.turnsWithWheel }
}
