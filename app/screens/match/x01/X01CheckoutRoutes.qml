// How to finish from here, the best way first: a chip for each dart, two on a line. From a score too
// high for that, what stays stands below the darts.
import QtQuick
import Tarnwick.Screens

Item {
    id: panel

    required property var routes
    required property string noRoute

    readonly property real gap: 5
    readonly property int count: routes.length
    readonly property int dartsOnLine: count === 1 && routes[0].leaves ? 1 : 2
    // A route of three has its double on a line of its own.
    readonly property int lines: routes.reduce((sum, route) => sum + Math.ceil(route.darts.length / dartsOnLine) + (route.leaves ? 1 : 0), 0)
    readonly property real chipHeight: Math.round(Math.max(34, Math.min(height / lines - gap, height * (count > 1 ? 0.13 : 0.2))))
    readonly property real allChipsHeight: lines * (chipHeight + gap) - count * gap

    function isDouble(dart) {
        return dart.startsWith("D") || dart === "Bull"
    }

    component Chip: Rectangle {
        property alias text: label.text
        property alias ink: label.color
        property alias weight: label.font.weight

        height: panel.chipHeight
        radius: 8

        Label {
            id: label
            anchors.centerIn: parent
            font.pixelSize: Math.min(panel.chipHeight * 0.6, parent.width * 0.4, 42)
        }
    }

    Label {
        visible: !panel.count
        anchors { fill: parent; margins: 8 }
        text: panel.noRoute
        color: Theme.mutedText
        font.pixelSize: Sizes.largeText
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        wrapMode: Text.WordWrap
        fontSizeMode: Text.Fit // a word isn't broken in a narrow window
        minimumPixelSize: 9
    }

    ListView {
        id: list

        anchors { fill: parent; leftMargin: 7; rightMargin: 7 }
        model: panel.routes
        clip: contentHeight > height
        interactive: clip
        boundsBehavior: Flickable.StopAtBounds

        delegate: Item {
            id: route

            readonly property var darts: modelData.darts
            readonly property int leaves: modelData.leaves
            readonly property bool isBest: index === 0

            width: list.width
            height: chips.height + Math.max(panel.gap, (panel.height - panel.allChipsHeight) / panel.count)

            Rectangle {
                visible: !route.isBest
                x: 6
                width: parent.width - 12
                height: 1
                color: Theme.faded(Theme.surfaceText, 0.2)
            }
            Flow {
                id: chips
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width
                spacing: panel.gap

                Repeater {
                    model: route.darts

                    Chip {
                        readonly property bool isDouble: panel.isDouble(modelData)
                        readonly property bool isAlone: panel.dartsOnLine === 1 || (index === route.darts.length - 1 && index % 2 === 0)

                        width: isAlone ? chips.width : Math.floor((chips.width - panel.gap) / 2)
                        color: !isDouble ? Theme.faded(Theme.surfaceText, route.isBest ? 0.14 : 0.07)
                               : route.isBest ? Theme.keyFill : Theme.faded(Theme.key, 0.35)
                        text: modelData
                        ink: isDouble && route.isBest ? Theme.keyText : Theme.faded(Theme.surfaceText, route.isBest ? 1 : 0.7)
                        weight: isDouble ? Font.Bold : Font.Medium
                    }
                }
                Chip {
                    visible: route.leaves
                    width: chips.width
                    color: "transparent"
                    border { width: 1; color: Theme.faded(Theme.surfaceText, route.isBest ? 0.35 : 0.2) }
                    text: route.leaves
                    ink: Theme.mutedText
                    weight: Font.Medium
                }
            }
        }
    }
}
