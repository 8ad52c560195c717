// A field with its label beside it, or above it.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Ui

GridLayout {
    id: row

    property string label
    property bool vertical: false
    default property alias field: holder.data

    columns: vertical ? 1 : 2
    columnSpacing: Sizes.scaledForWidth(8)
    rowSpacing: Sizes.scaledForWidth(6)

    Label {
        Layout.fillWidth: row.vertical
        Layout.preferredWidth: row.vertical ? -1 : Sizes.responsiveValue(92, 140)
        text: Texts.capitals(row.label)
        color: Theme.faded(Theme.surfaceText, 0.6)
        font { bold: true; pixelSize: Sizes.isWideScreen ? Sizes.bodyText : Sizes.smallText }
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }

    ColumnLayout {
        id: holder
        Layout.fillWidth: true
    }
}
