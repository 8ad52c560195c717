// Slides up from the window's lower edge, with a title or without one, and a place for content.
import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

Popup {
    id: sheet

    property string title
    property bool closable: false // by a key beside the title
    property real maximumWidth: 640
    default property alias content: holder.data

    readonly property real headerHeight: title ? label.height + Math.round(Sizes.scaledForWidth(16)) : 0
    readonly property real restingY: parent ? parent.height - height : 0

    x: parent ? (parent.width - width) / 2 : 0
    y: restingY
    width: parent ? Math.min(parent.width, maximumWidth) : 0
    padding: Math.round(Sizes.scaledForWidth(16)) // or clipped borders lose a pixel
    modal: true
    focus: true
    onAboutToShow: parent = T.Overlay.overlay

    enter: Transition {
        NumberAnimation {
            property: "y"
            from: sheet.restingY + sheet.height
            to: sheet.restingY
            duration: 200
            easing.type: Easing.OutCubic
        }
    }
    exit: Transition { NumberAnimation { property: "y"; to: sheet.restingY + sheet.height; duration: 150 } }

    background: Panel {
        color: Theme.dark ? Theme.surface2 : Theme.surface
        radius: 30
        corners: Panel.Top
    }

    contentItem: Item {
        Label {
            id: label
            width: parent.width
            text: sheet.title
            font { bold: true; pixelSize: Sizes.titleText }
            horizontalAlignment: sheet.closable ? Text.AlignLeft : Text.AlignHCenter
        }
        IconButton {
            visible: sheet.closable
            anchors { right: parent.right; verticalCenter: label.verticalCenter }
            iconName: "xmark"
            tip: Texts.closeLabel
            onClicked: sheet.close()
        }
        Item {
            id: holder
            anchors { fill: parent; topMargin: sheet.headerHeight }
        }
    }
}
