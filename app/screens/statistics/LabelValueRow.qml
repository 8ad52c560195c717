// A figure behind its name.
import QtQuick
import Tarnwick.Screens

Rectangle {
    id: row

    required property var figure // StatsFigure

    radius: 10
    color: Theme.faded(Theme.dark ? Theme.surface4 : Theme.surface, Theme.dark ? 0.22 : 0.55)

    Label {
        anchors { left: parent.left; leftMargin: 14; right: value.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
        text: row.figure.label
        opacity: 0.85
        font.pixelSize: Math.round(Math.max(Sizes.scaledForWidth(15), Math.min(Sizes.scaledForWidth(22), row.height * 0.32)))
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Sizes.bodyText
        elide: Text.ElideRight
        ToolTip.text: text
        ToolTip.visible: truncated && hover.hovered

        HoverHandler { id: hover }
    }
    Label {
        id: value
        anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
        text: row.figure.value
        font { pixelSize: Math.round(Math.max(Sizes.scaledForWidth(20), Math.min(Sizes.scaledForWidth(60), row.height * 0.45))); bold: true }
    }
}
