import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.Popup {
    id: control

    readonly property PageBond bond: PageBond { popup: control }

    Component.onCompleted: bond.place = parent
    implicitWidth: contentWidth + leftPadding + rightPadding
    implicitHeight: contentHeight + topPadding + bottomPadding
    padding: 12

    enter: Transition { NumberAnimation { property: "opacity"; from: 0; to: 1; duration: 100 } }
    exit: Transition { NumberAnimation { property: "opacity"; to: 0; duration: 80 } }

    background: PopupBox {}

    T.Overlay.modal: Dimmer {}
}
