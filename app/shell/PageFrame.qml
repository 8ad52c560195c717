// What every page sits in: the background, the header and, on main pages, the drawer.
import QtQuick
import Tarnwick.Shell

Panel {
    property alias isDetailPage: header.isDetailPage
    property alias showPaletteButton: wayBack.showPaletteButton
    property alias settingsRoute: header.settingsRoute
    readonly property alias headerActions: header.actions
    readonly property alias cover: cover
    property Item typist // hears of what is typed while a key of the header has the keyboard
    default property alias content: holder.data

    color: Theme.gradientStart
    endColor: Theme.surface
    // A gradient loses nothing when it is painted small; the first frame shows much sooner.
    textureSize: Qt.size(width / 8, height / 8)
    Keys.forwardTo: typist ? [typist] : []

    WayBack {
        id: wayBack
        z: 1 // nothing covers it
        anchors { left: parent.left; leftMargin: Sizes.scaledForWidth(16) }
        height: header.height
        compact: header.compact
    }
    PageHeader {
        id: header
        width: parent.width
        onMenuRequested: menu.open()
    }
    FocusScope {
        id: holder
        anchors { fill: parent; topMargin: header.height; leftMargin: 5; rightMargin: 5 }
        focus: !cover.focus
    }
    // Whatever shows here lies over the page and its header, and has the keyboard.
    FocusScope {
        id: cover
        anchors.fill: parent
        focus: visibleChildren.length > 0
    }

    PopupLoader {
        id: menu
        source: "NavigationShell.qml"
    }
}
