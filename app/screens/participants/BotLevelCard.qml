// How strong the computer opponent is, and in a match's picker whether it takes part.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

Panel {
    id: card

    property int level: 1
    property bool picking: false
    property bool added: false
    property var facts: [] // of { message, value, icon }: what the level means in the match

    radius: 16
    color: Theme.faded(Theme.key, 20 / 255)
    endColor: Theme.faded(Theme.key, 40 / 255)
    borderWidth: 1
    borderColor: Theme.faded(Theme.surfaceText, 0.12)

    ColumnLayout {
        anchors.centerIn: parent
        width: Math.min(parent.width - 48, 552)
        spacing: Math.max(12, Math.min(34, (parent.height - 260) / 4))

        RowLayout {
            Layout.alignment: Qt.AlignHCenter
            spacing: 18

            Icon { name: "robot"; size: Sizes.scaledForWidth(44); color: Theme.keyInk }
            Label {
                text: Texts.fill(Texts.botLevelLabel, { level: card.level })
                font { bold: true; pixelSize: Sizes.headlineText }
            }
        }
        Row {
            Layout.alignment: Qt.AlignHCenter
            visible: card.facts.length > 0
            spacing: 100

            Repeater {
                model: card.facts

                Column {
                    Row {
                        anchors.horizontalCenter: parent.horizontalCenter
                        spacing: 10
                        Icon { anchors.verticalCenter: parent.verticalCenter; name: modelData.icon; color: Theme.keyInk }
                        Label { text: modelData.value; font { bold: true; pixelSize: Sizes.titleText } }
                    }
                    Label {
                        anchors.horizontalCenter: parent.horizontalCenter
                        text: Texts[modelData.message]
                        color: Theme.mutedText
                        font.pixelSize: Sizes.smallText
                    }
                }
            }
        }
        Label {
            Layout.fillWidth: true
            visible: !card.facts.length
            text: Texts.botSkillDetailsInMatchSettings
            color: Theme.mutedText
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        ColumnLayout {
            Layout.fillWidth: true
            spacing: 4

            RowLayout {
                Label { Layout.fillWidth: true; text: Texts.levelLabel; color: Theme.mutedText; font.weight: Font.Medium }
                Label { text: card.level; color: Theme.keyInk; font { bold: true; pixelSize: Sizes.largeText } }
            }
            Slider {
                Layout.fillWidth: true
                from: 1
                to: 20
                stepSize: 1
                snapMode: Slider.SnapAlways
                value: card.level
                Accessible.name: Texts.levelLabel
                onMoved: card.level = value
            }
        }
        RowLayout {
            Layout.alignment: Qt.AlignHCenter
            visible: card.picking
            spacing: 8

            Label { text: Texts.addToGame; font { weight: Font.Medium; pixelSize: Sizes.largeText } }
            Switch {
                Accessible.name: Texts.addToGame
                checked: card.added
                onToggled: card.added = checked
            }
        }
    }
}
