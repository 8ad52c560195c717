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
        Item {}
    }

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
}
