// Chooses what is played. A match that was left in the middle isn't passed over.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

Item {
    id: screen

    property Page page
    readonly property bool upright: Sizes.isLandscape && width >= 700
    readonly property bool narrow: width < 440 // names and hints need what there is
    readonly property var types: [
        { name: "x01", route: "X01", icon: "bullseye", label: Texts.x01Label, hint: Texts.classicCountdown },
        { name: "cricket", route: "Cricket", icon: "crosshairs", label: Texts.gameTypeCricket, hint: Texts.closeOutNumbers },
        { name: "aroundTheClock", route: "AroundTheClock", icon: "clock", label: Texts.gameTypeAroundTheClock, hint: Texts.hitNumbersInOrder }
    ]

    UnfinishedMatchCheck {
        id: unfinished
        page: screen.page
        onPassed: gameType => Router.go(screen.types.find(type => type.name === gameType).route)
    }

    component GuideKey: AbstractButton {
        id: guide

        implicitWidth: row.width + 36
        implicitHeight: Math.round(Sizes.scaledForWidth(37))
        text: Texts.guideLabel

        contentItem: Item {
            Row {
                id: row
                anchors.centerIn: parent
                spacing: 8
                Icon { anchors.verticalCenter: parent.verticalCenter; name: "circle-question"; color: Theme.keyInk }
                Label { visible: !screen.narrow; text: guide.text; color: Theme.mutedText; font.weight: Font.Medium }
            }
        }
        background: SurfaceBox { control: guide }
    }

    FormPage {
        anchors.fill: parent
        topPadding: Math.max(gap / 2, Math.round((height - title.height - games.height - 2 * gap) / 2))

        Label {
            id: title
            width: parent.width
            bottomPadding: Sizes.scaledForWidth(12)
            text: Texts.chooseGameType
            font { bold: true; pixelSize: Sizes.headlineText }
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Flow {
            id: games
            width: parent.width
            spacing: 20

            Repeater {
                model: screen.types

                AbstractButton {
                    id: card

                    readonly property real step: (games.width + games.spacing) / screen.types.length
                    readonly property real badgeSize: Math.round(Sizes.scaledForWidth(screen.width < 700 ? 64 : 102))

                    width: screen.upright ? Math.round((index + 1) * step) - Math.round(index * step) - games.spacing : games.width
                    height: screen.upright ? Math.round(Sizes.scaledForWidth(335)) : Math.round(card.badgeSize * 1.6)
                    horizontalPadding: screen.upright ? 12 : Math.round(card.badgeSize * 0.3)
                    topPadding: screen.upright ? Math.round(Sizes.scaledForWidth(30)) : 0
                    bottomPadding: screen.upright ? Math.round(Sizes.scaledForWidth(24)) : 0
                    text: modelData.label
                    Accessible.description: modelData.hint
                    onClicked: unfinished.check(modelData.name)

                    background: SurfaceBox { radius: 16; control: card }
                    contentItem: GridLayout {
                        columns: screen.upright ? 1 : 4
                        columnSpacing: card.horizontalPadding
                        rowSpacing: Math.round(Sizes.scaledForWidth(20))

                        Item {
                            Layout.alignment: Qt.AlignCenter
                            implicitWidth: card.badgeSize
                            implicitHeight: card.badgeSize

                            SoftShadow { box: disc; radius: disc.radius; color: Theme.faded(Theme.key, 0.3) }
                            Panel {
                                id: disc
                                anchors.fill: parent
                                radius: width / 2
                                color: Theme.keyFill
                                endColor: Qt.darker(Theme.keyFill, 1.2)
                            }
                            Icon { anchors.centerIn: parent; name: modelData.icon; size: Math.round(parent.width * 0.52); color: Theme.keyText }
                        }
                        ColumnLayout {
                            Layout.fillHeight: screen.upright
                            spacing: 6

                            component Words: Label {
                                Layout.fillWidth: true
                                horizontalAlignment: screen.upright ? Text.AlignHCenter : Text.AlignLeft
                                wrapMode: Text.Wrap
                            }
                            Words {
                                text: modelData.label
                                font { bold: true; pixelSize: Sizes.titleText }
                                wrapMode: Text.NoWrap // or the layout may keep room for a second line
                                fontSizeMode: Text.HorizontalFit
                                minimumPixelSize: Sizes.bodyText
                            }
                            Words { Layout.fillHeight: screen.upright; text: modelData.hint; color: Theme.mutedText; lineHeight: 1.08 }
                        }
                        GuideKey {
                            Layout.alignment: Qt.AlignCenter
                            objectName: modelData.name + "-guide-link"
                            onClicked: Router.push("GuideDetail", modelData.name)
                        }
                        Icon {
                            visible: !screen.upright && !screen.narrow
                            name: card.mirrored ? "chevron-left" : "chevron-right"
                            color: Theme.mutedText
                        }
                    }
                }
            }
        }
    }
}
