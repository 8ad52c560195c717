// Keys that are one stop for the tab key. The arrow keys go from one to the next; Return and the space
// bar press the one that is framed. The group itself has the keyboard: it stays there when that key
// can't be used any more.
import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.Control {
    id: group

    property Item current // has a press(), as all that is a key here
    property alias ring: ring

    function keysIn(item) {
        return item.press ? [item] : Array.from(item.children).reduce((keys, child) => keys.concat(keysIn(child)), [])
    }

    // To the nearest key in this direction; of several, the one most in line.
    function move(across, down) {
        const keys = keysIn(group)
        const boxOf = key => key.mapToItem(group, Qt.rect(0, 0, key.width, key.height))
        let next = current ?? keys[0]
        const from = boxOf(next)
        let nearest = Infinity
        for (const key of keys) {
            const to = boxOf(key)
            const x = to.x + to.width / 2 - from.x - from.width / 2
            const y = to.y + to.height / 2 - from.y - from.height / 2
            const gapX = Math.abs(x) - (from.width + to.width) / 2
            const gapY = Math.abs(y) - (from.height + to.height) / 2
            const isAhead = across ? across * x > 0 && gapX >= 0 && gapY < 0 : down * y > 0 && gapY >= 0 && gapX < 0
            const distance = across ? 100 * gapX + Math.abs(y) : 100 * gapY + Math.abs(x)
            if (isAhead && distance < nearest) {
                nearest = distance
                next = key
            }
        }
        current = next
        forceActiveFocus()
        focusReason = Qt.TabFocusReason // also when it had the keyboard before
    }

    implicitWidth: implicitContentWidth
    implicitHeight: implicitContentHeight
    focusPolicy: Qt.TabFocus
    Accessible.role: Accessible.Button
    Accessible.name: current?.Accessible.name ?? ""
    onVisualFocusChanged: {
        const keys = visualFocus && !current ? keysIn(group) : []
        if (keys.length)
            current = keys.find(key => key.highlighted) ?? keys.find(key => key.enabled && key.takesPress !== false) ?? keys[0]
    }
    Keys.onPressed: event => {
        const way = { [Qt.Key_Left]: [-1, 0], [Qt.Key_Right]: [1, 0], [Qt.Key_Up]: [0, -1], [Qt.Key_Down]: [0, 1] }[event.key]
        const isPress = visualFocus && [Qt.Key_Space, Qt.Key_Return, Qt.Key_Enter].includes(event.key)
        event.accepted = way !== undefined || isPress
        if (way)
            move(...way)
        else if (isPress && !event.isAutoRepeat)
            current.press()
    }

    FocusRing {
        id: ring
        parent: group.current
        visible: group.visualFocus
        radius: 10 + gap
    }
}
