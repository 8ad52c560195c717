import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.Drawer {
    id: control

    parent: T.Overlay.overlay
    implicitWidth: contentWidth + leftPadding + rightPadding
    implicitHeight: contentHeight + topPadding + bottomPadding

    enter: Transition { SmoothedAnimation { velocity: 5 } }
    exit: Transition { SmoothedAnimation { velocity: 5 } }

    // Rounded where it meets the page.
    background: Panel {
        color: Theme.dark ? Theme.surface2 : Theme.surface
        radius: 30
        corners: control.edge === Qt.LeftEdge ? Panel.Right : Panel.Left
    }

    T.Overlay.modal: Dimmer {}
}
