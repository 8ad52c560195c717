// What a page's header begins with: the way back or, on the home page, the palettes.
import QtQuick
import Tarnwick.Shell

Item {
    id: start

    property bool showPaletteButton: false
    property bool compact: false

    implicitWidth: Math.max(palettes.width, back.width)

    HeaderIconButton {
        id: palettes
        anchors.verticalCenter: parent.verticalCenter
        visible: start.showPaletteButton
        iconName: "gem"
        iconSize: Sizes.scaledForWidth(28)
        color: Theme.keyInk
        tip: Texts.themeLabel
        onClicked: paletteSheet.open()
    }
    HeaderIconButton {
        id: back
        anchors.verticalCenter: parent.verticalCenter
        visible: !start.showPaletteButton && Router.canPop
        compact: start.compact
        iconName: mirrored ? "chevron-right" : "chevron-left"
        tip: Texts.backLabel
        onClicked: Router.back()
    }

    PopupLoader {
        id: paletteSheet
        source: "qrc:/qt/qml/Tarnwick/Ui/components/ThemePalettePickerSheet.qml"
    }
}
