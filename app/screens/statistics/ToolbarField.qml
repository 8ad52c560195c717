// A field in the header of a page. Its menu shows all there is to choose, and marks what is chosen.
import QtQuick
import Tarnwick.Screens

AppDropdownField {
    id: field

    property string iconName
    property var apart // the item that opens something of its own; it stands below a line
    readonly property int rowHeight: Math.round(Sizes.scaledForWidth(37))

    implicitHeight: Math.round(Sizes.scaledForWidth(34))
    focusPolicy: Qt.TabFocus
    menuHeight: Sizes.height - 2 * height

    // The open menu listens to the keyboard. Afterwards the page does again, or first the dialog that
    // was opened from the menu.
    Connections {
        id: keyboard

        property Item listener

        function giveBack() {
            if (!field.activeFocus || field.popup.visible)
                return
            const next = listener
            listener = null
            next?.forceActiveFocus(Qt.PopupFocusReason)
        }

        target: field.popup
        function onAboutToShow() {
            const before = field.activeFocus ? null : field.Window.activeFocusItem
            before && field.forceActiveFocus(Qt.PopupFocusReason)
            listener = before
        }
        function onClosed() { giveBack() }
    }
    onActiveFocusChanged: keyboard.giveBack()

    contentItem: Item {
        Icon {
            id: icon
            anchors { left: parent.left; verticalCenter: parent.verticalCenter }
            visible: name
            name: field.iconName
            size: Math.round(Sizes.scaledForWidth(15))
            color: Theme.keyInk
        }
        Label {
            anchors { left: icon.visible ? icon.right : parent.left; leftMargin: icon.visible ? 10 : 0; right: parent.right; verticalCenter: parent.verticalCenter }
            text: field.itemLabel(field.value)
            font.weight: Font.Medium
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Sizes.smallText
            elide: Text.ElideRight
        }
    }

    delegate: ItemDelegate {
        id: entry

        readonly property bool isChosen: modelData === field.value
        readonly property bool isApart: modelData === field.apart
        readonly property int above: isApart ? 9 : 0

        width: ListView.view.width
        implicitHeight: field.rowHeight + above
        topInset: above
        topPadding: above
        bottomPadding: 0
        horizontalPadding: 14
        text: field.itemLabel(modelData)
        font.weight: isChosen ? Font.Bold : Font.Medium
        highlighted: field.highlightedIndex === index

        Rectangle {
            anchors { left: parent.left; right: parent.right; margins: 8 }
            y: 4
            height: 1
            visible: entry.isApart
            color: Theme.faded(Theme.surfaceText, 0.16)
        }
        Icon {
            anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter; verticalCenterOffset: entry.above / 2 }
            visible: entry.isApart || (entry.isChosen && field.iconName)
            name: !entry.isApart ? "check" : entry.mirrored ? "chevron-left" : "chevron-right"
            size: Math.round(Sizes.scaledForWidth(12))
            color: entry.isApart ? Theme.surfaceText : Theme.keyInk
        }
        background: Rectangle {
            radius: entry.radius
            color: entry.isChosen ? Theme.faded(Theme.key, 0.2) : "transparent"

            Rectangle {
                anchors.fill: parent
                radius: parent.radius
                color: Theme.faded(Theme.surfaceText, entry.down ? 0.14 : entry.hovered || entry.highlighted ? 0.07 : 0)
            }
        }
    }
}
