// Short notices above whatever page is open. One shows at a time; others are dropped meanwhile.
pragma Singleton
import QtQuick

QtObject {
    id: toasts

    property string kind
    property string text
    readonly property bool showing: closing.running

    readonly property Timer closing: Timer { interval: 3000 }

    // The kinds are "info", "success", "warning" and "error".
    function showToast(newKind, newText) {
        if (showing)
            return
        kind = newKind
        text = newText
        closing.start()
    }

    function close() {
        closing.stop()
    }
}
