// Everybody's card side by side, up to three in sight, or below one another in an upright window.
import QtQuick
import Tarnwick.Screens

Flickable {
    id: panels

    required property var cards // a list of StatsCardView
    property bool twoRows: false // for more than three
    property bool fitsEight: false // in two rows, on cards that set their figures below one another
    property real availableWidth // takes as much of it as it needs
    signal teamRequested(string uid)

    readonly property int count: items.count
    readonly property real gap: 10
    readonly property bool across: Sizes.isLandscape && availableWidth >= 600
    readonly property int rows: !across ? count : twoRows && count > 3 ? 2 : 1
    readonly property int columns: across ? Math.ceil(count / rows) : 1
    readonly property real leastWidth: 250 // of a card whose words can be read
    readonly property int inSight: Math.min(fitsEight && rows === 2 ? 4 : 3, columns, Math.floor(availableWidth / leastWidth))
    readonly property bool scrollsAcross: columns > inSight
    readonly property real columnPitch: (width + gap) / Math.max(1, inSight)
    readonly property real cardsHeight: height - (scrollsAcross ? 9 : 0)
    readonly property real naturalHeight: {
        let most = 0
        for (let i = 0; i < count; ++i)
            most = Math.max(most, items.itemAt(i)?.naturalHeight ?? 0)
        return most
    }
    readonly property real rowPitch: {
        const fair = (cardsHeight + gap) / Math.max(1, rows)
        return across ? fair : Math.max(naturalHeight + gap, Math.min(fair, Sizes.scaledForWidth(600)))
    }

    // For the arrow keys.
    function scrollBy(columnsOn, linesDown) {
        const to = (position, length, room) => Math.max(0, Math.min(length - room, position))
        contentX = to(contentX + (LayoutMirroring.enabled ? -columnsOn : columnsOn) * columnPitch, contentWidth, width)
        if (across && items.count)
            items.itemAt(0).scrollTo(items.itemAt(0).position + linesDown * 80)
        else
            contentY = to(contentY + linesDown * 160, contentHeight, height)
    }

    width: across && inSight < 3 ? Math.min(availableWidth, 2 * Sizes.scaledForWidth(500) + gap) : availableWidth
    contentWidth: columns * columnPitch - gap
    contentHeight: across ? height : rows * rowPitch - gap
    boundsBehavior: Flickable.StopAtBounds
    clip: contentWidth > width + 0.5 || contentHeight > height + 0.5
    interactive: clip
    onContentWidthChanged: if (LayoutMirroring.enabled) contentX = Math.max(0, contentWidth - width)

    ScrollBar.horizontal: ScrollBar {
        height: 4
        padding: 0
        policy: panels.scrollsAcross ? ScrollBar.AlwaysOn : ScrollBar.AlwaysOff
        contentItem.opacity: 0.5
    }
    // In the gap beside the cards.
    ScrollBar.vertical: ScrollBar {
        parent: panels.parent
        anchors { left: panels.right; top: panels.top; bottom: panels.bottom }
        visible: panels.visible && size < 1
    }

    Repeater {
        id: items
        model: panels.cards

        StatsCard {
            id: card

            required property var row
            required property int index
            readonly property int column: index % panels.columns
            readonly property int line: Math.floor(index / panels.columns)
            readonly property real before: Math.round(column * panels.columnPitch)

            x: LayoutMirroring.enabled ? panels.contentWidth - width - before : before
            y: Math.round(line * panels.rowPitch)
            width: Math.round((column + 1) * panels.columnPitch) - before - panels.gap
            height: Math.round((line + 1) * panels.rowPitch) - y - panels.gap
            view: row
            compact: panels.rows === 2 && panels.across
            narrow: panels.fitsEight && compact && panels.columns > 2
            onTeamRequested: panels.teamRequested(row.uid)
            onScrolled: position => {
                for (let i = 0; i < items.count; ++i) {
                    const other = items.itemAt(i)
                    if (other && other !== card)
                        other.scrollTo(position)
                }
            }
        }
    }
}
