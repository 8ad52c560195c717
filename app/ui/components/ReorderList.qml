// People in an order that hands can change. The mouse drags a row; on the keyboard the space bar takes
// one up, the arrow keys carry it, and the space bar puts it down. The owner keeps the order.
import QtQuick
import Tarnwick.Ui

Item {
    id: list

    property var rows: [] // of { uid, name, color, icon, editable }
    property int places: 0 // how many show, also while nobody has them
    property bool removable: true
    signal moved(int from, int to)
    signal removeRequested(string uid)
    signal editRequested(string uid)

    readonly property real rowHeight: Math.round(Sizes.scaledForWidth(46))
    readonly property real step: rowHeight + 8
    property int current: 0 // the one row that the tab key stops at
    property bool carries: false // the keyboard has it
    property int dragged: -1 // the mouse has it
    property real dragY: 0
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

    implicitWidth: Sizes.scaledForWidth(320)
    implicitHeight: Math.max(places, rows.length) * step - 8
    onRowsChanged: current = Math.max(0, Math.min(current, rows.length - 1))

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

        Item {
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
            activeFocusOnTab: current
            Accessible.role: Accessible.ListItem
            Accessible.name: content.name ?? ""
            Behavior on y { enabled: list.dragged >= 0 && !cell.dragged; NumberAnimation { duration: 120 } }

            onActiveFocusChanged: if (!activeFocus) list.carries = false
            Keys.onUpPressed: list.go(index - 1, carried)
            Keys.onDownPressed: list.go(index + 1, carried)
            Keys.onSpacePressed: list.carries = !list.carries
            Keys.onDeletePressed: if (list.removable) list.removeRequested(content.uid)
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
                FocusRing { visible: cell.activeFocus; gap: 0; radius: parent.radius }
            }
            MouseArea {
                property real grip

                anchors.fill: parent
                preventStealing: true // by a page that scrolls
                cursorShape: pressed ? Qt.ClosedHandCursor : Qt.OpenHandCursor
                onPressed: mouse => grip = mouse.y
                onPositionChanged: mouse => {
                    const y = mapToItem(list, 0, mouse.y).y - grip
                    if (list.dragged < 0 && Math.abs(y - cell.y) < 6)
                        return
                    list.dragY = Math.max(0, Math.min((list.rows.length - 1) * list.step, y))
                    list.dragged = index
                }
                onReleased: {
                    const from = list.dragged
                    const to = list.target
                    list.dragged = -1
                    if (from >= 0 && from !== to)
                        list.moved(from, to)
                }
                onCanceled: list.dragged = -1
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
