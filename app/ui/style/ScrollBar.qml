import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.ScrollBar {
    id: control

    implicitWidth: implicitContentWidth + leftPadding + rightPadding
    implicitHeight: implicitContentHeight + topPadding + bottomPadding
    padding: 2
    minimumSize: 0.08
    visible: policy !== T.ScrollBar.AlwaysOff && size < 1

    contentItem: Rectangle {
        implicitWidth: 6
        implicitHeight: 6
        radius: 3
        color: Theme.surfaceText
        opacity: control.pressed ? 0.5 : control.active || control.policy === T.ScrollBar.AlwaysOn ? 0.3 : 0
        Behavior on opacity { NumberAnimation { duration: 200 } }
    }
}
