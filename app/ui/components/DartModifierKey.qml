// Makes the next dart a double ("D") or a treble ("T").
import QtQuick
import Tarnwick.Ui

PadKey {
    id: key

    property alias prefix: label.text
    property color modifierColor: Theme.keyInk
    property real textSize: Math.min(height * 0.55, width * 0.5)

    tip: prefix
    highlight: modifierColor
    highlightFill: Theme.faded(modifierColor, (Theme.dark ? 85 : 45) / 255)
    border.width: highlighted ? 2 : 1
    implicitWidth: Sizes.scaledForWidth(56)
    implicitHeight: Sizes.scaledForWidth(48)

    Label {
        id: label
        anchors.centerIn: parent
        color: key.enabled ? key.modifierColor : key.disabledInk
        font { pixelSize: key.textSize; bold: true }
    }
}
