// Everybody in the order in which they throw, with the members of teams.
import QtQuick
import Tarnwick.Screens

BottomSheet {
    id: sheet

    required property QtObject participants

    title: Texts.participantsLabel
    closable: true
    height: Math.min((parent?.height ?? 0) * 0.62, Sizes.scaledForWidth(520))

    component StarterDot: Rectangle {
        width: 12
        height: 12
        radius: 6
        color: Theme.key
        Accessible.role: Accessible.Indicator
        Accessible.name: Texts.startedFirstLabel
        ToolTip.text: Texts.startedFirstLabel
        ToolTip.visible: hover.hovered

        HoverHandler { id: hover }
    }

    // A name with the mark of who began the leg.
    component Named: Row {
        id: named
        property alias text: label.text
        property alias font: label.font
        property bool startedFirst

        spacing: 10
        Label {
            id: label
            width: Math.min(implicitWidth, named.width - 22)
            elide: Text.ElideRight
        }
        StarterDot { anchors.verticalCenter: parent.verticalCenter; visible: named.startedFirst }
    }

    ListView {
        anchors.fill: parent
        spacing: 8
        clip: true
        bottomMargin: 12
        boundsBehavior: Flickable.StopAtBounds
        model: sheet.participants
        ScrollBar.vertical: ScrollBar {}

        delegate: Rectangle {
            id: entry

            required property var row
            required property int index

            width: ListView.view.width
            height: line.height + players.height
            radius: 12
            color: row.isCurrent ? Theme.faded(Theme.key, 0.2) : Theme.faded(Theme.surface4, 0.3)
            border { width: row.isCurrent ? 2 : 1; color: row.isCurrent ? Theme.faded(Theme.key, 0.6) : Theme.faded(Theme.surfaceText, 0.18) }

            Item {
                id: line
                width: parent.width
                height: Math.round(Sizes.scaledForWidth(57))

                Rectangle {
                    id: badge
                    anchors { left: parent.left; leftMargin: 14; verticalCenter: parent.verticalCenter }
                    width: 36
                    height: 36
                    radius: 18
                    color: Theme.faded(Theme.key, 0.2)
                    Label {
                        anchors.centerIn: parent
                        text: entry.index + 1
                        font { pixelSize: Sizes.largeText; bold: true }
                    }
                }
                Named {
                    anchors { left: badge.right; leftMargin: 14; right: figure.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
                    text: entry.row.name
                    font { pixelSize: Math.round(Sizes.scaledForWidth(20)); bold: true }
                    startedFirst: entry.row.startedFirst
                }
                Column {
                    id: figure
                    anchors { right: parent.right; rightMargin: 18; verticalCenter: parent.verticalCenter }

                    Label {
                        anchors.right: parent.right
                        text: entry.row.figure
                        font { pixelSize: Math.round(Sizes.scaledForWidth(hits.visible ? 24 : 30)); bold: true }
                    }
                    Label {
                        id: hits
                        anchors.right: parent.right
                        visible: entry.row.hits >= 0
                        text: "(" + Texts.fill(Texts.hitCount, { count: entry.row.hits }) + ")"
                        color: Theme.mutedText
                    }
                }
            }

            Column {
                id: players
                anchors { top: line.bottom; left: parent.left; right: parent.right; margins: entry.border.width }
                bottomPadding: entry.row.players.length ? 8 : 0

                Repeater {
                    model: entry.row.players
                    Rectangle {
                        width: players.width
                        height: Math.round(Sizes.scaledForWidth(41))
                        color: modelData.isNext ? Theme.faded(Theme.key, 0.22) : "transparent"

                        Rectangle { width: parent.width; height: 1; color: Theme.faded(Theme.outline, 0.43) }
                        Icon {
                            anchors { left: parent.left; leftMargin: 22; verticalCenter: parent.verticalCenter }
                            name: "user"
                            size: 20
                            opacity: 0.8
                        }
                        Named {
                            anchors { left: parent.left; leftMargin: 64 - entry.border.width; right: parent.right; rightMargin: 18; verticalCenter: parent.verticalCenter }
                            text: modelData.name
                            font { pixelSize: Math.round(Sizes.scaledForWidth(17)); bold: modelData.isNext }
                            startedFirst: modelData.startedFirst
                        }
                    }
                }
            }
        }
    }
}
