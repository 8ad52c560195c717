// Stands for somebody beside their name: an icon on a disc, both in their colour. A check mark takes
// its place where they are chosen.
import QtQuick
import Tarnwick.Ui

Rectangle {
    id: avatar

    property string iconName: "user"
    property color personColor
    property bool chosen: false

    implicitWidth: Math.round(Sizes.scaledForWidth(32))
    implicitHeight: implicitWidth
    radius: width / 2
    color: chosen ? Theme.keyFill : Theme.faded(personColor, Theme.dark ? 0.24 : 0.16)

    Icon {
        anchors.centerIn: parent
        name: avatar.chosen ? "check" : avatar.iconName
        size: avatar.width * 0.46
        color: avatar.chosen ? Theme.keyText : Qt.tint(avatar.personColor, Theme.dark ? "#40FFFFFF" : "#73000000")
    }
}
