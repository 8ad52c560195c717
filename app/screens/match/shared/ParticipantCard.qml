// Who plays, what counts most for them, and three small figures of their match. When there is
// little room, the small figures go first and the name is cut; the large figure never is.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

Item {
    id: card

    required property var participant
    required property var statistics // { icon, letter, unit, tip } for each of the participant's
    property alias widestFigure: figure.widestText
    property bool markedAtTop: false
    signal tapped

    readonly property bool highlighted: participant.isHighlighted
    readonly property color color: participant.color
    readonly property real inset: 12
    readonly property real contentHeight: height - 2 * inset
    readonly property real headerHeight: Math.round(Sizes.responsiveValue(24, 27))
    readonly property real statisticsHeight: Math.round(Math.max(Sizes.responsiveValue(38, 52, 1.18), contentHeight * (isHigh ? 0.22 : 0.3)))
    readonly property real leastFigureHeight: 66
    readonly property bool isHigh: height > Math.max(width, 200) // has room for what was won below the figure

    readonly property color tint: Theme.dark ? Qt.darker(color, 1.5) : color // below white texts
    // Darkens or lightens what lies below.
    readonly property color boxColor: Theme.dark ? "#42000000" : "#73FFFFFF"

    function press() {
        tapped()
    }

    component Wins: Column {
        property alias caption: caption.text
        property alias value: value.text

        width: Math.min(Sizes.responsiveValue(48, 54), middle.width * 0.27)
        y: card.isHigh ? parent.height - height : (parent.height - height) / 2

        Label {
            id: caption
            width: parent.width
            font { pixelSize: Math.round(Sizes.responsiveValue(11, 12.7)); weight: Font.ExtraBold; capitalization: Font.AllUppercase }
            horizontalAlignment: Text.AlignHCenter
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 8
        }
        Label {
            id: value
            width: parent.width
            font { pixelSize: Math.round(Sizes.responsiveValue(24, 34)); bold: true }
            horizontalAlignment: Text.AlignHCenter
        }
    }

    Accessible.role: Accessible.Button
    Accessible.name: participant.name + ", " + participant.figure
    Accessible.onPressAction: tapped()

    TapHandler { onTapped: card.tapped() }

    SoftShadow {
        visible: card.highlighted
        box: back
        radius: back.radius
        color: Theme.faded(card.color, 0.3)
        blur: 10
    }
    Panel {
        id: back
        anchors.fill: parent
        radius: 16
        color: Theme.gradientStart
        endColor: Theme.surface
    }
    Panel {
        anchors.fill: parent
        radius: 16
        color: Theme.faded(card.tint, !card.highlighted ? 0 : Theme.dark ? 0.52 : 0.4)
        endColor: Theme.faded(card.tint, !card.highlighted ? 0 : Theme.dark ? 0.34 : 0.22)
        borderColor: card.highlighted ? card.color : Theme.faded(card.color, 0.3)
        borderWidth: card.highlighted ? 2 : 1.2
    }
    CornerMarker {
        visible: card.participant.isCurrent
        anchors { right: parent.right; top: card.markedAtTop ? parent.top : undefined; bottom: card.markedAtTop ? undefined : parent.bottom }
        atBottom: !card.markedAtTop
        color: card.color
    }

    Item {
        anchors { fill: parent; margins: card.inset }
        opacity: card.highlighted ? 1 : 0.75

        RowLayout {
            id: header
            width: parent.width
            height: card.headerHeight
            spacing: 10

            Rectangle {
                visible: !card.participant.lastScore
                implicitWidth: Math.round(Sizes.responsiveValue(27, 32))
                implicitHeight: implicitWidth
                radius: width / 2
                color: Theme.faded(Theme.surface2, 0.8)

                Label {
                    anchors.centerIn: parent
                    text: card.participant.initials
                    font { pixelSize: parent.width * 0.43; weight: Font.ExtraBold }
                }
            }
            Label {
                Layout.fillWidth: true
                text: card.participant.name
                font { pixelSize: Math.round(Sizes.responsiveValue(18, 23.7)); bold: true }
                elide: Text.ElideRight
            }
            Rectangle {
                visible: card.participant.lastScore
                implicitWidth: last.width + 16
                implicitHeight: card.headerHeight
                radius: 6
                color: card.boxColor

                Row {
                    id: last
                    x: 8
                    height: parent.height
                    spacing: 5

                    Label {
                        anchors.baseline: lastScore.baseline
                        text: Texts.lastScorePrefix.trim()
                        font.pixelSize: Math.round(Sizes.responsiveValue(12, 13.5))
                        opacity: 0.8
                    }
                    Label {
                        id: lastScore
                        anchors.verticalCenter: parent.verticalCenter
                        text: card.participant.lastScore
                        font { pixelSize: Math.round(Sizes.responsiveValue(17, 22)); weight: Font.ExtraBold }
                    }
                }
            }
        }

        Item {
            id: middle

            readonly property real aside: card.isHigh ? 0 : sets.width + 4

            anchors { top: header.bottom; bottom: boxes.visible ? boxes.top : parent.bottom }
            width: parent.width

            Wins { id: sets; anchors.left: parent.left; caption: Texts.setsLabel; value: card.participant.sets }
            Item {
                anchors { fill: parent; leftMargin: middle.aside; rightMargin: middle.aside; bottomMargin: card.isHigh ? sets.height : 0 }

                FittedFigure {
                    id: figure
                    anchors.fill: parent
                    visible: !card.participant.isThrough
                    text: card.participant.figure
                    mostHeight: Math.max(57, parent.height * 0.61)
                }
                Icon {
                    anchors.centerIn: parent
                    visible: card.participant.isThrough
                    name: "circle-check"
                    size: Math.min(parent.height * 0.8, parent.width)
                }
            }
            Wins { anchors.right: parent.right; caption: Texts.legsLabel; value: card.participant.legs }
        }

        Row {
            id: boxes

            visible: card.contentHeight >= card.headerHeight + card.leastFigureHeight + card.statisticsHeight
            anchors.bottom: parent.bottom
            spacing: 6

            Repeater {
                model: card.statistics
                Rectangle {
                    width: (card.width - 2 * card.inset - 2 * boxes.spacing) / 3
                    height: card.statisticsHeight
                    radius: 8
                    color: card.boxColor
                    border { width: 1; color: Theme.faded(card.color, 0.3) }
                    ToolTip.text: modelData.tip
                    ToolTip.visible: hover.hovered

                    HoverHandler { id: hover }
                    Row {
                        id: sign
                        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.verticalCenter; bottomMargin: 2 }
                        spacing: 4
                        opacity: 0.9

                        Icon { visible: name; name: modelData.icon ?? ""; size: value.font.pixelSize }
                        Label {
                            anchors.verticalCenter: parent.verticalCenter
                            visible: text
                            text: modelData.unit ?? ""
                            font { pixelSize: value.font.pixelSize * 0.8; bold: true }
                        }
                    }
                    Label {
                        id: value
                        anchors { horizontalCenter: parent.horizontalCenter; top: parent.verticalCenter; topMargin: 1 }
                        text: card.participant.statistics[index] ?? ""
                        font { pixelSize: Math.round(Math.min(card.statisticsHeight * 0.33, parent.width * 0.34)); bold: true } // "88.88" fits
                    }
                }
            }
        }
    }
}
