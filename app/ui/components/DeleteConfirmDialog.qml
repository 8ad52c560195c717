// Asks before anything is deleted: `accepted` is the only yes.
import QtQuick
import Tarnwick.Ui

Dialog {
    id: dialog

    title: Texts.confirmRemovalTitle

    Label {
        width: dialog.availableWidth
        text: Texts.confirmRemoveSelectedItem
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }

    footer: DialogButtonBox {
        Button {
            text: Texts.confirmLabel
            DialogButtonBox.buttonRole: DialogButtonBox.AcceptRole
        }
    }
}
