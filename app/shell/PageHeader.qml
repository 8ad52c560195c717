// The bar above a page, with the page's own actions, and its settings or the menu, at its end. It
// begins with WayBack.
import QtQuick
import Tarnwick.Shell

Item {
    id: header

    property bool isDetailPage: false
    property string settingsRoute
    readonly property bool compact: settingsRoute
    readonly property alias actions: actionRow
    signal menuRequested

    implicitHeight: Sizes.scaledForWidth(compact ? 34 : 44)

    Row {
        anchors { right: parent.right; rightMargin: Sizes.scaledForWidth(16); verticalCenter: parent.verticalCenter }
        spacing: Sizes.scaledForWidth(4)

        Row { id: actionRow }
        HeaderIconButton {
            anchors.verticalCenter: parent.verticalCenter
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
}
