// Everybody's figures of the same days side by side, or as charts.
import QtQuick
import Tarnwick.Screens

FocusScope {
    id: screen

    property Page page
    property bool allOpen: false // of the charts

    focus: true
    Keys.onLeftPressed: panels.scrollBy(-1, 0)
    Keys.onRightPressed: panels.scrollBy(1, 0)
    Keys.onUpPressed: panels.scrollBy(0, -1)
    Keys.onDownPressed: panels.scrollBy(0, 1)

    ComparisonModel {
        id: comparison
        page: screen.page
        language: Texts.language
        dark: Theme.dark
        onFailed: if (panels.count) Toasts.showToast("error", Texts.storeFailedMessage)
    }

    PageHeaderActions {
        Item {
            // The last icon is flush with the cards.
            readonly property real end: Math.round((screen.width + panels.width) / 2 + 5 + (view.width - view.iconSize) / 2)

            implicitWidth: toolbar.width + screen.width + 10 - Sizes.scaledForWidth(16) - end
            implicitHeight: toolbar.height

            Row {
                id: toolbar
                anchors { left: parent.left; verticalCenter: parent.verticalCenter; verticalCenterOffset: -2 }
                spacing: 8

                ToolbarField {
                    // On a phone's width, the way back needs its place too.
                    readonly property real room: Math.round(screen.width - Sizes.scaledForWidth(66)) - keys.width - toolbar.spacing
                                                 - (scores.visible ? scores.width + toolbar.spacing : 0)

                    width: Math.min(menuWidth, room)
                    menuWidth: Math.round(Sizes.scaledForWidth(169.5))
                    anchors.verticalCenter: parent.verticalCenter
                    iconName: width < 130 ? "" : "calendar-days"
                    items: comparison.ranges.map(range => range.value)
                    value: comparison.ranges.find(range => range.chosen).value
                    itemLabel: value => comparison.ranges.find(range => range.value === value).label
                    apart: "custom"
                    onChosen: range => range === apart ? picker.open() : comparison.showRange(range)
                }
                ToolbarField {
                    id: scores
                    width: Math.round(Sizes.scaledForWidth(78))
                    anchors.verticalCenter: parent.verticalCenter
                    visible: items.length
                    items: comparison.startScores
                    value: comparison.startScore
                    onChosen: score => comparison.showStartScore(score)
                }
                Row {
                    id: keys

                    Item {
                        width: comparison.showsCharts ? view.width + toolbar.spacing : 0
                        height: view.height
                        Behavior on width { NumberAnimation { duration: 250; easing.type: Easing.InOutSine } }

                        ToolbarKey {
                            visible: opacity
                            opacity: comparison.showsCharts ? 1 : 0
                            iconName: screen.allOpen ? "compress" : "expand"
                            tip: screen.allOpen ? Texts.collapseAll : Texts.expandAll
                            onClicked: screen.allOpen = !screen.allOpen
                            Behavior on opacity { NumberAnimation { duration: 200 } }
                        }
                    }
                    ExportKey {
                        side: view.side
                        visible: comparison.canExport && !comparison.showsCharts
                        exportable: all => comparison.report(all)
                    }
                    ToolbarKey {
                        visible: comparison.canExport && comparison.showsCharts
                        iconName: "file-export"
                        tip: Texts.exportLabel
                        onClicked: {
                            const open = charts.item.chosenCharts()
                            if (open.length)
                                Exports.write(comparison.printed(open), "pdf")
                            else
                                Exports.tell("warning", Texts.openAtLeastOneChartToExport)
                        }
                    }
                    ToolbarKey {
                        id: view
                        iconName: comparison.showsCharts ? "table" : "chart-line"
                        tip: comparison.showsCharts ? Texts.tableViewLabel : Texts.chartViewLabel
                        onClicked: {
                            screen.allOpen = false
                            comparison.toggleView()
                        }
                    }
                }
            }
        }
    }

    component ToolbarKey: HeaderIconButton {
        side: Math.round(Sizes.scaledForWidth(37))
    }

    PopupLoader {
        id: picker
        sourceComponent: DateRangePicker {
            range: comparison.days
            untilToday: true
            onPicked: range => comparison.showDays(range)
        }
    }

    JoinedChips {
        id: groups
        x: panels.x
        width: Math.min(implicitWidth, panels.width)
        visible: !comparison.showsCharts
        choices: comparison.groups
        details: comparison.metrics
        onChosen: group => comparison.showGroup(group)
        onDetailChosen: metric => comparison.toggleMetric(metric)
    }
    SideBySidePanels {
        id: panels
        anchors { horizontalCenter: parent.horizontalCenter; top: groups.bottom; topMargin: 10; bottom: parent.bottom; bottomMargin: 10 }
        availableWidth: parent.width - 10
        visible: !comparison.showsCharts
        cards: comparison.cards
        twoRows: comparison.isBrief
        fitsEight: true
    }
    Loader {
        id: charts
        anchors.fill: parent
        active: comparison.showsCharts
        focus: active
        sourceComponent: ComparisonCharts {
            focus: true
            people: comparison.people
            days: comparison.days
            allOpen: screen.allOpen
        }
    }

    Loader {
        anchors.fill: parent
        active: comparison.showsCharts && Exports.isBusy
        sourceComponent: WaitOverlay {
            text: Texts.exportingCharts
            // Most charts are out before anybody could read it.
            NumberAnimation on opacity { from: 0; to: 1; duration: 600; easing.type: Easing.InQuint }
        }
    }

    BusyIndicator {
        anchors.centerIn: panels
        visible: comparison.loading && !panels.count
        // Most figures are there before anybody could read a ring.
        NumberAnimation on opacity { from: 0; to: 1; duration: 600; easing.type: Easing.InQuint }
    }
    Column {
        anchors.centerIn: panels
        width: panels.width
        visible: comparison.unreadable
        spacing: 20

        Label {
            width: parent.width
            text: Texts.storeFailedMessage
            color: Theme.mutedText
            font.pixelSize: Sizes.largeText
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Button {
            anchors.horizontalCenter: parent.horizontalCenter
            text: Texts.tryAgain
            onClicked: comparison.tryAgain()
        }
    }
}
