import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.ToolTip {
    id: control

    // Whoever has pressed a key knows it: its tip would only cover what the key opened, or what lies
    // above. That holds until another one shows its tip.
    property bool known: false
    readonly property Connections key: Connections {
        target: control.parent
        ignoreUnknownSignals: true
        function onPressed() { control.leave() }
        function onClicked() { control.leave() } // by the return key
        function onTriggered() { control.leave() } // of a score pad
    }
    onParentChanged: known = false

    function leave() {
        known = true
        hide()
    }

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
    onDelayChanged: delay = known ? 1e9 : 500 // never, or after a moment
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
