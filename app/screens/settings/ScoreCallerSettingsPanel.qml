// How the score caller speaks, if it does. The next call follows each change.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

Column {
    id: panel

    spacing: Sizes.scaledForWidth(20)

    component Choice: Column {
        property alias text: caption.text
        property alias segments: selector.segments
        property string value
        signal chosen(string value)

        Layout.fillWidth: true
        Layout.preferredWidth: 1
        spacing: Sizes.scaledForWidth(5)

        Label {
            id: caption
            width: parent.width
            font.weight: Font.Medium
            color: Theme.mutedText
            elide: Text.ElideRight
        }
        SegmentedSelector {
            id: selector
            width: parent.width
            selected: [parent.value]
            onSelectionRequested: selection => parent.chosen(selection[0])
        }
    }

    RowLayout {
        width: parent.width
        spacing: Sizes.scaledForWidth(13)

        Rectangle {
            implicitWidth: Math.round(Sizes.scaledForWidth(37))
            implicitHeight: implicitWidth
            radius: width / 2
            color: Theme.faded(ScoreCaller.enabled ? Theme.key : Theme.surfaceText, ScoreCaller.enabled ? 0.2 : 0.12)

            Icon {
                anchors.centerIn: parent
                name: ScoreCaller.enabled ? "volume-high" : "volume-xmark"
                color: ScoreCaller.enabled ? Theme.keyInk : Theme.mutedText
            }
        }
        Column {
            Layout.fillWidth: true
            Layout.preferredWidth: 1

            Label {
                width: parent.width
                text: Texts.scoreCallerTitle
                font { weight: Font.Medium; pixelSize: Sizes.largeText }
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                text: Texts.callScoresAfterThrow
                color: Theme.mutedText
                wrapMode: Text.Wrap
            }
        }
        Switch {
            padding: 0
            Accessible.name: Texts.scoreCallerTitle
            checked: ScoreCaller.enabled
            onToggled: ScoreCaller.enabled = checked
        }
    }

    GridLayout {
        visible: ScoreCaller.enabled
        width: parent.width
        columns: width < Sizes.scaledForWidth(480) ? 1 : 2
        columnSpacing: 24
        rowSpacing: panel.spacing

        Choice {
            text: Texts.voice
            segments: [{ value: "male", label: Texts.maleVoice, icon: "mars" }, { value: "female", label: Texts.female, icon: "venus" }]
            value: ScoreCaller.voice
            onChosen: voice => ScoreCaller.voice = voice
        }
        Choice {
            text: Texts.callStyleLabel
            segments: [{ value: "natural", label: Texts.numberStyleNatural, icon: "comment" }, { value: "digits", label: Texts.digitsLabel, icon: "hashtag" }]
            value: ScoreCaller.numberStyle
            onChosen: style => ScoreCaller.numberStyle = style
        }
        PlaybackRateSelector {
            Layout.fillWidth: true
            Layout.columnSpan: parent.columns
        }
        Choice {
            text: Texts.announcementMode
            segments: [{ value: "scoreAndRemaining", label: Texts.scoreAndRemaining }, { value: "scoreOnly", label: Texts.announceScoreOnly }]
            value: ScoreCaller.mode
            onChosen: mode => ScoreCaller.mode = mode
        }
        Column {
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            Layout.alignment: Qt.AlignTop
            spacing: Sizes.scaledForWidth(5)

            SliderCaption { width: parent.width; text: Texts.volumeLabel; value: Math.round(100 * volume.value) + "%" }
            Slider {
                id: volume
                width: parent.width
                height: Math.round(Sizes.scaledForWidth(41)) // like the choice beside it
                horizontalPadding: 0
                Accessible.name: Texts.volumeLabel
                value: ScoreCaller.volume
                onMoved: ScoreCaller.volume = value
            }
        }
    }
}
