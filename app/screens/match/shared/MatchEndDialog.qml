// Tells who has won, and leads on from there.
import QtQuick
import Tarnwick.Screens

Dialog {
    id: dialog

    property string winner
    signal rematchRequested
    signal statisticsRequested
    signal homeRequested

    title: Texts.matchFinishedTitle
    // As wide as it takes to say it in one line.
    implicitWidth: Math.min(Sizes.width - 80, Math.max(Sizes.scaledForWidth(420), text.implicitWidth)) + leftPadding + rightPadding
    closePolicy: Popup.CloseOnEscape
    bottomPadding: Sizes.scaledForWidth(24)

    component Way: AbstractButton {
        id: way

        property string iconName
        property color color
        property color ink

        implicitWidth: implicitContentWidth
        implicitHeight: implicitContentHeight
        contentItem: Column {
            spacing: 8

            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.round(Sizes.scaledForWidth(64))
                height: width
                radius: width / 2
                color: way.color

                Icon {
                    anchors.centerIn: parent
                    name: way.iconName
                    size: Math.round(Sizes.scaledForWidth(30))
                    color: way.ink
                }
                Rectangle {
                    anchors.fill: parent
                    radius: parent.radius
                    color: way.ink
                    opacity: way.down ? 0.18 : way.hovered ? 0.08 : 0
                }
                FocusRing {
                    visible: way.visualFocus
                    radius: parent.radius + gap
                }
            }
            Label {
                anchors.horizontalCenter: parent.horizontalCenter
                text: way.text
                opacity: 0.8
            }
        }
    }

    Column {
        width: dialog.availableWidth
        spacing: Sizes.scaledForWidth(32)

        Label {
            id: text
            width: parent.width
            text: "\"" + dialog.winner + "\" " + Texts.wonTheMatchSuffix
            font { pixelSize: Math.round(Sizes.scaledForWidth(37)); bold: true }
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Sizes.scaledForWidth(48)

            Way {
                text: Texts.replayLabel
                iconName: "rotate"
                color: "#673AB7"
                ink: "white"
                onClicked: {
                    dialog.close()
                    dialog.rematchRequested()
                }
            }
            Way {
                text: Texts.statisticsLabel
                iconName: "chart-line"
                color: "#FF9800"
                ink: "black"
                onClicked: dialog.statisticsRequested()
            }
            Way {
                text: Texts.homeLabel
                iconName: "house"
                color: Theme.keyFill
                ink: Theme.keyText
                onClicked: dialog.homeRequested()
            }
        }
    }
}
