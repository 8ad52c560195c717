import QtQuick
import QtTest
import Tarnwick.Screens

Item {
    width: 400
    height: 400

    TextField { id: adder; x: 320 }
    Flickable {
        id: page
        width: 300
        height: 200
        contentHeight: list.height

        ReorderList {
            id: list
            width: 300
            places: 6
            whenEmpty: adder
            onMoved: (from, to) => {
                const moved = [...rows]
                moved.splice(to, 0, ...moved.splice(from, 1))
                rows = moved
            }
            onRemoveRequested: uid => rows = rows.filter(row => row.uid !== uid)
        }
    }

    TestCase {
        name: "ReorderList"
        when: windowShown

        function order() {
            return list.rows.map(row => row.uid).join("")
        }
        function init() {
            list.rows = Array.from("abcd").map(uid => ({ uid, name: uid, color: "red" }))
            page.contentY = 0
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
        }

        function test_removal_keeps_the_keyboard() {
            list.go(1, false)
            keyClick(Qt.Key_Delete)
            compare(order(), "acd")
            keyClick(Qt.Key_Space) // the next row has it
            keyClick(Qt.Key_Down)
            compare(order(), "adc")
            keyClick(Qt.Key_Delete)
            compare(order(), "ad")
            keyClick(Qt.Key_Tab)
            keyClick(Qt.Key_Space) // on the cross of the row before
            compare(order(), "a")
            keyClick(Qt.Key_Delete)
            verify(adder.activeFocus)
        }

        function test_a_finger_scrolls_or_holds_a_row_and_drags_it() {
            const drag = holdsFor => {
                const finger = touchEvent(list)
                finger.press(0, list, 100, 150).commit()
                wait(holdsFor)
                for (let y = 140; y >= 20; y -= 10)
                    finger.move(0, list, 100, y).commit()
                finger.release(0, list, 100, 20).commit()
            }
            drag(0)
            compare(order(), "abcd")
            verify(page.contentY > 0)
            tryCompare(page, "moving", false)
            page.contentY = 0
            drag(1000)
            compare(order(), "cabd")
            compare(page.contentY, 0)
        }
    }
}
