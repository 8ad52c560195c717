import QtQuick
import Tarnwick.Screens

SetupPage {
    id: screen

    gameType: "cricket"
    participantsTitle: Texts.cricketParticipants
    settingsTitle: Texts.cricketGameSettingsTitle
    setup: CricketSetup { page: screen.page }

    SettingChoice {
        width: parent.width
        setup: screen.setup
        name: "rule_mode"
        label: Texts.cricketRuleLabel
        choices: [{ value: "standard", label: Texts.standardLabel }, { value: "cutthroat", label: Texts.cutthroatLabel }]
    }
    SettingRow {
        width: parent.width
        label: Texts.numbersLabel

        SegmentedSelector {
            readonly property var numbers: screen.setup.settings.target_numbers

            width: parent.width
            segments: Object.keys(numbers).map(number => ({ value: number, label: number === "25" ? "Bull" : number }))
            selected: Object.keys(numbers).filter(number => numbers[number].enabled)
            multiSelect: true
            emptyAllowed: true
            wrap: true
            mostPerRow: 6
            onSelectionRequested: selection => {
                const changed = {}
                for (const number in numbers)
                    changed[number] = { enabled: selection.includes(number), closed: numbers[number].closed }
                screen.setup.change({ target_numbers: changed })
            }
        }
    }
    StatisticsSwitch { width: parent.width; setup: screen.setup }
}
