// Everybody who has statistics, game by game: to compare some of them, or to delete theirs.
import QtQuick
import Tarnwick.Screens

Item {
    id: screen

    property Page page
    readonly property real margin: Sizes.isLandscape ? Sizes.setupHorizontalPadding : 5
    readonly property StatisticsList list: lists.all[2 * games.currentIndex + kinds.currentIndex]

    StatisticsLists { id: lists }

    component Strip: TabStrip {
        anchors { right: parent.right; rightMargin: screen.margin }
        width: vertical ? implicitWidth : parent.width - 2 * screen.margin
    }
    Strip {
        id: games
        y: vertical ? 36 : 0
        tabs: [
            { icon: "bullseye", label: Texts.x01Label },
            { icon: "crosshairs", label: Texts.gameTypeCricket },
            { icon: "clock", label: Texts.gameTypeAroundTheClock }
        ]
    }
    Strip {
        id: kinds
        y: games.y + games.height + (vertical ? 12 : 8)
        tabs: [
            { icon: "user", label: Texts.playersLabel },
            { icon: "users", label: Texts.teamsLabel }
        ]
    }

    Item {
        id: area

        anchors {
            left: parent.left
            leftMargin: screen.margin
            right: parent.right
            rightMargin: screen.margin + (games.vertical ? games.width + 12 : 0)
            top: parent.top
            topMargin: games.vertical ? 0 : kinds.y + kinds.height
            bottom: toolbar.top
            bottomMargin: 12
        }

        Repeater {
            model: lists.all

            PeopleList {
                required property StatisticsList modelData

                list: modelData
                visible: list === screen.list
                iconName: modelData.showsTeams ? "users" : "user"
                emptyText: modelData.showsTeams ? Texts.noTeamsFound : Texts.noPlayersFound
            }
        }
    }

    ListToolbar {
        id: toolbar

        anchors { left: area.left; right: area.right; bottom: parent.bottom; bottomMargin: 16 }
        list: screen.list
        searchHint: Texts.searchPlayersHint
        countsNoneSelected: false

        SelectAllKey { list: screen.list; tip: Texts.selectDeselectAllToCompare }
        RemoveSelectedKey {
            list: screen.list
            tip: Texts.removeSelectedFromComparison
            onClicked: screen.list.removesForGood ? deletion.open() : screen.list.removeSelected()
        }
        MainKey {
            enabled: screen.list.selectedCount > 0
            iconName: "scale-balanced"
            text: Texts.statisticsLabel
            ToolTip.text: Texts.compareParticipantsStatistics
            ToolTip.visible: hovered || visualFocus
            onClicked: {
                if (screen.list.selectedCount > screen.list.mostCompared)
                    Toasts.showToast("error", Texts.maxEightSelectionsMessage)
                else
                    screen.list.compare(screen.page)
            }
        }
    }

    PopupLoader {
        id: deletion
        sourceComponent: DeleteConfirmDialog {
            question: Texts.fill(Texts.deleteStatisticsQuestion,
                                 { game: games.tabs[games.currentIndex].label, count: screen.list.selectedCount })
            onAccepted: screen.list.removeSelected()
        }
    }
}
