// A setting with a few values, which all show.
import QtQuick
import Tarnwick.Screens

SettingRow {
    id: row

    required property MatchSetup setup
    required property string name // in the settings' map
    required property var choices // of { value, label }

    SegmentedSelector {
        width: parent.width
        segments: row.choices
        selected: [row.setup.settings[row.name]]
        wrap: row.width < Sizes.scaledForWidth(124) + row.choices.length * 42
        mostPerRow: 6
        onSelectionRequested: selection => row.setup.change({ [row.name]: selection[0] })
    }
}
