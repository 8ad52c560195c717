// Chooses one value, or several, out of a few that all show. Its owner keeps the selection.
import QtQuick
import Tarnwick.Ui

Item {
    id: selector

    property var segments: [] // of { value, label, icon }
    property var selected: []
    property alias multiSelect: cells.several
    property bool emptyAllowed: false
    property bool wrap: false
    property int mostPerRow: 4
    property real rowHeight: Math.round(Sizes.scaledForWidth(41))
    property real rowSpacing: Sizes.scaledForWidth(8)
    signal selectionRequested(var selection)

    readonly property int perRow: wrap ? Math.max(1, Math.min(mostPerRow, Math.floor(width / 72)))
                                       : Math.max(1, segments.length)
    readonly property int rowCount: Math.ceil(segments.length / perRow)

    function press(value) {
        const others = selected.filter(other => other !== value)
        const selection = others.length < selected.length ? (multiSelect ? others : [])
                                                          : (multiSelect ? [...selected, value] : [value])
        if (selection.length || emptyAllowed)
            selectionRequested(selection)
    }

    implicitWidth: (wrap ? mostPerRow : segments.length) * Sizes.scaledForWidth(100)
    implicitHeight: rowCount * (rowHeight + rowSpacing) - rowSpacing

    Repeater {
        model: selector.rowCount

        Rectangle {
            y: index * (selector.rowHeight + selector.rowSpacing)
            width: selector.width
            height: selector.rowHeight
            radius: 12
            color: Theme.faded(Theme.surface, 0.8)
            border { width: 1; color: Theme.faded(Theme.surfaceText, 0.2) }
        }
    }
    Choices {
        id: cells
        // By number, so that the keyboard stays where it is when the owner makes its segments anew.
        model: selector.segments.length
        perRow: selector.perRow

        ChoiceButton {
            id: segment

            readonly property var content: selector.segments[index] ?? { label: "" }
            readonly property int row: Math.floor(index / selector.perRow)
            readonly property int place: index % selector.perRow
            readonly property int lastPlace: Math.min(selector.perRow, cells.count - row * selector.perRow) - 1
            // Whole pixels, so that no seam shows between two segments.
            readonly property real start: Math.round(place * selector.width / (lastPlace + 1))

            choices: cells
            x: mirrored ? selector.width - start - width : start
            y: row * (selector.rowHeight + selector.rowSpacing)
            width: Math.round((place + 1) * selector.width / (lastPlace + 1)) - start
            height: selector.rowHeight
            text: content.label
            checked: selector.selected.includes(content.value)
            onClicked: selector.press(content.value)

            contentItem: Label {
                readonly property real iconRoom: icon.name ? Sizes.scaledForWidth(23) : 0

                leftPadding: 6 + (segment.mirrored ? 0 : iconRoom)
                rightPadding: 6 + (segment.mirrored ? iconRoom : 0)
                text: segment.text
                font.weight: segment.checked ? Font.Bold : Font.Normal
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
                    color: segment.checked ? Theme.keyInk : Theme.mutedText
                }
            }

            background: Panel {
                readonly property int first: segment.mirrored ? Panel.Right : Panel.Left
                readonly property int last: segment.mirrored ? Panel.Left : Panel.Right

                radius: 12
                corners: (segment.place === 0 ? first : 0) | (segment.place === segment.lastPlace ? last : 0)
                color: segment.checked ? Theme.faded(Theme.key, 0.28)
                       : Theme.faded(Theme.surfaceText, segment.down ? 0.1 : segment.hovered ? 0.05 : 0)
                borderWidth: segment.checked ? 1.5 : 0
                borderColor: Theme.key

                Rectangle {
                    visible: segment.place > 0 && !segment.checked
                    x: segment.mirrored ? parent.width - 1 : 0
                    width: 1
                    height: parent.height
                    color: Theme.faded(Theme.surfaceText, 0.2)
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
