// Lets the window show its toasts, above everything that it has.
import QtQuick
import Tarnwick.Ui

Item {
    id: host

    property bool atTop: false
    readonly property real toolbarSpace: Sizes.scaledForWidth(44) + 28 // whose keys are needed meanwhile

    Loader {
        id: toast

        parent: host.Window.contentItem ?? host
        z: 2e6 // popups have a layer at 1e6
        anchors.horizontalCenter: parent?.horizontalCenter
        y: host.atTop ? 4 : (parent?.height ?? 0) - height - host.toolbarSpace
        active: Toasts.showing || opacity > 0
        source: "Toast.qml"
        onItemChanged: if (!item) focus = false // the page goes on with the keyboard
        opacity: Toasts.showing ? 1 : 0
        transform: Translate { y: (1 - toast.opacity) * (host.atTop ? -16 : 16) }
        Behavior on opacity { NumberAnimation { duration: 150 } }
    }
}
