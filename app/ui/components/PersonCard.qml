// The card of a player or a team in a PagedListView. Its row has a `name` and a `color`.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Ui

ListCard {
    id: card

    property string iconName: "user"
    property bool editable: false
    signal editRequested

    contentItem: RowLayout {
        spacing: 12

        Avatar { iconName: card.iconName; personColor: card.row.color; chosen: card.selected }
        Label {
            Layout.fillWidth: true
            text: card.row.name
            font { weight: card.selected ? Font.Bold : Font.Medium; pixelSize: Sizes.largeText }
            elide: Text.ElideRight
        }
        IconButton {
            visible: card.editable
            side: Sizes.scaledForWidth(32)
            iconName: "pen"
            iconSize: Sizes.scaledForWidth(14)
            color: Theme.mutedText
            tip: Texts.editLabel
            focusPolicy: card.current ? Qt.StrongFocus : Qt.NoFocus
            onClicked: card.editRequested()
        }
    }
}
