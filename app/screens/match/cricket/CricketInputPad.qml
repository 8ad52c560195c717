// The keys for a visit, entered dart by dart.
import QtQuick
import Tarnwick.Screens

PadGrid {
    id: pad

    required property CricketMatchModel match
    readonly property var view: match.cricket
    readonly property var targets: view.targets
    property int multiplier: 1 // of the next dart
    readonly property real textSize: Math.min(leastHeight * 0.6, leastWidth * 0.46)

    keys: Sizes.isLandscape ? "10 11 12 13 / 14 15 16 17 / 18 19 20 25 / 0 D T / undo remove enter"
                            : "10 11 12 13 / 14 15 16 17 / 18 19 20 25 0 / undo remove D T enter"
    keyFor: key => ({ undo: undoKey, remove: removeKey, enter: enterKey, D: doubleKey, T: trebleKey })[key] ?? numberKey

    Component {
        id: numberKey
        PadNumberKey {
            id: key

            readonly property var target: pad.targets.find(target => target.number === number)
            readonly property bool exists: !(number === 25 && pad.multiplier === 3)

            number: parent.key
            text: pad.match.dartLabel(number, pad.multiplier)
            textSize: pad.textSize
            textColor: DartColors.of(pad.multiplier)
            enabled: number === 0 ? pad.view.canMiss : pad.view.canThrow && exists && target !== undefined
            takesPress: !(target?.closed ?? false)
            onTriggered: {
                pad.match.enterDart(number, pad.multiplier)
                pad.multiplier = 1
            }

            // A closed number is struck out, as on the board.
            Rectangle {
                visible: !key.takesPress
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width
                height: 3
                color: Theme.surfaceText
                opacity: 0.78
            }
        }
    }
    Component {
        id: doubleKey
        MultiplierKey { grid: pad; multiplier: 2; textSize: pad.textSize; enabled: !pad.match.view.locked }
    }
    Component {
        id: trebleKey
        MultiplierKey { grid: pad; multiplier: 3; textSize: pad.textSize; enabled: !pad.match.view.locked }
    }
    Component {
        id: undoKey
        PadActionKey { action: parent.key; enabled: pad.view.canUndo; onTriggered: pad.match.undoVisit() }
    }
    Component {
        id: removeKey
        PadActionKey {
            Tour.control: "clearScore"
            action: parent.key
            enabled: pad.view.canRemove
            onTriggered: pad.match.removeLastDart()
            onHeld: pad.match.removeAllDarts()
        }
    }
    Component {
        id: enterKey
        PadActionKey { Tour.control: "checkScore"; action: parent.key; enabled: pad.view.canEnter; onTriggered: pad.match.enterVisit() }
    }
}
