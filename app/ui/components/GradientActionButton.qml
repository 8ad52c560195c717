// The one big action of a page, over its full width.
import QtQuick
import Tarnwick.Ui

AbstractButton {
    id: control

    property color color: Theme.key
    property color endColor: Qt.darker(Theme.key, 1.25)
    property real radius: 100
    readonly property color disabledColor: Theme.faded(Theme.surfaceText, 0.12)

    implicitWidth: Sizes.scaledForWidth(280)
    implicitHeight: 56
    font { family: Sizes.fontFamily; pixelSize: Sizes.scaledForWidth(18); bold: true; letterSpacing: 1.5 }

    contentItem: Label {
        text: control.text
        font: control.font
        color: control.enabled ? Theme.keyText : Theme.surfaceText
        opacity: control.enabled ? 1 : 0.38
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        elide: Text.ElideRight
    }

    background: Item {
        SoftShadow {
            visible: control.enabled
            box: panel
            radius: Math.min(control.radius, control.height / 2)
            color: Theme.faded(control.color, 0.4)
        }
        Panel {
            id: panel
            anchors.fill: parent
            radius: control.radius
            color: control.enabled ? control.color : control.disabledColor
            endColor: control.enabled ? control.endColor : control.disabledColor
        }
        Rectangle {
            anchors.fill: parent
            radius: Math.min(control.radius, height / 2)
            color: Theme.keyText
            opacity: control.down ? 0.18 : control.hovered && control.enabled ? 0.08 : 0
            Behavior on opacity { NumberAnimation { duration: 200 } }
        }
        FocusRing {
            visible: control.visualFocus
            radius: Math.min(control.radius, control.height / 2) + gap
        }
    }
}
