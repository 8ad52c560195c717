import QtQuick
import QtTest
import Tarnwick.Screens

Item {
    width: 400
    height: 400

    ReorderList {
        id: list
        width: 300
        places: 6
        onMoved: (from, to) => {
            const moved = [...rows]
            moved.splice(to, 0, ...moved.splice(from, 1))
            rows = moved
        }
        onRemoveRequested: uid => rows = rows.filter(row => row.uid !== uid)
    }

    TestCase {
        name: "ReorderList"
        when: windowShown

        function order() {
            return list.rows.map(row => row.uid).join("")
        }
        function init() {
            list.rows = Array.from("abcd").map(uid => ({ uid, name: uid, color: "red" }))
        }

        function test_drag_data() {
            return [
                { tag: "down", from: 0, to: 2, order: "bcad" },
                { tag: "up", from: 3, to: 1, order: "adbc" },
                { tag: "beyond the last", from: 1, to: 6, order: "acdb" },
                { tag: "back to its place", from: 1, to: 1, order: "abcd" }
            ]
        }
        function test_drag(data) {
            const y = data.from * list.step + 20
            mousePress(list, 100, y)
            mouseMove(list, 100, y + 20)
            mouseMove(list, 100, y + (data.to - data.from) * list.step)
            mouseRelease(list, 100, y + (data.to - data.from) * list.step)
            compare(order(), data.order)
        }

        function test_keyboard() {
            mouseClick(list, 100, 20)
            list.go(0, false)
            keyClick(Qt.Key_Down)
            compare(order(), "abcd")
            keyClick(Qt.Key_Space)
            keyClick(Qt.Key_Down)
            keyClick(Qt.Key_Down)
            keyClick(Qt.Key_Down) // it is the last one already
            compare(order(), "acdb")
            keyClick(Qt.Key_Space)
            keyClick(Qt.Key_Up)
            compare(order(), "acdb")
            keyClick(Qt.Key_Delete)
            compare(order(), "acb")
        }
    }
}
