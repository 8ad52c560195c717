import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.CheckBox {
    id: control

    implicitWidth: leftPadding + rightPadding + (text ? implicitContentWidth : indicator.implicitWidth)
    implicitHeight: Math.max(indicator.implicitHeight, implicitContentHeight) + topPadding + bottomPadding
    padding: 4
    spacing: Sizes.scaledForWidth(12)
    opacity: enabled ? 1 : 0.38

    indicator: Rectangle {
        implicitWidth: Sizes.scaledForWidth(24)
        implicitHeight: implicitWidth
        x: control.mirrored ? control.width - width - control.rightPadding : control.leftPadding
        y: (control.height - height) / 2
        radius: 7
        color: control.checkState === Qt.Unchecked ? "transparent" : Theme.keyFill
        border { width: control.checkState === Qt.Unchecked ? 2 : 0; color: Theme.outline }

        Icon {
            anchors.centerIn: parent
            visible: control.checkState !== Qt.Unchecked
            name: control.checkState === Qt.PartiallyChecked ? "minus" : "check"
            size: parent.height * 0.6
            color: Theme.keyText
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
