// Stands before a new match: asks what becomes of one of the same game that was left in the middle.
import QtQuick
import Tarnwick.Screens

Item {
    id: root

    required property Page page
    property string returnTo       // from the match that they go on with instead
    property bool keepsMatch: false // until the new one is saved and takes its place
    signal passed(string gameType)  // nothing is left in the way of a new match
    signal closed

    readonly property var names: ({ x01: Texts.x01Label, cricket: Texts.gameTypeCricket, aroundTheClock: Texts.gameTypeAroundTheClock })
    property string gameType // the one asked about, a name of GameType

    function check(type) {
        gameType = type
        search.active = false // a match can have come or gone since the last time
        search.active = true
    }

    Loader {
        id: search
        active: false
        sourceComponent: UnfinishedGames {
            property string asked: "load" // of the store; then "discard"

            page: root.page
            onDiscarded: type => { if (root.page.isOnTop) root.passed(type) }
            onChanged: {
                if (!asked || loading)
                    return
                const loaded = asked === "load"
                asked = ""
                if (!loaded && failed)
                    Toasts.showToast("error", Texts.storeFailedMessage)
                else if (loaded && types.includes(root.gameType))
                    question.open()
                else if (loaded && root.page.isOnTop)
                    root.passed(root.gameType)
            }
        }
    }
    PopupLoader { // made anew each time: else the key that was pressed last would have the focus
        id: question
        sourceComponent: UnfinishedMatchDialog {
            gameType: root.names[root.gameType]
            onClosed: root.closed()
            onKeepRequested: {
                close()
                search.item.resume(root.gameType, root.returnTo)
            }
            onDiscardRequested: {
                close()
                if (root.keepsMatch) {
                    root.passed(root.gameType)
                } else {
                    search.item.asked = "discard"
                    search.item.discard(root.gameType)
                }
            }
        }
    }
}
