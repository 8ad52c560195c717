// In a page's header: exports the page's figures, after asking for the format.
import Tarnwick.Screens

HeaderIconButton {
    id: key

    required property var exportable // a function that gives what to export: all figures, or those that show

    iconName: "file-export"
    tip: Texts.exportLabel
    onClicked: formats.open()

    PopupLoader {
        id: formats
        sourceComponent: ExportFormatSheet {
            onChosen: (format, all) => Exports.write(key.exportable(all), format)
        }
    }
}
