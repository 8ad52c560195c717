// Below a PagedListView: the search, how many rows there are, and the keys of the page. In a narrow
// window the search has a line of its own.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Ui

GridLayout {
    id: bar

    property PagedList list // none where there is nothing to search
    property string searchHint
    property bool countsNoneSelected: true // as "(0)"
    default property alias keys: keyRow.data
    readonly property bool narrow: width < keyRow.width + 250

    columns: narrow ? 1 : 2
    columnSpacing: 8
    rowSpacing: 8

    SearchField {
        Layout.fillWidth: true
        Layout.preferredWidth: 400
        Layout.maximumWidth: bar.narrow ? -1 : 400
        visible: bar.list
        placeholderText: bar.searchHint
        text: bar.list?.searchText ?? ""
        hasCaseKey: true
        caseSensitive: bar.list?.caseSensitive ?? false
        onTextEdited: bar.list.searchText = text
        onCaseKeyPressed: bar.list.caseSensitive = !caseSensitive
    }
    RowLayout {
        Layout.fillWidth: true
        spacing: 8

        Label {
            readonly property int count: bar.list?.selectedCount ?? 0
            readonly property string selected: count || bar.countsNoneSelected ? " (" + count + ")" : ""

            Layout.fillWidth: true
            Layout.minimumWidth: implicitWidth
            text: bar.list ? Texts.countLabel + ": " + bar.list.total + selected : ""
            color: Theme.mutedText
            font.pixelSize: Sizes.smallText
            horizontalAlignment: bar.narrow ? Text.AlignLeft : Text.AlignHCenter
        }
        Row {
            id: keyRow
            spacing: 8
        }
    }
}
