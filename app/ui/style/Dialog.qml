// A title bar with a close key, the content, and the standard buttons spread below.
import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.Dialog {
    id: control

    readonly property PageBond bond: PageBond { popup: control }

    Component.onCompleted: bond.place = parent
    anchors.centerIn: T.Overlay.overlay
    implicitWidth: Math.min(Sizes.dialogWidth,
                            Math.max(Sizes.scaledForWidth(300), contentWidth + leftPadding + rightPadding,
                                     implicitHeaderWidth, implicitFooterWidth))
    implicitHeight: implicitHeaderHeight + contentHeight + topPadding + bottomPadding + implicitFooterHeight
    horizontalPadding: Sizes.scaledForWidth(20)
    verticalPadding: 0
    modal: true
    focus: true

    enter: Transition { NumberAnimation { property: "opacity"; from: 0; to: 1; duration: 120 } }
    exit: Transition { NumberAnimation { property: "opacity"; to: 0; duration: 80 } }

    header: DialogTitleBar {
        visible: control.title
        title: control.title
        onClosed: control.reject()
    }

    footer: DialogButtonBox { visible: count > 0 }

    background: PopupBox { radius: 12 }

    T.Overlay.modal: Dimmer {}
}
