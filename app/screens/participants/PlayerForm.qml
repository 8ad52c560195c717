// Adds a player or renames one.
import QtQuick
import Tarnwick.Screens

FormDialog {
    id: dialog

    property var player // none: a new one

    title: player ? Texts.editPlayerTitle : Texts.addNewPlayer
    width: Math.min(Sizes.width - 32, 480)
    form: PlayerFormModel { id: model }
    Component.onCompleted: if (player) model.edit(player)
    onOpened: name.forceActiveFocus()

    Column {
        width: dialog.availableWidth
        spacing: 24

        FormField {
            width: parent.width
            label: Texts.nameLabel
            message: model.nameError
            NameField {
                id: name
                width: parent.width
                form: model
                onAccepted: model.submit()
            }
        }
        MainKey {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 240)
            iconName: dialog.player ? "check" : "plus"
            text: dialog.player ? Texts.saveLabel : Texts.addLabel
            onClicked: model.submit()
        }
    }
}
