// The box behind everything that text is typed into or chosen from.
import QtQuick
import Tarnwick.Ui

Rectangle {
    required property Item field
    readonly property bool invalid: field.invalid ?? false

    radius: 12
    color: Theme.faded(Theme.surface, 0.8)
    border {
        width: field.activeFocus || invalid ? 2 : 1
        color: invalid ? Theme.error : field.activeFocus ? Theme.keyInk : Theme.faded(Theme.surfaceText, field.hovered ? 0.3 : 0.16)
    }
}
