// Shows a PagedList: a header that stays in place, a card for each row, a key for more of them, and a
// word when there are none.
import QtQuick
import Tarnwick.Ui

Item {
    id: view

    required property PagedList list
    property alias delegate: grid.delegate // a ListCard
    property int columns: 1
    property string emptyIcon
    property string emptyText
    property Item whenEmpty: null // gets the keyboard when the last row is gone
    default property alias header: headerRow.data

    Connections {
        target: view.list
        function onAdded(row) {
            grid.currentIndex = row
            grid.positionViewAtIndex(row, GridView.Contain)
        }
        // The key that removes them can't keep the keyboard: nothing is selected now.
        function onRemoved() {
            grid.forceLayout()
            const heir = grid.currentItem ?? view.whenEmpty
            heir?.forceActiveFocus(Qt.TabFocusReason)
        }
        function onFailed() {
            if (grid.count)
                Toasts.showToast("error", Texts.storeFailedMessage)
        }
        function onDamaged() {
            Toasts.tellOfDamage()
        }
    }

    Item {
        id: headerRow
        width: parent.width
        height: 36
    }

    GridView {
        id: grid

        readonly property real gap: 8

        anchors { fill: parent; topMargin: headerRow.height; rightMargin: -gap }
        cellWidth: Math.floor(width / view.columns)
        cellHeight: Math.round(Sizes.scaledForWidth(45)) + gap
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        model: view.list
        onCountChanged: currentIndex = Math.max(0, Math.min(currentIndex, count - 1)) // the tab key stops there
        onCurrentItemChanged: if (activeFocus && currentItem) currentItem.forceActiveFocus(Qt.TabFocusReason)
        ScrollBar.vertical: ScrollBar {
            parent: view
            policy: ScrollBar.AlwaysOn
            anchors { top: grid.top; bottom: grid.bottom; left: parent.right; leftMargin: 1 }
        }

        footer: Item {
            width: grid.width - grid.gap
            height: more.visible || busy.visible ? Sizes.scaledForWidth(60) : 0

            Button {
                id: more
                anchors.centerIn: parent
                visible: view.list.canLoadMore && !view.list.loading && grid.count > 0
                outlined: true
                text: Texts.loadMore
                onClicked: view.list.loadMore()
            }
            BusyIndicator {
                id: busy
                anchors.centerIn: parent
                visible: view.list.loading && grid.count > 0
            }
        }
    }

    Column {
        anchors.verticalCenter: grid.verticalCenter
        width: parent.width
        visible: !grid.count && !view.list.loading
        spacing: 20

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            name: view.emptyIcon
            size: 64
            color: Theme.faded(Theme.surfaceText, 0.24)
        }
        Label {
            width: parent.width
            text: view.list.unreadable ? Texts.storeFailedMessage : view.emptyText
            color: Theme.mutedText
            font.pixelSize: Sizes.largeText
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Button {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: view.list.unreadable
            text: Texts.tryAgain
            onClicked: view.list.reload()
        }
    }
    BusyIndicator {
        anchors.centerIn: grid
        visible: !grid.count && view.list.loading
        // Most lists are there before anybody could read a ring.
        NumberAnimation on opacity { from: 0; to: 1; duration: 600; easing.type: Easing.InQuint }
    }
}
