// Where a match page was opened without a match: the one that was left in the middle, if there is
// one, or else the ways on from here.
import QtQuick
import Tarnwick.Screens

Item {
    id: screen

    required property Page page
    required property string gameType     // a name of GameType
    required property string gameTypeName // as people call it
    required property string setupRoute

    UnfinishedGames {
        id: games

        readonly property bool found: types.includes(screen.gameType)

        page: screen.page
        onDiscarded: Router.go(screen.setupRoute)
        onChanged: if (!loading && !failed && types.includes(screen.gameType)) question.open()
    }

    BusyIndicator {
        anchors.centerIn: parent
        visible: !ways.visible
    }

    Column {
        id: ways

        visible: games.failed || !games.loading && !games.found
        anchors.centerIn: parent
        width: Math.min(parent.width - 48, Sizes.scaledForWidth(460))
        spacing: Sizes.scaledForWidth(16)

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            name: "rotate-right"
            size: Sizes.scaledForWidth(64)
            color: Theme.keyInk
        }
        Label {
            width: parent.width
            topPadding: Sizes.scaledForWidth(12)
            text: Texts.noActiveMatchFound
            font { pixelSize: Sizes.headlineText * 1.2; bold: true }
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Label {
            width: parent.width
            text: Texts.matchNoLongerLoadedMessage
            font.pixelSize: Sizes.largeText * 1.15
            color: Theme.mutedText
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Row {
            id: buttons
            anchors.horizontalCenter: parent.horizontalCenter
            topPadding: Sizes.scaledForWidth(12)
            spacing: 16

            component Way: Button {
                width: Math.min(Sizes.scaledForWidth(178), (ways.width - buttons.spacing) / 2)
                height: Sizes.scaledForWidth(50)
                font.pixelSize: Sizes.largeText * 1.15
            }
            Way { text: Texts.homeLabel; outlined: true; onClicked: Router.go("Root") }
            Way { text: Texts.newGame; onClicked: Router.go(screen.setupRoute) }
        }
    }

    UnfinishedMatchDialog {
        id: question
        gameType: screen.gameTypeName
        onKeepRequested: {
            close()
            games.resume(screen.gameType)
        }
        onDiscardRequested: {
            close()
            games.discard(screen.gameType)
        }
        onRejected: Router.go("Root")
    }
}
