// The formats of documents, to choose one.
import QtQuick
import Tarnwick.Screens

Column {
    id: formats

    signal chosen(string format)

    height: 2 * excel.height + spacing // at once, for the popup around it
    spacing: 8

    component Format: ChoiceTile {
        required property string format

        Keys.onUpPressed: nextItemInFocusChain(false).forceActiveFocus(Qt.BacktabFocusReason)
        Keys.onDownPressed: nextItemInFocusChain().forceActiveFocus(Qt.TabFocusReason)
        onClicked: formats.chosen(format)
    }

    Format {
        id: excel
        focus: true
        format: "excel"
        iconName: "file-excel"
        color: "#4CAF50"
        text: Texts.excelFormatLabel
        details: "XLSX"
    }
    Format {
        format: "pdf"
        iconName: "file-pdf"
        color: "#EF5350"
        text: Texts.pdfFormatLabel
        details: "PDF"
    }
}
