// Stands in for the score log, which nobody has built yet.
import QtQuick
import Tarnwick.Screens

BottomSheet {
    title: Texts.scoreLogTitle
    closable: true
    height: Sizes.scaledForWidth(160)

    Label {
        text: "The score log isn't built yet."
        color: Theme.mutedText
    }
}
