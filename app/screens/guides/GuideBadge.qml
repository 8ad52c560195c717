// The icon of a guide's game in its rounded box.
import QtQuick
import Tarnwick.Screens

Rectangle {
    property alias iconName: icon.name

    implicitWidth: Math.round(Sizes.scaledForWidth(64))
    implicitHeight: implicitWidth
    radius: width / 4
    color: Theme.faded(Theme.key, Theme.dark ? 0.2 : 0.16)

    Icon {
        id: icon
        anchors.centerIn: parent
        size: Math.round(parent.width * 0.54)
        color: Theme.keyInk
    }
}
