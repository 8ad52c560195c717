// Offers to go on with a match that was left in the middle.
import Tarnwick.Screens

MatchQuestion {
    required property string gameType // as people call it

    title: Texts.interruptedMatch
    text: Texts.fill(Texts.unfinishedGameFoundMessage, { gameType: gameType })
    discardLabel: Texts.startFresh
    keepLabel: Texts.resume
}
