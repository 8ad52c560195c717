// Everybody's figures of a match, one of its sets or one of its legs, side by side.
import QtQuick
import Tarnwick.Screens

FocusScope {
    id: screen

    property Page page

    focus: true
    Keys.onLeftPressed: panels.scrollBy(-1, 0)
    Keys.onRightPressed: panels.scrollBy(1, 0)
    Keys.onUpPressed: panels.scrollBy(0, -1)
    Keys.onDownPressed: panels.scrollBy(0, 1)

    MatchStatisticsModel {
        id: statistics
        page: screen.page
        language: Texts.language
        dark: Theme.dark
    }

    PageHeaderActions {
        ChoiceSwitch {
            visible: statistics.participantScopes.length
            implicitHeight: Math.round(Sizes.scaledForWidth(34))
            choices: statistics.participantScopes
            onChosen: scope => statistics.showParticipants(scope)
        }
        HeaderIconButton {
            visible: statistics.hasChart
            iconName: statistics.showsChart ? "table" : "chart-line"
            tip: statistics.showsChart ? Texts.tableViewLabel : Texts.chartViewLabel
            onClicked: statistics.toggleChart()
        }
        ExportKey {
            visible: statistics.canExport
            enabled: !statistics.showsChart
            exportable: all => statistics.report(all)
        }
    }

    Item {
        id: top

        readonly property real needed: groups.implicitWidth + period.implicitWidth + 24
        readonly property bool stacked: groups.visible && period.visible && needed > width
        // The first row of chips is the same height, whatever hangs below it.
        readonly property real inset: !stacked && ((groups.visible && groups.joined) || (period.visible && period.joined)) ? groups.inset : 0

        anchors.horizontalCenter: parent.horizontalCenter
        width: panels.width
        height: stacked ? period.y + period.height
                        : Math.max(groups.visible ? groups.y + groups.height : 0, period.visible ? period.y + period.height : 0)

        JoinedChips {
            id: groups
            anchors.left: parent.left
            y: joined ? 0 : top.inset
            width: Math.min(implicitWidth, parent.width)
            visible: !statistics.showsChart
            choices: statistics.groups
            details: statistics.metrics
            onChosen: group => statistics.showGroup(group)
            onDetailChosen: metric => statistics.toggleMetric(metric)
        }
        SetLegPeriodSelector {
            id: period
            anchors { left: parent.left; leftMargin: top.stacked ? 0 : parent.width - width }
            y: top.stacked ? groups.height + 8 : joined ? 0 : top.inset
            width: Math.min(implicitWidth, parent.width)
            visible: sets.length
            sets: statistics.sets
            legs: statistics.legs
            onSetChosen: set => statistics.showSet(set)
            onLegChosen: leg => statistics.showLeg(leg)
        }
    }

    SideBySidePanels {
        id: panels
        anchors { horizontalCenter: parent.horizontalCenter; top: top.bottom; topMargin: 10; bottom: scopes.top; bottomMargin: 10 }
        availableWidth: parent.width - 10
        visible: !statistics.showsChart
        cards: statistics.cards
        twoRows: statistics.isOverview
        onTeamRequested: uid => statistics.openTeam(uid)
    }

    SurfaceBox {
        anchors { fill: panels; topMargin: top.height ? 0 : -10 }
        visible: statistics.showsChart
        radius: 16

        Label {
            anchors.centerIn: parent
            visible: statistics.isChartEmpty
            text: Texts.noLegDataYet
            color: Theme.mutedText
            font.pixelSize: Sizes.largeText
        }
        ChartItem {
            anchors { fill: parent; leftMargin: 24; rightMargin: 24; topMargin: 16; bottomMargin: 8 }
            chart: statistics.chart
            complete: true
            mirrored: LayoutMirroring.enabled
            font.family: Sizes.fontFamily
            textColor: Theme.surfaceText
            mutedColor: Theme.mutedText
            groundColor: Theme.dark ? Theme.surface1 : Theme.surface
            textScale: Sizes.scaledForWidth(1) / 1.18
        }
    }

    ChoiceSwitch {
        id: scopes
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 10 }
        width: Math.min(parent.width - 10, Sizes.scaledForWidth(500))
        choices: statistics.scopes
        onChosen: scope => statistics.showScope(scope)
    }
}
