// What a setting is called, after its icon.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

RowLayout {
    property alias iconName: icon.name
    property alias text: label.text
    property real size: Sizes.largeText

    spacing: Sizes.scaledForWidth(12)

    Icon {
        id: icon
        Layout.preferredWidth: Sizes.scaledForWidth(24)
        color: Theme.keyInk
    }
    Label {
        id: label
        Layout.fillWidth: true
        font.pixelSize: parent.size
        wrapMode: Text.Wrap
    }
}
