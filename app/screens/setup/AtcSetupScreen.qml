import QtQuick
import Tarnwick.Screens

SetupPage {
    id: screen

    gameType: "aroundTheClock"
    participantsTitle: Texts.aroundTheClockParticipants
    settingsTitle: Texts.aroundTheClockSettingsTitle
    setup: AtcSetup { page: screen.page }

    SettingChoice {
        width: parent.width
        setup: screen.setup
        name: "target_mode"
        label: Texts.targetModeLabel
        choices: [
            { value: "singles", label: Texts.singlesLabel },
            { value: "doubles", label: Texts.doublesLabel },
            { value: "trebles", label: Texts.treblesLabel }
        ]
    }
    SettingSwitch {
        objectName: "one-dart-per-double-tile"
        width: parent.width
        label: Texts.oneDartPerTargetTag
        hint: Texts.advanceToNextTargetOnEveryThrow
        checked: screen.setup.settings.one_dart_per_double
        onToggled: on => screen.setup.change({ one_dart_per_double: on })
    }
    StatisticsSwitch { width: parent.width; setup: screen.setup }
}
