// The app-wide settings. Each one takes effect and is stored as soon as it is changed.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

FormPage {
    id: screen

    property Page page
    readonly property var sections: [visuals, language, gamePlay, scoreCaller, legal]
    readonly property bool allExpanded: sections.every(section => section.expanded)
    readonly property real menuHeight: Sizes.scaledForWidth(230) // shows five choices at once

    focus: true

    component Divider: Rectangle {
        width: parent.width
        height: 1
        color: Theme.faded(Theme.outline, 0.15)
    }

    RowLayout {
        width: parent.width

        Label {
            Layout.fillWidth: true
            text: Texts.settingsTitle
            font { bold: true; pixelSize: Sizes.headlineText }
        }
        IconButton {
            Layout.rightMargin: Sizes.scaledForWidth(7) // above the arrows of the sections
            iconName: screen.allExpanded ? "compress" : "expand"
            tip: screen.allExpanded ? Texts.collapseAll : Texts.expandAll
            onClicked: {
                const expand = !screen.allExpanded
                screen.sections.forEach(section => section.expanded = expand)
            }
        }
    }

    SettingsSection {
        id: visuals
        width: parent.width
        title: Texts.visuals

        SettingsCaption { width: parent.width; iconName: "palette"; text: Texts.themeLabel }
        Label {
            width: parent.width
            text: Texts.capitals(Texts.themeModeLabel)
            font { bold: true; pixelSize: Sizes.smallText }
        }
        RowLayout {
            width: parent.width
            spacing: Sizes.scaledForWidth(10)

            Choices {
                id: modes
                model: [
                    { mode: "system", icon: "circle-half-stroke", label: Texts.systemLabel },
                    { mode: "light", icon: "sun", label: Texts.lightLabel },
                    { mode: "dark", icon: "moon", label: Texts.themeDark }
                ]

                ThemeModeTile { Layout.fillWidth: true; Layout.preferredWidth: 1; choices: modes }
            }
        }
        Label { width: parent.width; text: Texts.themeLabel; font.bold: true }
        AppDropdownField {
            width: parent.width
            items: Settings.themePalettes
            value: Settings.themePalette
            menuHeight: screen.menuHeight
            itemLabel: palette => Texts[palette + "Label"]
            itemBuilder: PaletteLabel { palette: parent.choice; current: parent.current }
            onChosen: palette => Settings.themePalette = palette
        }
    }

    SettingsSection {
        id: language
        width: parent.width
        title: Texts.languageLabel

        SettingsCaption { width: parent.width; iconName: "language"; text: Texts.languageLabel }
        AppDropdownField {
            width: parent.width
            items: Texts.languages
            value: Texts.language
            menuHeight: Sizes.scaledForWidth(400)
            itemLabel: language => Texts.nameOf(language)
            onChosen: language => Settings.language = language
        }
    }

    SettingsSection {
        id: gamePlay
        width: parent.width
        title: Texts.gamePlay

        SettingsCaption { width: parent.width; iconName: "sliders"; text: Texts.defaultGameConfigs }
        AppDropdownField {
            width: parent.width
            items: [false, true]
            value: Settings.startsFromLastSettings
            itemLabel: last => last ? Texts.lastUsedLabel : Texts.standardLabel
            onChosen: last => Settings.startsFromLastSettings = last
        }
        Divider {}
        SettingsCaption { width: parent.width; iconName: "gauge-high"; text: Texts.botScoringSpeedTitle }
        AppDropdownField {
            id: botSpeed

            readonly property var speeds: ({
                instant: { icon: "bolt", label: Texts.botSpeedInstant },
                fast: { icon: "rocket", label: Texts.botSpeedFast },
                medium: { icon: "person-running", label: Texts.botSpeedMedium },
                slow: { icon: "person-walking", label: Texts.botSpeedSlow },
                snail: { icon: "worm", label: Texts.botSpeedSnail }
            })

            width: parent.width
            items: Object.keys(speeds)
            value: Settings.botScoringSpeed
            menuHeight: screen.menuHeight
            itemLabel: speed => speeds[speed].label
            itemBuilder: SettingsCaption {
                iconName: botSpeed.speeds[parent.choice].icon
                text: botSpeed.speeds[parent.choice].label
                size: Sizes.bodyText
            }
            onChosen: speed => Settings.botScoringSpeed = speed
        }
        Divider {}
        RowLayout {
            width: parent.width

            Column { // a layout within a layout would place the icon by the height of unwrapped text
                Layout.fillWidth: true
                Layout.preferredWidth: 1
                spacing: 2
                SettingsCaption { width: parent.width; iconName: "route"; text: Texts.showTutorialTitle }
                Label {
                    x: Texts.rightToLeft ? 0 : parent.width - width
                    width: parent.width - Sizes.scaledForWidth(36)
                    text: Texts.showTutorialDescription
                    color: Theme.mutedText
                    wrapMode: Text.Wrap
                }
            }
            Switch {
                padding: 0
                Accessible.name: Texts.showTutorialTitle
                checked: Settings.showTutorial
                onToggled: Settings.showTutorial = checked
            }
        }
    }

    SettingsSection {
        id: scoreCaller
        width: parent.width
        title: Texts.scoreCallerTitle

        ScoreCallerSettingsPanel { width: parent.width }
    }

    SettingsSection {
        id: legal
        width: parent.width
        title: Texts.legal

        SettingsLink { width: parent.width; iconName: "headset"; text: Texts.contactLabel; route: "Contact" }
        Divider {}
        SettingsLink { width: parent.width; iconName: "shield-halved"; text: Texts.privacyPolicyTitle; route: "PrivacyPolicy" }
        Divider {}
        SettingsLink { width: parent.width; iconName: "gavel"; text: Texts.termsOfUseTitle; route: "TermsOfUse" }
    }

    Label {
        width: parent.width
        text: Texts.versionLabel + " " + Qt.application.version
        font.pixelSize: Sizes.smallText
        color: Theme.mutedText
    }
}
