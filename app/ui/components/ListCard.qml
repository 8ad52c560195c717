// A row of a PagedListView. A press selects it; its content reads `row`, all that its list tells of it.
import QtQuick
import Tarnwick.Ui

AbstractButton {
    id: card

    required property int index
    required property string uid
    required property bool selected
    required property var row
    readonly property bool current: GridView.isCurrentItem
    readonly property real gap: GridView.view?.gap ?? 0

    width: GridView.view?.cellWidth ?? 0
    height: GridView.view?.cellHeight ?? 0
    // The gap to the next cards belongs to the button, but not to its box.
    leftInset: mirrored ? gap : 0
    rightInset: mirrored ? 0 : gap
    bottomInset: gap
    leftPadding: leftInset + 10
    rightPadding: rightInset + 10
    bottomPadding: gap
    focusPolicy: current || activeFocus ? Qt.StrongFocus : Qt.ClickFocus // one stop for the tab key; arrows do the rest
    checked: selected
    Accessible.role: Accessible.CheckBox
    Accessible.name: row.name ?? ""
    onClicked: {
        GridView.view.currentIndex = index
        GridView.view.model.toggle(uid)
    }

    background: SurfaceBox { chosen: card.selected; control: card }
}
