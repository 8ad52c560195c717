// A row of choices. What there is to choose within the chosen one stands in a row below, and one
// outline holds both together. Rows that don't fit scroll sideways.
import QtQuick
import Tarnwick.Ui

Flickable {
    id: chips

    property var choices: [] // Choice
    property var details: [] // Choice; none: a single row
    property string caption
    property string detailCaption
    property string iconName // of the choices
    readonly property bool joined: details.length > 0
    readonly property real side: Math.round(Sizes.scaledForWidth(34))
    readonly property real inset: 5 // from the outline to the chips
    property Item chosenChip: null
    property Item chosenDetail: null // where there is only one
    signal chosen(string value)
    signal detailChosen(string value)

    function bringIntoSight(chip = chosenDetail ?? chosenChip) {
        if (!chip)
            return
        const middle = chip.mapToItem(contentItem, chip.width / 2, 0).x
        contentX = Math.max(0, Math.min(contentWidth - width, middle - width / 2))
    }

    implicitWidth: contentWidth
    implicitHeight: joined ? 2 * side + 8 + 2 * inset : side
    contentWidth: Math.max(upper.width, lower.width) + (joined ? 2 * inset : 0)
    contentHeight: height
    interactive: contentWidth > width + 0.5
    clip: interactive
    boundsBehavior: Flickable.StopAtBounds
    containmentMask: TouchArea {} // or it would cut off those of its chips
    onWidthChanged: resized.restart()
    onContentWidthChanged: resized.restart()

    Timer { id: resized; interval: 0; onTriggered: chips.bringIntoSight() }
    WheelScrollStrip { strip: chips; enabled: chips.interactive }

    component Chips: Row {
        id: row

        property var choices: []
        property string caption
        readonly property real captionRoom: caption ? label.implicitWidth : 0
        property bool soft: false
        property Item first: null
        signal pressed(string value)

        anchors { left: parent.left; leftMargin: chips.joined ? chips.inset : 0 }
        spacing: caption ? 6 : soft ? 5 : 8

        Label {
            id: label
            visible: row.caption
            // The chips of both rows begin on one line.
            width: Math.max(Math.round(Sizes.scaledForWidth(36)), Math.ceil(upper.captionRoom), Math.ceil(lower.captionRoom))
            height: chips.side
            verticalAlignment: Text.AlignVCenter
            text: row.caption
            color: Theme.mutedText
            font { pixelSize: Math.round(Sizes.scaledForWidth(15)); bold: true }
        }
        Choices {
            id: keys
            // By number, so that the keyboard stays where it is when the choices are made anew.
            model: row.choices.length
            several: row.soft && !row.caption

            ChoiceChip {
                id: chip

                readonly property var choice: row.choices[index] ?? { value: "", label: "", chosen: false }

                function tell() {
                    if (checked && !row.soft)
                        chips.chosenChip = chip
                    else if (checked && row.caption)
                        chips.chosenDetail = chip
                }

                choices: keys
                text: choice.label
                iconName: row.soft ? "" : chips.iconName
                checked: choice.chosen
                soft: row.soft
                inset: Math.round(Sizes.scaledForWidth(row.caption ? 8 : soft ? 10 : 15))
                onClicked: row.pressed(choice.value)
                onCheckedChanged: tell()
                onVisualFocusChanged: if (visualFocus) chips.bringIntoSight(chip)
                Component.onCompleted: {
                    if (index === 0)
                        row.first = chip
                    tell()
                }
            }
        }
    }

    Item {
        width: chips.contentWidth
        height: chips.height

        SelectionTabPainter {
            readonly property Item chip: chips.chosenChip
            readonly property real chipLeft: chip ? upper.x + chip.x : 0
            readonly property real chipRight: chip ? chipLeft + chip.width : 0
            // Without the caption, which stands before the chips.
            readonly property real detailsLeft: lower.x + (LayoutMirroring.enabled || !lower.first ? 0 : lower.first.x)
            readonly property real detailsRight: lower.x + (LayoutMirroring.enabled && lower.first ? lower.first.x + lower.first.width : lower.width)
            readonly property real boxLeft: Math.min(chipLeft, detailsLeft) - chips.inset
            readonly property real boxTop: chips.inset + chips.side + 3

            anchors.fill: parent
            visible: chips.joined && chip
            tab: Qt.rect(chipLeft - chips.inset, 0, chipRight - chipLeft + 2 * chips.inset, boxTop + 10)
            box: Qt.rect(boxLeft, boxTop, Math.max(chipRight, detailsRight) + chips.inset - boxLeft, height - boxTop)
            color: Theme.faded(Theme.dark ? Theme.surface1 : Theme.surface, Theme.dark ? 0.55 : 0.6)
            borderColor: Theme.faded(Theme.key, 0.85)
        }
        Chips {
            id: upper
            y: chips.joined ? chips.inset : 0
            choices: chips.choices
            caption: chips.caption
            onPressed: value => chips.chosen(value)
        }
        Chips {
            id: lower
            y: upper.y + chips.side + 8
            visible: chips.joined
            choices: chips.details
            caption: chips.detailCaption
            soft: true
            onPressed: value => chips.detailChosen(value)
        }
    }
}
