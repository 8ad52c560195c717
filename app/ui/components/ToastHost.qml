// Where the window shows its toasts.
import QtQuick
import Tarnwick.Ui

Item {
    Loader {
        id: toast

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 24 }
        active: Toasts.showing || opacity > 0
        source: "Toast.qml"
        opacity: Toasts.showing ? 1 : 0
        transform: Translate { y: (1 - toast.opacity) * 16 }
        Behavior on opacity { NumberAnimation { duration: 150 } }
    }
}
