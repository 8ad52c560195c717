import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.ToolTip {
    id: control

    x: parent ? (parent.width - implicitWidth) / 2 : 0
    y: -implicitHeight - 6
    implicitWidth: contentWidth + leftPadding + rightPadding
    implicitHeight: contentHeight + topPadding + bottomPadding
    margins: 8
    horizontalPadding: 12
    verticalPadding: 7
    // Where one is attached, its own times are set each time: it would show at once, and cover what
    // lies below for as long as the mouse rests.
    delay: 500
    timeout: 5000
    onDelayChanged: delay = 500
    onTimeoutChanged: timeout = 5000
    closePolicy: T.Popup.CloseOnEscape | T.Popup.CloseOnPressOutsideParent | T.Popup.CloseOnReleaseOutsideParent

    contentItem: Label {
        text: control.text
        font.pixelSize: Sizes.smallText
        color: Theme.contrastText
        wrapMode: Text.Wrap
    }

    background: Rectangle {
        radius: 8
        color: Theme.contrast
    }
}
