// Chooses between the parts of a page: beside it in a wide window, above it in a high one.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Ui

Item {
    id: strip

    property var tabs: [] // of { icon, label }
    property int currentIndex: 0
    readonly property bool vertical: Sizes.isLandscape && Sizes.height >= 460 // two strips fit then
    readonly property real cellHeight: Math.round(Sizes.scaledForWidth(vertical ? 74.5 : 42))

    implicitWidth: vertical ? Math.round(Sizes.scaledForWidth(68)) : 0
    implicitHeight: vertical ? tabs.length * cellHeight : cellHeight

    SurfaceBox { anchors.fill: parent }

    Repeater {
        id: cells
        model: strip.tabs.length

        AbstractButton {
            id: tab

            readonly property var content: strip.tabs[index]
            readonly property bool current: index === strip.currentIndex
            readonly property real start: Math.round(index * strip.width / cells.count)

            function focusTab(step) {
                cells.itemAt((index + step + cells.count) % cells.count).forceActiveFocus(Qt.TabFocusReason)
            }

            x: strip.vertical ? 0 : mirrored ? strip.width - start - width : start
            y: strip.vertical ? index * strip.cellHeight : 0
            width: strip.vertical ? strip.width : Math.round((index + 1) * strip.width / cells.count) - start
            height: strip.cellHeight
            focusPolicy: current ? Qt.StrongFocus : Qt.ClickFocus
            text: content.label
            checked: current
            Accessible.role: Accessible.PageTab
            Keys.onUpPressed: focusTab(-1)
            Keys.onDownPressed: focusTab(1)
            Keys.onLeftPressed: focusTab(mirrored ? 1 : -1)
            Keys.onRightPressed: focusTab(mirrored ? -1 : 1)
            onVisualFocusChanged: if (visualFocus) strip.currentIndex = index
            onClicked: strip.currentIndex = index

            contentItem: Item {
                GridLayout {
                    anchors.centerIn: parent
                    width: strip.vertical ? parent.width - 8 : Math.min(implicitWidth, parent.width - 16)
                    columns: strip.vertical ? 1 : 2
                    columnSpacing: 10
                    rowSpacing: 6

                    Icon {
                        Layout.alignment: Qt.AlignCenter
                        name: tab.content.icon
                        size: Sizes.scaledForWidth(strip.vertical ? 20 : 17)
                        color: tab.current ? Theme.keyInk : Theme.mutedText
                    }
                    Label {
                        Layout.fillWidth: true
                        text: tab.text
                        color: tab.current ? Theme.surfaceText : Theme.mutedText
                        font { weight: tab.current ? Font.Bold : Font.Medium; pixelSize: strip.vertical ? Sizes.smallText : Sizes.bodyText }
                        horizontalAlignment: Text.AlignHCenter
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                    }
                }
            }

            background: Panel {
                readonly property int first: strip.vertical ? Panel.Top : tab.mirrored ? Panel.Right : Panel.Left
                readonly property int last: Panel.All - first

                radius: 12
                corners: (index === 0 ? first : 0) | (index === cells.count - 1 ? last : 0)
                color: tab.current ? Theme.faded(Theme.key, 0.2) : Theme.faded(Theme.surfaceText, tab.hovered ? 0.05 : 0)
                borderWidth: tab.current ? 1.5 : 0
                borderColor: Theme.key

                Rectangle {
                    visible: index > 0 && !tab.current && index - 1 !== strip.currentIndex
                    x: strip.vertical || !tab.mirrored ? 0 : parent.width - 1
                    width: strip.vertical ? parent.width : 1
                    height: strip.vertical ? 1 : parent.height
                    color: Theme.faded(Theme.surfaceText, 0.12)
                }
                FocusRing { visible: tab.visualFocus; gap: -4; radius: 9 }
            }
        }
    }
}
