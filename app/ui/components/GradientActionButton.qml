// The one main action of a page.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Ui

AbstractButton {
    id: control

    property color color: Theme.keyFill
    property color endColor: Qt.darker(color, 1.25)
    property real radius: 100
    property string iconName
    property bool filled: true // else it stands back for another action
    readonly property color disabledColor: Theme.faded(Theme.surfaceText, 0.12)

    implicitWidth: iconName ? implicitContentWidth + leftPadding + rightPadding : Sizes.scaledForWidth(280)
    implicitHeight: 56
    font { family: Sizes.fontFamily; pixelSize: Sizes.scaledForWidth(18); bold: true; letterSpacing: 1.5 }

    contentItem: Item {
        implicitWidth: row.implicitWidth
        implicitHeight: row.implicitHeight
        opacity: control.enabled ? 1 : 0.38

        RowLayout {
            id: row
            anchors.centerIn: parent
            width: Math.min(implicitWidth, parent.width)
            spacing: 11

            Icon {
                visible: name
                name: control.iconName
                color: control.filled ? label.color : Theme.keyInk
            }
            Label {
                id: label
                Layout.fillWidth: true
                text: control.text
                font: control.font
                color: control.enabled && control.filled ? Theme.keyText : Theme.surfaceText
                elide: Text.ElideRight
            }
        }
    }

    background: Item {
        SoftShadow {
            visible: control.enabled && control.filled
            box: panel
            radius: Math.min(control.radius, control.height / 2)
            color: Theme.faded(control.color, 0.4)
        }
        Panel {
            id: panel
            anchors.fill: parent
            visible: control.filled
            radius: control.radius
            color: control.enabled ? control.color : control.disabledColor
            endColor: control.enabled ? control.endColor : control.disabledColor
        }
        SurfaceBox {
            anchors.fill: parent
            visible: !control.filled
            radius: Math.min(control.radius, height / 2)
        }
        Rectangle {
            anchors.fill: parent
            radius: Math.min(control.radius, height / 2)
            color: control.filled ? Theme.keyText : Theme.surfaceText
            opacity: control.down ? 0.18 : control.hovered && control.enabled ? 0.08 : 0
            Behavior on opacity { NumberAnimation { duration: 200 } }
        }
        FocusRing {
            visible: control.visualFocus
            radius: Math.min(control.radius, control.height / 2) + gap
        }
    }
}
