import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.ItemDelegate {
    id: control

    property real radius: 10

    implicitWidth: implicitContentWidth + leftPadding + rightPadding
    implicitHeight: Math.max(Sizes.scaledForWidth(44), implicitContentHeight + topPadding + bottomPadding)
    horizontalPadding: Sizes.scaledForWidth(16)
    verticalPadding: Sizes.scaledForWidth(8)
    font { family: Sizes.fontFamily; pixelSize: Sizes.bodyText }
    opacity: enabled ? 1 : 0.38
    Keys.onReturnPressed: event => event.isAutoRepeat || clicked()
    Keys.onEnterPressed: event => event.isAutoRepeat || clicked()

    contentItem: Label {
        text: control.text
        font: control.font
        verticalAlignment: Text.AlignVCenter
        elide: Text.ElideRight
    }

    background: Rectangle {
        radius: control.radius
        color: Theme.faded(Theme.surfaceText, control.down ? 0.14 : control.hovered || control.highlighted ? 0.07 : 0)

        FocusRing {
            visible: control.visualFocus
            gap: 0
            radius: parent.radius
        }
    }
}
