// What the match is played under, each rule in a cell.
import QtQuick
import Tarnwick.Screens

BottomSheet {
    id: sheet

    required property var rules // { icon, label, value }
    readonly property real gap: 12
    readonly property int columns: Sizes.isLandscape ? 4 : 2
    readonly property int rows: Math.ceil(rules.length / columns)
    readonly property real cellHeight: Math.round(Sizes.responsiveValue(72, 85, 1.18))

    title: Texts.matchSettingsTitle
    closable: true
    maximumWidth: 1100
    height: Math.min(parent?.height ?? 0, headerHeight + rows * (cellHeight + gap) + 2 * padding)

    Flickable {
        anchors.fill: parent
        contentHeight: cells.height
        boundsBehavior: Flickable.StopAtBounds
        clip: true

        Grid {
            id: cells
            columns: sheet.columns
            spacing: sheet.gap

            Repeater {
                model: sheet.rules
                Rectangle {
                    width: Math.floor((sheet.availableWidth - (sheet.columns - 1) * sheet.gap) / sheet.columns)
                    height: sheet.cellHeight
                    radius: 10
                    color: Theme.faded(Theme.surface4, 0.3)
                    border { width: 1; color: Theme.faded(Theme.surfaceText, 0.14) }

                    Icon {
                        id: icon
                        width: Math.round(Sizes.scaledForWidth(34))
                        anchors { left: parent.left; leftMargin: sheet.gap; verticalCenter: parent.verticalCenter }
                        name: modelData.icon
                        size: Math.round(Sizes.scaledForWidth(25))
                        color: Theme.keyInk
                    }
                    Column {
                        anchors { left: icon.right; leftMargin: sheet.gap; right: parent.right; rightMargin: sheet.gap; verticalCenter: parent.verticalCenter }

                        Label {
                            width: parent.width
                            text: modelData.label
                            font.pixelSize: Sizes.largeText
                            opacity: 0.8
                            elide: Text.ElideRight
                        }
                        Label {
                            width: parent.width
                            text: modelData.value
                            font { pixelSize: Math.round(Sizes.scaledForWidth(25)); bold: true }
                            fontSizeMode: Text.HorizontalFit
                            minimumPixelSize: Sizes.largeText
                            elide: Text.ElideRight
                        }
                    }
                }
            }
        }
    }
}
