import QtQuick
import QtTest
import Tarnwick.Screens

TestCase {
    name: "Pads"
    when: windowShown
    width: 502
    height: 666

    Component {
        id: pad
        PadGrid {
            width: 502
            height: 666
            topRowHeight: 56
            keyFor: () => key
        }
    }
    Component {
        id: key
        PadNumberKey {
            readonly property string name: parent.key
            onTriggered: pressed += name + " "
        }
    }
    property string pressed

    function test_keys_fill_the_pad_data() {
        const totals = InputPadLayouts.all.map(layout => ({ tag: layout.name + ", totals", keys: layout.totals, numbers: 10, others: "check enter remove undo" }))
        const darts = InputPadLayouts.all.map(layout => ({ tag: layout.name + ", darts", keys: layout.darts, numbers: 22, others: "D T enter remove undo" }))
        return [...totals, ...darts]
    }
    function test_keys_fill_the_pad(data) {
        const grid = createTemporaryObject(pad, this, { keys: data.keys })
        const keys = Array.from(grid.children).filter(child => child.key)
        compare(keys.filter(each => !isNaN(each.key)).length, data.numbers)
        compare(keys.map(each => each.key).filter(isNaN).sort().join(" "), data.others)
        compare(keys.reduce((area, each) => area + (each.width + 10) * (each.height + 8), 0), 512 * 674, "no gap, no overlap")
        verify(keys.every(each => each.x >= 0 && each.y >= 0 && each.x + each.width <= 502 && each.y + each.height <= 666))
    }

    function test_arrow_keys_reach_all_keys_data() {
        return test_keys_fill_the_pad_data()
    }
    function test_arrow_keys_reach_all_keys(data) {
        const grid = createTemporaryObject(pad, this, { keys: data.keys })
        const reached = [grid.keysIn(grid)[0]]
        for (const from of reached) {
            for (const way of [[-1, 0], [1, 0], [0, -1], [0, 1]]) {
                grid.current = from
                grid.move(...way)
                if (!reached.includes(grid.current))
                    reached.push(grid.current)
            }
        }
        compare(reached.length, data.numbers + data.others.split(" ").length)
    }

    function test_keyboard() {
        const grid = createTemporaryObject(pad, this, { keys: InputPadLayouts.keysOf("standard", false) })
        grid.forceActiveFocus(Qt.TabFocusReason)
        pressed = ""
        for (const arrow of [Qt.Key_Down, Qt.Key_Right, Qt.Key_Down, Qt.Key_Down, Qt.Key_Down, Qt.Key_Right, Qt.Key_Up]) {
            keyClick(arrow)
            keyClick(Qt.Key_Return)
        }
        compare(pressed, "1 2 5 8 0 enter 9 ")

        grid.current.enabled = false
        keyClick(Qt.Key_Space)
        keyClick(Qt.Key_Left)
        keyClick(Qt.Key_Space)
        compare(pressed, "1 2 5 8 0 enter 9 8 ", "the pad keeps the keyboard")
    }
}
