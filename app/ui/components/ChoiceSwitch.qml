// A rounded bar of a few choices, of which one always holds.
import QtQuick
import Tarnwick.Ui

Rectangle {
    id: bar

    property var choices: [] // Choice
    property real gap: 4     // around the chosen one
    signal chosen(string value)

    implicitWidth: Math.max(1, choices.length) * Sizes.scaledForWidth(118)
    implicitHeight: Math.round(Sizes.scaledForWidth(41))
    radius: height / 2
    color: Theme.faded(Theme.surface, 0.8)
    border { width: 1; color: Theme.faded(Theme.surfaceText, 0.14) }

    Row {
        anchors { fill: parent; margins: bar.gap }

        Choices {
            id: segments
            model: bar.choices.length

            ChoiceButton {
                id: segment

                readonly property var choice: bar.choices[index] ?? { value: "", label: "", chosen: false }

                choices: segments
                width: (bar.width - 2 * bar.gap) / segments.count
                height: bar.height - 2 * bar.gap
                text: choice.label
                checked: choice.chosen
                onClicked: bar.chosen(choice.value)

                contentItem: Label {
                    leftPadding: 8
                    rightPadding: 8
                    text: segment.text
                    color: segment.checked ? Theme.keyText : Theme.surfaceText
                    font { pixelSize: Math.round(Sizes.scaledForWidth(15)); weight: segment.checked ? Font.Bold : Font.Medium }
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: Sizes.smallText
                    elide: Text.ElideRight
                    Behavior on color { ColorAnimation { duration: 200 } }
                }
                background: Rectangle {
                    radius: height / 2
                    color: segment.checked ? Theme.keyFill : Theme.faded(Theme.surfaceText, segment.down ? 0.14 : segment.hovered ? 0.06 : 0)
                    Behavior on color { ColorAnimation { duration: 200 } }

                    FocusRing {
                        visible: segment.visualFocus
                        gap: -3
                        radius: height / 2
                    }
                }
            }
        }
    }
}
