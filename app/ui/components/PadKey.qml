// What all keys of a score pad share. They act when a finger or the left button goes down, so that
// fast entry is never lost, and take no keyboard focus: a match listens to the keyboard itself.
import QtQuick
import Tarnwick.Ui

Rectangle {
    id: key

    property string tip
    property bool onRelease: false // only a completed tap counts
    property bool highlighted: false
    property color highlight: Theme.key
    property color highlightFill: Theme.keyContainer
    readonly property color disabledInk: Theme.faded(Theme.surfaceText, 0.45)
    signal triggered
    signal held

    radius: 10
    color: highlighted ? highlightFill : Theme.dark ? Theme.faded(Theme.surface3, 130 / 255) : Theme.surface1
    border {
        width: highlighted ? 2.5 : 1
        color: highlighted ? highlight : Theme.faded(Theme.surfaceText, (!enabled ? 35 : Theme.dark ? 60 : 70) / 255)
    }

    Accessible.role: Accessible.Button
    Accessible.name: tip
    Accessible.onPressAction: triggered()

    TapHandler {
        id: tap
        gesturePolicy: TapHandler.ReleaseWithinBounds
        onPressedChanged: if (pressed && !key.onRelease) key.triggered()
        onTapped: if (key.onRelease) key.triggered()
        onLongPressed: key.held()
    }

    Rectangle {
        anchors.fill: parent
        radius: parent.radius
        color: Theme.surfaceText
        opacity: tap.pressed ? 0.2 : 0
    }
}
