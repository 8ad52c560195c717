// Makes the next dart of its pad a double or a treble; pressed again, a single.
import QtQuick
import Tarnwick.Screens

DartModifierKey {
    required property var grid // has the `multiplier` of its next dart
    required property int multiplier

    prefix: multiplier === 2 ? "D" : "T"
    modifierColor: DartColors.of(multiplier)
    highlighted: grid.multiplier === multiplier
    onTriggered: grid.multiplier = highlighted ? 1 : multiplier
}
