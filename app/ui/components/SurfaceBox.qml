// The box of a row or a key on a page; it shows whether it is chosen.
import QtQuick
import Tarnwick.Ui

Rectangle {
    id: box

    property bool chosen: false
    property Item control // the button that it belongs to, if any

    radius: 12
    color: chosen ? Theme.faded(Theme.key, 0.2) : Theme.dark ? Theme.faded(Theme.surface2, 0.75) : Theme.faded(Theme.surface, 0.72)
    border { width: 1; color: Theme.faded(Theme.surfaceText, 0.12) }

    Loader {
        anchors.fill: parent
        active: box.chosen
        sourceComponent: Panel { radius: box.radius; borderWidth: 1.5; borderColor: Theme.key }
    }
    Rectangle {
        anchors.fill: parent
        radius: parent.radius
        color: Theme.surfaceText
        opacity: control?.down ? 0.1 : control?.hovered && control.enabled ? 0.05 : 0
    }
    FocusRing {
        visible: control?.visualFocus ?? false
        gap: 0
        radius: parent.radius
    }
}
