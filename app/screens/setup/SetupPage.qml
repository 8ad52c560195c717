// Where a match is set up: who plays in which order, and under which settings. Each game adds those of its
// own.
import QtQuick
import Tarnwick.Screens

Item {
    id: screen

    property Page page
    required property MatchSetup setup
    required property string gameType // a name of GameType
    property string participantsTitle
    property string settingsTitle
    default property alias settings: rows.data
    property alias rowGap: rows.spacing

    readonly property bool nobody: !setup.participants.length
    readonly property bool sideBySide: Sizes.isLandscape && width >= 900
    readonly property real gap: 16
    readonly property real keyHeight: Math.round(Sizes.scaledForWidth(44))

    Connections {
        target: screen.setup
        function onRefused(message, names) {
            Toasts.showToast("error", Texts.fill(Texts[message], names))
        }
    }

    component Card: SurfaceBox {
        property alias title: title.text
        readonly property real contentTop: Math.round(Sizes.scaledForWidth(52))

        radius: 16
        Label {
            id: title
            anchors { left: parent.left; right: parent.right; margins: 20 }
            height: parent.contentTop + 4
            font { bold: true; pixelSize: Sizes.largeText * 1.15 }
            verticalAlignment: Text.AlignVCenter
            elide: Text.ElideRight
        }
    }

    component Count: SettingRow {
        id: row

        required property string name // in the settings' map

        CustomNumberField {
            anchors.left: parent.left
            width: counts.fieldWidth
            value: screen.setup.settings[row.name]
            Accessible.name: row.label
            onEdited: text => screen.setup.change({ [row.name]: parseInt(text) || 1 })
        }
    }

    FormPage {
        id: area

        anchors { fill: parent; bottomMargin: startKey.height + 36 }
        sidePadding: 15 // and the 5 of the frame
        topPadding: 0
        bottomPadding: 0

        Grid {
            id: cards

            readonly property real leastHeight: screen.sideBySide ? Math.floor(area.height) : 0 // what shows at once

            width: parent.width
            columns: screen.sideBySide ? 2 : 1
            spacing: screen.gap

            Card {
                id: people

                width: screen.sideBySide ? Math.round((cards.width - screen.gap) * 0.353) : cards.width
                height: Math.max(cards.leastHeight, order.y + order.height + 2 * screen.gap + screen.keyHeight)
                title: screen.participantsTitle

                ReorderList {
                    id: order
                    x: screen.gap
                    y: people.contentTop
                    width: parent.width - 2 * x
                    height: screen.nobody ? Sizes.scaledForWidth(150) : implicitHeight
                    rows: screen.setup.participants
                    whenEmpty: addKey
                    onMoved: (from, to) => screen.setup.move(from, to)
                    onRemoveRequested: uid => screen.setup.remove(uid)
                    onEditRequested: uid => {
                        teamForm.team = screen.setup.teamOf(uid)
                        teamForm.open()
                    }
                }
                Column {
                    anchors.centerIn: parent
                    width: parent.width - 2 * Sizes.scaledForWidth(72)
                    visible: screen.nobody
                    spacing: Sizes.scaledForWidth(12)

                    Icon {
                        anchors.horizontalCenter: parent.horizontalCenter
                        name: "users"
                        size: Sizes.scaledForWidth(56)
                        color: Theme.faded(Theme.surfaceText, 0.25)
                    }
                    Label {
                        width: parent.width
                        text: Texts.addAtLeastOneParticipant
                        color: Theme.mutedText
                        font.pixelSize: Sizes.largeText
                        horizontalAlignment: Text.AlignHCenter
                        wrapMode: Text.Wrap
                    }
                }
                Item {
                    anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: screen.gap }
                    height: screen.keyHeight

                    ToolKey {
                        id: shuffle
                        anchors.left: parent.left
                        enabled: screen.setup.participants.length > 1
                        iconName: "shuffle"
                        tip: Texts.shuffleParticipantsLabel
                        onClicked: screen.setup.shuffle()
                    }
                    GradientActionButton {
                        id: addKey
                        anchors { left: shuffle.right; leftMargin: 8; right: parent.right }
                        height: parent.height
                        filled: screen.nobody
                        radius: filled ? height / 2 : 12
                        iconName: "plus"
                        text: Texts.addNewParticipantLabel
                        font { pixelSize: Sizes.bodyText; letterSpacing: 0 }
                        onClicked: picker.open()
                    }
                }
            }

            Card {
                id: form

                width: screen.sideBySide ? cards.width - people.width - screen.gap : cards.width
                height: Math.max(cards.leastHeight, contentTop + rows.height + screen.gap)
                title: screen.settingsTitle

                Column {
                    id: rows
                    x: 20
                    y: form.contentTop
                    width: parent.width - 2 * x
                    spacing: 16

                    SettingPair {
                        id: counts
                        width: parent.width
                        Count { width: counts.firstWidth; name: "sets"; label: Texts.setsLabel }
                        Count { width: counts.secondWidth; labelWidth: counts.secondLabelWidth; name: "legs"; label: Texts.legsLabel }
                    }
                    SettingChoice {
                        width: parent.width
                        setup: screen.setup
                        name: "win_type"
                        label: Texts.winTypeTitle
                        choices: [{ value: "bestOf", label: Texts.bestOfLabel }, { value: "firstTo", label: Texts.firstToLabel }]
                    }
                }
            }
        }
    }

    GradientActionButton {
        id: startKey
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 18 }
        width: Math.min(parent.width - 30, Math.round(Sizes.scaledForWidth(407)))
        filled: !screen.nobody
        enabled: screen.setup.ready
        text: Texts.capitals(Texts.startGameLabel)
        onClicked: if (screen.setup.check()) unfinished.check(screen.gameType)
    }

    UnfinishedMatchCheck {
        id: unfinished
        page: screen.page
        onPassed: screen.setup.start()
    }
    PopupLoader {
        id: picker
        sourceComponent: ParticipantPickerSheet {
            playerUids: screen.setup.playerUids
            teamUids: screen.setup.teamUids
            botLevel: screen.setup.botLevel
            botFacts: level => screen.setup.botFacts(level)
            onPicked: (uids, people, botLevel) => screen.setup.pick(uids, people, botLevel)
            onAboutToHide: screen.setup.renew(savedPeople)
        }
    }
    PopupLoader {
        id: teamForm
        property var team
        sourceComponent: TeamForm {
            team: teamForm.team
            membersLocked: true
            onSaved: team => screen.setup.renew([team])
        }
    }
}
