// Stands before a new match: asks what becomes of one of the same game that was left in the middle.
import QtQuick
import Tarnwick.Screens

Item {
    id: root

    required property Page page
    signal passed(string gameType) // nothing is left in the way of a new match

    readonly property var names: ({ x01: Texts.x01Label, cricket: Texts.gameTypeCricket, aroundTheClock: Texts.gameTypeAroundTheClock })
    property string gameType // the one asked about, a name of GameType
    property string asked // of the store: "load" or "discard"

    function check(type) {
        gameType = type
        asked = "load"
        games.load() // a match can have come or gone since the page opened
    }

    UnfinishedGames {
        id: games

        page: root.page
        onDiscarded: type => { if (root.page.isOnTop) root.passed(type) }
        onChanged: {
            if (!root.asked || loading)
                return
            const loaded = root.asked === "load"
            root.asked = ""
            if (!loaded && failed)
                Toasts.showToast("error", Texts.storeFailedMessage)
            else if (loaded && types.includes(root.gameType))
                question.open()
            else if (loaded && root.page.isOnTop)
                root.passed(root.gameType)
        }
    }
    UnfinishedMatchDialog {
        id: question
        gameType: root.names[root.gameType] ?? ""
        onKeepRequested: {
            close()
            games.resume(root.gameType)
        }
        onDiscardRequested: {
            close()
            root.asked = "discard"
            games.discard(root.gameType)
        }
    }
}
