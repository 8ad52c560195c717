// The icon keys beside the numbers, which look the same on all pads.
import QtQuick
import Tarnwick.Screens

PadIconButton {
    required property string action // "undo", "remove", "enter" or "check"

    iconName: ({ undo: "arrow-rotate-left", remove: "delete-left", enter: "arrow-right", check: "check" })[action]
    iconSize: Math.min(48, height * 0.7, width * 0.6)
    iconColor: action === "remove" ? "#EF6C00" : action === "enter" ? "white" : Theme.keyInk
    fill: action === "enter" ? "#2E7D32" : "transparent"
    tip: ({ undo: Texts.revertScore, remove: Texts.removeScore, enter: Texts.enterScore, check: Texts.checkScoreLabel })[action]
}
