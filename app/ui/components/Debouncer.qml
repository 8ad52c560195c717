// Runs an action once the calls for it have ceased for a moment: only the last one counts.
import QtQuick

Timer {
    property var action

    function run(newAction) {
        action = newAction
        restart()
    }

    interval: 400
    onTriggered: action()
}
