// The bar above a page: the way back at one end; the page's own actions, and its settings or the
// menu, at the other.
import QtQuick
import Tarnwick.Shell

Item {
    id: header

    property bool isDetailPage: false
    property bool showPaletteButton: false
    property string settingsRoute
    readonly property bool compact: settingsRoute
    readonly property alias actions: actionRow
    signal menuRequested

    implicitHeight: Sizes.scaledForWidth(compact ? 34 : 44)

    Row {
        anchors { left: parent.left; leftMargin: Sizes.scaledForWidth(16); verticalCenter: parent.verticalCenter }

        HeaderIconButton {
            visible: header.showPaletteButton
            iconName: "gem"
            iconSize: Sizes.scaledForWidth(26)
            color: Theme.key
            tip: Texts.themeLabel
            onClicked: paletteSheet.open()
        }
        HeaderIconButton {
            visible: !header.showPaletteButton && Router.canPop
            compact: header.compact
            iconName: "chevron-left"
            tip: Texts.backLabel
            onClicked: Router.back()
        }
    }

    Row {
        anchors { right: parent.right; rightMargin: Sizes.scaledForWidth(16); verticalCenter: parent.verticalCenter }
        spacing: Sizes.scaledForWidth(4)

        Row { id: actionRow }
        HeaderIconButton {
            visible: header.settingsRoute
            compact: true
            iconName: "gear"
            tip: Texts.settingsTitle
            onClicked: Router.push(header.settingsRoute)
        }
        HeaderIconButton {
            visible: !header.settingsRoute && !header.isDetailPage
            iconName: "bars"
            Accessible.name: Texts.appTitle
            onClicked: header.menuRequested()
        }
    }

    PopupLoader {
        id: paletteSheet
        source: "qrc:/qt/qml/Tarnwick/Ui/components/ThemePalettePickerSheet.qml"
    }
}
