// Filled with the key colour; `flat` has no fill, `outlined` a border of the key colour.
import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Tarnwick.Ui

T.Button {
    id: control

    property bool outlined: false
    property color color: Theme.keyFill
    property color textColor: flat ? Theme.keyInk : outlined ? (Theme.dark ? Theme.surfaceText : Theme.keyInk) : Theme.keyText
    property string iconName
    readonly property color shownTextColor: enabled ? textColor : Theme.faded(Theme.surfaceText, 0.38)
    readonly property color shownColor: enabled ? color : Theme.faded(Theme.surfaceText, 0.12)

    implicitWidth: Math.max(64, implicitContentWidth + leftPadding + rightPadding)
    implicitHeight: Math.max(Sizes.scaledForWidth(40), implicitContentHeight + topPadding + bottomPadding)
    horizontalPadding: Sizes.scaledForWidth(20)
    verticalPadding: Sizes.scaledForWidth(8)
    spacing: Sizes.scaledForWidth(8)
    font { family: Sizes.fontFamily; pixelSize: Sizes.bodyText; weight: Font.Medium }
    Keys.onReturnPressed: event => event.isAutoRepeat || clicked()
    Keys.onEnterPressed: event => event.isAutoRepeat || clicked()

    contentItem: Item {
        implicitWidth: row.implicitWidth
        implicitHeight: row.implicitHeight

        RowLayout {
            id: row
            anchors.centerIn: parent
            width: Math.min(implicitWidth, parent.width)
            spacing: control.spacing

            Icon {
                visible: name
                name: control.iconName
                size: control.font.pixelSize * 1.1
                color: control.shownTextColor
            }
            Label {
                Layout.fillWidth: true
                visible: text
                text: control.text
                font: control.font
                color: control.shownTextColor
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
            }
        }
    }

    background: Rectangle {
        radius: height / 2
        color: control.flat || control.outlined ? "transparent" : control.shownColor
        border { width: control.outlined ? 2 : 0; color: control.shownColor }

        Rectangle {
            anchors.fill: parent
            radius: parent.radius
            color: control.textColor
            opacity: control.down ? 0.18 : control.hovered ? 0.08 : 0
        }
        FocusRing {
            visible: control.visualFocus
            radius: parent.radius + gap
        }
    }
}
