// Chooses the palette from wherever the user is.
import QtQuick
import Tarnwick.Ui

BottomSheet {
    id: sheet

    readonly property bool compact: parent && (parent.height < 620 || parent.height < parent.width)

    title: Texts.themeLabel
    height: parent ? parent.height * (compact ? 0.9 : 0.7) : 0

    Column {
        id: options

        anchors.fill: parent
        spacing: Sizes.scaledForWidth(10)

        Repeater {
            id: palettes
            model: Settings.themePalettes

            AbstractButton {
                id: option

                readonly property bool current: modelData === Settings.themePalette
                readonly property color swatch: Theme.keyOf(modelData)

                width: options.width
                height: (options.height + options.spacing) / palettes.count - options.spacing
                horizontalPadding: Sizes.scaledForWidth(24)
                focus: current
                Accessible.name: contentItem.name
                Keys.onUpPressed: nextItemInFocusChain(false).forceActiveFocus(Qt.BacktabFocusReason)
                Keys.onDownPressed: nextItemInFocusChain().forceActiveFocus(Qt.TabFocusReason)
                onClicked: {
                    Settings.themePalette = modelData
                    sheet.close()
                }

                contentItem: PaletteLabel { palette: modelData; current: option.current; size: Sizes.titleText }
                background: Rectangle {
                    radius: 16
                    color: Theme.faded(option.swatch, option.current ? 0.18 : option.hovered ? 0.08 : 0)
                    border { width: option.current ? 2 : 1; color: option.current ? option.swatch : Theme.faded(Theme.outline, 0.3) }
                    FocusRing { visible: option.visualFocus; gap: -4; radius: 12 }
                }
            }
        }
    }
}
