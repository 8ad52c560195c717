// ChoiceButtons side by side, which are one stop of the tab key.
import QtQuick

Repeater {
    property bool several: false // can be chosen
    property int perRow: count
    property int stop: 0

    onCountChanged: stop = Math.max(0, Math.min(stop, count - 1))
}
