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
        opacity: control.pressed ? 0.5 : 0.3 // also at rest: it tells that there is more
        Behavior on opacity { NumberAnimation { duration: 200 } }
    }
}
