// One of several things to choose from. The arrow keys go from one to the next, and choose it where only
// one can be chosen.
import QtQuick
import Tarnwick.Ui

AbstractButton {
    id: choice

    required property int index
    required property Choices choices // which make it

    function go(event, to) {
        const next = choices.itemAt(to)
        event.accepted = next !== null
        if (!next)
            return
        next.forceActiveFocus(Qt.TabFocusReason)
        if (!choices.several)
            next.clicked()
    }

    focusPolicy: index === choices.stop ? Qt.StrongFocus : Qt.ClickFocus
    Accessible.role: choices.several ? Accessible.CheckBox : Accessible.RadioButton
    onActiveFocusChanged: if (activeFocus) choices.stop = index
    onCheckedChanged: if (checked && !choices.several) choices.stop = index
    Keys.onLeftPressed: event => go(event, index + (mirrored ? 1 : -1))
    Keys.onRightPressed: event => go(event, index + (mirrored ? -1 : 1))
    Keys.onUpPressed: event => go(event, index - choices.perRow)
    Keys.onDownPressed: event => {
        const rowEnd = index - index % choices.perRow + choices.perRow
        go(event, rowEnd < choices.count ? Math.min(index + choices.perRow, choices.count - 1) : -1)
    }
}
