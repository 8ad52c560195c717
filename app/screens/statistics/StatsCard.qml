// One participant's figures. They fill the card; when it is too low for them, they scroll, and
// together with those of the cards beside it.
import QtQuick
import Tarnwick.Screens

Item {
    id: card

    required property var view // StatsCardView
    property bool compact: false // with a lower head
    property bool narrow: false // with rows in place of tiles
    signal scrolled(real position)
    signal teamRequested

    readonly property var content: view.content
    readonly property alias position: body.contentY
    readonly property real inset: 12
    readonly property real bandHeight: Math.round(Sizes.scaledForWidth(compact ? 40 : 44))
    // At which everything shows in a good size.
    readonly property real naturalHeight: bandHeight + 2 * inset + body.heightWith(Sizes.scaledForWidth(105), 44, 44)

    function scrollTo(position) {
        if (!body.moving)
            body.contentY = Math.max(0, Math.min(body.contentHeight - body.height, position))
    }

    SurfaceBox {
        anchors.fill: parent
        radius: 16
    }
    Panel {
        id: band
        x: 1
        y: 1
        width: parent.width - 2
        height: card.bandHeight
        radius: 15
        corners: Panel.Top
        color: Theme.faded(card.view.color, Theme.dark ? 0.36 : 0.26)

        Label {
            anchors { left: parent.left; leftMargin: 17; right: team.visible ? team.left : parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
            text: card.view.title
            font { pixelSize: Math.round(Sizes.scaledForWidth(22)); bold: true }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Sizes.largeText
            elide: Text.ElideRight
        }
        IconButton {
            id: team
            anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
            visible: card.view.isTeam
            iconName: "chart-line"
            iconSize: Math.round(Sizes.scaledForWidth(20))
            tip: Texts.teamPlayersStatsTitle
            onClicked: card.teamRequested()
        }
    }

    Flickable {
        id: body

        readonly property int tileRows: card.content.rows.filter(row => row.isTiles).length
        readonly property int pairRows: card.content.rows.length - tileRows
        readonly property int titles: card.content.rows.filter(row => row.title).length
        readonly property real titleHeight: Math.round(Sizes.scaledForWidth(23))
        // A low card has room for five pairs when they stand close.
        readonly property bool isLowList: card.compact && !tileRows
        readonly property real gap: card.narrow || isLowList ? 6 : 8
        readonly property real gaps: Math.max(0, card.content.rows.length - 1) * gap

        readonly property int counts: card.content.counts.length
        readonly property bool countsBeside: counts && width >= Sizes.scaledForWidth(420)
        readonly property real countsWidth: counts && card.content.rows.length === 0 ? width : countsBeside ? Math.round(width * 0.35) : width
        readonly property int countRows: countsBeside ? counts : Math.ceil(counts / 2)
        readonly property real countsBelow: counts && !countsBeside ? countRows * countPitch + 2 : 0
        readonly property real leastCount: 36
        readonly property real countPitch: Math.min(44, leastCount + (contentHeight - leastHeight) / 2 / Math.max(1, countRows))
        readonly property int numbers: card.content.numbers.length

        // Of the rows at their least, and with the room that there is.
        readonly property real leastTile: Math.round(Sizes.scaledForWidth(card.narrow ? 150 : 63))
        readonly property real leastPair: isLowList ? 34 : 38
        readonly property real leastHeight: heightWith(leastTile, leastPair, leastCount)
        readonly property real room: contentHeight - countsBelow
        // Three in a row have no room for their names beside them.
        readonly property bool stacksPairs: width < Sizes.scaledForWidth(460) && card.content.rows.some(row => !row.isTiles && row.figures.length > 2)
        readonly property real pairHeight: numbers ? (stacksPairs ? 68 : 48)
                                           : tileRows ? Math.max(leastPair, Math.min(64, Math.round(room * 0.125)))
                                           : Math.max(leastPair, Math.floor((room - gaps) / Math.max(1, pairRows)))
        readonly property real tileHeight: Math.max(leastTile, Math.floor((room - titles * titleHeight - gaps - pairRows * pairHeight) / Math.max(1, tileRows)))

        function heightWith(tile, pair, count) {
            const above = tileRows * tile + pairRows * pair + titles * titleHeight + gaps
            return countsBeside ? Math.max(above, countRows * count)
                                : above + (counts ? countRows * count + 2 : 0) + (numbers ? gap + table.leastHeight : 0)
        }

        anchors { fill: parent; margins: card.inset; topMargin: card.bandHeight + card.inset }
        contentHeight: Math.max(height, leastHeight)
        interactive: contentHeight > height + 0.5
        boundsBehavior: Flickable.StopAtBounds
        clip: interactive
        onContentYChanged: card.scrolled(contentY)
        ScrollBar.vertical: ScrollBar { parent: card; anchors { right: parent.right; top: body.top; bottom: body.bottom } }

        Column {
            id: rows
            anchors.left: parent.left
            width: body.width - (body.countsBeside && body.countsWidth < body.width ? body.countsWidth + 12 : 0)
            spacing: body.gap

            Repeater {
                model: card.content.rows

                Item {
                    id: row

                    readonly property var figures: modelData.figures
                    readonly property real titleHeight: modelData.title ? body.titleHeight : 0

                    width: rows.width
                    height: modelData.isTiles ? titleHeight + body.tileHeight : body.pairHeight

                    Label {
                        visible: modelData.title
                        y: Math.min(0, (body.titleHeight - height) / 2) // for scripts with higher lines
                        width: parent.width
                        text: modelData.title
                        color: Theme.mutedText
                        font { pixelSize: Math.round(Sizes.scaledForWidth(15)); bold: true }
                        horizontalAlignment: Text.AlignHCenter
                    }
                    Loader {
                        active: modelData.isTiles
                        y: row.titleHeight
                        width: parent.width
                        height: body.tileHeight
                        sourceComponent: card.narrow ? lines : tiles
                    }
                    Component {
                        id: pair
                        LabelValueRow { figure: parent.figure }
                    }
                    Component {
                        id: tile
                        StatTile { figure: parent.figure }
                    }
                    Component {
                        id: tiles
                        StatTiles {
                            figures: row.figures
                            widest: row.titleHeight ? "888" : "88.88"
                        }
                    }
                    Component {
                        id: lines
                        StatLines { figures: row.figures }
                    }
                    Row {
                        spacing: body.gap
                        Repeater {
                            model: modelData.isTiles ? 0 : row.figures
                            Loader {
                                readonly property var figure: modelData

                                width: (row.width - (row.figures.length - 1) * body.gap) / row.figures.length
                                height: body.pairHeight
                                sourceComponent: body.stacksPairs ? tile : pair
                            }
                        }
                    }
                }
            }
        }

        // From the top of the first column to the foot of the last.
        Repeater {
            model: card.content.counts

            LabelValueRow {
                required property var modelData
                required property int index
                readonly property int column: Math.floor(index / body.countRows)
                readonly property int line: index % body.countRows
                readonly property real start: body.countsBeside ? 0 : body.contentHeight - body.countsBelow + 8
                readonly property real pitch: (body.contentHeight - start + 6) / body.countRows
                readonly property real before: body.countsBeside ? body.width - width : column * (width + 6)

                x: LayoutMirroring.enabled ? body.width - width - before : before
                y: start + Math.round(line * pitch)
                width: body.countsBeside ? body.countsWidth : Math.floor((body.width - 6) / 2)
                height: Math.round((line + 1) * pitch) - Math.round(line * pitch) - 6
                figure: modelData
            }
        }

        StatsNumberTable {
            id: table
            visible: body.numbers
            y: rows.height + body.gap
            width: body.width
            height: body.contentHeight - y
            heads: card.content.heads
            numbers: card.content.numbers
        }
    }
}
