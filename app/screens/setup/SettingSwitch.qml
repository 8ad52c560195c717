// A setting that is on or off. A press anywhere on its row changes it.
import QtQuick
import Tarnwick.Screens

SettingRow {
    id: row

    property bool checked
    property string hint
    signal toggled(bool checked)

    MouseArea {
        parent: row
        z: -1
        anchors.fill: parent
        onClicked: row.toggled(!row.checked)
    }
    Switch {
        id: control
        anchors.left: parent.left
        height: row.lineHeight
        padding: 0
        Accessible.name: row.label
        checked: row.checked
        onToggled: row.toggled(checked)
    }
    Label {
        anchors { left: control.right; leftMargin: 14; right: parent.right; verticalCenter: control.verticalCenter }
        text: row.hint
        color: Theme.mutedText
        font.pixelSize: Sizes.smallText
        wrapMode: Text.Wrap
    }
}
