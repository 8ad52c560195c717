// Short notices above whatever page is open. One shows at a time; others are dropped meanwhile.
pragma Singleton
import QtQuick
import Tarnwick.L10n

QtObject {
    id: toasts

    property string kind
    property string text
    readonly property bool showing: closing.running

    readonly property Timer closing: Timer { interval: 3000 }
    property bool hasToldOfDamage: false

    // The kinds are "info", "success", "warning" and "error".
    function showToast(newKind, newText) {
        if (showing)
            return
        kind = newKind
        text = newText
        closing.start()
    }

    // Once while the program runs: each list that is read meets the same damage again.
    function tellOfDamage() {
        if (hasToldOfDamage || showing)
            return
        hasToldOfDamage = true
        showToast("warning", Texts.unreadableData)
    }

    function close() {
        closing.stop()
    }
}
