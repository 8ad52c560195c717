// A figure as large as its tile allows, with its name above and what else there is to say below.
import QtQuick
import Tarnwick.Screens

Panel {
    id: tile

    required property var figure // StatsFigure
    property string widest: "88.88" // that is to fit, so that the size is the same in all tiles of a kind
    property real captionSize: Math.round(Sizes.scaledForWidth(14))
    // For all tiles of a row, so that their figures stand on one line.
    property int labelLines: 1
    property bool hasCaption: figure.caption
    readonly property color quiet: figure.isHeadline ? Theme.keyInk : Theme.mutedText
    readonly property real inset: 6
    readonly property real lineHeight: Math.ceil(captionSize * 1.25)
    readonly property real labelHeight: labelLines * lineHeight
    readonly property real captionHeight: hasCaption ? lineHeight : 0

    radius: 10
    color: figure.isHeadline ? Theme.faded(Theme.key, 0.07) : Theme.faded(Theme.dark ? Theme.surface4 : Theme.surface, Theme.dark ? 0.3 : 0.6)
    borderWidth: figure.isHeadline ? 2 : 1
    borderColor: figure.isHeadline ? Theme.faded(Theme.key, 0.7) : Theme.faded(Theme.surfaceText, 0.12)

    component Small: Label {
        anchors { left: parent.left; right: parent.right; margins: tile.inset }
        color: tile.quiet
        font { pixelSize: tile.captionSize; weight: Font.Medium }
        horizontalAlignment: Text.AlignHCenter
    }

    // All three around the middle of the tile, as close as the figure is high.
    Item {
        y: number.middle - number.digits / 2 - number.air - height
        width: parent.width
        height: tile.labelHeight

        Small {
            // Scripts with higher lines keep to the middle of theirs.
            anchors { bottom: parent.bottom; bottomMargin: Math.min(0, (tile.lineHeight - contentHeight / lineCount) / 2) }
            text: tile.figure.label
            wrapMode: tile.labelLines > 1 ? Text.WordWrap : Text.NoWrap
            maximumLineCount: 2
            height: 2 * tile.labelHeight // only the width makes it smaller
            fontSizeMode: Text.Fit
            minimumPixelSize: 12
            verticalAlignment: Text.AlignBottom
            elide: Text.ElideRight
            ToolTip.text: text
            ToolTip.visible: truncated && hover.hovered

            HoverHandler { id: hover }
        }
    }
    FittedFigure {
        id: number

        readonly property real side: tile.width < 130 ? 11 : 14
        readonly property real air: Math.max(3, Math.min(14, tile.height * 0.06))
        readonly property real digits: digitHeight * size
        readonly property real middle: y + height / 2

        function digitsOf(figure) {
            return figure.replace(/\D/g, "").length
        }

        x: side - unit.room / 2
        width: tile.width - 2 * side
        y: Math.round((tile.labelHeight - tile.captionHeight) / 2)
        height: tile.height
        mostHeight: Math.max(14, tile.height - Math.max(14, tile.height * 0.13) - tile.labelHeight - tile.captionHeight - 2 * air)
        text: tile.figure.value
        widestText: (digitsOf(text) > digitsOf(tile.widest) ? text.replace(/\d/g, "8") : tile.widest) + (unit.visible ? "8" : "")
        weight: Font.Bold
        color: tile.figure.isHeadline ? Theme.keyInk : Theme.surfaceText
    }
    TextMetrics { id: digits; font { family: Sizes.fontFamily; pixelSize: 100; weight: Font.Bold; letterSpacing: -3 } text: number.text }
    Label {
        id: unit

        readonly property real room: visible ? 0.5 * number.size : 0

        visible: text
        x: number.x + (number.width + digits.tightBoundingRect.width * number.size / 100) / 2 + 0.05 * number.size
        y: number.middle + number.digits / 2 - baselineOffset
        text: tile.figure.unit
        color: number.color
        font { pixelSize: Math.max(1, Math.round(0.55 * number.size)); bold: true }
    }
    Small {
        id: caption
        y: number.middle + number.digits / 2 + number.air
        text: tile.figure.caption
        height: tile.lineHeight
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 12
    }
}
