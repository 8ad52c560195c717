// The saved players and teams, and the computer opponent: to keep, or to pick for a match.
import QtQuick
import Tarnwick.Screens

Item {
    id: view

    // For a match: who takes part in it already, and the level of its computer opponent or 0.
    property bool picking: false
    property var playerUids: []
    property var teamUids: []
    property int botLevel: 0
    property var botFacts: level => []
    /// Who takes part from now on: their uids, all records of them that are at hand, and the level of
    /// the computer opponent that was chosen or 0.
    signal picked(var uids, var people, int botLevel)

    /// Players and teams as the forms have stored them, one after the other.
    readonly property var savedPeople: []

    property alias tab: tabs.currentIndex
    readonly property int mostParticipants: 6
    readonly property PagedList list: [players, teams, null][tabs.currentIndex]
    readonly property bool showsTeams: list === teams

    function showForm(record) {
        editor.record = record
        editor.sourceComponent = showsTeams ? teamForm : playerForm
        editor.open()
    }
    function askRemoval(alsoTeams) {
        deletion.teams = alsoTeams
        deletion.open()
    }
    function pick() {
        const doubled = teams.membersAmong(players.selected)
        const count = players.selectedCount + teams.selectedCount + (bot.added || botLevel ? 1 : 0)
        if (doubled.length)
            Toasts.showToast("error", doubled.join(", ") + " " + Texts.alreadyPartOfTeam)
        else if (count > mostParticipants)
            Toasts.showToast("error", Texts.maxPlayersMessage)
        else
            picked([...teams.selected, ...players.selected], [...teams.selectedRecords(), ...players.selectedRecords()],
                   bot.added ? bot.level : 0)
    }

    PlayersList {
        id: players
        keepsSelection: view.picking
        selected: view.playerUids
        onTeamsFound: names => view.askRemoval(names)
        onRemoved: { // with teams of theirs
            teams.selected = []
            teams.reload()
        }
    }
    TeamsList {
        id: teams
        keepsSelection: view.picking
        selected: view.teamUids
    }

    TabStrip {
        id: tabs

        x: vertical && !LayoutMirroring.enabled ? parent.width - width : 0
        y: vertical ? 36 : 0
        width: vertical ? implicitWidth : parent.width
        tabs: [
            { icon: "user", label: Texts.playersLabel },
            { icon: "users", label: Texts.teamsLabel },
            { icon: "robot", label: Texts.botsLabel }
        ]
    }

    Item {
        id: area

        anchors {
            left: parent.left
            right: parent.right
            rightMargin: tabs.vertical ? tabs.width + 12 : 0
            top: parent.top
            topMargin: tabs.vertical ? 0 : tabs.height
            bottom: toolbar.top
            bottomMargin: 12
        }

        component EditableList: PeopleList {
            visible: view.list === list
            editable: true
            whenEmpty: addKey
            onEditRequested: uid => view.showForm(list.record(uid))
        }
        EditableList {
            list: players
            iconName: "user"
            emptyText: Texts.noPlayersFound
        }
        EditableList {
            list: teams
            iconName: "users"
            emptyText: Texts.noTeamsFound
        }
        Label {
            visible: bot.visible
            height: 36
            leftPadding: 4
            text: Texts.configureBotTitle
            color: Theme.mutedText
            font { bold: true; pixelSize: Sizes.smallText }
            verticalAlignment: Text.AlignVCenter
        }
        BotLevelCard {
            id: bot
            y: 36
            width: parent.width
            height: Math.min(parent.height - y, 420)
            visible: !view.list
            picking: view.picking
            level: Math.max(1, view.botLevel)
            added: view.botLevel > 0
            facts: view.botFacts(level)
        }
    }

    ListToolbar {
        id: toolbar

        anchors { left: area.left; right: area.right; bottom: parent.bottom; bottomMargin: 16 }
        list: view.list
        searchHint: Texts.searchPlayersHint

        MainKey {
            id: addKey
            visible: view.list && !view.picking
            iconName: "plus"
            text: view.showsTeams ? Texts.addNewTeam : Texts.addNewPlayer
            onClicked: view.showForm()
        }
        ToolKey {
            visible: view.list && view.picking
            iconName: "plus"
            tip: view.showsTeams ? Texts.addNewTeam : Texts.addNewPlayer
            onClicked: view.showForm()
        }
        SelectAllKey { list: view.list; visible: list }
        RemoveSelectedKey {
            list: view.list
            visible: list && !view.picking
            onClicked: view.showsTeams ? view.askRemoval([]) : players.findTeams()
        }
        MainKey {
            visible: view.picking
            iconName: mirrored ? "arrow-left" : "arrow-right"
            text: Texts.addSelectedToGame
            onClicked: view.pick()
        }
    }

    PopupLoader {
        id: editor
        property var record
    }
    Component {
        id: playerForm
        PlayerForm {
            player: editor.record
            onSaved: player => {
                const uid = players.put(player)
                teams.putMember(player)
                view.savedPeople.push(player)
                if (view.picking && !editor.record)
                    players.toggle(uid)
            }
        }
    }
    Component {
        id: teamForm
        TeamForm {
            team: editor.record
            onSaved: team => {
                const uid = teams.put(team)
                view.savedPeople.push(team)
                if (view.picking && !editor.record) {
                    teams.toggle(uid)
                    players.deselectMembers(team) // they play in the team
                }
            }
        }
    }
    PopupLoader {
        id: deletion
        property var teams: []
        sourceComponent: DeleteConfirmDialog {
            question: Texts.fill(view.showsTeams ? Texts.deleteTeamsQuestion : Texts.deletePlayersQuestion,
                                 { count: view.list.selectedCount })
            teams: deletion.teams
            onAccepted: view.list.removeSelected()
        }
    }
}
