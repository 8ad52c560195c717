// People in an order that hands can change. The mouse drags a row, and so does a finger that has held it
// for a moment; on the keyboard the space bar takes one up, the arrow keys carry it, and the space bar puts
// it down. The owner keeps the order.
import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

FocusScope { // the keyboard stays in it when the row that had it is gone
    id: list

    property var rows: [] // of { uid, name, color, icon, editable }
    property int places: 0 // how many show, also while nobody has them
    property bool removable: true
    property Item whenEmpty: null // gets the keyboard when the last row is gone
    signal moved(int from, int to)
    signal removeRequested(string uid)
    signal editRequested(string uid)

    readonly property real rowHeight: Math.round(Sizes.scaledForWidth(46))
    readonly property real step: rowHeight + 8
    property int current: 0 // the one row that the tab key stops at
    property bool carries: false // the keyboard has it
    property int dragged: -1 // the mouse or a finger has it
    property real dragY: 0
    property bool slides: false // rows do, that make way for it
    readonly property int target: Math.max(0, Math.min(rows.length - 1, Math.round(dragY / step)))

    function go(to, carry) {
        if (to < 0 || to >= rows.length)
            return
        if (carry)
            moved(current, to)
        cells.itemAt(to).forceActiveFocus(Qt.TabFocusReason)
        current = to
        carries = carry // whoever loses the keyboard puts the row down
    }

    function drop() {
        slides = false // first: each row belongs in its place at once
        dragged = -1
    }

    implicitWidth: Sizes.scaledForWidth(320)
    implicitHeight: Math.max(places, rows.length) * step - 8

    Repeater {
        model: Math.max(0, list.places - list.rows.length)

        Rectangle {
            readonly property int place: list.rows.length + index

            y: place * list.step
            width: list.width
            height: list.rowHeight
            radius: 12
            color: "transparent"
            border { width: 1; color: Theme.faded(Theme.surfaceText, 0.07) }
            Label {
                anchors { left: parent.left; leftMargin: 8; verticalCenter: parent.verticalCenter }
                width: 16
                text: parent.place + 1
                color: Theme.mutedText
                font { bold: true; pixelSize: Sizes.smallText }
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }

    Repeater {
        id: cells
        // By number, so that the keyboard stays where it is when the owner makes its rows anew.
        model: list.rows.length
        onCountChanged: {
            list.current = Math.max(0, Math.min(list.current, count - 1))
            if (list.activeFocus)
                (itemAt(list.current) ?? list.whenEmpty)?.forceActiveFocus(Qt.TabFocusReason)
        }

        T.Control {
            id: cell

            readonly property var content: list.rows[index] ?? {}
            readonly property bool current: index === list.current
            readonly property bool carried: current && list.carries
            readonly property bool dragged: index === list.dragged
            // Rows make way for the one that is dragged over them.
            readonly property int place: list.dragged < 0 ? index
                                         : index > list.dragged && index <= list.target ? index - 1
                                         : index < list.dragged && index >= list.target ? index + 1
                                         : dragged ? list.target : index

            y: dragged ? list.dragY : place * list.step
            z: dragged ? 1 : 0
            width: list.width
            height: list.rowHeight
            focusPolicy: current ? Qt.TabFocus : Qt.NoFocus
            Accessible.role: Accessible.ListItem
            Accessible.name: content.name ?? ""
            Behavior on y { enabled: list.slides && !cell.dragged; NumberAnimation { duration: 120 } }

            onActiveFocusChanged: if (!activeFocus) list.carries = false
            Keys.onUpPressed: list.go(index - 1, carried)
            Keys.onDownPressed: list.go(index + 1, carried)
            Keys.onSpacePressed: event => { if (!event.isAutoRepeat) list.carries = !list.carries }
            Keys.onDeletePressed: event => { if (list.removable && !event.isAutoRepeat) list.removeRequested(content.uid) }
            Keys.onEscapePressed: event => {
                event.accepted = list.carries
                list.carries = false
            }

            Rectangle { // nothing shines through what lies on top
                anchors.fill: parent
                visible: cell.dragged
                radius: 12
                color: Theme.surface3
            }
            SurfaceBox {
                anchors.fill: parent
                chosen: cell.dragged || cell.carried
                FocusRing { visible: cell.visualFocus; gap: 0; radius: parent.radius }
            }
            MouseArea {
                property real grip
                property bool isFinger: false

                function drag(y) {
                    list.dragY = Math.max(0, Math.min((list.rows.length - 1) * list.step, y))
                    list.dragged = index
                    list.slides = true
                }

                anchors.fill: parent
                preventStealing: cell.dragged || pressed && !isFinger // by a page that scrolls
                cursorShape: pressed ? Qt.ClosedHandCursor : Qt.OpenHandCursor
                onPressed: mouse => {
                    grip = mouse.y
                    isFinger = mouse.source !== Qt.MouseEventNotSynthesized
                }
                onPressAndHold: if (isFinger) drag(cell.y)
                onPositionChanged: mouse => {
                    const y = mapToItem(list, 0, mouse.y).y - grip
                    if (cell.dragged || !isFinger && Math.abs(y - cell.y) >= 6)
                        drag(y)
                }
                onReleased: {
                    const from = list.dragged
                    const to = list.target
                    list.drop()
                    if (from >= 0 && from !== to)
                        list.moved(from, to)
                }
                onCanceled: list.drop()
            }
            ParticipantRow {
                anchors.fill: parent
                place: cell.place + 1
                placeIcon: cell.carried ? "arrows-up-down" : ""
                name: cell.content.name ?? ""
                color: cell.content.color ?? "grey"
                iconName: cell.content.icon ?? "user"
                editable: cell.content.editable ?? false
                deletable: list.removable
                keysInTabOrder: cell.current
                onEditRequested: list.editRequested(cell.content.uid)
                onDeleteRequested: list.removeRequested(cell.content.uid)
            }
        }
    }
}
