// Marks doubles and trebles, on keys and in what was thrown.
pragma Singleton
import QtQuick
import Tarnwick.Ui

QtObject {
    readonly property color doubled: Theme.dark ? "#448AFF" : "#2962C4"
    readonly property color trebled: Theme.dark ? "#E040FB" : "#A52BBB"

    function of(multiplier) {
        return multiplier === 2 ? doubled : multiplier === 3 ? trebled : Theme.surfaceText
    }
}
