// The keys for a visit, typed as a total or dart by dart, arranged as the user likes it.
import QtQuick
import Tarnwick.Screens

PadGrid {
    id: pad

    required property X01Input input
    readonly property bool dartByDart: input.view.dartByDart
    property int multiplier: 1 // of the next dart

    function toggleMultiplier(chosen) {
        multiplier = multiplier === chosen ? 1 : chosen
    }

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
    component ActionKey: PadIconButton {
        iconSize: Math.min(48, height * 0.7, width * 0.6)
        highlighted: pad.input.litKey === parent.key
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
        DartModifierKey {
            prefix: "D"
            modifierColor: DartColors.doubled
            enabled: !pad.input.view.locked
            highlighted: pad.multiplier === 2
            onTriggered: pad.toggleMultiplier(2)
        }
    }
    Component {
        id: trebleKey
        DartModifierKey {
            prefix: "T"
            modifierColor: DartColors.trebled
            enabled: !pad.input.view.locked
            highlighted: pad.multiplier === 3
            onTriggered: pad.toggleMultiplier(3)
        }
    }
    Component {
        id: checkKey
        ActionKey {
            iconName: "check"
            tip: Texts.checkScoreLabel
            enabled: pad.input.view.canCheck
            onTriggered: pad.input.checkTypedScore()
        }
    }
    Component {
        id: undoKey
        ActionKey {
            iconName: "arrow-rotate-left"
            tip: Texts.revertScore
            enabled: pad.input.view.canUndo
            onTriggered: pad.input.undoVisit()
        }
    }
    Component {
        id: removeKey
        ActionKey {
            iconName: "delete-left"
            iconColor: "#EF6C00"
            tip: Texts.removeScore
            enabled: !pad.input.view.locked
            onTriggered: pad.input.removeLast()
            onHeld: pad.input.removeAll()
        }
    }
    Component {
        id: enterKey
        ActionKey {
            iconName: "arrow-right"
            iconColor: "white"
            fill: "#2E7D32"
            tip: Texts.enterScore
            enabled: pad.input.view.canEnter
            onTriggered: pad.input.enterVisit()
        }
    }
}
