// The darts of the visit, and the keys that tell how each went.
import QtQuick
import Tarnwick.Screens

Item {
    id: bar

    required property AtcMatchModel match
    property bool showsBoard: false
    readonly property real slotSize: Math.round(Sizes.responsiveValue(36, 47.5))
    readonly property real keyHeight: Math.round(Sizes.responsiveValue(52, 88))
    readonly property real padding: 12

    implicitHeight: padding + slotSize + 16 + keyHeight

    Panel {
        anchors { fill: parent; bottomMargin: -10 } // to the window's edge
        radius: 24
        corners: Panel.Top
        color: Theme.faded(Theme.dark ? Theme.surface2 : Theme.surface, 0.6)
    }

    Row {
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: bar.padding }
        spacing: 16

        Repeater {
            model: 3

            Rectangle {
                id: slot

                readonly property var dart: bar.match.round.darts[index]
                readonly property bool isThrown: dart !== undefined
                readonly property color ink: dart ? TargetColors.hit : TargetColors.missed

                width: bar.slotSize
                height: width
                radius: width / 2
                color: isThrown ? Theme.faded(ink, 0.2) : "transparent"
                border { width: 2; color: isThrown ? ink : Theme.faded(Theme.surfaceText, 0.3) }

                Icon {
                    anchors.centerIn: parent
                    visible: slot.isThrown
                    name: slot.dart ? "check" : "xmark"
                    size: Math.round(slot.width * 0.5)
                    color: slot.ink
                }
                Label {
                    anchors.centerIn: parent
                    visible: !slot.isThrown
                    text: index + 1
                    opacity: 0.8
                    font { pixelSize: Math.round(slot.width * 0.5); bold: true }
                }
            }
        }
    }
    IconButton {
        anchors { right: parent.right; rightMargin: bar.padding; top: parent.top; topMargin: bar.padding }
        side: bar.slotSize
        iconName: bar.showsBoard ? "table-cells" : "bullseye"
        iconSize: Math.round(Sizes.scaledForWidth(24))
        color: Theme.keyInk
        tip: Texts.changeInputType
        focusPolicy: Qt.TabFocus
        onClicked: bar.showsBoard = !bar.showsBoard
    }

    component Key: PadKey {
        id: key

        default property alias content: face.data

        width: Math.floor((bar.width - 2 * bar.padding - 2 * keys.spacing) / 3)
        height: bar.keyHeight
        enabled: !bar.match.view.locked
        color: "transparent"
        border { width: 2; color: Theme.faded(Theme.surfaceText, enabled ? 0.5 : 0.15) }

        Item {
            id: face
            z: -1 // below the light of a pressed key
            anchors.fill: parent
            opacity: key.enabled ? 1 : 0.45
        }
    }
    component Word: Label {
        anchors { fill: parent; margins: 8 }
        font { pixelSize: Math.round(bar.keyHeight * 0.42); weight: Font.Black }
        fontSizeMode: Text.HorizontalFit
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }

    KeyGroup {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        focus: true
        current: hit

        contentItem: Row {
            id: keys
            spacing: 8

            Key {
                property bool isInVisit // when it went down

                Tour.control: "clearScore"
                tip: Texts.revertScore
                onTriggered: {
                    isInVisit = bar.match.round.darts.length > 0
                    bar.match.undoDart()
                }
                onHeld: if (isInVisit) bar.match.undoAllDarts()

                Icon { anchors.centerIn: parent; name: "arrow-rotate-left"; size: Math.round(bar.keyHeight * 0.4) }
            }
            Key {
                tip: Texts.missLabel
                onTriggered: bar.match.throwDart(false)

                Word { text: Texts.missLabel }
            }
            Key {
                id: hit
                Tour.control: "checkScore"
                tip: Texts.hitLabel
                border.width: enabled ? 0 : 2
                onTriggered: bar.match.throwDart(true)

                Panel {
                    anchors.fill: parent
                    visible: parent.enabled
                    radius: 10
                    color: "#43A047"
                    endColor: "#00897B"
                }
                Word { text: Texts.hitLabel; color: parent.enabled ? "white" : Theme.surfaceText }
            }
        }
    }
}
