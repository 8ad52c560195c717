// Makes a team or changes one. Where its members are settled, only its name and their order change.
import QtQuick
import Tarnwick.Screens

FormDialog {
    id: dialog

    property var team // none: a new one
    property bool membersLocked: false

    readonly property real gap: 24
    readonly property bool wide: Sizes.width >= 700 && !membersLocked
    readonly property real columnWidth: wide ? Math.floor((availableWidth - gap) / 2) : availableWidth
    readonly property real keysHeight: keys.height + 16
    readonly property real scrolledHeight: wide ? members.contentHeight : members.y + members.contentHeight
    readonly property real formHeight: Math.min(scrolledHeight + keysHeight, Sizes.height - 130)

    title: team ? Texts.editTeamTitle : Texts.addNewTeam
    width: Math.min(Sizes.width - 32, wide ? 856 : 480)
    form: TeamFormModel { id: model }
    Component.onCompleted: if (team) model.edit(team)
    onOpened: name.forceActiveFocus()
    onSavingChanged: showMessage()

    function showMessage() {
        page.show(model.nameError.text ? nameField : model.formError.text ? searchField : null)
    }

    // In a narrow window everything above the keys scrolls, in a wide one the members alone.
    component Scrolled: FormPage {
        sidePadding: 12 // for the scroll bar
        topPadding: 0
        bottomPadding: 0
    }

    Scrolled {
        id: page
        x: -sidePadding
        width: dialog.availableWidth + 2 * sidePadding
        height: dialog.formHeight - (dialog.wide ? 0 : dialog.keysHeight)

        Item {
            width: parent.width
            height: dialog.wide ? dialog.formHeight : dialog.scrolledHeight

            Column {
                id: choice
                anchors.left: parent.left
                width: dialog.columnWidth
                spacing: 18

                FormField {
                    id: nameField
                    width: parent.width
                    label: Texts.nameLabel
                    message: model.nameError

                    NameField {
                        id: name
                        anchors { left: parent.left; right: wand.left; rightMargin: 8 }
                        form: model
                    }
                    ToolKey {
                        id: wand
                        anchors.right: parent.right
                        iconName: "wand-magic-sparkles"
                        tip: Texts.generateTeamNameFromPlayers
                        onClicked: model.nameAfterMembers()
                    }
                }
                FormField {
                    id: searchField
                    width: parent.width
                    visible: !dialog.membersLocked
                    label: Texts.playersLabel
                    message: model.formError

                    SearchField {
                        id: search
                        width: parent.width
                        placeholderText: Texts.searchPlayersHint
                        invalid: searchField.invalid
                        onTextEdited: players.searchText = text
                        Keys.onUpPressed: suggestions.decrementCurrentIndex()
                        Keys.onDownPressed: suggestions.incrementCurrentIndex()
                        onAccepted: suggestions.currentItem?.clicked()
                    }
                }
                Rectangle {
                    width: parent.width
                    height: dialog.wide ? dialog.formHeight - y : 4 * suggestions.rowHeight
                    visible: !dialog.membersLocked
                    radius: 12
                    color: Theme.faded(Theme.surface, 0.8)
                    border { width: 1; color: Theme.faded(Theme.surfaceText, 0.16) }

                    ListView {
                        id: suggestions

                        readonly property real rowHeight: Math.round(Sizes.scaledForWidth(42))

                        anchors { fill: parent; margins: 5 }
                        clip: true
                        boundsBehavior: Flickable.StopAtBounds
                        highlightMoveDuration: 0
                        onCurrentItemChanged: if (search.activeFocus) page.show(currentItem)
                        model: PlayersList { id: players; searchDelay: 0 }
                        onCountChanged: currentIndex = 0
                        ScrollBar.vertical: ScrollBar {}

                        delegate: ItemDelegate {
                            id: suggestion

                            required property int index
                            required property string uid
                            required property var row
                            readonly property bool isMember: dialog.form.members.some(member => member.uid === uid)

                            width: suggestions.width
                            height: suggestions.rowHeight
                            verticalPadding: 0
                            leftPadding: mirrored ? 40 : 0
                            rightPadding: mirrored ? 0 : 40
                            focusPolicy: Qt.NoFocus // the keyboard chooses from the search field
                            highlighted: search.activeFocus && ListView.isCurrentItem
                            Accessible.name: row.name
                            onClicked: {
                                dialog.form.addMember(players.record(uid))
                                if (search.length) {
                                    search.clear()
                                    players.searchText = ""
                                }
                            }

                            contentItem: ParticipantRow {
                                name: suggestion.row.name
                                color: suggestion.row.color
                            }
                            Icon {
                                anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
                                name: suggestion.isMember ? "check" : "plus"
                                size: Sizes.bodyText
                                color: suggestion.highlighted || suggestion.isMember ? Theme.keyInk : Theme.mutedText
                            }
                        }
                    }
                    Label {
                        anchors.centerIn: parent
                        visible: !suggestions.count && !players.loading
                        text: players.unreadable ? Texts.storeFailedMessage : Texts.noPlayersFound
                        color: Theme.mutedText
                    }
                }
            }
            Scrolled {
                id: members
                anchors { right: parent.right; rightMargin: -sidePadding }
                y: dialog.wide ? 0 : choice.height + dialog.gap
                width: dialog.columnWidth + 2 * sidePadding
                height: dialog.wide ? dialog.formHeight - dialog.keysHeight : contentHeight

                FormField {
                    width: parent.width
                    label: Texts.teamLabel
                    message: dialog.membersLocked ? model.formError : null

                    ReorderList {
                        width: parent.width
                        rows: model.members
                        places: dialog.membersLocked ? 0 : model.mostMembers
                        removable: !dialog.membersLocked
                        whenEmpty: search
                        onMoved: (from, to) => model.moveMember(from, to)
                        onRemoveRequested: uid => model.removeMember(uid)
                    }
                }
            }
        }
    }
    Item {
        id: keys
        anchors.right: parent.right
        y: dialog.formHeight - height
        width: dialog.columnWidth
        height: shuffle.height

        ToolKey {
            id: shuffle
            anchors.left: parent.left
            iconName: "shuffle"
            tip: Texts.shuffleTeamPlayers
            onClicked: model.shuffleMembers()
        }
        MainKey {
            anchors { left: shuffle.right; leftMargin: 8; right: parent.right }
            iconName: dialog.team ? "check" : "plus"
            text: dialog.team ? Texts.saveLabel : Texts.addLabel
            onClicked: {
                model.submit()
                dialog.showMessage()
            }
        }
    }
}
