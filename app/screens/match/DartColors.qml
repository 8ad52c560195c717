// Marks doubles and trebles, on keys and in what was thrown.
pragma Singleton
import QtQuick
import Tarnwick.Ui

QtObject {
    readonly property color doubled: "#448AFF"
    readonly property color trebled: "#E040FB"

    function of(multiplier) {
        return multiplier === 2 ? doubled : multiplier === 3 ? trebled : Theme.surfaceText
    }
}
