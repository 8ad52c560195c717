// Chooses one value, or several, out of a few that all show. Its owner keeps the selection.
import QtQuick
import Tarnwick.Ui

Item {
    id: selector

    property var segments: [] // of { value, label, icon, enabled }
    property var selected: []
    property bool multiSelect: false
    property bool emptyAllowed: false
    property bool wrap: false
    property int mostPerRow: 4
    property real rowHeight: Math.round(Sizes.scaledForWidth(41))
    property real rowSpacing: Sizes.scaledForWidth(8)
    signal selectionRequested(var selection)

    readonly property int perRow: wrap ? Math.max(1, Math.min(mostPerRow, Math.floor(width / 80)))
                                       : Math.max(1, segments.length)

    function press(value) {
        const others = selected.filter(other => other !== value)
        const selection = others.length < selected.length ? (multiSelect ? others : [])
                                                          : (multiSelect ? [...selected, value] : [value])
        if (selection.length || emptyAllowed)
            selectionRequested(selection)
    }

    implicitWidth: (wrap ? mostPerRow : segments.length) * Sizes.scaledForWidth(100)
    implicitHeight: rows.height

    Column {
        id: rows
        spacing: selector.rowSpacing

        Repeater {
            model: Math.ceil(selector.segments.length / selector.perRow)

            Item {
                id: row

                readonly property int first: index * selector.perRow

                width: selector.width
                height: selector.rowHeight

                Rectangle {
                    id: frame
                    anchors.fill: parent
                    radius: 12
                    color: Theme.faded(Theme.surface, 0.8)
                    border { width: 1; color: Theme.faded(Theme.surfaceText, 0.2) }
                }
                Row {
                    Repeater {
                        id: cells
                        // By number, so that the keyboard stays where it is when the owner makes its segments anew.
                        model: Math.min(selector.perRow, selector.segments.length - row.first)

                        AbstractButton {
                            id: segment

                            readonly property var content: selector.segments[row.first + index] ?? { label: "" }
                            readonly property bool current: selector.selected.includes(content.value)

                            // Whole pixels, so that no seam shows between two segments.
                            width: Math.round((index + 1) * row.width / cells.count) - Math.round(index * row.width / cells.count)
                            height: row.height
                            enabled: content.enabled ?? true
                            text: content.label
                            checked: current
                            Accessible.role: selector.multiSelect ? Accessible.CheckBox : Accessible.RadioButton
                            Keys.onLeftPressed: nextItemInFocusChain(mirrored).forceActiveFocus(Qt.TabFocusReason)
                            Keys.onRightPressed: nextItemInFocusChain(!mirrored).forceActiveFocus(Qt.TabFocusReason)
                            onClicked: selector.press(content.value)

                            contentItem: Label {
                                readonly property real iconRoom: icon.name ? Sizes.scaledForWidth(23) : 0

                                leftPadding: 6 + (segment.mirrored ? 0 : iconRoom)
                                rightPadding: 6 + (segment.mirrored ? iconRoom : 0)
                                text: segment.text
                                opacity: segment.enabled ? 1 : 0.38
                                font.weight: segment.current ? Font.Bold : Font.Normal
                                horizontalAlignment: Text.AlignHCenter
                                verticalAlignment: Text.AlignVCenter
                                fontSizeMode: Text.HorizontalFit
                                minimumPixelSize: Sizes.smallText * 0.8
                                elide: Text.ElideRight

                                Icon {
                                    id: icon
                                    // Before the text, which stands in the middle of what is left.
                                    x: segment.mirrored ? (parent.width + parent.contentWidth + parent.iconRoom) / 2 - width
                                                        : (parent.width - parent.contentWidth - parent.iconRoom) / 2
                                    anchors.verticalCenter: parent.verticalCenter
                                    name: segment.content.icon ?? ""
                                    size: Sizes.scaledForWidth(15)
                                    color: segment.current ? Theme.keyInk : Theme.mutedText
                                }
                            }

                            background: Panel {
                                readonly property int start: segment.mirrored ? Panel.Right : Panel.Left
                                readonly property int end: segment.mirrored ? Panel.Left : Panel.Right

                                radius: 12
                                corners: (index === 0 ? start : 0) | (index === cells.count - 1 ? end : 0)
                                color: segment.current ? Theme.faded(Theme.key, segment.enabled ? 0.28 : 0.14)
                                       : Theme.faded(Theme.surfaceText, segment.down ? 0.1 : segment.hovered ? 0.05 : 0)
                                borderWidth: segment.current ? 1.5 : 0
                                borderColor: Theme.key

                                Rectangle {
                                    visible: index > 0 && !segment.current
                                    x: segment.mirrored ? parent.width - 1 : 0
                                    width: 1
                                    height: parent.height
                                    color: frame.border.color
                                }
                                FocusRing {
                                    visible: segment.visualFocus
                                    gap: -3
                                    radius: 9
                                }
                            }
                        }
                    }
                }
            }
        }
    }
}
