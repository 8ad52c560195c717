// How fast the score caller speaks: a slider over its speeds, which can also be pressed themselves.
import QtQuick
import Tarnwick.Screens

Column {
    id: selector

    function nameOf(speed) {
        return ScoreCaller.speeds[speed].toFixed(1) + "x"
    }

    SliderCaption { width: parent.width; text: Texts.callSpeed; value: selector.nameOf(ScoreCaller.speed) }
    Slider {
        id: slider
        width: parent.width
        horizontalPadding: 0
        Accessible.name: Texts.callSpeed
        to: ScoreCaller.speeds.length - 1
        stepSize: 1
        snapMode: Slider.SnapAlways
        value: ScoreCaller.speed
        onMoved: ScoreCaller.speed = value
    }
    Item {
        width: parent.width
        height: childrenRect.height

        Repeater {
            model: ScoreCaller.speeds.length

            Label {
                readonly property bool current: index === ScoreCaller.speed
                readonly property real stop: (slider.mirrored ? slider.to - index : index) / slider.to

                // Under its stop, but within the slider's ends.
                x: Math.max(0, Math.min(parent.width - width,
                                        slider.handle.width / 2 + stop * (slider.width - slider.handle.width) - width / 2))
                text: selector.nameOf(index)
                font.bold: current
                color: current ? Theme.keyInk : Theme.mutedText

                TapHandler { margin: Sizes.scaledForWidth(8); onTapped: ScoreCaller.speed = index }
            }
        }
    }
}
