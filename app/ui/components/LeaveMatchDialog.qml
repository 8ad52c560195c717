// Asks before an unfinished match is left.
import Tarnwick.Ui

MatchQuestion {
    title: Texts.confirmExit
    text: Texts.confirmCloseMatch
    discardLabel: Texts.exit
    keepLabel: Texts.quitAndSave
}
