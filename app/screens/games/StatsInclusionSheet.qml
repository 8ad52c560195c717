// Whether the selected matches count in the statistics of players and teams.
import QtQuick
import Tarnwick.Screens

BottomSheet {
    id: sheet

    required property int count
    signal chosen(bool isExcluded)

    title: Texts.statisticsInclusion
    height: headerHeight + question.height + 2 * (include.height + tiles.spacing) + 2 * padding

    component Choice: ChoiceTile {
        required property bool isExcluded

        onClicked: {
            sheet.chosen(isExcluded)
            sheet.close()
        }
    }

    Column {
        id: tiles
        width: parent.width
        spacing: 8

        Label {
            id: question
            width: parent.width
            height: Math.max(Math.round(Sizes.scaledForWidth(30)), implicitHeight + 4)
            text: Texts.fill(Texts.updateStatsInclusionTitle, { count: sheet.count })
            color: Theme.mutedText
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Choice {
            id: include
            isExcluded: false
            iconName: "chart-line"
            color: "#4CAF50"
            text: Texts.includeInStatistics
            details: Texts.countTowardAverages
        }
        Choice {
            isExcluded: true
            iconName: "eye-slash"
            color: "#FF9800"
            text: Texts.excludeFromStatistics
            details: Texts.keepInHistoryHideFromAverages
        }
    }
}
