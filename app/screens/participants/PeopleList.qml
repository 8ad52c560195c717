// The names of players or teams, two abreast where there is room.
import QtQuick
import Tarnwick.Screens

PagedListView {
    id: people

    property string iconName
    property bool editable: false
    signal editRequested(string uid)

    anchors.fill: parent
    columns: width >= 560 ? 2 : 1
    emptyIcon: "users"

    SortHeader { list: people.list; text: Texts.nameLabel }
    delegate: Component {
        PersonCard {
            iconName: people.iconName
            editable: people.editable
            onEditRequested: people.editRequested(uid)
        }
    }
}
