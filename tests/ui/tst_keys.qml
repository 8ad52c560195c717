import QtQuick
import QtTest
import Tarnwick.Screens

Item {
    width: 600
    height: 400

    PadNumberKey { id: number; number: 20; onTriggered: testCase.fired += 1 }
    PadIconButton { id: icon; y: 100; iconName: "check"; onTriggered: testCase.fired += 1 }
    DartModifierKey { id: modifier; y: 200; prefix: "D"; onTriggered: testCase.fired += 1 }
    Item {
        anchors.fill: parent
        BotTurnOverlay { id: overlay; visible: false }
    }
    ListView {
        id: strip
        y: 300
        width: 300
        height: 50
        orientation: ListView.Horizontal
        model: 10
        delegate: Item { width: 100; height: 50 }
        WheelScrollStrip { strip: strip }
    }

    TestCase {
        id: testCase

        property int fired: 0

        name: "PadKeys"
        when: windowShown

        function init() {
            fired = 0
        }

        function test_when_it_fires_data() {
            return [
                { tag: "number", key: number, onPress: 1 },
                { tag: "icon", key: icon, onPress: 1 },
                { tag: "modifier", key: modifier, onPress: 0 }
            ]
        }
        function test_when_it_fires(data) {
            mousePress(data.key)
            compare(fired, data.onPress)
            mouseRelease(data.key)
            compare(fired, 1)

            mouseClick(data.key, undefined, undefined, Qt.RightButton)
            data.key.enabled = false
            mouseClick(data.key)
            data.key.enabled = true
            compare(fired, 1, "neither the right button nor a disabled key")
        }

        function test_computers_turn() {
            overlay.visible = true
            mouseClick(number)
            const finger = touchEvent(number)
            for (let tap = 0; tap < 2; ++tap) {
                finger.press(0).commit()
                finger.release(0).commit()
            }
            compare(fired, 0)
            overlay.visible = false
            mouseClick(number)
            compare(fired, 1)
        }

        function test_drag_off_modifier() {
            mousePress(modifier)
            mouseMove(modifier, 300, 100)
            mouseRelease(modifier, 300, 100)
            compare(fired, 0)
        }

        function test_wheel_moves_strip() {
            mouseWheel(strip, 10, 10, 0, -120)
            compare(strip.contentX, 120)
            mouseWheel(strip, 10, 10, 0, -12000)
            compare(strip.contentX, 700)
            mouseWheel(strip, 10, 10, 12000, 0)
            compare(strip.contentX, 0)

            strip.layoutDirection = Qt.RightToLeft
            strip.positionViewAtBeginning()
            const start = strip.contentX
            mouseWheel(strip, 10, 10, 0, -120)
            compare(strip.contentX, start - 120, "towards the last item, whichever way the list runs")
            strip.layoutDirection = Qt.LeftToRight
        }
    }
}
