// A bare icon that can be pressed; its tip says what it does.
import QtQuick
import Tarnwick.Ui

AbstractButton {
    id: control

    property string iconName
    property real iconSize: Sizes.scaledForWidth(18)
    property color color: Theme.surfaceText
    property color fill: "transparent"
    property string tip
    property real side: Sizes.scaledForWidth(40)

    implicitWidth: side
    implicitHeight: side
    Accessible.name: tip
    ToolTip.text: tip
    ToolTip.visible: tip && (hovered || visualFocus)

    contentItem: Icon {
        name: control.iconName
        size: control.iconSize
        color: control.color
    }

    background: Rectangle {
        radius: width / 2
        color: control.fill

        Rectangle {
            anchors.fill: parent
            radius: parent.radius
            color: Theme.faded(control.color, control.down ? 0.16 : control.hovered ? 0.08 : 0)
        }
        FocusRing {
            visible: control.visualFocus
            gap: 0
            radius: parent.radius
        }
    }
}
