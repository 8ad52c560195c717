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
    Component.onCompleted: {
        let frame = parent
        while (frame && !frame.cover)
            frame = frame.parent
        if (frame)
            frame.typist = keyboard
    }
    // The same for whoever presses something: a control that Tab had reached lets go.
    PointHandler { onActiveChanged: if (active) keyboard.forceActiveFocus() }

    Keys.onPressed: event => {
        if (input.view.dartByDart || input.view.locked || event.modifiers & ~Qt.KeypadModifier)
            return
        const digit = event.key - Qt.Key_0
        // Where the focus shows, these two press what it frames.
        const isForVisit = !event.isAutoRepeat && !Window.activeFocusItem?.visualFocus
        event.accepted = true
        if (digit >= 0 && digit <= 9)
            press(String(digit), () => input.typeDigit(digit))
        else if (event.key === Qt.Key_Backspace || event.key === Qt.Key_Delete)
            press("remove", () => input.removeLast())
        else if ((event.key === Qt.Key_Return || event.key === Qt.Key_Enter) && isForVisit)
            press("enter", () => input.enterVisit())
        else if (event.key === Qt.Key_Space && isForVisit)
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
