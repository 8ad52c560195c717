import QtQuick
import QtTest
import Tarnwick.Screens
import "items.js" as Items

FocusScope {
    id: root

    property int escapes: 0

    width: 600
    height: 400
    focus: true
    Keys.onEscapePressed: escapes += 1

    component Selector: SegmentedSelector {
        width: 250
        onSelectionRequested: selection => selected = selection
    }
    Component { id: selectorComponent; Selector {} }
    Component {
        id: betweenFields
        Column {
            TextField {}
            Selector {}
            TextField {}
        }
    }
    Component {
        id: numberComponent
        CustomNumberField {
            property var delivered: []
            onEdited: text => delivered.push(text)
        }
    }
    Component {
        id: dropdownComponent
        AppDropdownField {
            width: 200
            items: ["single", "double", "treble"]
            value: "double"
            onChosen: item => value = item
        }
    }

    Component {
        id: formComponent
        FormPage {
            readonly property alias field: textField
            anchors.fill: parent
            TextField { id: textField }
        }
    }

    function letters(text) {
        return Array.from(text).map(letter => ({ value: letter, label: letter }))
    }

    TestCase {
        name: "SegmentedSelector"
        when: windowShown

        function segment(selector, label) {
            return Items.find(selector, child => child.text === label && child.clicked)
        }

        function test_press_data() {
            return [
                { tag: "another one", options: {}, press: "b", selected: ["b"] },
                { tag: "the only one stays", options: {}, press: "a", selected: ["a"] },
                { tag: "the only one goes", options: { emptyAllowed: true }, press: "a", selected: [] },
                { tag: "several", options: { multiSelect: true }, press: "b", selected: ["a", "b"] },
                { tag: "in another row", options: { wrap: true }, press: "e", selected: ["e"] },
                { tag: "rows keep theirs", options: { wrap: true, multiSelect: true, selected: ["a", "e"] }, press: "a", selected: ["e"] }
            ]
        }
        function test_press(data) {
            const selector = createTemporaryObject(selectorComponent, root,
                Object.assign({ segments: letters("abcde"), selected: ["a"] }, data.options))
            mouseClick(segment(selector, data.press))
            compare(selector.selected, data.selected)
        }

        function test_rows() {
            const selector = createTemporaryObject(selectorComponent, root, { segments: letters("abcdefghij"), wrap: true, mostPerRow: 4 })
            const y = label => segment(selector, label).mapToItem(selector, 0, 0).y
            compare(selector.perRow, 3)
            compare(y("a"), y("c"))
            verify(y("d") > y("c"))
            compare(segment(selector, "j").width, 250)
            selector.width = undefined
            compare(selector.perRow, 4, "as many as may be where nothing limits the width")
        }

        function test_keyboard_data() {
            const [left, right, up, down, space] = [Qt.Key_Left, Qt.Key_Right, Qt.Key_Up, Qt.Key_Down, Qt.Key_Space]
            return [
                { tag: "arrows choose", options: {}, keys: [right, right, left], selected: ["c"] },
                { tag: "none beyond the last", options: {}, keys: [right, right, right, right, down], selected: ["e"] },
                { tag: "rows", options: { wrap: true }, keys: [right, down, up, left, left], selected: ["a"] },
                { tag: "a shorter last row", options: { wrap: true }, keys: [right, down, down], selected: ["e"] },
                { tag: "several", options: { multiSelect: true }, keys: [right, right, space, left, left, space], selected: ["b", "c", "a"] },
                { tag: "none chosen", options: { selected: [] }, keys: [space], selected: ["a"] }
            ]
        }
        function test_keyboard(data) {
            const [before, selector, after] = Array.from(createTemporaryObject(betweenFields, root).children)
            Object.assign(selector, { selected: ["b"] }, data.options, { segments: letters("abcde") })
            before.forceActiveFocus()
            keyClick(Qt.Key_Tab)
            data.keys.forEach(key => keyClick(key))
            compare(selector.selected, data.selected)

            selector.segments = letters("abcde")
            keyClick(Qt.Key_Tab)
            verify(after.activeFocus, "they are one stop, also when they are made anew")
            keyClick(Qt.Key_Backtab)
            keyClick(Qt.Key_Backtab)
            verify(before.activeFocus)
        }
    }

    TestCase {
        name: "CustomNumberField"
        when: windowShown

        function test_step_data() {
            return [
                { tag: "up", value: "3", step: 1, text: "4" },
                { tag: "never below one", value: "1", step: -1, text: "1" },
                { tag: "empty up", value: "", step: 1, text: "2" },
                { tag: "empty down", value: "", step: -1, text: "1" }
            ]
        }
        function test_step(data) {
            const field = createTemporaryObject(numberComponent, root, { value: data.value })
            mouseClick(field, data.step > 0 ? field.width - 10 : 10)
            compare(field.delivered, [data.text])
            mouseClick(field, data.step > 0 ? field.width - 10 : 10)
            compare(field.delivered, [data.text, data.text], "a step that the owner refused isn't shown")
        }

        function test_typing() {
            const field = createTemporaryObject(numberComponent, root, { value: "7" })
            mouseClick(field)
            for (const key of "1x2")
                keyClick(key)
            compare(field.delivered, ["1", "12"], "in place of what was there")
            field.value = "5"
            keyClick(Qt.Key_Up)
            compare(field.delivered.pop(), "13", "what is being typed stays")
            keyClick("4")
            compare(field.delivered.pop(), "4")
        }
    }

    Row {
        id: boxes
        Switch { text: "Show" }
        CheckBox { text: "Show" }
        Switch {}
        CheckBox {}
    }

    TestCase {
        name: "CheckBoxAndSwitch"

        function test_they_are_as_wide_as_what_they_show() {
            for (const box of Array.from(boxes.children)) {
                const label = box.contentItem
                const end = box.text ? label.x + label.leftPadding + label.contentWidth : box.indicator.x + box.indicator.width
                fuzzyCompare(box.implicitWidth, end + box.rightPadding, 1)
            }
        }
    }

    TestCase {
        name: "FormPage"
        when: windowShown

        function test_press_beside_field_ends_typing() {
            const page = createTemporaryObject(formComponent, root)
            mouseClick(page.field)
            verify(page.field.activeFocus)
            mouseClick(page, 300, 300)
            verify(!page.field.activeFocus)
        }

        function test_escape_leaves_the_field_before_the_page() {
            const page = createTemporaryObject(formComponent, root)
            root.escapes = 0
            mouseClick(page.field)
            keyClick("A")
            keyClick(Qt.Key_Escape)
            compare([page.field.text, page.field.activeFocus, root.escapes], ["A", false, 0])
            keyClick(Qt.Key_Escape)
            compare(root.escapes, 1)
        }
    }

    TestCase {
        name: "AppDropdownField"
        when: windowShown

        function test_keyboard_data() {
            return [{ tag: "space", key: Qt.Key_Space }, { tag: "return", key: Qt.Key_Return }]
        }
        function test_keyboard(data) {
            const field = createTemporaryObject(dropdownComponent, root)
            field.forceActiveFocus(Qt.TabFocusReason)
            keyClick(data.key)
            tryCompare(field.popup, "opened", true)
            keyClick(Qt.Key_Down)
            keyClick(Qt.Key_Return)
            compare(field.value, "treble")
        }
    }
}
