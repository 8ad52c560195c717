// What belongs to one label of a form, and what there is to say about it.
import QtQuick
import Tarnwick.Screens

Column {
    id: row

    property string label
    property var message // { text, name }: a message of the catalogue and whom it speaks of
    readonly property bool invalid: message?.text ?? false
    default property alias field: holder.data

    spacing: 6

    Label {
        width: parent.width
        text: row.label
        color: Theme.mutedText
        font { weight: Font.Medium; pixelSize: Sizes.smallText }
    }
    Item {
        id: holder
        width: parent.width
        height: childrenRect.height
    }
    Label {
        width: parent.width
        visible: row.invalid
        text: row.invalid ? Texts.fill(Texts[row.message.text], { name: row.message.name }) : ""
        color: Theme.error
        font { weight: Font.Medium; pixelSize: Sizes.smallText }
        wrapMode: Text.Wrap
    }
}
