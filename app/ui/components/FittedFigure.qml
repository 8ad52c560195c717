// A figure as large as its box allows. The box is measured by the widest figure of as many digits,
// so that the size doesn't jump, and the digits are centred themselves, not their line.
import QtQuick
import Tarnwick.Ui

Item {
    id: box

    property string text
    property string widestText: "8".repeat(Math.max(3, text.length)) // has room in any case
    property int weight: Font.Black
    property real mostHeight: Infinity // of a digit
    property color color: Theme.surfaceText

    readonly property real digitHeight: 0.711 // as a share of the font's size
    readonly property real size: Math.floor(Math.min(100 * width / widest.tightBoundingRect.width,
                                                     Math.min(height, mostHeight) / digitHeight))

    component Metrics: TextMetrics {
        font { family: Sizes.fontFamily; pixelSize: 100; weight: box.weight; letterSpacing: -3 }
    }
    Metrics { id: widest; text: box.widestText }
    Metrics { id: own; text: box.text }

    Label {
        x: (box.width - own.tightBoundingRect.width * box.size / 100) / 2 - own.tightBoundingRect.x * box.size / 100
        y: (box.height + box.digitHeight * box.size) / 2 - baselineOffset
        text: box.text
        renderType: Text.NativeRendering // the other way rounds the corners of large digits
        color: box.color
        font { pixelSize: Math.max(1, box.size); weight: box.weight; letterSpacing: -0.03 * box.size }
    }
}
