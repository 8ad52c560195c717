// A card of a guide: a heading, what it says, its points, and a tip.
import QtQuick
import Tarnwick.Screens

SurfaceBox {
    id: card

    property string heading
    property string body
    property var points: []
    property string tip
    readonly property real gap: Math.round(Sizes.scaledForWidth(24))
    default property alias content: column.data

    height: column.height + 2 * column.y
    radius: 16

    component Words: Label {
        color: Theme.faded(Theme.surfaceText, 0.82)
        font.pixelSize: Sizes.largeText
        lineHeight: 1.12
        wrapMode: Text.Wrap
    }

    Column {
        id: column
        x: card.gap
        y: Math.round(Sizes.scaledForWidth(20))
        width: card.width - 2 * x
        spacing: Math.round(Sizes.scaledForWidth(8))

        Label {
            width: parent.width
            text: card.heading
            font { bold: true; pixelSize: Math.round(Sizes.scaledForWidth(19)) }
            wrapMode: Text.Wrap
        }
        Words {
            width: parent.width
            visible: text
            text: card.body
        }
        Repeater {
            model: card.points

            Item {
                width: column.width
                height: point.height

                Rectangle {
                    anchors { left: parent.left; leftMargin: 4 }
                    y: Math.round((metrics.height - height) / 2)
                    width: 7
                    height: 7
                    radius: 3.5
                    color: Theme.keyInk
                }
                Words {
                    id: point
                    anchors { left: parent.left; leftMargin: 26; right: parent.right }
                    textFormat: Text.StyledText
                    text: card.emphasized(modelData)
                }
            }
        }
        Rectangle {
            width: parent.width
            height: visible ? advice.height + 2 * advice.y : 0
            visible: card.tip
            radius: 12
            color: Theme.faded(Theme.key, 0.14)

            Icon {
                anchors { left: parent.left; leftMargin: 20 }
                y: advice.y + (metrics.height - height) / 2
                name: "lightbulb"
                color: Theme.keyInk
            }
            Words {
                id: advice
                anchors { left: parent.left; leftMargin: 50; right: parent.right; rightMargin: 20 }
                y: 12
                text: card.tip
            }
        }
    }
    FontMetrics { id: metrics; font { family: Sizes.fontFamily; pixelSize: Sizes.largeText } }

    // A point often begins with what it is about, and a colon.
    function emphasized(text) {
        const escaped = text.replace(/&/g, "&amp;").replace(/</g, "&lt;").replace(/>/g, "&gt;")
        return escaped.replace(/^[^:：]+[:：]/, "<b>$&</b>")
    }
}
