// What every page sits in: the background, the header and, on main pages, the drawer.
import QtQuick
import Tarnwick.Shell

Panel {
    property alias isDetailPage: header.isDetailPage
    property alias showPaletteButton: header.showPaletteButton
    property alias settingsRoute: header.settingsRoute
    readonly property alias headerActions: header.actions
    default property alias content: holder.data

    color: Theme.gradientStart
    endColor: Theme.surface
    // A gradient loses nothing when it is painted small; the first frame shows much sooner.
    textureSize: Qt.size(width / 8, height / 8)

    PageHeader {
        id: header
        width: parent.width
        onMenuRequested: menu.open()
    }
    Item {
        id: holder
        anchors { fill: parent; topMargin: header.height; leftMargin: 5; rightMargin: 5 }
    }

    PopupLoader {
        id: menu
        source: "NavigationShell.qml"
    }
}
