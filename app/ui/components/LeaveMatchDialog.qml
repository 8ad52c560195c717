// Asks before an unfinished match is left. Both ways out take time: the match page calls accept()
// when the match is discarded or safely saved, and leaves the dialog open when saving failed.
import QtQuick
import Tarnwick.Ui

Dialog {
    id: dialog

    signal discardRequested
    signal saveRequested

    title: Texts.confirmExit

    Label {
        width: dialog.availableWidth
        text: Texts.confirmCloseMatch
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }

    footer: DialogButtonBox {
        Button {
            text: Texts.exit
            color: "#C62828"
            textColor: "white"
            DialogButtonBox.buttonRole: DialogButtonBox.ActionRole
            onClicked: dialog.discardRequested()
        }
        Button {
            text: Texts.quitAndSave
            DialogButtonBox.buttonRole: DialogButtonBox.ActionRole
            onClicked: dialog.saveRequested()
        }
    }
}
