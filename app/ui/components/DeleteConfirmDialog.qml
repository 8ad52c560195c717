// Asks before anything is deleted: `accepted` is the only yes.
import QtQuick
import Tarnwick.Ui

Dialog {
    id: dialog

    property string question: Texts.confirmRemoveSelectedItem
    property var teams: [] // the names of those that go, too

    title: Texts.confirmRemovalTitle

    Flickable {
        implicitWidth: column.implicitWidth
        implicitHeight: Math.min(column.height, Sizes.height / 2)
        width: dialog.availableWidth
        height: implicitHeight
        contentHeight: column.height
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        ScrollBar.vertical: ScrollBar {}

        Column {
            id: column
            width: parent.width
            spacing: 12

            Label {
                width: parent.width
                text: dialog.question
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                visible: dialog.teams.length > 0
                text: Texts.alsoRemovesTeams
                color: Theme.error
                font.bold: true
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                visible: dialog.teams.length > 0
                text: dialog.teams.map(team => "• " + team).join("\n")
                elide: Text.ElideRight
            }
        }
    }

    footer: DialogButtonBox {
        Button {
            text: Texts.confirmLabel
            DialogButtonBox.buttonRole: DialogButtonBox.AcceptRole
        }
    }
}
