// A saved match: when it was, who played, who won, and what can be done with it.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

ListCard {
    id: card

    required property Item columns // a GamesHistoryGrid
    readonly property bool isFinished: row.status === "finished"
    readonly property bool isOngoing: row.status === "onGoing"
    signal inclusionToggled
    signal statisticsRequested
    signal logRequested
    signal resumeRequested
    signal rematchRequested

    leftPadding: leftInset + columns.margin
    rightPadding: rightInset + columns.margin

    contentItem: RowLayout {
        spacing: card.columns.gap

        Column {
            Layout.preferredWidth: card.columns.dateWidth
            spacing: Math.min(0, card.availableHeight - day.height - time.height) // Arabic lines are high

            Label {
                id: day
                width: parent.width
                text: Texts.date(card.row.date)
                font { weight: Font.Medium; pixelSize: card.columns.textSize }
            }
            Label {
                id: time
                width: parent.width
                text: Qt.formatTime(card.row.date, "HH:mm")
                color: Theme.mutedText
                font.pixelSize: Sizes.smallText
            }
        }
        Item {
            Layout.preferredWidth: card.columns.statusWidth
            Layout.fillHeight: true
            visible: card.columns.hasStatus

            Panel {
                anchors { left: parent.left; verticalCenter: parent.verticalCenter }
                width: status.width + 2 * card.columns.chipPadding
                height: Math.round(Sizes.scaledForWidth(25))
                visible: card.isOngoing
                radius: height / 2
                color: Theme.faded("#2196F3", 0.16)
                borderWidth: 1
                borderColor: Theme.faded("#2196F3", 0.25)
            }
            Label {
                id: status
                anchors { left: parent.left; leftMargin: card.isOngoing ? card.columns.chipPadding : 0; verticalCenter: parent.verticalCenter }
                text: card.columns.statusTexts[card.row.status]
                color: card.isFinished ? Theme.mutedText : Theme.dark ? "#64B5F6" : "#1565C0"
                font { bold: !card.isFinished; pixelSize: card.isFinished ? card.columns.textSize : Sizes.smallText }
            }
        }
        Label {
            Layout.preferredWidth: card.columns.pointsWidth
            Layout.fillHeight: true
            visible: card.columns.hasPoints
            verticalAlignment: Text.AlignVCenter
            text: card.row.points
            font { weight: Font.Medium; pixelSize: Sizes.bodyText }
        }

        // Two lines of names; where there are more, they scroll.
        Flickable {
            id: people

            Layout.fillWidth: true
            Layout.preferredHeight: Math.min(names.height, 2 * Math.round(Sizes.scaledForWidth(17)))
            contentHeight: names.height
            interactive: contentHeight > height
            boundsBehavior: Flickable.StopAtBounds
            clip: interactive
            ScrollBar.vertical: ScrollBar { policy: people.interactive ? ScrollBar.AlwaysOn : ScrollBar.AlwaysOff }

            TapHandler {
                enabled: people.interactive
                onTapped: card.clicked()
            }
            Flow {
                id: names

                readonly property real gap: 12
                readonly property real dotSpace: 15
                // One line has room for larger letters.
                readonly property bool isOneLine: card.row.participants.reduce((sum, participant) => sum + lineMetrics.advanceWidth(participant.name) + dotSpace + gap, 1) <= width
                readonly property real textSize: isOneLine ? card.columns.textSize : Sizes.smallText

                x: card.mirrored ? -gap : 0
                width: parent.width + gap // which follows each name

                Repeater {
                    model: card.row.participants

                    Item {
                        width: Math.min(names.width, Math.ceil(name.implicitWidth) + names.dotSpace + names.gap)
                        height: Math.round(Sizes.scaledForWidth(17))

                        Rectangle {
                            anchors { left: parent.left; verticalCenter: parent.verticalCenter }
                            width: 9
                            height: 9
                            radius: 4.5
                            color: modelData.color
                        }
                        Label {
                            id: name
                            anchors { left: parent.left; leftMargin: names.dotSpace; right: parent.right; rightMargin: names.gap; verticalCenter: parent.verticalCenter }
                            text: modelData.name
                            font { weight: Font.Medium; pixelSize: names.textSize }
                            elide: Text.ElideRight
                        }
                    }
                }
            }
            FontMetrics {
                id: lineMetrics
                font { family: Sizes.fontFamily; pixelSize: card.columns.textSize; weight: Font.Medium }
            }
        }

        RowLayout {
            Layout.preferredWidth: card.columns.winnerWidth
            Layout.maximumWidth: card.columns.winnerWidth
            Layout.fillHeight: true
            spacing: 10

            Avatar {
                visible: card.columns.isWide && card.row.winner !== undefined
                iconName: card.row.winner?.icon ?? "user"
                personColor: card.row.winner?.color ?? "transparent"
            }
            Label {
                Layout.fillWidth: true
                Layout.fillHeight: true
                text: card.row.winner?.name ?? "-"
                verticalAlignment: Text.AlignVCenter
                font { weight: Font.Medium; pixelSize: card.columns.textSize }
                elide: Text.ElideRight
            }
        }

        Row {
            spacing: card.columns.keyGap

            component Key: IconButton {
                side: card.columns.keySide
                iconSize: Math.round(Sizes.scaledForWidth(16))
                color: Theme.mutedText
                focusPolicy: card.current || activeFocus ? Qt.StrongFocus : Qt.NoFocus
            }

            Key {
                iconName: card.row.isExcluded ? "xmark" : "check"
                color: card.row.isExcluded ? (Theme.dark ? "#FF9800" : "#B96E00") : Theme.mutedText
                fill: card.row.isExcluded ? Theme.faded("#FF9800", 0.16) : "transparent"
                tip: card.row.isExcluded ? Texts.excludedFromAggregateStats : Texts.includedInAggregateStats
                onClicked: card.inclusionToggled()
            }
            Key { iconName: "chart-line"; tip: Texts.statisticsLabel; onClicked: card.statisticsRequested() }
            Key { iconName: "receipt"; tip: Texts.scoreLogLabel; onClicked: card.logRequested() }
            Key {
                iconName: card.isFinished ? "rotate" : "play"
                color: card.isFinished ? Theme.mutedText : Theme.keyText
                fill: card.isFinished ? "transparent" : Theme.keyFill
                tip: card.isFinished ? Texts.replayLabel : Texts.resume
                onClicked: card.isFinished ? card.rematchRequested() : card.resumeRequested()
            }
        }
    }
}
