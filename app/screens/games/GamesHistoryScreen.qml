// The matches that were kept: to look something up, to go on, to play again, to tidy up.
import QtQuick
import Tarnwick.Screens

Item {
    id: screen

    property Page page
    readonly property real margin: Sizes.isLandscape ? 15 : 5

    readonly property GamesHistoryGrid grid: [x01, cricket, aroundTheClock][tabs.currentIndex]
    readonly property GamesList list: grid.list

    DateFilter {
        id: dates
        language: Texts.language
    }
    X01GamesList { id: x01Games; days: dates.days }
    CricketGamesList { id: cricketGames; days: dates.days }
    AtcGamesList { id: atcGames; days: dates.days }

    TabStrip {
        id: tabs

        readonly property real keyRoom: vertical ? 0 : height + 12 // beside them, for the days

        anchors { right: parent.right; rightMargin: screen.margin + keyRoom }
        width: vertical ? implicitWidth : parent.width - 2 * screen.margin - keyRoom
        y: vertical ? 36 : 0
        tabs: [x01, cricket, aroundTheClock].map(grid => ({ icon: grid.gameIcon, label: grid.gameTypeName }))
    }
    DateFilterKey {
        id: dateKey
        anchors { right: parent.right; rightMargin: screen.margin }
        y: tabs.vertical ? tabs.y + tabs.height + 12 : tabs.y
        width: tabs.vertical ? tabs.width : tabs.height
        height: tabs.vertical ? implicitHeight : tabs.height
        filter: dates
        onClicked: dateSheet.open()
    }

    Item {
        id: area

        anchors {
            left: parent.left
            leftMargin: screen.margin
            right: parent.right
            rightMargin: screen.margin + (tabs.vertical ? tabs.width + 12 : 0)
            top: parent.top
            topMargin: tabs.vertical ? 0 : tabs.height + 8
            bottom: toolbar.top
            bottomMargin: 12
        }

        component Grid: GamesHistoryGrid {
            anchors.fill: parent
            visible: screen.grid === this
            page: screen.page
            whenEmpty: toolbar.searchField
            isFiltered: dates.preset !== "allTime"
            onLogRequested: match => {
                log.match = match
                log.open()
            }
        }
        Grid {
            id: x01
            list: x01Games
            gameType: "x01"
            gameTypeName: Texts.x01Label
            gameIcon: "bullseye"
            statisticsRoute: "MatchStats"
        }
        Grid {
            id: cricket
            list: cricketGames
            gameType: "cricket"
            gameTypeName: Texts.gameTypeCricket
            gameIcon: "crosshairs"
            statisticsRoute: "CricketMatchStats"
        }
        Grid {
            id: aroundTheClock
            list: atcGames
            gameType: "aroundTheClock"
            gameTypeName: Texts.gameTypeAroundTheClock
            gameIcon: "clock"
            statisticsRoute: "AtcMatchStats"
        }
    }

    ListToolbar {
        id: toolbar

        anchors { left: area.left; right: area.right; bottom: parent.bottom; bottomMargin: 16 }
        list: screen.list
        searchHint: Texts.searchPlayersHint
        countsNoneSelected: false

        SelectAllKey { list: screen.list }
        RemoveSelectedKey { list: screen.list; onClicked: deletion.open() }
        ToolKey {
            enabled: screen.list.selectedCount > 0
            iconName: "chart-line"
            color: "#448AFF"
            tip: Texts.statisticsInclusion
            onClicked: inclusionSheet.open()
        }
    }

    PopupLoader {
        id: dateSheet
        sourceComponent: DateFilterSheet { filter: dates }
    }
    PopupLoader {
        id: inclusionSheet
        sourceComponent: StatsInclusionSheet {
            count: screen.list.selectedCount
            onChosen: isExcluded => screen.list.setSelectedExcluded(isExcluded)
        }
    }
    PopupLoader {
        id: deletion
        sourceComponent: DeleteConfirmDialog { onAccepted: screen.list.removeSelected() }
    }
    PopupLoader {
        id: log
        property var match
        sourceComponent: ScoreLogSheet { record: log.match; isSaved: true }
    }
}
