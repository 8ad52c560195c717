import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.Switch {
    id: control

    implicitWidth: leftPadding + rightPadding + (text ? implicitContentWidth : indicator.implicitWidth)
    implicitHeight: Math.max(indicator.implicitHeight, implicitContentHeight) + topPadding + bottomPadding
    padding: 4
    spacing: Sizes.scaledForWidth(12)
    opacity: enabled ? 1 : 0.38

    indicator: Rectangle {
        implicitWidth: Sizes.scaledForWidth(46)
        implicitHeight: Sizes.scaledForWidth(26)
        x: control.mirrored ? control.width - width - control.rightPadding : control.leftPadding
        y: (control.height - height) / 2
        radius: height / 2
        color: control.checked ? Theme.keyFill : Theme.faded(Theme.surfaceText, 0.45)

        Rectangle {
            readonly property real gap: 3
            width: parent.height - 2 * gap
            height: width
            x: gap + (control.mirrored ? 1 - control.position : control.position) * (parent.width - width - 2 * gap)
            y: gap
            radius: height / 2
            color: control.checked ? Theme.keyText : Theme.dark ? "#E0E0E0" : "white"
            Behavior on x { enabled: !control.pressed; NumberAnimation { duration: 120 } }
        }
        FocusRing {
            visible: control.visualFocus
            radius: parent.radius + gap
        }
    }

    contentItem: Label {
        leftPadding: control.mirrored ? 0 : control.indicator.width + control.spacing
        rightPadding: control.mirrored ? control.indicator.width + control.spacing : 0
        text: control.text
        verticalAlignment: Text.AlignVCenter
        wrapMode: Text.Wrap
    }
}
