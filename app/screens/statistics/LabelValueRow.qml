// A figure behind its name, and what else there is to say below the name.
import QtQuick
import Tarnwick.Screens

Rectangle {
    id: row

    required property var figure // StatsFigure
    readonly property color ink: figure.isHeadline ? Theme.keyInk : Theme.surfaceText
    readonly property real figureSize: {
        if (!figure.isHeadline)
            return Math.round(Math.max(Sizes.scaledForWidth(20), Math.min(Sizes.scaledForWidth(60), height * 0.45)))
        return Math.floor(Math.min(height * 0.85, 100 * width * 0.55 / (widest.advanceWidth + (figure.unit ? 55 : 0))))
    }

    radius: 10
    color: figure.isHeadline ? Theme.faded(Theme.key, 0.07) : Theme.faded(Theme.dark ? Theme.surface4 : Theme.surface, Theme.dark ? 0.22 : 0.55)
    border { width: figure.isHeadline ? 2 : 0; color: Theme.faded(Theme.key, 0.7) }

    TextMetrics { id: widest; font { family: Sizes.fontFamily; pixelSize: 100; bold: true; letterSpacing: -3 } text: "88.88" }

    component Name: Label {
        width: parent.width
        color: row.ink
        fontSizeMode: Text.HorizontalFit
        elide: Text.ElideRight
        ToolTip.text: text
        ToolTip.visible: truncated && hover.hovered

        HoverHandler { id: hover }
    }

    Column {
        anchors { left: parent.left; leftMargin: 14; right: value.left; rightMargin: 8; verticalCenter: parent.verticalCenter }

        Name {
            text: row.figure.label
            wrapMode: row.figure.isHeadline ? Text.Wrap : Text.NoWrap // beside the large figure
            maximumLineCount: 2
            elide: row.figure.isHeadline ? Text.ElideNone : Text.ElideRight
            height: contentHeight // less than it asks for when the letters were made to fit
            opacity: row.figure.isHeadline ? 1 : 0.85
            font.pixelSize: caption.visible ? caption.font.pixelSize : Math.round(Math.max(Sizes.scaledForWidth(15), Math.min(Sizes.scaledForWidth(22), row.height * 0.32)))
            minimumPixelSize: 12
        }
        Name {
            id: caption
            visible: text
            text: row.figure.caption
            opacity: row.figure.isHeadline ? 1 : 0.7
            font.pixelSize: Math.round(Sizes.scaledForWidth(13.6))
            minimumPixelSize: 12
        }
    }
    Item {
        id: value
        anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
        width: number.width
        height: number.height

        Row {
            id: number
            LayoutMirroring.enabled: false // it reads the same everywhere

            Label {
                id: digits
                text: row.figure.value
                color: row.ink
                font { pixelSize: row.figureSize; bold: true; letterSpacing: row.figure.isHeadline ? -0.03 * row.figureSize : 0 }
            }
            Label {
                visible: text
                anchors.baseline: digits.baseline
                leftPadding: 2
                text: row.figure.unit
                color: row.ink
                opacity: 0.8
                font { pixelSize: Math.max(16, Math.round(0.55 * row.figureSize)); bold: true }
            }
        }
    }
}
