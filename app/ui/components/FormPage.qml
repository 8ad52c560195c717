// The content of a page of forms: one column, centred in wide windows, that scrolls. Whatever has
// the keyboard stays in view, and the arrow and paging keys that nobody else needs scroll.
import QtQuick
import Tarnwick.Ui

Flickable {
    id: page

    default property alias content: column.data
    readonly property real gap: Sizes.scaledForWidth(16)
    property real sidePadding: Sizes.setupHorizontalPadding
    property real topPadding: gap / 2
    property real bottomPadding: gap
    readonly property Item keyboardItem: Window.activeFocusItem

    Keys.onPressed: event => {
        const steps = {
            [Qt.Key_Up]: -5 * gap, [Qt.Key_Down]: 5 * gap, [Qt.Key_PageUp]: -0.9 * height, [Qt.Key_PageDown]: 0.9 * height,
            [Qt.Key_Home]: -contentHeight, [Qt.Key_End]: contentHeight
        }
        event.accepted = event.key in steps
        if (event.accepted)
            contentY = Math.max(0, Math.min(contentHeight - height, contentY + steps[event.key]))
    }

    contentHeight: column.height
    boundsBehavior: Flickable.StopAtBounds
    clip: true
    ScrollBar.vertical: ScrollBar {}

    onKeyboardItemChanged: show(keyboardItem)
    function show(item) {
        let ancestor = item
        while (ancestor && ancestor !== column)
            ancestor = ancestor.parent
        if (!ancestor)
            return
        const top = item.mapToItem(column, 0, 0).y - gap
        const bottom = top + item.height + 2 * gap
        contentY = Math.max(0, Math.min(top, contentHeight - height, Math.max(contentY, bottom - height)))
    }

    // A press beside the fields ends typing.
    TapHandler { onTapped: page.forceActiveFocus() }

    Column {
        id: column
        x: page.sidePadding
        width: page.width - 2 * x
        topPadding: page.topPadding
        bottomPadding: page.bottomPadding
        spacing: page.gap
    }
}
