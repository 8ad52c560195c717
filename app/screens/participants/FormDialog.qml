// What the forms of a player and a team have in common. It closes when its model has saved, and stays
// as it was when that failed.
import QtQuick
import Tarnwick.Screens

Dialog {
    id: dialog

    required property QtObject form
    signal saved(var record)
    default property alias content: holder.data
    readonly property bool saving: form.saving

    horizontalPadding: Math.round(Sizes.scaledForWidth(24))
    bottomPadding: horizontalPadding
    closePolicy: saving ? Popup.NoAutoClose : Popup.CloseOnEscape
    header.enabled: !saving
    header.opacity: holder.opacity

    Connections {
        target: dialog.form
        function onSaved(record) {
            dialog.saved(record)
            dialog.close()
        }
    }

    contentItem: Item {
        implicitWidth: holder.childrenRect.width
        implicitHeight: holder.childrenRect.height

        Item {
            id: holder
            anchors.fill: parent
            enabled: !dialog.saving
            opacity: dialog.saving ? 0 : 1
            Behavior on opacity { NumberAnimation { duration: 150 } } // most are saved before anybody notices
        }
        BusyIndicator {
            anchors.centerIn: parent
            width: 100
            height: 100
            visible: dialog.saving
            opacity: 1 - holder.opacity
        }
    }
}
