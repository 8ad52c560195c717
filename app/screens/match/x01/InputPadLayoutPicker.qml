// Chooses the arrangement of the X01 pads by pictures of the pad in use.
import QtQuick
import Tarnwick.Screens

BottomSheet {
    id: sheet

    required property bool dartByDart
    readonly property bool compact: parent && (parent.height < 620 || parent.height < parent.width)

    title: Texts.inputPadLayout
    maximumWidth: 1000
    height: parent ? Math.round(parent.height * (compact ? 0.92 : 0.68)) : 0

    Grid {
        id: grid

        readonly property int count: InputPadLayouts.all.length

        function focusTile(index) {
            tiles.itemAt(index)?.forceActiveFocus(Qt.TabFocusReason)
        }

        anchors.fill: parent
        columns: width > height ? 3 : 2
        spacing: Math.round(Sizes.scaledForWidth(12))

        Repeater {
            id: tiles
            model: InputPadLayouts.all

            AbstractButton {
                id: tile

                readonly property bool current: modelData.layout === Settings.inputPadLayout

                objectName: "input-pad-layout-" + modelData.layout
                width: Math.floor((grid.width + grid.spacing) / grid.columns - grid.spacing)
                height: Math.floor((grid.height + grid.spacing) * grid.columns / grid.count - grid.spacing)
                padding: Sizes.scaledForWidth(10)
                focus: current
                Accessible.name: modelData.name
                Keys.onLeftPressed: grid.focusTile(index + (mirrored ? 1 : -1))
                Keys.onRightPressed: grid.focusTile(index + (mirrored ? -1 : 1))
                Keys.onUpPressed: grid.focusTile(index - grid.columns)
                Keys.onDownPressed: grid.focusTile(index + grid.columns)
                onClicked: {
                    Settings.inputPadLayout = modelData.layout
                    sheet.close()
                }

                contentItem: Item {
                    InputPadPreview {
                        width: parent.width
                        height: parent.height - name.height - 8
                        layout: modelData.layout
                        dartByDart: sheet.dartByDart
                    }
                    Row {
                        id: name
                        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                        spacing: Sizes.scaledForWidth(6)

                        Icon {
                            visible: tile.current
                            anchors.verticalCenter: parent.verticalCenter
                            name: "circle-check"
                            color: Theme.keyInk
                        }
                        Label {
                            text: modelData.name
                            font { pixelSize: Sizes.largeText; weight: tile.current ? Font.Bold : Font.Medium }
                        }
                    }
                }
                background: Rectangle {
                    radius: 12
                    color: tile.current ? Theme.faded(Theme.key, 0.2) : Theme.faded(Theme.surfaceText, tile.hovered ? 0.08 : 0.03)
                    border { width: tile.current ? 2 : 1; color: tile.current ? Theme.key : Theme.faded(Theme.outline, 0.3) }
                    FocusRing { visible: tile.visualFocus; gap: -4; radius: 8 }
                }
            }
        }
    }
}
