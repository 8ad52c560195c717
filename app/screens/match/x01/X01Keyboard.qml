// Lets a visit be typed on the keyboard. The page's content stands in it: what no control there
// wants to have comes here.
import QtQuick
import Tarnwick.Screens

Item {
    id: keyboard

    required property X01Input input

    function press(padKey, act) {
        input.litKey = padKey
        dark.restart()
        // Whoever reached a button by Tab and goes on typing means the visit, also with Enter.
        forceActiveFocus()
        act()
    }

    focus: true
    Keys.onPressed: event => {
        if (input.view.dartByDart || input.view.locked || event.modifiers & ~Qt.KeypadModifier)
            return
        const digit = event.key - Qt.Key_0
        event.accepted = true
        if (digit >= 0 && digit <= 9)
            press(String(digit), () => input.typeDigit(digit))
        else if (event.key === Qt.Key_Backspace || event.key === Qt.Key_Delete)
            press("remove", () => input.removeLast())
        else if ((event.key === Qt.Key_Return || event.key === Qt.Key_Enter) && !event.isAutoRepeat)
            press("enter", () => input.enterVisit())
        else if (event.key === Qt.Key_Space && !event.isAutoRepeat)
            press("check", () => input.checkTypedScore())
        else
            event.accepted = false
    }

    Timer {
        id: dark
        interval: 140
        onTriggered: keyboard.input.litKey = ""
    }
}
