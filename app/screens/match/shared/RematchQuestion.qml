// A new match takes the place of one that was left in the middle. Asks before that happens, and says
// `accepted` when nothing is lost or nobody minds.
import QtQuick
import Tarnwick.Screens

Item {
    id: question

    required property Page page
    required property string gameType     // a name of GameType
    required property string gameTypeName // as people call it
    property string returnTo              // from the match that they go on with instead
    signal accepted
    signal closed

    function ask() {
        search.active = false
        search.active = true
    }

    Loader {
        id: search
        active: false
        sourceComponent: UnfinishedGames {
            page: question.page
            onChanged: {
                if (loading)
                    return
                if (!failed && types.includes(question.gameType))
                    dialog.open()
                else
                    question.accepted()
            }
        }
    }
    UnfinishedMatchDialog {
        id: dialog
        gameType: question.gameTypeName
        onClosed: question.closed()
        onKeepRequested: {
            close()
            search.item.resume(question.gameType, question.returnTo)
        }
        onDiscardRequested: {
            close()
            question.accepted()
        }
    }
}
