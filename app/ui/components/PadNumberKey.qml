// A number of the dart pad, as large as its key allows.
import QtQuick
import Tarnwick.Ui

PadKey {
    id: key

    property int number

    tip: number
    implicitWidth: Sizes.scaledForWidth(56)
    implicitHeight: Sizes.scaledForWidth(48)

    Label {
        anchors { fill: parent; margins: Sizes.scaledForWidth(3) }
        text: key.number
        color: key.enabled ? Theme.surfaceText : key.disabledInk
        font { pixelSize: Math.min(key.height * 0.55, key.width * 0.5); weight: Font.Medium }
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
}
