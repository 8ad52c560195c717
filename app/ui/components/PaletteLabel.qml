// A palette's name, with a gem in its colour.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Ui

RowLayout {
    required property string palette
    property bool current: false
    property real size: Sizes.bodyText
    readonly property string name: Texts[palette + "Label"]

    spacing: Sizes.scaledForWidth(8)

    Label {
        Layout.fillWidth: true
        text: parent.name
        font { bold: parent.current; pixelSize: parent.size }
        elide: Text.ElideRight
    }
    Icon { name: "gem"; size: 1.3 * parent.size; color: Theme.keyOf(parent.palette) }
}
