// The keys for a visit, typed as a total or dart by dart, arranged as the user likes it.
import QtQuick
import Tarnwick.Screens

PadGrid {
    id: pad

    required property X01Input input
    readonly property bool dartByDart: input.view.dartByDart
    property int multiplier: 1 // of the next dart

    keys: InputPadLayouts.keysOf(Settings.inputPadLayout, dartByDart)
    keyFor: key => ({ check: checkKey, undo: undoKey, remove: removeKey, enter: enterKey, D: doubleKey, T: trebleKey })[key]
                   ?? (dartByDart ? dartKey : digitKey)
    topRowHeight: Math.round(Sizes.responsiveValue(44, 56, 1.15)) - rowGap
    onDartByDartChanged: multiplier = 1

    Connections {
        target: pad.input
        function onScoreNotAllowed(score) {
            Toasts.showToast("error", `${Texts.startLegWithDouble} "${score}" is not allowed!`)
        }
    }

    component NumberKey: PadNumberKey {
        number: parent.key
        textSize: Math.min(pad.leastHeight * 0.6, pad.leastWidth * 0.42)
    }
    component ActionKey: PadActionKey {
        action: parent.key
        highlighted: pad.input.litKey === action
    }

    Component {
        id: digitKey
        NumberKey {
            enabled: pad.input.view.canType
            highlighted: pad.input.litKey === text
            onTriggered: pad.input.typeDigit(number)
        }
    }
    Component {
        id: dartKey
        NumberKey {
            text: pad.input.dartLabel(number, pad.multiplier)
            textColor: DartColors.of(pad.multiplier)
            enabled: pad.input.view.canThrow && !(number === 25 && pad.multiplier === 3)
            onTriggered: {
                pad.input.enterDart(number, pad.multiplier)
                pad.multiplier = 1
            }
        }
    }
    Component {
        id: doubleKey
        MultiplierKey { grid: pad; multiplier: 2; enabled: !pad.input.view.locked }
    }
    Component {
        id: trebleKey
        MultiplierKey { grid: pad; multiplier: 3; enabled: !pad.input.view.locked }
    }
    Component {
        id: checkKey
        ActionKey { Tour.control: "checkScore"; enabled: pad.input.view.canCheck; onTriggered: pad.input.checkTypedScore() }
    }
    Component {
        id: undoKey
        ActionKey { enabled: pad.input.view.canUndo; onTriggered: pad.input.undoVisit() }
    }
    Component {
        id: removeKey
        ActionKey {
            Tour.control: "clearScore"
            enabled: !pad.input.view.locked
            onTriggered: pad.input.removeLast()
            onHeld: pad.input.removeAll()
        }
    }
    Component {
        id: enterKey
        ActionKey { enabled: pad.input.view.canEnter; onTriggered: pad.input.enterVisit() }
    }
}
