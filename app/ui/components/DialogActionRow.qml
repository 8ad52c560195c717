// The main button of a dialog and, where there is something to keep, a save key beside it.
import QtQuick
import Tarnwick.Ui

Row {
    id: row

    property alias text: main.text
    property bool offerSave: false
    signal triggered
    signal saveRequested

    spacing: 8

    Button {
        id: main
        onClicked: row.triggered()
    }
    IconButton {
        visible: row.offerSave
        side: main.height
        iconName: "floppy-disk"
        iconSize: 20
        color: "white"
        fill: "#4CAF50"
        tip: Texts.saveLabel
        onClicked: row.saveRequested()
    }
}
