// What the tours explain, in their order: a control, its title, and the text that a match page has
// for it. Without a text the step isn't part of the tour there.
pragma Singleton
import QtQuick

QtObject {
    readonly property var all: [
        {
            control: "activePlayer", title: "activePlayerLabel",
            x01: "tourActivePlayerBadge", cricket: "tourActivePlayerBadge", aroundTheClock: "tourActivePlayerBadge"
        }, {
            control: "checkScore", title: "checkScoreLabel",
            x01: "checkScoreDetailsHint", cricket: "selectMultiplierThenTargetHint", aroundTheClock: "hitActiveTargetHint"
        }, {
            control: "clearScore", title: "removeScore",
            x01: "removeLastScoreHint2", cricket: "removeLastScoreHint2", aroundTheClock: "removeLastScoreHint"
        }, {
            control: "detailedStats", title: "goToDetailedStats",
            x01: "openDetailedMatchStatsHint2", cricket: "openDetailedMatchStatsHint2", aroundTheClock: "openDetailedMatchStatsHint"
        },
        { control: "scoreLog", title: "scoreLogTitle", x01: "openScoreLogHint" },
        { control: "scoreLog", title: "scoreLogLabel", cricket: "openScoreLogHint2" },
        { control: "inputType", title: "changeInputType", x01: "switchInputModeHint" },
        { control: "desktopKeyboard", title: "keyboardControlsTitle", x01: "keyboardScoreEntryHint" }
    ]

    function of(gameType) {
        return all.filter(step => step[gameType])
    }
}
