// Chooses the arrangement of the X01 pads, for all matches.
import QtQuick
import Tarnwick.Screens

SettingRow {
    id: row

    required property bool dartByDart

    label: Texts.inputPadLayout

    Grid {
        id: grid

        readonly property var order: ["standard", "dualTall", "actionRail", "actionBar", "rightRail", "twinRails"]

        width: parent.width
        columns: Sizes.isLandscape && width >= 480 ? 6 : 3
        spacing: 8

        Choices {
            id: cells
            perRow: grid.columns
            model: grid.order.map(layout => InputPadLayouts.all.find(each => each.layout === layout))

            ChoiceButton {
                id: cell

                required property var modelData

                choices: cells
                objectName: "settings-input-pad-layout-" + modelData.layout
                width: Math.round((index % grid.columns + 1) * (grid.width + 8) / grid.columns) - Math.round(index % grid.columns * (grid.width + 8) / grid.columns) - 8
                height: Math.round(Sizes.scaledForWidth(grid.columns > 3 ? 78 : 93))
                padding: 5
                topPadding: 8
                bottomPadding: 3
                Accessible.name: modelData.name
                checked: modelData.layout === Settings.inputPadLayout
                onClicked: Settings.inputPadLayout = modelData.layout

                contentItem: Item {
                    InputPadPreview {
                        anchors.horizontalCenter: parent.horizontalCenter
                        width: Math.min(parent.width - 10, height * 1.2)
                        height: parent.height - name.height - 2
                        columnGap: 2
                        rowGap: 2
                        layout: modelData.layout
                        dartByDart: row.dartByDart
                    }
                    Label {
                        id: name
                        anchors.bottom: parent.bottom
                        width: parent.width
                        text: modelData.name
                        font { pixelSize: Math.round(Sizes.smallText * 0.93); weight: cell.checked ? Font.Bold : Font.Medium }
                        color: cell.checked ? Theme.surfaceText : Theme.mutedText
                        horizontalAlignment: Text.AlignHCenter
                        elide: Text.ElideRight
                    }
                }
                background: SurfaceBox { chosen: cell.checked; control: cell }
            }
        }
    }
}
