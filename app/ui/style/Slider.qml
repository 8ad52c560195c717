import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.Slider {
    id: control

    implicitWidth: Sizes.scaledForWidth(200)
    implicitHeight: Sizes.scaledForWidth(32)
    padding: 4
    opacity: enabled ? 1 : 0.38

    handle: Rectangle {
        x: control.leftPadding + control.visualPosition * (control.availableWidth - width)
        y: (control.height - height) / 2
        implicitWidth: Sizes.scaledForWidth(20)
        implicitHeight: implicitWidth
        radius: width / 2
        color: Theme.keyFill
        scale: control.pressed ? 1.2 : 1
        Behavior on scale { NumberAnimation { duration: 80 } }

        FocusRing {
            visible: control.visualFocus
            radius: width / 2
        }
    }

    background: Rectangle {
        x: control.leftPadding
        y: (control.height - height) / 2
        width: control.availableWidth
        height: 6
        radius: 3
        color: Theme.faded(Theme.surfaceText, 0.18)

        Rectangle {
            x: control.mirrored ? parent.width - width : 0
            width: control.position * parent.width
            height: parent.height
            radius: 3
            color: Theme.keyFill
        }
    }
}
