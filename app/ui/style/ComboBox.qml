import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.ComboBox {
    id: control

    property real menuWidth: width
    property real menuHeight: Sizes.scaledForWidth(200)
    property color arrowColor: Theme.faded(Theme.surfaceText, 0.6)
    readonly property bool compact: height < Sizes.scaledForWidth(36)

    implicitWidth: Math.max(Sizes.scaledForWidth(160), implicitContentWidth + leftPadding + rightPadding)
    implicitHeight: Math.max(Sizes.scaledForWidth(44), implicitContentHeight + topPadding + bottomPadding)
    horizontalPadding: Sizes.scaledForWidth(12)
    verticalPadding: Sizes.scaledForWidth(compact ? 2 : 6)
    rightPadding: horizontalPadding + (mirrored ? 0 : indicator.width + spacing)
    leftPadding: horizontalPadding + (mirrored ? indicator.width + spacing : 0)
    spacing: Sizes.scaledForWidth(8)
    opacity: enabled ? 1 : 0.38
    // A menu that is open when its page goes has nothing left to fade out with: Qt would crash.
    Component.onDestruction: popup.exit = null
    // The return key chooses from the open menu when it is released; it opens the menu then, too.
    Keys.onReleased: event => {
        event.accepted = !popup.visible && !event.isAutoRepeat && [Qt.Key_Return, Qt.Key_Enter].includes(event.key)
        if (event.accepted)
            popup.open()
    }

    indicator: Icon {
        x: control.mirrored ? control.horizontalPadding : control.width - width - control.horizontalPadding
        y: (control.height - height) / 2
        name: "chevron-down"
        size: Sizes.scaledForWidth(control.compact ? 11 : 13)
        color: control.arrowColor
        rotation: control.popup.visible ? 180 : 0
        Behavior on rotation { NumberAnimation { duration: 120 } }
    }

    contentItem: Label {
        text: control.displayText
        verticalAlignment: Text.AlignVCenter
        elide: Text.ElideRight
    }

    background: FieldBox { field: control }

    delegate: ItemDelegate {
        width: ListView.view.width
        text: control.textAt(index)
        font.weight: control.currentIndex === index ? Font.Bold : Font.Normal
        highlighted: control.highlightedIndex === index
    }

    popup: Popup {
        y: control.height + 4
        width: control.menuWidth
        height: Math.min(control.menuHeight, contentItem.implicitHeight + topPadding + bottomPadding)
        margins: 8
        padding: 4

        contentItem: ListView {
            implicitHeight: contentHeight
            clip: true
            model: control.delegateModel
            currentIndex: control.highlightedIndex
            highlightMoveDuration: 0
            ScrollBar.vertical: ScrollBar {}
        }
    }
}
