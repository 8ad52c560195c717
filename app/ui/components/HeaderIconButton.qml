// A button of the page header; pages use it for the actions that they put there.
import QtQuick
import Tarnwick.Ui

IconButton {
    property bool compact: false

    focusPolicy: Qt.TabFocus // after a click, the page goes on listening to the keyboard
    side: Sizes.scaledForWidth(compact ? 32 : 40)
    color: Theme.faded(Theme.surfaceText, enabled ? 0.68 : 0.28)
}
