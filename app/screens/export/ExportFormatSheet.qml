// Asks for the format of a document, and whether it is to hold all figures.
import QtQuick
import Tarnwick.Screens

BottomSheet {
    id: sheet

    signal chosen(string format, bool all)

    title: Texts.exportFormatLabel
    height: headerHeight + all.height + choices.spacing + formats.height + 2 * padding

    Column {
        id: choices
        width: parent.width
        spacing: 8

        CheckBox {
            id: all
            width: parent.width
            text: Texts.exportAllStatistics
        }
        ExportFormats {
            id: formats
            width: parent.width
            onChosen: format => {
                sheet.chosen(format, all.checked)
                sheet.close()
            }
        }
    }
}
