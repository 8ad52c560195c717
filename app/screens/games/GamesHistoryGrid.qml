// The saved matches of one game in columns. These are as wide as what stands in them; the names share
// the rest.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

PagedListView {
    id: grid

    required property Page page
    required property string gameType     // a name of GameType
    required property string gameTypeName // as people call it
    required property string gameIcon
    required property string statisticsRoute
    property bool isFiltered: false // by date
    signal logRequested(var match)

    readonly property bool isWide: width >= Sizes.scaledForWidth(800)
    readonly property var statusTexts: ({ notStarted: Texts.notStartedLabel, onGoing: Texts.statusOngoing, finished: Texts.statusFinished })

    // Columns
    readonly property real margin: Math.round(Sizes.scaledForWidth(isWide ? 13 : 10))
    readonly property real gap: Math.round(Sizes.scaledForWidth(isWide ? 26 : 8))
    readonly property real textSize: isWide ? Sizes.bodyText : Sizes.smallText
    readonly property real chipPadding: Math.round(Sizes.scaledForWidth(10))
    readonly property real keySide: Math.round(Sizes.scaledForWidth(34))
    readonly property real keyGap: isWide ? 8 : 2
    readonly property real dateWidth: widest(dateMetrics, Array.from({ length: 12 }, (_, month) => Texts.date(new Date(2000, month, 28))))
    readonly property real statusWidth: Math.max(widest(labelMetrics, [Texts.statusOngoing]) + 2 * chipPadding,
                                                   widest(dateMetrics, Object.values(statusTexts)))
    readonly property real pointsWidth: Math.max(widest(labelMetrics, [Texts.pointsLabel]), widest(pointsMetrics, ["1001"]))
    readonly property real keysWidth: 4 * keySide + 3 * keyGap
    readonly property real detailsWidth: statusWidth + gap + (gameType === "x01" ? pointsWidth + gap : 0)
    readonly property real restWidth: width - 2 * margin - dateWidth - keysWidth - 3 * gap
    readonly property bool hasStatus: restWidth - detailsWidth >= 150 // the names come first
    readonly property bool hasPoints: hasStatus && gameType === "x01"
    readonly property real namesWidth: restWidth - (hasStatus ? detailsWidth : 0)
    readonly property real winnerWidth: Math.round(namesWidth * (isWide ? 0.42 : 0.36))

    // Shown, each letter takes whole pixels, which makes a text a little wider.
    function widest(metrics, texts) {
        return Math.ceil(1.04 * Math.max(...texts.map(text => metrics.advanceWidth(text))))
    }
    // Reads the whole match. Its answer is dropped when the page was covered or left meanwhile.
    function withMatch(uid, use) {
        list.readMatch(uid, match => {
            if (page.isOnTop)
                use(match)
        })
    }

    emptyIcon: gameIcon
    emptyText: Texts.fill(Texts.noGamesFoundMessage, { gameType: gameTypeName }) + "\n" + Texts.makeSureNoFiltersActive

    Connections {
        target: grid.list
        function onSelectedExcluded(isExcluded) {
            Toasts.showToast("success", isExcluded ? Texts.gamesExcludedFromStats : Texts.gamesIncludedInStats)
        }
    }

    FontMetrics {
        id: dateMetrics
        font { family: Sizes.fontFamily; pixelSize: grid.textSize; weight: Font.Medium }
    }
    FontMetrics {
        id: pointsMetrics
        font { family: Sizes.fontFamily; pixelSize: Sizes.bodyText; weight: Font.Medium }
    }
    FontMetrics {
        id: labelMetrics
        font { family: Sizes.fontFamily; pixelSize: Sizes.smallText; weight: Font.Bold }
    }

    RowLayout {
        anchors { fill: parent; leftMargin: grid.margin; rightMargin: grid.margin }
        spacing: grid.gap

        component Sorter: Item {
            property alias text: header.text
            property alias column: header.column

            Layout.fillHeight: true

            Item { // the text begins with the column
                anchors { fill: parent; leftMargin: -header.leftPadding; rightMargin: -header.leftPadding }

                SortHeader {
                    id: header
                    list: grid.list
                    color: current ? Theme.surfaceText : Theme.mutedText
                }
            }
        }
        component Title: Label {
            Layout.fillHeight: true
            verticalAlignment: Text.AlignVCenter
            color: Theme.mutedText
            font { bold: true; pixelSize: Sizes.smallText }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 10
            elide: Text.ElideRight
        }

        Sorter {
            Layout.preferredWidth: grid.dateWidth
            text: Texts.dateLabel

            Icon {
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                visible: grid.isFiltered
                name: "filter"
                size: Sizes.smallText
                color: "#FF9800"
            }
        }
        Sorter { Layout.preferredWidth: grid.statusWidth; visible: grid.hasStatus; text: Texts.statusLabel; column: "status" }
        Title { Layout.preferredWidth: grid.pointsWidth; visible: grid.hasPoints; text: Texts.pointsLabel }
        Title { Layout.fillWidth: true; text: Texts.participantsLabel }
        Title { Layout.preferredWidth: grid.winnerWidth; text: Texts.winnerLabel }
        Item { Layout.preferredWidth: grid.keysWidth }
    }

    delegate: Component {
        GamesHistoryRow {
            columns: grid
            onInclusionToggled: grid.list.setExcluded(uid, !row.isExcluded)
            onStatisticsRequested: grid.withMatch(uid, match => Router.push(grid.statisticsRoute, match))
            onLogRequested: grid.withMatch(uid, match => grid.logRequested(match))
            onResumeRequested: grid.withMatch(uid, match => grid.list.resume(match, grid.page))
            onRematchRequested: grid.withMatch(uid, match => {
                rematch.match = match
                rematch.check(grid.gameType)
            })
        }
    }

    UnfinishedMatchCheck {
        id: rematch

        property var match

        page: grid.page
        returnTo: "Games"
        keepsMatch: true
        onPassed: grid.list.playAgain(match, grid.page)
    }
}
