// Places the keys of a pad as a text draws them. Keys stand side by side, rows are parted by "/",
// blocks beside each other by "|"; a key named again fills that place too. A row before "//" has a
// height of its own.
//     "check undo // 1 2 3 / 4 5 6 / 7 8 9 / remove 0 enter"
import QtQuick
import Tarnwick.Screens

KeyGroup {
    id: grid

    property string keys
    property var keyFor // from a key's name to its Component, which finds the name in `key`
    property real columnGap: 10
    property real rowGap: 8
    property real topRowHeight: 0
    readonly property real topPitch: keys.includes("//") ? topRowHeight + rowGap : 0

    readonly property var places: placesOf(keys)
    // The smallest key below the top row: what its text can have, all others take too.
    readonly property real leastWidth: xAt(Math.min(...places.map(place => place.right - place.left))) - columnGap
    readonly property real leastHeight: yAt(Math.min(...places.map(place => place.bottom - place.top))) - topPitch - rowGap

    // Where each key lies, as shares of the width and of the height below the top row.
    function placesOf(text) {
        const places = []
        const placeRow = (row, left, width, top, bottom) => row.trim().split(" ").forEach((key, i, all) => {
            const cell = { key: key, left: left + width * i / all.length, right: left + width * (i + 1) / all.length, top: top, bottom: bottom }
            const place = places.find(place => place.key === key)
            if (place)
                Object.assign(place, { right: cell.right, bottom: cell.bottom })
            else
                places.push(cell)
        })
        const parts = text.split("//")
        if (parts.length > 1)
            placeRow(parts[0], 0, 1, -1, 0)
        const blocks = parts[parts.length - 1].split("|").map(block => block.split("/"))
        const columns = blocks.map(rows => Math.max(...rows.map(row => row.trim().split(" ").length)))
        const allColumns = columns.reduce((sum, count) => sum + count)
        let left = 0
        blocks.forEach((rows, i) => {
            const width = columns[i] / allColumns
            rows.forEach((row, y) => placeRow(row, left, width, y / rows.length, (y + 1) / rows.length))
            left += width
        })
        return places
    }

    // Whole pixels, the same for all keys that share an edge.
    function xAt(share) {
        return Math.round(share * (width + columnGap))
    }
    function yAt(share) {
        return share < 0 ? 0 : Math.round(topPitch + share * (height + rowGap - topPitch))
    }

    Repeater {
        model: grid.places

        Loader {
            readonly property string key: modelData.key

            x: grid.xAt(modelData.left)
            y: grid.yAt(modelData.top)
            width: grid.xAt(modelData.right) - grid.columnGap - x
            height: grid.yAt(modelData.bottom) - grid.rowGap - y
            sourceComponent: grid.keyFor(key)
        }
    }
}
