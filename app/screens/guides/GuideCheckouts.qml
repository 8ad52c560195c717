// A card of a guide with finishes to learn by heart: a table of scores and darts.
import QtQuick
import Tarnwick.Screens

GuideSection {
    id: card

    property var rows: []

    heading: Texts.keyCheckoutCombinationsHeading

    component Cells: Row {
        id: cells

        required property var texts
        property bool isHeader: false

        Repeater {
            model: cells.texts

            Label {
                width: Math.round(cells.width * (index ? 0.277 : 0.169))
                height: Math.round(Sizes.scaledForWidth(cells.isHeader ? 30 : 37))
                text: modelData
                color: cells.isHeader ? Theme.mutedText : index ? Theme.faded(Theme.surfaceText, 0.82) : Theme.surfaceText
                font {
                    bold: cells.isHeader || !index
                    pixelSize: cells.isHeader ? Sizes.bodyText : index ? Sizes.largeText : Math.round(Sizes.scaledForWidth(19))
                }
                verticalAlignment: Text.AlignVCenter
                elide: Text.ElideRight
            }
        }
    }

    Column {
        width: parent.width

        Cells {
            width: parent.width
            isHeader: true
            texts: [Texts.scoreLabel, Texts.dartOneLabel, Texts.dartTwoLabel, Texts.finishDartThreeLabel]
        }
        Repeater {
            model: card.rows

            Column {
                width: parent.width

                Rectangle { width: parent.width; height: 1; color: Theme.faded(Theme.surfaceText, 0.12) }
                Cells { width: parent.width; texts: modelData }
            }
        }
    }
}
