// What a setting is called, after its icon.
import QtQuick
import QtQuick.Layouts
import Tarnwick

RowLayout {
    property alias iconName: icon.name
    property alias text: label.text

    spacing: Sizes.scaledForWidth(12)

    Icon {
        id: icon
        Layout.preferredWidth: Sizes.scaledForWidth(24)
        color: Theme.key
    }
    Label {
        id: label
        Layout.fillWidth: true
        font.pixelSize: Sizes.largeText
        wrapMode: Text.Wrap
    }
}
