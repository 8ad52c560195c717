// A number or a dart on a score pad, as large as its key allows.
import QtQuick
import Tarnwick.Ui

PadKey {
    id: key

    property int number
    property string text: number
    property color textColor: Theme.surfaceText
    property real textSize: Math.min(height * 0.6, width * 0.42)

    tip: text
    implicitWidth: Sizes.scaledForWidth(56)
    implicitHeight: Sizes.scaledForWidth(48)

    Label {
        id: label
        anchors.fill: parent
        bottomPadding: 0.06 * key.textSize // centres the digits, not their line
        text: key.text
        color: key.enabled ? key.textColor : Theme.surfaceText
        opacity: key.enabled ? 1 : 0.45
        font { pixelSize: key.textSize; weight: Font.Medium }
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
}
