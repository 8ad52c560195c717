// Of which days the matches are shown.
import QtQuick
import Tarnwick.Screens

BottomSheet {
    id: sheet

    required property DateFilter filter

    title: Texts.filterByDateLabel
    height: headerHeight + 5 * (allTime.height + tiles.spacing) - tiles.spacing + 2 * padding

    component Preset: ChoiceTile {
        required property string preset

        text: Texts[preset + "Label"]
        chosen: sheet.filter.preset === preset
        onClicked: {
            if (preset === "custom") {
                picker.open()
                return
            }
            sheet.filter.choose(preset)
            sheet.close()
        }
    }

    Column {
        id: tiles
        width: parent.width
        spacing: 8

        Preset { id: allTime; preset: "allTime"; iconName: "infinity"; color: "#607D8B" }
        Preset { preset: "today"; iconName: "calendar-day"; color: "#009688" }
        Preset { preset: "thisWeek"; iconName: "calendar-week"; color: "#2196F3" }
        Preset { preset: "thisMonth"; iconName: "calendar-days"; color: "#3F51B5" }
        Preset {
            preset: "custom"
            iconName: "calendar-plus"
            color: "#9C27B0"
            details: sheet.filter.dates
        }
    }

    PopupLoader {
        id: picker
        sourceComponent: DateRangePicker {
            range: sheet.filter.days
            onPicked: range => {
                sheet.filter.pick(range)
                sheet.close()
            }
        }
    }
}
