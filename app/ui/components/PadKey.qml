// What all keys of a score pad share. They act when a finger or the left button goes down, each finger
// by itself, so that fast entry is never lost. The keyboard reaches them through their KeyGroup.
import QtQuick
import Tarnwick.Ui

Rectangle {
    id: key

    property string tip
    property bool highlighted: false
    property color highlight: Theme.key
    property color highlightFill: Theme.keyContainer
    readonly property color disabledInk: Theme.faded(Theme.surfaceText, 0.45)
    property bool takesPress: true // some look as ever and do nothing
    property int fingers: 0 // on the key
    signal triggered
    signal held

    function press() {
        if (enabled && takesPress)
            triggered()
    }

    radius: 10
    color: highlighted ? highlightFill : Theme.dark ? Theme.faded(Theme.surface3, 130 / 255) : Theme.surface1
    border {
        width: highlighted ? 2.5 : 1
        color: highlighted ? highlight : Theme.faded(Theme.surfaceText, (!enabled ? 35 : Theme.dark ? 60 : 70) / 255)
    }

    Accessible.role: Accessible.Button
    Accessible.name: tip
    Accessible.onPressAction: press()

    MultiPointTouchArea {
        anchors.fill: parent
        enabled: key.takesPress
        onPressed: points => {
            hold.restart()
            points.forEach(() => key.press())
        }
        onTouchUpdated: points => key.fingers = points.filter(point => contains(Qt.point(point.x, point.y))).length
    }
    Timer {
        id: hold
        interval: Application.styleHints.mousePressAndHoldInterval
        onTriggered: if (key.fingers) key.held()
    }

    Rectangle {
        anchors.fill: parent
        radius: parent.radius
        color: Theme.surfaceText
        opacity: key.fingers ? 0.2 : 0
    }
}
