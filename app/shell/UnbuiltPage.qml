// Stands in for a page that nobody has built yet.
import QtQuick
import Tarnwick.Shell

Column {
    required property Page page

    spacing: Sizes.scaledForWidth(12)
    topPadding: Sizes.scaledForWidth(32)

    Label {
        anchors.horizontalCenter: parent.horizontalCenter
        text: Texts[page.title]
        font { pixelSize: Sizes.headlineText; bold: true }
    }
    Label {
        anchors.horizontalCenter: parent.horizontalCenter
        text: "This page isn't built yet."
        color: Theme.mutedText
    }
}
