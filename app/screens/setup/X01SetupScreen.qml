import QtQuick
import Tarnwick.Screens

SetupPage {
    id: screen

    gameType: "x01"
    participantsTitle: Texts.x01Participants
    settingsTitle: Texts.x01GameSettingsTitle
    rowGap: 10
    setup: X01Setup { page: screen.page }

    SettingChoice {
        width: parent.width
        setup: screen.setup
        name: "score_input_type"
        label: Texts.scorePad
        choices: [{ value: "numbers", label: Texts.numbersLabel }, { value: "darts", label: Texts.dartsLabel }]
    }
    SettingRow {
        width: parent.width
        label: Texts.outModeLabel

        SegmentedSelector {
            readonly property var settings: screen.setup.settings

            width: parent.width
            segments: [
                { value: "straight", label: Texts.straightLabel },
                { value: "double", label: Texts.outModeDouble },
                { value: "master", label: Texts.masterLabel }
            ]
            selected: [settings.master_out ? "master" : settings.double_out ? "double" : "straight"]
            onSelectionRequested: ([mode]) => screen.setup.change({ double_out: mode === "double", master_out: mode === "master" })
        }
    }
    SettingChoice {
        width: parent.width
        setup: screen.setup
        name: "points"
        label: Texts.pointsLabel
        choices: screen.setup.startScores.map(points => ({ value: points, label: points }))
    }
    SettingPair {
        id: pair
        width: parent.width

        SettingSwitch {
            width: pair.firstWidth
            label: Texts.doubleInLabel
            checked: screen.setup.settings.double_in
            onToggled: on => screen.setup.change({ double_in: on })
        }
        SettingSwitch {
            width: pair.secondWidth
            labelWidth: pair.secondLabelWidth
            label: Texts.twoLegsDifferenceLabel
            checked: screen.setup.settings.two_legs_difference
            onToggled: on => screen.setup.change({ two_legs_difference: on })
        }
    }
    StatisticsSwitch { width: parent.width; setup: screen.setup }
    InputPadLayoutSetting { width: parent.width; dartByDart: screen.setup.settings.score_input_type === "darts" }
}
