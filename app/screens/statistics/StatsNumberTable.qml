// How often each number was hit, and what it brought.
import QtQuick
import Tarnwick.Screens

Column {
    id: table

    required property var heads   // of the columns
    required property var numbers // StatsNumbers
    readonly property real headHeight: 26
    readonly property real leastHeight: headHeight + numbers.length * 28
    readonly property real pitch: (height - headHeight + spacing) / Math.max(1, numbers.length)
    readonly property real labelWidth: Math.round(Math.max(62, width * 0.15))
    readonly property real columnsWidth: width - labelWidth - 20
    readonly property real columnWidth: columnsWidth / Math.max(1, heads.length)
    // The longest count of each column, and a gap. Columns are alike until one of them needs more.
    readonly property var letters: heads.map((head, column) => 1 + Math.max(...numbers.map(number => String(number.counts[column]).length)))
    readonly property real letterWidth: columnsWidth / letters.reduce((sum, count) => sum + count, 0)
    readonly property bool isCrowded: Math.max(...letters) * Sizes.scaledForWidth(9.3) > columnWidth
    readonly property real figureSize: isCrowded ? Math.max(16, Math.min(Sizes.scaledForWidth(17), Math.floor(letterWidth * 1.8)))
                                                 : Math.round(Math.max(18, Math.min(Sizes.scaledForWidth(20), columnWidth * 0.38, pitch * 0.68)))

    function widthOf(column) {
        return isCrowded ? letters[column] * letterWidth : columnWidth
    }

    spacing: 4

    Row {
        anchors { left: parent.left; leftMargin: table.labelWidth }
        height: table.headHeight - table.spacing

        Repeater {
            model: table.heads
            Label {
                width: table.widthOf(index)
                text: modelData
                color: Theme.mutedText
                font { pixelSize: Math.round(Sizes.scaledForWidth(14)); weight: Font.Medium }
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 11
                elide: Text.ElideRight
                leftPadding: 5
                horizontalAlignment: Text.AlignRight
                verticalAlignment: Text.AlignBottom
            }
        }
    }
    Repeater {
        model: table.numbers

        Rectangle {
            readonly property var numbers: modelData

            width: table.width
            height: Math.round((index + 1) * table.pitch) - Math.round(index * table.pitch) - table.spacing
            radius: 8
            color: Theme.faded(Theme.dark ? Theme.surface4 : Theme.surface, Theme.dark ? 0.22 : 0.55)

            Rectangle {
                id: box
                anchors.left: parent.left
                width: table.labelWidth
                height: parent.height
                radius: 8
                color: Theme.faded(Theme.key, index === 0 ? 0.34 : 0.18)

                Label {
                    anchors { fill: parent; margins: 4 }
                    text: modelData.label
                    font { pixelSize: table.figureSize - (index === 0 ? 3 : 0); bold: true }
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: 12
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                }
            }
            Row {
                anchors { left: box.right; verticalCenter: parent.verticalCenter }

                Repeater {
                    model: parent.parent.numbers.counts
                    Label {
                        width: table.widthOf(index)
                        text: modelData
                        opacity: modelData ? 1 : 0.65
                        font { pixelSize: table.figureSize; bold: true }
                        horizontalAlignment: Text.AlignRight
                    }
                }
            }
        }
    }
}
