// Empties a text field; its owner shows it while there is something to clear.
import QtQuick
import Tarnwick.Ui

IconButton {
    side: Sizes.scaledForWidth(32)
    iconName: "xmark"
    iconSize: Sizes.scaledForWidth(16)
    color: Theme.mutedText
}
