// The cards of all who take part, and below them the tools: who throws next for a team, the rules
// of the match, the turn order, the score log and the statistics.
import QtQuick
import Tarnwick.Screens

Item {
    id: header

    required property MatchModel match
    required property Component card // reads `participant`
    required property Component rulesSheet
    required property string statisticsRoute
    property string logIcon: "clipboard-list"
    property real gap: 8
    readonly property real toolsHeight: Math.round(Sizes.responsiveValue(38, 48.5, 1.18))

    component Tool: KeyGroup {
        id: tool

        property alias iconName: key.iconName
        property alias tip: key.tip
        signal triggered

        width: (tools.width - 3 * tools.spacing) / 4
        height: parent.height

        PadIconButton {
            id: key
            anchors.fill: parent
            flat: true
            iconSize: Math.round(Sizes.responsiveValue(18, 20, 1.18))
            onTriggered: tool.triggered()
        }
    }

    KeyGroup {
        // One out of sight may have to be made first.
        function moveBy(step) {
            const from = current?.parent.index ?? cards.activeRow
            cards.currentIndex = Math.max(0, Math.min(cards.count - 1, from + step))
            current = cards.currentItem.item
        }

        width: parent.width
        height: parent.height - header.toolsHeight - header.gap
        ring { gap: -5; radius: 11 } // a list that scrolls is cut at its edges
        onActiveFocusChanged: if (!activeFocus) current = null // it begins with whoever is on view
        Keys.onLeftPressed: moveBy(mirrored ? 1 : -1)
        Keys.onRightPressed: moveBy(mirrored ? -1 : 1)

        ScoreboardList {
            id: cards
            anchors.fill: parent
            match: header.match
            card: header.card
            highlightMoveDuration: 150
            Tour.control: "activePlayer"
        }
    }
    Item {
        id: team

        readonly property var view: header.match.view

        anchors { left: parent.left; bottom: parent.bottom }
        width: (parent.width - cards.spacing) / 2
        height: header.toolsHeight

        Rectangle {
            visible: !choice.visible
            anchors.fill: parent
            radius: 10
            color: Theme.faded(Theme.surface1, (Theme.dark ? 60 : 120) / 255)
            border { width: 1; color: Theme.faded(Theme.surfaceText, 0.16) }

            Label {
                anchors.centerIn: parent
                text: Texts.teamPlayerLabel
                font.pixelSize: Sizes.largeText
                opacity: 0.7
            }
        }
        TeamStarterDropdown {
            id: choice
            anchors.fill: parent
            focusPolicy: Qt.TabFocus
            Keys.forwardTo: popup.visible ? [] : [header.parent] // a digit is for the visit, not a name to look for
            players: team.view.players
            currentPlayerId: team.view.currentPlayerId
            textFont { pixelSize: Math.round(Sizes.scaledForWidth(18, 1.18)); bold: true }
            enabled: team.view.canChoosePlayer
            Accessible.name: Texts.teamPlayerLabel
            onChosen: uid => header.match.choosePlayer(uid)
        }
    }
    Row {
        id: tools

        anchors { right: parent.right; bottom: parent.bottom }
        width: team.width
        height: header.toolsHeight
        spacing: 5

        Tool { iconName: "sliders"; tip: Texts.matchSettingsTitle; onTriggered: rules.open() }
        Tool { iconName: "users"; tip: Texts.participantsLabel; onTriggered: participants.open() }
        Tool { iconName: header.logIcon; tip: Texts.scoreLogLabel; Tour.control: "scoreLog"; onTriggered: log.open() }
        Tool { iconName: "chart-line"; tip: Texts.statisticsLabel; Tour.control: "detailedStats"; onTriggered: Router.push(header.statisticsRoute, header.match.record) }
    }

    PopupLoader {
        id: rules
        sourceComponent: header.rulesSheet
    }
    PopupLoader {
        id: participants
        sourceComponent: ParticipantsSheet { participants: header.match.participants }
    }
    PopupLoader {
        id: log
        sourceComponent: ScoreLogSheet { record: header.match.record }
    }
}
