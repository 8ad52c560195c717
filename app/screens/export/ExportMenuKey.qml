// Opens a small menu with the formats of documents.
import QtQuick
import Tarnwick.Screens

IconButton {
    id: key

    signal chosen(string format)

    iconName: "file-export"
    tip: Texts.exportLabel
    onClicked: menu.open()

    Popup {
        id: menu

        x: key.mirrored ? 0 : key.width - width
        y: key.height + 4
        width: Math.round(Sizes.scaledForWidth(240))
        margins: 8
        focus: true

        ExportFormats {
            width: parent.width
            onChosen: format => {
                menu.close()
                key.chosen(format)
            }
        }
    }
}
