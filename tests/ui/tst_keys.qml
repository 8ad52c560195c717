import QtQuick
import QtTest
import Tarnwick.Screens
import "items.js" as Items

Item {
    width: 600
    height: 700

    PadNumberKey { id: number; y: 300; number: 20; onTriggered: testCase.fired += 1 }
    PadIconButton { id: icon; y: 400; iconName: "check"; tip: "Check"; onTriggered: testCase.fired += 1 }
    ToolKey { id: tool; x: 200; y: 400; iconName: "plus"; tip: "Add" }
    DartModifierKey { id: modifier; y: 500; prefix: "D"; onTriggered: testCase.fired += 1 }
    SignalSpy { id: held; target: number; signalName: "held" }
    FocusScope {
        id: window

        property int escapes: 0

        width: 600
        height: 300
        Keys.onEscapePressed: escapes += 1

        PageFrame {
            anchors.fill: parent
            settingsRoute: "X01MatchSettings"

            Item {
                id: match

                property string typed

                anchors.fill: parent
                focus: true
                Keys.onPressed: event => {
                    typed += event.text
                    event.accepted = event.key !== Qt.Key_Escape
                }

                PadNumberKey { id: matchKey; number: 20; onTriggered: testCase.fired += 1 }
                WaitOverlay { id: overlay; visible: false }
            }
            PageHeaderActions {
                HeaderIconButton { id: action; iconName: "chart-line"; onClicked: testCase.fired += 1 }
            }
        }
    }
    ListView {
        id: strip
        y: 600
        width: 300
        height: 50
        orientation: ListView.Horizontal
        model: 10
        delegate: Item { width: 100; height: 50 }
        WheelScrollStrip { strip: strip }
    }

    SetLegPeriodSelector {
        id: period

        function choices(count) {
            return Array.from({ length: count }, (_, i) => ({ value: `${i + 1}`, label: `${i + 1}`, chosen: i === count - 1 }))
        }

        x: 300
        y: 600
        width: 300
        sets: choices(1)
        legs: choices(30)
    }

    Item {
        id: smallKeys
        x: 300
        y: 400
        width: 200
        height: 100

        IconButton { width: 38; height: 38; onClicked: testCase.pressed.push("pen") }
        IconButton { x: 44; width: 38; height: 38; onClicked: testCase.pressed.push("cross") }
        PadNumberKey { id: largeKey; x: 84; width: 60; height: 60; number: 5; onTriggered: testCase.pressed.push("5") }
        JoinedChips {
            y: 60
            width: 80
            choices: period.choices(9)
            onChosen: testCase.pressed.push("chip")
        }
    }

    TestCase {
        id: testCase

        property int fired: 0
        property var pressed: []

        name: "PadKeys"
        when: windowShown

        function init() {
            fired = 0
        }

        function test_when_it_fires_data() {
            return [{ tag: "number", key: number }, { tag: "icon", key: icon }, { tag: "modifier", key: modifier }]
        }
        function test_when_it_fires(data) {
            mousePress(data.key)
            compare(fired, 1)
            mouseRelease(data.key)
            compare(fired, 1)

            mouseClick(data.key, undefined, undefined, Qt.RightButton)
            data.key.enabled = false
            mouseClick(data.key)
            data.key.enabled = true
            compare(fired, 1, "neither the right button nor a disabled key")
            mouseDoubleClickSequence(data.key)
            compare(fired, 3)
        }

        function test_each_finger_counts_data() {
            return [{ tag: "on one key", second: number }, { tag: "on two keys", second: modifier }]
        }
        function test_each_finger_counts(data) {
            const fingers = touchEvent(number)
            fingers.press(0, number, 20, 20).commit()
            compare(fired, 1)
            fingers.stationary(0).press(1, data.second, 30, 20).commit()
            compare(fired, 2)
            fingers.release(0, number, 20, 20).stationary(1).commit()
            fingers.stationary(1).press(2, number, 20, 20).commit()
            fingers.release(1, data.second, 30, 20).release(2, number, 20, 20).commit()
            compare([fired, number.fingers], [3, 0])
        }

        function test_held_by_one_finger() {
            const time = 1.3 * Application.styleHints.mousePressAndHoldInterval
            held.clear()
            const fingers = touchEvent(number)
            fingers.press(0, number, 20, 20).commit()
            wait(time / 2)
            fingers.stationary(0).press(1, number, 30, 20).commit()
            fingers.release(0, number, 20, 20).stationary(1).commit()
            wait(time / 2)
            compare(held.count, 0, "each finger was there for a moment only")
            fingers.release(1, number, 30, 20).commit()

            mousePress(number)
            wait(time)
            compare(held.count, 1)
            mouseRelease(number)
        }

        function test_tip_of_a_pressed_key_stays_away_data() {
            return [{ tag: "pad", key: icon }, { tag: "toolbar", key: tool }]
        }
        function test_tip_of_a_pressed_key_stays_away(data) {
            const tip = window.ToolTip.toolTip
            mouseMove(data.key)
            tryCompare(tip, "visible", true)
            mouseClick(data.key)
            window.forceActiveFocus()
            data.key.forceActiveFocus(Qt.TabFocusReason) // as a form that closes gives it back
            wait(600)
            compare(tip.visible, false)
        }

        function test_typing_goes_on_after_a_click_in_the_header() {
            window.forceActiveFocus()
            match.typed = ""
            mouseClick(action)
            keyClick("6")
            keyClick(Qt.Key_Space)
            compare([match.typed, fired], ["6 ", 1])
        }

        function test_computers_turn() {
            Router.go("X01Match")
            window.forceActiveFocus()
            match.typed = ""
            overlay.visible = true
            mouseClick(matchKey)
            mouseClick(action)
            const finger = touchEvent(matchKey)
            for (let tap = 0; tap < 2; ++tap) {
                finger.press(0).commit()
                finger.release(0).commit()
            }
            for (const key of ["6", Qt.Key_Tab, Qt.Key_Return, "0"])
                keyClick(key)
            compare([match.typed, fired], ["", 0])

            keyClick(Qt.Key_Escape)
            compare(window.escapes, 1)
            mouseClick(Items.find(window, item => item.tip === Texts.backLabel))
            compare(Router.page.name, "X01")

            overlay.visible = false
            mouseClick(matchKey)
            keyClick("6")
            compare([match.typed, fired], ["6", 1])
        }

        function press(item, x, y) {
            mouseClick(item, x, y)
            const finger = touchEvent(item)
            finger.press(0, item, x, y).commit()
            finger.release(0, item, x, y).commit()
        }

        function test_small_keys_reach_further_data() {
            return [
                { tag: "above", x: 19, y: -4, key: "pen" },
                { tag: "too far above", x: 19, y: -7 },
                { tag: "between, nearer to the first", x: 40, y: 19, key: "pen" },
                { tag: "between, nearer to the second", x: 43, y: 19, key: "cross" },
                { tag: "beside a large key", x: 83, y: 19, key: "cross" },
                { tag: "on the large key", x: 85, y: 19, key: "5" },
                { tag: "on the large key, disabled", x: 85, y: 19, disabled: true },
                { tag: "above a strip that scrolls", x: 40, y: 57, key: "chip" }
            ]
        }
        function test_small_keys_reach_further(data) {
            pressed = []
            largeKey.enabled = !data.disabled
            press(smallKeys, data.x, data.y)
            largeKey.enabled = true
            compare(pressed, data.key ? [data.key, data.key] : [])
        }

        function test_corners_of_the_window_belong_to_the_header() {
            Router.go("X01Match")
            mouseClick(window, 0, 0)
            compare(Router.page.name, "X01")
            mouseClick(window, window.width - 1, 0)
            compare(Router.page.name, "X01MatchSettings")
        }

        function test_chosen_leg_is_in_sight() {
            const last = Items.find(period, item => item.text === "30")
            tryVerify(() => last.mapToItem(period, last.width, 0).x <= period.width)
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
