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
    readonly property alias searchField: search
    default property alias keys: keyRow.data
    readonly property bool narrow: width < search.hintWidth + count.implicitWidth + keyRow.width + 2 * columnSpacing

    columns: narrow ? 1 : 2
    columnSpacing: 8
    rowSpacing: 8

    SearchField {
        id: search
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
            id: count

            readonly property int selectedCount: bar.list?.selectedCount ?? 0
            readonly property string selected: selectedCount || bar.countsNoneSelected ? " (" + selectedCount + ")" : ""

            visible: bar.width >= implicitWidth + keyRow.width + 8
            Layout.fillWidth: true
            Layout.minimumWidth: implicitWidth
            text: bar.list ? Texts.countLabel + ": " + bar.list.total + selected : ""
            color: Theme.mutedText
            font.pixelSize: Sizes.smallText
            horizontalAlignment: bar.narrow ? Text.AlignLeft : Text.AlignHCenter
        }
        Row {
            id: keyRow
            Layout.alignment: Qt.AlignRight
            spacing: 8
        }
    }
}
