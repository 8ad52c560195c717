// What the guides say: for each game type the names of its messages, from the first section to the
// last. A text that is no message's name stands as it is in every language.
pragma Singleton
import QtQuick
import Tarnwick.Ui

QtObject {
    readonly property var all: [
        {
            type: "x01", route: "X01", icon: "bullseye", game: "x01Label",
            title: "guideX01Title", intro: "officialCountdownRulesSubtitle",
            sections: [
                {
                    heading: "objectiveAndTurnMechanicsHeading", body: "startingScoreCountdownText",
                    points: ["threeDartsPerTurn", "scoresDeductedImmediately", "firstToReachZeroWinsLeg"]
                },
                {
                    heading: "inAndOutVariationsHeading", body: "segmentRequirementsIntro",
                    points: ["straightInStraightOutRule", "doubleOutRule", "doubleInRule", "guideMasterOut"]
                },
                {
                    heading: "bustRuleHeading", body: "guideBustExplanation",
                    points: ["guideBustScoreTooHigh", "guideBustLeaveOne", "guideBustReachZeroWithoutFinish"]
                },
                {
                    heading: "guideLegsSetsFormatsHeading", body: "guideMatchStructuresIntro",
                    points: ["guideLegDefinition", "guideBestOfLegs", "guideSetsDescription"]
                },
                {
                    heading: "guideX01ScoringCheckoutHeading", body: "guideCheckoutIntro",
                    points: ["guideCheckout170Route", "guideTopsDouble20", "d16FinishTip"],
                    tip: "checkoutRoutesFeature"
                }
            ],
            checkouts: [
                ["170", "T20 (60)", "T20 (60)", "Bull (50)"],
                ["167", "T20 (60)", "T19 (57)", "Bull (50)"],
                ["164", "T20 (60)", "T18 (54)", "Bull (50)"],
                ["160", "T20 (60)", "T20 (60)", "D20 (40)"],
                ["121", "T20 (60)", "T11 (33)", "D14 (28)"],
                ["100", "T20 (60)", "D20 (40)", "—"],
                ["80", "T20 (60)", "D10 (20)", "—"],
                ["40", "D20 (40)", "—", "—"],
                ["32", "D16 (32)", "—", "—"]
            ]
        },
        {
            type: "cricket", route: "Cricket", icon: "crosshairs", game: "gameTypeCricket",
            title: "cricketDartsTitle", intro: "cricketGuideSummary",
            sections: [
                {
                    heading: "cricketObjectiveHeading", body: "cricketObjectiveText",
                    points: ["standardCricketNumbersText", "configurableExtendedVariantText", "nonTargetSectorsRule"]
                },
                {
                    heading: "openingClosingHeading", body: "closeNumberRule",
                    points: ["singleSegmentMark", "doubleRingMarks", "tripleRingMarks", "bullMarks"],
                    tip: "cricketOpenNumberRule"
                },
                {
                    heading: "standardVsCutthroatHeading", body: "cricketFormatsIntro",
                    points: ["standardCricketRule", "cutthroatCricketRule"]
                },
                {
                    heading: "cricketMprHeading", body: "cricketMprIntro",
                    points: ["mprFormula", "mprRecreational", "mprIntermediate", "mprAdvanced"]
                },
                {
                    heading: "keyStrategicTipsHeading", body: "cricketStrategyIntro",
                    points: ["controlTwentyAndNineteenFirstTip", "defendBeforeAttackingTip", "cricketTipBullseyeLast"]
                }
            ]
        },
        {
            type: "aroundTheClock", route: "AroundTheClock", icon: "clock", game: "gameTypeAroundTheClock",
            title: "Around The Clock (ATC)", intro: "atcGuideSummary",
            sections: [
                {
                    heading: "objectiveAndGameplayHeading", body: "atcGuideIntro",
                    points: ["atcGuideStartAtOne", "atcGuideOnlyActiveTargetCounts", "guideAtcWinCondition"]
                },
                {
                    heading: "atcTurnMechanicsHeading", body: "atcImmediateAdvancementIntro",
                    points: ["dartOneHitsTargetAdvanceTip", "skilledPlayersAdvanceThree", "atcMissRule"]
                },
                {
                    heading: "gameVariationsHeading", body: "customizableSettingsIntro",
                    points: ["atcSinglesVariant", "atcDoublesTreblesVariant", "atcOneDartPerDoubleVariant"]
                },
                {
                    heading: "whyAtcImprovesYourGameHeading", body: "atcCoversWholeBoard",
                    points: ["buildsMuscleMemoryAndVision", "improvesConsistencyOnObscureTargets", "idealSoloWarmupRoutine"]
                }
            ]
        }
    ]

    // Of a game type; of any other, the first.
    function guideOf(type) {
        return all.find(guide => guide.type === type) ?? all[0]
    }

    function text(name) {
        return Texts[name] ?? name
    }
}
